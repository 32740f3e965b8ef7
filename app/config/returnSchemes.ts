import { flavourConstants } from './flavourConstants';
import { outsideServices } from './outsideServices';

const { BUNDLE_ID, GOOGLE_IOS_CLIENT_ID, GOOGLE_ANDROID_CLIENT_ID } = flavourConstants;
const { facebookAppId, standIn } = outsideServices.signIn;

/** Returns the URL scheme with which Google's sign-in returns to the app: the client's id, reversed. */
const googleScheme = (clientId: string): string =>
  `com.googleusercontent.apps.${clientId.replace('.apps.googleusercontent.com', '')}`;

const facebookScheme = `fb${facebookAppId}`;

const standInScheme = BUNDLE_ID;

/**
 * The addresses with which providers and the fitness tracker return to the app. Facebook accepts only this
 * one.
 */
export const returnAddresses = {
  google: (clientId: string) => `${googleScheme(clientId)}:/signed-in`,
  facebook: `${facebookScheme}://authorize`,
  standIn: `${standInScheme}:/signed-in`,
  // Uses the app's own scheme, see `app.json`.
  fitbit: 'tovalune://fit',
};

/** All URL schemes of this build's providers. They must be registered when the app is built. */
export const returnSchemes: string[] = [
  ...[GOOGLE_IOS_CLIENT_ID, GOOGLE_ANDROID_CLIENT_ID].filter(Boolean).map(googleScheme),
  ...(facebookAppId ? [facebookScheme] : []),
  ...(standIn ? [standInScheme] : []),
];

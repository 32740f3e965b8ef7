import { flavourConstants } from './flavourConstants';
import { outsideServices } from './outsideServices';

const { BUNDLE_ID, GOOGLE_IOS_CLIENT_ID, GOOGLE_ANDROID_CLIENT_ID } = flavourConstants;
const { facebookAppId, standIn } = outsideServices.signIn;

/** The kind of address by which a phone's browser comes back from Google: the client's id, read backwards. */
const googleScheme = (clientId: string): string =>
  `com.googleusercontent.apps.${clientId.replace('.apps.googleusercontent.com', '')}`;

const facebookScheme = `fb${facebookAppId}`;

const standInScheme = BUNDLE_ID;

/** Where a phone comes back to from each provider, and from Fitbit. Facebook knows but this one address. */
export const returnAddresses = {
  google: (clientId: string) => `${googleScheme(clientId)}:/signed-in`,
  facebook: `${facebookScheme}://authorize`,
  standIn: `${standInScheme}:/signed-in`,
  // Of the app's own kind, see `app.json`.
  fitbit: 'tovalune://fit',
};

/** All kinds that this build's providers may use. The system has to be told of them when the app is built. */
export const returnSchemes: string[] = [
  ...[GOOGLE_IOS_CLIENT_ID, GOOGLE_ANDROID_CLIENT_ID].filter(Boolean).map(googleScheme),
  ...(facebookAppId ? [facebookScheme] : []),
  ...(standIn ? [standInScheme] : []),
];

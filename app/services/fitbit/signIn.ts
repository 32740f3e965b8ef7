import { outsideServices } from '@/config/outsideServices';
import { returnAddresses } from '@/config/returnSchemes';
import { signInWindow } from '@/platform/signInWindow';
import { secrets } from '../secrets';
import {
  parseRedirect,
  codeChallengeOf,
  codeExchangeForm,
  createSignInRequest,
  type SignInRequest,
} from '../signInRequest';
import { fitbitLogin, signInRequestSecret, readSecret } from './FitbitLogin';

/** The requested scopes. The user may allow fewer. */
const scopes = [
  ...['heartrate', 'activity', 'nutrition', 'profile', 'sleep', 'oxygen_saturation', 'respiratory_rate'],
  ...['temperature', 'weight', 'location', 'cardio_fitness'],
];

let lastRedirect: { link: string; result: Promise<boolean> } | null = null;

/**
 * Opens Fitbit's sign-in page, and stores the token that the sign-in brings. Resolves to false if the
 * user cancels, and throws if it fails.
 */
export async function openFitbitSignIn(): Promise<boolean> {
  const request = createSignInRequest(returnAddresses.fitbit);
  const redirectAddress = await signInWindow(preparePage(request), request.returnAddress);
  return redirectAddress !== null && completeSignIn(redirectAddress);
}

/** Stores the request, and returns the address of Fitbit's sign-in page for it. */
async function preparePage(request: SignInRequest): Promise<string> {
  const { page, address, clientId } = outsideServices.fitbit;
  // Android may kill the app behind the browser, and the answer then starts it again.
  await secrets.set(signInRequestSecret, JSON.stringify(request));
  const fields = new URLSearchParams({
    client_id: clientId,
    response_type: 'code',
    scope: scopes.join(' '),
    redirect_uri: request.returnAddress,
    state: request.state,
    ...(await codeChallengeOf(request)),
  });
  return `${(page || address).replace(/\/+$/, '')}/oauth2/authorize?${fields}`;
}

/**
 * Handles the link with which Fitbit's page returns, but only once, even if the phone delivers it twice.
 * Resolves to false if the user has cancelled, or if no sign-in is under way. Rejects if the sign-in
 * fails.
 */
export function completeSignIn(link: string): Promise<boolean> {
  if (lastRedirect?.link !== link) lastRedirect = { link, result: exchangeCode(link) };
  return lastRedirect.result;
}

/** Signs in with the code in Fitbit's link. Resolves to false if there is none, see `completeSignIn`. */
async function exchangeCode(link: string): Promise<boolean> {
  const request = await readSecret<SignInRequest>(signInRequestSecret);
  // Throws if the link doesn't belong to our request: any website can open one.
  const redirect = request && parseRedirect(link, request);
  if (!redirect) return false;
  await secrets.remove(signInRequestSecret);
  await fitbitLogin.signIn(codeExchangeForm(request, outsideServices.fitbit.clientId, redirect.get('code')));
  return true;
}

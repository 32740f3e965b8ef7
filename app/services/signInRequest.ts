import { buildConstants } from '@/config/buildConstants';
import { deviceInfo } from '@/platform/deviceInfo';
import { randomHex, sha256 } from '@/platform/digests';

/** The values that protect an OAuth 2 sign-in: they prove that an answer belongs to this request. */
export interface SignInRequest {
  returnAddress: string;
  state: string;
  nonce: string;
  /** The PKCE code verifier. */
  verifier: string;
}

/** Creates a request. In a browser, the provider redirects to our own page instead of `returnAddress`. */
export const createSignInRequest = (returnAddress: string): SignInRequest => ({
  returnAddress: deviceInfo.platform === 'web' ? `${buildConstants.BASE_API_URL}signed-in` : returnAddress,
  state: randomHex(),
  nonce: randomHex(),
  verifier: randomHex() + randomHex(),
});

/** Returns the PKCE parameters: only who has the verifier can exchange the code. */
export const codeChallengeOf = async ({ verifier }: SignInRequest) => ({
  code_challenge: await sha256(verifier),
  code_challenge_method: 'S256',
});

/**
 * Returns the parameters of the redirect, or null if the user cancelled. Throws if they belong to another
 * request.
 */
export function parseRedirect(
  redirectAddress: string,
  { returnAddress, state }: SignInRequest,
): URLSearchParams | null {
  const answer = redirectAddress.slice(returnAddress.length).replace(/^[/?#]+/, '');
  // Some providers add a fragment after the query.
  const fields = new URLSearchParams(answer.replace('#', '&'));
  if (fields.get('error') === 'access_denied') return null;
  if (fields.get('state') !== state) throw new Error('An answer to another question');
  return fields;
}

/** Returns the form that exchanges a code for tokens. */
export const codeExchangeForm = (
  { returnAddress, verifier }: SignInRequest,
  clientId: string,
  code: string | null,
) => ({
  grant_type: 'authorization_code',
  client_id: clientId,
  redirect_uri: returnAddress,
  code_verifier: verifier,
  code: code ?? '',
});

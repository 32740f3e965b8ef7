import { buildConstants } from '@/config/buildConstants';
import { deviceInfo } from '@/platform/deviceInfo';
import { randomHex, sha256 } from '@/platform/digests';

/** What ties an answer to its question, so that nobody can slip in another one, see OAuth 2. */
export interface SignInQuestion {
  returnAddress: string;
  state: string;
  nonce: string;
  /** Proves to whoever changes the code that the question was ours. */
  verifier: string;
}

/** A browser comes back to our own page, a phone to this address. */
export const newQuestion = (returnAddress: string): SignInQuestion => ({
  returnAddress: deviceInfo.platform === 'web' ? `${buildConstants.BASE_API_URL}signed-in` : returnAddress,
  state: randomHex(),
  nonce: randomHex(),
  verifier: randomHex() + randomHex(),
});

export const challengeOf = async ({ verifier }: SignInQuestion) => ({
  code_challenge: await sha256(verifier),
  code_challenge_method: 'S256',
});

/** Nothing when the person thought better of it. */
export function answerIn(reached: string, { returnAddress, state }: SignInQuestion): URLSearchParams | null {
  const answer = reached.slice(returnAddress.length).replace(/^[/?#]+/, '');
  // Some pages add a fragment of their own to the query.
  const said = new URLSearchParams(answer.replace('#', '&'));
  if (said.get('error') === 'access_denied') return null;
  if (said.get('state') !== state) throw new Error('An answer to another question');
  return said;
}

/** What changes a code for tokens. */
export const codeForm = (
  { returnAddress, verifier }: SignInQuestion,
  clientId: string,
  code: string | null,
) => ({
  grant_type: 'authorization_code',
  client_id: clientId,
  redirect_uri: returnAddress,
  code_verifier: verifier,
  code: code ?? '',
});

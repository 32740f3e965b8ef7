import type { ProviderName, ProviderProfile } from '../records/providers';

/**
 * The service's answer to the question whether there is an account for an e-mail address or a provider's id.
 */
export type AccountAnswer = 'known' | 'new' | 'unclear';

/**
 * Reads the service's answer to the question whether there is an account: 200 means yes. If there is
 * none, the service returns what was sent. Any other answer is unclear.
 */
export function readAccountAnswer(message: unknown, sent: string): AccountAnswer {
  if (Number(message) === 200) return 'known';
  return message === sent ? 'new' : 'unclear';
}

type ProviderStep = 'signIn' | 'createAccount' | 'askEmail' | 'allowEmail' | 'refuse';

/**
 * Returns the next step after a provider has confirmed the user: signing in to a known account, or
 * creating one. If the provider gives no e-mail address, the user is asked for it, or on Google to allow
 * the app to see it. Refuses if `answer` is unclear, unless Google or Facebook gives no address.
 */
export function providerNextStep(
  provider: ProviderName,
  answer: AccountAnswer,
  { id, email }: ProviderProfile,
): ProviderStep {
  if (answer === 'known') return 'signIn';
  if (email) return answer === 'new' ? 'createAccount' : 'refuse';
  // All Google accounts have an address. If it is missing, the user hasn't allowed the app to see it.
  if (provider === 'Google') return 'allowEmail';
  return id && (answer === 'new' || provider === 'Facebook') ? 'askEmail' : 'refuse';
}

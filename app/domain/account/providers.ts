import type { ProviderName, ProviderProfile } from '../records/providers';

/**
 * The service's answer to the question whether there is an account for an e-mail address or a provider's id.
 */
export type AccountAnswer = 'known' | 'new' | 'unclear';

/**
 * Reads the service's answer to the question whether there is an account: 200 means yes. If there is
 * none, the service returns what was sent.
 */
export function readAccountAnswer(message: unknown, sent: string): AccountAnswer {
  if (Number(message) === 200) return 'known';
  return message === sent ? 'new' : 'unclear';
}

type ProviderStep = 'signIn' | 'createAccount' | 'askEmail' | 'allowEmail' | 'refuse';

/** Returns the next step after the user has signed in with a provider. */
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

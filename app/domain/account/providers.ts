import type { ProviderName, ProviderProfile } from '../records/providers';

/** Whether the service has an account for an e-mail address or a provider's id. */
export type AccountAnswer = 'known' | 'new' | 'unclear';

/** The service answers a known one with 200, and hands a new one back as it was sent. */
export function accountAnswer(message: unknown, sent: string): AccountAnswer {
  if (Number(message) === 200) return 'known';
  return message === sent ? 'new' : 'unclear';
}

type ProviderStep = 'signIn' | 'createAccount' | 'askEmail' | 'allowEmail' | 'refuse';

/** What follows once a provider has said who somebody is. */
export function providerNextStep(
  provider: ProviderName,
  answer: AccountAnswer,
  { id, email }: ProviderProfile,
): ProviderStep {
  if (answer === 'known') return 'signIn';
  if (email) return answer === 'new' ? 'createAccount' : 'refuse';
  // Google has an address for everybody: without one, the person did not let us see it.
  if (provider === 'Google') return 'allowEmail';
  return id && (answer === 'new' || provider === 'Facebook') ? 'askEmail' : 'refuse';
}

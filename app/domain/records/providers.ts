export type ProviderName = 'Google' | 'Apple' | 'Facebook';

/** The profile of a user who signs in with a provider. `email` is null if the provider doesn't share it. */
export interface ProviderProfile {
  id: string;
  email: string | null;
  name: string;
  first_name: string;
  last_name: string;
}

import type { ProviderName, ProviderProfile } from '@/domain/account/providers';

/** What the pages of a sign-up hand on to each other. */
export interface SignUpPageParams {
  /** "Signup" is the sign-up by e-mail. */
  provider_name: 'Signup' | ProviderName;
  email: string;
  appleDetails?: ProviderProfile;
  /** The page that comes next, and how many there are. */
  pageCount: number;
  totalPage: number;
}

/** Route parameters can end up in an address line or a log: what must stay secret waits here for the last page. */
export const signUpSecrets = { password: '', providerToken: '' };

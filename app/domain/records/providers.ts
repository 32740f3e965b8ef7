export type ProviderName = 'Google' | 'Apple' | 'Facebook';

/** Who somebody is at a provider. A provider may keep their e-mail address to itself. */
export interface ProviderProfile {
  id: string;
  email: string | null;
  name: string;
  first_name: string;
  last_name: string;
}

import { flavourConstants } from '@/config/flavourConstants';
import { readAccountAnswer, type AccountAnswer } from '@/domain/account/providers';
import type { ProviderName, ProviderProfile } from '@/domain/records/providers';
import type { SuggestedCondition } from '@/domain/account/suggestedConditions';
import { chosenLanguage } from '@/i18n/translations';
import { deviceInfo } from '@/platform/deviceInfo';
import { formOf, requestHelpers } from '@/services/requestHelpers';
import GlobalStore from '@/store/GlobalStore';

type Fields = Record<string, string | number>;

/** Sends a request, and returns the body of the answer. Undefined without an answer. */
const post = async (path: string, body: unknown): Promise<any> =>
  (await requestHelpers.postWithoutUpdatedData(path, body))?.data;

/** Asks whether an account exists. Returns undefined if the service didn't answer. */
export async function checkAccount(
  { email, id }: { email: string | null; id?: string },
  provider?: ProviderName,
): Promise<AccountAnswer | undefined> {
  // Users who hide their address are identified by their id at the provider.
  const isPrivate = provider !== undefined && !email;
  const identity = isPrivate ? (id ?? '') : (email ?? '');
  const answer = await post(
    'api/user/v_e',
    formOf({
      [isPrivate ? 'provider_identifier' : 'email']: identity,
      ...(provider && (isPrivate || provider === 'Apple') && { provider_name: provider }),
    }),
  );
  return answer && readAccountAnswer(answer.message, identity);
}

export interface NewUser {
  email: string;
  /** "YYYY-MM-DD" */
  birthday: string;
  /** 1 male, 2 female, 3 other. */
  gender: number;
  password?: string;
  provider?: { name: ProviderName; profile: ProviderProfile; token: string };
}

export type CreateResult =
  | { outcome: 'created'; conditions: SuggestedCondition[] }
  /** The account already exists. Users of a provider can sign in to it. */
  | { outcome: 'exists' }
  | { outcome: 'refused'; message?: string }
  | { outcome: 'unreachable' };

const existsAlready = /user already exists|user alredy exists/i;

/** Creates an account at the service, without signing in to it. */
export async function createAccount(person: NewUser): Promise<CreateResult> {
  const answer = await post('api/user', formOf({ ...identityFields(person), ...commonFields(person) }));
  if (!answer) return { outcome: 'unreachable' };
  if (answer.status) return { outcome: 'created', conditions: answer.conditions ?? [] };
  const message: string | undefined = answer.data?.error_msg;
  return existsAlready.test(message ?? '') ? { outcome: 'exists' } : { outcome: 'refused', message };
}

/**
 * Returns the fields by which the user will sign in: address and password, or the identity at the provider.
 */
function identityFields({ email, password = '', provider }: NewUser): Fields {
  const { country } = GlobalStore;
  if (!provider) return { email, password, u_city: country?.city ?? '', u_geo: country?.country ?? '' };
  const { id, name, first_name, last_name } = provider.profile;
  return {
    email,
    'user_profile[email]': email,
    'user_profile[first_name]': first_name,
    'user_profile[id]': id,
    'user_profile[name]': name,
    'user_profile[last_name]': last_name,
    clarify_yourself: name,
    provider_name: provider.name,
    provider_id: id,
    provider_token: provider.token,
    ...(provider.name === 'Google' && { password: id }),
  };
}

/** Returns the other fields of a new account, which don't depend on the way to sign in. */
const commonFields = ({ birthday, gender }: NewUser): Fields => ({
  age: birthday,
  gender,
  platform_type: deviceInfo.platform,
  user_lang: chosenLanguage(),
  gaid: flavourConstants.APP_NAME,
  referral_link: isLink(GlobalStore.referral_link) ? GlobalStore.referral_link : '',
  rcode: GlobalStore.rcode,
  refcode: GlobalStore.refcode,
});

/** A web address, with or without its "https://". */
const link =
  /^(https?:\/\/)?(([a-z\d]([a-z\d-]*[a-z\d])?\.)+[a-z]{2,}|(\d{1,3}\.){3}\d{1,3})(:\d+)?(\/[-\w%.~+]*)*(\?[;&\w%.~+=-]*)?(#[-\w]*)?$/i;
const isLink = (text: string): boolean => link.test(text);

/**
 * Asks for an e-mail to choose a new password. Returns whether it was sent, or undefined if the service
 * didn't answer.
 */
export async function requestNewPassword(email: string): Promise<boolean | undefined> {
  const answer = await post('api/user/forgot_password', { email });
  return answer && Boolean(answer.success);
}

import translations, { type TextKey } from '@/i18n/translations';

/** The service's messages, which are always English, with our texts. */
const knownRefusals: readonly [pattern: RegExp, text: TextKey][] = [
  [/sign in at your provider/i, 'session_expired'],
  [/enter an e-?mail address and a password/i, 'username_and_password_are_required'],
  [/address or the password is wrong/i, 'invalid_username_or_password'],
  [/please sign in/i, 'login_again'],
];

/**
 * Translates the service's reason for refusing a request. An unknown message is shown as it is; without one,
 * returns `fallback`.
 */
export function refusalText(message: string | undefined, fallback: string): string {
  const text = knownRefusals.find(([pattern]) => pattern.test(message ?? ''))?.[1];
  return text ? translations[text] : message || fallback;
}

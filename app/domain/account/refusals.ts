import translations, { type TextKey } from '@/i18n/translations';

/** What the service says in English, whatever the person reads. */
const known: readonly [said: RegExp, text: TextKey][] = [
  [/sign in at your provider/i, 'session_expired'],
  [/enter an e-?mail address and a password/i, 'username_and_password_are_required'],
  [/address or the password is wrong/i, 'invalid_username_or_password'],
  [/please sign in/i, 'login_again'],
];

/** Why the service refused something, to read. What the app doesn't know is shown as it came, or else `unsaid`. */
export function refusalWords(message: string | undefined, unsaid: string): string {
  const text = known.find(([said]) => said.test(message ?? ''))?.[1];
  return text ? translations[text] : message || unsaid;
}

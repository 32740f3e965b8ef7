import type { Account } from './account';
import { settingsKey } from './writes/accountWrites';

/** Languages of the service's own texts, by the app's codes: "gr" is German. */
export type Language = 'en' | 'gr';

/** Returns the user's language. English, if the service has no texts in it. */
export const languageOf = (account: Account): Language =>
  account.get('settings', settingsKey)?.user_lang === 'gr' ? 'gr' : 'en';

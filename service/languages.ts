import type { Account } from './account';
import { settingsKey } from './writes/accountWrites';

/** The languages that the service's own texts are written in, by the app's codes. */
export type Language = 'en' | 'gr';

/** That of the person, English where we have written nothing in it. */
export const languageOf = (account: Account): Language =>
  account.get('settings', settingsKey)?.user_lang === 'gr' ? 'gr' : 'en';

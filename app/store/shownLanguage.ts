import { autorun } from 'mobx';
import translations, { loadLanguage } from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import { readStored, writeStored } from './stored';

const key = 'shownLanguage';

/** Remembers in which language this phone can be read. */
export const keepShownLanguage = () =>
  autorun(() => void writeStored(key, translations.getLanguage()).catch(reportError));

/** For a start without the texts of the chosen one: it may have been chosen without a connection. */
export async function showFormerLanguage(): Promise<void> {
  const code = await readStored<string>(key);
  await loadLanguage(code).catch(() => undefined);
  translations.setLanguage(code);
}

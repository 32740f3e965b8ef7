import { autorun } from 'mobx';
import translations, { loadLanguage } from '@/i18n/translations';
import { readStored, writeStored } from './stored';

/** Stores the shown language whenever it changes. */
export const storeShownLanguage = () =>
  autorun(() => void writeStored('shownLanguage', translations.getLanguage()));

/** Shows the last language if the texts of the chosen one can't be loaded, as when it was chosen offline. */
export async function showLastLanguage(): Promise<void> {
  const code = await readStored<string>('shownLanguage');
  await loadLanguage(code).catch(() => undefined);
  translations.setLanguage(code);
}

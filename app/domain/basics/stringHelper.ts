import translations, { fill } from '@/i18n/translations';

export const StringHelper = {
  /** For a search that found no connection. */
  getNoInternetMessageForSearchList: (subject: string): string =>
    fill(translations.no_internet_read_about, { subject }),
};

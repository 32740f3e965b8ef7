import translations, { fill } from '@/i18n/translations';

export const StringHelper = {
  /** Returns the message for a search without a connection. */
  getNoInternetMessageForSearchList: (subject: string): string =>
    fill(translations.no_internet_read_about, { subject }),
};

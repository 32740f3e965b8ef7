import type { PhoneLocale } from '@/platform/locale.types';

/** What the phone's settings say, where there is no phone: `tsconfig.json` here puts it in the place of `platform/locale`. */
export const locale: PhoneLocale = {
  tag: () => 'en-GB',
  country: () => 'GB',
  uses24Hours: () => true,
  firstWeekday: () => 1,
  usesDecimalPoint: () => true,
  setPageLanguage: () => undefined,
};

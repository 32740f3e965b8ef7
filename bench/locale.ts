import type { PhoneLocale } from '@/platform/locale.types';

/**
 * Replaces `platform/locale` in benchmarks, by the `tsconfig.json` in this folder: there is no phone to
 * ask.
 */
export const locale: PhoneLocale = {
  tag: () => 'en-GB',
  country: () => 'GB',
  uses24Hours: () => true,
  firstWeekday: () => 1,
  usesDecimalPoint: () => true,
  setPageLanguage: () => undefined,
};

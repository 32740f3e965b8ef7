/*
 * Answers from the phone's first locale and calendar, asked anew on each call, with defaults where
 * they tell nothing.
 */
import { getCalendars, getLocales } from 'expo-localization';
import type { PhoneLocale } from './locale.types';

export const locale: PhoneLocale = {
  tag: () => getLocales()[0]?.languageTag ?? 'en',
  country: () => getLocales()[0]?.regionCode ?? '',
  uses24Hours: () => getCalendars()[0]?.uses24hourClock ?? true,
  // Expo counts Sunday as 1, so the default 2 becomes 1, Monday.
  firstWeekday: () => (getCalendars()[0]?.firstWeekday ?? 2) - 1,
  usesDecimalPoint: () => getLocales()[0]?.decimalSeparator === '.',
  setPageLanguage: () => undefined,
};

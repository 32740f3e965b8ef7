import type { PhoneLocale } from './locale.types';

interface WeekInfo {
  /** 1 is Monday, 7 is Sunday. */
  firstDay: number;
}

/** `getWeekInfo` in new browsers, `weekInfo` in older ones, and neither in some. */
type LocaleWithWeek = Intl.Locale & { getWeekInfo?(): WeekInfo; weekInfo?: WeekInfo };

const tag = () => navigator.language || 'en';

export const locale: PhoneLocale = {
  tag,
  country: () => new Intl.Locale(tag()).region ?? '',
  uses24Hours: () => !new Intl.DateTimeFormat(tag(), { hour: 'numeric' }).resolvedOptions().hour12,
  /** Returns 0 for Sunday, and Monday if the browser doesn't tell. */
  firstWeekday() {
    const language: LocaleWithWeek = new Intl.Locale(tag());
    return ((language.getWeekInfo?.() ?? language.weekInfo)?.firstDay ?? 1) % 7;
  },
  usesDecimalPoint: () => new Intl.NumberFormat(tag()).format(0.5).includes('.'),
  setPageLanguage(language) {
    document.documentElement.lang = language;
  },
};

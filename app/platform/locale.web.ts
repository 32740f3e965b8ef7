import type { PhoneLocale } from './locale.types';

interface WeekInfo {
  /** 1 for Monday, 7 for Sunday. */
  firstDay: number;
}

/** Browsers tell the week by a call, older ones by a field, and some not at all. */
type LocaleWithWeek = Intl.Locale & { getWeekInfo?(): WeekInfo; weekInfo?: WeekInfo };

const tag = () => navigator.language || 'en';

export const locale: PhoneLocale = {
  tag,
  country: () => new Intl.Locale(tag()).region ?? '',
  uses24Hours: () => !new Intl.DateTimeFormat(tag(), { hour: 'numeric' }).resolvedOptions().hour12,
  firstWeekday() {
    const language: LocaleWithWeek = new Intl.Locale(tag());
    return ((language.getWeekInfo?.() ?? language.weekInfo)?.firstDay ?? 1) % 7;
  },
  writesPoint: () => new Intl.NumberFormat(tag()).format(0.5).includes('.'),
  shows(language) {
    document.documentElement.lang = language;
  },
};

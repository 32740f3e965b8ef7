import dayjs from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';

dayjs.extend(localizedFormat);

/** Languages that write the year before the month. */
const yearFirst: Record<string, string> = { ja: 'YYYY年M月', 'zh-cn': 'YYYY年M月', ko: 'YYYY년 M월' };

/**
 * Phones take long to make a formatter, so each language's are made once. One keeps the time zone that it was made
 * in: it is asked for calendar days in UTC, which stay right on a journey.
 */
export function dateWords(form: Intl.DateTimeFormatOptions): (day: Date | string) => string {
  const formats = new Map<string, Intl.DateTimeFormat>();
  return (day) => {
    const language = dayjs.locale();
    const format = formats.get(language) ?? new Intl.DateTimeFormat(language, { ...form, timeZone: 'UTC' });
    formats.set(language, format);
    const wall = dayjs(day);
    return format.format(Date.UTC(wall.year(), wall.month(), wall.date()));
  };
}

/** "December 2026", as the current language writes it. Takes any day of the month, "YYYY-MM-DD". */
export const monthText = (day: string): string => dayjs(day).format(yearFirst[dayjs.locale()] ?? 'MMMM YYYY');

/** "Dec 23, 2026", as the current language writes it. */
export const dateText = (day: Date | string): string => dayjs(day).format('ll');

/** "Dec 23", as the current language writes it. */
export const shortDateText = dateWords({ month: 'short', day: 'numeric' });

/** "Friday, December 23", as the current language writes it. */
export const weekdayText = dateWords({ weekday: 'long', day: 'numeric', month: 'long' });

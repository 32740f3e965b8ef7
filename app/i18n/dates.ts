import dayjs from 'dayjs';

/** Languages that write the year before the month, also among numbers. */
const yearFirstLanguages = ['ja', 'zh-cn', 'ko', 'fr-ca'];

let isMonthFirst = () => false;
/** Whether the person wants the month before the day. It is read with every date, so that open screens follow. */
export const setDateOrderReader = (read: () => boolean): void => void (isMonthFirst = read);

/** Only English is written in both orders. */
function dateFormatLocale(): string {
  const language = dayjs.locale();
  if (language !== 'en') return language;
  return isMonthFirst() ? 'en-US' : 'en-GB';
}

/** Russian may say "year" behind the number: on a screen, it would need a second line. */
const yearSuffix = /\sг\.$/;

/** French counts the first day of a month only: "1er janvier", "2 janvier". */
const firstDayInText = /(^|\s)1(?=\s)/;
const isFrenchFirstDay = (date: dayjs.Dayjs): boolean => date.date() === 1 && dayjs.locale().startsWith('fr');

/**
 * Phones take long to make a formatter, so each language's are made once. One keeps the time zone that it was made
 * in: it is asked for calendar days in UTC, which stay right on a journey.
 */
export function createDateFormatter(options: Intl.DateTimeFormatOptions): (day: Date | string) => string {
  const formatters = new Map<string, Intl.DateTimeFormat>();
  return (day) => {
    const locale = dateFormatLocale();
    const formatter =
      formatters.get(locale) ?? new Intl.DateTimeFormat(locale, { ...options, timeZone: 'UTC' });
    formatters.set(locale, formatter);
    const date = dayjs(day);
    const text = formatter.format(Date.UTC(date.year(), date.month(), date.date())).replace(yearSuffix, '');
    return isFrenchFirstDay(date) ? text.replace(firstDayInText, '$&er') : text;
  };
}

/**
 * With a capital at its beginning. Many languages write weekdays and months small: within a sentence they stay so, as a
 * heading or at the beginning of a line they don't.
 */
export const capitalize = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** Our own words, after others in one line. */
export const uncapitalize = (text: string): string => text.charAt(0).toLowerCase() + text.slice(1);

/** "December 2026", as the current language writes it. Takes any day of the month, "YYYY-MM-DD". */
export const monthText = createDateFormatter({ month: 'long', year: 'numeric' });

/** "Dec 2026" */
export const shortMonthText = createDateFormatter({ month: 'short', year: 'numeric' });

/** "23 Dec 2026", as the person and their language write it. */
export const dateText = createDateFormatter({ day: 'numeric', month: 'short', year: 'numeric' });

/** "23 Dec" */
export const shortDateText = createDateFormatter({ month: 'short', day: 'numeric' });

/** "23 December" */
export const longDateText = createDateFormatter({ day: 'numeric', month: 'long' });

/** "Friday, 23 December" */
export const weekdayDateText = createDateFormatter({ weekday: 'long', day: 'numeric', month: 'long' });

/** "Friday, 23 Dec", where there is little room. */
export const shortWeekdayDateText = createDateFormatter({ weekday: 'long', day: 'numeric', month: 'short' });

/** "Friday, 23 December 2026", for those who hear it. */
export const fullDateText = createDateFormatter({
  weekday: 'long',
  day: 'numeric',
  month: 'long',
  year: 'numeric',
});

/** In which order the person and their language say a date. */
export function dateParts(): ('day' | 'month' | 'year')[] {
  if (['ja', 'zh-cn', 'ko'].includes(dayjs.locale())) return ['year', 'month', 'day'];
  return dateFormatLocale() === 'en-US' ? ['month', 'day', 'year'] : ['day', 'month', 'year'];
}

/** Whether the person's choice of "day first" or "month first" changes any date of their language. */
export const canPutMonthFirst = (): boolean => !yearFirstLanguages.includes(dayjs.locale());

/** "23-12-2026", where a date stands among numbers. */
export function numericDateText(day: Date | string): string {
  if (!canPutMonthFirst()) return dayjs(day).format('YYYY-MM-DD');
  return dayjs(day).format(isMonthFirst() ? 'MM-DD-YYYY' : 'DD-MM-YYYY');
}

/** "16 Dec – 23 Dec"; days of other years say which. */
export function rangeText({ from, to }: { from: string; to: string }): string {
  const isThisYear = from.slice(0, 4) === to.slice(0, 4) && dayjs(to).year() === dayjs().year();
  const text = isThisYear ? shortDateText : dateText;
  return from === to ? text(to) : `${text(from)} – ${text(to)}`;
}

/** A day near today without its year, any other with it. */
export const dateWithoutThisYear = (day: Date | string): string =>
  dayjs(day).year() === dayjs().year() ? shortDateText(day) : dateText(day);

/** Within so many days nobody asks which year is meant. */
const maxDaysWithoutYear = 300;

/** A day not far from now, with its year only where that isn't clear: "3 Jan" in December. */
export const dateWithoutNearYear = (day: string): string =>
  Math.abs(dayjs(day).diff(dayjs(), 'day')) < maxDaysWithoutYear ? shortDateText(day) : dateText(day);

/** "3 Jan – 9 Jan", or the one day. */
export const rangeWithoutNearYear = (from: string, to: string): string =>
  [...new Set([from, to])].map(dateWithoutNearYear).join(' – ');

/** "Friday" */
export const weekdayOf = createDateFormatter({ weekday: 'long' });

/** "Fri" */
export const shortWeekdayOf = createDateFormatter({ weekday: 'short' });

/** "Fr", above a column of days. Portuguese would number them there: "6ª". */
export const narrowWeekdayOf = (day: Date | string): string =>
  (dayjs.locale() === 'pt' ? shortWeekdayOf(day) : dayjs(day).format('dd')).replace('.', '');

/** January 2024 began on a Monday. */
const dateOfWeekday = (weekday: number): string => `2024-01-0${weekday || 7}`;

/** "Friday" for 5, "Sunday" for 0 */
export const weekdayName = (weekday: number): string => weekdayOf(dateOfWeekday(weekday));

/** "Fri" for 5 */
export const shortWeekdayName = (weekday: number): string => shortWeekdayOf(dateOfWeekday(weekday));

/** "Fr" for 5 */
export const narrowWeekdayName = (weekday: number): string => narrowWeekdayOf(dateOfWeekday(weekday));

/** "December", "Dec" */
export const monthName = createDateFormatter({ month: 'long' });
export const shortMonthName = createDateFormatter({ month: 'short' });

const ordinalSuffixes: Record<string, string> = { de: '.', da: '.', nb: '.', es: 'º', it: 'º', pt: 'º' };

/** "21st", as the current language counts days. Where that takes another word than a sign, the number alone. */
export function ordinalText(count: number): string {
  const language = dayjs.locale();
  if (language === 'en') return String(dayjs.Ls.en.ordinal!(count)).replace(/[[\]]/g, '');
  if (language.startsWith('fr')) return `${count}${count === 1 ? 'er' : 'e'}`;
  return `${count}${ordinalSuffixes[language] ?? ''}`;
}

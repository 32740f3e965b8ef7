import dayjs from 'dayjs';

/** Languages that write the year first, also in numeric dates. */
const yearFirstLanguages = ['ja', 'zh', 'ko', 'fr-ca'];

let isMonthFirst = () => false;
/**
 * Sets the function that tells whether the user wants the month before the day. It is called for every
 * date, so that open screens update.
 */
export const setDateOrderReader = (read: () => boolean): void => void (isMonthFirst = read);

/** Returns the locale for dates. Only English dates can be written in both orders. */
function dateFormatLocale(): string {
  const language = dayjs.locale();
  if (language !== 'en') return language;
  return isMonthFirst() ? 'en-US' : 'en-GB';
}

/** Russian appends "year" to the number, which would need a second line. */
const yearSuffix = /\sг\.$/;

/** French uses an ordinal only for the first day of a month: "1er janvier", "2 janvier". */
const firstDayInText = /(^|\s)1(?=\s)/;
const isFrenchFirstDay = (date: dayjs.Dayjs): boolean => date.date() === 1 && dayjs.locale().startsWith('fr');

/**
 * Creates a function that formats dates. Formatters are slow to create, so each language's is cached. A
 * formatter keeps its time zone: it gets calendar days in UTC, which stay right when the phone changes
 * its zone.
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
 * Writes the first letter in upper case. Many languages write weekdays and months in lower case within a
 * sentence, but not in a heading or at the start of a line.
 */
export const capitalize = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** Writes the first letter in lower case. Only for the app's own texts within a line. */
export const uncapitalize = (text: string): string => text.charAt(0).toLowerCase() + text.slice(1);

/** "December 2026". Takes any day of the month, "YYYY-MM-DD". */
export const monthText = createDateFormatter({ month: 'long', year: 'numeric' });

/** "Dec 2026" */
export const shortMonthText = createDateFormatter({ month: 'short', year: 'numeric' });

/** "23 Dec 2026", or "Dec 23, 2026" if the user wants the month first. */
export const dateText = createDateFormatter({ day: 'numeric', month: 'short', year: 'numeric' });

/** "23 Dec" */
export const shortDateText = createDateFormatter({ month: 'short', day: 'numeric' });

/** "23 December" */
export const longDateText = createDateFormatter({ day: 'numeric', month: 'long' });

/** "Friday, 23 December" */
export const weekdayDateText = createDateFormatter({ weekday: 'long', day: 'numeric', month: 'long' });

/** "Friday, 23 Dec" */
export const shortWeekdayDateText = createDateFormatter({ weekday: 'long', day: 'numeric', month: 'short' });

/** "Friday, 23 December 2026", for screen readers. */
export const fullDateText = createDateFormatter({
  weekday: 'long',
  day: 'numeric',
  month: 'long',
  year: 'numeric',
});

/** The order of a date's parts in the current language and the user's settings. */
export function dateParts(): ('day' | 'month' | 'year')[] {
  if (['ja', 'zh', 'ko'].includes(dayjs.locale())) return ['year', 'month', 'day'];
  return dateFormatLocale() === 'en-US' ? ['month', 'day', 'year'] : ['day', 'month', 'year'];
}

/** True if "day first" or "month first" can be chosen: some languages begin with the year. */
export const canPutMonthFirst = (): boolean => !yearFirstLanguages.includes(dayjs.locale());

/**
 * "23-12-2026", for tables and files. The order of day, month and year depends on the language and the
 * user's settings.
 */
export function numericDateText(day: Date | string): string {
  if (!canPutMonthFirst()) return dayjs(day).format('YYYY-MM-DD');
  return dayjs(day).format(isMonthFirst() ? 'MM-DD-YYYY' : 'DD-MM-YYYY');
}

/**
 * "16 Dec – 23 Dec", or "16 Dec" for a single day. Adds the years unless both days are in the current
 * one.
 */
export function rangeText({ from, to }: { from: string; to: string }): string {
  const isThisYear = from.slice(0, 4) === to.slice(0, 4) && dayjs(to).year() === dayjs().year();
  const text = isThisYear ? shortDateText : dateText;
  return from === to ? text(to) : `${text(from)} – ${text(to)}`;
}

/** "3 Jan", with the year unless it is the current one. */
export const dateWithoutThisYear = (day: Date | string): string =>
  dayjs(day).year() === dayjs().year() ? shortDateText(day) : dateText(day);

/** Within this many days, the year is clear. */
const maxDaysWithoutYear = 300;

/** "3 Jan", with the year only if the day is far from today. */
export const dateWithoutNearYear = (day: string): string =>
  Math.abs(dayjs(day).diff(dayjs(), 'day')) < maxDaysWithoutYear ? shortDateText(day) : dateText(day);

/** "3 Jan – 9 Jan", or "3 Jan" for a single day. */
export const rangeWithoutNearYear = (from: string, to: string): string =>
  [...new Set([from, to])].map(dateWithoutNearYear).join(' – ');

/** "Friday" */
export const weekdayOf = createDateFormatter({ weekday: 'long' });

/** "Fri" */
export const shortWeekdayOf = createDateFormatter({ weekday: 'short' });

/**
 * "Fr", for the head of a calendar's column. Portuguese has its three letters, "sex", because its narrow
 * form is a number: "6ª".
 */
export const narrowWeekdayOf = (day: Date | string): string =>
  (dayjs.locale() === 'pt' ? shortWeekdayOf(day) : dayjs(day).format('dd')).replace('.', '');

/** Returns a date with this weekday. January 2024 began on a Monday. */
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

/** "21st" in the current language. Only the number in languages that need another word. */
export function ordinalText(count: number): string {
  const language = dayjs.locale();
  if (language === 'en') return String(dayjs.Ls.en.ordinal!(count)).replace(/[[\]]/g, '');
  if (language.startsWith('fr')) return `${count}${count === 1 ? 'er' : 'e'}`;
  return `${count}${ordinalSuffixes[language] ?? ''}`;
}

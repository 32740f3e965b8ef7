import dayjs from 'dayjs';

/** Languages that write the year before the month, also among numbers. */
const yearFirst = ['ja', 'zh-cn', 'ko', 'fr-ca'];

let isMonthFirst = () => false;
/** Whether the person wants the month before the day. It is read with every date, so that open screens follow. */
export const followDateOrder = (read: () => boolean): void => void (isMonthFirst = read);

/** Only English is written in both orders. */
function tagOf(): string {
  const language = dayjs.locale();
  if (language !== 'en') return language;
  return isMonthFirst() ? 'en-US' : 'en-GB';
}

/** Russian may say "year" behind the number: on a screen, it would need a second line. */
const yearSign = /\sг\.$/;

/** French counts the first day of a month only: "1er janvier", "2 janvier". */
const firstInFrench = /(^|\s)1(?=\s)/;
const isFirstInFrench = (wall: dayjs.Dayjs): boolean => wall.date() === 1 && dayjs.locale().startsWith('fr');

/**
 * Phones take long to make a formatter, so each language's are made once. One keeps the time zone that it was made
 * in: it is asked for calendar days in UTC, which stay right on a journey.
 */
export function dateWords(form: Intl.DateTimeFormatOptions): (day: Date | string) => string {
  const formats = new Map<string, Intl.DateTimeFormat>();
  return (day) => {
    const tag = tagOf();
    const format = formats.get(tag) ?? new Intl.DateTimeFormat(tag, { ...form, timeZone: 'UTC' });
    formats.set(tag, format);
    const wall = dayjs(day);
    const text = format.format(Date.UTC(wall.year(), wall.month(), wall.date())).replace(yearSign, '');
    return isFirstInFrench(wall) ? text.replace(firstInFrench, '$&er') : text;
  };
}

/**
 * With a capital at its beginning. Many languages write weekdays and months small: within a sentence they stay so, as a
 * heading or at the beginning of a line they don't.
 */
export const atStart = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** Our own words, after others in one line. */
export const inLine = (words: string): string => words.charAt(0).toLowerCase() + words.slice(1);

/** "December 2026", as the current language writes it. Takes any day of the month, "YYYY-MM-DD". */
export const monthText = dateWords({ month: 'long', year: 'numeric' });

/** "Dec 2026" */
export const shortMonthText = dateWords({ month: 'short', year: 'numeric' });

/** "23 Dec 2026", as the person and their language write it. */
export const dateText = dateWords({ day: 'numeric', month: 'short', year: 'numeric' });

/** "23 Dec" */
export const shortDateText = dateWords({ month: 'short', day: 'numeric' });

/** "23 December" */
export const plainDateText = dateWords({ day: 'numeric', month: 'long' });

/** "Friday, 23 December" */
export const weekdayText = dateWords({ weekday: 'long', day: 'numeric', month: 'long' });

/** "Friday, 23 Dec", where there is little room. */
export const briefWeekdayText = dateWords({ weekday: 'long', day: 'numeric', month: 'short' });

/** "Friday, 23 December 2026", for those who hear it. */
export const fullDateText = dateWords({ weekday: 'long', day: 'numeric', month: 'long', year: 'numeric' });

/** In which order the person and their language say a date. */
export function datePartsInOrder(): ('day' | 'month' | 'year')[] {
  if (['ja', 'zh-cn', 'ko'].includes(dayjs.locale())) return ['year', 'month', 'day'];
  return tagOf() === 'en-US' ? ['month', 'day', 'year'] : ['day', 'month', 'year'];
}

/** Whether the person's choice of "day first" or "month first" changes any date of their language. */
export const hasBothOrders = (): boolean => !yearFirst.includes(dayjs.locale());

/** "23-12-2026", where a date stands among numbers. */
export function numericDateText(day: Date | string): string {
  if (!hasBothOrders()) return dayjs(day).format('YYYY-MM-DD');
  return dayjs(day).format(isMonthFirst() ? 'MM-DD-YYYY' : 'DD-MM-YYYY');
}

/** "16 Dec – 23 Dec"; days of other years say which. */
export function rangeText({ from, to }: { from: string; to: string }): string {
  const isThisYear = from.slice(0, 4) === to.slice(0, 4) && dayjs(to).year() === dayjs().year();
  const text = isThisYear ? shortDateText : dateText;
  return from === to ? text(to) : `${text(from)} – ${text(to)}`;
}

/** A day near today without its year, any other with it. */
export const nearDateText = (day: Date | string): string =>
  dayjs(day).year() === dayjs().year() ? shortDateText(day) : dateText(day);

/** Within so many days nobody asks which year is meant. */
const clearFor = 300;

/** A day not far from now, with its year only where that isn't clear: "3 Jan" in December. */
export const closeDateText = (day: string): string =>
  Math.abs(dayjs(day).diff(dayjs(), 'day')) < clearFor ? shortDateText(day) : dateText(day);

/** "3 Jan – 9 Jan", or the one day. */
export const closeRangeText = (from: string, to: string): string =>
  [...new Set([from, to])].map(closeDateText).join(' – ');

/** "Friday" */
export const weekdayOnly = dateWords({ weekday: 'long' });

/** "Fri" */
export const shortWeekdayText = dateWords({ weekday: 'short' });

/** "Fr", above a column of days. Portuguese would number them there: "6ª". */
export const briefestWeekdayText = (day: Date | string): string =>
  (dayjs.locale() === 'pt' ? shortWeekdayText(day) : dayjs(day).format('dd')).replace('.', '');

/** January 2024 began on a Monday. */
const dayWith = (weekday: number): string => `2024-01-0${weekday || 7}`;

/** "Friday" for 5, "Sunday" for 0 */
export const weekdayName = (weekday: number): string => weekdayOnly(dayWith(weekday));

/** "Fri" for 5 */
export const shortWeekdayName = (weekday: number): string => shortWeekdayText(dayWith(weekday));

/** "Fr" for 5 */
export const briefestWeekdayName = (weekday: number): string => briefestWeekdayText(dayWith(weekday));

/** "December", "Dec" */
export const monthName = dateWords({ month: 'long' });
export const shortMonthName = dateWords({ month: 'short' });

const ordinalSigns: Record<string, string> = { de: '.', da: '.', nb: '.', es: 'º', it: 'º', pt: 'º' };

/** "21st", as the current language counts days. Where that takes another word than a sign, the number alone. */
export function ordinalText(count: number): string {
  const language = dayjs.locale();
  if (language === 'en') return String(dayjs.Ls.en.ordinal!(count)).replace(/[[\]]/g, '');
  if (language.startsWith('fr')) return `${count}${count === 1 ? 'er' : 'e'}`;
  return `${count}${ordinalSigns[language] ?? ''}`;
}

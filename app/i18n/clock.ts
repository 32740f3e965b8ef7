import dayjs from 'dayjs';
import { locale } from '@/platform/locale';

/** Languages that write the day period first: "午後 8:00". */
const periodFirstLanguages = ['ja', 'ko', 'zh'];

let phoneUses24Hours: boolean | undefined;
/** True if the phone shows times as "20:00". Changes apply when the app starts again. */
export const uses24Hours = (): boolean => (phoneUses24Hours ??= locale.uses24Hours());

export const isDayPeriodFirst = (): boolean => periodFirstLanguages.includes(dayjs.locale());

/** The two day periods in the current language: "AM" and "PM". */
export const dayPeriods = (): string[] =>
  // Russian has four day periods: "8:00 дня" would be wrong.
  dayjs.locale() === 'ru' ? ['AM', 'PM'] : [9, 15].map((hour) => dayjs().hour(hour).minute(0).format('A'));

/**
 * A time as this phone shows it, "8:00 PM" or "20:00". Takes a date, or a record's "HH:mm:ss". Its space
 * is a plain one in most languages: `AppText` keeps the time on one line.
 */
export function clockText(time: Date | string): string {
  const moment = dayjs(typeof time === 'string' ? `2000-01-01 ${time}` : time);
  if (uses24Hours()) return moment.format('HH:mm');
  const period = dayPeriods()[moment.hour() < 12 ? 0 : 1];
  return isDayPeriodFirst()
    ? `${period}\u00a0${moment.format('h:mm')}`
    : `${moment.format('h:mm')} ${period}`;
}

/** The word after a full hour in languages that need one: "오후 6시" for "6 PM". */
const hourSuffixes: Record<string, string> = { ja: '時', ko: '시', zh: '点' };

/** A time for the labels of a scale, with short full hours: "6 PM", "午後 6時", but "18:00". */
export const shortClockText = (time: Date | string): string =>
  uses24Hours() ? clockText(time) : clockText(time).replace(':00', hourSuffixes[dayjs.locale()] ?? '');

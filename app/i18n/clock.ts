import dayjs from 'dayjs';
import { locale } from '@/platform/locale';

/** Languages that name the half of the day first: "午後 8:00". */
const periodFirstLanguages = ['ja', 'ko', 'zh-cn'];

let phoneUses24Hours: boolean | undefined;
/** As the phone is set; a change shows when the app starts again. */
export const uses24Hours = (): boolean => (phoneUses24Hours ??= locale.uses24Hours());

export const isDayPeriodFirst = (): boolean => periodFirstLanguages.includes(dayjs.locale());

/** The two halves of the day in the current language: "AM" and "PM". */
export const dayPeriods = (): string[] =>
  // Russian names four parts of the day: "8:00 дня" would be wrong.
  dayjs.locale() === 'ru' ? ['AM', 'PM'] : [9, 15].map((hour) => dayjs().hour(hour).minute(0).format('A'));

/** A time of day as this phone shows it, "8:00 PM" or "20:00", on one line. Takes a time, or a record's "HH:mm:ss". */
export function clockText(time: Date | string): string {
  const moment = dayjs(typeof time === 'string' ? `2000-01-01 ${time}` : time);
  if (uses24Hours()) return moment.format('HH:mm');
  const period = dayPeriods()[moment.hour() < 12 ? 0 : 1];
  return isDayPeriodFirst()
    ? `${period}\u00a0${moment.format('h:mm')}`
    : `${moment.format('h:mm')} ${period}`;
}

/** What stands behind a whole hour, where English has nothing: "오후 6시" for "6 PM". */
const hourSuffixes: Record<string, string> = { ja: '時', ko: '시', 'zh-cn': '点' };

/** The same beside a scale, where whole hours are said shortly: "6 PM", "午後 6時", but "18:00". */
export const shortClockText = (time: Date | string): string =>
  uses24Hours() ? clockText(time) : clockText(time).replace(':00', hourSuffixes[dayjs.locale()] ?? '');

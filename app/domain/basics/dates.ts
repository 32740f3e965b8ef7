import dayjs from 'dayjs';

/** Times are stored in the phone's local time, in a form that sorts by time. */
export const timeFormat = 'YYYY-MM-DD HH:mm:ss';

const twoDigits = (part: number): string => String(part).padStart(2, '0');

/** Formats a time as it is stored: "YYYY-MM-DD HH:mm:ss". */
export const timeText = (time: Date = new Date()): string => dayjs(time).format(timeFormat);
/** Formats the local day of a time as it is stored: "YYYY-MM-DD". */
export const dayText = (time: Date = new Date()): string =>
  `${time.getFullYear()}-${twoDigits(time.getMonth() + 1)}-${twoDigits(time.getDate())}`;

/**
 * Formats a time for a clock that is `utcOffset` minutes ahead of UTC, or for the phone's clock if there is
 * no offset.
 */
export const timeTextIn = (time: Date, utcOffset?: number): string =>
  utcOffset === undefined
    ? timeText(time)
    : new Date(time.getTime() + utcOffset * 60_000).toISOString().slice(0, 19).replace('T', ' ');

/** Returns the day of a time, "YYYY-MM-DD". */
export const dayOf = (time: string): string => time.slice(0, 10);

/** True until 6 AM. Until then, an entry may be meant for the day before. */
export const isInNight = (time: string): boolean => time.slice(11) <= '06:00:00';

/** Parses "YYYY-MM-DD" and "YYYY-MM-DD HH:mm:ss" as local time. */
export const parseTime = (text: string): Date => dayjs(text).toDate();

/** Compares by time, earliest first. */
export const byTime = (a: { time: string }, b: { time: string }): number =>
  a.time < b.time ? -1 : Number(a.time > b.time);

/**
 * Moves the time of an entry for an earlier day to 23:59 if it was made at night. At 2 AM of that day, the
 * entry would count to the night before it.
 */
export const endOfPastDay = (time: string, today: string): string =>
  dayOf(time) < today && isInNight(time) ? `${dayOf(time)} 23:59:00` : time;

/**
 * Returns the days that an entry at this time may be meant for: its own and, until 6 AM, also the day before.
 */
export const possibleDays = (time: string): string[] =>
  isInNight(time) ? [dayOf(time), addDays(dayOf(time), -1)] : [dayOf(time)];

/** True if the day isn't over for the user: it is today or, until 6 AM, yesterday. */
export const isDayOngoing = (day: string | undefined, now: string): boolean =>
  possibleDays(now).some((possibleDay) => possibleDay === day);

/**
 * Returns the day `count` days later, or earlier if negative. Uses noon, because days have 23 or 25 hours
 * when the clocks change, and some have no midnight.
 */
export function addDays(day: string, count: number): string {
  const [year, month, date] = day.split('-').map(Number);
  return dayText(new Date(year, month - 1, date + count, 12));
}

/** Numbers the days of the calendar. Uses UTC, where all days have the same length. */
const dayNumber = (day: string): number =>
  Date.UTC(Number(day.slice(0, 4)), Number(day.slice(5, 7)) - 1, Number(day.slice(8, 10))) / 86_400_000;

/** True if a day is before another one. If the other one is undefined, it never comes. */
export const isDayBefore = (day: string, other: string | undefined): boolean =>
  other === undefined || day < other;

/** Returns the number of calendar days between two days. */
export const daysBetween = (from: string, to: string): number => dayNumber(to) - dayNumber(from);

/** Returns the milliseconds between two stored times. */
export const msBetween = (from: string, to: string): number =>
  parseTime(to).getTime() - parseTime(from).getTime();

/**
 * True if an entry at `time` may answer a reminder of the evening before: it was due on an earlier day, at
 * most six hours ago.
 */
export const isDueLastEvening = (due: string, time: string): boolean =>
  dayOf(due) < dayOf(time) && msBetween(due, time) <= 6 * 3_600_000;

/** Returns 0 for Sunday to 6 for Saturday. */
export const weekdayOf = (day: string): number => (((dayNumber(day) + 4) % 7) + 7) % 7;

/** Returns the first day of the month, by which months are identified. */
export const firstOfMonth = (day: string): string => `${day.slice(0, 8)}01`;

/** Returns the first day of the month `count` months later. */
export const addMonths = (month: string, count: number): string =>
  dayjs(month).add(count, 'month').format('YYYY-MM-DD');

let firstWeekday = 1;
/** Sets the weekday with which the user's calendars begin: 0 for Sunday. The default is Monday. */
export const setFirstWeekday = (weekday: number): void => void (firstWeekday = weekday);

/** Returns the weekdays in the order of the user's calendar. */
export const weekdaysInOrder = (): number[] =>
  [0, 1, 2, 3, 4, 5, 6].map((count) => (firstWeekday + count) % 7);

/** Returns the seven days of the calendar week that contains the day. */
export function weekOf(day: string): string[] {
  const first = addDays(day, -((weekdayOf(day) - firstWeekday + 7) % 7));
  return [0, 1, 2, 3, 4, 5, 6].map((count) => addDays(first, count));
}

/** Returns the day in a record's date or time. Returns undefined if there is none, as in "0000-00-00". */
export function dayIn(text: unknown): string | undefined {
  const day = typeof text === 'string' ? text.slice(0, 10) : '';
  return /^\d{4}-\d\d-\d\d$/.test(day) && !day.startsWith('0000') ? day : undefined;
}

/** Returns the first and the last second of a day. */
export const dayBounds = (day: string): [from: Date, to: Date] => [
  parseTime(`${day} 00:00:00`),
  parseTime(`${day} 23:59:59`),
];

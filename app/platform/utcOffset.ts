/** Returns the device's time zone, such as "Europe/Berlin". */
export const currentTimeZone = (): string => Intl.DateTimeFormat().resolvedOptions().timeZone;

const weekdays = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

/** By time zone. Formatters are slow to create, and an iPhone needs one for every stage of sleep. */
const formatters = new Map<string, Intl.DateTimeFormat>();

/** Returns the UTC offset of a time zone at the given time, in minutes. */
export function utcOffsetAt(time: Date, timeZone: string): number {
  const formatter =
    formatters.get(timeZone) ??
    new Intl.DateTimeFormat('en-US', {
      timeZone,
      hourCycle: 'h23',
      weekday: 'short',
      hour: 'numeric',
      minute: 'numeric',
    });
  formatters.set(timeZone, formatter);
  // "Thu, 16:05". Despite the options, iPhones can write "Thu, 4:05 PM" if the user has changed the setting
  // "24-Hour Time". The weekday is the same in every calendar.
  const [, weekday, shownHour, minute, period] = /^(\w+)\D+(\d+):(\d+)\s*([AP]M)?/.exec(
    formatter.format(time),
  )!;
  const hour = period ? (Number(shownHour) % 12) + (period === 'PM' ? 12 : 0) : Number(shownHour);
  // -1, 0 or 1
  const days = ((weekdays.indexOf(weekday) - time.getUTCDay() + 8) % 7) - 1;
  return (days * 24 + hour - time.getUTCHours()) * 60 + Number(minute) - time.getUTCMinutes();
}

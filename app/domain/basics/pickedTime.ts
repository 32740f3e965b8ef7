import dayjs from 'dayjs';
import { dayText, timeOf, timeText, toldOfDayOver } from './dates';

/** The times that one tap sets, and the hour up to which each stands for the time of day. */
export const quickTimes = [
  { time: '07:00', until: 12, name: 'days_morning', icon: 'sunrise' },
  { time: '13:00', until: 16, name: 'days_noon', icon: 'sun' },
  { time: '16:30', until: 20, name: 'days_evening', icon: 'sunset' },
  { time: '20:00', until: 24, name: 'days_night', icon: 'moon' },
] as const;

/** The place in `quickTimes` that an hour belongs to. */
export const quickTimeOf = (time: Date): number =>
  quickTimes.findIndex(({ until }) => time.getHours() < until);

/** The same day at another time of day, "HH:mm". */
export function atTime(day: Date, time: string): Date {
  const [hour, minute, second = 0] = time.split(':').map(Number);
  return new Date(day.getFullYear(), day.getMonth(), day.getDate(), hour, minute, second);
}

/** The hour for which somebody may be asked to come: 14:00 at 14:37, and 9:00 for whoever writes it down in the evening. */
export function visitingHour(now: Date): Date {
  const hour = now.getHours();
  const isOpen = hour >= 8 && hour < 18;
  return dayjs(now)
    .startOf('hour')
    .hour(isOpen ? hour : 9)
    .toDate();
}

/** The same time of day on another day, "YYYY-MM-DD". */
export const onDay = (time: Date, day: string): Date =>
  dayjs(`${day} ${dayjs(time).format('HH:mm:ss')}`).toDate();

/** What is of now, on another day. */
export const onDayOver = (now: Date, day: string): Date =>
  timeOf(toldOfDayOver(timeText(onDay(now, day)), dayText(now)));

export interface Limits {
  minimum?: Date;
  maximum?: Date;
}

export function within(time: Date, { minimum, maximum }: Limits): Date {
  if (minimum && time < minimum) return minimum;
  return maximum && time > maximum ? maximum : time;
}

/**
 * The time after its hour or minute was turned. When turned minutes pass a limit the hour gives way: at 14:20, with
 * nothing later allowed, 45 becomes 13:45.
 */
export function turned(time: Date, part: { hour?: number; minute?: number }, limits: Limits): Date {
  const { hour = time.getHours(), minute = time.getMinutes() } = part;
  const set = (hours: number) => atTime(time, `${hours}:${minute}`);
  const wanted = set(hour);
  if (part.minute === undefined) return within(wanted, limits);
  const nearby = [wanted, set(hour - 1), set(hour + 1)].filter((one) => one.getDate() === time.getDate());
  return nearby.find((one) => within(one, limits) === one) ?? within(wanted, limits);
}

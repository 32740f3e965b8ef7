import dayjs from 'dayjs';
import { dayText, parseTime, timeText, endOfPastDay } from './dates';

/** The buttons for a time of day. Each belongs to the hours before `until`. */
export const quickTimes = [
  { time: '07:00', until: 12, name: 'days_morning', icon: 'sunrise' },
  { time: '13:00', until: 16, name: 'days_noon', icon: 'sun' },
  { time: '16:30', until: 20, name: 'days_evening', icon: 'sunset' },
  { time: '20:00', until: 24, name: 'days_night', icon: 'moon' },
] as const;

/** Returns the index in `quickTimes` of the button that a time belongs to. */
export const quickTimeIndex = (time: Date): number =>
  quickTimes.findIndex(({ until }) => time.getHours() < until);

/** Returns the day at another time, "HH:mm" or "HH:mm:ss". */
export function atTime(day: Date, time: string): Date {
  const [hour, minute, second = 0] = time.split(':').map(Number);
  return new Date(day.getFullYear(), day.getMonth(), day.getDate(), hour, minute, second);
}

/**
 * Returns the full hour that is offered for an appointment: 14:00 at 14:37, but 9:00 in the evening and at
 * night.
 */
export function suggestVisitTime(now: Date): Date {
  const hour = now.getHours();
  const isOpen = hour >= 8 && hour < 18;
  return dayjs(now)
    .startOf('hour')
    .hour(isOpen ? hour : 9)
    .toDate();
}

/** Returns the same time on another day, "YYYY-MM-DD". */
export const onDay = (time: Date, day: string): Date =>
  dayjs(`${day} ${dayjs(time).format('HH:mm:ss')}`).toDate();

/**
 * Returns the time of a new entry for another day: the present time of day or, at night, the end of that day.
 */
export const nowOnDay = (now: Date, day: string): Date =>
  parseTime(endOfPastDay(timeText(onDay(now, day)), dayText(now)));

export interface TimeLimits {
  minimum?: Date;
  maximum?: Date;
}

/** Returns the time, or the limit that it exceeds. */
export function clampTime(time: Date, { minimum, maximum }: TimeLimits): Date {
  if (minimum && time < minimum) return minimum;
  return maximum && time > maximum ? maximum : time;
}

/**
 * Returns the time after the wheel of its hour or minute was turned. If new minutes break a limit, changes
 * the hour: at 14:20, with nothing later allowed, 45 becomes 13:45.
 */
export function turnWheel(time: Date, part: { hour?: number; minute?: number }, limits: TimeLimits): Date {
  const { hour = time.getHours(), minute = time.getMinutes() } = part;
  const withHour = (hours: number) => atTime(time, `${hours}:${minute}`);
  const wanted = withHour(hour);
  if (part.minute === undefined) return clampTime(wanted, limits);
  const candidates = [wanted, withHour(hour - 1), withHour(hour + 1)].filter(
    (candidate) => candidate.getDate() === time.getDate(),
  );
  return (
    candidates.find((candidate) => clampTime(candidate, limits) === candidate) ?? clampTime(wanted, limits)
  );
}

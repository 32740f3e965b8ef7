/** Returns the device's time zone, such as "Europe/Berlin". */
export const currentTimeZone = (): string => Intl.DateTimeFormat().resolvedOptions().timeZone;

/** Returns the UTC offset of a time zone at the given time, in minutes. */
export function utcOffsetAt(time: Date, timeZone: string): number {
  const whole = {
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
  } as const;
  const localTime = time.toLocaleString('en-US', { timeZone, hourCycle: 'h23', ...whole });
  const [month, day, year, hour, minute] = localTime.match(/\d+/g)!.map(Number);
  return Math.round(
    Date.UTC(year, month - 1, day, hour, minute) / 60_000 - Math.floor(time.getTime() / 60_000),
  );
}

/** "Europe/Berlin": where this device's clocks are. */
export const placeOfClocks = (): string => Intl.DateTimeFormat().resolvedOptions().timeZone;

/** How far the clocks of that place were ahead of UTC then, in minutes. */
export function zoneAt(time: Date, timeZone: string): number {
  const whole = {
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
  } as const;
  const told = time.toLocaleString('en-US', { timeZone, hourCycle: 'h23', ...whole });
  const [month, day, year, hour, minute] = told.match(/\d+/g)!.map(Number);
  return Math.round(
    Date.UTC(year, month - 1, day, hour, minute) / 60_000 - Math.floor(time.getTime() / 60_000),
  );
}

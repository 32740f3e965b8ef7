import { sum } from '../basics/statistics';
import { displayName, nameKey } from '../catalogues/displayName';
import type { DueDose } from '../reminders/dosesOfDay';
import type { ChartScope, Series } from './types';

type Taken = Pick<Series, 'name' | 'days' | 'due'> & { key: string };

/**
 * How much was taken of what was due, in per cent. A day on which nothing was due has no value, and neither has one on which
 * some of it is still open: the rest would be “all”.
 */
export function dosesTaken({ dosesDue }: Pick<ChartScope, 'dosesDue'>, days: readonly string[]): Taken[] {
  const byDay = days.map((day) => dosesDue?.(day) ?? []);
  // Two plans may have the same medication.
  const names = new Map(byDay.flat().map(({ name }) => [nameKey(name), name]));
  return [...names]
    .map(([key, name]) => {
      const ofName = byDay.map((doses) => doses.filter((dose) => nameKey(dose.name) === key));
      return {
        key,
        name: displayName(name),
        days: ofName.map(shareOf),
        due: ofName.map(({ length }) => length),
      };
    })
    .filter((one) => one.days.some(({ length }) => length > 0));
}

const shareOf = (due: readonly DueDose[]): number[] =>
  due.length > 0 && !due.some(({ isOpen }) => isOpen)
    ? [(due.filter(({ isTaken }) => isTaken).length / due.length) * 100]
    : [];

/** Without the days on which anything is still open: the 100 % of the morning's pills aren't those of the day. */
export function ofWholeDays(
  series: readonly Series[],
  { dosesDue }: Pick<ChartScope, 'dosesDue'>,
  days: readonly string[],
): Series[] {
  const isWhole = days.map((day) => !dosesDue?.(day).some(({ isOpen }) => isOpen));
  return series.map((one) => ({ ...one, days: one.days.map((shares, day) => (isWhole[day] ? shares : [])) }));
}

/** Whether one of these days has a value. */
export const wasDue = (scope: Pick<ChartScope, 'dosesDue'>, days: readonly string[]): boolean =>
  days.some((day) => dosesTaken(scope, [day]).length > 0);

/** What all days come to: one with more doses or entries counts for more. */
export function averageOfAll(series: readonly Series[]): number {
  const days = series.flatMap(({ days: shares, due }) =>
    shares.flatMap(([share], day) => (share === undefined ? [] : [{ share, count: due?.[day] ?? 1 }])),
  );
  return sum(days.map(({ share, count }) => share * count)) / sum(days.map(({ count }) => count));
}

import { sum } from '../basics/statistics';
import { displayName, nameKey } from '../catalogues/displayName';
import { keepsDayOpen, type DueDose } from '../reminders/dosesOfDay';
import type { ChartScope, Series } from './types';

type AdherenceSeries = Pick<Series, 'name' | 'valuesByDay' | 'counts'> & { key: string };

/**
 * Returns which percentage of the due doses was taken, for each medication and day. Days without due
 * doses have no value, and neither have days with open doses: "100%" after the morning dose would be
 * misleading.
 */
export function calculateAdherence(
  { dosesDue }: Pick<ChartScope, 'dosesDue'>,
  days: readonly string[],
): AdherenceSeries[] {
  const byDay = days.map((day) => dosesDue?.(day) ?? []);
  // Two plans may have the same medication.
  const names = new Map(byDay.flat().map(({ name }) => [nameKey(name), name]));
  return [...names]
    .map(([key, name]) => {
      const dosesByDay = byDay.map((doses) => doses.filter((dose) => nameKey(dose.name) === key));
      return {
        key,
        name: displayName(name),
        valuesByDay: dosesByDay.map(percentTaken),
        counts: dosesByDay.map(({ length }) => length),
      };
    })
    .filter((medication) => medication.valuesByDay.some(({ length }) => length > 0));
}

/** Returns the percentage in a list; an empty list if nothing was due, or a dose is still open. */
const percentTaken = (due: readonly DueDose[]): number[] =>
  due.length > 0 && !due.some(({ isOpen }) => isOpen)
    ? [(due.filter(({ isTaken }) => isTaken).length / due.length) * 100]
    : [];

/**
 * Removes the values of days that aren't over (`keepsDayOpen`). "100%" after the morning doses isn't the result of
 * the day.
 */
export function withoutOpenDays(
  series: readonly Series[],
  { dosesDue }: Pick<ChartScope, 'dosesDue'>,
  days: readonly string[],
): Series[] {
  const isComplete = days.map((day) => !dosesDue?.(day).some(keepsDayOpen));
  return series.map((item) => ({
    ...item,
    valuesByDay: item.valuesByDay.map((shares, day) => (isComplete[day] ? shares : [])),
  }));
}

/** True if any of the days has a percentage to show: doses were due, and none is still open. */
export const hasAdherenceValues = (scope: Pick<ChartScope, 'dosesDue'>, days: readonly string[]): boolean =>
  days.some((day) => calculateAdherence(scope, [day]).length > 0);

/**
 * Returns the average of all days, weighted by their numbers of doses or entries. NaN if no day has a
 * value.
 */
export function weightedAverage(series: readonly Series[]): number {
  const days = series.flatMap(({ valuesByDay: shares, counts }) =>
    shares.flatMap(([share], day) => (share === undefined ? [] : [{ share, count: counts?.[day] ?? 1 }])),
  );
  return sum(days.map(({ share, count }) => share * count)) / sum(days.map(({ count }) => count));
}

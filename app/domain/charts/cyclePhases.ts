import { phaseColors } from '@/config/palette';
import translations, { type TextKey } from '@/i18n/translations';
import { findPhaseOn, predictCycle, type CyclePhase, type RecordedCycle } from '../logs/cycles';
import { addDays } from '../basics/dates';
import type { Series } from './types';

const phases: readonly [phase: CyclePhase, title: TextKey][] = [
  ['period', 'cycle_phase_period'],
  ['follicular', 'cycle_phase_follicular'],
  ['fertile', 'cycle_phase_fertile'],
  ['ovulation', 'cycle_phase_ovulation'],
  ['luteal', 'cycle_phase_luteal'],
];

/** Counts the days of a phase, up to the last one that counts. Phases of a past cycle fill its real length. */
const countDaysOfPhase = (
  phase: CyclePhase,
  { start_date, lasted, hasPregnancy, ...lengths }: RecordedCycle,
  last = '9999',
): number => {
  const cycle = lasted === undefined || hasPregnancy ? lengths.cycle : lasted;
  const days = predictCycle(start_date, { ...lengths, cycle });
  return Array.from({ length: cycle }, (_, day) => addDays(start_date, day)).filter(
    (day) => day <= last && findPhaseOn(day, days) === phase,
  ).length;
};

/** Returns a length of each cycle, on its first day. Two plans may contain the same cycle, which counts once. */
const findLengths = (
  cycles: readonly RecordedCycle[],
  days: readonly string[],
  lengthOf: (cycle: RecordedCycle) => number | undefined,
): number[][] =>
  days.map((day) => {
    const cycle = cycles.find(({ start_date }) => start_date === day);
    const length = cycle && lengthOf(cycle);
    return length ? [length] : [];
  });

/** Creates a series for each phase. After `today`, the days of the current cycle are only expected. */
export const createPhaseSeries = (
  cycles: readonly RecordedCycle[],
  days: readonly string[],
  today?: string,
): Series[] =>
  phases
    .map(([phase, title]) => ({
      name: translations[title],
      color: phaseColors[phase],
      valuesByDay: findLengths(cycles, days, (cycle) => countDaysOfPhase(phase, cycle)),
      reachedByDay: findLengths(cycles, days, (cycle) =>
        countDaysOfPhase(phase, cycle, cycle.lasted === undefined ? today : undefined),
      ),
    }))
    .filter((series) => series.valuesByDay.some(({ length }) => length > 0));

/**
 * Returns the real length of each cycle; if there is only the current one, its expected length. Leaves out
 * pregnancies.
 */
export function createCycleLengthSeries(cycles: readonly RecordedCycle[], days: readonly string[]): Series {
  const counted = cycles.filter(({ hasPregnancy }) => !hasPregnancy);
  const lasted = findLengths(counted, days, (cycle) => cycle.lasted);
  const isExpected = lasted.every(({ length }) => length === 0);
  return {
    name: translations.cycle,
    color: '',
    valuesByDay: isExpected ? findLengths(counted, days, ({ cycle }) => cycle) : lasted,
    isExpected,
  };
}

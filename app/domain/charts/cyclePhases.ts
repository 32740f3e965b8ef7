import type { ChartColor } from '@/config/palette';
import translations, { type TextKey } from '@/i18n/translations';
import { findPhaseOn, predictCycle, type CyclePhase, type RecordedCycle } from '../logs/cycles';
import { addDays } from '../basics/dates';
import type { Series } from './types';

const phases: readonly [phase: CyclePhase, title: TextKey, color: ChartColor][] = [
  ['period', 'cycle_phase_period', '#d02e1e'],
  ['follicular', 'cycle_phase_follicular', '#9983f5'],
  ['fertile', 'cycle_phase_fertile', '#6c9e26'],
  ['ovulation', 'cycle_phase_ovulation', '#007e46'],
  ['luteal', 'cycle_phase_luteal', '#e47600'],
];

const countDaysOfPhase = (phase: CyclePhase, { start_date, ...lengths }: RecordedCycle): number => {
  const days = predictCycle(start_date, lengths);
  return Array.from({ length: lengths.cycle }, (_, day) => addDays(start_date, day)).filter(
    (day) => findPhaseOn(day, days) === phase,
  ).length;
};

/**
 * Creates a series for each phase. A cycle's lengths are shown on its first day. Two plans may contain
 * the same cycle, which counts once.
 */
export const createPhaseSeries = (cycles: readonly RecordedCycle[], days: readonly string[]): Series[] =>
  phases
    .map(([phase, title, color]) => ({
      name: translations[title],
      color,
      valuesByDay: days.map((day) => {
        const cycle = cycles.find(({ start_date }) => start_date === day);
        const length = cycle ? countDaysOfPhase(phase, cycle) : 0;
        return length > 0 ? [length] : [];
      }),
    }))
    .filter((series) => series.valuesByDay.some(({ length }) => length > 0));

/** Returns the real length of each cycle, on its first day. Leaves out the current cycle and pregnancies. */
export const createCycleLengthSeries = (
  cycles: readonly RecordedCycle[],
  days: readonly string[],
): Series => ({
  name: translations.cycle,
  color: '',
  valuesByDay: days.map((day) => {
    const cycle = cycles.find(({ start_date }) => start_date === day);
    return cycle?.lasted === undefined || cycle.hasPregnancy ? [] : [cycle.lasted];
  }),
});

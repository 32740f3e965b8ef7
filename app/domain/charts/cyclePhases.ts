import type { ChartColor } from '@/config/palette';
import translations, { type TextKey } from '@/i18n/translations';
import { findPhaseOn, predictCycle, type CyclePhase, type RecordedCycle } from '../logs/cycles';
import { addDays } from '../basics/dates';
import type { Series } from './types';

const phases: readonly [phase: CyclePhase, title: TextKey, color: ChartColor][] = [
  ['period', 'cycle_phase_period', '#c83060'],
  ['follicular', 'cycle_phase_follicular', '#c88098'],
  ['fertile', 'cycle_phase_fertile', '#80a030'],
  ['ovulation', 'cycle_phase_ovulation', '#288068'],
  ['luteal', 'cycle_phase_luteal', '#806098'],
];

/** How many days of a phase a cycle has. */
const countDaysOfPhase = (phase: CyclePhase, { start_date, ...lengths }: RecordedCycle): number => {
  const days = predictCycle(start_date, lengths);
  return Array.from({ length: lengths.cycle }, (_, day) => addDays(start_date, day)).filter(
    (day) => findPhaseOn(day, days) === phase,
  ).length;
};

/** Each cycle on its first day, as long as its phases. Two plans may know the same one. */
export const createPhaseSeries = (cycles: readonly RecordedCycle[], days: readonly string[]): Series[] =>
  phases
    .map(([phase, title, color]) => ({
      name: translations[title],
      color,
      days: days.map((day) => {
        const cycle = cycles.find(({ start_date }) => start_date === day);
        const length = cycle ? countDaysOfPhase(phase, cycle) : 0;
        return length > 0 ? [length] : [];
      }),
    }))
    .filter((series) => series.days.some(({ length }) => length > 0));

/** How long each cycle took, whatever was expected of it. One that isn't over says nothing yet, nor does a pregnancy. */
export const createCycleLengthSeries = (
  cycles: readonly RecordedCycle[],
  days: readonly string[],
): Series => ({
  name: translations.cycle,
  color: '',
  days: days.map((day) => {
    const cycle = cycles.find(({ start_date }) => start_date === day);
    return cycle?.lasted === undefined || cycle.hasPregnancy ? [] : [cycle.lasted];
  }),
});

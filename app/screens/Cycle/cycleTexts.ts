import type { RowProps } from '@/components/lists/Row';
import { predictCycleOn, findPhaseOn, type UpcomingPhase, type CyclePrediction } from '@/domain/logs/cycles';
import { addDays, daysBetween } from '@/domain/basics/dates';
import type { CycleSettingsRecord } from '@/domain/records/records';
import { capitalize, dateWithoutNearYear, weekdayDateText } from '@/i18n/dates';
import { plural } from '@/i18n/plural';
import { titleAndText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';

/**
 * Returns the text below the ring: "14 days until your next period", or the days until the next
 * ovulation if the user tracks that. If the period was only expected, it may be late: until the next
 * fertile days, the text says when it was expected.
 */
export function cycleStatusText(today: string, settings: CycleSettingsRecord, isExpected: boolean): string {
  const cycle = predictCycleOn(today, settings)!;
  const mayBeLate = isExpected && ['period', 'follicular'].includes(findPhaseOn(today, cycle));
  if (mayBeLate)
    return titleAndText(translations.cycle_first_day_expected, dateWithoutNearYear(cycle.cycle_start_date));
  return countdownText(today, cycle, settings);
}

function countdownText(today: string, cycle: CyclePrediction, settings: CycleSettingsRecord): string {
  const nextStart = addDays(cycle.cycle_end_date, 1);
  if (settings.track !== 1) return plural('cycle_days_left', daysBetween(today, nextStart));
  if (findPhaseOn(today, cycle) === 'ovulation') return translations.cycle_tracker_4;
  const isAhead = today < cycle.ovulate_date;
  const day = isAhead ? cycle.ovulate_date : predictCycleOn(nextStart, settings)!.ovulate_date;
  const text = isAhead ? 'cycle_tracker_5' : 'cycle_tracker_6';
  return plural(text, daysBetween(today, day), { day: weekdayDateText(day) });
}

const phaseNames = {
  period: 'cycle_reminder_period',
  fertile: 'cycle_reminder_fertile',
  ovulation: 'cycle_reminder_ovulation',
} as const;

/** Returns the texts of the row for an upcoming phase: "Ovulation", "Friday, 14 March", "in 3 days". */
export function describeUpcomingPhase(
  { phase, day, until }: UpcomingPhase,
  days: number,
): Pick<RowProps, 'name' | 'state' | 'value'> {
  const name = translations[phaseNames[phase]];
  if (until) return { name, state: fill(translations.cycle_until, { day: weekdayDateText(until) }) };
  const value = days === 0 ? translations.today : plural('cycle_in_days', days);
  return { name, state: capitalize(weekdayDateText(day)), value };
}

// Times the check-in steps for factors and for the cycle, and the cycle's calendar.
import { freshCheckIn, withEntries } from '@/domain/checkIn/checkIn';
import { allFactorsOf } from '@/domain/checkIn/steps';
import {
  findUpcomingPhases,
  getCalendarMark,
  predictCycleOn,
  findCycleSettings,
  getPhaseShares,
  findRecordedCycles,
} from '@/domain/logs/cycles';
import { logExpectedPeriod } from '@/domain/changes/cycleChanges';
import { addDays, dayText, timeText } from '@/domain/basics/dates';
import { factorCatalogue, isOffered } from '@/domain/catalogues/factors/catalogue';
import type { Journal } from '@/services/journal/Journal';
import { planId } from './heavyUser';
import { timeAfterChange } from './historySteps';

const today = dayText();

/**
 * Lists all factors, searches for some letters and ticks one. Returns false if it finds other factors
 * than expected.
 */
function readFactorsAndTick(journal: Journal): boolean {
  const offered = factorCatalogue(journal, { showMood: true })
    .filter(isOffered)
    .flatMap(({ data }) => data);
  const found = offered.filter(({ name }) => name.includes('factor 2'));
  const chosen = [{ ...found[0], isActive: true, date_time: timeText() }];
  return (
    found.length === 11 && allFactorsOf(withEntries(freshCheckIn(new Date()), 'factor', chosen)).length === 1
  );
}

/**
 * Logs an expected period, and finds what the cycle step shows then. Returns false if something is
 * missing.
 */
function logPeriodAndReadStep(journal: Journal): boolean {
  const settings = findCycleSettings(journal, planId)!;
  void journal.change('local', (tx) => logExpectedPeriod(tx, planId, new Date()));
  return (
    getPhaseShares(today, predictCycleOn(today, settings)!).length === 5 &&
    findUpcomingPhases(today, settings).length === 3
  );
}

/**
 * Marks the days of a month in the calendar, which needs all cycles that were ever logged. Returns false
 * if too few days get a mark.
 */
function readCalendar(journal: Journal): boolean {
  const cycles = findRecordedCycles(journal.logs, findCycleSettings(journal, planId)!);
  const days = Array.from({ length: 31 }, (_, back) => addDays(today, -back));
  return days.filter((day) => getCalendarMark(day, cycles)).length > 9;
}

export const timeFactorStep = (journal: Journal): number => timeAfterChange(journal, readFactorsAndTick);
export const timeCycleStep = (journal: Journal): number => timeAfterChange(journal, logPeriodAndReadStep);
export const timeCycleCalendar = (journal: Journal): number => timeAfterChange(journal, readCalendar);

import { useMemo } from 'react';
import { daysIn, isInRange } from '@/domain/basics/dateRange';
import { addDays, dayOf } from '@/domain/basics/dates';
import { findCountedDays, daysForPauses, isWrittenByUser } from '@/domain/insights/countedDays';
import type { ReportScope } from '@/store/ReportScope';

/** The last thirty days are compared with as many before. */
export const daysCompared = 60;
/** How many days before the range have to be loaded to find the counted days. */
export const daysBefore = daysCompared + daysForPauses;

interface CountedDays {
  /**
   * The days of the range by which frequencies are computed: up to yesterday, unless today is the only one.
   */
  inRange: readonly string[];
  /** The same with the days around the range. */
  all: readonly string[];
  /** The first day of the journal. */
  begin: string;
  /** The current day in the time zone of the journal. */
  today: string;
}

/**
 * Returns the first day of the journal, or the first loaded day if there are older logs. `days` begins
 * with the newest, which is returned if the user has written nothing.
 */
function findJournalStart(report: ReportScope, days: readonly string[]): string {
  const first = days.at(-1)!;
  const hasOldPlan = report.plans.some(({ startDate = '' }) => dayOf(startDate) < first);
  // Of another user's journal, only the loaded days are known.
  if (report.source.userId === undefined && hasOldPlan && report.source.hasLogsBefore(first)) return first;
  // Readings don't count: a watch that was connected lately also adds earlier days.
  return days.findLast((day) => report.entriesOn(day).some(isWrittenByUser)) ?? days[0];
}

/** Finds the days of a report by which frequencies are computed. */
export function getCountedDays(report: ReportScope): CountedDays {
  const { range, openDay: today } = report;
  // A pause may continue after the last day of the range.
  const around = { from: addDays(range.from, -daysBefore), to: addDays(range.to, daysForPauses) };
  const begin = findJournalStart(report, daysIn(around));
  const all = findCountedDays(around, { begin, today, wroteOn: (day) => report.hasUserEntryOn(day) });
  const inSight = all.filter((day) => isInRange(day, range));
  return { inRange: inSight.length > 0 ? inSight : [today], all, begin, today };
}

/** Returns the result of `getCountedDays`, and only computes it again when the logs or the range change. */
export function useCountedDays(report: ReportScope): CountedDays {
  const { entries, range, plans, openDay } = report;
  // `entries` changes with every log, also with one of another day.
  // eslint-disable-next-line react-hooks/exhaustive-deps -- what it reads follows from these
  return useMemo(() => getCountedDays(report), [report, entries, range, plans, openDay]);
}

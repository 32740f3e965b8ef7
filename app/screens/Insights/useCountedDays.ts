import { useMemo } from 'react';
import { daysIn, isIn } from '@/domain/basics/dateRange';
import { addDays, dayOf } from '@/domain/basics/dates';
import { countedDays, daysForPauses, isWritten } from '@/domain/insights/countedDays';
import type { ReportScope } from '@/store/ReportScope';

/** The last thirty days are compared with as many before. */
export const daysCompared = 60;
/** Whoever asks for counted days has so many before those in sight fetched. */
export const daysBefore = daysCompared + daysForPauses;

interface CountedDays {
  /** Those of the range that tell how often something came: up to yesterday, unless only today can tell. */
  inSight: readonly string[];
  /** The same, with those before and after the range. */
  all: readonly string[];
  /** Before this day, nobody was counting. */
  begin: string;
  /** The day that isn't over yet where the logs are made. */
  today: string;
}

/** The first day of which the report's logs tell something. Where there are older logs, it is the first of all. */
function beginOf(report: ReportScope, days: readonly string[]): string {
  const first = days.at(-1)!;
  const hasOldPlan = report.plans.some(({ startDate = '' }) => dayOf(startDate) < first);
  // Of somebody else's, only these days are here.
  if (report.source.userId === undefined && hasOldPlan && report.source.hasLogsBefore(first)) return first;
  // A watch that was connected lately tells of days before.
  return days.findLast((day) => report.entriesOn(day).some(isWritten)) ?? days[0];
}

export function countedDaysOf(report: ReportScope): CountedDays {
  const { range, openDay: today } = report;
  // A pause may go on after the last day in sight.
  const around = { from: addDays(range.from, -daysBefore), to: addDays(range.to, daysForPauses) };
  const begin = beginOf(report, daysIn(around));
  const all = countedDays(around, { begin, today, wroteOn: (day) => report.wroteOn(day) });
  const inSight = all.filter((day) => isIn(day, range));
  return { inSight: inSight.length > 0 ? inSight : [today], all, begin, today };
}

export function useCountedDays(report: ReportScope): CountedDays {
  const { entries, range, plans, openDay } = report;
  // The entries in sight change with every log, also with one of another day.
  // eslint-disable-next-line react-hooks/exhaustive-deps -- what it reads follows from these
  return useMemo(() => countedDaysOf(report), [report, entries, range, plans, openDay]);
}

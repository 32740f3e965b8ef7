import type { ChartLogs, ChartScope } from '@/domain/charts/types';
import { createPlanFilter } from '@/domain/logs/logsOfPlan';
import { findChartGoals } from '@/domain/plans/goals';
import { isAmongPlans, reportDoses } from './reportDoses';
import type { ReportScope } from './ReportScope';

/**
 * Returns the logs for a report's list, charts and insights. A dose counts for the plan in which its
 * medication is now.
 */
export function chartLogs(report: ReportScope): ChartLogs {
  const { plans } = report;
  const filterLog = createPlanFilter((planId) => isAmongPlans(plans, planId), reportDoses(report));
  return {
    namesOf: (kind) => report.namesOf(kind),
    entriesOn: (day) => report.entriesOfAllPlansOn(day).flatMap(filterLog),
  };
}

/** Returns the other data that `createChartData` needs, besides the logs from `chartLogs`. */
export function chartScope(report: ReportScope): ChartScope {
  const { range, plans, source, units, openDay } = report;
  const { medications, due } = reportDoses(report);
  return {
    ...range,
    units,
    openDay,
    medications: medications.filter(({ stack_id }) => isAmongPlans(plans, stack_id)),
    dosesDue: due,
    goals: findChartGoals(
      source.records,
      units,
      plans.map(({ key }) => key),
    ),
    cycles: source.cyclesOf(plans, range),
  };
}

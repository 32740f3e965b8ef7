import type { ChartScope } from '@/domain/charts/types';
import { chartGoals } from '@/domain/plans/goals';
import { isOf, reportDoses } from './reportDoses';
import type { ReportScope } from './ReportScope';

/** What the charts of a report need besides its logs: `seriesOf(report, kind, chartScope(report))`. */
export function chartScope(report: ReportScope): ChartScope {
  const { range, plans, source, units } = report;
  const { medications, due } = reportDoses(report);
  return {
    ...range,
    units,
    medications: medications.filter(({ stack_id }) => isOf(plans, stack_id)),
    dosesDue: due,
    goals: chartGoals(
      source.records,
      units,
      plans.map(({ key }) => key),
    ),
    cycles: source.cyclesOf(plans, range),
  };
}

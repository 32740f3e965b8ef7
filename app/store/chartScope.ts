import { apiEndpoints } from '@/config/apiEndpoints';
import type { ChartScope } from '@/domain/charts/types';
import { recordedCycles } from '@/domain/logs/cycles';
import { chartGoals } from '@/domain/plans/goals';
import { logBook } from '@/services/logBook';
import { record, records } from './records';
import { isOf, reportDoses } from './reportDoses';
import { ownRecords, type ReportScope } from './ReportScope';

/** What the charts of a report need besides its logs: `seriesOf(report, kind, chartScope(report))`. */
export function chartScope(report: ReportScope): ChartScope {
  const { range, plans, source, units } = report;
  const isShown = ({ stack_id }: { stack_id: unknown }) => isOf(plans, stack_id);
  const { medications, due } = reportDoses(report);
  return {
    ...range,
    units,
    medications: medications.filter(isShown),
    dosesDue: due,
    ...(source === ownRecords && {
      goals: chartGoals(
        records,
        units,
        plans.map(({ key }) => key),
      ),
      cycles: (record(apiEndpoints.CYCLE_SETTINGS) ?? [])
        .filter(isShown)
        .flatMap((settings) => recordedCycles(logBook, settings)),
    }),
  };
}

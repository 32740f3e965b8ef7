import { apiEndpoints } from '@/config/apiEndpoints';
import type { ChartScope } from '@/domain/charts/types';
import { recordedCycles } from '@/domain/logs/cycles';
import { timeText } from '@/domain/basics/dates';
import { chartGoals } from '@/domain/plans/goals';
import { sameId } from '@/domain/basics/same';
import { logBook } from '@/services/logBook';
import GlobalStore from './GlobalStore';
import { record, records } from './records';
import { ownRecords, type ReportScope } from './ReportScope';

/** What the charts of a report need besides its logs: `seriesOf(report, kind, chartScope(report))`. */
export function chartScope(report: ReportScope): ChartScope {
  const { range, plan, source } = report;
  // Whoever comes back to a report sees what has become due since.
  void report.isShown;
  const plans = plan ? [plan] : source.plans;
  const isShown = ({ stack_id }: { stack_id: unknown }) => plans.some(({ key }) => sameId(key, stack_id));
  return {
    ...range,
    units: { isCelsius: GlobalStore.readsCelsius(), weight: GlobalStore.mesurementUnit },
    now: timeText(),
    medications: source.reminders?.supp_reminders.filter(isShown),
    ...(source === ownRecords && {
      goals: chartGoals(
        records,
        GlobalStore.mesurementUnit,
        plans.map(({ key }) => key),
      ),
      cycles: (record(apiEndpoints.CYCLE_SETTINGS) ?? [])
        .filter(isShown)
        .flatMap((settings) => recordedCycles(logBook, settings)),
    }),
  };
}

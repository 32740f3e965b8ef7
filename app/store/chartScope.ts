import { apiEndpoints } from '@/config/apiEndpoints';
import type { ChartScope } from '@/domain/charts/types';
import { recordedCycles } from '@/domain/logs/cycles';
import { timeText } from '@/domain/basics/dates';
import { chartGoals } from '@/domain/plans/goals';
import { sameId } from '@/domain/basics/same';
import { dosesDue } from '@/domain/reminders/dosesOfDay';
import { logBook } from '@/services/logBook';
import { record, records } from './records';
import { ownRecords, type ReportScope } from './ReportScope';

/** What the charts of a report need besides its logs: `seriesOf(report, kind, chartScope(report))`. */
export function chartScope(report: ReportScope): ChartScope {
  const { range, plans, source, units } = report;
  // Whoever comes back to a report sees what has become due since.
  void report.isShown;
  const isOf = (known: typeof plans, id: unknown) => known.some(({ key }) => sameId(key, id));
  const isShown = ({ stack_id }: { stack_id: unknown }) => isOf(plans, stack_id);
  const medications = source.reminders?.supp_reminders.filter(({ stack_id }) => isOf(source.plans, stack_id));
  const doses = { medications: medications ?? [], taken: report.taken, now: timeText() };
  return {
    ...range,
    units,
    medications: medications?.filter(isShown),
    dosesDue: (day) => dosesDue(day, doses).filter(({ planId }) => isOf(plans, planId)),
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

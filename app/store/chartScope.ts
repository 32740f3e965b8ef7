import { apiEndpoints } from '@/config/apiEndpoints';
import type { ChartScope } from '@/domain/charts/types';
import { recordedCycles } from '@/domain/cycle';
import { chartGoals } from '@/domain/goals';
import type { CycleSettingsRecord } from '@/domain/records';
import { sameId } from '@/domain/same';
import { logBook } from '@/services/logBook';
import GlobalStore from './GlobalStore';
import { record, records } from './records';
import { ownRecords, type ReportScope } from './ReportScope';

/** What the charts of a report need besides its logs: `seriesOf(report, kind, chartScope(report))`. */
export function chartScope({ range, plan, source }: ReportScope): ChartScope {
  const plans = plan ? [plan] : source.plans;
  const isShown = ({ stack_id }: { stack_id: unknown }) => plans.some(({ key }) => sameId(key, stack_id));
  return {
    ...range,
    units: { isCelsius: GlobalStore.readsCelsius(), weight: GlobalStore.mesurementUnit },
    medications: source.reminders?.supp_reminders.filter(isShown),
    ...(source === ownRecords && {
      goals: chartGoals(records),
      cycles: (record<CycleSettingsRecord[]>(apiEndpoints.CYCLE_SETTINGS) ?? [])
        .filter(isShown)
        .flatMap((settings) => recordedCycles(logBook, settings)),
    }),
  };
}

import type { Measured } from '@/domain/catalogues/measuredScales';
import { valueIn } from '@/domain/catalogues/measuredUnits';
import { isValue } from '@/domain/catalogues/measuredValues';
import { lastEntry } from '@/domain/logs/loggedLists';
import type { Id, MeasurementValue } from '@/domain/records/records';
import { itemLogs } from './logsOf';
import { unitsOf } from './units';

/** What was measured last for a plan, in the unit in which it is asked for. */
export function lastMeasured(planId: Id | null, { name, unit }: Measured): MeasurementValue | undefined {
  const last = lastEntry(itemLogs(planId), 'measurement', name, ({ value }) => isValue(value));
  return last && valueIn(last as MeasurementValue, unitsOf(), unit);
}

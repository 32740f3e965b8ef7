import type { ChartLogs, ChartScope } from '@/domain/charts/types';
import { emptyLog, logFromRequest } from '@/domain/logs/logs';
import { medicationOf } from '@/domain/logs/medicationOf';
import { chartGoals } from '@/domain/plans/goals';
import type { AdherenceItem, LogEntry } from '@/domain/records/records';
import { isOf, reportDoses } from './reportDoses';
import type { ReportScope } from './ReportScope';

/**
 * The logs of a report as charts read them: a dose stands in the plan that has its medication now, whichever plan's log holds
 * it.
 */
export function chartLogs(report: ReportScope): ChartLogs {
  const { plans } = report;
  const medicines = reportDoses(report);
  const isShown = (log: LogEntry) => (dose: AdherenceItem) =>
    isOf(plans, medicationOf(dose, log.stack_id, medicines)?.stack_id ?? log.stack_id);
  const asShown = (log: LogEntry): LogEntry[] => {
    const doses = log.adherence ?? [];
    const adherence = doses.filter(isShown(log));
    if (isOf(plans, log.stack_id)) return [adherence.length < doses.length ? { ...log, adherence } : log];
    return adherence.length > 0 ? [{ ...nothingAt(log), adherence }] : [];
  };
  return {
    namesOf: (kind) => report.namesOf(kind),
    entriesOn: (day) => report.ofAllPlansOn(day).flatMap(asShown),
  };
}

const nothingAt = ({ stack_id, log_id, date_time }: LogEntry): LogEntry =>
  logFromRequest(emptyLog({ stackId: Number(stack_id), id: Number(log_id), time: date_time }));

/** What the charts of a report need besides its logs: `seriesOf(chartLogs(report), kind, chartScope(report))`. */
export function chartScope(report: ReportScope): ChartScope {
  const { range, plans, source, units, today } = report;
  const { medications, due } = reportDoses(report);
  return {
    ...range,
    units,
    today,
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

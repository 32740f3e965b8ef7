import { isIn } from '@/domain/basics/dateRange';
import { dayOf } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import type { PlanListEntry } from '@/domain/plans/planList';
import type { Id, MedicationReminder } from '@/domain/records/records';
import { asPlanned, dosesDue, dosesOnDemand, type Dose, type DueDose } from '@/domain/reminders/dosesOfDay';
import { passedEverywhere } from './clocks';
import type { ReportScope, ReportSource } from './ReportScope';

export const isOf = (plans: readonly PlanListEntry[], id: unknown): boolean =>
  plans.some(({ key }) => sameId(key, id));

/** The day that isn't over yet where the logs are made. */
export const todayOf = (source: ReportSource): string => dayOf(source.now() ?? passedEverywhere());

interface ReportDoses {
  /** Those of all plans. */
  medications: readonly MedicationReminder[];
  due(day: string): DueDose[];
  onDemand(day: string): Dose[];
}

/**
 * The doses of the plans that a report looks at. Of a day whose logs aren't on this phone, nobody knows what was taken: it
 * has none. `asDue` says what of a medication was due.
 */
export function reportDoses(
  report: ReportScope,
  asDue = asPlanned,
): ReportDoses {
  const { plans, source, days, taken } = report;
  // Whoever comes back to a report sees what has become due since.
  void report.isShown;
  const medications = (source.reminders?.supp_reminders ?? [])
    .filter(({ stack_id }) => isOf(source.plans, stack_id))
    .map(asDue);
  // Nobody has missed what can still be taken today, where they are.
  const book = { medications, taken, today: todayOf(source) };
  const { untold } = days;
  const isKnown = (day: string) => !untold || !isIn(day, untold);
  const isShown = ({ planId }: { planId: Id }) => isOf(plans, planId);
  return {
    medications,
    due: (day) => (isKnown(day) ? dosesDue(day, book).filter(isShown) : []),
    onDemand: (day) => (isKnown(day) ? dosesOnDemand(day, book).filter(isShown) : []),
  };
}

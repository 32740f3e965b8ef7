import { isInRange } from '@/domain/basics/dateRange';
import { dayOf } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import type { Medicines } from '@/domain/logs/findMedication';
import type { PlanListEntry } from '@/domain/plans/planList';
import type { Id, MedicationReminder } from '@/domain/records/records';
import {
  dosesDue,
  dosesOnDemand,
  toRemindersPayload,
  type DoseOnDemand,
  type DueDose,
} from '@/domain/reminders/dosesOfDay';
import { createLateDoseCheck } from '@/domain/reminders/missedDoses';
import type { ReportScope } from './ReportScope';

export const isAmongPlans = (plans: readonly PlanListEntry[], id: unknown): boolean =>
  plans.some(({ key }) => sameId(key, id));

/** The doses of a report, with the medications of all plans. */
interface ReportDoses extends Medicines<MedicationReminder> {
  due(day: string): DueDose[];
  onDemand(day: string): DoseOnDemand[];
}

/**
 * Returns until when the logs of a report are complete: now, or when the other user's phone had last
 * synchronized. If the hour isn't known, returns the day.
 */
function findCompleteTime({ source, openDay }: ReportScope): string {
  const time = source.syncedUntil?.() ?? source.now();
  return time && dayOf(time) === openDay ? time : openDay;
}

/**
 * Returns the doses of a report's plans. Days without loaded logs have none, as it isn't known yet whether a
 * dose was taken.
 */
export function reportDoses(report: ReportScope): ReportDoses {
  const { plans, source, days, taken, openDay } = report;
  const medications = (source.reminders?.supp_reminders ?? []).filter(({ stack_id }) =>
    isAmongPlans(source.plans, stack_id),
  );
  const others_plans = source.reminders?.others_plans;
  const book = { reminders: toRemindersPayload({ medications, others_plans }), taken };
  const canStillBeTaken = createLateDoseCheck(findCompleteTime(report), book, source.isSkipped);
  const { incompleteRange } = days;
  const isKnown = (day: string) => !incompleteRange || !isInRange(day, incompleteRange);
  const isShown = ({ planId }: { planId: Id }) => isAmongPlans(plans, planId);
  return {
    medications,
    others_plans,
    due: (day) => (isKnown(day) ? dosesDue(day, book, openDay, canStillBeTaken).filter(isShown) : []),
    onDemand: (day) => (isKnown(day) ? dosesOnDemand(day, book).filter(isShown) : []),
  };
}

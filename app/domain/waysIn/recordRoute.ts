import type { Route } from '../catalogues/route';
import { recordKindOf, type DayReminder } from '../records/dayReminders';
import type { HealthRecordKind } from '../records/healthRecords';
import type { Id } from '../records/records';

/** The page of each kind of health record. */
const routes = {
  appointment: (id) => ({ name: 'AddAppointment', params: { id } }),
  condition: (id) => ({ name: 'ConditionDetails', params: { id } }),
  dose: (id) => ({ name: 'EditDose', params: { id } }),
  labReport: (id) => ({ name: 'AddReport', params: { id } }),
  prompt: (id) => ({ name: 'DiaryPrompts', params: { prompt_id: id } }),
} satisfies Record<HealthRecordKind, (id: Id) => Route>;

export const recordRoute = (kind: HealthRecordKind, id: Id): Route => routes[kind](id);

/**
 * Finds the page for a reminder of a health record; for a vaccine, that of all its doses. Returns
 * undefined for reminders of plans.
 */
export function findRecordPage(reminder: DayReminder): Route | undefined {
  const kind = recordKindOf(reminder);
  // A dose that is due has no page yet. The page with all doses of the vaccine has a button to add it.
  if (kind === 'dose') return { name: 'ImmunizationScreen', params: { id: reminder.id } };
  return kind && recordRoute(kind, reminder.id);
}

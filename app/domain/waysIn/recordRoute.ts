import type { Route } from '../catalogues/route';
import { recordOf, type DayReminder } from '../records/dayReminders';
import type { HealthRecordKind } from '../records/healthRecords';
import type { Id } from '../records/records';

/** Where each kind of health record is read and changed. */
const routes = {
  appointment: (id) => ({ name: 'AddAppointment', params: { id } }),
  condition: (id) => ({ name: 'ConditionDetails', params: { id } }),
  dose: (id) => ({ name: 'EditDose', params: { id } }),
  labReport: (id) => ({ name: 'AddReport', params: { id } }),
  prompt: (id) => ({ name: 'DiaryPrompts', params: { prompt_id: id } }),
} satisfies Record<HealthRecordKind, (id: Id) => Route>;

export const recordRoute = (kind: HealthRecordKind, id: Id): Route => routes[kind](id);

/** The page of the health record that a reminder is about. */
export function recordPageOf(reminder: DayReminder): Route | undefined {
  const kind = recordOf(reminder);
  // The dose that is due has no page yet: the vaccine's doses stand together, with the way to it.
  if (kind === 'dose') return { name: 'ImmunizationScreen', params: { id: reminder.id } };
  return kind && recordRoute(kind, reminder.id);
}

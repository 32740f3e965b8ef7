import type { Route } from '../catalogues/route';
import { recordOf, type DayReminder } from '../records/dayReminders';
import type { HealthRecordKind } from '../records/healthRecords';
import type { Id } from '../records/records';

/** Where each kind of health record is read and changed. */
const routes = {
  appointment: (id) => ({ name: 'AddAppointment', params: { id } }),
  condition: (id) => ({ name: 'ConditionDetails', params: { id } }),
  // A vaccine's doses stand together: the page opens on this one.
  dose: (id) => ({ name: 'ImmunizationScreen', params: { id } }),
  labReport: (id) => ({ name: 'AddReport', params: { id } }),
  prompt: (id) => ({ name: 'DiaryPrompts', params: { prompt_id: id } }),
} satisfies Record<HealthRecordKind, (id: Id) => Route>;

export const recordRoute = (kind: HealthRecordKind, id: Id): Route => routes[kind](id);

/** The page of the health record that a reminder is about. */
export function recordPageOf(reminder: DayReminder): Route | undefined {
  const kind = recordOf(reminder);
  return kind && recordRoute(kind, reminder.id);
}

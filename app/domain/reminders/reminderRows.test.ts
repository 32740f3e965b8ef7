import { indexDay, type IndexedLogs } from '../logs/logIndex';
import { createEmptyRequest } from '../logs/logs';
import type { LogEntry, RemindersPayload } from '../records/records';
import { withCycleDays } from './cycleReminders';
import { findLastLoggedTime, remindersByPlan, type ReminderRow } from './reminderRows';

const day = '2024-05-22';
const logs = (...entries: LogEntry[]): IndexedLogs => ({
  daysWith: (item) => (indexDay(entries).items.includes(item) ? [day] : []),
  entriesOn: () => entries,
});
/** A check-in of the evening. */
const checkIn = (fields: Partial<LogEntry>, stackId = 5) =>
  ({ ...createEmptyRequest({ stackId, id: 1, time: `${day} 21:00:00` }), ...fields }) as LogEntry;
const dose = (name: string, clock: string) => ({ name, date_time: `${day} ${clock}` });

test('finds when an item was last taken, not when that was logged', () => {
  const row = { kind: 'medication', name: 'Zinc', planId: 5, item: {} } as ReminderRow;
  const taken = checkIn({
    adherence: [dose('Zinc', '08:05:00'), dose('Zinc', '13:10:00'), dose('Iron', '20:00:00')] as never,
  });
  const ofOthers = checkIn({ adherence: [dose('Zinc', '19:00:00')] as never }, 6);
  expect(findLastLoggedTime(row, logs(ofOthers, taken))).toBe(`${day} 13:10:00`);
  expect(findLastLoggedTime(row, logs(ofOthers))).toBeUndefined();
});

test('finds the last mood in any of the person’s plans', () => {
  const row = { kind: 'mood', name: 'backend_mood', planId: 5, item: {} } as ReminderRow;
  const told = checkIn({ mood: { value: 7, moodDate: `${day} 10:42:00` } as never }, 6);
  expect(findLastLoggedTime(row, logs(told))).toBe(`${day} 10:42:00`);
});

test('keeps “less fertile” in the list until the next period is entered', () => {
  const settings = { stack_id: 5, start_date: day, cycle: 28, period: 5, luteal: 14 };
  const time = withCycleDays({ id: 1, plan_time: '20:00:00' }, 'backend_not_fertile', settings as never);
  const item = { id: 1, stack_id: 5, type: 14, type_name: 'backend_not_fertile', tracker_frequency: [time] };
  const lists: RemindersPayload = { plan_reminders: [item], supp_reminders: [], stack_reminders: [] };
  const [plan] = remindersByPlan(lists, [{ key: 5, name: 'Heart' } as never]);
  expect(plan.rows.map(({ name }) => name)).toEqual(['backend_not_fertile']);
});

test('sorts the steps of a taper by their days, whatever order the service has', () => {
  const step = (id: number, start_date: string) => ({ id, dose_time: '08:00:00', start_date });
  const tracker_frequency = [step(1, '2099-01-05'), step(2, '2099-01-01'), step(3, '2099-01-09')];
  const item = { id: 1, stack_id: 5, med_name: 'Prednisone', tracker_frequency };
  const lists = { plan_reminders: [], supp_reminders: [item], stack_reminders: [] } as unknown;
  const [plan] = remindersByPlan(lists as RemindersPayload, [{ key: 5, name: 'Heart' } as never]);
  expect(plan.rows.map(({ time }) => time.id)).toEqual([2, 1, 3]);
});

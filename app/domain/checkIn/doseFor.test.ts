import { weekdayFlags } from '../planItems/scheduleRows';
import type { MedicationReminder } from '../records/records';
import { takenIndex } from '../reminders/takenIndex';
import { freshCheckIn, withEntries } from './checkIn';
import { timesFor, type CheckInDose } from './doseFor';

test('a dose is still for its time once the service has numbered that', () => {
  const time = '2024-05-20 08:00:00';
  const row = { ...weekdayFlags(() => true), id: 71, dose_time: '08:00:00', days_count: 0 };
  const item = { id: 7, stack_id: 1, tracker_frequency: [row] } as unknown as MedicationReminder;
  const known = {
    reminders: { supp_reminders: [item], plan_reminders: [], stack_reminders: [] },
    taken: takenIndex(() => []),
    currentId: (id: number) => (id === 1_900_000_001 ? 71 : id),
  };
  const dose = { date_time: time, reminder_id: 1_900_000_001, reminder_time: time } as CheckInDose;
  const checkIn = withEntries(freshCheckIn(new Date()), 'medication', [dose]);
  const stateAt = (of?: CheckInDose) => {
    const { isNamed, isOpen } = timesFor(checkIn, 7, time, known, of).find((one) => one.time === time)!;
    return { isNamed, isOpen };
  };
  expect(stateAt(dose)).toEqual({ isNamed: true, isOpen: true });
  // A second dose is for another one.
  expect(stateAt()).toEqual({ isNamed: false, isOpen: false });
});

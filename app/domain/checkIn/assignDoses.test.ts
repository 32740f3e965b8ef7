/*
 * Checks how doses of a check-in are matched with reminder times, and which amount an extra dose
 * gets. Each test builds a medication with its reminder rows and a `KnownDoses` without any logged
 * doses, so that only the check-in itself can close a reminder time.
 */
import { weekdayFlags } from '../planItems/scheduleRows';
import type { MedicationReminder } from '../records/records';
import { createTakenIndex } from '../reminders/takenIndex';
import { freshCheckIn, withEntries } from './checkIn';
import { getAssignedFields, findDoseTimes, type CheckInDose } from './assignDoses';

test('keeps a dose assigned to its reminder time when the service replaces the local id', () => {
  const time = '2024-05-20 08:00:00';
  const row = { ...weekdayFlags(() => true), id: 71, dose_time: '08:00:00', days_count: 0 };
  const item = { id: 7, stack_id: 1, tracker_frequency: [row] } as unknown as MedicationReminder;
  const known = {
    reminders: { supp_reminders: [item], plan_reminders: [], stack_reminders: [] },
    taken: createTakenIndex(() => []),
    // The dose still names the local id, while the reminder row has 71. The two match only through
    // this mapping.
    currentId: (id: number) => (id === 1_900_000_001 ? 71 : id),
  };
  const dose = { date_time: time, reminder_id: 1_900_000_001, reminder_time: time } as CheckInDose;
  const checkIn = withEntries(freshCheckIn(new Date()), 'medication', [dose]);
  const stateAt = (dose?: CheckInDose) => {
    // `findDoseTimes` leaves out `dose` by identity, so it must be the same object as in the
    // check-in. Without it, the entry counts as another dose and closes the time.
    const { isNamed, isOpen } = findDoseTimes(checkIn, 7, time, known, dose).find(
      (doseTime) => doseTime.time === time,
    )!;
    return { isNamed, isOpen };
  };
  expect(stateAt(dose)).toEqual({ isNamed: true, isOpen: true });
  // A second dose must answer another reminder time.
  expect(stateAt()).toEqual({ isNamed: false, isOpen: false });
});

// 20 May is a Monday.
test.each<[string, [clock: string, dose_q: number, more?: object][], object]>([
  [
    'both reminders ask for four',
    [
      ['08:00', 4],
      ['20:00', 4],
    ],
    { dose: 4, unit: 'mg' },
  ],
  [
    'they differ',
    [
      ['08:00', 8],
      ['12:30', 12],
    ],
    { dose: 0, unit: 'mg' },
  ],
  [
    'another step of a taper begins tomorrow',
    [
      ['08:00', 4, { end_date: '2024-05-20' }],
      ['08:00', 2, { start_date: '2024-05-21' }],
    ],
    { dose: 4, unit: 'mg' },
  ],
  ['it comes on Fridays', [['08:00', 4, weekdayFlags((weekday) => weekday === 5)]], { dose: 4, unit: 'mg' }],
  ['it is over', [['08:00', 4, { end_date: '2024-05-18' }]], { dose: 1, unit: 'pill(s)' }],
  ['it has no reminders', [], { dose: 1, unit: 'pill(s)' }],
])('gives an extra dose the amount that the reminders of its day ask for: %s', (_, times, amount) => {
  // `more` comes last, so that its weekday flags replace those for every day.
  const tracker_frequency = times.map(([clock, dose_q, more], place) => ({
    ...weekdayFlags(() => true),
    id: place + 1,
    dose_time: `${clock}:00`,
    dose_q,
    ...more,
  }));
  const item = {
    id: 7,
    stack_id: 1,
    dose_q1: 1,
    dose_u1: 1,
    tracker_frequency,
  } as unknown as MedicationReminder;
  const known = {
    reminders: { supp_reminders: [item], plan_reminders: [], stack_reminders: [] },
    taken: createTakenIndex(() => []),
    currentId: (id: number) => id,
  };
  // Without a `size`, the amount doesn't count as typed, so the reminders may replace it.
  const dose = { item_id: 7, date_time: '2024-05-20 22:00:00', dose: 1, unit: 'pill(s)' } as CheckInDose;
  const checkIn = { ...freshCheckIn(new Date()), planId: 1 };
  expect(getAssignedFields(checkIn, dose, undefined, known)).toMatchObject({ reminder_id: null });
  // Only the first due day from 20 May on counts: 4 mg in the taper, not tomorrow's 2, and 24 May
  // for Fridays. Where no such day is left, no amount is returned and the dose keeps its 1
  // pill(s).
  expect({ ...dose, ...getAssignedFields(checkIn, dose, undefined, known) }).toMatchObject(amount);
});

import fc from 'fast-check';
import { addDays } from '../basics/dates';
import { nameKey } from '../catalogues/displayName';
import { enteredLogs, enteredMedications } from '../charts/testing/enteredLogs';
import { addedLater, dueIn, withTimes, type Line } from '../charts/testing/plainCount';
import { dosesDue, dosesOnDemand, medicationReminders } from '../reminders/dosesOfDay';
import { takenIndex } from '../reminders/takenIndex';
import { allDoses, dosesByDay, dosesByMedication, dosesOnly, type DayDoses } from './doses';

// Clocks go forward on 31 March.
const firstDay = '2024-03-29';
const days = [0, 1, 2, 3, 4].map((count) => addDays(firstDay, count));

/** What the app makes of what was entered. */
function daysOf(lines: readonly Line[], openDay?: string): DayDoses[] {
  const taken = takenIndex(enteredLogs(lines).entriesOn);
  const reminders = medicationReminders({ medications: enteredMedications(lines), others_plans: [] });
  const book = { reminders, taken };
  return days.map((day) => ({ day, due: dosesDue(day, book, openDay), onDemand: dosesOnDemand(day, book) }));
}

const names = ['Ibuprofen', 'Salt & iron'];
const two = (part: number) => String(part).padStart(2, '0');
const entered: fc.Arbitrary<Line> = fc
  .record({
    place: fc.nat(days.length - 1),
    // Nothing happens in the hour that the clocks leave out.
    minutes: fc.nat(1439).filter((minute) => Math.floor(minute / 60) !== 2),
    save: fc.nat(2),
    kind: fc.constantFrom('due', 'due', 'medication'),
    name: fc.constantFrom(...names),
    unit: fc.constantFrom('', '', addedLater),
  })
  .map(({ place, minutes, ...line }) => ({
    ...line,
    day: days[place],
    time: `${two(Math.floor(minutes / 60))}:${two(minutes % 60)}`,
  }));

/** With a list and a pencil: what was due, what of it was taken, and what was taken besides. */
function plainDoses(lines: readonly Line[], name: string) {
  const own = lines.filter((line) => line.name === name);
  const doses = own.filter(({ kind }) => kind === 'medication');
  const due = dueIn(own);
  const taken = due.filter(({ isTaken }) => isTaken).length;
  return { due: due.length, taken, onDemand: doses.length - taken, takenOnce: 0, isOpen: false };
}

test('each medication, and all together, is what a plain list says', () => {
  fc.assert(
    fc.property(fc.array(fc.tuple(entered, fc.nat(9)), { maxLength: 25 }), (drawn) => {
      const lines = withTimes(drawn);
      const found = daysOf(lines);
      const counted = names.map((name) => ({ name, ...plainDoses(lines, name) }));
      const rows = dosesByMedication(found).map(({ name, due, taken, onDemand, takenOnce, isOpen }) => ({
        name,
        due,
        taken,
        onDemand,
        takenOnce,
        isOpen,
      }));
      const isThere = ({ due, onDemand }: { due: number; onDemand: number }) => due + onDemand > 0;
      expect(new Set(rows)).toEqual(new Set(counted.filter(isThere)));

      const total = (of: 'due' | 'taken' | 'onDemand') => counted.reduce((sum, one) => sum + one[of], 0);
      expect(allDoses(found)).toEqual({
        due: total('due'),
        taken: total('taken'),
        onDemand: total('onDemand'),
        takenOnce: 0,
        isOpen: false,
      });
      for (const { name, ...counts } of counted)
        expect(allDoses(dosesOnly(found, nameKey(name)))).toEqual(counts);
    }),
  );
});

const line = (kind: string, day: number, time: string, name = 'Ibuprofen'): Line => ({
  kind,
  name,
  time,
  day: days[day],
  save: 0,
});

test('a day says what was due on it, and none that had no doses says anything', () => {
  const morning = line('due', 0, '08:00');
  const zinc = line('due', 2, '09:00', 'Zinc');
  const evening = line('due', 3, '23:00');
  const found = daysOf([
    ...[morning, { ...line('medication', 0, '08:10'), isFor: morning }],
    ...[line('due', 2, '08:00'), zinc, { ...line('medication', 2, '09:05', 'Zinc'), isFor: zinc }],
    // After midnight, and an extra one.
    ...[evening, { ...line('medication', 4, '00:20'), isFor: evening }, line('medication', 4, '12:00')],
  ]);
  expect([...dosesByDay(found)]).toEqual([
    [days[0], { due: 1, taken: 1, onDemand: 0, takenOnce: 0, isOpen: false }],
    [days[2], { due: 2, taken: 1, onDemand: 0, takenOnce: 0, isOpen: false }],
    [days[3], { due: 1, taken: 1, onDemand: 0, takenOnce: 0, isOpen: false }],
    [days[4], { due: 0, taken: 0, onDemand: 1, takenOnce: 0, isOpen: false }],
  ]);
});

test('while the evening’s dose is open, neither the day nor a first day’s sum says that all were taken', () => {
  const taken = (due: Line): Line[] => [due, { ...due, kind: 'medication', isFor: due }];
  const dayWith = (day: number) => [
    ...taken(line('due', day, '08:00')),
    line('due', day, '20:00'),
    ...taken(line('due', day, '09:00', 'Zinc')),
    line('due', day, '21:00', 'Melatonin'),
  ];
  const ofFirstDay = daysOf(dayWith(0), days[0]);
  expect(allDoses(ofFirstDay)).toMatchObject({ due: 2, taken: 2, isOpen: true });
  expect(dosesByMedication(ofFirstDay).map(({ name, isOpen }) => [name, isOpen])).toEqual([
    ['Ibuprofen', true],
    ['Zinc', false],
  ]);

  const later = daysOf([...dayWith(0), ...dayWith(1)], days[1]);
  expect([...dosesByDay(later).values()].map(({ due, isOpen }) => [due, isOpen])).toEqual([
    [4, false],
    [2, true],
  ]);
  expect(allDoses(later)).toMatchObject({ due: 6, taken: 4, isOpen: false });
});

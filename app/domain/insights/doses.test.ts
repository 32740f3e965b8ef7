/*
 * Checks the dose counts against a second count that is made without the app's reminder code.
 * Lines of a small journal, either random or written by hand, pass through `daysOf`, which has the
 * app work out the due and on-demand doses of five days. The counting functions then run on that
 * result. The property test compares them with `plainDoses`, and the examples pin down days
 * without doses, open doses and late ones.
 */
import fc from 'fast-check';
import { addDays } from '../basics/dates';
import { nameKey } from '../catalogues/displayName';
import { createLogs, createMedications } from '../charts/testing/enteredLogs';
import { addedLater, findDueDoses, linkDosesToDueTimes, type Line } from '../charts/testing/plainCount';
import type { MedicationReminder } from '../records/records';
import { dosesDue, dosesOnDemand, toRemindersPayload, type DueDose } from '../reminders/dosesOfDay';
import { createTakenIndex } from '../reminders/takenIndex';
import {
  countAllDoses,
  countDosesByDay,
  countDosesByMedication,
  filterByMedication,
  type DayDoses,
} from './doses';

// Clocks go forward on 31 March.
const firstDay = '2024-03-29';
/**
 * Index 2 is 31 March, so the random lines fall on both sides of the clock change.
 */
const days = [0, 1, 2, 3, 4].map((count) => addDays(firstDay, count));

/** The doses that the app reads from the lines. */
function daysOf(lines: readonly Line[], openDay?: string): DayDoses[] {
  // Both halves of the book come from the same lines: the logs tell what was taken, the
  // medications what was due.
  const taken = createTakenIndex(createLogs(lines).entriesOn);
  const reminders = toRemindersPayload({ medications: createMedications(lines), others_plans: [] });
  const book = { reminders, taken };
  return days.map((day) => ({ day, due: dosesDue(day, book, openDay), onDemand: dosesOnDemand(day, book) }));
}

const names = ['Ibuprofen', 'Salt & iron'];
const two = (part: number) => String(part).padStart(2, '0');
/**
 * Minute 485 becomes "08:05". The skipped hour is left out on all days, as the day is drawn
 * independently of the time. Repeated constants are drawn more often: two of three lines are due
 * times.
 */
const entered: fc.Arbitrary<Line> = fc
  .record({
    place: fc.nat(days.length - 1),
    // Nothing happens in the hour that is skipped when summer time begins.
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

/** Counts without the app: what was due, what of it was taken, and what was taken on demand. */
function plainDoses(lines: readonly Line[], name: string) {
  const ownLines = lines.filter((line) => line.name === name);
  const doses = ownLines.filter(({ kind }) => kind === 'medication');
  const due = findDueDoses(ownLines);
  const taken = due.filter(({ isTaken }) => isTaken).length;
  // Each taken due dose uses up one logged dose, so the rest were on demand: 3 logged doses with 2
  // due ones taken leave 1.
  return { due: due.length, taken, onDemand: doses.length - taken, takenDeleted: 0, isOpen: false };
}

test('counts each medication and all together as a plain list does', () => {
  fc.assert(
    fc.property(fc.array(fc.tuple(entered, fc.nat(9)), { maxLength: 25 }), (drawn) => {
      const lines = linkDosesToDueTimes(drawn);
      const found = daysOf(lines);
      const counted = names.map((name) => ({ name, ...plainDoses(lines, name) }));
      const rows = countDosesByMedication(found).map(
        ({ name, due, taken, onDemand, takenDeleted, isOpen }) => ({
          name,
          due,
          taken,
          onDemand,
          takenDeleted,
          isOpen,
        }),
      );
      const hasAny = ({ due, onDemand }: { due: number; onDemand: number }) => due + onDemand > 0;
      // Sets, because the rows are sorted by name but `counted` isn't. A medication that was
      // wrongly split into two rows would still fail, as the sizes would differ.
      expect(new Set(rows)).toEqual(new Set(counted.filter(hasAny)));

      const total = (of: 'due' | 'taken' | 'onDemand') =>
        counted.reduce((sum, counts) => sum + counts[of], 0);
      expect(countAllDoses(found)).toEqual({
        due: total('due'),
        taken: total('taken'),
        onDemand: total('onDemand'),
        takenDeleted: 0,
        isOpen: false,
      });
      // Names without any dose are checked here too: their days remain, but are empty, and all
      // counts are 0.
      for (const { name, ...counts } of counted)
        expect(countAllDoses(filterByMedication(found, nameKey(name)))).toEqual(counts);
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

test('counts the doses of the day on which they were due, and leaves out days without doses', () => {
  const morning = line('due', 0, '08:00');
  const zinc = line('due', 2, '09:00', 'Zinc');
  const evening = line('due', 3, '23:00');
  const found = daysOf([
    ...[morning, { ...line('medication', 0, '08:10'), dueLine: morning }],
    ...[line('due', 2, '08:00'), zinc, { ...line('medication', 2, '09:05', 'Zinc'), dueLine: zinc }],
    // Taken after midnight, and an extra dose.
    ...[evening, { ...line('medication', 4, '00:20'), dueLine: evening }, line('medication', 4, '12:00')],
  ]);
  // The map is spread into an array so that the order of the days is compared as well. `days[1]`
  // has no doses and is missing. The dose taken at 00:20 counts on `days[3]`, where it was due.
  expect([...countDosesByDay(found)]).toEqual([
    [days[0], { due: 1, taken: 1, onDemand: 0, takenDeleted: 0, isOpen: false }],
    [days[2], { due: 2, taken: 1, onDemand: 0, takenDeleted: 0, isOpen: false }],
    [days[3], { due: 1, taken: 1, onDemand: 0, takenDeleted: 0, isOpen: false }],
    [days[4], { due: 0, taken: 0, onDemand: 1, takenDeleted: 0, isOpen: false }],
  ]);
});

test('marks a day, and a journal’s first day, as open while a dose is', () => {
  const taken = (due: Line): Line[] => [due, { ...due, kind: 'medication', dueLine: due }];
  const dayWith = (day: number) => [
    ...taken(line('due', day, '08:00')),
    line('due', day, '20:00'),
    ...taken(line('due', day, '09:00', 'Zinc')),
    line('due', day, '21:00', 'Melatonin'),
  ];
  const ofFirstDay = daysOf(dayWith(0), days[0]);
  // Of four due doses, the two in the evening are still open and don't count as due, which leaves
  // 2 of 2 taken.
  expect(countAllDoses(ofFirstDay)).toMatchObject({ due: 2, taken: 2, isOpen: true });
  // Melatonin has only an open dose, so all its counts are 0 and it gets no row. Zinc isn't open,
  // because only a medication's own doses matter.
  expect(countDosesByMedication(ofFirstDay).map(({ name, isOpen }) => [name, isOpen])).toEqual([
    ['Ibuprofen', true],
    ['Zinc', false],
  ]);

  const later = daysOf([...dayWith(0), ...dayWith(1)], days[1]);
  expect([...countDosesByDay(later).values()].map(({ due, isOpen }) => [due, isOpen])).toEqual([
    [4, false],
    [2, true],
  ]);
  // 4 + 2 doses are due. One day that is over is enough for the whole not to be open.
  expect(countAllDoses(later)).toMatchObject({ due: 6, taken: 4, isOpen: false });
});

test('keeps the missed doses of a day on which a weekly dose can still be taken', () => {
  const dose = { planId: 1, time: `${days[0]} 08:00:00`, medication: {} as MedicationReminder };
  const due: DueDose[] = [
    { ...dose, name: 'Ibuprofen', isTaken: false, isOpen: false, isLate: false },
    { ...dose, name: 'Methotrexate', isTaken: false, isOpen: true, isLate: true },
  ];
  const counted = [{ day: days[0], due, onDemand: [] }];
  // The open weekly dose isn't counted as due, but being late, it mustn't keep the day open
  // either. Otherwise the missed Ibuprofen would look undecided.
  expect(countAllDoses(counted)).toMatchObject({ due: 1, taken: 0, isOpen: false });
  expect(countDosesByMedication(counted).map(({ name }) => name)).toEqual(['Ibuprofen']);
});

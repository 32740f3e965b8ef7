import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays } from '@/domain/basics/dates';
import { doseUnitCode } from '@/domain/basics/doses';
import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import type { MedicationOccurrence } from '@/domain/records/dayReminders';
import type { MedicationReminder, ReminderScheduleRow } from '@/domain/records/records';
import { planPageKey } from '@/domain/records/storedRecords';
import { medicinesIn } from '@/domain/logs/medicationOf';
import { daySections } from '@/domain/reminders/daySections';
import { dosesDue, dosesOnDemand } from '@/domain/reminders/dosesOfDay';
import { wantedNotifications } from '@/domain/reminders/notifications';
import { ringingOn } from '@/domain/reminders/occurrences';
import { journal } from '@/services/data';
import { takeReminder } from '@/services/quickLog';
import GlobalStore from '@/store/GlobalStore';
import { MedicationStep } from './MedicationStep';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const planId = 1_000_001;
// A Monday.
const firstDay = '2026-03-02';
const days = Array.from({ length: 28 }, (_, place) => addDays(firstDay, place));

let times = 0;
const time = (clock: string, on: (weekday: number) => boolean = () => true): ReminderScheduleRow =>
  ({ ...weekdayFlags(on), id: (times += 1), dose_time: `${clock}:00`, dose_q: 1 }) as ReminderScheduleRow;

const medication = (name: string, dose: number, unit: string, rows: ReminderScheduleRow[]) =>
  ({
    id: 1,
    stack_id: planId,
    med_id: 11,
    med_name: name,
    dose_q1: dose,
    dose_u1: doseUnitCode(unit),
    tracker_frequency: rows,
    created_on: '2026-01-01 10:00:00',
    start_date: '2026-01-01',
    stack_name: 'Mine',
    send_reminders: 0 as const,
  }) as MedicationReminder;

/** The doses that somebody notes in the check-in, by the clock: so many units, or what a tick enters. */
type Deeds = Record<string, 'a dose' | number>;

interface Person {
  medication: MedicationReminder;
  on(day: number): Deeds;
  /** Whether they take it when it rings. */
  takes(day: number): boolean;
  /** At which hours it has to ring on a day. */
  rings(day: number): string[];
  /** How many doses were due and taken, and how many were taken besides. */
  counted: [taken: number, missed: number, besides: number];
}

const meals = ['08:15', '12:30', '18:30'];
const insulinOn: Deeds[] = [
  { '10:40': 2 },
  { '03:15': 2, '15:00': 3 },
  { '21:30': 2 },
  { '11:45': 8 },
  { '07:00': 1, '11:20': 2 },
];
/** On the Sunday before the second Monday, and on the Tuesday after the third. */
const methotrexateOn: Record<number, Deeds> = { 6: { '20:00': 'a dose' }, 15: { '09:00': 'a dose' } };
const isMonday = (day: number) => day % 7 === 0;

const people: Record<string, Person> = {
  'insulin at meals, and corrections in between': {
    medication: medication(
      'Insulin aspart',
      6,
      'Unit(s)',
      meals.map((clock) => time(clock)),
    ),
    // On each fourth of five days lunch comes early, and is a large one.
    on: (day) => insulinOn[day % 5],
    takes: () => true,
    rings: (day) => meals.filter((clock) => day % 5 !== 3 || clock !== '12:30'),
    counted: [3 * 28, 0, 6 + 2 * 6 + 6 + 2 * 5],
  },
  'a weekly dose, early and late': {
    medication: medication('Methotrexate', 20, 'mg', [time('20:00', (weekday) => weekday === 1)]),
    on: (day) => methotrexateOn[day] ?? {},
    takes: (day) => day !== 14,
    rings: (day) => (isMonday(day) && day !== 7 ? ['20:00'] : []),
    counted: [4, 0, 0],
  },
};

async function open({ medication: item }: Person) {
  await journal.load();
  await journal.clear();
  await journal.change('server', (records) => {
    const plan = { id: planId, name: 'Mine', trackers: [item] };
    records.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Mine' }]);
    records.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [plan] });
    records.set(planPageKey(planId), { trackers: [item] });
    records.set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, {
      plan_reminders: [],
      stack_reminders: [],
      supp_reminders: [item],
    });
  });
  GlobalStore.checkIn.clear();
}

async function comeTo(day: string, clock: string, minutes = 0) {
  jest.setSystemTime(new Date(`${day}T${clock}:00`).getTime() + minutes * 60_000);
  await GlobalStore.reloadReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT));
}

/** For which times the phone holds notifications. */
function planned(): string[] {
  const { responseArray, taken } = GlobalStore;
  const choices = { isAllowed: true, isPersistent: false, isGeneric: false, userId: 3 };
  const sectionsOn = (day: string) => daySections(ringingOn(day, responseArray, taken));
  return wantedNotifications(sectionsOn, new Date(), 55, choices).map(({ due }) => due);
}

async function noteDose(amount: Deeds[string]) {
  const step = new MedicationStep();
  const [line] = step.lines;
  step.tick(line);
  if (amount !== 'a dose') step.setDose(step.lines[0], amount);
  await GlobalStore.postCheckIn();
}

beforeAll(() => void jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] }));
afterAll(() => void jest.useRealTimers());

test.each(Object.entries(people))(
  'four weeks with %s: each dose rings at its hour, once, and none that was taken',
  async (_, person) => {
    jest.setSystemTime(new Date(`${firstDay}T00:05:00`));
    await open(person);
    for (const [place, day] of days.entries()) {
      const deeds = person.on(place);
      const rung: string[] = [];
      const clocks = person.medication.tracker_frequency.map(({ dose_time }) =>
        String(dose_time).slice(0, 5),
      );
      for (const clock of [...new Set([...clocks, ...Object.keys(deeds)])].sort()) {
        // As the phone had planned it a minute before.
        await comeTo(day, clock, -1);
        const isRinging = planned().includes(`${day} ${clock}:00`);
        await comeTo(day, clock);
        if (deeds[clock]) await noteDose(deeds[clock]);
        if (!isRinging) continue;
        rung.push(clock);
        const due = (GlobalStore.REMINDERS as MedicationOccurrence[]).find((one) =>
          one.time.includes(clock),
        )!;
        if (person.takes(place)) await takeReminder(due);
      }
      expect([day, rung]).toEqual([day, person.rings(place)]);
    }
    const { taken: index, responseArray } = GlobalStore;
    const book = { ...medicinesIn(responseArray), taken: index };
    const due = days.flatMap((day) => dosesDue(day, book));
    const taken = due.filter(({ isTaken }) => isTaken).length;
    const besides = days.flatMap((day) => dosesOnDemand(day, book)).length;
    expect([taken, due.length - taken, besides]).toEqual(person.counted);
  },
);

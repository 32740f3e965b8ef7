/*
 * Lives through four weeks on a faked clock with five medication schedules, and checks which
 * notifications ring and how the doses are counted. At each clock time of a day the test reads the
 * notification planned a minute before, moves on to the time itself, logs the person's own dose,
 * if any, and takes the reminder if the person would. The rings are compared day by day, the
 * totals once at the end. Another table checks when the check-in asks about an extra dose. Both
 * share the GlobalStore and the journal, which open() resets.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays } from '@/domain/basics/dates';
import { doseUnitCode } from '@/domain/basics/doses';
import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import type { MedicationOccurrence } from '@/domain/records/dayReminders';
import type { MedicationReminder, ReminderTime } from '@/domain/records/records';
import { planPageKey } from '@/domain/records/storedRecords';
import { daySections } from '@/domain/reminders/daySections';
import { dosesDue, dosesOnDemand } from '@/domain/reminders/dosesOfDay';
import { planNotifications } from '@/domain/reminders/notifications';
import { findRingingReminders } from '@/domain/reminders/occurrences';
import { journal } from '@/services/data';
import { takeReminder } from '@/services/quickLog';
import GlobalStore from '@/store/GlobalStore';
import { MedicationStep } from './MedicationStep';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const planId = 1_000_001;
// A Monday.
const firstDay = '2026-03-02';
/**
 * Places count from 0, so 0, 7, 14 and 21 are Mondays, and 27 is the last Sunday.
 */
const days = Array.from({ length: 28 }, (_, place) => addDays(firstDay, place));

let times = 0;
/**
 * Each reminder time gets an id of its own from the counter. Without a condition it rings daily;
 * weekday 1 is Monday.
 */
const time = (clock: string, on: (weekday: number) => boolean = () => true): ReminderTime =>
  ({ ...weekdayFlags(on), id: (times += 1), dose_time: `${clock}:00`, dose_q: 1 }) as ReminderTime;

/**
 * The start date lies before the first day, so doses are due from day 0 on.
 */
const medication = (name: string, dose: number, unit: string, rows: ReminderTime[]) =>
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

/** The doses that a person logs in the check-in, by the clock: an amount, the suggested dose, or one for a chosen reminder. */
type Deeds = Record<string, 'a dose' | `for ${string}` | number>;

interface Person {
  medication: MedicationReminder;
  on(day: number): Deeds;
  /** True if the person takes the dose when its reminder rings. */
  takes(day: number, clock: string): boolean;
  /** The expected notifications of a day: their hours, and what they tell of other doses. */
  rings(day: number): string[];
  /** The expected numbers of taken, missed and extra doses. */
  counted: [taken: number, missed: number, besides: number];
}

const meals = ['08:15', '12:30', '18:30'];
/**
 * Chosen by day % 5, and the numbers are units.
 */
const insulinOn: Deeds[] = [
  { '10:40': 2 },
  { '03:15': 2, '15:00': 3 },
  { '21:30': 2 },
  { '11:45': 8 },
  { '07:00': 1, '11:20': 2 },
];
/** On the Sunday before the second Monday, and on the Tuesday after the third. */
const methotrexateOn: Record<number, Deeds> = { 6: { '20:00': 'a dose' }, 15: { '09:00': 'a dose' } };
const besides = 'taken at';
/**
 * An extra dose is told by the next ring only: 2 units at 21:30 on the third day appear at 08:15
 * on the fourth. There, the 8 units at 11:45 count as lunch, so 12:30 doesn't ring. The 2 units at
 * 11:20 on the fifth day don't, so 12:30 rings and tells of them.
 */
const insulinRings = [
  ['08:15', `12:30 2 units ${besides} 10:40 AM`, '18:30'],
  [`08:15 2 units ${besides} 3:15 AM`, '12:30', `18:30 3 units ${besides} 3:00 PM`],
  ['08:15', '12:30', '18:30'],
  [`08:15 2 units ${besides} 9:30 PM`, '18:30'],
  [`08:15 1 unit ${besides} 7:00 AM`, `12:30 2 units ${besides} 11:20 AM`, '18:30'],
];
/**
 * Day 7 is absent because the dose on day 6, 8 March, counts for it. The dose of day 14 is taken
 * on day 15, the Tuesday that the ring of day 21 names.
 */
const methotrexateRings: Record<number, string> = {
  0: '20:00',
  14: '20:00 Last taken on 8 Mar',
  21: '20:00 Last taken on Tuesday',
};
/** Day by day: on time, early enough to count, hours early with the reminder chosen, and hours early without it. */
const pillOn: Deeds[] = [{}, { '16:30': 'a dose' }, { '13:30': 'for 20:00' }, { '13:30': 'a dose' }];
/**
 * The early doses of the second and third day silence the evening ring. On the fourth, the same
 * 13:30 without a chosen reminder is an extra dose, so 20:00 still rings and tells of it.
 */
const pillRings = [['08:00', '20:00'], ['08:00'], ['08:00'], ['08:00', `20:00 5 mg ${besides} 1:30 PM`]];

/** The dose at 00:20 is for the evening before. */
const eveningOn: Deeds[] = [{ '00:20': 'a dose' }, { '19:30': 'a dose' }, { '23:50': 'a dose' }, {}];
/**
 * Late, late and early for 07:00. The first is nine hours late and still counts for its day, so
 * nothing is missed although no reminder is ever taken.
 */
const nightShiftOn: Deeds[] = [{ '16:00': 'a dose' }, { '07:30': 'a dose' }, { '06:10': 'a dose' }];

const people: Record<string, Person> = {
  'insulin at meals, and corrections in between': {
    medication: medication(
      'Insulin aspart',
      6,
      'Unit(s)',
      meals.map((clock) => time(clock)),
    ),
    // Every fifth day, lunch and its larger dose are early.
    on: (day) => insulinOn[day % 5],
    takes: () => true,
    // All 84 meal doses count as taken, the early lunches included. Extra are 1, 2, 1, 0 and 2
    // doses on 6, 6, 6, 5 and 5 days, which makes 34.
    rings: (day) => insulinRings[day % 5],
    counted: [3 * 28, 0, 6 + 2 * 6 + 6 + 2 * 5],
  },
  'a weekly dose, early and late': {
    medication: medication('Methotrexate', 20, 'mg', [time('20:00', (weekday) => weekday === 1)]),
    on: (day) => methotrexateOn[day] ?? {},
    takes: (day) => day !== 14,
    rings: (day) => (methotrexateRings[day] ? [methotrexateRings[day]] : []),
    counted: [4, 0, 0],
  },
  'a pill that is often taken hours ahead': {
    medication: medication('Ramipril', 5, 'mg', [time('08:00'), time('20:00')]),
    on: (day) => pillOn[day % 4],
    // The notification tells that the dose was taken, so the person doesn't take another.
    takes: (day, clock) => day % 4 !== 3 || clock === '08:00',
    // Of 56 doses, the evening one is left out on 7 days: 49 taken and 7 missed. The 7 doses at
    // 13:30 that belong to no reminder are extra.
    rings: (day) => pillRings[day % 4],
    counted: [7 * 7, 7, 7],
  },
  'an evening pill, early, late, and after midnight': {
    medication: medication('Simvastatin', 20, 'mg', [time('20:00')]),
    // Day 0 has no evening before it that a dose at 00:20 could be for.
    on: (day) => (day > 0 ? eveningOn[day % 4] : {}),
    takes: (day) => day % 4 === 0,
    // Day 27 is one of those whose dose follows after midnight (27 % 4 is 3), but the four weeks
    // end first. That is the one missed dose.
    rings: (day) => (day % 4 === 1 ? [] : ['20:00']),
    counted: [27, 1, 0],
  },
  'a pill that is taken “in the morning”, whenever a night shift lets that be': {
    medication: medication('Levothyroxine', 75, 'mcg', [time('07:00')]),
    on: (day) => nightShiftOn[day % 3],
    takes: () => false,
    rings: (day) => [['07:00'], [`07:00 75 mcg ${besides} 4:00 PM`], []][day % 3],
    counted: [28, 0, 0],
  },
};

/**
 * Starts from an empty journal and puts the same medication wherever it is read from: the
 * check-in's plans, the plan's page and the reminders. The check-in is discarded so that no entry
 * of an earlier case remains.
 */
async function open({ medication: item }: Person) {
  await journal.load();
  await journal.clear();
  await journal.change('server', (tx) => {
    const plan = { id: planId, name: 'Mine', trackers: [item] };
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Mine' }]);
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [plan] });
    tx.set(planPageKey(planId), { trackers: [item] });
    tx.set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, {
      plan_reminders: [],
      stack_reminders: [],
      supp_reminders: [item],
    });
  });
  GlobalStore.checkIn.discard();
}

async function comeTo(day: string, clock: string, minutes = 0) {
  // The clock is set before the reminders are reloaded, so that the store works them out for the
  // new time.
  jest.setSystemTime(new Date(`${day}T${clock}:00`).getTime() + minutes * 60_000);
  await GlobalStore.reloadReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT));
}

/** Returns what the notification at that time tells of other doses, or undefined if none is scheduled. */
function ringingAt(time: string): string | undefined {
  const { responseArray, taken } = GlobalStore;
  const choices = { isAllowed: true, isPersistent: false, ...GlobalStore.notificationWords };
  const sectionsOn = (day: string) =>
    daySections(findRingingReminders(day, { reminders: responseArray, taken }));
  // Plans from the current time on, so the clock must still be before the time in question.
  const ring = planNotifications(sectionsOn, new Date(), 55, choices).find(({ due }) => due === time);
  // Picks the line with "taken at" or "taken on", up to a bracket, such as "2 units taken at 10:40
  // AM". No-break spaces become plain ones to match the tables. A notification without such a line
  // gives an empty text, which is not the same as undefined, where nothing rings.
  return (
    ring && (/[^\n]* taken (at|on) [^\n(]*/i.exec(ring.body.replaceAll('\u00a0', ' '))?.[0] ?? '').trim()
  );
}

async function noteDose(amount: Deeds[string]) {
  const step = new MedicationStep();
  const [line] = step.lines;
  step.tick(line);
  if (typeof amount === 'number') step.setAmount(step.lines[0], amount);
  // Cuts "for 20:00" to "20:00" and compares it with the hour of each choice. What is left of "a
  // dose" or of a number matches no hour, so the app itself decides what the dose is for.
  const chosen = step
    .findReminderChoices(step.lines[0])
    .find((choice) => choice.time.slice(11, 16) === String(amount).slice(4));
  if (chosen) step.chooseReminder(step.lines[0], chosen);
  await GlobalStore.postCheckIn();
}

// These two stay real, so that awaited work which needs them goes on while the clock stands still.
beforeAll(() => void jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] }));
afterAll(() => void jest.useRealTimers());

test.each(Object.entries(people))(
  'rings once for each dose that was not taken, over four weeks of %s',
  async (_, person) => {
    jest.setSystemTime(new Date(`${firstDay}T00:05:00`));
    await open(person);
    for (const [place, day] of days.entries()) {
      const deeds = person.on(place);
      const rung: string[] = [];
      const clocks = person.medication.tracker_frequency.map(({ dose_time }) =>
        String(dose_time).slice(0, 5),
      );
      // Times with two-digit hours sort as text in the order of the day. The set drops a time that
      // is both a reminder's and the person's.
      for (const clock of [...new Set([...clocks, ...Object.keys(deeds)])].sort()) {
        // Read the notification as it was scheduled a minute before.
        await comeTo(day, clock, -1);
        const others = ringingAt(`${day} ${clock}:00`);
        await comeTo(day, clock);
        if (deeds[clock]) await noteDose(deeds[clock]);
        // Nothing rang, so there is no reminder to take either. The person's own dose has been
        // logged by then.
        if (others === undefined) continue;
        rung.push(`${clock} ${others}`.trim());
        const due = (GlobalStore.REMINDERS as MedicationOccurrence[]).find((reminder) =>
          reminder.time.includes(clock),
        )!;
        if (person.takes(place, clock)) await takeReminder(due);
      }
      // The day is on both sides only so that a failure shows it.
      expect([day, rung]).toEqual([day, person.rings(place)]);
    }
    const { reminderBook: book } = GlobalStore;
    // Counted after the last day, because a dose can still count for a day before: the one at
    // 00:20 does, and so does Tuesday's for Monday.
    const due = days.flatMap((day) => dosesDue(day, book));
    const taken = due.filter(({ isTaken }) => isTaken).length;
    const besides = days.flatMap((day) => dosesOnDemand(day, book)).length;
    expect([taken, due.length - taken, besides]).toEqual(person.counted);
  },
);

const unfold = (step: MedicationStep) => step.handleTap(step.lines[0]);
const unfoldAndChange = (step: MedicationStep) => {
  unfold(step);
  step.adjustAmount(step.lines[0], 1);
};
const unfoldAndSetTime = (step: MedicationStep) => {
  unfold(step);
  // Entry 0 exists only once the row is unfolded.
  step.change(0, { date_time: `${firstDay} 08:05:00` });
};

test.each<[does: string, what: string, clock: string, act: (step: MedicationStep) => unknown]>([
  ['asks', 'whose row was only unfolded after the last one of the day', '20:06', unfold],
  ['does not ask', 'that was changed', '20:06', unfoldAndChange],
  ['does not ask', 'that was ticked', '20:06', (step) => step.toggleTick(step.lines[0])],
  ['does not ask', 'before the evening dose', '13:30', unfold],
  ['asks', 'that has the hour of a pill which was ticked late', '13:30', unfoldAndSetTime],
])('%s about an extra dose %s', async (does, _, clock, act) => {
  jest.setSystemTime(new Date(`${firstDay}T00:05:00`));
  await open(people['a pill that is often taken hours ahead']);
  await comeTo(firstDay, clock);
  // Compares "08:00:00" with "13:30" as text. At 20:06 both pills of the day are taken first, at
  // 13:30 only the morning one, which is then late.
  const due = (GlobalStore.REMINDERS as MedicationOccurrence[]).filter(({ time }) => time.slice(11) < clock);
  for (const reminder of due) await takeReminder(reminder);
  act(new MedicationStep());
  // The callback has nothing to do: only whether a question is asked matters here.
  expect(GlobalStore.asksAboutDoses(GlobalStore.checkIn, () => undefined)).toBe(does === 'asks');
});

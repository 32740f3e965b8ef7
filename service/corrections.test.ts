// Tests correcting wrong entries. Each kind is logged with a wrong value, saved or in an open check-in, and
// corrected at once, an hour later or on the next morning, from Today or the log history. Then there must be
// one entry with the right value, and its reminder must be ticked.
import { registerScreens } from '@/components/pages/hasScreen';
import { addDays, parseTime } from '@/domain/basics/dates';
import type { Route } from '@/domain/catalogues/route';
import { numberOf } from '@/domain/catalogues/measurementValues';
import { trackerOfKind, type TrackerKind } from '@/domain/catalogues/trackers';
import { stepAccessOf } from '@/domain/logKinds/stepAccess';
import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import type { PlanOccurrence } from '@/domain/records/dayReminders';
import { markDaysKnownSince } from '@/domain/records/knownDays';
import { getAnswerMethod } from '@/domain/today/getAnswerMethod';
import { routes, tabs } from '@/navigation/routes';
import { startStore } from '@/navigation/startApp';
import { ActivityStep } from '@/screens/Activities/ActivityStep';
import { DiaryStep } from '@/screens/Diary/DiaryStep';
import { MeasurementStep } from '@/screens/Measurements/MeasurementStep';
import { MoodStep } from '@/screens/Mood/MoodStep';
import { SleepStep } from '@/screens/Sleep/SleepStep';
import { SymptomStep } from '@/screens/Symptoms/SymptomStep';
import { TodayModel } from '@/screens/Today/TodayModel';
import { AvailableScreens, type Navigation } from '@/screens/Today/AvailableScreens';
import { journal } from '@/services/data';
import { httpClient } from '@/services/httpClient';
import { logBook } from '@/services/logBook';
import { planItems } from '@/services/planItems';
import { takeReminder } from '@/services/quickLog';
import GlobalStore from '@/store/GlobalStore';
import { openLog } from '@/store/openLog';
import { Phone, createPhonesWithPlan } from './testPhone';

// The store sees a connected phone throughout, so the entries here don't take the offline path.
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => true } }));
// The secure storage remembers nothing: each read gives null, so the sign-in in `beforeAll` starts
// without stored secrets.
jest.mock('@/platform/secureStorage', () => ({
  secureStorage: { get: async () => null, set: async () => undefined, remove: async () => undefined },
}));

/** Only the date is faked: promises and timeouts have to go on. */
const realTimers: FakeableAPI[] = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate', 'nextTick', 'queueMicrotask', 'performance']; // prettier-ignore
const first = '2026-03-10';
/**
 * Moves the clock and then brings the store along. The reminders and the week are held in the
 * store, so changing the date alone would leave them on the day of the previous case. The reload
 * comes after the fake date is set, because it has to see the new time.
 */
async function setTime(day: string, clock: string): Promise<void> {
  jest.useFakeTimers({ now: parseTime(`${day} ${clock}`), doNotFake: realTimers });
  await GlobalStore.reloadReminders();
  GlobalStore.changeWeekDates(new Date(), true);
}
afterAll(() => jest.useRealTimers());

/**
 * Describes how one kind of tracker is entered and read back, so that a single test can run for
 * all of them. `Step` defaults to `any` because the list below mixes steps with different methods.
 */
interface Loggable<Step = any> {
  kind: TrackerKind;
  name: string;
  createStep(params?: object): Step;
  enterValue(step: Step, value: number): void;
  /** The entry's field with the value. */
  field: string;
  /** The wrong value, and the right one. */
  wrongAndRight: [number, number];
  /** True if entering a value an hour later adds an entry, as for symptoms that change. */
  isNewLater?: true;
}

/** Checks that `enterValue` fits the step that `createStep` returns. */
const loggable = <Step>(values: Loggable<Step>): Loggable => values;

const loggables: Loggable[] = [
  loggable({
    kind: 'symptom',
    name: 'Headache',
    createStep: (params) => new SymptomStep(params),
    enterValue: (step, value) => step.rate(step.findLineNamed('Headache')!, value),
    field: 'scale',
    wrongAndRight: [8, 3],
    isNewLater: true,
  }),
  ...(['Waist', 'backend_pain'] as const).map((name) =>
    loggable({
      kind: 'measurement',
      name,
      createStep: (params) => new MeasurementStep(params),
      // The pain measurement is corrected from 8 to 0, so a zero must be saved and ticked like any
      // other value, not treated as a missing one.
      enterValue: (step, value) => step.setValue(step.findLineNamed(name)!, value),
      field: 'value',
      wrongAndRight: name === 'Waist' ? [39, 35] : [8, 0],
    }),
  ),
  loggable({
    kind: 'activity',
    name: 'Walking',
    createStep: (params) => new ActivityStep(params),
    enterValue: (step, value) => step.tick(step.findLineNamed('Walking')!, { quantity: value }, false),
    field: 'quantity',
    wrongAndRight: [20, 2],
  }),
  loggable({
    kind: 'mood',
    name: 'backend_mood',
    createStep: (params) => new MoodStep(params),
    enterValue: (step, value) => step.setValue(value),
    field: 'value',
    wrongAndRight: [8, 3],
    isNewLater: true,
  }),
  loggable({
    kind: 'diary',
    name: 'backend_diary',
    createStep: (params) => new DiaryStep(params),
    // The diary holds text, so the number is written as a string. `savedValues` turns it back into
    // a number, which lets the diary share the comparison with the other kinds.
    enterValue: (step, value) => step.setText(String(value)),
    field: 'msg',
    wrongAndRight: [8, 3],
  }),
  loggable({
    kind: 'sleep',
    name: 'backend_sleep',
    createStep: (params) => new SleepStep(params),
    enterValue: (step, value) => step.setMinutesAsleep(value),
    field: 'value',
    wrongAndRight: [480, 420],
  }),
];

let planId = 0;
/**
 * The fake `navigate` below puts the route here and `saveValue` takes its parameters from it. It
 * keeps the last route until another one is opened, so a reminder or log has to be opened before
 * each `saveValue`.
 */
let openedRoute: Route | undefined;
const navigation = {
  getState: () => ({ routeNames: [] }),
  navigate: (name: string, params: object) => (openedRoute = { name, params } as Route),
} as unknown as Navigation;

/**
 * Makes a new model for each tap, so no state of the screen carries over from the wrong entry to
 * its correction.
 */
const openToday = () => new TodayModel(new AvailableScreens(navigation), () => undefined);
/**
 * Finds the reminder of the tracker on a day. It also selects that day in the store, which matters
 * for the next morning: the reminder to correct is then yesterday's, not today's. The cast hides a
 * missing row, so the tracker must be planned for that day.
 */
function rowOn(day: string, { name }: Loggable): PlanOccurrence {
  GlobalStore.selectDate(parseTime(`${day} 12:00:00`));
  return openToday().reminders.find(
    (reminder) => 'plan_name' in reminder && reminder.plan_name === name,
  ) as PlanOccurrence;
}

/**
 * Reads the saved entries of one tracker from all logs of the day, so a duplicate in a second log
 * is found too. Entries of kinds without a `name` field all count. The log is kept beside the
 * value because the history is opened by its `log_id`.
 */
const savedValues = (day: string, { kind, name, field }: Loggable) =>
  logBook.entriesOn(day).flatMap((log) =>
    stepAccessOf(kind)
      .read(log)
      .filter((entry) => !('name' in entry) || entry.name === name)
      .map((entry) => ({ log, value: numberOf(entry[field]) })),
  );

/**
 * Saves a value in the check-in step that the last tap has opened. Then saves the check-in if it still
 * has entries.
 */
async function saveValue(loggable: Loggable, value: number): Promise<void> {
  const step = loggable.createStep(openedRoute!.params);
  // The value goes into the check-in that the step works on, and it is that check-in, not the
  // store's own, that is posted next.
  loggable.enterValue(step, value);
  await GlobalStore.postCheckIn(step.checkIn);
  // In the waiting cases the open check-in may still hold entries. They have to be posted before
  // the test counts, or a leftover wrong value would go unnoticed.
  if (GlobalStore.checkIn.hasEntries) await GlobalStore.postCheckIn();
}

beforeAll(async () => {
  // The date is set before anything is created, so the plan and the start of the store fall on the
  // first day.
  jest.useFakeTimers({ now: parseTime(`${first} 07:00:00`), doNotFake: realTimers });
  const { service, account, ...plan } = await createPhonesWithPlan(1);
  planId = plan.planId;
  // The methods are copied into the existing `httpClient` object, because other modules have
  // already imported that object. From here on, their requests go to the test phone's service.
  Object.assign(httpClient, new Phone(service).client);
  registerScreens([...tabs, ...routes]);
  await startStore();
  await GlobalStore.signIn(account);
  await GlobalStore.fetchRecords();
  await journal.change('server', (tx) => markDaysKnownSince(tx, first, true));

  const plan_time = '08:00:00';
  const times = [
    { ...weekdayFlags(() => true), plan_time, dose_time: plan_time, days_count: 0, start_date: first },
  ];
  // Each tracker gets a daily reminder at 08:00, so whichever day a case lands on has a row to
  // answer. The same times are given under three field names, so one item shape serves all kinds.
  for (const { kind, name } of loggables) {
    const item = {
      stack_id: planId,
      name,
      type_name: name,
      type: trackerOfKind(kind).itemType,
      weekly_plan_time: times,
      tracker_frequency: times,
      tracker_plan_frequency: times,
    };
    await planItems.add(kind, [item as never]);
  }
});

/**
 * Clock time of the correction, and days after the wrong entry. The wrong value is entered at
 * 08:05, so "at once" is two minutes later and "an hour later" is 65 minutes later.
 */
const correctionDelays = { 'at once': ['08:07:00', 0], 'an hour later': ['09:10:00', 0], 'the next morning': ['08:05:00', 1] } as const; // prettier-ignore

test.each(loggables.map((thing) => [thing.name, thing] as const))(
  'corrects a wrong entry instead of adding another: %s',
  async (_, thing) => {
    const { kind, createStep, enterValue, wrongAndRight, isNewLater } = thing;
    const [wrong, right] = wrongAndRight;
    let day = first;
    for (const isSaved of [true, false])
      for (const [when, [clock, daysLater]] of Object.entries(correctionDelays))
        for (const place of isSaved ? ['Today', 'the history'] : ['Today']) {
          // Each case gets its own day. With steps of three days, a correction on the next morning
          // can't touch the next case: the first case uses 13 March and at most 14 March, the
          // second starts on 16 March.
          day = addDays(day, 3);
          await setTime(day, '08:05:00');
          const row = rowOn(day, thing);
          // The value stays in the open check-in and nothing is posted. There is no log to open
          // yet, which is why the waiting cases leave out the history.
          if (!isSaved) enterValue(createStep({ inCheckIn: true }), wrong);
          else if (getAnswerMethod(row) === 'value') await takeReminder(row, wrong);
          else {
            openToday().openReminder(row, false);
            await saveValue(thing, wrong);
          }

          await setTime(addDays(day, daysLater), clock);
          if (place === 'Today') openToday().openReminder(rowOn(day, thing), false);
          else openLog(navigation, 'Reports', savedValues(day, thing)[0].log.log_id, kind);
          await saveValue(thing, right);

          // A second entry is right only for changing kinds, an hour later, from Today. A headache
          // of 8 at 08:05 and 3 at 09:10 gives both values there, but opening the first log from
          // the history replaces 8 with 3.
          const isNew = isNewLater && when === 'an hour later' && place === 'Today';
          // The label stands on both sides of the comparison, so a failure shows which of the nine
          // cases broke.
          const play = `${isSaved ? 'saved' : 'waiting'}, ${when}, ${place}`;
          const saved = savedValues(day, thing).map(({ value }) => value);
          const isDone = Boolean(rowOn(day, thing).last_taken);
          // `sort` without a comparison function orders numbers as text. This works for 3 and 8,
          // but with 8 and 10 the 10 would come first, so new values for kinds with `isNewLater`
          // need care.
          expect([play, isDone, saved.sort()]).toEqual([play, true, isNew ? [right, wrong] : [right]]);
        }
  },
);

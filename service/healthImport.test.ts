/*
 * Tests how health readings get into the journals of one or two phones, and what happens to them
 * when users edit, phones sync, sources change or time zones differ. A typical test keeps its
 * readings in a variable, creates an import for each phone with a function that returns them, and
 * changes the variable between runs. It then starts the imports, lets the phones exchange their
 * changes, and compares a short text or number for each entry. Imports must be repeatable, so many
 * tests run them again at the end and expect the same result. The last test starts this file anew
 * in processes with other time zones.
 */
import { execFileSync } from 'node:child_process';
import fc from 'fast-check';
import { apiEndpoints } from '@/config/apiEndpoints';
import { outsideServices } from '@/config/outsideServices';
import { addDays, dayOf, dayText, parseTime, timeText } from '@/domain/basics/dates';
import { addLog, updateLog, removeEntries } from '@/domain/changes/logChanges';
import { addItems, removeItem } from '@/domain/changes/itemChanges';
import { recalculateTotals } from '@/domain/changes/importReading';
import { recordName } from '@/domain/planItems/listedItems';
import { itemsOf } from '@/domain/planItems/itemViews';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { isWrittenByUser } from '@/domain/insights/countedDays';
import { initialSettings } from '@/domain/records/settings';
import type { LogEntry } from '@/domain/records/records';
import { stepAccessOf } from '@/domain/logKinds/stepAccess';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { isVital } from '@/domain/catalogues/vitals';
import type { EntryDescription } from '@/domain/logKinds/entryDescription';
import type { HealthKind } from '@/domain/catalogues/healthKinds';
import { historyKinds } from '@/domain/logHistory/historyKinds';
import { createImportedKind, type ImportedKinds } from '@/domain/records/importedKinds';
import { health } from '@/platform/health';
import { HealthAccessDenied } from '@/platform/HealthAccessDenied';
import { HealthImport } from '@/services/healthImport';
import { averagesOf } from '@/services/healthReadings';
import { setTimeZone, initialTimeZone } from './testTimeZone';
import { addPlan, createPhonesWithPlan, type Phone } from './testPhone';

const today = dayText();
/**
 * Oldest first: days[0] is three days ago and days[3] is today. By default, imports begin at
 * days[0].
 */
const days = [3, 2, 1, 0].map((before) => addDays(today, -before));

/** What the source has measured. */
interface Source {
  /**
   * The total of each day, by its date. A day that is missing here has no reading.
   */
  steps: Record<string, number>;
  /** The hour at which each night ended. All begin at 11 PM. */
  hourAwake: Record<string, number>;
}

/** Returns when the night before this day began and ended. */
const nightBefore = (day: string, hourAwake: number) => ({
  from: parseTime(`${addDays(day, -1)} 23:00:00`),
  to: parseTime(`${day} 0${hourAwake}:00:00`),
});

/** Returns the length of that night. It is an hour shorter or longer if the clock changed. */
function minutesAsleep(day: string, hourAwake: number): number {
  // Waking at 5 gives 23:00 to 05:00, which is 360 minutes, or 300 if the clock was put forward in
  // that night. The hour must have one digit, because nightBefore puts a zero before it.
  const { from, to } = nightBefore(day, hourAwake);
  return (to.getTime() - from.getTime()) / 60_000;
}

/**
 * Accepts the short form, with totals and waking hours by day, or an object that already has lists
 * of readings by kind. The latter is returned as it is, and so is an empty object, which then has
 * no readings of any kind.
 */
function toReadings(source: Source | object) {
  if (!('steps' in source) || Array.isArray(source.steps)) return source;
  const { steps, hourAwake } = source as Source;
  const at = (day: string, time: string) => parseTime(`${day} ${time}`);
  // The reading ends at 23:59, so its end still belongs to the day that it counts for. Ending at
  // midnight would put it on the next day, because readings are selected by their end.
  const stepReadings = Object.entries(steps).map(([day, value]) => ({
    from: at(day, '00:00:00'),
    to: at(day, '23:59:00'),
    value,
  }));
  const sleepReadings = Object.entries(hourAwake).map(([day, hour]) => ({
    ...nightBefore(day, hour),
    stage: 'core' as const,
  }));
  // The names of the lists are the kinds that the import asks for.
  return { steps: stepReadings, sleep: sleepReadings };
}

/** Creates the import of a phone that reads from `source`. */
function createImport(
  phone: Phone,
  planId: number,
  source: () => Source | object,
  kinds: readonly HealthKind[] = ['steps', 'sleep'],
  {
    userId = () => 7,
    from: sourceName = 'apple',
    firstDay = days[0],
    plan = () => planId,
    importState = { here: Object.fromEntries(kinds.map((kind) => [`${sourceName} ${kind}`, { firstDay }])) },
    prepare,
    inPounds = false,
  }: {
    /**
     * Asked again whenever the import reads its state, so a test can sign the user out in the
     * middle of a run. The empty text means that nobody is signed in.
     */
    userId?: () => number | '';
    /**
     * Decides which service counts as connected, and begins the keys under which progress is kept,
     * such as "apple steps".
     */
    from?: 'apple' | 'fitbit';
    /**
     * Matters only without `importState`, as it is just used to build the default one.
     */
    firstDay?: string;
    /**
     * Also asked at each look at the state, so the user can choose another plan between two runs.
     */
    plan?: () => number;
    /**
     * The import replaces `here` in this object. Tests that pass the same object to a second
     * import let it continue from there; without it, each import starts with a fresh note of the
     * first day for every kind.
     */
    importState?: { here: ImportedKinds };
    prepare?: () => Promise<void>;
    /**
     * Switches both units at once: pounds go with Fahrenheit, kilograms with Celsius.
     */
    inPounds?: boolean;
  } = {},
): HealthImport {
  const fields = initialSettings();
  // Turns every kind on, then sets the list of workouts, which is stored as JSON. Golf is turned
  // off and Running on. Bicycling is not listed, and the tests expect that it is imported
  // nevertheless.
  const toggle: typeof fields.toggle = Object.assign({}, fields.toggle, {
    ...Object.fromEntries(Object.keys(fields.toggle).map((key) => [key, true])),
    workoutArray: JSON.stringify([
      { name: 'Golf', toggle: false },
      { name: 'Running', toggle: true },
    ]),
  });
  const scope = 'SLEEP WEIGHT ACTIVITY HEARTRATE';
  const fitbit_token = { scope, access_token: 'a', refresh_token: 'r', user_id: 'BAND01' };
  // These keys are set to true below. The token's key begins with the same word, so the token has
  // to be set after them, or true would replace it.
  const switches = Object.keys(fields).filter((key) => key.startsWith('fitbit'));
  // Exactly one of the two services is connected, depending on the source's name.
  const connected = { isAppleHealthActive: sourceName === 'apple', isFitbitActive: sourceName === 'fitbit' };
  // Calls `source` at each read, so later changes of a test's variables take effect without a new
  // import. A reading is selected by its end, with both limits included: a night that began before
  // `from` counts if it ended within the range.
  const readings = (kind: HealthKind, from: Date, to: Date) =>
    ((toReadings(source()) as any)[kind] ?? []).filter(
      (reading: { to: Date }) => reading.to >= from && reading.to <= to,
    );
  // The import gets everything from outside as functions, so no test needs a real health store or
  // band. State, readings and progress come from the variables of the test, while the records are
  // those of the phone's journal.
  return new HealthImport({
    state: () => ({
      health: {
        ...fields,
        ...Object.fromEntries(switches.map((key) => [key, true])),
        fitbit_token,
        toggle,
        ...connected,
        isConnected: true,
        healthHere: importState.here,
      },
      planId: plan(),
      userId: userId(),
      weightUnit: inPounds ? 'lbs' : 'kg',
      isCelsius: !inPounds,
    }),
    records: phone.journal,
    prepare,
    read: async (_, kind, from, to) => readings(kind, from, to),
    // Averages are computed from the same selection as the single readings, so the two can't
    // contradict each other.
    averages: async (_, kind, from, to) => averagesOf(readings(kind, from, to)),
    // Imported changes enter the journal in the same way as the changes that the tests make by
    // hand.
    change: (recipe) => phone.journal.change('local', recipe),
    saveImportedKind: async (of, kind, now) =>
      void (importState.here = { ...importState.here, [`${of} ${kind}`]: now }),
  });
}

/**
 * Steps are stored as an activity with this name, whether they were imported or typed.
 */
const walksIn = (log: LogEntry) => log.exercise_data.filter(({ exercise }) => exercise === 'Walking');
/**
 * Adds up every walk of the day, in whichever log it is. Steps that were imported twice would show
 * as too high a number.
 */
const stepsOn = (phone: Phone, day: string): number =>
  phone
    .logs()
    .filter(({ date_time }) => dayOf(date_time) === day)
    .flatMap(walksIn)
    .reduce((sum, { quantity }) => sum + Number(quantity), 0);
/**
 * Returns a list and not a sum, so that a night that was stored twice shows up as a second
 * element.
 */
const nightsOn = (phone: Phone, day: string): number[] =>
  phone
    .logs()
    .filter(({ sleep_data, date_time }) => sleep_data.value > 0 && dayOf(date_time) === day)
    .map(({ sleep_data }) => sleep_data.value);

/**
 * Describes the day's entries as the history shows them. Kinds without a `read` function are left
 * out, and so are entries for which it returns no description.
 */
const historyOn = (
  phone: Phone,
  day: string,
  units = { isCelsius: true, weight: 'kg' },
): EntryDescription[] =>
  phone
    .logs()
    .filter(({ date_time }) => dayOf(date_time) === day)
    .flatMap((log) =>
      Object.values(historyKinds).flatMap((kind) =>
        'read' in kind ? kind.read(log, units).flatMap((description) => description ?? []) : [],
      ),
    );

/**
 * Has a key for each of the four days, with 0 steps or an empty list where nothing was imported. A
 * comparison thus also notices entries on days that should have none.
 */
const readImported = (phone: Phone) => ({
  steps: Object.fromEntries(days.map((day) => [day, stepsOn(phone, day)])),
  nights: Object.fromEntries(days.map((day) => [day, nightsOn(phone, day)])),
});

async function syncAll(phones: Phone[]): Promise<void> {
  // Goes through the phones twice. In the first round, an earlier phone can't receive what a later
  // one has yet to send; it gets that in the second. The order of the list decides whose changes
  // reach the server first.
  for (const phone of [...phones, ...phones]) {
    // Removes faults that a test has left behind and reconnects the phone, as the changes could
    // not be exchanged otherwise.
    phone.networkFaults = [];
    phone.isConnected = true;
    expect(await phone.sync.sendAndRefresh()).toBe('done');
  }
}

beforeEach(() => {
  // Gives the phone's own health store the name that createImport uses for its default source.
  jest.spyOn(health, 'store', 'get').mockReturnValue('apple');
  outsideServices.fitbit.address = 'https://band.example';
});

/**
 * Importing is listed twice, so that it is drawn twice as often as any other action.
 */
const actionKinds = [
  'import',
  'import',
  'send',
  'lose answer',
  'restart',
  'walk',
  'sleep on',
  'log by hand',
] as const;
/**
 * The numbers select a phone and a day by index. `much` is used in hundreds of steps, and only by
 * the two actions that add steps; the others ignore it.
 */
const anyAction = fc.record({
  do: fc.constantFrom(...actionKinds),
  phone: fc.integer({ min: 0, max: 1 }),
  day: fc.integer({ min: 0, max: 3 }),
  much: fc.integer({ min: 1, max: 3 }),
});

// Whatever the order of imports, lost answers, restarts and manual entries, both phones must end
// with the source's numbers. Steps typed by hand count as part of the day's total: with 5000 steps
// at the source and 300 typed, the day still shows 5000. An import therefore has to store only the
// difference.
test('ends with the source’s values after random imports on two phones', async () => {
  await fc.assert(
    fc.asyncProperty(fc.array(anyAction, { maxLength: 14 }), async (actions) => {
      const { phones, planId } = await createPhonesWithPlan(2);
      // Each run starts with new phones and the same source, as a failing sequence could not be
      // repeated if it depended on earlier runs.
      const source: Source = {
        steps: Object.fromEntries(days.map((day) => [day, 5000])),
        hourAwake: Object.fromEntries(days.map((day) => [day, 5])),
      };
      const imports = phones.map((phone) => createImport(phone, planId, () => source));
      for (const step of actions) {
        const phone = phones[step.phone];
        if (step.do === 'import') expect(await imports[step.phone].start()).toBe(true);
        else if (step.do === 'send') await phone.sync.sendAndRefresh();
        else if (step.do === 'restart') await phone.start();
        else if (step.do === 'lose answer') {
          // The fault is set just before the request that it should hit.
          phone.networkFaults = ['answer lost'];
          await phone.sync.sendAndRefresh();
        } else if (step.do === 'walk') source.steps[days[step.day]] += step.much * 100;
        else if (step.do === 'sleep on')
          source.hourAwake[days[step.day]] = Math.min(9, source.hourAwake[days[step.day]] + 1);
        else {
          // Typed walks are logged at one fixed time of day, so several of them can fall on the
          // same moment.
          const time = `${days[step.day]} 18:00:00`;
          const entry = { exercise: 'Walking', quantity: step.much * 100, distance_unit: 'steps' };
          await phone.journal.change('local', (tx) => {
            addLog(tx, { kind: 'activity', entry, planId, time }, new Date());
          });
        }
      }
      // Brings both phones to the same state first. Then one after the other imports once more and
      // shares the result, because the source may have changed since their last import.
      await syncAll(phones);
      for (const healthImport of imports) {
        expect(await healthImport.start()).toBe(true);
        await syncAll(phones);
      }
      // Expects a list with a single night for each day, so a night that both phones imported must
      // have been merged. Waking at 5 gives [360], unless the clock changed.
      const nights = Object.fromEntries(
        Object.entries(source.hourAwake).map(([day, hour]) => [day, [minutesAsleep(day, hour)]]),
      );
      for (const phone of phones) {
        expect(readImported(phone)).toEqual({ steps: source.steps, nights });
        // Both phones may have added the activity on their own, and typed walks may have added it,
        // too. The plan must still contain it once.
        const [plan] = phone.journal.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)!.stacks!;
        expect(plan.activities!.map(({ type_name }) => type_name)).toEqual(['Walking']);
      }
    }),
    { numRuns: 30 },
  );
}, 120_000);

// Both phones import the same readings while offline, so each has its own copies. Only the first
// phone's copies are then edited. As the second one sends its untouched copies first, the edits
// must win over entries that the server already has.
test('keeps corrected and deleted readings on both phones, also if they were never sent', async () => {
  const { phones, planId } = await createPhonesWithPlan(2);
  const [first, second] = phones;
  const source: Source = { steps: { [days[1]]: 5000, [days[2]]: 6000 }, hourAwake: { [days[1]]: 7 } };
  const imports = phones.map((phone) => createImport(phone, planId, () => source));
  // Keeps the imported entries on the phones until syncAll connects them again.
  for (const phone of phones) phone.isConnected = false;
  for (const healthImport of imports) await healthImport.start();
  // Searches the logs anew at each call.
  const findWalk = (day: string) =>
    first.logs().find((log) => dayOf(log.date_time) === day && walksIn(log).length > 0)!;
  await first.journal.change('local', (tx) => {
    const isIt = () => true;
    removeEntries(tx, findWalk(days[1]).log_id, 'activity', isIt);
    updateLog(tx, findWalk(days[2]).log_id, (log) => ({
      ...log,
      exercise_data: log.exercise_data.map((walk) => ({ ...walk, quantity: 4000 })),
    }));
    removeEntries(tx, first.logs().find(({ sleep_data }) => sleep_data.value > 0)!.log_id, 'sleep', isIt);
  });
  // The other phone sends its logs first.
  await syncAll([second, first]);
  for (const healthImport of imports) await healthImport.start();
  await syncAll(phones);
  // The first walk was deleted, the second one corrected from 6000 to 4000, and the night deleted.
  // None of this may come back, although the source still reports the old values.
  const expectedReadings = { steps: { [days[1]]: 0, [days[2]]: 4000 }, nights: { [days[1]]: [] } };
  for (const phone of phones) expect(readImported(phone)).toMatchObject(expectedReadings);
  // Later steps are added to the corrected number.
  source.steps[days[2]] += 500;
  for (const healthImport of imports) await healthImport.start();
  await syncAll(phones);
  // The source rose from 6000 to 6500. Only these 500 new steps join the corrected 4000; taking
  // over the source's total would undo the correction.
  for (const phone of phones) expect(stepsOn(phone, days[2])).toBe(4500);
});

test('creates one entry for each reading, of its kind', async () => {
  const { phones, planId } = await createPhonesWithPlan(1);
  const [phone] = phones;
  const day = days[1];
  // Creates a reading of a single moment. Callers that need a span replace its end.
  const at = (time: string, fields: object) => {
    const moment = parseTime(`${day} ${time}`);
    return { from: moment, to: moment, ...fields };
  };
  // Creates the total of a whole day, as a list with one reading.
  const whole = (value: number) => [{ ...at('00:00:00', { value }), to: parseTime(`${day} 23:59:00`) }];
  const readings = {
    steps: whole(6240),
    swimming: whole(800.4),
    cycling: whole(5200),
    standing: whole(95),
    water: [at('09:00:00', { value: 250 }), at('15:00:00', { value: 300 })],
    heartRate: [at('09:00:00', { value: 60 }), at('15:00:00', { value: 71 })],
    restingHeartRate: [at('09:00:00', { value: 58 })],
    heartRateVariability: [at('09:00:00', { value: 43.4 })],
    oxygen: [at('09:00:00', { value: 97 })],
    breathing: [at('09:00:00', { value: 14 })],
    weight: [at('07:00:10', { value: 72.44 }), at('19:00:00', { value: 73 })],
    height: [at('07:01:00', { value: 176.2 })],
    bodyFat: [at('07:02:00', { value: 21.3 })],
    temperature: [at('07:03:00', { value: 36.64 })],
    bloodPressure: [
      at('07:04:00', { systolic: 120.6, diastolic: 79.7 }),
      at('19:04:00', { systolic: 121, diastolic: 80 }),
    ],
    mindfulness: [{ ...at('06:30:00', { value: 10 }), to: parseTime(`${day} 06:40:00`) }],
    workouts: [
      { ...at('18:00:00', { name: 'Running', distance: 6100, calories: 410 }) },
      { ...at('20:00:00', { name: 'Running', distance: 3000, calories: 0 }) },
      { ...at('10:00:00', { name: 'Bicycling', distance: 2000, calories: 0 }) },
      { ...at('12:00:00', { name: 'Golf', distance: 0, calories: 0 }) },
    ],
  };
  // A ride of 1500 m that the user logs before the import. It has to be subtracted from the day's
  // cycling distance.
  const entry = { exercise: 'Bicycling', quantity: 1.5, distance_unit: 'km' };
  await phone.journal.change('local', (tx) => {
    addLog(tx, { kind: 'activity', entry, planId, time: `${day} 08:00:00` }, new Date());
  });
  const health = createImport(phone, planId, () => readings, Object.keys(readings) as HealthKind[]);
  // Turns each entry into one line of text. Entries without a time of day, such as totals and
  // averages, begin with "day". Parts that are empty are dropped, and sorting makes the order of
  // the logs irrelevant.
  const describeDay = () =>
    historyOn(phone, day)
      .map(({ name, value, time, details }) =>
        [
          time.slice(11, 16) || 'day',
          name,
          value,
          ...(details ?? []).map((detail) => detail.value ?? detail.text),
        ]
          .filter(Boolean)
          .join(' '),
      )
      .sort();
  expect(await health.start()).toBe(true);
  // Single measurements and workouts keep their time, totals and averages belong to the day. Water
  // is added up: 250 + 300 = 550. Heart rate is averaged: (60 + 71) / 2 = 65.5, shown as 66.
  // Cycling leaves out the known rides: 5200 - 1500 typed - 2000 recorded = 1700 m. Golf is
  // missing because its switch is off.
  const expected = [
    '06:30 Mindfulness',
    '07:00 72.4 kg',
    '07:01 Height 176 cm',
    '07:02 Body Fat 21%',
    '07:03 Body Temperature 36.6 °C',
    '07:04 121/80 mmHg',
    '08:00 Bicycling 1.5 km',
    '10:00 Bicycling 2 km',
    '18:00 Running 410 kcal 6.1 km',
    '19:00 73 kg',
    '19:04 121/80 mmHg',
    '20:00 Running 3 km',
    'day Bicycling 1.7 km',
    'day Heart Rate 66 bpm',
    'day Heart Rate Variability 43 ms',
    'day Oxygen Saturation 97%',
    'day Respiratory Rate 14 RPM',
    'day Resting Heart Rate 58 bpm',
    'day Standing Time 95 min',
    'day Swimming 800 m',
    'day Walking 6240 steps',
    'day Water 550 ml',
  ];
  expect(describeDay()).toEqual(expected);
  await syncAll(phones);
  // The same readings come again after the sync and must not add or change anything.
  expect(await health.start()).toBe(true);
  await syncAll(phones);
  expect(describeDay()).toEqual(expected);
  const activities = itemsOf(phone.journal, 'activity', planId).map(({ type_name }) => type_name);
  // The plan gets one item for each activity, although there are two runs and several rides.
  expect(activities.sort()).toEqual(['Bicycling', 'Running', 'Standing Time', 'Swimming', 'Walking']);
  // Imported items are marked as added by logging, so they are not shared with the plan.
  const items = (['activity', 'therapy', 'measurement'] as const)
    .flatMap((kind): ItemRow[] => itemsOf(phone.journal, kind, planId))
    .filter((item) => !isVital({ name: String(item.name) }));
  expect(items.filter(({ from_log }) => Number(from_log) !== 1)).toEqual([]);
  // Imported readings do not count as entries of the user.
  expect(phone.logs().filter(isWrittenByUser)).toMatchObject([{ exercise_data: [entry] }]);
});

// The values are converted and then rounded: 72.44 kg are 159.7 lbs, 178 cm are 70.1 in, 250 ml
// are 8.45 and thus 8 fl oz, and 36.64 °C are 97.95 and thus 98 °F. The expected list is in the
// order of text, not of numbers.
test('converts readings to the user’s units', async () => {
  const { phones, planId } = await createPhonesWithPlan(1);
  const day = days[1];
  const at = parseTime(`${day} 07:00:00`);
  const once = (value: number) => [{ from: at, to: at, value }];
  const readings = { water: once(250), weight: once(72.44), height: once(178), temperature: once(36.64) };
  const health = createImport(phones[0], planId, () => readings, Object.keys(readings) as HealthKind[], {
    inPounds: true,
  });
  await health.start();
  const descriptions = historyOn(phones[0], day, { isCelsius: false, weight: 'lbs' });
  expect(descriptions.map(({ value }) => value).sort()).toEqual(['159.7 lbs', '70.1 in', '8 fl oz', '98 °F']);
});

test('imports into another plan once the user has chosen it, although it has no such item', async () => {
  const { phones, planId } = await createPhonesWithPlan(1);
  const [phone] = phones;
  const readings = { height: [] as object[] };
  const measure = (day: string, value: number) => {
    const at = parseTime(`${day} 07:00:00`);
    readings.height.push({ from: at, to: at, value });
  };
  // The import reads this variable through the `plan` function, so the same import continues with
  // the other plan.
  let chosen = planId;
  const health = createImport(phone, planId, () => readings, ['height'], { plan: () => chosen });
  measure(days[1], 176);
  expect(await health.start()).toBe(true);
  chosen = await addPlan(phone, 'Another plan');
  measure(days[2], 175);
  expect(await health.start()).toBe(true);
  // The older entry stays with the plan in which it was made; just the new one goes to the chosen
  // plan. `measuredIn` is declared further down, which works because tests run after the whole
  // file has been loaded.
  expect(phone.logs().flatMap(measuredIn.read)).toMatchObject([
    { value: '175', stack_id: chosen },
    { value: '176', stack_id: planId },
  ]);
});

// Switching a kind on creates a new note about its import. That note, and not the mere presence of
// new readings, must decide whether an item that the user removed may return.
test('does not add a deleted item to the plan again until its kind is switched on again', async () => {
  const { phones, planId } = await createPhonesWithPlan(1);
  const [phone] = phones;
  const [from, to] = [parseTime(`${today} 00:00:00`), parseTime(`${today} 00:05:00`)];
  const readings = { heartRate: [{ from, to, value: 60 }], steps: [{ from, to, value: 500 }] };
  const kinds = ['heartRate', 'steps'] as const;
  const importState: { here: ImportedKinds } = { here: {} };
  // Does what the switches in the settings do: it derives a new note from the former one, if there
  // is any, with today as the date and the current time. The notes of both kinds are replaced
  // together.
  const switchOn = () => {
    const notes = kinds.map((kind) => {
      const key = `apple ${kind}` as const;
      return [key, createImportedKind(importState.here[key], today, timeText())];
    });
    importState.here = Object.fromEntries(notes);
  };
  const health = createImport(phone, planId, () => readings, kinds, { importState });
  const bringIn = async () => {
    expect(await health.start()).toBe(true);
    await syncAll(phones);
  };
  // Looks just at the two items that this test is about, as the plan may contain others.
  const items = () =>
    (['measurement', 'activity'] as const).flatMap((kind) =>
      itemsOf(phone.journal, kind, planId)
        .map((item) => recordName(item))
        .filter((name) => ['Heart Rate', 'Walking'].includes(name)),
    );
  switchOn();
  await bringIn();
  expect(items()).toEqual(['Heart Rate', 'Walking']);

  // Removes the items themselves, not merely their logged values.
  await phone.journal.change('local', (tx) => {
    for (const kind of ['measurement', 'activity'] as const)
      for (const item of itemsOf(tx, kind, planId))
        if (['Heart Rate', 'Walking'].includes(recordName(item))) removeItem(tx, kind, item);
  });
  await syncAll(phones);
  await bringIn();
  expect(items()).toEqual([]);
  // A kind whose item was deleted must not be reported as having brought in data, either.
  expect(health.daysFound.get('heartRate')).toBeUndefined();

  switchOn();
  await bringIn();
  await syncAll(phones);
  expect(items()).toEqual(['Heart Rate', 'Walking']);
});

// The second phone has no note about earlier imports and can only judge by the journal that it
// received. The band's last night there is the one of days[1].
test('continues where the journal ends on a new phone, and reports denied access', async () => {
  const { phones, planId } = await createPhonesWithPlan(2);
  const [phone, other] = phones;
  const sleepSource = { steps: {}, hourAwake: { [days[1]]: 7 } as Record<string, number> };
  await createImport(phone, planId, () => sleepSource, ['sleep'], { from: 'fitbit' }).start();
  await syncAll([phone, other]);
  // Adds a night before the known one and two after it.
  Object.assign(sleepSource.hourAwake, { [days[0]]: 6, [days[2]]: 6, [days[3]]: 6 });
  const importState: { here: ImportedKinds } = { here: {} };
  const laterImport = createImport(other, planId, () => sleepSource, ['sleep'], {
    from: 'fitbit',
    importState,
  });
  await laterImport.start();
  // The two later nights are imported. The night of days[0] lies before the known one, so the
  // import does not go back to it.
  expect(days.map((day) => nightsOn(other, day).length)).toEqual([0, 1, 1, 1]);

  // Fails when the readings are requested, just as a health store does whose access the user has
  // denied.
  const denyAccess = () => {
    throw new HealthAccessDenied();
  };
  const deniedImport = createImport(other, planId, denyAccess, ['weight']);
  // Denied access is an answer and not a failure: the run succeeds, and the kind is listed as
  // refused instead of failed.
  expect([await deniedImport.start(), [...deniedImport.refused], [...deniedImport.failed]]).toEqual([
    true,
    ['weight'],
    [],
  ]);
});

test('fails if the plan can’t be loaded, and works at the next try', async () => {
  const { phones, planId } = await createPhonesWithPlan(1);
  // Fails at the first call and works from the second one on.
  const prepare = jest
    .fn()
    .mockRejectedValueOnce(new Error('The storage is full'))
    .mockResolvedValue(undefined);
  const health = createImport(phones[0], planId, () => ({}), ['steps'], { prepare });
  expect(await health.start()).toBe(false);
  // After a failure, the import must not count as running, or the next try could not begin.
  expect(health.isRunning).toBe(false);
  expect([...health.failed]).toContain('steps');
  expect(await health.start()).toBe(true);
});

test('writes nothing if the user signs out during an import', async () => {
  const { phones, planId } = await createPhonesWithPlan(1);
  const [phone] = phones;
  let userId: number | '' = 7;
  // Runs when the import requests readings, so the user disappears after the run has begun. It
  // returns no readings.
  const signOut = () => {
    userId = '';
    return {};
  };
  const health = createImport(phone, planId, signOut, ['steps'], { userId: () => userId });
  // The queue holds the changes that wait to be sent. Its length must not grow, as nothing may be
  // written for a user who has left.
  const before = phone.journal.queue.length;
  expect(await health.start()).toBe(false);
  expect(phone.journal.queue).toHaveLength(before);
});

test('keeps local times of readings and totals of past days after a flight', async () => {
  const { phones, planId } = await createPhonesWithPlan(1);
  const [phone] = phones;
  // Uses the second and third of the four days; the flight lies between the two imports.
  const [, before, landed] = days;
  // Replaces just the name of the zone that the phone reports. Dates are still calculated in the
  // zone of the test process.
  const clocks = jest.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions');
  const setPhoneZone = (timeZone: string) =>
    clocks.mockReturnValue({ timeZone } as Intl.ResolvedDateTimeFormatOptions);
  const steps = { [before]: 5000, [landed]: 100 };
  // 7 AM where it was measured, in any time zone of the phone.
  const at = new Date(`${before}T07:00:00-05:00`);
  // The weight carries its own offset, 300 minutes behind UTC, which matches the -05:00 of its
  // moment. The steps have no offset.
  const readings = () => ({
    weight: [{ from: at, to: at, value: 70, zone: -300 }],
    steps: Object.entries(steps).map(([day, value]) => {
      const from = parseTime(`${day} 00:00:00`);
      return { from, to: from, value };
    }),
  });
  const health = createImport(phone, planId, readings, ['weight', 'steps']);
  setPhoneZone('America/New_York');
  expect(await health.start()).toBe(true);
  // Finds the imported log that contains no activity, which is the one with the weight.
  const weight = phone
    .logs()
    .find(({ cache_log_id, exercise_data }) => cache_log_id && exercise_data.length === 0);
  expect(weight?.date_time).toBe(`${before} 07:00:00`);

  // In the new time zone, that evening belongs to another day.
  setPhoneZone('Europe/Berlin');
  // The source now reports 5900 for a past day, because the new zone cuts the days differently. It
  // also has a first total for today.
  Object.assign(steps, { [before]: 5900, [today]: 3000 });
  expect(await health.start()).toBe(true);
  // The past day keeps its 5000, as the additional 900 may be steps that already count for another
  // day. Today's steps are imported as usual.
  expect([before, today].map((day) => stepsOn(phone, day))).toEqual([5000, 3000]);
  clocks.mockRestore();
});

describe('on the day of a long flight', () => {
  // The fixed offset makes each time an exact moment, whatever zone the test has set for the
  // phone.
  const inBerlin = (time: string) => new Date(`2026-03-${time}:00+01:00`);
  beforeAll(() => {
    // These timers stay real, so that awaited work goes on while the date is set by the test.
    const others = ['setTimeout', 'setImmediate', 'setInterval', 'nextTick', 'queueMicrotask'] as const;
    jest.useFakeTimers({ doNotFake: [...others, 'performance', 'hrtime'] });
  });
  afterAll(() => {
    jest.useRealTimers();
    // Restores the zone for the tests that follow, since setting it affects the whole process.
    setTimeZone(initialTimeZone);
  });

  type Amounts = [time: string, amount: number][];
  // Moments in Berlin time with the amount measured then. Some lie near midnight there, so that
  // they fall on different days depending on the phone's zone.
  const steps: Amounts = [
    ['09T20:00', 4000],
    ['10T10:00', 3000],
    ['10T22:30', 200],
    ['11T12:00', 1000],
    ['12T03:00', 700],
    ['12T21:00', 5000],
    ['14T09:00', 600],
  ];
  const water: Amounts = [
    ['09T20:00', 500],
    ['10T02:00', 250],
    ['10T10:00', 300],
    ['11T12:00', 200],
    ['14T09:00', 100],
  ];
  // Hides amounts that lie after the set date, as a real source could not know them yet.
  const measuredSoFar = (amounts: Amounts) => amounts.filter(([time]) => inBerlin(time) <= new Date());
  const sum = (amounts: readonly unknown[]) =>
    amounts.reduce((all: number, amount) => all + Number(amount), 0);
  const sumSoFar = (amounts: Amounts) => sum(measuredSoFar(amounts).map(([, amount]) => amount));
  /** These readings have no time zone, so days are cut by the phone's current one. */
  const createReadingsSoFar = (amounts: Amounts) =>
    measuredSoFar(amounts).map(([time, value]) => ({ from: inBerlin(time), to: inBerlin(time), value }));

  test.each([
    ['Europe/Berlin', 'Asia/Tokyo', '10T12:00'],
    ['Europe/Berlin', 'Asia/Tokyo', '10T23:00'],
    ['Europe/Berlin', 'America/New_York', '10T12:00'],
    ['Europe/Berlin', 'America/New_York', '10T23:00'],
    // Crosses the date line: the same day begins again.
    ['Pacific/Auckland', 'Pacific/Honolulu', '10T23:00'],
  ])(
    'keeps earlier values and counts nothing twice from %s to %s, last read at %s',
    async (from, to, last) => {
      setTimeZone(from);
      // The import must see a consistent place and time, so both are set before the phone is
      // created.
      jest.setSystemTime(inBerlin(last));
      const { phones, planId } = await createPhonesWithPlan(1);
      const readings = () => ({ steps: createReadingsSoFar(steps), water: createReadingsSoFar(water) });
      const options = { firstDay: '2026-03-09' };
      const health = createImport(phones[0], planId, readings, ['steps', 'water'], options);
      const waterOn = (day: string) =>
        sum(
          phones[0]
            .logs()
            .filter(({ date_time }) => dayOf(date_time) === day)
            .flatMap(({ fluids_data }) => fluids_data.map(({ dose_quant }) => dose_quant)),
        );
      await health.start();
      // The day of the flight by the clock of the departure zone. The later checks are relative to
      // it.
      const flown = dayText();
      // Begins two days before the flight, so index 2 is the flight day itself. The range is wide
      // enough to contain all the amounts in any of the zones.
      const week = [-2, -1, 0, 1, 2, 3, 4].map((count) => addDays(flown, count));
      const before = week.map((day) => [stepsOn(phones[0], day), waterOn(day)]);

      // Four imports at the destination, then two after the return. Flying back shifts the limits
      // of the days a second time.
      const there = ['11T03:00', '11T14:00', '11T20:00', '12T06:00'].map((time) => [to, time]);
      for (const [place, now] of [...there, [from, '12T22:00'], [from, '14T10:00']]) {
        setTimeZone(place);
        jest.setSystemTime(inBerlin(now));
        expect(await health.start()).toBe(true);
        const after = week.map((day) => [stepsOn(phones[0], day), waterOn(day)]);
        // Days before the flight must stay exactly as they were.
        expect(after.slice(0, 2)).toEqual(before.slice(0, 2));
        // The flight day may still grow, as more is measured on it, but it must not lose anything.
        expect(after[2][0]).toBeGreaterThanOrEqual(before[2][0]);
        expect(after[2][1]).toBeGreaterThanOrEqual(before[2][1]);
        const sums = [0, 1].map((which) => sum(after.map((day) => day[which])));
        // However the days are cut, the week must contain each amount once. At 12T06:00, that is
        // 4000 + 3000 + 200 + 1000 + 700 = 8900 steps and 500 + 250 + 300 + 200 = 1250 ml. The
        // date is compared as well, so that a failure shows at which import it happened.
        expect([now, ...sums]).toEqual([now, sumSoFar(steps), sumSoFar(water)]);
      }
    },
  );
});

/** The day after the end of summer time in many countries. */
const endOfSummerTime = '2026-11-01';

/** Creates the readings that phone and band both have, and a nap and a weight that only one of them has. */
function createReadings(source: 'apple' | 'fitbit', zone?: number) {
  // A time without a date belongs to the day defined above. With zone 540, the phone's 07:10
  // becomes 22:10 UTC on the evening before, while the band's times are always read as local ones.
  const at = (time: string): Date => {
    const [day, clock] = time.includes(' ') ? time.split(' ') : [endOfSummerTime, time];
    // Readings with a time zone are exact moments.
    return zone === undefined || source === 'fitbit'
      ? parseTime(`${day} ${clock}`)
      : new Date(Date.parse(`${day}T${clock}Z`) - zone * 60_000);
  };
  // Only the phone's readings carry a zone, and only if the test sets one.
  const span = (from: string, to: string, fields: object) => ({
    from: at(from),
    to: at(to),
    ...fields,
    ...(source === 'apple' && zone !== undefined && { zone }),
  });
  const isPhone = source === 'apple';
  const evening = addDays(endOfSummerTime, -1);
  // Both sources recorded the same night with slightly different limits. It has to be recognized
  // as one night nevertheless.
  const night = isPhone ? [`${evening} 23:05:00`, '07:10:00'] : [`${evening} 22:50:00`, '07:00:00'];
  // The naps do not overlap, so they are different ones and both have to remain.
  const nap = isPhone ? ['19:00:00', '19:40:00'] : ['14:30:00', '16:00:00'];
  const weightAt = (time: string, value: number) => span(time, time, { value });
  // Three weights are the same in both sources; the fourth is 75 at the phone and 76 at the band,
  // at different times. Total steps and heart rate differ slightly, as two devices seldom agree.
  return {
    sleep: [night, nap].map(([from, to]) => span(from, to, { stage: 'core' })),
    weight: [
      ...[weightAt('07:00:10', 72.4), weightAt('12:00:00', 73), weightAt('20:00:00', 74)],
      weightAt(isPhone ? '21:00:00' : '05:00:00', isPhone ? 75 : 76),
    ],
    steps: [{ ...span('00:00:00', '00:00:00', {}), value: isPhone ? 6000 : 6500 }],
    heartRate: [{ ...span('05:00:00', '05:00:00', {}), value: isPhone ? 60 : 62 }],
  };
}

/**
 * Reads the measurements of a log, and writes a changed list back into a copy of it.
 */
const measuredIn = stepAccessOf('measurement');
/**
 * Set only in the processes that the last test of this file starts.
 */
const clockZone = process.env.IMPORT_ZONE;

// The last test selects this group by the beginning of its name, so both have to be changed
// together.
describe(`another source, in ${clockZone ?? 'the zone of this machine'}`, () => {
  beforeAll(() => {
    const others = ['setTimeout', 'setImmediate', 'setInterval', 'nextTick', 'queueMicrotask'] as const;
    const clears = ['clearTimeout', 'clearImmediate', 'clearInterval', 'performance', 'hrtime'] as const;
    // Fixes the date two days after the end of summer time, so that the readings lie in the recent
    // past.
    jest.useFakeTimers({ now: parseTime('2026-11-03 12:00:00'), doNotFake: [...others, ...clears] });
  });
  afterAll(() => void jest.useRealTimers());

  const [phone, band] = ['apple', 'fitbit'] as const;
  test.each([
    { name: 'by the band', first: phone, then: band },
    { name: 'by the phone', first: band, then: phone },
    { name: 'by the band after a flight from Tokyo', first: phone, then: band, zone: 540 },
    { name: 'by the phone after a flight from Tokyo', first: band, then: phone, zone: 540 },
    { name: 'by the band after a flight from Denver', first: phone, then: band, zone: -420 },
  ])(
    'keeps deleted and corrected readings when a kind is taken over $name',
    async ({ first, then: second, zone }) => {
      // The corrections are made on the first phone. The second learns of them by syncing alone.
      const { phones, planId } = await createPhonesWithPlan(2);
      const kinds = ['steps', 'sleep', 'weight', 'heartRate'] as const;
      // Creates a new import each time, without notes of an earlier one. It must recognize known
      // readings by what the journal contains.
      const importFrom = async (phone: Phone, source: 'apple' | 'fitbit') => {
        const options = { from: source, firstDay: addDays(endOfSummerTime, -1) };
        expect(
          await createImport(phone, planId, () => createReadings(source, zone), kinds, options).start(),
        ).toBe(true);
      };
      const [firstPhone] = phones;
      await importFrom(firstPhone, first);
      await syncAll(phones);

      const isIt = () => true;
      // Returns the id of the first log with a matching entry of this kind, and fails the test if
      // there is none.
      const logWith = (kind: TrackerKind, isWanted: (entry: any) => boolean) =>
        firstPhone.logs().find((log) => stepAccessOf(kind).read(log).some(isWanted))!.log_id;
      // Compares numbers, since an entry may hold its value as text.
      const weight = (value: number) => logWith('measurement', (entry) => Number(entry.value) === value);
      await firstPhone.journal.change('local', (tx) => {
        // Deletes the night, whichever source it came from: the phone's ends at 07:10, the band's
        // at 07:00. The naps end at other hours.
        removeEntries(
          tx,
          logWith('sleep', ({ end_time }) => end_time.includes(' 07:')),
          'sleep',
          isIt,
        );
        // Correct, delete and move one weight each.
        const correct = (id: number, fields: object, time?: string) =>
          updateLog(tx, id, (log) => ({
            ...measuredIn.write(
              log,
              measuredIn.read(log).map((entry: object) => ({ ...entry, ...fields })),
            ),
            ...(time && { date_time: time }),
          }));
        correct(weight(72.4), { value: 70 });
        updateLog(tx, weight(73), (log) => measuredIn.write(log, []));
        // Moves the last weight from 20:00 to 18:15, but keeps its value. This is done just in the
        // cases without a time zone.
        if (zone === undefined) {
          const start_time = `${endOfSummerTime} 18:15:00`;
          correct(weight(74), { start_time }, start_time);
        }
        // The average depends on the first source: 60 from the phone, 62 from the band.
        correct(weight(first === phone ? 60 : 62), { value: 55 });
        updateLog(tx, logWith('activity', isIt), (log) => ({
          ...log,
          exercise_data: log.exercise_data.map((walk) => ({ ...walk, quantity: 4000 })),
        }));
      });
      await syncAll(phones);

      // Lists what the user would see, in a form that is independent of the source and of the
      // order of the logs.
      const describePhone = (phone: Phone) =>
        phone
          .logs()
          .flatMap((log) => [
            ...log.exercise_data.map(({ quantity }) => `${quantity} steps`),
            ...(log.sleep_data.value > 0 ? [`slept until ${log.sleep_data.end_time.slice(11, 16)}`] : []),
            ...measuredIn.read(log).map(({ name, value }: any) => `${name.replace('backend_', '')} ${value}`),
          ])
          .sort();
      // What must remain of the shared readings. The deleted night and the deleted weight of 73
      // are missing, and the moved weight of 74 occurs once.
      const corrected = ['4000 steps', 'Heart Rate 55', 'weight 70', 'weight 74'];
      const alone = { apple: ['slept until 19:40', 'weight 75'], fitbit: ['slept until 16:00', 'weight 76'] };
      expect(describePhone(firstPhone)).toEqual([...corrected, ...alone[first]].sort());
      // After the takeover, just the nap and the weight that the first source did not know are
      // added.
      const all = [...corrected, ...alone[first], ...alone[second]].sort();
      // The second source takes over, is read again, and then the first one returns. None of these
      // steps may bring back what was deleted.
      for (const source of [second, second, first]) {
        // Begins with the phone on which nothing was edited, as its import is the more likely one
        // to repeat a deleted reading.
        for (const phone of [...phones].reverse()) {
          await importFrom(phone, source);
          await syncAll(phones);
        }
        for (const phone of phones) expect(describePhone(phone)).toEqual(all);
      }
    },
  );
});

// Neither phone knows of the other's entry when it imports, so the journal has the weight twice at
// first. Importing again must reduce this to one entry.
test('merges the same reading that two phones have imported from different sources', async () => {
  const { phones, planId } = await createPhonesWithPlan(2);
  const at = parseTime(`${days[1]} 07:00:10`);
  const weight = [{ from: at, to: at, value: 72.4 }];
  const imports = phones.map((phone, place) =>
    createImport(phone, planId, () => ({ weight }), ['weight'], {
      from: (['apple', 'fitbit'] as const)[place],
    }),
  );
  for (const healthImport of imports) expect(await healthImport.start()).toBe(true);
  await syncAll(phones);
  for (const healthImport of imports) await healthImport.start();
  await syncAll(phones);
  for (const phone of phones) expect(phone.logs().flatMap(measuredIn.read)).toHaveLength(1);
});

test('updates today’s average when another source takes over', async () => {
  const { phones, planId } = await createPhonesWithPlan(1);
  const at = parseTime(`${today} 00:00:00`);
  // The average must come from one source at a time. The band gives 60, then the phone gives 70;
  // mixing all four values would give 62.5. With the phone's second value, it is (70 + 80) / 2 =
  // 75.
  const heartRates = { fitbit: [60, 60, 60], apple: [70] };
  const importOf = (from: 'fitbit' | 'apple') => {
    const readings = () => ({ heartRate: heartRates[from].map((value) => ({ from: at, to: at, value })) });
    return createImport(phones[0], planId, readings, ['heartRate'], { from });
  };
  const shown = () =>
    phones[0].logs().flatMap((log) => measuredIn.read(log).map(({ value }: any) => Number(value)));
  await importOf('fitbit').start();
  const phone = importOf('apple');
  await phone.start();
  expect(shown()).toEqual([70]);
  heartRates.apple.push(80);
  await phone.start();
  expect(shown()).toEqual([75]);
});

// ---------------------------------------------------------------- nights and naps

type Sleep = [from: string, to: string];
/**
 * The same day as days[0]. A night from "0 23:00" to "1 07:00" therefore ends on days[1].
 */
const firstNightDay = addDays(days[1], -1);

/** Converts "2 23:00" to 11 PM on the third day. */
function timeFrom(text: string, firstDay = firstNightDay): string {
  // The first number counts days from `firstDay` and may be negative: "-1 23:00" is the evening
  // before it.
  const [day, clock] = text.split(' ');
  return `${addDays(firstDay, Number(day))} ${clock}:00`;
}

const toSleepReadings = (sleeps: readonly Sleep[]) => ({
  sleep: sleeps.map(([from, to]) => ({
    from: parseTime(timeFrom(from)),
    to: parseTime(timeFrom(to)),
    stage: 'core',
  })),
});

/**
 * Includes the stored length in minutes, so that a sleep with the right limits but a wrong length
 * is noticed.
 */
const readSleeps = (phone: Phone): string[] =>
  phone
    .logs()
    .filter(({ sleep_data }) => sleep_data.value > 0)
    .map(({ sleep_data: { start_time, end_time, value } }) => `${start_time} ${end_time} ${value}`)
    .sort();
/**
 * Writes the expected sleeps in the same form as readSleeps. The length is the difference of two
 * moments, so it is also right in a night when the clock changes.
 */
const describeSleeps = (sleeps: readonly Sleep[]): string[] =>
  sleeps
    .map(([from, to]) => [from, to].map((text) => timeFrom(text)))
    .map(([from, to]) => `${from} ${to} ${(parseTime(to).getTime() - parseTime(from).getTime()) / 60_000}`)
    .sort();

/** Nights and naps that are less than four hours apart. */
const illDays: Sleep[] = [0, 1, 2].flatMap((day): Sleep[] => [
  [`${day} 23:00`, `${day + 1} 07:00`],
  [`${day + 1} 10:30`, `${day + 1} 11:30`],
  [`${day + 1} 15:00`, `${day + 1} 15:40`],
  [`${day + 1} 19:30`, `${day + 1} 20:15`],
]);

test.each([
  ['read at once', [illDays.length]],
  ['read after each sleep', illDays.map((_, place) => place + 1)],
  ['read now and then', [2, 5, 7, illDays.length]],
])('keeps nights apart from naps, %s', async (_, counts) => {
  const { phones, planId } = await createPhonesWithPlan(2);
  let sleeps: Sleep[] = [];
  const firstDay = firstNightDay;
  const imports = phones.map((phone) =>
    createImport(phone, planId, () => toSleepReadings(sleeps), ['sleep'], { firstDay }),
  );
  // The phones take turns, and they sync just at every third turn. In between, each imports
  // without knowing what the other one has added.
  for (const [turn, count] of counts.entries()) {
    sleeps = illDays.slice(0, count);
    expect(await imports[turn % 2].start()).toBe(true);
    if (turn % 3 === 0) await syncAll(phones);
  }
  await syncAll(phones);
  // Two more rounds for both phones, now with all twelve sleeps. They must neither join a nap with
  // a night nor add one again.
  for (const healthImport of [...imports, ...imports]) {
    await healthImport.start();
    await syncAll(phones);
  }
  for (const phone of phones) expect(readSleeps(phone)).toEqual(describeSleeps(illDays));
});

/**
 * Three sleeps that begin on the same evening. The night ends on the next day, the naps do not, so
 * an edit of one could be mistaken for an edit of another.
 */
const [earlyNap, napAtEight, nightAfter]: Sleep[] = [
  ['1 19:10', '1 19:40'],
  ['1 20:05', '1 20:35'],
  ['1 23:30', '2 07:00'],
];
test.each<[name: string, change: 'correct' | 'delete' | undefined, first: Sleep, then: Sleep, left: Sleep[]]>(
  [
    ['correcting a nap', 'correct', napAtEight, nightAfter, [['1 20:05', '1 20:50'], nightAfter]],
    ['deleting a nap', 'delete', napAtEight, nightAfter, [nightAfter]],
    ['deleting a night', 'delete', nightAfter, earlyNap, [earlyNap]],
  ],
)('keeps the other sleep of an evening after %s', async (_, change, first, second, left) => {
  const { phones, planId } = await createPhonesWithPlan(2);
  const [phone] = phones;
  // Begins with one sleep alone. The second one appears at the source after the user's edit.
  let sleeps = [first];
  const health = createImport(phone, planId, () => toSleepReadings(sleeps), ['sleep']);
  await health.start();
  await syncAll(phones);
  const { log_id } = phone.logs().find(({ sleep_data }) => sleep_data.value > 0)!;
  await phone.journal.change('local', (tx) => {
    if (change === 'delete') return removeEntries(tx, log_id, 'sleep', () => true);
    // Extends the nap from 20:35 to 20:50. The length has to be changed as well: 20:05 to 20:50 is
    // 45 minutes.
    const longer = { value: 45, end_time: timeFrom('1 20:50') };
    updateLog(tx, log_id, (log) => ({ ...log, sleep_data: { ...log.sleep_data, ...longer } }));
  });
  // The source still reports the first sleep unchanged. It must be recognized as the edited or
  // deleted one, while the second is imported.
  sleeps = [first, second];
  const other = createImport(phones[1], planId, () => toSleepReadings(sleeps), ['sleep']);
  for (const healthImport of [health, other, health, other]) {
    await healthImport.start();
    await syncAll(phones);
  }
  for (const phone of phones) expect(readSleeps(phone)).toEqual(describeSleeps(left));
});

/**
 * The longer night ends 20 minutes later and then overlaps the dozing, which began at 07:05. The
 * overlap must not make the import drop one of them.
 */
const [night, longerNight, dozing]: Sleep[] = [
  ['0 23:00', '1 07:00'],
  ['0 23:00', '1 07:20'],
  ['1 07:05', '1 07:35'],
];
/**
 * Lies entirely within the night that the watch reports, so it is the user's own account of the
 * same sleep.
 */
const badNight: Sleep = ['1 02:00', '1 04:30'];
test.each<[name: string, before: Sleep[], typed: Sleep, corrected: boolean, told: Sleep, left: Sleep[]]>([
  [
    'adds a nap to a night that the watch extends later',
    [night],
    dozing,
    false,
    longerNight,
    [longerNight, dozing],
  ],
  ['adds a nap to a night that was corrected', [night], dozing, true, longerNight, [['0 23:00', '1 06:40'], dozing]], // prettier-ignore
  ['replaces the watch’s night with a shorter one', [], badNight, false, night, [badNight]],
])('keeps sleep that was entered by hand: %s', async (_, before, typed, isCorrected, laterSleep, left) => {
  const { phones, planId } = await createPhonesWithPlan(2);
  let sleeps = before;
  const imports = phones.map((phone) =>
    createImport(phone, planId, () => toSleepReadings(sleeps), ['sleep']),
  );
  await imports[0].start();
  await syncAll(phones);
  await phones[0].journal.change('local', (tx) => {
    const [start_time, end_time] = typed.map((text) => timeFrom(text));
    const value = (parseTime(end_time).getTime() - parseTime(start_time).getTime()) / 60_000;
    // Undefined in the case that starts without a night, which is why it is used for corrections
    // alone.
    const [known] = phones[0].logs().filter(({ sleep_data }) => sleep_data.value > 0);
    // The night now ends at 06:40 instead of 07:00. Its length is the 420 minutes until 6 AM plus
    // 40, which makes 460, unless the clock changed.
    const corrected = {
      value: minutesAsleep(dayOf(timeFrom('1 00:00')), 6) + 40,
      end_time: timeFrom('1 06:40'),
    };
    if (isCorrected)
      updateLog(tx, known.log_id, (log) => ({ ...log, sleep_data: { ...log.sleep_data, ...corrected } }));
    const entry = { start_time, end_time, value };
    addLog(tx, { kind: 'sleep', entry, planId, time: end_time }, new Date());
  });
  // From here on, the source reports just this sleep. A correction must outlast its longer version
  // of the night.
  sleeps = [laterSleep];
  for (const healthImport of [...imports, ...imports]) {
    await healthImport.start();
    await syncAll(phones);
  }
  for (const phone of phones) expect(readSleeps(phone)).toEqual(describeSleeps(left));
});

test('keeps all that the user has entered about a night when the watch extends it', async () => {
  const { phones, planId } = await createPhonesWithPlan(1);
  const [phone] = phones;
  let sleeps = [night];
  const health = createImport(phone, planId, () => toSleepReadings(sleeps), ['sleep']);
  await health.start();
  const findNight = () => phone.logs().find(({ sleep_data }) => sleep_data.value > 0)!;
  // Contains a field that the import can't know, so it has to keep the whole former entry and not
  // copy a list of known fields.
  const entered = { feeling: 4, notes: 'Hot', newField: 2 };
  await phone.journal.change('local', (tx) =>
    updateLog(tx, findNight().log_id, (log) => ({ ...log, sleep_data: { ...log.sleep_data, ...entered } })),
  );
  sleeps = [longerNight];
  await health.start();
  expect(readSleeps(phone)).toEqual(describeSleeps([longerNight]));
  expect(findNight().sleep_data).toMatchObject(entered);
});

/**
 * These stay real while the date is fixed, so that waiting for the journal does not block.
 */
const otherTimers: FakeableAPI[] = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'nextTick', 'queueMicrotask']; // prettier-ignore

test.each([
  [540, '2026-05-11'],
  [-420, '2026-05-11'],
  [-1260, '2026-05-11'],
  // Summer time begins in the last of these nights, but not in the other zone.
  [540, '2026-03-27'],
  [-1260, '2026-03-27'],
])('keeps nights from a time zone that is %i minutes ahead, since %s', async (ahead, firstDay) => {
  const now = parseTime(`${addDays(firstDay, 3)} 12:00:00`);
  jest.useFakeTimers({ now, doNotFake: otherTimers });
  const { phones, planId } = await createPhonesWithPlan(1);
  const nights: Sleep[] = [
    ['-1 23:00', '0 07:00'],
    ['0 23:00', '1 06:30'],
    ['1 23:30', '2 07:30'],
  ];
  // The zone's offset from UTC in minutes. getTimezoneOffset has the opposite sign, hence the
  // minus: where local time is 120 ahead of UTC, a difference of 540 gives 660.
  const zone = -now.getTimezoneOffset() + ahead;
  /** The moment when clocks in that zone show this time. */
  const momentAt = (text: string) =>
    Date.parse(`${timeFrom(text, firstDay).replace(' ', 'T')}Z`) - zone * 60_000;
  const sleep = nights.map(([from, to]) => ({
    from: new Date(momentAt(from)),
    to: new Date(momentAt(to)),
    stage: 'core',
  }));
  // The journal shows the clock times of the zone where the user slept. The length is taken from
  // the moments, as a change of the clock in this machine's zone must not alter it.
  const expected = nights.map(([from, to]) =>
    [timeFrom(from, firstDay), timeFrom(to, firstDay), (momentAt(to) - momentAt(from)) / 60_000].join(' '),
  );
  let readings: object = { sleep: sleep.map((reading) => ({ ...reading, zone })) };
  const health = createImport(phones[0], planId, () => readings, ['sleep'], { firstDay });
  await health.start();
  expect(readSleeps(phones[0])).toEqual(expected);
  // The same moments come again without their zone. By local time they look like other nights, so
  // they must be recognized by the moment, and the stored times have to stay.
  readings = { sleep };
  await health.start();
  expect(readSleeps(phones[0])).toEqual(expected);
  jest.useRealTimers();
});

// ---------------------------------------------------------------- corrected and repeated readings

const spanAt = (from: string, to: string, fields: object) => ({
  from: parseTime(`${days[1]} ${from}:00`),
  to: parseTime(`${days[1]} ${to}:00`),
  ...fields,
});
/**
 * Every weight has the same moment. Another value thus looks like a correction of the same
 * reading.
 */
const weightReading = (value: number) => spanAt('07:00', '07:00', { value });
const pressureReading = (systolic: number) => spanAt('07:00', '07:00', { systolic, diastolic: 80 });
/** The same local time an hour later, after the end of summer time. */
const pressureAnHourLater = (systolic: number) => {
  // The moment is an hour later, and the offset an hour smaller. Both readings therefore show
  // 07:00, and only the moment distinguishes them.
  const { from } = pressureReading(systolic);
  const later = new Date(from.getTime() + 3_600_000);
  const zone = -from.getTimezoneOffset() - 60;
  return { ...pressureReading(systolic), from: later, to: later, zone };
};
const waterReading = (value: number) => spanAt('09:00', '09:00', { value });
/**
 * Has no calories, so that the stored quantity is the distance.
 */
const runReading = (from: string, to: string, distance: number) =>
  spanAt(from, to, { name: 'Running', distance, calories: 0 });

/**
 * Writes "m" after each activity, whatever its unit is. Steps thus appear as "7000 m", too.
 */
const describeEntries = (phone: Phone): string[] =>
  phone
    .logs()
    .flatMap((log) => [
      ...measuredIn
        .read(log)
        .map(({ value }: any) => (value.top ? `${value.top}/${value.bottom}` : `${value} kg`)),
      ...log.fluids_data.map(({ dose_quant }) => `${dose_quant} ml`),
      ...log.exercise_data.map(({ quantity, timefrom }) => `${quantity} m at ${timefrom}`),
      ...log.therapy_data.map(({ timefrom }) => `calm at ${timefrom}`),
    ])
    .sort();

interface ImportCase {
  name: string;
  kind: HealthKind;
  /** The source's readings at each import. */
  readingsByImport: object[][];
  /** What the user does after the first import. */
  byHand?: (phone: Phone, planId: number) => Promise<void>;
  /**
   * What both phones must show at the end, in any order.
   */
  expected: string[];
}

/**
 * Applies the change to every log of the phone in one transaction. The result can be used as a
 * `byHand` step.
 */
const changeAll = (change: (log: LogEntry) => LogEntry) => (phone: Phone) =>
  phone.journal.change('local', (tx) => {
    for (const { log_id } of phone.logs()) updateLog(tx, log_id, change);
  });
const logDrink = (fields: object) => (phone: Phone, planId: number) =>
  phone.journal.change('local', (tx) => {
    // By default a glass of 178 ml at 18:00, so not at the time of the imported ones. In one case
    // it holds 428 ml and notes that 250 of them were read from the phone.
    const entry = { name: 'backend_water', dose_quant: 178, dose_unit: 'ml', ...fields };
    addLog(tx, { kind: 'fluid', entry, planId, time: `${days[1]} 18:00:00` }, new Date());
  });

// An edited value stays, but what is new at the source is added to it: water is imported as 2500
// and corrected by hand to 281, the source lowers its own value to 250, and a later glass of 100
// makes 381. Repeated imports with the last readings must not change that.
test.each<ImportCase>([
  {
    name: 'keeps a glass that was logged by hand beside an imported one',
    kind: 'water',
    byHand: logDrink({}),
    readingsByImport: [[waterReading(250)], [waterReading(250)]],
    expected: ['178 ml', '250 ml'],
  },
  {
    name: 'does not import a glass again that the check-in has read from the phone',
    kind: 'water',
    byHand: logDrink({ dose_quant: 428, logged_as: '250' }),
    readingsByImport: [[], [waterReading(250), waterReading(100)]],
    expected: ['100 ml', '428 ml'],
  },
  {
    name: 'corrects water that was corrected at the source',
    kind: 'water',
    readingsByImport: [[waterReading(2500)], [waterReading(250)], []],
    expected: ['250 ml'],
  },
  {
    name: 'keeps corrected water although it was corrected at the source, and adds later glasses',
    kind: 'water',
    byHand: changeAll((log) => ({
      ...log,
      fluids_data: log.fluids_data.map((drink) => ({ ...drink, dose_quant: 281 })),
    })),
    readingsByImport: [[waterReading(2500)], [waterReading(250)], [waterReading(250), waterReading(100)]],
    expected: ['381 ml'],
  },
  {
    name: 'replaces a weight that was entered again at the source',
    kind: 'weight',
    readingsByImport: [[weightReading(742)], [], [weightReading(74.2)], [weightReading(74.2)]],
    expected: ['74.2 kg'],
  },
  {
    name: 'keeps a corrected weight although it was corrected at the source',
    kind: 'weight',
    byHand: changeAll((log) =>
      measuredIn.write(
        log,
        measuredIn.read(log).map((entry: object) => ({ ...entry, value: '74' })),
      ),
    ),
    readingsByImport: [[weightReading(742)], [weightReading(74.2)]],
    expected: ['74 kg'],
  },
  {
    name: 'does not import a deleted weight although it was corrected at the source',
    kind: 'weight',
    byHand: changeAll((log) => measuredIn.write(log, [])),
    readingsByImport: [[weightReading(742)], [weightReading(74.2)]],
    expected: [],
  },
  {
    name: 'imports three blood pressures of one minute',
    kind: 'bloodPressure',
    readingsByImport: [[pressureReading(130), pressureReading(125), pressureReading(121)]],
    expected: ['121/80', '125/80', '130/80'],
  },
  {
    name: 'imports two more blood pressures of a minute that has one',
    kind: 'bloodPressure',
    readingsByImport: [
      [pressureReading(125)],
      [pressureReading(130), pressureReading(125), pressureReading(121)],
      [pressureReading(121)],
    ],
    expected: ['121/80', '125/80', '130/80'],
  },
  {
    name: 'does not import the deleted one of three blood pressures again',
    kind: 'bloodPressure',
    byHand: changeAll((log) => measuredIn.write(log, [])),
    readingsByImport: [
      [pressureReading(130)],
      [pressureReading(130), pressureReading(125), pressureReading(121)],
    ],
    expected: ['121/80', '125/80'],
  },
  {
    name: 'keeps two blood pressures with the same local time, before and after the end of summer time',
    kind: 'bloodPressure',
    readingsByImport: [
      [pressureReading(130)],
      [pressureReading(130), pressureAnHourLater(125)],
      [pressureReading(130), pressureAnHourLater(121)],
    ],
    expected: ['121/80', '130/80'],
  },
  {
    name: 'merges a run that watch and phone have recorded',
    kind: 'workouts',
    readingsByImport: [
      [runReading('18:01', '18:40', 6100)],
      [runReading('18:00', '18:41', 0), runReading('18:01', '18:40', 6100)],
    ],
    expected: ['6100 m at 18:01:00'],
  },
  {
    name: 'does not import a deleted run again from the watch',
    kind: 'workouts',
    byHand: changeAll((log) => ({ ...log, exercise_data: [] })),
    readingsByImport: [
      [runReading('18:00', '18:41', 0)],
      [runReading('18:00', '18:41', 0), runReading('18:01', '18:40', 6100)],
    ],
    expected: [],
  },
  {
    name: 'imports two runs of one evening',
    kind: 'workouts',
    readingsByImport: [[runReading('18:00', '18:40', 6100), runReading('18:40', '19:00', 3000)]],
    expected: ['3000 m at 18:40:00', '6100 m at 18:00:00'],
  },
  {
    name: 'does not import a run that was ticked with its steps',
    kind: 'workouts',
    // The run was logged in steps at 19:00, the watch recorded it in metres until 18:40. It must
    // be recognized although unit and time differ.
    byHand: async (phone, planId) => {
      const entry = { exercise: 'Running', quantity: 7000, distance_unit: 'steps' };
      await phone.journal.change('local', (tx) =>
        addLog(tx, { kind: 'activity', entry, planId, time: `${days[1]} 19:00:00` }, new Date()),
      );
    },
    readingsByImport: [[], [runReading('18:00', '18:40', 6100)]],
    expected: ['7000 m at 19:00:00'],
  },
  {
    name: 'merges mindful minutes from two apps',
    kind: 'mindfulness',
    readingsByImport: [[spanAt('06:30', '06:40', { value: 10 }), spanAt('06:31', '06:40', { value: 9 })]],
    expected: ['calm at 06:30:00'],
  },
])('$name', async ({ kind, readingsByImport, byHand, expected }) => {
  const { phones, planId } = await createPhonesWithPlan(2);
  let readings: object = {};
  const imports = phones.map((phone) => createImport(phone, planId, () => readings, [kind]));
  // The first phone imports each list in turn without syncing. The user's change comes after the
  // first import, so later lists meet edited entries.
  for (const [turn, now] of readingsByImport.entries()) {
    readings = { [kind]: now };
    expect(await imports[0].start()).toBe(true);
    if (turn === 0) await byHand?.(phones[0], planId);
  }
  await syncAll(phones);
  // The second phone sees just the last list and has to reach the same result from that and the
  // synced journal.
  readings = { [kind]: readingsByImport.at(-1)! };
  for (const healthImport of [...imports, ...imports]) {
    expect(await healthImport.start()).toBe(true);
    await syncAll(phones);
  }
  for (const phone of phones) expect(describeEntries(phone)).toEqual([...expected].sort());
});

const ride = (from: string, distance: number) =>
  spanAt(from, '18:40', { name: 'Bicycling', distance, calories: 0 });
/**
 * Two devices recorded one ride, which counts once with 2000 m. Of the day's 3500 m, 1500 then
 * remain as other cycling.
 */
const rides = {
  workouts: [ride('18:00', 2000), ride('18:01', 1900)],
  cycling: [spanAt('00:00', '23:59', { value: 3500 })],
};
const ridesIn = (phone: Phone): string[] =>
  phone
    .logs()
    .flatMap(({ exercise_data }) => exercise_data)
    .map(({ quantity, distance_unit }) => `${quantity} ${distance_unit}`)
    .sort();
const logRide = (phone: Phone, planId: number, from: string, to: string, quantity: number) =>
  phone.journal.change('local', (tx) => {
    const [start_time, end_time] = [from, to].map((time) => `${days[1]} ${time}:00`);
    const entry = { exercise: 'Bicycling', quantity, distance_unit: 'km', start_time, end_time };
    addLog(tx, { kind: 'activity', entry, planId, time: start_time }, new Date());
    // Typed rides have to reduce the day's imported distance at once, so it is recalculated in the
    // same transaction.
    recalculateTotals(tx, days[1]);
  });

// The ride's recorded distance counts, not the edited one: 3500 - 2000 - 1000 typed = 500 m.
// Otherwise, the metres that the user has deleted would return as part of the day's total.
test.each<[string, (log: LogEntry) => LogEntry, string[]]>([
  ['was deleted', (log) => ({ ...log, exercise_data: [] }), []],
  [
    'was corrected',
    (log) => ({ ...log, exercise_data: log.exercise_data.map((ride) => ({ ...ride, quantity: 1500 })) }),
    ['1500 m'],
  ],
])('subtracts a ride from the day’s distance although it %s', async (_, change, left) => {
  const { phones, planId } = await createPhonesWithPlan(2);
  const imports = phones.map((phone) => createImport(phone, planId, () => rides, ['workouts', 'cycling']));
  await imports[0].start();
  // Changes just the ride, not the log with the rest of the day's distance.
  await changeAll((log) => (log.date_time.endsWith('18:00:00') ? change(log) : log))(phones[0]);
  // The watch has not recorded this ride.
  await logRide(phones[0], planId, '08:00', '08:10', 1);
  await syncAll(phones);
  for (const healthImport of [...imports, ...imports]) {
    await healthImport.start();
    await syncAll(phones);
  }
  for (const phone of phones) expect(ridesIn(phone)).toEqual([...left, '1 km', '500 m'].sort());
});

test('subtracts a ride only once if it was logged by hand and recorded by the watch', async () => {
  const { phones, planId } = await createPhonesWithPlan(1);
  // Lies within the recorded ride, so both are the same one. Just the typed entry remains, and
  // 3500 - 2000 = 1500 m are left for the day.
  await logRide(phones[0], planId, '18:05', '18:30', 2);
  await createImport(phones[0], planId, () => rides, ['workouts', 'cycling']).start();
  expect(ridesIn(phones[0])).toEqual(['1500 m', '2 km']);
});

test('matches readings only with the user’s own entries, not with those of her son', async () => {
  const { phones, planId } = await createPhonesWithPlan(1);
  const [phone] = phones;
  const leosPlanId = await addPlan(phone, 'Leo');
  const [, day] = days;
  const walked = { exercise: 'Walking', quantity: 4000, distance_unit: 'steps' };
  const slept = { start_time: `${addDays(day, -1)} 21:00:00`, end_time: `${day} 07:00:00`, value: 600 };
  const plans = phone.journal.get(apiEndpoints.GET_PLAN_LIST_STACK)!;
  const runReadings = { workouts: [runReading('18:00', '18:41', 6100)] };
  // Imports the run while this plan still counts as the user's own. The plan is assigned to a
  // dependent afterwards.
  await createImport(phone, leosPlanId, () => runReadings, ['workouts']).start();
  await phone.journal.change('local', (tx) => {
    tx.set(
      apiEndpoints.GET_PLAN_LIST_STACK,
      plans.map((plan) => (plan.id === leosPlanId ? { ...plan, dependent_id: 7 } : plan)),
    );
    addLog(tx, { kind: 'activity', entry: walked, planId: leosPlanId, time: `${day} 18:00:00` }, new Date());
    addLog(tx, { kind: 'sleep', entry: slept, planId: leosPlanId, time: slept.end_time }, new Date());
  });
  await createImport(phone, planId, () => runReadings, ['workouts']).start();
  await createImport(phone, planId, () => ({ steps: { [day]: 6000 }, hourAwake: { [day]: 5 } })).start();
  // The run that was imported earlier is not imported a second time into the user's own plan.
  expect(describeEntries(phone).filter((entry) => entry.includes('6100'))).toHaveLength(1);
  // The dependent's 4000 steps are not subtracted from the user's 6000. If they were, the day
  // would show 6000 in total.
  expect(stepsOn(phone, day)).toBe(4000 + 6000);
  // Both nights remain although they overlap, as they belong to different people.
  expect(nightsOn(phone, day).sort()).toEqual([minutesAsleep(day, 5), 600]);
});

test.each<[string, isCorrected: boolean, expected: string]>([
  ['unchanged', false, '6000 m at 18:00:00'],
  ['with a distance that the user has corrected on one of them', true, '5000 m at 18:01:00'],
])(
  'merges a run that two phones have imported from different devices: %s',
  async (_, isCorrected, expected) => {
    const { phones, planId } = await createPhonesWithPlan(2);
    const runs = [runReading('18:00', '18:41', 6000), runReading('18:01', '18:40', 6100)];
    let isTold = false;
    // At first, each phone knows only its own recording. Once `isTold` is set, both report both.
    const imports = phones.map((phone, place) =>
      createImport(phone, planId, () => ({ workouts: isTold ? runs : [runs[place]] }), ['workouts']),
    );
    for (const healthImport of imports) await healthImport.start();
    const correct = changeAll((log) => ({
      ...log,
      exercise_data: log.exercise_data.map((run) => ({ ...run, quantity: 5000 })),
    }));
    // The correction is made before the first sync, when the other phone still has its own,
    // unedited copy.
    if (isCorrected) await correct(phones[1]);
    await syncAll(phones);
    isTold = true;
    for (const healthImport of imports) {
      await healthImport.start();
      await syncAll(phones);
    }
    // Without a correction, the recording that began first remains. A corrected one takes
    // precedence and keeps its own start, even though the other began earlier.
    for (const phone of phones) expect(describeEntries(phone)).toEqual([expected]);
  },
);

// Of 178 cm, 178 / 2.54 gives 70.1 in and 178 / 30.48 gives 5.84 ft. For a unit that it does not
// know, the import stores centimetres.
test('converts heights to the unit of the plan’s measurement', async () => {
  for (const [unit, expected] of [
    ['in', '70.1 in'],
    ['ft', '5.84 ft'],
    ['hands', '178 cm'],
  ]) {
    const { phones, planId } = await createPhonesWithPlan(1);
    const item = { stack_id: planId, name: 'Height', unit, icon_type: 0, icon_unicode: '' };
    // The item must exist before the import, which would otherwise add its own one with another
    // unit.
    await phones[0].journal.change('local', (tx) => void addItems(tx, 'measurement', [item], new Date()));
    const height = [spanAt('07:00', '07:00', { value: 178 })];
    expect(await createImport(phones[0], planId, () => ({ height }), ['height']).start()).toBe(true);
    expect(phones[0].logs().flatMap(measuredIn.read)).toMatchObject([
      { value: expected.split(' ')[0], unit: expected.split(' ')[1] },
    ]);
  }
});

test('looks back several weeks for late readings at the first import of a day, but not before the first day', async () => {
  const { phones, planId } = await createPhonesWithPlan(1);
  // One day lies after the first day of the import, which is 25 days ago, and the other before it.
  const [wantedDay, dayTooEarly] = [addDays(today, -20), addDays(today, -28)];
  const weigh = (day: string) => ({
    ...weightReading(70),
    from: parseTime(`${day} 07:00:00`),
    to: parseTime(`${day} 07:00:00`),
  });
  // The kind was read up to now, and the last long look back was yesterday. So today's first
  // import has to look back again.
  const here = { firstDay: addDays(today, -25), readAt: timeText(), lookedBackOn: addDays(today, -1) };
  const weight = [weigh(dayTooEarly), weigh(wantedDay)];
  const importState = { here: { 'apple weight': here } };
  await createImport(phones[0], planId, () => ({ weight }), ['weight'], { importState }).start();
  const daysIn = () =>
    phones[0]
      .logs()
      .filter(({ cache_log_id }) => cache_log_id)
      .map((log) => dayOf(log.date_time));
  expect(daysIn()).toEqual([wantedDay]);
  // A reading one day after the wanted one, which would be found if the import looked back again.
  weight.push(weigh(addDays(wantedDay, 1)));
  // Uses the same notes as the first import, so it knows that today's look back is done and leaves
  // the late reading out.
  await createImport(phones[0], planId, () => ({ weight }), ['weight'], { importState }).start();
  expect(daysIn()).toEqual([wantedDay]);
});

// The time zone of a process can't change, so start a new one for each.
if (!clockZone) {
  // Runs only in the main process, as each new process loads this file again and would start
  // further ones without end.
  test.each(['Asia/Tokyo', 'America/New_York', 'Asia/Kolkata'])(
    'takes a kind over correctly in %s',
    (TZ) => {
      const jest = require.resolve('jest/bin/jest');
      const env = { ...process.env, TZ, IMPORT_ZONE: TZ };
      // The filter limits the new process to the group about another source. execFileSync throws
      // if the process ends with an error, so a failed test there also fails this one.
      const run = () =>
        execFileSync(process.execPath, [jest, '--runTestsByPath', __filename, '-t', 'another source, in'], {
          env,
          stdio: 'pipe',
        });
      expect(run).not.toThrow();
    },
    60_000,
  );
}

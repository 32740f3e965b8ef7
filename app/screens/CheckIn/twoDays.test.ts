/*
 * Tests that one check-in can hold entries of several days and keeps them apart. The tests move
 * the check-in with `moveDay`, enter values through the step objects, and compare what the steps
 * show with what the check-in or the log book holds. They share the check-in in `GlobalStore`, so
 * each test resets it before it starts.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { badgeOf, stepOf } from '@/domain/checkIn/steps';
import { logKinds } from '@/domain/logKinds';
import { sumWater } from '@/domain/logs/water';
import { journal } from '@/services/data';
import { logBook } from '@/services/logBook';
import GlobalStore from '@/store/GlobalStore';
import { OpenCheckIn } from '@/store/OpenCheckIn';
import { DrinkStep } from '../Drinks/DrinkStep';
import { FactorStep } from '../Factors/FactorStep';
import { MoodStep } from '../Mood/MoodStep';
import { SleepStep } from '../Sleep/SleepStep';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const stress = { id: 501, name: 'Stress', category_id: 3 };

/**
 * New step objects are made for each reading, so the values can't come from an object that an
 * earlier line changed. They have to come from the shared check-in.
 */
const createSteps = () => ({
  mood: new MoodStep(),
  sleep: new SleepStep(),
  drinks: new DrinkStep(),
  factors: new FactorStep(),
});

function getShown() {
  const { mood, sleep, drinks, factors } = createSteps();
  return [mood.mood.value, sleep.night.value, drinks.water, factors.count];
}

/**
 * Lists the saved values in the order of `getShown`. Moods, nights and factors stay lists, so an
 * entry that was saved twice on a day would fail the comparison.
 */
function getSavedOn(day: string) {
  const logs = logBook.entriesOn(day);
  return [
    logs.flatMap(({ mood }) => (typeof mood === 'object' && mood ? [mood.value] : [])),
    logs.flatMap(({ sleep_data }) => (sleep_data?.value ? [sleep_data.value] : [])),
    sumWater(logs.flatMap(({ fluids_data }) => fluids_data ?? [])),
    logs.flatMap(({ factorsArray = [] }) => factorsArray).map(({ name, date }) => `${name} ${date}`),
  ];
}

test('logs two past days in one check-in, each with its own entries', async () => {
  // Months count from 0, so this is 22 May 2026. `nextTick` and `setImmediate` stay real, so that
  // asynchronous work waiting for them can go on while the clock stands still.
  jest.useFakeTimers({ now: new Date(2026, 4, 22, 9, 30), doNotFake: ['nextTick', 'setImmediate'] });
  await journal.load();
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: 1_000_001, name: 'Heart' }]),
  );
  GlobalStore.resetCheckIn();
  // The expected amounts are read from the step after adding 7 and 3 glasses, so the test doesn't
  // depend on the size of a glass.
  const water: number[] = [];
  // The first round moves to 21 May and enters 7, the second moves on to 20 May and enters 3.
  for (const value of [7, 3]) {
    GlobalStore.moveCheckIn(() => GlobalStore.checkIn.moveDay(-1));
    expect(getShown()).toEqual([0, 0, 0, 0]);
    const { mood, sleep, drinks, factors } = createSteps();
    mood.setValue(value);
    sleep.setMinutesAsleep(value * 60);
    for (let glass = 0; glass < value; glass++) drinks.addWater();
    factors.toggle(stress);
    water.push(drinks.water);
    expect(getShown()).toEqual([value, value * 60, drinks.water, 1]);
  }
  // The badge counts the factors of both days, while the step's own count was 1 on each day.
  expect(badgeOf(GlobalStore.checkIn.state, stepOf('factor'))).toBe(2);
  // Going from 20 May back to 21 May has to bring back the values of the first round: mood 7 and 7
  // * 60 = 420 minutes.
  GlobalStore.moveCheckIn(() => GlobalStore.checkIn.moveDay(1));
  expect(getShown()).toEqual([7, 420, water[0], 1]);

  await GlobalStore.postCheckIn();
  expect(['2026-05-21', '2026-05-20'].map(getSavedOn)).toEqual([
    [[7], [420], water[0], ['Stress 2026-05-21']],
    [[3], [180], water[1], ['Stress 2026-05-20']],
  ]);
  expect(JSON.stringify(journal.queue.all())).not.toContain('toldFor');
  jest.useRealTimers();
});

test('keeps yesterday’s entries on their day when they join the check-in', () => {
  GlobalStore.resetCheckIn();
  const { checkIn } = GlobalStore;
  new DrinkStep().addWater();
  const yesterday = new OpenCheckIn();
  yesterday.moveDay(-1);
  // The entry is made with yesterday's time. That is why the mood is 0 on the present day and 7
  // after moving one day back.
  yesterday.onSelect('mood', [{ ...logKinds.mood.empty(yesterday.time), value: 7 }]);
  checkIn.takeEntriesFrom(yesterday);
  expect(getShown()[0]).toBe(0);
  checkIn.moveDay(-1);
  expect(getShown()[0]).toBe(7);
  GlobalStore.resetCheckIn();
});

test('clears only the entries of the current day', () => {
  GlobalStore.resetCheckIn();
  const { checkIn } = GlobalStore;
  // These names aren't limited to the current day: after a water and a tea on each of two days,
  // there are 4.
  const getDrinks = () => checkIn.entriesOf('fluid').map(({ name }) => name);
  const drink = () => {
    const step = new DrinkStep();
    step.addWater();
    step.add(-1, { ...logKinds.fluid.empty(checkIn.time), name: 'Green tea' });
    return step;
  };
  checkIn.moveDay(-1);
  drink();
  const thursdays = getDrinks();
  checkIn.moveDay(-1);
  // Thursday's tea is listed, too, with its day.
  expect([new DrinkStep().count, new DrinkStep().canClear]).toEqual([1, false]);
  const step = drink();
  expect([getDrinks().length, step.canClear]).toEqual([4, true]);
  // Removes the two drinks of the current day. The two of the day after it must be left, in
  // whatever order.
  step.clear();
  expect([getDrinks().sort(), step.canClear]).toEqual([thursdays.sort(), false]);
  GlobalStore.resetCheckIn();
});

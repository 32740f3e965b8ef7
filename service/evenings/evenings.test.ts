// Plays random evenings: the user enters things on one or two phones (`userActions`), while requests fail, the
// storage is full, or the app is killed (`Evening`). Each entry is also noted in a simple list of expected
// values (`ExpectedValues`), without the app's code. Whenever all phones have synced, their screens have to show
// these values. `EVENINGS=2000 SEED=7` plays that many, from another seed. A failure prints its steps, which
// `PHONES=2 EVENING="A adds-pill 1; A ticks 0; B sends late"` plays again.
import fc from 'fast-check';
import { outsideServices } from '@/config/outsideServices';
import { setTimeZone, initialTimeZone } from '../testTimeZone';
import { userActions, type UserActionName } from './userActions';
import { Evening, events, parseStep, describeStep, type Step } from './Evening';
import { requestFaults, type RequestFault } from './Connection';

// Jest lifts jest.mock calls above the imports, so the app modules that `userActions` and
// `Evening` load already get `dataInUse`. A factory can't use this file's imports for the same
// reason, hence the requireActual inside it.
jest.mock('@/services/data', () => jest.requireActual('./phoneInUse').dataInUse);
// Keeps the real module's other exports and exchanges just `httpClient`. The spread has to come
// first, because the later property wins.
jest.mock('@/services/httpClient', () => ({
  ...jest.requireActual('@/services/httpClient'),
  httpClient: jest.requireActual('./phoneInUse').httpClientInUse,
}));

/** The phones have health data, and the user also has a fitness band. */
jest.mock('@/platform/health', () => ({ health: { store: 'apple' } }));
outsideServices.fitbit.address = 'the band';

/** Only the date is faked: promises and timeouts have to go on. */
const realTimers: FakeableAPI[] = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate', 'nextTick', 'queueMicrotask', 'performance']; // prettier-ignore
afterEach(() => jest.useRealTimers());

/**
 * `EVENINGS` is the number of random evenings for each test. Without it, they stop after
 * `defaultDuration` (ms).
 */
const requestedEvenings = Number(process.env.EVENINGS ?? 0);
const defaultDuration = 15_000;
/**
 * An evening takes some hundredths of a second. After this time (ms), it waits for something that never
 * happens, and fails.
 */
const maxDurationOfEvening = 60_000;
/**
 * With the same seed and the same `ACTIONS`, the same evenings come in the same order. How many of
 * them are played without `EVENINGS` still depends on the speed of the machine.
 */
const seed = Number(process.env.SEED ?? 1);

/**
 * Plays one evening from a fixed start: same time zone, same date, same random numbers. What goes
 * wrong while it plays is returned as `problem` instead of thrown, so that `findShortestFailure`
 * can play many variants and just look at the result. The history comes back in both cases.
 */
async function play(
  steps: readonly Step[],
  phones: number,
): Promise<{ problem?: string; history: string[] }> {
  // Has to come before the next line: `new Date(2024, 4, 20, 12)` means noon in the local time
  // zone, on 20 May, as months count from 0.
  setTimeZone(initialTimeZone);
  // Many evenings are played within one test, and `afterEach` runs only after the last of them.
  // Setting the clock anew here takes back what the previous evening added to it.
  jest.useFakeTimers({ now: new Date(2024, 4, 20, 12), doNotFake: realTimers });
  // Math.random has to give the same numbers when an evening is played again.
  let randomState = 1;
  // The product stays below 2^53, so the remainder is exact. It is never 0, as the divisor is a
  // prime, so the results lie strictly between 0 and 1. From state 1 come 48271 / 2147483647,
  // about 0.00002, and then 182605794 / 2147483647, about 0.085.
  const nextRandom = () => (randomState = (randomState * 48271) % 2147483647) / 2147483647;
  const randomMock = jest.spyOn(Math, 'random').mockImplementation(nextRandom);
  // Lets the evening move the clock on. `Date.now()` is already the faked time here, so repeated
  // calls add up: 30 minutes add 1,800,000 ms to whatever the evening has reached.
  const evening = new Evening((minutes) => jest.setSystemTime(Date.now() + minutes * 60_000));
  let timeout: ReturnType<typeof setTimeout> | undefined;
  const timedOut = new Promise<never>((_, reject) => {
    // This needs the real setTimeout from `realTimers`. A faked one would wait for somebody to
    // advance it, and a stuck evening would never be reported.
    timeout = setTimeout(() => reject(new Error('The evening does not end')), maxDurationOfEvening);
  });
  try {
    await Promise.race([evening.play(steps, phones), timedOut]);
    return { history: evening.history };
  } catch (error) {
    // A plain Error is reported by its message alone. Other kinds, such as a TypeError, bring
    // their stack, which shows where the code broke.
    return {
      problem:
        error instanceof Error ? (error.name === 'Error' ? error.message : error.stack) : String(error),
      history: evening.history,
    };
  } finally {
    // Without this, each finished evening would leave a timer of a minute behind.
    clearTimeout(timeout);
    setTimeZone(initialTimeZone);
    // Math.random is shared by everything in this test file, so the fixed numbers are taken away
    // after success and failure alike. The date stays faked until `afterEach`.
    randomMock.mockRestore();
  }
}

/** The user actions to choose from: all, or those in `ACTIONS`, such as "adds-note,deletes-note". */
const actionNames = (process.env.ACTIONS?.split(',') ?? Object.keys(userActions)) as UserActionName[];
/**
 * Chooses one step by weight. The weights add up to 31, so a user action from `names` is drawn in
 * 12 of 31 cases and a send in 8. `names` limits only that first group: the other kinds come up
 * even if `ACTIONS` names a single action.
 */
const anyStep = (phones: number, names: readonly UserActionName[]): fc.Arbitrary<Step> => {
  const anyPhone = phones === 1 ? fc.constant('A' as const) : fc.constantFrom('A' as const, 'B' as const);
  // fc.nat includes its bound: 0 to 39.
  const anyPick = fc.nat(39);
  const noFaults = fc.constant<RequestFault[]>([]);
  // Steps have no request faults unless the caller passes an arbitrary for them, as sending and
  // starting a store plan do. Their lists may be empty or hold the same fault twice.
  const anyStepOf = (kind: Step['kind'], faults: fc.Arbitrary<RequestFault[]> = noFaults) =>
    fc.record({ phone: anyPhone, kind: fc.constant(kind), pick: anyPick, faults });
  const anyFault = fc.constantFrom(...(Object.keys(requestFaults) as RequestFault[]));
  return fc.oneof(
    { weight: 12, arbitrary: fc.constantFrom(...names).chain((kind) => anyStepOf(kind)) },
    { weight: 5, arbitrary: anyStepOf('ticks') },
    { weight: 8, arbitrary: anyStepOf('sends', fc.array(anyFault, { maxLength: 5 })) },
    { weight: 1, arbitrary: anyStepOf('startsStorePlan', fc.array(anyFault, { maxLength: 4 })) },
    {
      weight: 2,
      arbitrary: fc
        .constantFrom(
          'watchMeasures',
          'watchMeasures',
          'readsWatch',
          'readsWatch',
          'changesSource',
          'addsForLeo',
        )
        .chain((kind) => anyStepOf(kind)),
    },
    { weight: 3, arbitrary: fc.constantFrom(...events).chain((kind) => anyStepOf(kind)) },
  );
};

/**
 * fc.subarray rejects a minimum above the length of its list. With one name in `ACTIONS`, both
 * bounds become 1; with two, both are 2; from six names on, it is 2 to 6.
 */
const subsetSize = { minLength: Math.min(2, actionNames.length), maxLength: Math.min(6, actionNames.length) };
/**
 * Creates a random list of steps. Half of the evenings use only a few kinds of actions, which finds more
 * conflicts between these.
 */
const anyEvening = (phones: number): fc.Arbitrary<Step[]> =>
  fc
    .oneof(fc.constant(actionNames), fc.subarray(actionNames, subsetSize))
    .chain((names) => fc.array(anyStep(phones, names), { minLength: 3, maxLength: 40, size: 'max' }));

/** Removes steps and request faults as long as the evening still fails, and returns the rest. */
async function findShortestFailure(steps: readonly Step[], phones: number): Promise<readonly Step[]> {
  // Any problem counts, even another one than the evening had at first.
  const fails = async (someSteps: readonly Step[]) => (await play(someSteps, phones)).problem !== undefined;
  let remaining = steps;
  // Tries large blocks first, then smaller ones: 40 steps give sizes 20, 10, 5, 3, 2 and 1. Size 1
  // has to be followed by 0 explicitly, since rounding up its half gives 1 again and the loop
  // would not end.
  for (let size = Math.ceil(steps.length / 2); size > 0; size = size === 1 ? 0 : Math.ceil(size / 2)) {
    // Goes from the end to the start, so removing a block doesn't shift the places still to be
    // tried. `from` may become negative to reach a shorter block at the start: with 7 steps and
    // size 4, it is 3 (removes places 3 to 6), then -1 (removes 0 to 2).
    for (let from = remaining.length - size; from >= -size; from -= size) {
      const fewer = remaining.filter((_, place) => place < from || place >= from + size);
      // If the block lies wholly before the start, nothing was removed, and playing the same steps
      // again would be wasted time.
      if (fewer.length < remaining.length && (await fails(fewer))) remaining = fewer;
    }
  }
  // Runs over the list as it was after the first part. Replacing `remaining` inside the loop is
  // fine, because each attempt keeps the number and places of the steps.
  for (const [place, step] of remaining.entries()) {
    for (const fault of step.faults) {
      // Starts from the current `remaining`, not from `step`, so that faults already dropped stay
      // out. A fault that is listed twice goes or stays as a whole.
      const withoutFault = {
        ...remaining[place],
        faults: remaining[place].faults.filter((other) => other !== fault),
      };
      const attempt = remaining.map((other, index) => (index === place ? withoutFault : other));
      if (await fails(attempt)) remaining = attempt;
    }
  }
  return remaining;
}

/**
 * Uses fc.check, which returns a failure instead of throwing it, and `endOnFailure`, which skips
 * fast-check's own shrinking. `findShortestFailure` does that work, and the error thrown at the
 * end carries the history, the problem and the steps in the form that `EVENING` takes.
 */
async function playRandomEvenings(phones: number): Promise<void> {
  const start = performance.now();
  const result = await fc.check(
    fc.asyncProperty(anyEvening(phones), async (steps) => {
      // Once the time is up, the remaining runs pass without playing anything. An evening that has
      // begun is still played to its end. With `EVENINGS` set, there is no such limit.
      if (!requestedEvenings && performance.now() - start > defaultDuration) return;
      const { problem } = await play(steps, phones);
      if (problem) throw new Error(problem);
    }),
    { seed, numRuns: requestedEvenings || 1000, endOnFailure: true },
  );
  if (!result.failed) return;
  // The counterexample holds one value for each arbitrary of the property, here just the list of
  // steps.
  const steps = await findShortestFailure(result.counterexample![0], phones);
  // Played once more because the search returns only the steps, not their history.
  const { problem, history } = await play(steps, phones);
  throw new Error(
    `An evening went wrong:\n\n${history.join('\n')}\n\n${problem}\n\n${steps.map(describeStep).join('; ')}`,
  );
}

const replayedEvening = process.env.EVENING;
// With `EVENING` set, this is the only test defined: neither the fixed evenings nor the random
// ones run. An empty value counts as not set.
if (replayedEvening)
  test('plays the steps in EVENING without a difference', async () => {
    const { problem, history } = await play(
      replayedEvening
        .trim()
        .split(/[\n;]+/)
        .map(parseStep),
      Number(process.env.PHONES ?? 1),
    );
    // Printed before the check, so the history is seen whether or not the evening fails.
    console.log(history.join('\n'));
    expect(problem).toBeUndefined();
  });
else {
  // Short evenings that have failed once. Random ones may not reach them in their time.
  test.each([
    ['merges two phones’ ticks of the same dose', 'A adds-pill 0; A syncsAll; A ticks 0; B ticks 0'],
    [
      'keeps both doses if two phones log the same dose minutes apart',
      'A adds-pill 0; A syncsAll; A ticks 0; A changes-setting 0; B ticks 0',
    ],
    [
      'merges two phones’ ticks of a drink from two days ago',
      'A adds-drink 1; A changesSource 9; A ticks 15; B ticks 3',
    ],
    [
      'keeps changes of two phones to different fields',
      'A adds-pill 0; A syncsAll; A edits-item-notes 0; A sends; B refills-pill 0',
    ],
    [
      'keeps a dose of a pill in a plan that was created offline',
      'A goesOffline; A adds-plan 1; A adds-pill 2; A ticks 1',
    ],
    [
      'keeps the last of two hours that both phones set for a pill',
      'A adds-pill 0; A syncsAll; A moves-far-time 9; A sends answerLost; B moves-far-time 21; B sends; A sends error',
    ],
    [
      'merges two phones’ ticks of the same dose when both sign in again',
      'A adds-drink 0; A syncsAll; A ticks 0; B ticks 0; B sends; A signsOutAndIn; A sends; B signsOutAndIn',
    ],
    [
      'keeps a dose that was unticked and ticked again',
      'A adds-drink 0; B syncsAll; B ticks 2; B syncsAll; B ticks 2; B ticks 2; B sends error',
    ],
    [
      'keeps two doses of one phone after a new sign-in',
      'A adds-pill 3; A takes-dose 14; A sends; A ticks 3; A signsOutAndIn',
    ],
    [
      'keeps ticks that both phones removed and set again',
      'A adds-drink 0; A syncsAll; A ticks 0; A syncsAll; A ticks 0; A ticks 0; B ticks 0; B ticks 0',
    ],
    [
      'keeps a tick that is set again after it was merged into another phone’s tick',
      'B adds-drink 13; A adds-drink 13; B ticks 26; A ticks 16; B sends answerLost; A sends twice; B adds-drink 6; B sends slow,refused; A ticks 9; B ticks 8; A sends; B ticks 20; A adds-drink 11; A ticks 8; A ticks 26',
    ],
    [
      'removes a plan that another phone deleted',
      'A adds-note 0; A syncsAll; A changes-setting 0; B deletes-plan 0; B sends; A sends refused',
    ],
    [
      'keeps a dose that both phones ticked, unticked and ticked again',
      'A adds-drink 0; A syncsAll; A ticks 1; B ticks 1; B sends; A ticks 1; B ticks 1; B ticks 1; A ticks 0; A ticks 1',
    ],
    [
      'keeps a tick that another phone removed and set again before this phone got its answer',
      'A adds-drink 0; A ticks 0; A sends twice,answerLost; B sends; B ticks 0; B sends slow; B ticks 0; A sends late',
    ],
    [
      'ticks a new pill and its whole plan before the pill’s arrival is confirmed',
      'A adds-pill 16; A ticks 21; A ticks-all 19; A sends answerLost; A syncsAll',
    ],
    [
      'keeps a pill in its old plan if another phone deletes the new one',
      'A adds-pill 0; A startsStorePlan; A syncsAll; A moves-item 1; B deletes-plan 0; B sends',
    ],
    [
      'ticks and moves a pill whose plan another phone has deleted',
      'A adds-pill 30; B deletes-plan 22; A startsStorePlan; A startsStorePlan; A ticks 14; A moves-item 0',
    ],
    [
      'keeps the doses of a drink that moved out of a deleted plan',
      'A startsStorePlan; A adds-drink 0; A ticks 9; A ticks 27; A ticks 3; A moves-item 28; A syncsAll; A deletes-plan 24',
    ],
    [
      'merges the same item from two phones although the service refuses one for a while',
      'B watchMeasures 2; B readsWatch; B sends; B startsStorePlan; A readsWatch; A sends refused',
    ],
    [
      'deletes a night although another phone imports more of it',
      'A watchMeasures 9; B readsWatch; B sends; A startsStorePlan; A deletes-reading 23; B watchMeasures 9',
    ],
    [
      'keeps the other phone’s symptom if one phone deletes the same symptom of its own',
      'A adds-same 27; B adds-same 19; B deletes-item 10; B syncsAll',
    ],
    [
      'does not show the dose of a deleted pill for another person who takes the same',
      'A adds-pill 18; A takes-dose 13; A addsForLeo 28; A deletes-item 1',
    ],
    [
      'answers only the user’s reminder when another person measures the same at that time',
      'A adds-value 10; A addsForLeo 28; A ticks 3',
    ],
    [
      'does not import a deleted ride again',
      'A watchMeasures 32; A readsWatch; A deletes-reading 0; B watchMeasures 36',
    ],
    [
      'keeps a water amount that was corrected in the app and at its source',
      'A watchMeasures 24; A readsWatch; A corrects-reading 0; A watchMeasures 28',
    ],
    [
      'counts late readings for the right day after flights to Tokyo and back',
      'A watchMeasures 0; A watchMeasures 1; A watchMeasures 25; A watchMeasures 37; A flies 0; A watchMeasures 0; A flies 0; A watchMeasures 24',
    ],
    ['ticks a whole plan whose reminders are off', 'A toggles-reminders 0; A adds-drink 9; A ticks-all 30'],
    [
      'brings back a plan on a full phone if the service refuses to delete it',
      'B fillsStorage; B deletes-plan 17; B sends refused',
    ],
    [
      'keeps a dose of an item that the service has refused and then taken without an answer',
      'A adds-drink 0; A sends refused; A ticks 0; A sends answerLost; A ticks 0',
    ],
    [
      'sends nothing about a deleted drink that the service has refused',
      'A adds-drink 0; A ticks 11; A ticks 31; A reschedules 22; A sends refused; A deletes-item 12',
    ],
  ])('%s', async (_, evening) => {
    // Two phones take part even where the steps mention only A.
    expect((await play(evening.split(';').map(parseStep), 2)).problem).toBeUndefined();
  });
  // The limit, about 2 hours 46 minutes, replaces Jest's default of 5 seconds. It has to cover all
  // evenings of the test and also the search for the shortest failure.
  test('shows the expected values on one phone after random steps', () => playRandomEvenings(1), 10_000_000);
  test('shows the expected values on two phones after random steps', () => playRandomEvenings(2), 10_000_000);
}

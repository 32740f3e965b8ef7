import fc from 'fast-check';
import { outsideServices } from '@/config/outsideServices';
import { setTimeZone, initialTimeZone } from '../testTimeZone';
import { ways, type WayName } from './deeds';
import { Evening, events, stepFrom, stepText, type Step } from './evening';
import { troubles, type Trouble } from './line';

jest.mock('@/services/data', () => jest.requireActual('./hand').dataInHand);
jest.mock('@/services/httpClient', () => ({
  ...jest.requireActual('@/services/httpClient'),
  httpClient: jest.requireActual('./hand').clientInHand,
}));

/** The phones know of health data, and the person has a band as well. */
jest.mock('@/platform/health', () => ({ health: { store: 'apple' } }));
outsideServices.fitbit.address = 'the band';

/** All but the date. */
const realTimers: FakeableAPI[] = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate', 'nextTick', 'queueMicrotask', 'performance']; // prettier-ignore
afterEach(() => jest.useRealTimers());

/** Without a number of evenings: as many as begin within a quarter of a minute. */
const asked = Number(process.env.EVENINGS ?? 0);
const timeWithout = 15_000;
/** An evening takes a few hundredths of a second. One that waits for something that never comes is wrong, too. */
const longest = 10_000;
const seed = Number(process.env.SEED ?? 1);

async function play(steps: readonly Step[], phones: number): Promise<{ problem?: string; story: string[] }> {
  setTimeZone(initialTimeZone);
  jest.useFakeTimers({ now: new Date(2024, 4, 20, 12), doNotFake: realTimers });
  // The same evening goes the same way again.
  let drawn = 1;
  const next = () => (drawn = (drawn * 48271) % 2147483647) / 2147483647;
  const chance = jest.spyOn(Math, 'random').mockImplementation(next);
  const evening = new Evening((minutes) => jest.setSystemTime(Date.now() + minutes * 60_000));
  let clock: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<never>((_, reject) => {
    clock = setTimeout(() => reject(new Error('The evening does not end')), longest);
  });
  try {
    await Promise.race([evening.play(steps, phones), end]);
    return { story: evening.story };
  } catch (error) {
    return {
      problem:
        error instanceof Error ? (error.name === 'Error' ? error.message : error.stack) : String(error),
      story: evening.story,
    };
  } finally {
    clearTimeout(clock);
    setTimeZone(initialTimeZone);
    chance.mockRestore();
  }
}

/** All that people may do, or only `WAYS`, such as "writes,tears". */
const wayNames = (process.env.WAYS?.split(',') ?? Object.keys(ways)) as WayName[];
const stepOf = (phones: number, names: readonly WayName[]): fc.Arbitrary<Step> => {
  const who = phones === 1 ? fc.constant('A' as const) : fc.constantFrom('A' as const, 'B' as const);
  const pick = fc.nat(39);
  const none = fc.constant<Trouble[]>([]);
  const one = (what: Step['what'], list: fc.Arbitrary<Trouble[]> = none) =>
    fc.record({ who, what: fc.constant(what), pick, troubles: list });
  const trouble = fc.constantFrom(...(Object.keys(troubles) as Trouble[]));
  return fc.oneof(
    { weight: 12, arbitrary: fc.constantFrom(...names).chain((name) => one(name)) },
    { weight: 5, arbitrary: one('ticks') },
    { weight: 8, arbitrary: one('sends', fc.array(trouble, { maxLength: 5 })) },
    { weight: 1, arbitrary: one('starts', fc.array(trouble, { maxLength: 4 })) },
    {
      weight: 2,
      arbitrary: fc
        .constantFrom('wears', 'wears', 'imports', 'imports', 'handsOver', 'cares')
        .chain((name) => one(name)),
    },
    { weight: 3, arbitrary: fc.constantFrom(...events).chain((name) => one(name)) },
  );
};

const few = { minLength: Math.min(2, wayNames.length), maxLength: Math.min(6, wayNames.length) };
/** On every other evening people do few kinds of things: what lies between two of these comes up more often. */
const evenings = (phones: number): fc.Arbitrary<Step[]> =>
  fc
    .oneof(fc.constant(wayNames), fc.subarray(wayNames, few))
    .chain((names) => fc.array(stepOf(phones, names), { minLength: 3, maxLength: 40, size: 'max' }));

/** The evening without anything that it can do without and still goes wrong. */
async function shortest(steps: readonly Step[], phones: number): Promise<readonly Step[]> {
  const isWrong = async (some: readonly Step[]) => (await play(some, phones)).problem !== undefined;
  let left = steps;
  for (let size = Math.ceil(steps.length / 2); size > 0; size = size === 1 ? 0 : Math.ceil(size / 2)) {
    for (let from = left.length - size; from >= -size; from -= size) {
      const fewer = left.filter((_, place) => place < from || place >= from + size);
      if (fewer.length < left.length && (await isWrong(fewer))) left = fewer;
    }
  }
  for (const [place, step] of left.entries()) {
    for (const trouble of step.troubles) {
      const calmer = { ...left[place], troubles: left[place].troubles.filter((one) => one !== trouble) };
      const tried = left.map((one, at) => (at === place ? calmer : one));
      if (await isWrong(tried)) left = tried;
    }
  }
  return left;
}

async function playMany(phones: number): Promise<void> {
  const start = performance.now();
  const result = await fc.check(
    fc.asyncProperty(evenings(phones), async (steps) => {
      if (!asked && performance.now() - start > timeWithout) return;
      const { problem } = await play(steps, phones);
      if (problem) throw new Error(problem);
    }),
    { seed, numRuns: asked || 1000, endOnFailure: true },
  );
  if (!result.failed) return;
  const steps = await shortest(result.counterexample![0], phones);
  const { problem, story } = await play(steps, phones);
  throw new Error(
    `An evening went wrong:\n\n${story.join('\n')}\n\n${problem}\n\n${steps.map(stepText).join('; ')}`,
  );
}

const replay = process.env.EVENING;
if (replay)
  test('this evening', async () => {
    const { problem, story } = await play(
      replay
        .trim()
        .split(/[\n;]+/)
        .map(stepFrom),
      Number(process.env.PHONES ?? 1),
    );
    console.log(story.join('\n'));
    expect(problem).toBeUndefined();
  });
else {
  // Short ones that random play may not come to in its time.
  test.each([
    ['both phones tick the same dose', 'A adds-pill 0; A rests; A ticks 0; B ticks 0'],
    [
      'both phones give the same dose, minutes apart: both stay',
      'A adds-pill 0; A rests; A ticks 0; A sets 0; B ticks 0',
    ],
    ['both phones tick a drink of two days ago', 'A adds-drink 1; A handsOver 9; A ticks 15; B ticks 3'],
    ['each phone changes something else', 'A adds-pill 0; A rests; A notes 0; A sends; B fills 0'],
    ['a dose of a pill in a plan made offline', 'A offline; A plans 1; A adds-pill 2; A ticks 1'],
    [
      'two times for a pill',
      'A adds-pill 0; A rests; A shifts 9; A sends unheard; B shifts 21; B sends; A sends fault',
    ],
    [
      'both phones tick the same dose and sign in anew',
      'A adds-drink 0; A rests; A ticks 0; B ticks 0; B sends; A signsOutAndIn; A sends; B signsOutAndIn',
    ],
    [
      'a dose taken back and ticked again',
      'A adds-drink 0; B rests; B ticks 2; B rests; B ticks 2; B ticks 2; B sends fault',
    ],
    [
      'two doses of one phone, and a new sign-in',
      'A adds-pill 3; A swallows 14; A sends; A ticks 3; A signsOutAndIn',
    ],
    [
      'both phones take back a tick and tick again',
      'A adds-drink 0; A rests; A ticks 0; A rests; A ticks 0; A ticks 0; B ticks 0; B ticks 0',
    ],
    [
      'a tick that gave way to another one is made anew',
      'B adds-drink 13; A adds-drink 13; B ticks 26; A ticks 16; B sends unheard; A sends twice; B adds-drink 6; B sends slow,refused; A ticks 9; B ticks 8; A sends; B ticks 20; A adds-drink 11; A ticks 8; A ticks 26',
    ],
    ['a plan deleted elsewhere', 'A writes 0; A rests; A sets 0; B drops 0; B sends; A sends refused'],
    [
      'both phones tick a dose, take it back and tick it again',
      'A adds-drink 0; A rests; A ticks 1; B ticks 1; B sends; A ticks 1; B ticks 1; B ticks 1; A ticks 0; A ticks 1',
    ],
    [
      'a tick is taken back elsewhere and made again, before this phone heard that it had arrived',
      'A adds-drink 0; A ticks 0; A sends twice,unheard; B sends; B ticks 0; B sends slow; B ticks 0; A sends late',
    ],
    [
      'a new pill is ticked, and then all of its plan, while nothing says that the pill has arrived',
      'A adds-pill 16; A ticks 21; A ticks-all 19; A sends unheard; A rests',
    ],
    [
      'a pill moves to a plan that the other phone deletes: it is where it was',
      'A adds-pill 0; A starts; A rests; A transfers 1; B drops 0; B sends',
    ],
    [
      'a pill is ticked and moves, while the other phone has deleted its plan',
      'A adds-pill 30; B drops 22; A starts; A starts; A ticks 14; A transfers 0',
    ],
    [
      'a dose is taken, its drink moves to another plan, and the first one is deleted',
      'A starts; A adds-drink 0; A ticks 9; A ticks 27; A ticks 3; A transfers 28; A rests; A drops 24',
    ],
    [
      'both phones make the same item of a plan, and the service refuses that of one for a while',
      'B wears 2; B imports; B sends; B starts; A imports; A sends refused',
    ],
    [
      'a night is deleted on one phone, and the other one reads more of it',
      'A wears 9; B imports; B sends; A starts; A forgets 23; B wears 9',
    ],
    [
      'both phones add the same symptom, and one takes its own back: that of the other stays',
      'A adds-alike 27; B adds-alike 19; B removes 10; B rests',
    ],
    [
      'her pill is gone, and Leo takes the same: her dose is none of his',
      'A adds-pill 18; A swallows 13; A cares 28; A removes 1',
    ],
    ['both are measured at the same time, and she was', 'A adds-value 10; A cares 28; A ticks 3'],
    ['a ride that was deleted doesn’t come back', 'A wears 32; A imports; A forgets 0; B wears 36'],
    ['water is put right here and at its source', 'A wears 24; A imports; A overrules 0; A wears 28'],
    [
      'a flight to Tokyo and back, after a day of which the watch tells late',
      'A wears 0; A wears 1; A wears 25; A wears 37; A flies 0; A wears 0; A flies 0; A wears 24',
    ],
    [
      'a whole plan is marked as done while its reminders are off',
      'A silences 0; A adds-drink 9; A ticks-all 30',
    ],
  ])('%s', async (_, evening) => {
    expect((await play(evening.split(';').map(stepFrom), 2)).problem).toBeUndefined();
  });
  test('one phone', () => playMany(1), 10_000_000);
  test('two phones', () => playMany(2), 10_000_000);
}

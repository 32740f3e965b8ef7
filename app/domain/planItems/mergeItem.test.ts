/*
 * Checks how the changes of two phones to one medication are merged. Each case starts from a
 * version that both phones knew, turns one phone's changes into stored item rows and the other's
 * into a request, and compares the merged reminder times with the expected ones. The request names
 * only the fields that differ from the common version, so the cached item keeps its other changes.
 * Most schedules are written as short texts, which are parsed into reminder times and printed back
 * after the merge. Where a case depends on the current day, the clock is set to 2026-05-22 before
 * anything is compared or merged.
 */
import { doseOfTime } from '../basics/doseOfTime';
import { addDays } from '../basics/dates';
import { listChangedFields } from '../records/changedFields';
import type { ReminderTime } from '../records/records';
import { toSentItem, type ItemRow } from './itemForms';
import { reminderAmountsText } from './itemState';
import { toComparableEntries, mergeItem } from './mergeItem';
import { lastDayOf, weekdayFlags } from './scheduleRows';
import { withLastDay } from './steps';

// Some tests set the clock and others don't. Without this reset, a fixed date would carry over
// into the tests that follow.
afterEach(() => jest.useRealTimers());

/**
 * The fixed id matters: the merge matches reminder times by id, so two rows built from this count
 * as the same time with another amount, not as one deleted and one added. `dose_q` counts
 * multiples of the item's dose.
 */
const time = (dose_q: number) => ({ id: 7, dose_time: '20:00:00', ...weekdayFlags(() => true), dose_q });
const tablets = (count: number): ItemRow => ({
  id: 1,
  ele_name: 'Prednisone',
  dose_q1: 1,
  dose_u1: 6,
  tracker_frequency: [time(count)],
});
/**
 * Has the same reminder time as `tablets(1)`, but the dose is in milligrams: `milligrams(40)` asks
 * for one times 40 mg. With 5 as the dose, a `dose_q` of 1.5 means 7.5 mg.
 */
const milligrams = (dose: number): ItemRow => ({
  ...tablets(1),
  dose_q1: dose,
  dose_u1: 1,
});
// Each row has the tablets that both phones knew, the milligrams that are stored by now, and the
// tablets that are sent. In the first one, 2 tablets became 40 mg on one phone and 3 tablets on
// the other.
test.each([
  ['three in place of two', [2, 40, 3], '3 pills'],
  ['one in place of two', [2, 40, 1], '1 pill'],
  ['two in place of one', [1, 500, 2], '2 pills'],
])(
  'merges milligrams from one phone with a number of tablets from the other: %s',
  (_, [before, dose, after], expected) => {
    const sent = toSentItem('medication', tablets(after), false);
    // Both sides have the same dose and unit here, so the request changes only the number of
    // tablets, not the dose of the item.
    const changed = listChangedFields([toComparableEntries('medication', sent, tablets(before))])!;
    // The number and its unit are merged as one part. The 3 must therefore arrive as 3 pills,
    // although the cached item counts in milligrams.
    expect(reminderAmountsText(mergeItem('medication', milligrams(dose), sent, changed))).toBe(expected);
  },
);

/**
 * Parses "2: 10 from 05-23 until 05-25 at 21:00" into a reminder time with this id and milligrams. With
 * "alone", it isn't a step of the same dose as the others.
 */
function step(text: string): ReminderTime {
  const [, id, dose] = /^(\d+): (\S+)/.exec(text)!;
  // Finds the word after a keyword, wherever it is in the text, or undefined if the keyword is
  // missing. The defaults below rely on that.
  const field = (word: string) => new RegExp(` ${word} (\\S+)`).exec(text)?.[1];
  const dateAfter = (word: string) => (field(word) ? `2026-${field(word)}` : null);
  // The amount becomes a multiple of 5 mg, so "10" gives a `dose_q` of 2. Without "from", the step
  // begins on 2026-05-01, and without "until", it has no end. The shared `step_of` is what makes
  // several texts steps of one dose; a time without it is taken in addition to them.
  return {
    ...time(Number(dose) / 5),
    id: Number(id),
    dose_time: `${field('at') ?? '20:00'}:00`,
    start_date: dateAfter('from') ?? '2026-05-01',
    end_date: dateAfter('until'),
    ...(!text.endsWith(' alone') && { step_of: 1 }),
  };
}

/**
 * Reverses `step`, so that results can be compared as texts. It leaves out the same defaults, the
 * first day 05-01 and the hour 20:00, and doesn't print "alone": expected texts never have that
 * word. The amount is right only if `dose_q` counts multiples of 5 mg.
 */
function stepText({ id, dose_q, dose_time, start_date, end_date }: ReminderTime): string {
  // Keeps month and day, also if a time of day follows the date.
  const [begin, end] = [start_date, end_date].map((date) => date?.slice(5, 10));
  const from = begin === '05-01' ? '' : ` from ${begin}`;
  const clock = dose_time!.slice(0, 5);
  return `${id}: ${Number(dose_q) * 5}${from}${end ? ` until ${end}` : ''}${clock === '20:00' ? '' : ` at ${clock}`}`;
}

/** Parses several steps. A step that ends right before the next one has no last day of its own. */
const steps = (texts: string[]): ReminderTime[] => {
  const times = texts.map(step);
  // Looks at all steps, because the next one may stand anywhere in the list: step 3 often fills
  // the days before step 2.
  const isNext = (end: string) => times.some(({ start_date }) => start_date === addDays(end, 1));
  // In "1: 5 until 05-22" and "2: 10 from 05-23", the first step ends only because the second one
  // begins. The merge compares just the last days that a user has set, so this end must be marked
  // as none. Otherwise, moving step 2 would also look like a change to the end of step 1.
  return times.map((time) => ({
    ...time,
    ...(time.end_date && isNext(time.end_date) && { last_day: 'none' }),
  }));
};

const singleStep = ['1: 5'];
const twoSteps = ['1: 5 until 05-29', '2: 10 from 05-30'];

// `before` is what both phones knew, `known` what one of them has already stored, and `sent` what
// the other one saves afterwards. In the case with a step between two others, step 4 begins on
// 05-26: step 2 now ends on 05-25 instead of 05-29, and step 4 takes over its remaining days until
// 05-29.
test.each<[string, Record<'before' | 'known' | 'sent' | 'expected', string[]>]>([
  [
    '10 mg from tomorrow, and 15 mg from Tuesday',
    {
      before: singleStep,
      known: ['1: 5 until 05-22', '2: 10 from 05-23'],
      sent: ['1: 5 until 05-25', '3: 15 from 05-26'],
      expected: ['1: 5 until 05-22', '2: 10 from 05-23 until 05-25', '3: 15 from 05-26'],
    },
  ],
  [
    '15 mg from Tuesday, and 10 mg from tomorrow',
    {
      before: singleStep,
      known: ['1: 5 until 05-25', '3: 15 from 05-26'],
      sent: ['1: 5 until 05-22', '2: 10 from 05-23'],
      expected: ['1: 5 until 05-22', '3: 15 from 05-26', '2: 10 from 05-23 until 05-25'],
    },
  ],
  [
    '10 mg from tomorrow, and another hour from tomorrow',
    {
      before: singleStep,
      known: ['1: 5 until 05-22', '2: 10 from 05-23'],
      sent: ['1: 5 until 05-22', '3: 5 from 05-23 at 21:00'],
      expected: ['1: 5 until 05-22', '2: 10 from 05-23 at 21:00'],
    },
  ],
  [
    'no change, and a pause between the steps',
    {
      before: twoSteps,
      known: twoSteps,
      sent: ['1: 5 until 05-29', '2: 10 from 06-06'],
      expected: ['1: 5 until 05-29', '2: 10 from 06-06'],
    },
  ],
  [
    'no change, and another step in place of the second',
    {
      before: twoSteps,
      known: twoSteps,
      sent: ['1: 5 until 05-29', '3: 5 from 05-30 at 22:00'],
      expected: ['1: 5 until 05-29', '3: 5 from 05-30 at 22:00'],
    },
  ],
  [
    'the next step deleted, and brought forward',
    {
      before: twoSteps,
      known: singleStep,
      sent: ['1: 5 until 05-24', '2: 10 from 05-25'],
      expected: singleStep,
    },
  ],
  [
    'two steps, and one that begins between them',
    {
      before: singleStep,
      known: ['1: 5 until 05-22', '2: 10 from 05-23 until 05-29', '3: 20 from 05-30'],
      sent: ['1: 5 until 05-25', '4: 15 from 05-26'],
      expected: [
        '1: 5 until 05-22',
        '2: 10 from 05-23 until 05-25',
        '3: 20 from 05-30',
        '4: 15 from 05-26 until 05-29',
      ],
    },
  ],
  [
    'the next step deleted, and another step added after it',
    {
      before: twoSteps,
      known: singleStep,
      sent: ['1: 5 until 05-29', '2: 10 from 05-30 until 06-05', '3: 15 from 06-06'],
      expected: ['1: 5 until 06-05', '3: 15 from 06-06'],
    },
  ],
  [
    '10 mg from today, and 15 mg in place of all earlier days',
    {
      before: singleStep,
      known: ['1: 5 until 05-21', '2: 10 from 05-22'],
      sent: ['1: 15 from 05-22'],
      expected: ['2: 10 from 05-22'],
    },
  ],
  [
    'the next step postponed, and another one added before it',
    {
      before: twoSteps,
      known: ['1: 5 until 06-05', '2: 10 from 06-06'],
      sent: ['1: 5 until 05-24', '2: 10 from 05-30', '3: 7.5 from 05-25 until 05-29'],
      expected: ['1: 5 until 05-24', '2: 10 from 06-06', '3: 7.5 from 05-25 until 06-05'],
    },
  ],
  [
    'the next step brought forward, and another one added before it',
    {
      before: twoSteps,
      known: ['1: 5 until 05-24', '2: 10 from 05-25'],
      sent: ['1: 5 until 05-24', '2: 10 from 05-30', '3: 7.5 from 05-25 until 05-29'],
      expected: ['1: 5 until 05-24', '2: 10 from 05-25'],
    },
  ],
])('merges the next steps that two phones have planned: %s', (_, times) => {
  // "Today" and "tomorrow" in the case names refer to this day, and the merge itself asks whether
  // a step is active today or already over.
  jest.useFakeTimers({ now: new Date('2026-05-22T12:00:00') });
  const item = (texts: string[]): ItemRow => ({ ...milligrams(5), tracker_frequency: steps(texts) });
  const sent = toSentItem('medication', item(times.sent), false);
  // The comparison is with `before`, not with `known`. Compared with `known`, everything that the
  // first phone has changed would look like a change of the second one, and would be undone.
  const changed = listChangedFields([toComparableEntries('medication', sent, item(times.before))])!;
  const merged = mergeItem('medication', item(times.known), sent, changed);
  // The order counts here: times that are already stored come first, and added ones follow. That
  // is why step 3 precedes step 2 in the second case.
  expect(merged.tracker_frequency!.map(stepText)).toEqual(times.expected);
});

/** A medication as one phone knows it: its dose, first and last day, and reminder times. */
interface Known {
  dose?: number;
  /**
   * Month and day, as in the texts. Without it, the medication begins on 05-01, like a step
   * without "from".
   */
  first?: string;
  last?: string;
  /**
   * Amounts are in milligrams, whatever the dose is.
   */
  times: string[];
}
/**
 * `steps` counts in multiples of 5 mg, so the amounts are converted to multiples of this
 * medication's dose. With a dose of 10 mg, "1: 5" changes from a `dose_q` of 1 to 0.5, and "2: 10"
 * from 2 to 1.
 */
const medicationOf = ({ dose = 5, first, last, times }: Known): ItemRow => ({
  ...milligrams(dose),
  start_date: `2026-${first ?? '05-01'}`,
  end_date: last ? `2026-${last}` : null,
  tracker_frequency: steps(times).map((time) => ({ ...time, dose_q: (Number(time.dose_q) * 5) / dose })),
});

const withOwnEnds = (item: ItemRow): ItemRow => ({
  ...item,
  tracker_frequency: item.tracker_frequency!.map((time) => withLastDay(time, lastDayOf(time))),
});

/** Returns the merged times if one phone has sent `known`, and another one then sends `change`. */
function mergedTexts(before: Known, known: Known, change: Known): string[] {
  jest.useFakeTimers({ now: new Date('2026-05-22T12:00:00') });
  const sent = toSentItem('medication', medicationOf(change), false);
  const changed = listChangedFields([toComparableEntries('medication', sent, medicationOf(before))])!;
  const merged = mergeItem('medication', medicationOf(known), sent, changed);
  // The merged item may have another dose than 5 mg, but `stepText` multiplies by 5. At a dose of
  // 10 mg, a time that follows it gets a `dose_q` of 2 here, and is printed as 10.
  const withAmount = (time: ReminderTime) => ({ ...time, dose_q: doseOfTime(time, merged).dose / 5 });
  // Which times come first depends on which phone was stored first. Sorting the texts, which begin
  // with the id, makes both orders comparable.
  return merged.tracker_frequency!.map(withAmount).map(stepText).sort();
}

// In the case of a permanent and a three-day dose, steps 2 and 3 both begin on 05-25. The shorter
// one keeps its days until 05-27, and the permanent one begins on 05-28. In the case of a pause,
// step 2 is moved from 05-25 to the new first day, 05-28. Step 1 would begin on that day too, and
// is left out because it came before step 2.
test.each<[string, Record<'before' | 'one' | 'other', Known>, expected: string[]]>([
  [
    'a step is postponed on its first day, and moved to another hour',
    {
      before: { times: ['1: 5 until 05-21', '2: 10 from 05-22'] },
      one: { times: ['1: 5 until 05-28', '2: 10 from 05-29'] },
      other: { times: ['1: 5 until 05-21', '2: 10 from 05-22 at 21:00'] },
    },
    ['1: 5 until 05-28', '2: 10 from 05-29 at 21:00'],
  ],
  [
    'a planned rise has become the dose, and 5 mg were added as an extra time',
    {
      before: { times: ['1: 5 until 05-21', '2: 10 from 05-22'] },
      one: { dose: 10, times: ['1: 5 until 05-21', '2: 10 from 05-22 at 21:00'] },
      other: { times: ['1: 5 until 05-21', '2: 10 from 05-22', '3: 5 from 05-23 at 12:00 alone'] },
    },
    ['1: 5 until 05-21', '2: 10 from 05-22 at 21:00', '3: 5 from 05-23 at 12:00'],
  ],
  [
    'a last day, and another dose',
    {
      before: { times: ['1: 5'] },
      one: { last: '06-01', times: ['1: 5 until 06-01'] },
      other: { times: ['1: 5 until 05-24', '2: 10 from 05-25'] },
    },
    ['1: 5 until 05-24', '2: 10 from 05-25 until 06-01'],
  ],
  [
    'a pause, and another dose that would have begun during it',
    {
      before: { times: ['1: 5'] },
      one: { first: '05-28', times: ['1: 5 from 05-28'] },
      other: { times: ['1: 5 until 05-24', '2: 10 from 05-25'] },
    },
    ['2: 10 from 05-28'],
  ],
  [
    'the medication’s last day is removed, but the reminder keeps it as its own',
    {
      before: { last: '05-30', times: ['1: 5 until 05-30'] },
      one: { times: ['1: 5 until 05-30'] },
      other: { last: '05-30', times: ['1: 5 until 05-30 at 21:00'] },
    },
    ['1: 5 until 05-30 at 21:00'],
  ],
  [
    '10 mg in place of 5 mg, and 10 mg in addition, at the same hour',
    {
      before: { times: ['1: 5'] },
      one: { times: ['1: 5 until 05-25', '2: 10 from 05-26'] },
      other: { times: ['1: 5', '3: 10 from 05-26 until 05-26 alone'] },
    },
    ['1: 5 until 05-25', '2: 10 from 05-26', '3: 10 from 05-26 until 05-26'],
  ],
  [
    'a pause until today, and another dose in place of the paused one since yesterday',
    {
      before: { times: ['1: 5'] },
      one: { times: ['1: 5 from 05-22'] },
      other: { times: ['1: 5 until 05-20', '2: 10 from 05-21'] },
    },
    ['2: 10 from 05-21'],
  ],
  [
    'another dose that no reminder follows, and a new reminder that keeps its amount',
    {
      before: { times: ['1: 5'] },
      one: { dose: 10, times: ['1: 7'] },
      other: { times: ['1: 5', '2: 5 at 12:00 alone'] },
    },
    ['1: 7', '2: 5 at 12:00'],
  ],
  [
    'each phone deletes another step of a dose: the current one goes on',
    {
      before: { times: ['1: 5 until 05-24', '2: 10 from 05-25'] },
      one: { times: ['1: 5'] },
      other: { times: ['2: 10 from 05-25'] },
    },
    ['1: 5'],
  ],
  [
    'each phone deletes another step, and the next one has begun: the first one goes on',
    {
      before: { times: ['1: 5 until 05-21', '2: 10 from 05-22 until 05-29', '3: 15 from 05-30'] },
      one: { times: ['1: 5 until 05-29', '3: 15 from 05-30'] },
      other: { times: ['2: 10 from 05-22 until 05-29', '3: 15 from 05-30'] },
    },
    ['1: 5 until 05-29', '3: 15 from 05-30'],
  ],
  [
    'a permanent and a three-day dose from the same day on',
    {
      before: { times: ['1: 5'] },
      one: { times: ['1: 5 until 05-24', '2: 10 from 05-25'] },
      other: { times: ['1: 5 until 05-24', '3: 15 from 05-25 until 05-27'] },
    },
    ['1: 5 until 05-24', '2: 10 from 05-28', '3: 15 from 05-25 until 05-27'],
  ],
  [
    'a permanent and a temporary dose, and the next step begins before the temporary one ends',
    {
      before: { times: ['1: 5 until 05-27', '4: 20 from 05-28'] },
      one: { times: ['1: 5 until 05-24', '2: 10 from 05-25 until 05-27', '4: 20 from 05-28'] },
      other: { times: ['1: 5 until 05-24', '3: 15 from 05-25 until 05-29', '4: 20 from 05-28'] },
    },
    ['1: 5 until 05-24', '3: 15 from 05-25 until 05-27', '4: 20 from 05-28'],
  ],
])(
  'merges the changes of two phones to the same result, whichever is sent first: %s',
  (_, { before, one, other }, expected) => {
    expect(mergedTexts(before, one, other)).toEqual(expected);
    // The same two changes with the roles exchanged: the phone whose version was stored is now the
    // one that sends.
    expect(mergedTexts(before, other, one)).toEqual(expected);
  },
);

// The first value is what both phones knew, the second what one of them has stored since: a later
// last day, or a first one.
test.each([
  ['1: 5 until 05-30', '1: 5 until 06-06'],
  ['1: 5', '1: 5 until 06-06'],
])('keeps the last day of one phone if the other one has moved the hour: %s', (time, longer) => {
  const before = { times: [time] };
  const moved = medicationOf({ times: [`${time} at 21:00`] });
  // The sheet of a reminder time also stores its own last day.
  const sent = toSentItem('medication', withOwnEnds(moved), false);
  const changed = listChangedFields([toComparableEntries('medication', sent, medicationOf(before))])!;
  const merged = mergeItem('medication', medicationOf({ times: [longer] }), sent, changed);
  // Only the hour comes from the request. Its last day is the one from before, so it doesn't count
  // as a change, and the stored 06-06 stays.
  expect(merged.tracker_frequency!.map(stepText)).toEqual([`${longer} at 21:00`]);
});

test('keeps a medication stopped if another phone has changed its next doses', () => {
  const item = (texts: string[], end_date: string | null = null): ItemRow => ({
    ...milligrams(5),
    end_date,
    tracker_frequency: steps(texts),
  });
  // Stopping also ends the planned step on 05-22, before its first day on 05-30, so it is never
  // due.
  const stopped = item(['1: 5 until 05-22', '2: 10 from 05-30 until 05-22'], '2026-05-22');
  const raised = item(['1: 5 until 05-25', '2: 10 from 06-06', '3: 7.5 from 05-26 until 06-05']);
  jest.useFakeTimers({ now: new Date('2026-05-22T12:00:00') });
  // Covers both orders. If the stop is stored first, the request still has no last day, as before,
  // so the stored one isn't touched. If the stop is sent second, its last day is a change and must
  // also end the steps that the other phone has added.
  for (const [known, change] of [
    [stopped, raised],
    [raised, stopped],
  ]) {
    const sent = toSentItem('medication', change, false);
    const changed = listChangedFields([toComparableEntries('medication', sent, item(twoSteps))])!;
    const { tracker_frequency } = mergeItem('medication', known, sent, changed);
    // The expected list is as long as the result, so this checks the last day of each remaining
    // time, not which times remain.
    expect(tracker_frequency!.map(({ end_date }) => end_date?.slice(0, 10))).toEqual(
      tracker_frequency!.map(() => '2026-05-22'),
    );
  }
});

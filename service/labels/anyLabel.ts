// Random labels, entered in different ways: step by step or hour by hour, with each last day or only with
// the first day of the next step.
import fc from 'fast-check';
import type { Dose } from './label';

interface Step {
  amounts: readonly number[];
  /** In days. */
  length: number;
  weekdays?: readonly number[];
  everyOther?: boolean;
  /** Another amount on some weekdays. */
  otherWeekdays?: { amount: number; weekdays: readonly number[] };
}

const amount = fc.constantFrom(0.5, 5, 10, 20);
const length = fc.constantFrom(1, 3, 5, 7, 10, 14);
const weekdays = fc.subarray([0, 1, 2, 3, 4, 5, 6], { minLength: 1, maxLength: 3 });
/** Creates the amounts of a day: the same one, up to `most` times. */
const timesADay = (most = 4) =>
  fc
    .tuple(amount, fc.integer({ min: 1, max: most }))
    .map(([doseAmount, times]) => Array<number>(times).fill(doseAmount));

const steps: Record<string, fc.Arbitrary<Step[]>> = {
  '10 mg twice a day for 7 days, then 5 mg': fc.array(fc.record({ amounts: timesADay(), length }), {
    minLength: 1,
    maxLength: 4,
  }),
  '20 mg, then 10 mg, then 5 mg': fc
    .tuple(fc.subarray([40, 20, 10, 5], { minLength: 2 }), fc.integer({ min: 1, max: 3 }), length)
    .map(([amounts, times, days]) =>
      amounts.map((doseAmount) => ({ amounts: Array<number>(times).fill(doseAmount), length: days })),
    ),
  '10 mg on Mondays and Fridays': fc
    .record({ amounts: timesADay(), weekdays, length: fc.constant(21) })
    .map((step) => [step]),
  '10 mg every other day': fc
    .record({ amounts: timesADay(2), everyOther: fc.constant(true), length: fc.constant(21) })
    .map((step) => [step]),
  '5 mg, 7.5 mg on Tuesdays': fc
    .tuple(weekdays, fc.array(fc.constantFrom(7, 14, 21), { minLength: 1, maxLength: 2 }))
    .map(([chosenWeekdays, lengths]) =>
      lengths.map((days, place) => ({
        amounts: [5 - place],
        length: days,
        otherWeekdays: { amount: 7.5, weekdays: chosenWeekdays },
      })),
    ),
};

const anyEntryStyle = fc.record({
  hasNoLastDay: fc.boolean(),
  entersHourByHour: fc.boolean(),
  entersFirstDaysOnly: fc.boolean(),
  entersWeekdaysFirst: fc.boolean(),
});

/** Creates the doses of a random label, in the order in which they are entered. */
export const anyLabel: fc.Arbitrary<Dose[]> = fc
  .tuple(fc.constantFrom(...Object.keys(steps)), anyEntryStyle)
  .chain(([kind, style]) =>
    // Without last days, it is ambiguous which dose ends if the next step has fewer doses a day. Only use
    // this style for labels with equally many.
    steps[kind].map((stepsOfLabel) =>
      createDoses(stepsOfLabel, {
        ...style,
        entersFirstDaysOnly: style.entersFirstDaysOnly && kind.includes('20'),
      }),
    ),
  );

type EntryStyle = typeof anyEntryStyle extends fc.Arbitrary<infer One> ? One : never;

/** Creates the doses of these steps, in the order in which a user with this style enters them. */
function createDoses(
  stepsOfLabel: readonly Step[],
  { hasNoLastDay, entersHourByHour, entersFirstDaysOnly, entersWeekdaysFirst }: EntryStyle,
): Dose[] {
  let from = 1;
  const hours = stepsOfLabel.flatMap(({ amounts, length: days, otherWeekdays, ...rule }, place) => {
    const isLast = place === stepsOfLabel.length - 1;
    const period = { from, until: isLast && hasNoLastDay ? undefined : from + days - 1 };
    from += days;
    return amounts.map((doseAmount, hour) => {
      const dose: Dose = { amount: doseAmount, ...rule, ...period, isOpen: entersFirstDaysOnly && !isLast };
      const doses = otherWeekdays ? [dose, { ...dose, ...otherWeekdays }] : [dose];
      return { hour, doses: entersWeekdaysFirst ? doses.reverse() : doses };
    });
  });
  const ordered = entersHourByHour ? hours.sort((a, b) => a.hour - b.hour) : hours;
  return ordered.flatMap(({ doses }) => doses);
}

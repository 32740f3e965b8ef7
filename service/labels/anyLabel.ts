// Labels as a program makes them up, each entered as people do: step by step or hour by hour, with each last day, or with the first day of what
// comes next.
import fc from 'fast-check';
import type { Dose } from './label';

interface Step {
  amounts: readonly number[];
  /** In days. */
  length: number;
  weekdays?: readonly number[];
  everyOther?: boolean;
  /** On these days of the week, another amount. */
  but?: { amount: number; weekdays: readonly number[] };
}

const amount = fc.constantFrom(0.5, 5, 10, 20);
const length = fc.constantFrom(1, 3, 5, 7, 10, 14);
const weekdays = fc.subarray([0, 1, 2, 3, 4, 5, 6], { minLength: 1, maxLength: 3 });
const timesADay = (most = 4) =>
  fc.tuple(amount, fc.integer({ min: 1, max: most })).map(([one, times]) => Array<number>(times).fill(one));

const steps: Record<string, fc.Arbitrary<Step[]>> = {
  '10 mg twice a day for 7 days, then 5 mg': fc.array(fc.record({ amounts: timesADay(), length }), {
    minLength: 1,
    maxLength: 4,
  }),
  '20 mg, then 10 mg, then 5 mg': fc
    .tuple(fc.subarray([40, 20, 10, 5], { minLength: 2 }), fc.integer({ min: 1, max: 3 }), length)
    .map(([amounts, times, days]) =>
      amounts.map((one) => ({ amounts: Array<number>(times).fill(one), length: days })),
    ),
  '10 mg on Mondays and Fridays': fc
    .record({ amounts: timesADay(), weekdays, length: fc.constant(21) })
    .map((step) => [step]),
  '10 mg every other day': fc
    .record({ amounts: timesADay(2), everyOther: fc.constant(true), length: fc.constant(21) })
    .map((step) => [step]),
  '5 mg, 7.5 mg on Tuesdays': fc
    .tuple(weekdays, fc.array(fc.constantFrom(7, 14, 21), { minLength: 1, maxLength: 2 }))
    .map(([some, lengths]) =>
      lengths.map((days, place) => ({
        amounts: [5 - place],
        length: days,
        but: { amount: 7.5, weekdays: some },
      })),
    ),
};

const manner = fc.record({
  isForGood: fc.boolean(),
  isHourByHour: fc.boolean(),
  isByFirstDay: fc.boolean(),
  isButFirst: fc.boolean(),
});

/** What is entered, one after the other. */
export const anyLabel: fc.Arbitrary<Dose[]> = fc
  .tuple(fc.constantFrom(...Object.keys(steps)), manner)
  .chain(([kind, how]) =>
    // Who says no last day where less often comes next leaves it open which dose that is.
    steps[kind].map((all) => entered(all, { ...how, isByFirstDay: how.isByFirstDay && kind.includes('20') })),
  );

type Manner = typeof manner extends fc.Arbitrary<infer One> ? One : never;

function entered(
  all: readonly Step[],
  { isForGood, isHourByHour, isByFirstDay, isButFirst }: Manner,
): Dose[] {
  let from = 1;
  const hours = all.flatMap(({ amounts, length: days, but, ...rule }, place) => {
    const isLast = place === all.length - 1;
    const span = { from, until: isLast && isForGood ? undefined : from + days - 1 };
    from += days;
    return amounts.map((one, hour) => {
      const dose: Dose = { amount: one, ...rule, ...span, isOpen: isByFirstDay && !isLast };
      const doses = but ? [dose, { ...dose, ...but }] : [dose];
      return { hour, doses: isButFirst ? doses.reverse() : doses };
    });
  });
  const ordered = isHourByHour ? hours.sort((one, other) => one.hour - other.hour) : hours;
  return ordered.flatMap(({ doses }) => doses);
}

// Tests that all doses of a day change together: if one of them is extended by a week, or its next step is
// postponed, the others are extended, too, and all later steps are shifted. Uses random labels: `LABELS=300
// SEED=2` tests that many, from another seed.
import fc from 'fast-check';
import { fakeDateInTests } from '../changingDoses/person';
import { anyLabel } from './anyLabel';
import { comparedDays, dueDosesFrom, enterLabel } from './enterLabel';
import { describeDays, describeSum, takenOn, type Dose } from './label';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));
jest.mock('@/components/sheets/Toast', () => ({
  ...jest.requireActual('@/components/sheets/Toast'),
  showToast: jest.fn(),
}));

fakeDateInTests();

/** Converts a day of the label, whose first day is January 8. */
const januaryDayOf = (day: number) => day + 7;

const anyChange = fc.record({
  doses: anyLabel.filter((doses) => doses.every(({ weekdays, everyOther }) => !weekdays && !everyOther)),
  /** Selects one of the steps' last days. */
  lastDayIndex: fc.nat(),
  moreDays: fc.constantFrom(2, 7),
  /** True to postpone the next step instead of extending the current one. */
  isPostponed: fc.boolean(),
  where: fc.constantFrom('onPage' as const, 'inList' as const),
});

/**
 * Creates the change of one reminder that extends the doses ending on `day`. `dueDay` is a day on which
 * the reminder is due.
 */
function createEdit(doses: readonly Dose[], day: number, moreDays: number, isPostponed: boolean) {
  const isLast = ({ until }: Dose) => until !== undefined && !doses.some(({ from }) => from > until);
  // Postponing the last step would keep its last day, so extend the step before it.
  const next = doses.find((dose) => dose.from === day + 1 && !isLast(dose));
  if (isPostponed && next)
    return { dose: next, dueDay: day + 1, input: { from: januaryDayOf(day + 1 + moreDays) } };
  return {
    dose: doses.find(({ until }) => until === day)!,
    dueDay: day,
    input: { until: januaryDayOf(day + moreDays) },
  };
}

test('extends all doses of a day when one of them is extended, and shifts the later steps', async () => {
  const failures: string[] = [];
  const numRuns = Number(process.env.LABELS ?? 40);
  for (const { doses, lastDayIndex, moreDays, isPostponed, where } of fc.sample(anyChange, {
    seed: Number(process.env.SEED ?? 1),
    numRuns,
  })) {
    const lastDays = doses.flatMap(({ until }) => (until && until > 1 && until < 30 ? until : []));
    if (lastDays.length === 0) continue;
    const day = lastDays[lastDayIndex % lastDays.length];
    const { dose, dueDay, input } = createEdit(doses, day, moreDays, isPostponed);
    const person = await enterLabel(doses, 'reading each question');
    await person.onPage.save();
    const due = person.dosesOn(januaryDayOf(dueDay)).split(' + ');
    const clock = due.find((text) => text.endsWith(` ${dose.amount}`))!.split(' ')[0];
    await person[where].change({ day: januaryDayOf(dueDay), clock: clock.padStart(5, '0') }, input, false);
    await person.onPage.save();
    const intended = Array.from({ length: comparedDays }, (_, place) => {
      const originalDay = place < day ? place + 1 : Math.max(day, place + 1 - moreDays);
      return describeSum(takenOn(originalDay, doses).map(({ amount }) => ({ amount })));
    });
    const actual = describeDays(dueDosesFrom(1, person, false));
    if (actual !== describeDays(intended))
      failures.push(
        [
          JSON.stringify(doses),
          JSON.stringify({ dueDay, clock, input }),
          describeDays(intended),
          actual,
        ].join('\n'),
      );
  }
  expect(failures.sort((a, b) => a.length - b.length).join('\n\n')).toBe('');
});

// “Twice a day for one more week”, or “the 5 mg only from Monday on”: people say that of one reminder, whichever they see first. The order is
// one: its days come as before, and one of them as often as there are more. With `LABELS=300`, so many are played; `SEED=2` plays others.
import fc from 'fast-check';
import { fakeTheDate } from '../changingDoses/person';
import { anyLabel } from './anyLabel';
import { compared, comesFrom, enter } from './enterLabel';
import { inShort, sumOf, takenOn, type Dose } from './label';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));
jest.mock('@/components/sheets/Toast', () => ({
  ...jest.requireActual('@/components/sheets/Toast'),
  showToast: jest.fn(),
}));

fakeTheDate();

/** A label's first day is January 8. */
const january = (day: number) => day + 7;

const anyChange = fc.record({
  doses: anyLabel.filter((doses) => doses.every(({ weekdays, everyOther }) => !weekdays && !everyOther)),
  /** One of the last days. */
  which: fc.nat(),
  more: fc.constantFrom(2, 7),
  /** What comes next is put off, in place of saying that it is taken for longer. */
  isPutOff: fc.boolean(),
  where: fc.constantFrom('onPage' as const, 'inList' as const),
});

/** What is said, and of which day's dose. */
function change(doses: readonly Dose[], day: number, more: number, isPutOff: boolean) {
  const isLast = ({ until }: Dose) => until !== undefined && !doses.some(({ from }) => from > until);
  // Of the last dose, its sheet tells the last day, also when it is put off.
  const next = doses.find((dose) => dose.from === day + 1 && !isLast(dose));
  if (isPutOff && next) return { one: next, on: day + 1, typed: { from: january(day + 1 + more) } };
  return { one: doses.find(({ until }) => until === day)!, on: day, typed: { until: january(day + more) } };
}

test('“one more week”, said of one reminder, holds for the order, and what comes later comes later', async () => {
  const wrong: string[] = [];
  const numRuns = Number(process.env.LABELS ?? 40);
  for (const { doses, which, more, isPutOff, where } of fc.sample(anyChange, {
    seed: Number(process.env.SEED ?? 1),
    numRuns,
  })) {
    const lastDays = doses.flatMap(({ until }) => (until && until > 1 && until < 30 ? until : []));
    if (lastDays.length === 0) continue;
    const day = lastDays[which % lastDays.length];
    const { one, on, typed } = change(doses, day, more, isPutOff);
    const person = await enter(doses, 'who reads');
    await person.onPage.save();
    const due = person.on(january(on)).split(' + ');
    const clock = due.find((dose) => dose.endsWith(` ${one.amount}`))!.split(' ')[0];
    await person[where].change({ day: january(on), clock: clock.padStart(5, '0') }, typed, false);
    await person.onPage.save();
    const meant = Array.from({ length: compared }, (_, place) => {
      const before = place < day ? place + 1 : Math.max(day, place + 1 - more);
      return sumOf(takenOn(before, doses).map(({ amount }) => ({ amount })));
    });
    const comes = inShort(comesFrom(1, person, false));
    if (comes !== inShort(meant))
      wrong.push(
        [JSON.stringify(doses), JSON.stringify({ on, clock, typed }), inShort(meant), comes].join('\n'),
      );
  }
  expect(wrong.sort((a, b) => a.length - b.length).join('\n\n')).toBe('');
});

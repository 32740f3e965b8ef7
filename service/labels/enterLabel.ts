// Somebody enters what a label says on a new medication's page, one reminder after the other, as it is offered there.
import { isTaperStep } from '@/components/schedule/NextDoseQuestion';
import { doseOfTime } from '@/domain/basics/doseOfTime';
import { fallsOn } from '@/domain/planItems/fallsOn';
import { findTimesOn, isStepOrTemporaryOverride } from '@/domain/planItems/overrides';
import { firstDayOf, lastDayOf } from '@/domain/planItems/scheduleRows';
import type { ReminderTime } from '@/domain/records/records';
import { leavesDaysOpen, type ReplacementChoice } from '@/domain/reminders/replacementChoices';
import { hoursBetween, minHoursApart, type ScheduleDraft } from '@/domain/reminders/scheduleDraft';
import { dayOfJanuary, jan, Person, type Answering, type Asked, type Typed } from '../changingDoses/person';
import { sumOf, takenOn, type Dose } from './label';

/** A label's first day is January 8. */
const dayBefore = 7;
const dayOf = (day: number) => jan(day + dayBefore);
/** For so many days, what comes is compared. */
export const compared = 42;

/** They change what the label says otherwise; the last day only where it names one. */
const typedFor =
  ({ amount, clock, from, until, isOpen, weekdays, everyOther }: Dose) =>
  (offered: ScheduleDraft): Typed => ({
    amount,
    clock,
    weekdays,
    everyOther,
    daily: offered.kind !== 'Daily' && !weekdays && !everyOther,
    from: offered.start === dayOf(from) ? undefined : from + dayBefore,
    until: until && !isOpen ? until + dayBefore : undefined,
  });

/** What an answer says of a day, to somebody who reads it. */
function meantBy(
  answer: ReplacementChoice,
  { requested, medication }: Asked,
  times: readonly ReminderTime[],
  day: string,
): string {
  const { replaces, yieldsTo = [], isOnlyDose } = answer;
  const isAmong = (others: readonly ReminderTime[]) => (one: ReminderTime) =>
    others.some((other) => isStepOrTemporaryOverride(one, other));
  const coming = findTimesOn(day, times);
  const comes = fallsOn(requested, day) && !coming.some(isAmong(yieldsTo));
  const isReplaced = comes || (isOnlyDose && day >= firstDayOf(requested));
  const left = isReplaced ? coming.filter((one) => !isAmong(replaces)(one)) : coming;
  return sumOf(
    [...left, ...(comes ? [requested] : [])].map((one) => ({ amount: doseOfTime(one, medication).dose })),
  );
}

/** Reads each question, and chooses what is meant: what comes on each of the first days, without its hours. */
function reading(meant: readonly string[]): Answering {
  return {
    toInstead(answers, asked, times) {
      const wrongDays = (answer: ReplacementChoice) =>
        meant.filter((sum, place) => meantBy(answer, asked, times, dayOf(place + 1)) !== sum).length;
      return answers
        .flatMap((one) => (leavesDaysOpen(asked, one) ? [one, { ...one, isOnlyDose: true }] : [one]))
        .sort((one, other) => wrongDays(one) - wrongDays(other))[0];
    },
    toAndThen(others, { requested, medication }) {
      const after = meant[dayOfJanuary(lastDayOf(requested)) - dayBefore]?.split('+').map(Number);
      return others.some((one) => after?.includes(doseOfTime(one, medication).dose));
    },
  };
}

/** Touches the first answer, unread. */
const touching: Answering = {
  toInstead: ([first]) => first,
  toAndThen: (others, { requested, medication }) => !isTaperStep(requested, others, medication),
};

export type Reader = 'who reads' | 'who touches the first answer';

/** What the label says so far. What comes next ends an open dose: by then, they look no further. */
function meantSoFar(entered: readonly Dose[]): string[] {
  const { isOpen, until } = entered.at(-1)!;
  return Array.from({ length: isOpen ? until! : compared }, (_, place) =>
    sumOf(takenOn(place + 1, entered).map(({ amount }) => ({ amount }))),
  );
}

export async function enter(doses: readonly Dose[], reader: Reader): Promise<Person> {
  const person = await Person.adding(doses[0].amount);
  doses.forEach((dose, place) => add(dose, person, { reader, meant: meantSoFar(doses.slice(0, place + 1)) }));
  return person;
}

/** They add one dose to what they take. */
export function add(
  dose: Dose,
  person: Person,
  { reader, meant }: { reader: Reader; meant: readonly string[] },
): void {
  person.onPage.addAsOffered(typedFor(dose), reader === 'who reads' ? reading(meant) : touching);
}

/** What Today asks for on each day from that one on, as `sumOf` says it; "too near" where two doses come within three hours. */
export function comesFrom(first: number, person: Person, hasHours: boolean): string[] {
  return Array.from({ length: compared + 1 - first }, (_, place) => {
    const due = person.on(first + place + dayBefore);
    const doses = (due === 'nothing' ? [] : due.split(' + ')).map((one) => {
      const [clock, amount] = one.split(' ');
      return { clock: clock.padStart(5, '0'), amount: Number(amount) };
    });
    const isNear = doses.some((one, at) =>
      doses.slice(0, at).some((other) => hoursBetween(one.clock, other.clock) < minHoursApart),
    );
    const sum = sumOf(hasHours ? doses : doses.map(({ amount }) => ({ amount })));
    return isNear ? `${sum} too near` : sum;
  });
}

// Somebody enters what a label says on a new medication's page, one reminder after the other, as it is offered there.
import { isTapered } from '@/components/schedule/AndThen';
import { askedBy } from '@/domain/basics/askedBy';
import { fallsOn } from '@/domain/planItems/fallsOn';
import { comingOn, isOfOneLine } from '@/domain/planItems/givenDays';
import { beginOf, endOf } from '@/domain/planItems/scheduleRows';
import type { ReminderTime } from '@/domain/records/records';
import { mayLeaveDays, type Answer } from '@/domain/reminders/inPlaceOf';
import { hoursBetween, leastHours, type ScheduleDraft } from '@/domain/reminders/scheduleDraft';
import { dayOfJanuary, jan, Person, type Answering, type Typed } from '../changingDoses/person';
import { sumOf, takenOn, type Dose } from './label';

/** A label's first day is January 8. */
const dayBefore = 7;
const dayOf = (day: number) => jan(day + dayBefore);
/** For so many days, what comes is compared. */
export const compared = 42;

/** They change what the label says otherwise; the last day only where it names one. */
export const typedFor =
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

const amountOf = (time: ReminderTime): number => askedBy(time, {}).dose;

/** What an answer says of a day, to somebody who reads it. */
function meantBy(answer: Answer, row: ReminderTime, times: readonly ReminderTime[], day: string): string {
  const { insteadOf, onOtherDays = [], isAlone } = answer;
  const isAmong = (others: readonly ReminderTime[]) => (one: ReminderTime) =>
    others.some((other) => isOfOneLine(one, other));
  const coming = comingOn(day, times);
  const comes = fallsOn(row, day) && !coming.some(isAmong(onOtherDays));
  const isReplaced = comes || (isAlone && day >= beginOf(row));
  const left = isReplaced ? coming.filter((one) => !isAmong(insteadOf)(one)) : coming;
  return sumOf([...left, ...(comes ? [row] : [])].map((one) => ({ amount: amountOf(one) })));
}

/** Reads each question, and chooses what the label says, as far as it is entered. */
function reading(entered: readonly Dose[]): Answering {
  const { isOpen, until } = entered.at(-1)!;
  // What comes next ends it: by then, they look no further.
  const days = Array.from({ length: isOpen ? until! : compared }, (_, place) => place + 1);
  const taken = (day: number) => takenOn(day, entered).map(({ amount }) => ({ amount }));
  return {
    toInstead(answers, row, times) {
      const wrongDays = (answer: Answer) =>
        days.filter((day) => meantBy(answer, row, times, dayOf(day)) !== sumOf(taken(day))).length;
      return answers
        .flatMap((one) =>
          mayLeaveDays({ said: row, dosed: {} }, one) ? [one, { ...one, isAlone: true }] : [one],
        )
        .sort((one, other) => wrongDays(one) - wrongDays(other))[0];
    },
    toAndThen(others, row) {
      const after = taken(dayOfJanuary(endOf(row)) - dayBefore + 1);
      return others.some((one) => after.some(({ amount }) => amount === amountOf(one)));
    },
  };
}

/** Touches the first answer, unread. */
const touching: Answering = {
  toInstead: ([first]) => first,
  toAndThen: (others, row) => !isTapered(row, others, {}),
};

export type Reader = 'who reads' | 'who touches the first answer';

export async function enter(doses: readonly Dose[], reader: Reader): Promise<Person> {
  const person = await Person.adding(doses[0].amount);
  doses.forEach((dose, place) => {
    const answering = reader === 'who reads' ? reading(doses.slice(0, place + 1)) : touching;
    person.onPage.addAsOffered(typedFor(dose), answering);
  });
  return person;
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
      doses.slice(0, at).some((other) => hoursBetween(one.clock, other.clock) < leastHours),
    );
    const sum = sumOf(hasHours ? doses : doses.map(({ amount }) => ({ amount })));
    return isNear ? `${sum} too near` : sum;
  });
}

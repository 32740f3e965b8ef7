// Enters the doses of a label on a new medication's page, one reminder after the other.
import { isTaperStep } from '@/components/schedule/NextDoseQuestion';
import { doseOfTime } from '@/domain/basics/doseOfTime';
import { fallsOn } from '@/domain/planItems/fallsOn';
import { findTimesOn, isStepOrTemporaryOverride } from '@/domain/planItems/overrides';
import { firstDayOf, lastDayOf } from '@/domain/planItems/scheduleRows';
import type { ReminderTime } from '@/domain/records/records';
import { leavesDaysOpen, type ReplacementChoice } from '@/domain/reminders/replacementChoices';
import { type ScheduleDraft } from '@/domain/reminders/scheduleDraft';
import { hoursBetween, minHoursApart } from '@/domain/reminders/newDraftBeside';
import {
  dayNumberOf,
  jan,
  Person,
  type QuestionAnswers,
  type RequestedDose,
  type ScheduleInput,
} from '../changingDoses/person';
import { describeSum, takenOn, type Dose } from './label';

/** Day 1 of a label is January 8. */
const daysBefore = 7;
const toDate = (day: number) => jan(day + daysBefore);
/** The number of days on which the due doses are compared. */
export const comparedDays = 42;

/**
 * Returns a function that gets the values which the sheet proposes, and returns those that the user has
 * to change to match the label.
 */
const inputFor =
  ({ amount, clock, from, until, isOpen, weekdays, everyOther }: Dose) =>
  (offered: ScheduleDraft): ScheduleInput => ({
    amount,
    clock,
    weekdays,
    everyOther,
    daily: offered.kind !== 'Daily' && !weekdays && !everyOther,
    from: offered.start === toDate(from) ? undefined : from + daysBefore,
    until: until && !isOpen ? until + daysBefore : undefined,
  });

/** Returns the doses of a day, as `describeSum` writes them, if this answer is given. */
function sumAfterAnswer(
  answer: ReplacementChoice,
  { requested, medication }: RequestedDose,
  times: readonly ReminderTime[],
  day: string,
): string {
  const { replaces, yieldsTo = [], isOnlyDose } = answer;
  /**
   * Returns a function that is true for these reminder times, their other steps and their temporary
   * overrides.
   */
  const belongsToAny = (others: readonly ReminderTime[]) => (time: ReminderTime) =>
    others.some((other) => isStepOrTemporaryOverride(time, other));
  const dueTimes = findTimesOn(day, times);
  const isDue = fallsOn(requested, day) && !dueTimes.some(belongsToAny(yieldsTo));
  const isReplaced = isDue || (isOnlyDose && day >= firstDayOf(requested));
  const remaining = isReplaced ? dueTimes.filter((time) => !belongsToAny(replaces)(time)) : dueTimes;
  return describeSum(
    [...remaining, ...(isDue ? [requested] : [])].map((time) => ({
      amount: doseOfTime(time, medication).dose,
    })),
  );
}

/**
 * Answers each question so that the doses of the first days are as intended. `intended` has the text of
 * each day, without hours.
 */
function answersByMeaning(intended: readonly string[]): QuestionAnswers {
  return {
    /** Selects the answer that gives the fewest wrong days. */
    chooseReplacement(answers, requestedDose, times) {
      const countWrongDays = (answer: ReplacementChoice) =>
        intended.filter(
          (sum, place) => sumAfterAnswer(answer, requestedDose, times, toDate(place + 1)) !== sum,
        ).length;
      return answers
        .flatMap((choice) =>
          leavesDaysOpen(requestedDose, choice) ? [choice, { ...choice, isOnlyDose: true }] : [choice],
        )
        .sort((a, b) => countWrongDays(a) - countWrongDays(b))[0];
    },
    /** True if the label takes one of these doses on the day after the new one ends. */
    shouldResume(others, { requested, medication }) {
      const after = intended[dayNumberOf(lastDayOf(requested)) - daysBefore]?.split('+').map(Number);
      return others.some((time) => after?.includes(doseOfTime(time, medication).dose));
    },
  };
}

/** Always gives the first answer. */
const answersWithFirstChoice: QuestionAnswers = {
  chooseReplacement: ([first]) => first,
  shouldResume: (others, { requested, medication }) => !isTaperStep(requested, others, medication),
};

export type AnswerStyle = 'reading each question' | 'tapping the first answer';

/**
 * Returns the intended doses of each day once these doses are entered. If the last one `isOpen`, the
 * list ends with it, as the next step isn't known yet.
 */
function intendedSoFar(doses: readonly Dose[]): string[] {
  const { isOpen, until } = doses.at(-1)!;
  return Array.from({ length: isOpen ? until! : comparedDays }, (_, place) =>
    describeSum(takenOn(place + 1, doses).map(({ amount }) => ({ amount }))),
  );
}

/** Enters all doses of a label for a new medication, without saving it. */
export async function enterLabel(doses: readonly Dose[], answerStyle: AnswerStyle): Promise<Person> {
  const person = await Person.enteringMedication(doses[0].amount);
  doses.forEach((dose, place) =>
    addDose(dose, person, { answerStyle, intended: intendedSoFar(doses.slice(0, place + 1)) }),
  );
  return person;
}

/**
 * Adds one dose on the medication's page, and answers the app's questions about it. `intended` has the
 * doses of each day after that, as `describeSum` writes them.
 */
export function addDose(
  dose: Dose,
  person: Person,
  { answerStyle, intended }: { answerStyle: AnswerStyle; intended: readonly string[] },
): void {
  person.onPage.addAsOffered(
    inputFor(dose),
    answerStyle === 'reading each question' ? answersByMeaning(intended) : answersWithFirstChoice,
  );
}

/**
 * Returns the doses that Today asks for on each day from `first`, as `describeSum` writes them, with
 * "too close" if two of them are less than three hours apart.
 */
export function dueDosesFrom(first: number, person: Person, showsHours: boolean): string[] {
  return Array.from({ length: comparedDays + 1 - first }, (_, place) => {
    const due = person.dosesOn(first + place + daysBefore);
    const doses = (due === 'nothing' ? [] : due.split(' + ')).map((dose) => {
      const [clock, amount] = dose.split(' ');
      return { clock: clock.padStart(5, '0'), amount: Number(amount) };
    });
    const isTooClose = doses.some((dose, index) =>
      doses.slice(0, index).some((other) => hoursBetween(dose.clock, other.clock) < minHoursApart),
    );
    const sum = describeSum(showsHours ? doses : doses.map(({ amount }) => ({ amount })));
    return isTooClose ? `${sum} too close` : sum;
  });
}

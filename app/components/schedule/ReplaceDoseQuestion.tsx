import { useState } from 'react';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { findFirstFreeDay } from '@/domain/planItems/overrides';
import { areDaily, scheduleKindOf, appendDays, firstDayOf } from '@/domain/planItems/scheduleRows';
import type { ReminderTime } from '@/domain/records/records';
import { leavesDaysOpen, type ReplacementChoice } from '@/domain/reminders/replacementChoices';
import { capitalize } from '@/i18n/dates';
import { joinWithAnd } from '@/i18n/joinWithAnd';
import { dayAndTimeText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { MustAnswer } from '../sheets/Question';
import { doseTextOf } from './ScheduleFields';
import { ruleInSentence, createDoseLabeller } from './createDoseLabeller';

/**
 * Returns the text of the answer that leaves the other doses their days: "Daily, from Jan 13" if all of them are over by
 * then, else "On the other days".
 */
function describeFreeDays(requested: ReminderTime, others: readonly ReminderTime[]): string {
  const first = firstDayOf(requested);
  const firstFreeDay = findFirstFreeDay(first, others);
  const takeAllDays = others.every((time) => scheduleKindOf(time) === 'one-time' || areDaily([time]));
  return areDaily([requested]) && takeAllDays && firstFreeDay && firstFreeDay > first
    ? appendDays(ruleInSentence(requested), { ...requested, start_date: firstFreeDay })
    : translations.dose_other_days;
}

interface ReplaceDoseQuestionProps {
  /** The new or changed dose, not saved yet. */
  requested: ReminderTime;
  /** The dose before the change, if there was one. Helps to label the others, which may have the same amount. */
  original?: ReminderTime;
  /** See `findReplacementChoices`. */
  choices: readonly ReplacementChoice[];
  medication: ItemRow;
  onChoose: (choice: ReplacementChoice) => void;
  onClose: () => void;
}

/**
 * Asks "50 mg, from Jan 13. Take it instead, or as well?". With several doses a day, each is a choice. If the new dose only
 * comes every few days, a second question asks what to take on the days between.
 */
export function ReplaceDoseQuestion({
  requested,
  original,
  choices,
  medication,
  onChoose,
  onClose,
}: ReplaceDoseQuestionProps) {
  const existingDoses = [
    ...new Set(choices.flatMap(({ replaces, yieldsTo = [] }) => [...replaces, ...yieldsTo])),
  ];
  const hasOtherDose = original && doseTextOf(original, medication) !== doseTextOf(requested, medication);
  const labelOf = createDoseLabeller(
    requested,
    hasOtherDose ? [...existingDoses, original] : existingDoses,
    medication,
  );
  const replacingChoices = choices.filter(({ replaces }) => replaces.length > 0);
  // Returns the text of an answer: "Instead of 20 mg", "As well", "Daily, from Jan 13".
  const answerTextOf = (choice: ReplacementChoice) => {
    const { replaces, yieldsTo } = choice;
    if (yieldsTo) return describeFreeDays(requested, yieldsTo);
    if (replaces.length === 0) return translations.dose_as_well;
    if (replacingChoices.length > 1 && choice === replacingChoices.at(-1))
      return translations.dose_instead_all;
    return fill(translations.dose_instead, { other: joinWithAnd(replaces.map(labelOf)) });
  };
  /** Set while the second question is shown. */
  const [choiceWithOpenDays, setChoiceWithOpenDays] = useState<ReplacementChoice>();
  const confirm = (choice: ReplacementChoice) => {
    onClose();
    onChoose(choice);
  };
  // Passes on the answer, or first asks what to take on the days between.
  const choose = (choice: ReplacementChoice) =>
    leavesDaysOpen({ requested, medication }, choice) ? setChoiceWithOpenDays(choice) : confirm(choice);
  const answers = choices.map((choice) => ({
    text: capitalize(answerTextOf(choice)),
    onPress: () => choose(choice),
  }));
  // A one-time dose shows its date instead of a rule. "Daily" is only shown beside the choice "On the other days".
  const needsNoRule = areDaily([requested]) && !choices.some(({ yieldsTo }) => yieldsTo);
  const hasRule = !needsNoRule && scheduleKindOf(requested) !== 'one-time';
  const [label, rule] = [labelOf(requested), ruleInSentence(requested)];
  const dose = hasRule && label !== rule ? dayAndTimeText(label, rule) : label;
  const text = capitalize(appendDays(dose, requested));
  if (choiceWithOpenDays)
    return (
      <MustAnswer
        key="days between"
        visible
        title={translations.dose_other_days}
        text={text}
        answers={[
          {
            text: capitalize(joinWithAnd(choiceWithOpenDays.replaces.map(labelOf))),
            onPress: () => onChoose(choiceWithOpenDays),
          },
          {
            text: translations.dose_none,
            onPress: () => onChoose({ ...choiceWithOpenDays, isOnlyDose: true }),
          },
        ]}
        onClose={onClose}
      />
    );
  // No `onClose`: choosing an answer closes the question or leads to the second one.
  return <MustAnswer visible title={translations.dose_instead_or} text={text} answers={answers} />;
}

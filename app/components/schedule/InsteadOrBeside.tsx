import { useState } from 'react';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { areDaily, kindOf, withDays } from '@/domain/planItems/scheduleRows';
import type { ReminderTime } from '@/domain/records/records';
import { leavesDaysOpen, type ReplacementChoice } from '@/domain/reminders/replacementChoices';
import { atStart } from '@/i18n/dates';
import { listText } from '@/i18n/listText';
import { dayAndTime } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { MustAnswer } from '../sheets/Question';
import { askedText } from './RuleFields';
import { inRule, toldApart } from './toldApart';

interface InsteadOrBesideProps {
  /** A dose that nobody has saved yet. */
  requested: ReminderTime;
  /** What it was before, where it was another dose: the evening's 50 mg become 25 mg, and it is asked about the morning's 50 mg. */
  original?: ReminderTime;
  /** See `findReplacementChoices`. */
  answers: readonly ReplacementChoice[];
  medication: ItemRow;
  onAnswer: (answer: ReplacementChoice) => void;
  onClose: () => void;
}

/** "50 mg, from Jan 13. Take it instead, or as well?": with several doses a day, each is an answer. Nobody else can know. */
export function InsteadOrBeside({
  requested,
  original,
  answers,
  medication,
  onAnswer,
  onClose,
}: InsteadOrBesideProps) {
  const others = [...new Set(answers.flatMap(({ replaces, yieldsTo = [] }) => [...replaces, ...yieldsTo]))];
  const isOther = original && askedText(original, medication) !== askedText(requested, medication);
  const nameOf = toldApart(requested, isOther ? [...others, original] : others, medication);
  const instead = answers.filter(({ replaces }) => replaces.length > 0);
  const textOf = (answer: ReplacementChoice) => {
    const { replaces, yieldsTo } = answer;
    if (yieldsTo) return translations.dose_other_days;
    if (replaces.length === 0) return translations.dose_as_well;
    if (instead.length > 1 && answer === instead.at(-1)) return translations.dose_instead_all;
    return fill(translations.dose_instead, { other: listText(replaces.map(nameOf)) });
  };
  /** The answer, while it isn't said yet what is taken on the days between. */
  const [half, setHalf] = useState<ReplacementChoice>();
  const give = (answer: ReplacementChoice) => {
    onClose();
    onAnswer(answer);
  };
  const choose = (answer: ReplacementChoice) =>
    leavesDaysOpen({ requested, medication }, answer) ? setHalf(answer) : give(answer);
  const ways = answers.map((answer) => ({ text: atStart(textOf(answer)), onPress: () => choose(answer) }));
  // Of a single day, its date says it. Beside “on the other days”, what comes daily says so.
  const isPlain = areDaily([requested]) && !answers.some(({ yieldsTo }) => yieldsTo);
  const hasRule = !isPlain && kindOf(requested) !== 'one-time';
  const [name, rule] = [nameOf(requested), inRule(requested)];
  const dose = hasRule && name !== rule ? dayAndTime(name, rule) : name;
  const text = atStart(withDays(dose, requested));
  if (half)
    return (
      <MustAnswer
        key="days between"
        visible
        title={translations.dose_other_days}
        text={text}
        ways={[
          { text: atStart(listText(half.replaces.map(nameOf))), onPress: () => onAnswer(half) },
          { text: translations.dose_none, onPress: () => onAnswer({ ...half, isOnlyDose: true }) },
        ]}
        onClose={onClose}
      />
    );
  // What is chosen closes it, or asks on.
  return <MustAnswer visible title={translations.dose_instead_or} text={text} ways={ways} />;
}

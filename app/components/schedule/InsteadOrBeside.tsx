import { useState } from 'react';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { areDaily, kindOf, withDays } from '@/domain/planItems/scheduleRows';
import type { ReminderTime } from '@/domain/records/records';
import { mayLeaveDays, type Answer } from '@/domain/reminders/inPlaceOf';
import { atStart } from '@/i18n/dates';
import { listText } from '@/i18n/listText';
import { dayAndTime } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { MustAnswer } from '../sheets/Question';
import { askedText } from './RuleFields';
import { inRule, toldApart } from './toldApart';

interface InsteadOrBesideProps {
  /** A dose that nobody has saved yet. */
  said: ReminderTime;
  /** What it was before, where it was another dose: the evening's 50 mg become 25 mg, and it is asked about the morning's 50 mg. */
  former?: ReminderTime;
  /** See `answersFor`. */
  answers: readonly Answer[];
  dosed: ItemRow;
  onAnswer: (answer: Answer) => void;
  onClose: () => void;
}

/** "50 mg, from Jan 13. Take it instead, or as well?": with several doses a day, each is an answer. Nobody else can know. */
export function InsteadOrBeside({ said, former, answers, dosed, onAnswer, onClose }: InsteadOrBesideProps) {
  const others = [
    ...new Set(answers.flatMap(({ insteadOf, onOtherDays = [] }) => [...insteadOf, ...onOtherDays])),
  ];
  const isOther = former && askedText(former, dosed) !== askedText(said, dosed);
  const nameOf = toldApart(said, isOther ? [...others, former] : others, dosed);
  const instead = answers.filter(({ insteadOf }) => insteadOf.length > 0);
  const textOf = (answer: Answer) => {
    const { insteadOf, onOtherDays } = answer;
    if (onOtherDays) return translations.dose_other_days;
    if (insteadOf.length === 0) return translations.dose_as_well;
    if (instead.length > 1 && answer === instead.at(-1)) return translations.dose_instead_all;
    return fill(translations.dose_instead, { other: listText(insteadOf.map(nameOf)) });
  };
  /** The answer, while it isn't said yet what is taken on the days between. */
  const [half, setHalf] = useState<Answer>();
  const give = (answer: Answer) => {
    onClose();
    onAnswer(answer);
  };
  const choose = (answer: Answer) => (mayLeaveDays({ said, dosed }, answer) ? setHalf(answer) : give(answer));
  const ways = answers.map((answer) => ({ text: atStart(textOf(answer)), onPress: () => choose(answer) }));
  // Of a single day, its date says it. Beside “on the other days”, what comes daily says so.
  const isPlain = areDaily([said]) && !answers.some(({ onOtherDays }) => onOtherDays);
  const hasRule = !isPlain && kindOf(said) !== 'one-time';
  const [name, rule] = [nameOf(said), inRule(said)];
  const dose = hasRule && name !== rule ? dayAndTime(name, rule) : name;
  const text = atStart(withDays(dose, said));
  if (half)
    return (
      <MustAnswer
        key="days between"
        visible
        title={translations.dose_other_days}
        text={text}
        ways={[
          { text: atStart(listText(half.insteadOf.map(nameOf))), onPress: () => onAnswer(half) },
          { text: translations.dose_none, onPress: () => onAnswer({ ...half, isAlone: true }) },
        ]}
        onClose={onClose}
      />
    );
  // What is chosen closes it, or asks on.
  return <MustAnswer visible title={translations.dose_instead_or} text={text} ways={ways} />;
}

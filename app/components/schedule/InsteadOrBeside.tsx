import type { ItemRow } from '@/domain/planItems/itemForms';
import { areDaily, kindOf, withDays } from '@/domain/planItems/scheduleRows';
import type { ReminderTime } from '@/domain/records/records';
import type { Answer } from '@/domain/reminders/inPlaceOf';
import { atStart } from '@/i18n/dates';
import { listText } from '@/i18n/listText';
import { dayAndTime } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { Question } from '../sheets/Question';
import { inRule, toldApart } from './toldApart';

interface InsteadOrBesideProps {
  /** A dose that nobody has saved yet. */
  said: ReminderTime;
  /** See `answersFor`. */
  answers: readonly Answer[];
  dosed: ItemRow;
  onAnswer: (answer: Answer) => void;
  onClose: () => void;
}

/** "50 mg, from Jan 13. Take it instead, or as well?": with several doses a day, each is an answer. Nobody else can know. */
export function InsteadOrBeside({ said, answers, dosed, onAnswer, onClose }: InsteadOrBesideProps) {
  const others = [...new Set(answers.flatMap(({ insteadOf }) => insteadOf))];
  const nameOf = toldApart(said, others, dosed);
  const instead = answers.filter(({ insteadOf }) => insteadOf.length > 0);
  const textOf = (answer: Answer) => {
    const { insteadOf, onOtherDays } = answer;
    if (onOtherDays) return translations.dose_other_days;
    if (insteadOf.length === 0) return translations.dose_as_well;
    if (instead.length > 1 && answer === instead.at(-1)) return translations.dose_instead_all;
    return fill(translations.dose_instead, { other: listText(insteadOf.map(nameOf)) });
  };
  const ways = answers.map((answer) => ({ text: atStart(textOf(answer)), onPress: () => onAnswer(answer) }));
  const [yes, no] = ways.slice(-2);
  // Of a single day, its date says it. Beside “on the other days”, what comes daily says so.
  const isPlain = areDaily([said]) && !answers.some(({ onOtherDays }) => onOtherDays);
  const hasRule = !isPlain && kindOf(said) !== 'one-time';
  const [name, rule] = [nameOf(said), inRule(said)];
  const dose = hasRule && name !== rule ? dayAndTime(name, rule) : name;
  return (
    <Question
      visible
      mustAnswer
      isYesFirst
      title={translations.dose_instead_or}
      text={atStart(withDays(dose, said))}
      other={ways.slice(0, -2)}
      yes={yes.text}
      no={no.text}
      onYes={yes.onPress}
      onNo={no.onPress}
      onClose={onClose}
    />
  );
}

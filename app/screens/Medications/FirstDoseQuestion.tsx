import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useState } from 'react';
import { MustAnswer } from '@/components/sheets/Question';
import { dayOf, dayText, parseTime } from '@/domain/basics/dates';
import { doseName } from '@/domain/checkIn/assignDoses';
import type { FirstDose } from '@/domain/checkIn/newItems';
import { clockText } from '@/i18n/clock';
import translations, { fill } from '@/i18n/translations';
import { upcomingDayText } from '@/i18n/relativeTimes';
import GlobalStore from '@/store/GlobalStore';
import type { MedicationStep } from './MedicationStep';

/** An answer to the question: "Taken. Next dose: 8:00 PM", "Taken. Next dose: tomorrow". */
function firstDoseText({ next }: FirstDose): string {
  if (!next) return translations.taken;
  const time = dayOf(next) === dayText() ? clockText(parseTime(next)) : upcomingDayText(dayOf(next));
  return fill(translations.medicine_taken_next, { time });
}

/**
 * "Have you already taken it?", with its answers. Undefined if no medication was just added, or if it is
 * clear whether it was taken. The key changes with the question.
 */
function buildAlreadyTakenQuestion(step: MedicationStep) {
  const line = step.unconfirmedLine;
  if (!line) return undefined;
  const name = doseName(step.entries[line.place], step.planId, GlobalStore.knownDoses());
  const title = fill(translations.medicine_taken_already, { name });
  const answers = [
    // First, as the safest answer if the user doesn't read the question: tonight's reminder still comes.
    { text: translations.medicine_not_yet, onPress: () => step.confirmNotTaken(line) },
    ...step.findFirstDoses(line).map((dose) => ({
      text: firstDoseText(dose),
      onPress: () => step.confirmTaken(line, dose),
    })),
  ];
  return { key: [line.key, ...answers.map(({ text }) => text)].join(), title, answers };
}

/**
 * Asks "Have you already taken it?" after the user has added a medication in the check-in. The answers also
 * tell when the next dose is due.
 */
export const FirstDoseQuestion = observer(function FirstDoseQuestion({ step }: { step: MedicationStep }) {
  const isFocused = useIsFocused();
  const question = buildAlreadyTakenQuestion(step);
  /** Kept after the answer: the sheet still shows the question while it slides out. */
  const [shownQuestion, setShownQuestion] = useState(question);
  if (question && question.key !== shownQuestion?.key) setShownQuestion(question);
  if (!shownQuestion) return null;
  const { key, title, answers } = question ?? shownQuestion;
  return (
    <MustAnswer key={key} visible={isFocused && question !== undefined} title={title} answers={answers} />
  );
});

import { doseOfTime } from '@/domain/basics/doseOfTime';
import { dayText } from '@/domain/basics/dates';
import { dosesIn } from '@/domain/basics/doses';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { firstDayOf, appendDays } from '@/domain/planItems/scheduleRows';
import type { ReminderTime } from '@/domain/records/records';
import { capitalize } from '@/i18n/dates';
import { joinWithAnd } from '@/i18n/joinWithAnd';
import translations, { fill } from '@/i18n/translations';
import { MustAnswer } from '../sheets/Question';
import { doseTextOf } from './ScheduleFields';
import { createDoseLabeller } from './createDoseLabeller';

interface NextDoseQuestionProps {
  /** A dose with a last day and nothing planned after it, or the step before a deleted one. */
  requested: ReminderTime;
  /** The doses that may follow: those that `requested` replaces, or `requested` itself if its next step was deleted. */
  resumable: readonly ReminderTime[];
  medication: ItemRow;
  onAnswer: (resumesPrevious: boolean) => void;
  onClose: () => void;
}

/**
 * True if the dose is a step of a taper that is being entered: 20 mg from today on, then less. A taper ends after its last
 * step, so `NextDoseQuestion` offers "Nothing after that" first. Otherwise it offers the previous dose first: if the user
 * answers without reading, a superfluous reminder is noticed, and a missing one isn't.
 */
export const isTaperStep = (
  requested: ReminderTime,
  resumable: readonly ReminderTime[],
  medication: ItemRow,
): boolean =>
  resumable.every((dose) => {
    const isLess = (dosesIn(doseOfTime(requested, medication), doseOfTime(dose, medication)) ?? 1) < 1;
    return isLess && firstDayOf(dose) >= dayText() && firstDayOf(dose) < firstDayOf(requested);
  });

/** Asks "40 mg, Jan 14 – Jan 15. And then?". After a burst, the previous dose is taken again; after a taper, none is. */
export function NextDoseQuestion({
  requested,
  resumable,
  medication,
  onAnswer,
  onClose,
}: NextDoseQuestionProps) {
  const byAmount = (dose: ReminderTime) => doseTextOf(dose, medication);
  const labelOf = resumable.includes(requested)
    ? byAmount
    : createDoseLabeller(requested, resumable, medication);
  const resumedDoses = joinWithAnd(resumable.map(labelOf));
  // "20 mg" if that dose hasn't begun before this one, "20 mg again" if it has.
  const areAllPlanned = resumable.every(
    (dose) => firstDayOf(dose) > dayText() && firstDayOf(dose) >= firstDayOf(requested),
  );
  const isTaper = isTaperStep(requested, resumable, medication);
  const resumeText = capitalize(
    areAllPlanned ? resumedDoses : fill(translations.dose_again, { dose: resumedDoses }),
  );
  const answers = [
    { text: resumeText, onPress: () => onAnswer(true) },
    { text: translations.dose_nothing_more, onPress: () => onAnswer(false) },
  ];
  return (
    <MustAnswer
      visible
      title={translations.dose_and_then}
      text={capitalize(appendDays(labelOf(requested), requested))}
      answers={isTaper ? answers.reverse() : answers}
      onClose={onClose}
    />
  );
}

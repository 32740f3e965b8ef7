import { dayOf, msBetween } from '../basics/dates';
import { sameId } from '../basics/same';
import type { MedicationOccurrence } from '../records/dayReminders';
import { isDose } from '../reminders/doseAnswers';
import { noReminder, type DoseTime } from '../reminders/doseTimes';
import { ignoreSilentDays } from '../reminders/dueOn';
import { occurrencesOn } from '../reminders/occurrences';
import { entriesOf, type CheckIn, type CheckInEntry } from './checkIn';
import { findDoseTimes, findItemOfDose, type CheckInDose, type KnownDoses } from './assignDoses';

/** A dose of a check-in that may be in the journal already: the user may have logged it twice. */
export interface DuplicateDose {
  dose: CheckInEntry<'medication'>;
  /** When the other dose was taken, "YYYY-MM-DD HH:mm:ss". */
  time: string;
  /** Set if the other dose is in the journal: the reminder that it answers, with the answer. */
  reminder?: MedicationOccurrence;
  /** Set if the user has corrected the other dose's time. */
  correctedTime?: string;
  /** Set if the other dose is in the check-in, too. */
  other?: CheckInEntry<'medication'>;
}

/**
 * Returns the answered reminder of that day that is nearest to the dose, with its answer. While a dose of the day is still
 * open, only counts those that were ticked later than the dose was taken: the user may correct a late tick.
 */
function findNearestAnswered(
  checkIn: CheckIn,
  dose: CheckInDose,
  known: KnownDoses,
): MedicationOccurrence | undefined {
  const time = String(dose.date_time);
  const item = findItemOfDose(dose, checkIn.planId, known);
  const ofDay = findDoseTimes(checkIn, item?.id, time, known).filter(
    (due) => dayOf(due.time) === dayOf(time) && (due.answer || !due.wasAddedLate),
  );
  const isFullDay = ofDay.every(({ answer }) => answer);
  const distanceTo = (due: DoseTime) => Math.abs(msBetween(time, due.time));
  const [nearest] = ofDay
    .filter(({ answer }) => answer && (isFullDay || answer.time > time))
    .sort((a, b) => distanceTo(a) - distanceTo(b));
  return nearest && { ...nearest.reminder, last_taken: nearest.answer!.time, log_id: nearest.answer!.logId };
}

/**
 * Finds the doses whose reminder was open when they were ticked, and has got another answer since: on Today,
 * on another phone, or from a step that was merged into this check-in. Also finds extra doses that were ticked
 * by unfolding their row (`unfolded`) if the journal may have them: the user may only have looked at the row, or
 * corrected the time of the logged dose. An opened log has none.
 */
export function findDuplicateDoses(
  checkIn: CheckIn,
  known: KnownDoses,
  unfolded: WeakMap<object, string>,
): DuplicateDose[] {
  if (checkIn.opened) return [];
  const { reminders, taken, currentId } = known;
  const doses = entriesOf(checkIn, 'medication');
  return doses.flatMap((dose, place): DuplicateDose[] => {
    const { reminder_id, reminder_time } = dose;
    if (!reminder_id || !reminder_time) {
      const logged = unfolded.has(dose) && findNearestAnswered(checkIn, dose, known);
      if (!logged) return [];
      const time = logged.last_taken!;
      const chosenTime = String(dose.date_time);
      const isCorrected = chosenTime !== unfolded.get(dose) && dayOf(chosenTime) === dayOf(time);
      return [{ dose, time, reminder: logged, correctedTime: isCorrected ? chosenTime : undefined }];
    }
    const currentReminderId = currentId(reminder_id);
    const reminder = occurrencesOn(dayOf(reminder_time), { reminders: ignoreSilentDays(reminders), taken })
      .filter(isDose)
      .find((occurrence) => sameId(occurrence.reminder_id, currentReminderId));
    if (reminder?.last_taken) return [{ dose, time: reminder.last_taken, reminder }];
    // True if the other dose names the same reminder of the same day.
    const answersSameReminder = (other: CheckInDose) =>
      dayOf(other.reminder_time ?? '') === dayOf(reminder_time) &&
      sameId(other.reminder_id && currentId(other.reminder_id), currentReminderId);
    const other = doses.slice(0, place).find(answersSameReminder);
    return other ? [{ dose, time: String(other.date_time), other }] : [];
  });
}

/** Adds the notes of an entry that is left out to the one that stays, unless it already has them. */
export function mergeNotes<Dose extends { notes?: string | null }>(
  dose: Dose,
  other: Pick<Dose, 'notes'>,
): Dose {
  const [ownNotes, otherNotes] = [dose, other].map(({ notes }) => notes?.trim() ?? '');
  return ownNotes.includes(otherNotes)
    ? dose
    : { ...dose, notes: [ownNotes, otherNotes].filter(Boolean).join('\n') };
}

/** Turns the duplicates into extra doses, so that the app doesn't ask about them again. */
export function keepAsExtraDoses(checkIn: CheckIn, duplicates: readonly DuplicateDose[]): CheckIn {
  const medication = entriesOf(checkIn, 'medication').map((dose) =>
    duplicates.some((duplicate) => duplicate.dose === dose) ? { ...dose, ...noReminder } : dose,
  );
  return { ...checkIn, entries: { ...checkIn.entries, medication } };
}

/**
 * Removes the duplicates. Doses of the check-in that were duplicated get their notes; the caller has to
 * copy the notes for doses in the journal.
 */
export function withoutDuplicateDoses(checkIn: CheckIn, duplicates: readonly DuplicateDose[]): CheckIn {
  const medication = entriesOf(checkIn, 'medication')
    .filter((dose) => !duplicates.some((duplicate) => duplicate.dose === dose))
    .map((dose) =>
      duplicates
        .filter(({ other }) => other === dose)
        .reduce((kept, duplicate) => mergeNotes(kept, duplicate.dose), dose),
    );
  return { ...checkIn, entries: { ...checkIn.entries, medication } };
}

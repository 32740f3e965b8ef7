import { dayOf } from '../basics/dates';
import { sameId } from '../basics/same';
import type { MedicationOccurrence } from '../records/dayReminders';
import { isDose } from '../reminders/doseAnswers';
import { noReminder } from '../reminders/doseTimes';
import { ignoreSilentDays } from '../reminders/dueOn';
import { occurrencesOn } from '../reminders/occurrences';
import { entriesOf, type CheckIn, type CheckInEntry } from './checkIn';
import { findDoseTimes, findItemOfDose, type CheckInDose, type KnownDoses } from './assignDoses';

/** A dose of a check-in that may be in the journal already: the user may have logged it twice. */
export interface DuplicateDose {
  dose: CheckInEntry<'medication'>;
  /** When the other dose was taken, "YYYY-MM-DD HH:mm:ss". */
  time: string;
  /** Set if an entry in the journal answers the same reminder: that reminder with its answer. */
  reminder?: MedicationOccurrence;
  /** Set if the other dose is in the check-in, too. */
  other?: CheckInEntry<'medication'>;
}

/**
 * Returns when the medication's last dose of that day was taken; undefined if a dose of the day is still open, or if
 * none was due.
 */
function findLastDoseOfFullDay(checkIn: CheckIn, dose: CheckInDose, known: KnownDoses): string | undefined {
  const time = String(dose.date_time);
  const item = findItemOfDose(dose, checkIn.planId, known);
  const ofDay = findDoseTimes(checkIn, item?.id, time, known).filter(
    (due) => dayOf(due.time) === dayOf(time) && (due.answer || !due.wasAddedLate),
  );
  return ofDay.every(({ answer }) => answer) ? ofDay.at(-1)?.answer?.time : undefined;
}

/**
 * Finds the doses whose reminder was open when they were ticked, and has got another answer since: on Today,
 * on another phone, or from a step that was merged into this check-in. Also finds extra doses that were ticked
 * by unfolding their row (`unfolded`) when the journal had all doses of the day: the user may only have looked
 * at the row. An opened log has none.
 */
export function findDuplicateDoses(
  checkIn: CheckIn,
  known: KnownDoses,
  unfolded: WeakSet<object>,
): DuplicateDose[] {
  if (checkIn.opened) return [];
  const { reminders, taken, currentId } = known;
  const doses = entriesOf(checkIn, 'medication');
  return doses.flatMap((dose, place): DuplicateDose[] => {
    const { reminder_id, reminder_time } = dose;
    if (!reminder_id || !reminder_time) {
      const time = unfolded.has(dose) && findLastDoseOfFullDay(checkIn, dose, known);
      return time ? [{ dose, time }] : [];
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

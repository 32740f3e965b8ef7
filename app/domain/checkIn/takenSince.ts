import { dayOf } from '../basics/dates';
import { sameId } from '../basics/same';
import type { MedicationOccurrence } from '../records/dayReminders';
import { isDose } from '../reminders/doseAnswers';
import { noReminder } from '../reminders/doseTimes';
import { ignoreSilentDays } from '../reminders/dueOn';
import { occurrencesOn } from '../reminders/occurrences';
import { entriesOf, type CheckIn, type CheckInEntry } from './checkIn';
import type { CheckInDose, KnownDoses } from './doseFor';

/** A dose of a check-in that may be in the journal by now. */
export interface TakenSince {
  dose: CheckInEntry<'medication'>;
  /** "YYYY-MM-DD HH:mm:ss" */
  time: string;
  /** The reminder with its answer in the journal, or the other dose in the check-in that answers it. */
  reminder?: MedicationOccurrence;
  other?: CheckInEntry<'medication'>;
}

/**
 * The doses whose reminder was open when they were ticked and has an answer by now: from Today, from another phone, or
 * from a step of its own that has joined this check-in. A saved log tells of what was.
 */
export function takenSince(checkIn: CheckIn, { reminders, taken, currentId }: KnownDoses): TakenSince[] {
  if (checkIn.opened) return [];
  const doses = entriesOf(checkIn, 'medication');
  return doses.flatMap((dose, place): TakenSince[] => {
    const { reminder_id, reminder_time } = dose;
    if (!reminder_id || !reminder_time) return [];
    const id = currentId(reminder_id);
    const reminder = occurrencesOn(dayOf(reminder_time), { reminders: ignoreSilentDays(reminders), taken })
      .filter(isDose)
      .find((one) => sameId(one.reminder_id, id));
    if (reminder?.last_taken) return [{ dose, time: reminder.last_taken, reminder }];
    const isIt = (other: CheckInDose) =>
      dayOf(other.reminder_time ?? '') === dayOf(reminder_time) &&
      sameId(other.reminder_id && currentId(other.reminder_id), id);
    const other = doses.slice(0, place).find(isIt);
    return other ? [{ dose, time: String(other.date_time), other }] : [];
  });
}

/** The dose that stays, with what was noted for the one that is left out. */
export function withNotesOf<Dose extends { notes?: string | null }>(
  dose: Dose,
  other: Pick<Dose, 'notes'>,
): Dose {
  const [own, more] = [dose, other].map(({ notes }) => notes?.trim() ?? '');
  return own.includes(more) ? dose : { ...dose, notes: [own, more].filter(Boolean).join('\n') };
}

/** The check-in with these doses as extra ones. Nobody is asked about them again. */
export function withFurther(checkIn: CheckIn, further: readonly TakenSince[]): CheckIn {
  const medication = entriesOf(checkIn, 'medication').map((dose) =>
    further.some((one) => one.dose === dose) ? { ...dose, ...noReminder } : dose,
  );
  return { ...checkIn, entries: { ...checkIn.entries, medication } };
}

/** The check-in without these doses. What was noted for one stays with the other, when that stands here as well. */
export function withoutTaken(checkIn: CheckIn, left: readonly TakenSince[]): CheckIn {
  const medication = entriesOf(checkIn, 'medication')
    .filter((dose) => !left.some((one) => one.dose === dose))
    .map((dose) =>
      left.filter(({ other }) => other === dose).reduce((whole, one) => withNotesOf(whole, one.dose), dose),
    );
  return { ...checkIn, entries: { ...checkIn.entries, medication } };
}

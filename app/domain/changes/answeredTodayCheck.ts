import { sameId } from '../basics/same';
import type { TrackerKind } from '../catalogues/trackers';
import { formOf } from '../planItems/itemForms';
import type { DayReminder } from '../records/dayReminders';
import type { ReminderTime } from '../records/records';
import { ignoreSilentDays, plannedOn } from '../reminders/dueOn';
import { occurrencesOn } from '../reminders/occurrences';
import { getReminderBook } from './reminderBook';
import type { Transaction } from './transaction';

export type IsAnswered = (time: Pick<ReminderTime, 'id'>) => boolean;

/**
 * Returns a function that is true if today's reminder of a reminder time is answered. If a medication's time
 * isn't due today, a dose of it that was taken today for another day also counts. The answers are read once,
 * on the first call: after further changes, create a new check.
 */
export function createAnsweredTodayCheck(tx: Transaction, kind: TrackerKind, today: string): IsAnswered {
  /** True if the kind's reminders have this type. Only medications have a type of their own. */
  const isTypeOfKind = (reminderType: string) =>
    (reminderType === 'supp_reminder') === Boolean(formOf(kind).hasDoses);
  const findAnsweredTimeIds = () => {
    const { reminders, taken } = getReminderBook(tx, today);
    /** Returns the reminders of medications, or those of all other kinds. Leaves out those of whole plans. */
    const selectRemindersOfType = (dayReminders: readonly DayReminder[]) =>
      dayReminders.flatMap((reminder) =>
        'reminder_id' in reminder && isTypeOfKind(reminder.reminder_type) ? reminder : [],
      );
    const dueReminders = selectRemindersOfType(
      occurrencesOn(today, { reminders: ignoreSilentDays(reminders), taken }),
    );
    // Includes a dose that is no longer due because it was taken the evening before.
    const plannedReminders = selectRemindersOfType(plannedOn(today, reminders));
    const isPlannedToday = (timeId: unknown) =>
      plannedReminders.some((reminder) => sameId(reminder.reminder_id, timeId));
    const otherIds = taken.dosesTakenOn(today).map(({ dose }) => dose.reminder_id);
    return [
      ...dueReminders.filter(({ last_taken }) => last_taken).map(({ reminder_id }) => reminder_id),
      ...(isTypeOfKind('supp_reminder')
        ? otherIds.filter((id) => Number(id) > 0 && !isPlannedToday(id))
        : []),
    ];
  };
  let answeredIds: ReturnType<typeof findAnsweredTimeIds> | undefined;
  return ({ id }) => (answeredIds ??= findAnsweredTimeIds()).some((answeredId) => sameId(answeredId, id));
}

import { sameId } from '../basics/same';
import type { TrackerKind } from '../catalogues/trackers';
import { formOf } from '../planItems/itemForms';
import type { DayReminder } from '../records/dayReminders';
import type { ReminderTime } from '../records/records';
import { ignoreSilentDays, plannedOn } from '../reminders/dueOn';
import { occurrencesOn } from '../reminders/occurrences';
import { getReminderBook } from './reminderBook';
import type { Tap } from './tap';

export type IsAnswered = (time: Pick<ReminderTime, 'id'>) => boolean;

/**
 * Returns a function that is true if today's reminder of a reminder time is answered. If a medication's
 * time isn't due today, a dose of it that was taken today for another day also counts. The answers are
 * looked up on the first call.
 */
export function createAnsweredTodayCheck(tap: Tap, kind: TrackerKind, today: string): IsAnswered {
  const isOfKind = (type: string) => (type === 'supp_reminder') === Boolean(formOf(kind).hasDoses);
  const findAnsweredIds = () => {
    const { reminders, taken } = getReminderBook(tap, today);
    const remindersOfKind = (all: readonly DayReminder[]) =>
      all.flatMap((reminder) =>
        'reminder_id' in reminder && isOfKind(reminder.reminder_type) ? reminder : [],
      );
    const dueReminders = remindersOfKind(
      occurrencesOn(today, { reminders: ignoreSilentDays(reminders), taken }),
    );
    // Includes a dose that is no longer due because it was taken the evening before.
    const plannedReminders = remindersOfKind(plannedOn(today, reminders));
    const isDue = (id: unknown) => plannedReminders.some((reminder) => sameId(reminder.reminder_id, id));
    const otherIds = taken.takenOn(today).map(({ dose }) => dose.reminder_id);
    return [
      ...dueReminders.filter(({ last_taken }) => last_taken).map(({ reminder_id }) => reminder_id),
      ...(isOfKind('supp_reminder') ? otherIds.filter((id) => Number(id) > 0 && !isDue(id)) : []),
    ];
  };
  let answeredIds: ReturnType<typeof findAnsweredIds> | undefined;
  return ({ id }) => (answeredIds ??= findAnsweredIds()).some((answeredId) => sameId(answeredId, id));
}

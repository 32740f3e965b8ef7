import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayOf } from '../basics/dates';
import { sameId } from '../basics/same';
import type { TrackerKind } from '../catalogues/trackers';
import { formOf } from '../planItems/itemForms';
import type { ReminderScheduleRow } from '../records/records';
import { allReminders } from '../reminders/allReminders';
import { daysAway } from '../reminders/looseEntries';
import { allOn, occurrencesOn } from '../reminders/occurrences';
import { takenIndex } from '../reminders/takenIndex';
import type { Tap } from './tap';

export type IsAnswered = (time: Pick<ReminderScheduleRow, 'id'>) => boolean;

/**
 * Whether somebody has taken or done today what the time asks for: today's, or, where it isn't due today, that of a day
 * nearby. Found out when somebody first asks.
 */
export function answeredToday(tap: Tap, kind: TrackerKind, today: string): IsAnswered {
  const isOfKind = (type: string) => (type === 'supp_reminder') === Boolean(formOf(kind).hasDoses);
  const find = () => {
    const reminders = allOn(allReminders(tap.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), tap));
    const taken = takenIndex((day) => tap.logs.on(day), today);
    const dueOn = (day: string) =>
      occurrencesOn(day, reminders, taken).flatMap((one) =>
        'reminder_id' in one && isOfKind(one.reminder_type) ? one : [],
      );
    const due = dueOn(today);
    const others = daysAway
      .flatMap((away) => dueOn(addDays(today, away)))
      .filter(({ last_taken }) => last_taken && dayOf(last_taken) === today)
      .filter(({ reminder_id }) => !due.some((one) => sameId(one.reminder_id, reminder_id)));
    return [...due.filter(({ last_taken }) => last_taken), ...others].map(({ reminder_id }) => reminder_id);
  };
  let answered: ReturnType<typeof find> | undefined;
  return ({ id }) => (answered ??= find()).some((one) => sameId(one, id));
}

import { sameId } from '../basics/same';
import type { TrackerKind } from '../catalogues/trackers';
import { formOf } from '../planItems/itemForms';
import type { DayReminder } from '../records/dayReminders';
import type { ReminderTime } from '../records/records';
import { ignoreSilentDays, plannedOn } from '../reminders/dueOn';
import { occurrencesOn } from '../reminders/occurrences';
import { bookNow } from './reminderBook';
import type { Tap } from './tap';

export type IsAnswered = (time: Pick<ReminderTime, 'id'>) => boolean;

/**
 * Whether somebody has taken or done today what the time asks for: today's, or, where it isn't due today, that of a day
 * nearby. Found out when somebody first asks.
 */
export function answeredToday(tap: Tap, kind: TrackerKind, today: string): IsAnswered {
  const isOfKind = (type: string) => (type === 'supp_reminder') === Boolean(formOf(kind).hasDoses);
  const find = () => {
    const { reminders, taken } = bookNow(tap, today);
    const ownOf = (all: readonly DayReminder[]) =>
      all.flatMap((one) => ('reminder_id' in one && isOfKind(one.reminder_type) ? one : []));
    const due = ownOf(occurrencesOn(today, { reminders: ignoreSilentDays(reminders), taken }));
    // Also what doesn't come any more, as it was taken for the evening before.
    const planned = ownOf(plannedOn(today, reminders));
    const isDue = (id: unknown) => planned.some((one) => sameId(one.reminder_id, id));
    const others = taken.takenOn(today).map(({ dose }) => dose.reminder_id);
    return [
      ...due.filter(({ last_taken }) => last_taken).map(({ reminder_id }) => reminder_id),
      ...(isOfKind('supp_reminder') ? others.filter((id) => Number(id) > 0 && !isDue(id)) : []),
    ];
  };
  let answered: ReturnType<typeof find> | undefined;
  return ({ id }) => (answered ??= find()).some((one) => sameId(one, id));
}

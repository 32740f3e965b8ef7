import { recordOf, type DayReminder } from '../records/dayReminders';
import { trackerOfItemType } from '../catalogues/trackers';
import { isVital } from '../catalogues/vitals';
import { logKindOf, type LogKindName } from '../logKinds';

/** What an entry that answers the reminder is; nothing when no log can answer it. */
export function kindOfReminder(reminder: DayReminder): LogKindName | undefined {
  if (reminder.reminder_type === 'supp_reminder') return 'medication';
  // An appointment may be called "Blood pressure".
  if (reminder.reminder_type === 'stack_reminder' || recordOf(reminder)) return undefined;
  if (isVital({ name: reminder.plan_name })) return 'vital';
  const kind = trackerOfItemType(reminder.type)?.kind;
  return kind && logKindOf(kind).answer && kind;
}

/** Only an entry that its own screen makes answers it. */
export function needsOwnScreen(reminder: DayReminder): boolean {
  const kind = kindOfReminder(reminder);
  return Boolean(kind && logKindOf(kind).needsOwnScreen);
}

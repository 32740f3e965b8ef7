import { recordOf, type DayReminder } from '../records/dayReminders';
import { nameKey } from '../catalogues/displayName';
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

const wellBeingKey = nameKey('Well Being');

/**
 * What a person has once answers all of their plans that ask for it: the night, the mood, the stool, a page of the diary, how they are
 * on the whole. All else answers its own plan: of two children in one's care, both may have a temperature.
 */
export const isOncePerPerson = (kind: LogKindName, name: string): boolean =>
  !logKindOf(kind).isNamed || nameKey(name) === wellBeingKey;

/** What is taken or done when it is due. */
const batchKinds: readonly (LogKindName | undefined)[] = [
  'medication',
  'activity',
  'nutrition',
  'therapy',
  'fluid',
];

/**
 * Whether one mark for several reminders answers it, be it on Today, on a notification or for a whole plan. The others
 * need a value or a page of their own; and whether there was stress, the morning's pills don't tell.
 */
export const canLogInBatch = (reminder: DayReminder): boolean =>
  reminder.reminder_type === 'stack_reminder' || batchKinds.includes(kindOfReminder(reminder));

/** Only an entry that its own screen makes answers it. */
export function needsOwnScreen(reminder: DayReminder): boolean {
  const kind = kindOfReminder(reminder);
  return Boolean(kind && logKindOf(kind).needsOwnScreen);
}

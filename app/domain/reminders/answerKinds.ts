import { recordKindOf, type DayReminder } from '../records/dayReminders';
import { nameKey } from '../catalogues/displayName';
import { trackerOfItemType } from '../catalogues/trackers';
import { isVital } from '../catalogues/vitals';
import { logKindOf, type LogKindName } from '../logKinds';

/**
 * Returns the kind of log entry that answers the reminder. Returns undefined if none can, and for whole
 * plans, whose parts are answered.
 */
export function kindOfReminder(reminder: DayReminder): LogKindName | undefined {
  if (reminder.reminder_type === 'supp_reminder') return 'medication';
  // An appointment may be called "Blood pressure".
  if (reminder.reminder_type === 'stack_reminder' || recordKindOf(reminder)) return undefined;
  if (isVital({ name: reminder.plan_name })) return 'vital';
  const kind = trackerOfItemType(reminder.type)?.kind;
  return kind && logKindOf(kind).answer && kind;
}

const wellBeingKey = nameKey('Well Being');

/**
 * True for what a person has once, as the night, the mood or a page of the diary: one entry answers the
 * reminders of all their plans. Everything else answers its own plan, as two children may both have a
 * temperature.
 */
export const isOncePerPerson = (kind: LogKindName, name: string): boolean =>
  !logKindOf(kind).isNamed || nameKey(name) === wellBeingKey;

/** Kinds that are just taken or done when they are due. */
const batchKinds: readonly (LogKindName | undefined)[] = [
  'medication',
  'activity',
  'nutrition',
  'therapy',
  'fluid',
];

/**
 * True if one tap for several reminders can answer it, be it on Today, in a notification or for a whole
 * plan. The others need a value or a screen of their own.
 */
export const canLogInBatch = (reminder: DayReminder): boolean =>
  reminder.reminder_type === 'stack_reminder' || batchKinds.includes(kindOfReminder(reminder));

/** True if only its own screen can log it. */
export function needsOwnScreen(reminder: DayReminder): boolean {
  const kind = kindOfReminder(reminder);
  return Boolean(kind && logKindOf(kind).needsOwnScreen);
}

import { recordKindOf, type DayReminder } from '../records/dayReminders';
import { nameKey } from '../catalogues/displayName';
import { trackerOfItemType } from '../catalogues/trackers';
import { isVital } from '../catalogues/vitals';
import { logKindOf, type LogKindName } from '../logKinds';

/**
 * Returns the kind of log entry that answers the reminder. Returns undefined if none can, as for an
 * appointment, and for whole plans, whose parts are answered.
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
 * True for reminders that one tap can answer together, on Today or in a notification: doses, activities,
 * and whole plans. The others need a value or a screen of their own.
 */
export const canLogInBatch = (reminder: DayReminder): boolean =>
  reminder.reminder_type === 'stack_reminder' || batchKinds.includes(kindOfReminder(reminder));

/** True if only a screen of its own can log it, as the mood, a night or a questionnaire. */
export function needsOwnScreen(reminder: DayReminder): boolean {
  const kind = kindOfReminder(reminder);
  return Boolean(kind && logKindOf(kind).needsOwnScreen);
}

import { addItems } from '../changes/itemChanges';
import type { Tap } from '../changes/waitingSaves';
import type { DayReminder, MedicationOccurrence, PlanOccurrence } from '../records/dayReminders';
import { trackerOfItemType } from '../catalogues/trackers';
import { isVital } from '../catalogues/vitals';
import { NotLogged } from '../logKinds/answering';
import { logKindOf, type LogEntries, type LogKindName } from '../logKinds';
import type { Answering } from '../logKinds/types';

/** What an entry that answers the reminder is; nothing when no log can answer it. */
export function kindOfReminder(reminder: DayReminder): LogKindName | undefined {
  if (reminder.reminder_type === 'supp_reminder') return 'medication';
  if (reminder.reminder_type === 'stack_reminder') return undefined;
  if (isVital({ name: reminder.plan_name })) return 'vital';
  const kind = trackerOfItemType(reminder.type)?.kind;
  return kind && logKindOf(kind).answer && kind;
}

/** Only an entry that its own screen makes answers it. */
export function needsOwnScreen(reminder: DayReminder): boolean {
  const kind = kindOfReminder(reminder);
  return Boolean(kind && logKindOf(kind).needsOwnScreen);
}

/** The entry that answers the reminder, as far as it differs from an empty one. */
export function answerTo(
  tap: Tap,
  reminder: MedicationOccurrence | PlanOccurrence,
  value: unknown,
  now: Date,
): Partial<LogEntries[LogKindName]> {
  const kind = kindOfReminder(reminder);
  if (!kind) throw new NotLogged('item');
  const addItem = (...[of, item]: Parameters<Answering['addItem']>) => addItems(tap, of, [item], now)[0];
  return logKindOf(kind).answer!(reminder, value, { tap, addItem });
}

import { numberText } from '@/i18n/numbers';
import { dayOf } from '../dates';
import { itemKey, type IndexedLogs } from '../logKinds/logIndex';
import { logKindOf } from '../logKinds';
import { kindOfReminder } from '../logKinds/answers';
import type { LogEntry } from '../records';
import type { PlanOccurrence } from '../reminders/types';
import { sameId, sameName } from '../same';

/** What a log says of the reminder's item, with its unit; nothing when it says nothing. */
function valueIn(log: LogEntry, reminder: PlanOccurrence): string | undefined {
  const kind = kindOfReminder(reminder);
  if (!kind) return undefined;
  const { entriesIn, name, value, showsValue, valueWords } = logKindOf(kind);
  if (!showsValue) return undefined;
  const entry = entriesIn(log).find((one) => sameName(name(one), reminder.plan_name));
  if (!entry) return undefined;
  const words = valueWords?.(entry);
  if (words) return words;
  const text = numberText(value(entry));
  // The other kinds say their unit themselves.
  return kind === 'vital' && reminder.unit ? `${text} ${reminder.unit}` : text;
}

/** The value that answered a reminder. */
export function answeredValue(logs: IndexedLogs, reminder: PlanOccurrence): string | undefined {
  const log = logs.entriesOn(dayOf(reminder.time)).find(({ log_id }) => sameId(log_id, reminder.log_id));
  return log && valueIn(log, reminder);
}

/** The item's value before now, and when that was. */
export function lastValue(
  logs: IndexedLogs,
  reminder: PlanOccurrence,
): { value: string; time: string } | undefined {
  const kind = kindOfReminder(reminder);
  const [day] = logs.daysWith(itemKey(kind === 'symptom' ? 'symptom' : 'measurement', reminder.plan_name));
  for (const log of day ? logs.entriesOn(day) : []) {
    const value = valueIn(log, reminder);
    if (value) return { value, time: log.date_time };
  }
  return undefined;
}

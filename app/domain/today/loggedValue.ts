import { itemKey } from '../logIndex';
import { kindOfReminder } from '../logKinds/answers';
import { logKinds, type LogEntries, type LogKind, type LogKindName } from '../logKinds';
import { sameId, sameName } from '../planItems/itemViews';
import type { LogEntry } from '../records';
import type { PlanOccurrence } from '../reminders/types';

interface Logs {
  daysWith(item: string): readonly string[];
  entriesOn(day: string): readonly LogEntry[];
}

const valuedKinds: LogKindName[] = ['symptom', 'measurement', 'vital'];

/** What a log says of the reminder's item, with its unit; nothing when it says nothing. */
function valueIn(log: LogEntry, reminder: PlanOccurrence): string | undefined {
  const kind = kindOfReminder(reminder);
  if (!kind || !valuedKinds.includes(kind)) return undefined;
  const row = logKinds[kind] as unknown as LogKind<LogEntries[LogKindName]>;
  const entry = row.entriesIn(log).find((one) => sameName(row.name(one), reminder.plan_name));
  return entry && [row.value(entry), kind === 'vital' && reminder.unit].filter(Boolean).join(' ');
}

/** The value that answered a reminder. */
export function answeredValue(logs: Logs, reminder: PlanOccurrence): string | undefined {
  const log = logs
    .entriesOn(reminder.time.slice(0, 10))
    .find(({ log_id }) => sameId(log_id, reminder.log_id));
  return log && valueIn(log, reminder);
}

/** The item's value before now, and when that was. */
export function lastValue(logs: Logs, reminder: PlanOccurrence): { value: string; time: string } | undefined {
  const kind = kindOfReminder(reminder);
  const [day] = logs.daysWith(itemKey(kind === 'symptom' ? 'symptom' : 'measurement', reminder.plan_name));
  for (const log of day ? logs.entriesOn(day) : []) {
    const value = valueIn(log, reminder);
    if (value) return { value, time: log.date_time };
  }
  return undefined;
}

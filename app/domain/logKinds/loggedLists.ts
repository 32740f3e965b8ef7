import { doseText } from '../doses';
import { itemKey, type IndexedLogs } from './logIndex';
import type { LogEntry } from '../records';
import { sameId, sameName } from '../same';
import type { TrackerKind } from '../trackers';

export type LoggedRow = Record<string, any>;

/** A list of a log whose items may each answer a reminder. */
interface LoggedList {
  kind: TrackerKind;
  list: keyof LogEntry;
  /** The fields with the answered reminder, the time and the name. */
  reminder: string;
  time: string;
  name: string;
  /** What was logged, to read. */
  value(item: LoggedRow): string;
}

const measured = {
  list: 'custom_fields',
  reminder: 'reminder_id',
  time: 'start_time',
  name: 'name',
  value: ({ value, unit }: LoggedRow) => `${value ?? ''} ${unit ?? ''}`.trim(),
} as const;

// prettier-ignore
export const loggedLists: readonly LoggedList[] = [
  { kind: 'medication', list: 'adherence', reminder: 'reminder_id', time: 'date_time', name: 'name', value: ({ dose, unit }) => `${doseText(dose)} ${unit}` },
  // A food keeps its reminder where its nutrients once were.
  { kind: 'nutrition', list: 'nutrition_data', reminder: 'total_nutrients', time: 'date_time', name: 'food', value: () => '' },
  { kind: 'activity', list: 'exercise_data', reminder: 'reminder_id', time: 'date_time', name: 'exercise', value: () => '' },
  { kind: 'therapy', list: 'therapy_data', reminder: 'reminder_id', time: 'date_time', name: 'therapy', value: () => '' },
  { kind: 'fluid', list: 'fluids_data', reminder: 'reminder_id', time: 'start_time', name: 'name', value: ({ dose_quant, dose_unit }) => `${doseText(dose_quant)} ${dose_unit}` },
  { kind: 'symptom', list: 'symptoms', reminder: 'reminder_id', time: 'symptom_start', name: 'name', value: ({ scale }) => String(scale ?? '') },
  { kind: 'measurement', ...measured },
  { kind: 'assessment', ...measured },
];

export interface PastEntry {
  log_id: number;
  time: string;
  value: string;
}

const mostPastEntries = 5;

/** When an item of a plan was last logged, and with which value; newest first. */
export function pastEntries(
  logs: IndexedLogs,
  kind: TrackerKind,
  name: string,
  planId: unknown,
): PastEntry[] {
  const row = loggedLists.find((one) => one.kind === kind);
  if (!row) return [];
  const isIt = (item: LoggedRow) => sameName(item[row.name], name);
  const found: PastEntry[] = [];
  for (const day of logs.daysWith(itemKey(kind === 'assessment' ? 'measurement' : kind, name))) {
    for (const entry of logs.entriesOn(day)) {
      if (!sameId(entry.stack_id, planId)) continue;
      for (const item of ((entry[row.list] ?? []) as LoggedRow[]).filter(isIt)) {
        found.push({ log_id: entry.log_id, time: item[row.time], value: row.value(item) });
      }
    }
    if (found.length >= mostPastEntries) break;
  }
  return found.slice(0, mostPastEntries);
}

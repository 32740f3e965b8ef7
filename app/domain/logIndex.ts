/*
 * Boils a day's log entries down to their ids and a list of distinct text keys. indexDay runs
 * itemsIn over the entries, and itemsIn turns named lists, positive built-in values and the mere
 * presence of other data into keys. They all come from itemKey, which lower-cases the name, so a
 * lookup has to build its key there too.
 */
import type { LogEntry } from './records';

/** What can be asked of a day without reading its logs. */
export interface DayIndex {
  ids: number[];
  /** "kind|name" of everything logged that day. */
  items: string[];
}

/** The index of a month, by day. */
export type MonthIndex = Record<string, DayIndex>;

/**
 * Cuts by position, without any time zone conversion: "2024-05-22 09:41:00" gives "2024-05-22",
 * from which monthOf takes "2024-05".
 */
export const dayOf = (entry: Pick<LogEntry, 'date_time'>): string => entry.date_time.slice(0, 10);
export const monthOf = (day: string): string => day.slice(0, 7);

export type LoggedKind =
  | 'medication'
  | 'symptom'
  | 'measurement'
  | 'activity'
  | 'nutrition'
  | 'therapy'
  | 'fluid'
  | 'stool'
  | 'weather'
  | 'factor'
  | 'mood'
  | 'sleep'
  | 'cycle'
  | 'diary';

/**
 * A kind without a name keeps the bar, so a logged mood becomes "mood|".
 */
export const itemKey = (kind: LoggedKind, name = ''): string => `${kind}|${name.toLowerCase()}`;

const vitals = [
  'energy',
  'focus',
  'clarity',
  'pain',
  'weight',
  'calories_consumed',
  'calories_burned',
  'bp_top',
] as const;

/** The built-in measurements under the names that plans and reminders use. */
export const vitalNames: Record<(typeof vitals)[number], string> = {
  energy: 'backend_energy',
  focus: 'backend_attention',
  clarity: 'backend_memory',
  pain: 'backend_pain',
  weight: 'backend_weight',
  calories_consumed: 'backend_calories_consumed',
  calories_burned: 'backend_calories_burned',
  bp_top: 'backend_bp',
};

/** Everything a log holds, as "kind|name". */
export function itemsIn(entry: LogEntry): string[] {
  const named = (kind: LoggedKind, list: readonly object[] | undefined, field: string) =>
    (list ?? []).map((item) => itemKey(kind, String((item as Record<string, unknown>)[field] ?? '')));
  const present = (kind: LoggedKind, isThere: unknown) => (isThere ? [itemKey(kind)] : []);
  // Built-in values share the measurement kind with custom fields: a pain of 3 gives
  // "measurement|backend_pain". Zero, missing or non-numeric values fail the comparison and leave
  // no key.
  return [
    ...named('medication', entry.adherence, 'name'),
    ...named('symptom', entry.symptoms, 'name'),
    ...named('measurement', entry.custom_fields, 'name'),
    ...vitals
      .filter((field) => Number(entry[field]) > 0)
      .map((field) => itemKey('measurement', vitalNames[field])),
    ...named('activity', entry.exercise_data, 'exercise'),
    ...named('nutrition', entry.nutrition_data, 'food'),
    ...named('therapy', entry.therapy_data, 'therapy'),
    ...named('fluid', entry.fluids_data, 'name'),
    ...named('factor', entry.factorsArray, 'name'),
    ...present('stool', entry.stool_data?.length),
    ...present('weather', entry.weather_data?.length),
    ...present('mood', entry.mood && entry.mood.value > 0),
    ...present('sleep', entry.sleep_data?.value > 0),
    ...present('cycle', entry.cycle_data),
    ...present('diary', entry.msg || entry.picture_url || entry.diaryTitle),
  ];
}

export function indexDay(entries: readonly LogEntry[]): DayIndex {
  // The Set drops repeats across entries, so "Walk" and "walk" in two logs leave one
  // "activity|walk".
  return { ids: entries.map((entry) => entry.log_id), items: [...new Set(entries.flatMap(itemsIn))] };
}

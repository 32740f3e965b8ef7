import type { LogEntry } from '../records';

/** What can be asked of a day without reading its logs. */
export interface DayIndex {
  ids: number[];
  /** "kind|name" of everything logged that day. */
  items: string[];
}

/** The index of a month, by day. */
export type MonthIndex = Record<string, DayIndex>;

/** The logs as they are looked up. */
export interface IndexedLogs {
  /** Days that have the item, as `itemKey` writes it, newest first. */
  daysWith(item: string): Iterable<string>;
  /** The day's logs, newest first. */
  entriesOn(day: string): readonly LogEntry[];
}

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

export const itemKey = (kind: LoggedKind, name = ''): string => `${kind}|${name.toLowerCase()}`;

/** The built-in measurements: a log's field for each, and the name that plans and reminders use. */
export const vitalNames = {
  energy: 'backend_energy',
  focus: 'backend_attention',
  clarity: 'backend_memory',
  pain: 'backend_pain',
  weight: 'backend_weight',
  calories_consumed: 'backend_calories_consumed',
  calories_burned: 'backend_calories_burned',
  bp_top: 'backend_bp',
};

export type VitalField = keyof typeof vitalNames;
export const vitalFields = Object.keys(vitalNames) as VitalField[];

export const isVital = ({ name }: { name: string }): boolean =>
  vitalFields.some((field) => vitalNames[field] === name);

/** Everything a log holds, as "kind|name". */
export function itemsIn(entry: LogEntry): string[] {
  const named = (kind: LoggedKind, list: readonly object[] | undefined, field: string) =>
    (list ?? []).map((item) => itemKey(kind, String((item as Record<string, unknown>)[field] ?? '')));
  const present = (kind: LoggedKind, isThere: unknown) => (isThere ? [itemKey(kind)] : []);
  return [
    ...named('medication', entry.adherence, 'name'),
    ...named('symptom', entry.symptoms, 'name'),
    ...named('measurement', entry.custom_fields, 'name'),
    ...vitalFields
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
  return { ids: entries.map((entry) => entry.log_id), items: [...new Set(entries.flatMap(itemsIn))] };
}

/** What screens take for text, in plans and in what was logged. A medication's unit has another name: it's a number. */
const texts = new Set([
  ...[
    'name',
    'stack_name',
    'desc',
    'long_desc',
    'type_name',
    'med_name',
    'ele_name',
    'unit',
    'instr_desc',
    'notes',
    'info',
  ],
  ...['time_start', 'time_end', 'dose_color', 'icon_unicode', 'icon_name'],
  ...['log_date', 'date_time', 'msg', 'diaryTitle', 'location', 'distance_unit', 'dose_unit'],
]);
const lists = new Set(['sets']);

const asText = (value: unknown): string => (value == null || typeof value === 'object' ? '' : String(value));

/** Somebody else's records as screens can read them: whatever their phone has sent, it must not shut ours. */
export function readable<T>(records: T): T {
  const field = (name: string, value: unknown): unknown => {
    if (texts.has(name)) return asText(value);
    return lists.has(name) && !Array.isArray(value) ? [] : readable(value);
  };
  if (Array.isArray(records)) return records.map(readable) as T;
  if (typeof records !== 'object' || records === null) return records;
  const fields = Object.entries(records).map(([name, value]) => [name, field(name, value)]);
  return Object.fromEntries(fields) as T;
}

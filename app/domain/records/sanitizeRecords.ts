/**
 * Fields that screens use as text. The unit of a medication isn't among them: it is a number, and has another
 * name.
 */
const textFields = new Set([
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
const listFields = new Set(['sets']);

/** Returns '' for null and objects. */
const toTextOrEmpty = (value: unknown): string =>
  value == null || typeof value === 'object' ? '' : String(value);

/**
 * Returns other users' records with the types that screens expect: `textFields` become texts, and
 * `listFields` lists. Whatever another phone has sent must not crash this one.
 */
export function sanitizeRecords<T>(records: T): T {
  const sanitizeField = (name: string, value: unknown): unknown => {
    if (textFields.has(name)) return toTextOrEmpty(value);
    return listFields.has(name) && !Array.isArray(value) ? [] : sanitizeRecords(value);
  };
  if (Array.isArray(records)) return records.map(sanitizeRecords) as T;
  if (typeof records !== 'object' || records === null) return records;
  const fields = Object.entries(records).map(([name, value]) => [name, sanitizeField(name, value)]);
  return Object.fromEntries(fields) as T;
}

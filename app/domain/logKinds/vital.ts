import { parseAmount, plainAmount } from '../basics/doses';
import { toStoredValue, numberOf } from '../catalogues/measurementValues';
import type { Id, LogEntry, MeasurementValue } from '../records/records';
import { isVital, findVital, vitals, type Vital } from '../catalogues/vitals';
import { requireNumber } from './answerValues';
import {
  sharedMeasurementRules as sharedRules,
  findMeasurement,
  entryFromMeasurement,
} from './sharedMeasurementRules';
import type { EntryAccess, LogKind } from './types';
import { firstValidTime } from './descriptionParts';

/** A built-in measurement. Blood pressure has two values. */
interface VitalEntry {
  name: string;
  /** The time and the unit, if the log has them. */
  time?: string;
  unit?: string | null;
  /** The reminder that was answered in the check-in. */
  reminder_id?: Id | null;
  value: number | string | { top: number | string; bottom: number | string };
  /**
   * The plan's measurement, if the value also goes into the list: a chosen 0, or a weight, which needs its
   * unit.
   */
  item?: Partial<MeasurementValue>;
}

/**
 * Adds the value to the log's list of measurements, as the check-in does. In the log's own field, "no pain"
 * would look like a missing value, and pounds like kilograms.
 */
const withListedValue = (log: LogEntry, item: Partial<MeasurementValue>): LogEntry => ({
  ...log,
  custom_fields: [
    ...log.custom_fields,
    { ...sharedRules.empty(log.date_time), ...item, reminder_id: log.reminder_id },
  ],
});

/** True if the log's list of measurements has this one with the value 0. */
const isListedAsZero = (log: LogEntry, vital: Vital): boolean =>
  (log.custom_fields ?? []).some(({ name, value }) => name === vital.name && numberOf(value) === 0);

/**
 * Finds values of 0. They are only in the list of measurements, as 0 in the log's own field means
 * "missing".
 */
const findListedZeros = (log: LogEntry): VitalEntry[] =>
  log.custom_fields
    .filter((value) => isVital(value) && parseAmount(log[findVital(value.name)!.field]) === 0)
    .map(({ name }) => ({ name, value: 0 }));

/**
 * Returns the time, unit and reminder of a built-in measurement. They are in the log's own fields, or in its
 * list of measurements.
 */
function findDetails(
  log: LogEntry,
  { field, name }: Vital,
): Pick<VitalEntry, 'time' | 'unit' | 'reminder_id'> {
  const { start_time, unit, reminder_id } = log.custom_fields.find((value) => value.name === name) ?? {};
  const fieldTime = (log as unknown as Record<string, string>)[
    `${field === 'bp_top' ? 'bp' : field}_date_time`
  ];
  const time = firstValidTime(fieldTime, start_time);
  return { ...(time && { time }), ...(unit && { unit }), ...(reminder_id && { reminder_id }) };
}

const access: EntryAccess<VitalEntry> = {
  entriesIn: (log) =>
    vitals
      .filter((vital) => parseAmount(log[vital.field]) > 0 || isListedAsZero(log, vital))
      .map((vital) => ({
        name: vital.name,
        value: vital.field === 'bp_top' ? { top: log.bp_top, bottom: log.bp_bottom } : log[vital.field],
        ...findDetails(log, vital),
      })),
  /** Sets the log's own field. With an `item`, also adds it to the list of measurements. */
  add(log, { name, value, item }) {
    if (typeof value === 'object') return { ...log, bp_top: value.top, bp_bottom: value.bottom };
    const vital = findVital(name);
    const listed = item ? withListedValue(log, item) : log;
    return vital ? { ...listed, [vital.field]: numberOf(value) ?? 0 } : listed;
  },
  remove(log: LogEntry, isMatch) {
    const removed = [...access.entriesIn(log), ...findListedZeros(log)]
      .filter(isMatch)
      .map(({ name }) => findVital(name)!);
    return {
      ...log,
      ...Object.fromEntries(removed.map(({ field }) => [field, 0])),
      ...(removed.some(({ measure }) => measure === 'pressure') && { bp_bottom: 0 }),
      // The check-in adds built-in measurements to the list, too.
      custom_fields: log.custom_fields.filter((value) => !removed.some(({ name }) => name === value.name)),
    };
  },
};

export const vital: LogKind<VitalEntry> = {
  ...access,
  name: ({ name }) => name,
  value: ({ value }) => (typeof value === 'object' ? `${value.top}/${value.bottom}` : plainAmount(value)),
  time: ({ time }) => time ?? '',
  isNamed: true,
  indexedAs: 'measurement',
  showsValue: true,
  editsAnswer: true,

  /** Names the numbers by their log fields. A weight with a known unit is named "kg" or "lbs". */
  numbers({ name, value, unit }): Record<string, number> {
    if (typeof value === 'object')
      return { bp_top: parseAmount(value.top), bp_bottom: parseAmount(value.bottom) };
    const { field } = findVital(name)!;
    return { [field === 'weight' && ['kg', 'lbs'].includes(unit ?? '') ? unit! : field]: parseAmount(value) };
  },

  empty: () => ({ name: '', value: 0 }),
  answer(reminder, value, { records, weightUnit }) {
    const name = reminder.plan_name;
    // Throws if the watch has sent only one number.
    if (name === 'backend_bp')
      return { name, value: { top: requireNumber(value?.top), bottom: requireNumber(value?.bottom) } };
    const number = requireNumber(value);
    const isWeight = findVital(name)?.field === 'weight';
    const isListed = number === 0 || isWeight;
    const item = isListed && findMeasurement(records, reminder);
    return {
      name,
      value: number,
      ...(item && {
        item: {
          ...entryFromMeasurement(item),
          unit: item.unit || (isWeight && weightUnit) || '',
          value: toStoredValue(number),
        },
      }),
    };
  },
};

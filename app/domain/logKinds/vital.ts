import { doseAmount, doseText } from '../basics/doses';
import { keptValue, numberOf } from '../catalogues/measuredValues';
import type { Id, LogEntry, MeasurementValue } from '../records/records';
import { isVital, vitalNamed, vitals, type Vital } from '../catalogues/vitals';
import { numberIn } from './answering';
import { measured as ofAll, measurementOf, ofMeasurement } from './measured';
import type { Holding, LogKind } from './types';
import { firstTime } from './wording';

/** A built-in measurement. The blood pressure has two values. */
interface VitalEntry {
  name: string;
  /** When it was measured, and in what, if the log says so. */
  time?: string;
  unit?: string | null;
  /** The reminder for which it was entered in the check-in. */
  reminder_id?: Id | null;
  value: number | string | { top: number | string; bottom: number | string };
  /** The plan's measurement, for a 0 that somebody chose and for a weight, which needs its unit. */
  item?: Partial<MeasurementValue>;
}

/**
 * A log's own field can't tell "no pain" from nothing, nor pounds from kilograms: those stand among the plan's
 * measurements too, as the check-in puts them.
 */
const withItem = (log: LogEntry, item: Partial<MeasurementValue>): LogEntry => ({
  ...log,
  custom_fields: [
    ...log.custom_fields,
    { ...ofAll.empty(log.date_time), ...item, reminder_id: log.reminder_id },
  ],
});

const isChosenZero = (log: LogEntry, vital: Vital): boolean =>
  (log.custom_fields ?? []).some(({ name, value }) => name === vital.name && numberOf(value) === 0);

const zerosIn = (log: LogEntry): VitalEntry[] =>
  log.custom_fields
    .filter((value) => isVital(value) && doseAmount(log[vitalNamed(value.name)!.field]) === 0)
    .map(({ name }) => ({ name, value: 0 }));

/** A log may say it itself, or list the measurement among the others, as the check-in does. */
function measured(log: LogEntry, { field, name }: Vital): Pick<VitalEntry, 'time' | 'unit' | 'reminder_id'> {
  const { start_time, unit, reminder_id } = log.custom_fields.find((one) => one.name === name) ?? {};
  const own = (log as unknown as Record<string, string>)[`${field === 'bp_top' ? 'bp' : field}_date_time`];
  const time = firstTime(own, start_time);
  return { ...(time && { time }), ...(unit && { unit }), ...(reminder_id && { reminder_id }) };
}

const held: Holding<VitalEntry> = {
  entriesIn: (log) =>
    vitals
      .filter((vital) => doseAmount(log[vital.field]) > 0 || isChosenZero(log, vital))
      .map((vital) => ({
        name: vital.name,
        value: vital.field === 'bp_top' ? { top: log.bp_top, bottom: log.bp_bottom } : log[vital.field],
        ...measured(log, vital),
      })),
  add(log, { name, value, item }) {
    if (typeof value === 'object') return { ...log, bp_top: value.top, bp_bottom: value.bottom };
    const vital = vitalNamed(name);
    const listed = item ? withItem(log, item) : log;
    return vital ? { ...listed, [vital.field]: numberOf(value) ?? 0 } : listed;
  },
  remove(log: LogEntry, isIt) {
    const gone = [...held.entriesIn(log), ...zerosIn(log)].filter(isIt).map(({ name }) => vitalNamed(name)!);
    return {
      ...log,
      ...Object.fromEntries(gone.map(({ field }) => [field, 0])),
      ...(gone.some(({ measure }) => measure === 'pressure') && { bp_bottom: 0 }),
      // The check-in lists them among the plan's measurements as well.
      custom_fields: log.custom_fields.filter((value) => !gone.some(({ name }) => name === value.name)),
    };
  },
};

export const vital: LogKind<VitalEntry> = {
  ...held,
  name: ({ name }) => name,
  value: ({ value }) => (typeof value === 'object' ? `${value.top}/${value.bottom}` : doseText(value)),
  time: ({ time }) => time ?? '',
  isNamed: true,
  foundAs: 'measurement',
  showsValue: true,
  isCorrected: true,

  /** By the fields of a log; a weight whose unit is known, by that. */
  numbers({ name, value, unit }): Record<string, number> {
    if (typeof value === 'object')
      return { bp_top: doseAmount(value.top), bp_bottom: doseAmount(value.bottom) };
    const { field } = vitalNamed(name)!;
    return { [field === 'weight' && ['kg', 'lbs'].includes(unit ?? '') ? unit! : field]: doseAmount(value) };
  },

  empty: () => ({ name: '', value: 0 }),
  answer(reminder, value, { records, weightUnit }) {
    const name = reminder.plan_name;
    if (typeof value === 'object' && value)
      return { name, value: { top: numberIn(value.top), bottom: numberIn(value.bottom) } };
    const number = numberIn(value);
    const isWeight = vitalNamed(name)?.field === 'weight';
    const isListed = number === 0 || isWeight;
    const item = isListed && measurementOf(records, reminder);
    return {
      name,
      value: number,
      ...(item && {
        item: {
          ...ofMeasurement(item),
          unit: item.unit || (isWeight && weightUnit) || '',
          value: keptValue(number),
        },
      }),
    };
  },
};

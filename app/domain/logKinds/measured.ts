/*
 * Supplies what log entries with a value and a unit have in common: their value as text and
 * number, a blank entry, and the fields shown for a reading. `measured` is only a partial log
 * kind, so a full kind has to add the rest. Other exports tell scores apart, find the plan's
 * measurement behind a reminder, and name the fields of the list that holds the entries.
 */
import { isScoreName } from '../catalogues/assessments';
import { dayOf } from '../basics/dates';
import { displayName } from '../catalogues/displayName';
import { numberIn, valueIn } from '../catalogues/measuredUnits';
import { numberOf, unitText, valueKind, valueText } from '../catalogues/measuredValues';
import type { ItemRow } from '../planItems/itemForms';
import { itemsOf } from '../planItems/itemViews';
import type { ReadRecords } from '../records/cachedRecords';
import type { CustomField, MeasurementValue } from '../records/records';
import type { PlanOccurrence } from '../records/dayReminders';
import { sameId, sameName } from '../basics/same';
import { wellnessTone } from '../basics/severity';
import type { LogKind } from './types';
import { isOfWholeDay } from './asRead';
import { emojiOf, firstTime, notesOf } from './wording';

export const isScore = ({ name }: Pick<MeasurementValue, 'name'>): boolean => isScoreName(name);

/** The plan's measurement that the reminder is about. */
export function measurementOf(
  records: ReadRecords,
  { stack_id, plan_name, id }: PlanOccurrence,
): CustomField | undefined {
  const fields = itemsOf(records, 'measurement', stack_id) as CustomField[];
  // An id match anywhere in the list wins over a name match. The name only decides if no field has
  // the reminder's id, and the result is undefined if neither matches.
  return fields.find((field) => sameId(field.id, id)) ?? fields.find(({ name }) => sameName(name, plan_name));
}

const isOfDay = (value: MeasurementValue): boolean => isOfWholeDay(value, value.start_time);

/** What scores of questionnaires have in common with measurements: a log keeps both in one list. */
export const measured = {
  value: ({ value, unit }: MeasurementValue) => valueText(value, unit),
  numbers({ value }: MeasurementValue): Record<string, number> {
    // A value that can't be read as a number gives an empty object, so it isn't mistaken for a
    // measured 0.
    const number = numberOf(value);
    return number === undefined ? {} : { value: number };
  },
  unit: ({ unit }: MeasurementValue) => unitText(unit),
  isNumberedElsewhere: true,
  together: [['value', 'unit', 'source_total', 'logged_as']],
  answersNothing: (value: MeasurementValue) => isOfDay(value),
  needsOwnLog: true,
  empty: (time: string): MeasurementValue => ({
    is_active: 1,
    name: '',
    value: '0',
    unit: '',
    start_time: time,
    notes: '',
  }),
  // The text uses the value converted by `valueIn`, while the tone is taken from the unconverted
  // number. Yes/no values get no `measured`, even if stored as a number. An entry of a whole day
  // shows the log's day in place of a time.
  words(value, log, units) {
    const number = numberOf(value.value);
    const read = valueIn(value, units);
    return {
      ...emojiOf(value),
      name: displayName(value.name),
      value: valueText(read.value, read.unit),
      ...(number !== undefined &&
        valueKind(value) !== 'yesNo' && { measured: numberIn(number, value, units) }),
      ...(value.name === 'Well Being' && number !== undefined && { tone: wellnessTone(number) }),
      time: isOfDay(value) ? dayOf(log.date_time) : firstTime(value.start_time, log.date_time),
      ...notesOf(value.notes),
    };
  },
} satisfies Partial<LogKind<MeasurementValue>>;

/** What an entry takes over from a plan's measurement. */
export const ofMeasurement = ({
  id,
  name,
  unit,
  icon_type,
  icon_unicode,
}: ItemRow): Partial<MeasurementValue> => ({
  id,
  name,
  unit,
  icon_type,
  icon_unicode,
});

/**
 * `as const` keeps the field names as literal types, so they can serve as typed keys.
 */
export const measuredList = {
  list: 'custom_fields',
  name: 'name',
  time: 'start_time',
  reminder: 'reminder_id',
} as const;

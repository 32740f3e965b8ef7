import { isScoreName } from '../catalogues/assessments';
import { dayOf } from '../basics/dates';
import { displayName } from '../catalogues/displayName';
import { convertNumber, convertValue } from '../catalogues/measurementUnits';
import { numberOf, unitText, valueKind, valueText } from '../catalogues/measurementValues';
import type { ItemRow } from '../planItems/itemForms';
import { itemsOf } from '../planItems/itemViews';
import type { ReadonlyRecords } from '../records/cachedRecords';
import type { CustomField, MeasurementValue } from '../records/records';
import type { PlanOccurrence } from '../records/dayReminders';
import { sameId, sameName } from '../basics/same';
import { wellnessTone } from '../basics/severity';
import type { LogKind } from './types';
import { isWholeDayReading } from './importedEntries';
import { describeEmoji, firstValidTime, describeNotes } from './descriptionParts';

export const isScore = ({ name }: Pick<MeasurementValue, 'name'>): boolean => isScoreName(name);

/** Finds the plan's measurement that a reminder is for. */
export function findMeasurement(
  records: ReadonlyRecords,
  { stack_id, plan_name, id }: PlanOccurrence,
): CustomField | undefined {
  const fields = itemsOf(records, 'measurement', stack_id) as CustomField[];
  return fields.find((field) => sameId(field.id, id)) ?? fields.find(({ name }) => sameName(name, plan_name));
}

const isWholeDayValue = (value: MeasurementValue): boolean => isWholeDayReading(value, value.start_time);

/** Rules that measurements share with the scores of questionnaires. A log has both in one list. */
export const sharedMeasurementRules = {
  value: ({ value, unit }: MeasurementValue) => valueText(value, unit),
  numbers({ value }: MeasurementValue): Record<string, number> {
    const number = numberOf(value);
    return number === undefined ? {} : { value: number };
  },
  unit: ({ unit }: MeasurementValue) => unitText(unit),
  hasItemId: true,
  linkedFields: [['value', 'unit', 'source_total', 'logged_as']],
  answersNothing: (value: MeasurementValue) => isWholeDayValue(value),
  needsOwnLog: true,
  empty: (time: string): MeasurementValue => ({
    is_active: 1,
    name: '',
    value: '0',
    unit: '',
    start_time: time,
    notes: '',
  }),
  describe(value, log, units) {
    const number = numberOf(value.value);
    const converted = convertValue(value, units);
    return {
      ...describeEmoji(value),
      name: displayName(value.name),
      value: valueText(converted.value, converted.unit),
      ...(number !== undefined &&
        valueKind(value) !== 'yesNo' && { measured: convertNumber(number, value, units) }),
      ...(value.name === 'Well Being' && number !== undefined && { tone: wellnessTone(number) }),
      time: isWholeDayValue(value) ? dayOf(log.date_time) : firstValidTime(value.start_time, log.date_time),
      ...describeNotes(value.notes),
    };
  },
} satisfies Partial<LogKind<MeasurementValue>>;

/** Returns the entry fields that come from the plan's measurement. */
export const entryFromMeasurement = ({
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

export const measurementList = {
  list: 'custom_fields',
  name: 'name',
  time: 'start_time',
  reminder: 'reminder_id',
} as const;

import { apiEndpoints } from '@/config/apiEndpoints';
import { isScoreName } from '../assessments';
import { displayName } from '../displayName';
import { doseAmount } from '../doses';
import { byName } from '../logHistory/summaries';
import { isValue, numberOf, unitText, valueKind, valueText } from '../measuredValues';
import { itemsOf } from '../planItems/itemViews';
import type { Tap } from '../planItems/waitingSaves';
import type { CarePlan, CustomField, MeasurementValue } from '../records';
import type { PlanOccurrence } from '../reminders/types';
import { sameId, sameName } from '../same';
import { wellnessTone } from '../severity';
import { isVital } from '../vitals';
import { found, iconsOf, needed, numberIn } from './answering';
import { listed } from './holding';
import { trimmed } from './travelling';
import type { LogKind } from './types';
import { emojiOf, firstTime, list, notesOf } from './wording';

export const isScore = ({ name }: Pick<MeasurementValue, 'name'>): boolean => isScoreName(name);

/** The plan's measurement that the reminder is about. */
export function measurementOf(
  tap: Tap,
  { stack_id, plan_name, id }: PlanOccurrence,
): CustomField | undefined {
  const fields = itemsOf(tap, 'measurement', stack_id) as CustomField[];
  return fields.find((field) => sameId(field.id, id)) ?? fields.find(({ name }) => sameName(name, plan_name));
}

/** What scores of questionnaires have in common with measurements: a log keeps both in one list. */
export const measured = {
  value: ({ value, unit }: MeasurementValue) => valueText(value, unit),
  numbers({ value }: MeasurementValue): Record<string, number> {
    const number = numberOf(value);
    return number === undefined ? {} : { value: number };
  },
  unit: ({ unit }: MeasurementValue) => unitText(unit),
  isNumberedElsewhere: true,
  needsOwnLog: true,
  empty: (time: string): MeasurementValue => ({
    is_active: 1,
    name: '',
    value: '0',
    unit: '',
    start_time: time,
    notes: '',
  }),
  words: (value, log) => ({
    ...emojiOf(value),
    name: displayName(value.name),
    value: valueText(value.value, value.unit),
    ...(value.name === 'Well Being' && { tone: wellnessTone(doseAmount(String(value.value))) }),
    time: firstTime(value.start_time, log.date_time),
    ...notesOf(value.notes),
  }),
} satisfies Partial<LogKind<MeasurementValue>>;

export const measuredList = {
  list: 'custom_fields',
  name: 'name',
  time: 'start_time',
  reminder: 'reminder_id',
} as const;

/** "No pain" is an answer to who was reminded of it, though it is 0. */
const saysSomething = ({ value, reminder_id }: MeasurementValue): boolean =>
  isValue(value) || (Boolean(reminder_id) && (value === 0 || value === '0'));

export const measurement: LogKind<MeasurementValue> = {
  ...listed<MeasurementValue>(measuredList, (item) => !isVital(item) && !isScore(item)),
  ...measured,
  showsValue: true,

  /** All values of the list. They keep the number of their measurement. */
  travels: {
    none: () => ({ new_custom_fields: [], existing_custom_fields: [] }),
    kept: ({ existing_custom_fields, new_custom_fields }, { stack_id, user_id }) => ({
      custom_fields: [...existing_custom_fields, ...new_custom_fields].map((value) => ({
        ...value,
        stack_id,
        user_id,
      })),
    }),
    sent({ custom_fields }) {
      const values = custom_fields.map((value) => ({
        ...value,
        is_active: 1,
        value: value.value || '0',
        notes: trimmed(value.notes),
      }));
      // A measurement that was first typed in this log has no number yet.
      return {
        new_custom_fields: values.filter(({ id }) => id == null),
        existing_custom_fields: values.filter(({ id }) => id != null),
      };
    },
  },
  ofItem: ({ id, name, unit, icon_type, icon_unicode }) => ({ id, name, unit, icon_type, icon_unicode }),
  answer(reminder, value, { tap }) {
    const { id, name, unit: usual } = found(measurementOf(tap, reminder));
    const unit = reminder.unit || usual;
    const isSaid = ['yesNo', 'words'].includes(valueKind({ name, unit }));
    return { id, name, unit, value: isSaid ? String(needed(value)) : numberIn(value), ...iconsOf(reminder) };
  },

  step: {
    shortcut: 'VitalsMenu',
    question: 'checkin_ask_measurement',
    hasContent: saysSomething,
    line: (values) => list(values.map(({ name }) => displayName(name))),
  },
  history: {
    title: 'measurements',
    offered: (records, planId) =>
      (records.get<{ stacks?: CarePlan[] }>(apiEndpoints.GET_CREATE_LOG_ENDPOINT)?.stacks ?? [])
        .filter(({ id }) => sameId(id, planId))
        .flatMap(({ custom_fields = [] }) => custom_fields.filter(({ is_active }) => Number(is_active)))
        .map(({ name }) => name),
    summary: byName,
  },
};

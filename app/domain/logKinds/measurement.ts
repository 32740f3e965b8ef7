import { apiEndpoints } from '@/config/apiEndpoints';
import { joinWithCommas } from '@/i18n/punctuation';
import { displayName, hasSameMeaning } from '../catalogues/displayName';
import { summarizeMeasurements } from './summaries';
import { isLoggedValue, toStoredValue, numberOf, valueKind } from '../catalogues/measurementValues';
import type { LogEntry, MeasurementValue } from '../records/records';
import { sameId } from '../basics/same';
import { isVital } from '../catalogues/vitals';
import { requireItem, reminderIconOf, requireValue, requireNumber } from './answerValues';
import { formatReading, isWholeDayReading } from './importedEntries';
import { createAnswerListAccess } from './entryAccess';
import {
  isScore,
  sharedMeasurementRules,
  measurementList,
  findMeasurement,
  entryFromMeasurement,
} from './sharedMeasurementRules';
import { trimNotes } from './requestMapping';
import type { StepAccess, LogKind, ItemEntryRules } from './types';
import { vital } from './vital';

/**
 * True if the measurement has a value. Old logs store "no pain" as 0, which counts if it answers a reminder.
 */
const hasValue = ({ value, reminder_id }: MeasurementValue): boolean =>
  isLoggedValue(value) || (Boolean(reminder_id) && (value === 0 || value === '0'));

/**
 * Finds built-in measurements that are only in their own fields. If the plan has them, they are also in the
 * list.
 */
function findUnlistedVitals(log: LogEntry) {
  const isListed = (name: string) => log.custom_fields.some((value) => value.name === name);
  return vital.entriesIn(log).filter(({ name }) => !isListed(name));
}

/** Shows built-in measurements, such as pain, among the others. */
const access: StepAccess<MeasurementValue> = {
  read: (log) => [
    ...log.custom_fields.filter((value) => !isScore(value)),
    ...findUnlistedVitals(log).map(
      (value) => ({ ...sharedMeasurementRules.empty(log.date_time), ...value }) as MeasurementValue,
    ),
  ],
  /**
   * Replaces all measurements except the scores of questionnaires. Built-in ones go into the log's own
   * fields, and into the list if the plan has them.
   */
  write(log, values) {
    const scores = log.custom_fields.filter(isScore);
    const withoutValues = vital.remove({ ...log, custom_fields: scores }, () => true);
    return values.reduce((filled, value) => {
      const withVital = isVital(value) ? vital.add(filled, value) : filled;
      const isZero = isVital(value) && numberOf(value.value) === 0;
      if (isVital(value) && value.id == null && !isZero) return withVital;
      // In the log's own field, a chosen 0 looks like a missing value, and has no reminder.
      const item = isZero ? { ...value, reminder_id: value.reminder_id ?? log.reminder_id } : value;
      return { ...withVital, custom_fields: [...withVital.custom_fields, item] };
    }, withoutValues);
  },
};

/**
 * True if both have the same name, value and minute. An imported value of a whole day has no minute to
 * compare.
 */
const isSameMeasurement = (known: MeasurementValue, entered: MeasurementValue): boolean =>
  hasSameMeaning(known.name, entered.name) &&
  formatReading({ measured: known }) === formatReading({ measured: entered }) &&
  (isWholeDayReading(known, known.start_time) ||
    known.start_time.slice(0, 16) === entered.start_time.slice(0, 16));

export const measurement: LogKind<MeasurementValue> & ItemEntryRules<MeasurementValue> = {
  ...createAnswerListAccess<MeasurementValue>(measurementList, (item) => !isVital(item) && !isScore(item)),
  ...sharedMeasurementRules,
  showsValue: true,
  editsAnswer: true,
  // If a reminder was answered, a built-in measurement isn't in the list.
  pastEntries: (log) => [...log.custom_fields, ...findUnlistedVitals(log)].filter(isLoggedValue),

  /** Maps the whole list. Entries have the id of their measurement. */
  mapping: {
    empty: () => ({ new_custom_fields: [], existing_custom_fields: [] }),
    toLog: ({ existing_custom_fields, new_custom_fields }, { stack_id, user_id }) => ({
      custom_fields: [...existing_custom_fields, ...new_custom_fields].map((value) => ({
        ...value,
        stack_id,
        user_id,
      })),
    }),
    toRequest({ custom_fields }) {
      const values = custom_fields.map((value) => ({
        ...value,
        is_active: 1,
        value: value.value || '0',
        notes: trimNotes(value.notes),
      }));
      // A new measurement has no id yet.
      return {
        new_custom_fields: values.filter(({ id }) => id == null),
        existing_custom_fields: values.filter(({ id }) => id != null),
      };
    },
  },
  itemIds: ['id'],
  startField: 'start_time',
  fromItem: entryFromMeasurement,
  /** Throws if the value is missing, or if the plan doesn't have the measurement any more. */
  answer(reminder, value, { records }) {
    const { id, name, unit: usual } = requireItem(findMeasurement(records, reminder));
    const unit = reminder.unit || usual;
    const isText = ['yesNo', 'words'].includes(valueKind({ name, unit }));
    return {
      id,
      name,
      unit,
      value: isText ? String(requireValue(value)) : toStoredValue(requireNumber(value)),
      ...reminderIconOf(reminder),
    };
  },

  step: {
    event: 's_measurements',
    shortcut: 'VitalsMenu',
    question: 'checkin_ask_measurement',
    hasContent: hasValue,
    access,
    isUniqueInLog: isVital,
    merge: (known, entered) => (isSameMeasurement(known, entered) ? known : undefined),
    isCountedOnce: true,
    rowText: (values) => joinWithCommas(values.map(({ name }) => displayName(name))),
  },
  history: {
    title: 'measurements',
    offeredNames: (records, planId) =>
      (records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)?.stacks ?? [])
        .filter(({ id }) => sameId(id, planId))
        .flatMap(({ custom_fields = [] }) => custom_fields.filter(({ is_active }) => Number(is_active)))
        .map(({ name }) => name),
    summary: summarizeMeasurements,
  },
};

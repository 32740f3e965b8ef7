import { apiEndpoints } from '@/config/apiEndpoints';
import { commaText } from '@/i18n/punctuation';
import { displayName, readsAs } from '../catalogues/displayName';
import { measurements } from './summaries';
import { isValue, keptValue, numberOf, valueKind } from '../catalogues/measuredValues';
import type { LogEntry, MeasurementValue } from '../records/records';
import { sameId } from '../basics/same';
import { isVital } from '../catalogues/vitals';
import { found, iconsOf, needed, numberIn } from './answering';
import { asRead, isOfWholeDay } from './asRead';
import { listed } from './holding';
import { isScore, measured, measuredList, measurementOf, ofMeasurement } from './measured';
import { trimmed } from './travelling';
import type { InLog, LogKind, OfItems } from './types';
import { vital } from './vital';

/** Older logs keep "no pain" as a bare 0, an answer to who was reminded of it. */
const saysSomething = ({ value, reminder_id }: MeasurementValue): boolean =>
  isValue(value) || (Boolean(reminder_id) && (value === 0 || value === '0'));

/** A log holds built-in measurements in fields of its own, and also in the list when the plan has them. */
function unlisted(log: LogEntry) {
  const isListed = (name: string) => log.custom_fields.some((value) => value.name === name);
  return vital.entriesIn(log).filter(({ name }) => !isListed(name));
}

/** The check-in takes the built-in ones, such as pain, for measurements like all others. */
const inLog: InLog<MeasurementValue> = {
  read: (log) => [
    ...log.custom_fields.filter((value) => !isScore(value)),
    ...unlisted(log).map((one) => ({ ...measured.empty(log.date_time), ...one }) as MeasurementValue),
  ],
  write(log, values) {
    const scores = log.custom_fields.filter(isScore);
    const without = vital.remove({ ...log, custom_fields: scores }, () => true);
    return values.reduce((filled, value) => {
      const withVital = isVital(value) ? vital.add(filled, value) : filled;
      const isZero = isVital(value) && numberOf(value.value) === 0;
      if (isVital(value) && value.id == null && !isZero) return withVital;
      // Its own field can't tell a chosen 0 from nothing, nor what that answers.
      const item = isZero ? { ...value, reminder_id: value.reminder_id ?? log.reminder_id } : value;
      return { ...withVital, custom_fields: [...withVital.custom_fields, item] };
    }, without);
  },
};

/** The same value of the same minute is one, also where the source of one knows the day alone. */
const isSameReading = (known: MeasurementValue, entered: MeasurementValue): boolean =>
  readsAs(known.name, entered.name) &&
  asRead({ measured: known }) === asRead({ measured: entered }) &&
  (isOfWholeDay(known, known.start_time) ||
    known.start_time.slice(0, 16) === entered.start_time.slice(0, 16));

export const measurement: LogKind<MeasurementValue> & OfItems<MeasurementValue> = {
  ...listed<MeasurementValue>(measuredList, (item) => !isVital(item) && !isScore(item)),
  ...measured,
  showsValue: true,
  isCorrected: true,
  // An answered reminder leaves a built-in one without a place in the list.
  pastIn: (log) => [...log.custom_fields, ...unlisted(log)].filter(isValue),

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
  itemIds: ['id'],
  startIn: 'start_time',
  ofItem: ofMeasurement,
  answer(reminder, value, { records }) {
    const { id, name, unit: usual } = found(measurementOf(records, reminder));
    const unit = reminder.unit || usual;
    const isSaid = ['yesNo', 'words'].includes(valueKind({ name, unit }));
    return {
      id,
      name,
      unit,
      value: isSaid ? String(needed(value)) : keptValue(numberIn(value)),
      ...iconsOf(reminder),
    };
  },

  step: {
    event: 's_measurements',
    shortcut: 'VitalsMenu',
    question: 'checkin_ask_measurement',
    hasContent: saysSomething,
    inLog,
    isOnceInLog: isVital,
    asOne: (known, entered) => (isSameReading(known, entered) ? known : undefined),
    isCountedOnce: true,
    line: (values) => commaText(values.map(({ name }) => displayName(name))),
  },
  history: {
    title: 'measurements',
    offered: (records, planId) =>
      (records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)?.stacks ?? [])
        .filter(({ id }) => sameId(id, planId))
        .flatMap(({ custom_fields = [] }) => custom_fields.filter(({ is_active }) => Number(is_active)))
        .map(({ name }) => name),
    summary: measurements,
  },
};

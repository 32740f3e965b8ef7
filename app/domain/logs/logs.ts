import type { Logs } from '../records/cachedRecords';
import { dayOf } from '../basics/dates';
import { parseAmount } from '../basics/doses';
import { numberOf, pressureOf } from '../catalogues/measurementValues';
import { isLocalId } from '../records/localIds';
import type { CreateLogRequest, LoggedKinds, LogEntry, SentKinds, SentVitals } from '../records/records';
import { mapVitals, vitalOf, type Vital } from '../catalogues/vitals';
import { logKindNames, logKindOf } from '../logKinds';
import { getItemKeys } from './logIndex';
import { readMood } from '../logKinds/mood';
import type { RequestMapping } from '../logKinds/types';

/** "2024-05-22 09:41:00" becomes "2024-05-22T09:41:00Z". Despite the Z, it is local time. */
export const toLogDate = (time: string): string => `${time.replace(' ', 'T')}Z`;
export const fromLogDate = (logDate: string): string => logDate.replace('T', ' ').replace('Z', '');

const getEmptyValue = ({ measure }: Vital): 0 | '' => (measure === 'scale' ? 0 : '');

/** Returns what a request sends if a log has no mood, no sleep and no built-in measurements. */
export const createEmptyVitals = (): SentVitals => ({
  measurements: [],
  mood: 0,
  sleep: '',
  ...mapVitals(getEmptyValue),
  bp_bottom: '',
});

/** Merges the fields that each kind adds to a request or a log. A test checks that none is missing. */
const mergeAllKinds = <Fields>(getFields: (kind: RequestMapping) => Partial<Fields>): Fields =>
  Object.assign(
    {},
    ...logKindNames.map((name) => {
      const { mapping } = logKindOf(name);
      return mapping && getFields(mapping);
    }),
  );

/** Creates the request of an empty log. Writers start from it and fill the lists of their kind. */
export const createEmptyRequest = (log: { stackId: number; id: number; time: string }): CreateLogRequest => ({
  stack_id: log.stackId,
  cache_log_id: log.id,
  log_date: toLogDate(log.time),
  daily_vitals: [],
  ...mergeAllKinds<SentKinds>(({ empty }) => empty(log.time)),
});

/** What the phone knows of a log besides its request. */
export interface LogDetails {
  userId?: number;
  planName?: string;
  /** When the log was created. */
  createdOn?: string;
}

/** Returns a text by which logs can be sorted: the newest has the highest one. */
export const getLogAge = ({ date_time, log_date, cache_log_id, log_id }: LogEntry): string =>
  `${date_time} ${log_date} ${String(cache_log_id ?? log_id).padStart(10, '0')}`;

/**
 * Returns the age by which phones choose between two answers to the same reminder. An answer that was taken
 * back and given again keeps the age of the first one, as another phone may have compared that already.
 */
export const getAnswerAge = (log: LogEntry): string => log.first_answered ?? getLogAge(log);

/** Converts a request to a cached log, which the app shows until the service's own log replaces it. */
export function logFromRequest(request: CreateLogRequest, details: LogDetails = {}): LogEntry {
  const logId = request.log_id ?? request.cache_log_id;
  const time = request.date_time ?? fromLogDate(request.log_date);
  const holder = { stack_id: request.stack_id, user_id: details.userId, user_entry_id: logId };
  return {
    log_id: logId,
    cache_log_id: request.cache_log_id,
    created_on: details.createdOn ?? time,
    date_time: time,
    log_date: request.log_date,
    stack_id: request.stack_id,
    name: details.planName ?? '',
    reminder_id: request.reminder_id ?? null,
    reminder_id_index: request.reminder_id_index ?? null,
    ...(request.first_answered && { first_answered: request.first_answered }),
    ...readVitalsOfRequest(request),
    ...mergeAllKinds<LoggedKinds>(({ toLog }) => toLog(request, holder)),
    percentage: 0,
    total_supplements: 0,
    track1: 0,
    type: 0,
  };
}

/**
 * Returns the mood, sleep and built-in measurements of a request, as a log stores them. These measurements
 * may be sent in fields of their own, or among the custom ones.
 */
function readVitalsOfRequest({ daily_vitals, existing_custom_fields, new_custom_fields }: CreateLogRequest) {
  const sent = (Array.isArray(daily_vitals) ? daily_vitals[0] : daily_vitals) ?? createEmptyVitals();
  const findCustomValue = ({ name }: Vital) =>
    [...existing_custom_fields, ...new_custom_fields].find((value) => value.name === name)?.value;
  const pressure = pressureOf(findCustomValue(vitalOf('bp_top')));
  return {
    mood: sent.mood,
    sleep: parseAmount(sent.sleep),
    ...mapVitals((vital) => parseAmount(sent[vital.field]) || (numberOf(findCustomValue(vital)) ?? 0)),
    bp_top: parseAmount(sent.bp_top) || parseAmount(pressure.top),
    bp_bottom: parseAmount(sent.bp_bottom) || parseAmount(pressure.bottom),
  };
}

/**
 * Converts a log to the request that saves it. An edit sends the whole log, too. `logFromRequest` is the
 * inverse.
 */
export const requestFromLog = (log: LogEntry): CreateLogRequest => ({
  stack_id: log.stack_id,
  cache_log_id: log.cache_log_id ?? log.log_id,
  ...(!isLocalId(log.log_id) && { log_id: log.log_id }),
  log_date: log.log_date,
  date_time: log.date_time,
  reminder_id: log.reminder_id ?? null,
  reminder_id_index: log.reminder_id_index ?? null,
  ...(log.first_answered && { first_answered: log.first_answered }),
  daily_vitals: createSentVitals(log),
  ...mergeAllKinds<SentKinds>(({ toRequest }) => toRequest(log)),
});

/**
 * Returns the log's mood, sleep and built-in measurements as requests send them. Returns an empty list if all
 * are missing or 0, unless the log only answers a reminder: then 0 is the answer.
 */
function createSentVitals(log: LogEntry): SentVitals | [] {
  const vitals = {
    mood: readMood(log),
    sleep: log.sleep || '',
    ...mapVitals((vital) => log[vital.field] || getEmptyValue(vital)),
    bp_bottom: log.bp_bottom || '',
  };
  // A value of 0 counts if the log answers a reminder and holds nothing else: "No pain" is 0.
  const isZeroMeant = Boolean(log.reminder_id) && getItemKeys(log).length === 0;
  return isZeroMeant || Object.values(vitals).some(Boolean) ? { ...createEmptyVitals(), ...vitals } : [];
}

export interface KnownLogs {
  logs: Pick<Logs, 'find' | 'on'>;
}

/**
 * Finds the cached log of a request by the service's id, else by the phone's id and the log's date: the
 * phone's ids repeat over the years.
 */
export function findLogOfRequest(
  records: KnownLogs,
  request: Pick<CreateLogRequest, 'log_id' | 'cache_log_id' | 'log_date'>,
) {
  if (request.log_id !== undefined) return records.logs.find(request.log_id);
  const waiting = records.logs.find(request.cache_log_id);
  if (waiting) return waiting;
  const day = dayOf(fromLogDate(request.log_date));
  return records.logs
    .on(day)
    .find((entry) => entry.cache_log_id === request.cache_log_id && entry.log_date === request.log_date);
}

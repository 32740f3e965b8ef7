import type { Logs } from '../records/cachedRecords';
import { dayOf } from '../basics/dates';
import { doseAmount } from '../basics/doses';
import { numberOf, pressureOf } from '../catalogues/measuredValues';
import { isLocalId } from '../records/localIds';
import type { CreateLogRequest, LoggedKinds, LogEntry, SentKinds, SentVitals } from '../records/records';
import { ofVitals, vitalOf, type Vital } from '../catalogues/vitals';
import { logKindNames, logKindOf } from '../logKinds';
import { itemsIn } from './logIndex';
import { moodOf } from '../logKinds/mood';
import type { Travelling } from '../logKinds/types';

/** "2024-05-22 09:41:00" as a log's date, "2024-05-22T09:41:00Z". The Z is only a letter: times are local. */
export const logDateOf = (time: string): string => `${time.replace(' ', 'T')}Z`;
export const timeOfLogDate = (logDate: string): string => logDate.replace('T', ' ').replace('Z', '');

const nothing = ({ measure }: Vital): 0 | '' => (measure === 'scale' ? 0 : '');

export const noVitals = (): SentVitals => ({
  measurements: [],
  mood: 0,
  sleep: '',
  ...ofVitals(nothing),
  bp_bottom: '',
});

/** What every kind says of a request or a log, as one record. That none is missing, a test of each kind knows. */
const ofAllKinds = <Said>(say: (kind: Travelling) => Partial<Said>): Said =>
  Object.assign(
    {},
    ...logKindNames.map((name) => {
      const { travels } = logKindOf(name);
      return travels && say(travels);
    }),
  );

/** A log that holds nothing yet. Every writer starts from it and fills the lists of its kind. */
export const emptyLog = (log: { stackId: number; id: number; time: string }): CreateLogRequest => ({
  stack_id: log.stackId,
  cache_log_id: log.id,
  log_date: logDateOf(log.time),
  daily_vitals: [],
  ...ofAllKinds<SentKinds>(({ none }) => none(log.time)),
});

/** What the phone knows about a log and the request does not say. */
export interface LogMaker {
  userId?: number;
  planName?: string;
  /** When the entry was made. */
  createdOn?: string;
}

export const ageOf = ({ date_time, log_date, cache_log_id, log_id }: LogEntry): string =>
  `${date_time} ${log_date} ${String(cache_log_id ?? log_id).padStart(10, '0')}`;

/**
 * The age by which two phones choose between their answers to one reminder. One that was taken back and given anew keeps
 * that of the first: another phone may have chosen by it already.
 */
export const ageOfAnswer = (log: LogEntry): string => log.first_answered ?? ageOf(log);

/** The cached form of a log: what lists, charts and reminders read until the service's own entry replaces it. */
export function logFromRequest(request: CreateLogRequest, maker: LogMaker = {}): LogEntry {
  const logId = request.log_id ?? request.cache_log_id;
  const time = request.date_time ?? timeOfLogDate(request.log_date);
  const holder = { stack_id: request.stack_id, user_id: maker.userId, user_entry_id: logId };
  return {
    log_id: logId,
    cache_log_id: request.cache_log_id,
    created_on: maker.createdOn ?? time,
    date_time: time,
    log_date: request.log_date,
    stack_id: request.stack_id,
    name: maker.planName ?? '',
    reminder_id: request.reminder_id ?? null,
    reminder_id_index: request.reminder_id_index ?? null,
    ...(request.first_answered && { first_answered: request.first_answered }),
    ...vitalsOf(request),
    ...ofAllKinds<LoggedKinds>(({ kept }) => kept(request, holder)),
    percentage: 0,
    total_supplements: 0,
    track1: 0,
    type: 0,
  };
}

/** The check-in sends built-in measurements among the plan's others, by name: the log shows them as its own too. */
function vitalsOf({ daily_vitals, existing_custom_fields, new_custom_fields }: CreateLogRequest) {
  const sent = (Array.isArray(daily_vitals) ? daily_vitals[0] : daily_vitals) ?? noVitals();
  const measured = ({ name }: Vital) =>
    [...existing_custom_fields, ...new_custom_fields].find((one) => one.name === name)?.value;
  const pressure = pressureOf(measured(vitalOf('bp_top')));
  return {
    mood: sent.mood,
    sleep: doseAmount(sent.sleep),
    ...ofVitals((vital) => doseAmount(sent[vital.field]) || (numberOf(measured(vital)) ?? 0)),
    bp_top: doseAmount(sent.bp_top) || doseAmount(pressure.top),
    bp_bottom: doseAmount(sent.bp_bottom) || doseAmount(pressure.bottom),
  };
}

/**
 * The request that writes a log as it stands: a new one, or an edit, which always carries the whole log. What the
 * service answers, and what `logFromRequest` makes of it, is the same log again.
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
  daily_vitals: sentVitals(log),
  ...ofAllKinds<SentKinds>(({ sent }) => sent(log)),
});

function sentVitals(log: LogEntry): SentVitals | [] {
  const said = {
    mood: moodOf(log),
    sleep: log.sleep || '',
    ...ofVitals((vital) => log[vital.field] || nothing(vital)),
    bp_bottom: log.bp_bottom || '',
  };
  // "No pain" is 0: a log that answers a reminder and holds nothing else was made to say that.
  const isZeroMeant = Boolean(log.reminder_id) && itemsIn(log).length === 0;
  return isZeroMeant || Object.values(said).some(Boolean) ? { ...noVitals(), ...said } : [];
}

/** The logs, as far as one of them is looked for. */
export interface KnownLogs {
  logs: Pick<Logs, 'find' | 'on'>;
}

/**
 * The cached log that a request is about. The service's id decides; without one, the number that the phone gave
 * the log, which only means this log together with its date, for the numbers come round again over the years.
 */
export function findLogOf(
  records: KnownLogs,
  request: Pick<CreateLogRequest, 'log_id' | 'cache_log_id' | 'log_date'>,
) {
  if (request.log_id !== undefined) return records.logs.find(request.log_id);
  const waiting = records.logs.find(request.cache_log_id);
  if (waiting) return waiting;
  const day = dayOf(timeOfLogDate(request.log_date));
  return records.logs
    .on(day)
    .find((entry) => entry.cache_log_id === request.cache_log_id && entry.log_date === request.log_date);
}

import type { Logs } from '../cachedRecords';
import { dayOf } from '../dates';
import { doseAmount } from '../doses';
import { isLocalId } from '../localIds';
import { itemsIn, vitalNames } from './logIndex';
import {
  activities,
  doses,
  fluids,
  foods,
  measurements,
  stools,
  symptoms,
  therapies,
  weathers,
} from './loggedForms';
import type { CreateLogRequest, Factor, LogEntry, MoodRecord, SentVitals, SleepRecord } from '../records';

/** "2024-05-22 09:41:00" as a log's date, "2024-05-22T09:41:00Z". The Z is only a letter: times are local. */
export const logDateOf = (time: string): string => `${time.replace(' ', 'T')}Z`;
export const timeOfLogDate = (logDate: string): string => logDate.replace('T', ' ').replace('Z', '');

/** A night of which nothing is known; `stage` is the one that the person usually logs, "in bed" unless they chose. */
export const noSleep = (time: string, stage: number | string = 1): SleepRecord => ({
  value: 0,
  start_time: time,
  end_time: time,
  sleepFactors: [],
  sleep_type: stage,
  feeling: null,
});

export const noVitals = (): SentVitals => ({
  measurements: [],
  energy: 0,
  focus: 0,
  clarity: 0,
  pain: 0,
  mood: 0,
  calories_consumed: '',
  calories_burned: '',
  weight: '',
  sleep: '',
  bp_top: '',
  bp_bottom: '',
});

/** A log that holds nothing yet. Every writer starts from it and fills the lists of its kind. */
export function emptyLog(log: { stackId: number; id: number; time: string }): CreateLogRequest {
  return {
    stack_id: log.stackId,
    cache_log_id: log.id,
    log_date: logDateOf(log.time),
    adherence: [],
    daily_vitals: [],
    symptoms: [],
    therapies: [],
    nutritions: [],
    activities: [],
    fluids: [],
    stool: [],
    weather: [],
    factorsArray: [],
    sleep_data: noSleep(log.time),
    new_custom_fields: [],
    existing_custom_fields: [],
    picture_url: '',
    picture_caption: '',
    desc: '',
  };
}

/** What the phone knows about a log and the request does not say. */
export interface LogMaker {
  userId?: number;
  planName?: string;
  /** When the entry was made. */
  createdOn?: string;
}

/** The cached form of a log: what lists, charts and reminders read until the service's own entry replaces it. */
export function logFromRequest(request: CreateLogRequest, maker: LogMaker = {}): LogEntry {
  const logId = request.log_id ?? request.cache_log_id;
  const time = request.date_time ?? timeOfLogDate(request.log_date);
  const holder = { stack_id: request.stack_id, user_id: maker.userId, user_entry_id: logId };
  const values = [...request.existing_custom_fields, ...request.new_custom_fields];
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
    adherence: request.adherence.map((dose, place) => doses.kept(dose, holder, place)),
    symptoms: request.symptoms.map((symptom, place) => symptoms.kept(symptom, holder, place)),
    custom_fields: values.map((value, place) => measurements.kept(value, holder, place)),
    exercise_data: request.activities.map((activity, place) => activities.kept(activity, holder, place)),
    nutrition_data: request.nutritions.map((food, place) => foods.kept(food, holder, place)),
    therapy_data: request.therapies.map((therapy, place) => therapies.kept(therapy, holder, place)),
    fluids_data: request.fluids.map((fluid, place) => fluids.kept(fluid, holder, place)),
    stool_data: request.stool.map((stool, place) => stools.kept(stool, holder, place)),
    weather_data: request.weather.map((weather, place) => weathers.kept(weather, holder, place)),
    factorsArray: request.factorsArray,
    ...vitalsOf(request),
    sleep_data: request.sleep_data,
    cycle_data: request.cycle_data ?? null,
    picture_url: request.picture_url ?? '',
    picture_caption: request.picture_caption,
    msg: request.desc,
    diaryTitle: request.diaryTitle ?? '',
    diaryDate: request.diaryDate ?? null,
    percentage: 0,
    total_supplements: 0,
    track1: 0,
    type: 0,
  };
}

/** The check-in sends built-in measurements among the plan's others, by name: the log shows them as its own too. */
function vitalsOf({ daily_vitals, existing_custom_fields, new_custom_fields }: CreateLogRequest) {
  const sent = (Array.isArray(daily_vitals) ? daily_vitals[0] : daily_vitals) ?? noVitals();
  const measured = (field: keyof typeof vitalNames): any =>
    [...existing_custom_fields, ...new_custom_fields].find(({ name }) => name === vitalNames[field])?.value;
  const vital = (field: keyof typeof vitalNames): number =>
    doseAmount(sent[field]) || doseAmount(measured(field));
  const pressure = measured('bp_top');
  return {
    mood: sent.mood,
    energy: vital('energy'),
    focus: vital('focus'),
    clarity: vital('clarity'),
    pain: vital('pain'),
    weight: vital('weight'),
    calories_consumed: vital('calories_consumed'),
    calories_burned: vital('calories_burned'),
    sleep: doseAmount(sent.sleep),
    bp_top: doseAmount(sent.bp_top) || doseAmount(pressure?.top),
    bp_bottom: doseAmount(sent.bp_bottom) || doseAmount(pressure?.bottom),
  };
}

/**
 * The request that writes a log as it stands: a new one, or an edit, which always carries the whole log. What the
 * service answers, and what `logFromRequest` makes of it, is the same log again.
 */
export function requestFromLog(log: LogEntry): CreateLogRequest {
  const { date_time: time, log_date, stack_id } = log;
  const values = log.custom_fields.map(measurements.sent);
  return {
    stack_id,
    cache_log_id: log.cache_log_id ?? log.log_id,
    ...(!isLocalId(log.log_id) && { log_id: log.log_id }),
    log_date,
    date_time: time,
    reminder_id: log.reminder_id ?? null,
    reminder_id_index: log.reminder_id_index ?? null,
    adherence: log.adherence.map(doses.sent),
    daily_vitals: sentVitals(log),
    symptoms: log.symptoms.map(symptoms.sent),
    therapies: log.therapy_data.map(therapies.sent),
    nutritions: log.nutrition_data.map(foods.sent),
    activities: log.exercise_data.map(activities.sent),
    fluids: log.fluids_data.map(fluids.sent),
    stool: (log.stool_data ?? []).map(stools.sent),
    weather: (log.weather_data ?? []).map(weathers.sent),
    factorsArray: (log.factorsArray ?? []).map((factor): Factor => ({
      ...factor,
      date_time: factor.date_time ?? time,
      date: factor.date ?? dayOf(factor.date_time ?? time),
    })),
    sleep_data: log.sleep_data ?? noSleep(time),
    cycle_data: log.cycle_data ? { ...log.cycle_data, stack_id } : null,
    // A measurement that was first typed in this log has no number yet.
    new_custom_fields: values.filter(({ id }) => id == null),
    existing_custom_fields: values.filter(({ id }) => id != null),
    picture_url: log.picture_url,
    picture_caption: log.picture_caption ?? '',
    desc: log.msg,
    diaryTitle: log.diaryTitle ?? '',
    diaryDate: log.diaryDate ?? null,
  };
}

/** Logs of long ago hold the mood as a number. */
export function moodOf({ mood, date_time }: LogEntry): 0 | MoodRecord {
  if (typeof mood === 'object') return mood ?? 0;
  return mood > 0 ? { value: mood, moodNotes: '', moodDate: date_time } : 0;
}

function sentVitals(log: LogEntry): SentVitals | [] {
  const { energy, focus, clarity, pain } = log;
  const said = {
    mood: moodOf(log),
    energy,
    focus,
    clarity,
    pain,
    calories_consumed: log.calories_consumed || '',
    calories_burned: log.calories_burned || '',
    weight: log.weight || '',
    sleep: log.sleep || '',
    bp_top: log.bp_top || '',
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

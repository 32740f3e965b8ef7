/*
 * Builds the request that creates a log, and derives from it the entry the phone keeps in its
 * cache. A writer takes `emptyLog`, fills the lists it needs, and `logFromRequest` then maps each
 * list to its cached counterpart under the same owner fields. Until a request has a service id,
 * the phone's own number stands in as the log's id. `findLogOf` and `isUndelivered` build on that,
 * so a change to how ids are chosen affects all three.
 */
import { doseUnit } from './doses';
import { isLocalId } from './localIds';
import type { CachedRecords } from './cachedRecords';
import type {
  ActivityLogItem,
  AdherenceItem,
  CreateLogRequest,
  FluidLogItem,
  LogEntry,
  MeasurementValue,
  NutritionLogItem,
  SentNutrition,
  SentVitals,
  SleepRecord,
  StoolItem,
  SymptomItem,
  TherapyLogItem,
  WeatherItem,
} from './records';

/** "2024-05-22 09:41:00" as a log's date, "2024-05-22T09:41:00Z". The Z is only a letter: times are local. */
export const logDateOf = (time: string): string => `${time.replace(' ', 'T')}Z`;
/**
 * Undoes `logDateOf` by text alone. Parsing the date instead would read the Z as UTC and shift the
 * local time.
 */
export const timeOfLogDate = (logDate: string): string => logDate.replace('T', ' ').replace('Z', '');

export const noSleep = (time: string): SleepRecord => ({
  value: 0,
  start_time: time,
  end_time: time,
  sleepFactors: [],
  feeling: null,
});

/**
 * Scales start at 0 and typed amounts at ''. `logFromRequest` turns the empty texts into 0 for the
 * cached log. Each call returns a new object, so a caller may fill it in without touching another
 * log.
 */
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
  // The phone's number goes into `cache_log_id` only. `log_id` stays unset, which later marks the
  // log as one the service has not numbered.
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

/**
 * The order is the format of a food sent as a list: `food[0]` is the name, `food[4]` the weight.
 * Moving, adding or removing a field shifts the values after it, and the reminder's row with them.
 */
const nutritionFields = [
  'name', 'calories', 'quantity', 'food_match', 'weight', 'protein', 'fat', 'carbohydrate', 'sugar', 'energy',
  'total_nutrients', 'nutrition_pic', 'notes', 'start_date', 'fiber', 'icon_type', 'icon_name', 'icon_unicode',
] as const; // prettier-ignore

/** A food travels as a record, or as a list of its values with the reminder's row last. */
function sentNutrition(food: CreateLogRequest['nutritions'][number]): SentNutrition {
  if (!Array.isArray(food)) return food;
  const record = Object.fromEntries(nutritionFields.map((field, place) => [field, food[place]]));
  // The 18 fields take places 0 to 17, so the reminder's row is read from place 18.
  return { ...record, reminder_id_index: food[nutritionFields.length] } as unknown as SentNutrition;
}

/**
 * Cuts "2024-05-22 09:41:00" to "09:41:00". A text of up to 8 characters is already a time of day
 * and stays as it is, so "08:30" gets no seconds here.
 */
const clock = (time: string): string => (time.length > 8 ? time.slice(11) : time);

/** "08:30" and "08:30:00" on a date, or a full time as it is. */
const fullTime = (date: string | null | undefined, time: string): string =>
  time.length > 8 ? time : `${date} ${time.length === 5 ? `${time}:00` : time}`;

/** The cached form of a log: what lists, charts and reminders read until the service's own entry replaces it. */
export function logFromRequest(request: CreateLogRequest, maker: LogMaker = {}): LogEntry {
  // The service's id wins. A log without one is cached under the phone's number, and its entries
  // carry the same id in `user_entry_id`.
  const logId = request.log_id ?? request.cache_log_id;
  const time = request.date_time ?? timeOfLogDate(request.log_date);
  const owner = { stack_id: request.stack_id, user_id: maker.userId, user_entry_id: logId };
  // Vitals may come as a list or as a single record. The empty list from `emptyLog` has no first
  // item, so the defaults step in and the reads below can't fail.
  const vitals =
    (Array.isArray(request.daily_vitals) ? request.daily_vitals[0] : request.daily_vitals) ?? noVitals();
  // An entry without an id gets its position counted from 1, so the first is 1. An id of 0 is
  // kept, as only null and undefined are replaced.
  const placeId = (place: number, id?: number | null) => id ?? place + 1;
  const icon = (item: { icon_type?: any; icon_name?: any; icon_unicode?: any }) => ({
    icon_type: item.icon_type ?? null,
    icon_name: item.icon_name ?? null,
    icon_unicode: item.icon_unicode ?? null,
  });
  const reminder = (item: { reminder_id?: number | null; reminder_id_index?: number | null }) => ({
    reminder_id: item.reminder_id ?? null,
    reminder_id_index: item.reminder_id_index ?? null,
  });

  // Entry lists are mapped in the order of the request, because `placeId` numbers entries by their
  // position. Optional values become null, '' or 0 here, so readers of the cache don't meet
  // undefined in those fields.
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
    adherence: request.adherence.map((dose, place): AdherenceItem => ({
      ...owner,
      ...reminder(dose),
      id: placeId(place, dose.id),
      med_id: dose.med_id,
      element_id: dose.el_id,
      name: dose.med_name ?? dose.ele_name ?? '',
      dose: dose.dose,
      unit: doseUnit(dose.unit) ?? 'mg',
      is_taken: 1,
      dose_from: dose.dose_from,
      notes: dose.notes,
      date_time: dose.doseTakenTime,
    })),
    symptoms: request.symptoms.map((symptom): SymptomItem => ({
      ...owner,
      ...reminder(symptom),
      ...icon(symptom),
      id: symptom.id ?? 0,
      symp_id: symptom.symptom_id,
      log_id: logId,
      name: symptom.name,
      scale: symptom.symptom_value,
      symptom_start: symptom.symptom_start_date,
      symptom_end: symptom.symptom_end_date,
      date_time: symptom.symptom_start_date,
      notes: symptom.notes ?? '',
    })),
    custom_fields: [...request.existing_custom_fields, ...request.new_custom_fields].map(
      (field): MeasurementValue => ({ ...field, stack_id: request.stack_id, user_id: maker.userId }),
    ),
    exercise_data: request.activities.map((activity, place): ActivityLogItem => ({
      ...owner,
      ...reminder(activity),
      ...icon(activity),
      id: placeId(place, activity.id),
      exercise: activity.exercise ?? activity.name,
      date: activity.date,
      date_end: activity.date_end,
      timefrom: clock(activity.start_time),
      timeto: clock(activity.end_time),
      start_time: fullTime(activity.date, activity.start_time),
      end_time: fullTime(activity.date_end, activity.end_time),
      date_time: fullTime(activity.date, activity.start_time),
      calories: activity.calories,
      sets: activity.sets,
      quantity: activity.quantity ?? null,
      distance_unit: activity.distance_unit ?? null,
      notes: activity.notes ?? '',
    })),
    nutrition_data: request.nutritions.map((sent, place): NutritionLogItem => {
      // Brings both forms of a food to one record first. A food sent as a list has no `id` or
      // `micros`, so it gets its position as id and null for the micros.
      const food = sentNutrition(sent);
      return {
        ...owner,
        ...icon(food),
        id: placeId(place, food.id),
        food: food.name,
        calories: food.calories,
        protein: food.protein,
        fat: food.fat,
        carbohydrate: food.carbohydrate,
        fiber: food.fiber,
        sugar: food.sugar,
        energy: food.energy,
        quantity: food.quantity,
        foodMatch: food.food_match,
        weight: food.weight,
        micros: food.micros ?? null,
        total_nutrients: food.total_nutrients ?? 0,
        reminder_id_index: food.reminder_id_index ?? null,
        nutrition_pic: food.nutrition_pic,
        notes: food.notes ?? '',
        start_date: food.start_date,
        date_time: food.start_date,
      };
    }),
    therapy_data: request.therapies.map((therapy, place) => therapyFrom(therapy, owner, place)),
    fluids_data: request.fluids.map((fluid, place): FluidLogItem => ({
      ...owner,
      ...reminder(fluid),
      ...icon(fluid),
      id: placeId(place, fluid.id),
      name: fluid.name,
      dose_quant: fluid.dose_quant,
      dose_unit: fluid.unit,
      start_time: fluid.start_time,
      date_time: null,
      calories: fluid.calories ?? null,
      notes: fluid.notes ?? '',
    })),
    stool_data: request.stool.map(
      (stool, place) => ({ ...stool, ...owner, id: placeId(place, stool.id), date_time: null }) as StoolItem,
    ),
    weather_data: request.weather.map(
      (weather, place) =>
        ({ ...weather, ...owner, id: placeId(place, weather.id), date_time: null }) as WeatherItem,
    ),
    factorsArray: request.factorsArray,
    mood: vitals.mood,
    sleep_data: request.sleep_data,
    cycle_data: request.cycle_data ?? null,
    energy: vitals.energy,
    focus: vitals.focus,
    clarity: vitals.clarity,
    pain: vitals.pain,
    weight: Number(vitals.weight) || 0,
    sleep: Number(vitals.sleep) || 0,
    calories_consumed: Number(vitals.calories_consumed) || 0,
    calories_burned: Number(vitals.calories_burned) || 0,
    bp_top: Number(vitals.bp_top) || 0,
    bp_bottom: Number(vitals.bp_bottom) || 0,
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

/** Ten values come from the check-in, six from a quick log, which has full times and no date of its own. */
function therapyFrom(
  sent: CreateLogRequest['therapies'][number],
  owner: object,
  place: number,
): TherapyLogItem {
  // The length is the only sign of which form was sent, and place 5 depends on it: the reminder's
  // row in a quick log, the start date in a check-in.
  const isQuick = sent.length <= 6;
  const [name, start, end, notes, reminderId] = sent as [
    string,
    string,
    string,
    string | null,
    number | null,
  ];
  // A quick log's "2024-05-20 10:00:00" gives the date "2024-05-20". A check-in sends its dates
  // separately, in places 5 and 6.
  const [date, dateEnd] = isQuick
    ? [start.slice(0, 10), end.slice(0, 10)]
    : [String(sent[5]), String(sent[6])];
  // `clock` and `fullTime` even out the two forms: "08:30" with the date "2024-05-20" becomes the
  // start "2024-05-20 08:30:00", while a quick log's full time is kept.
  return {
    ...owner,
    id: place + 1,
    therapy: name,
    date,
    date_end: dateEnd,
    timefrom: clock(start),
    timeto: clock(end),
    start_time: fullTime(date, start),
    end_time: fullTime(dateEnd, end),
    date_time: fullTime(date, start),
    calories: null,
    notes: notes ?? '',
    reminder_id: reminderId ?? null,
    reminder_id_index: isQuick ? ((sent[5] as number | null) ?? null) : null,
    icon_type: isQuick ? null : sent[7],
    icon_name: isQuick ? null : (sent[8] as string | null),
    icon_unicode: isQuick ? null : (sent[9] as string | null),
  };
}

/**
 * The cached log that a request is about. The service's id decides; without one, the number that the phone gave
 * the log, which only means this log together with its date, for the numbers come round again over the years.
 */
export function findLogOf(
  records: CachedRecords,
  request: Pick<CreateLogRequest, 'log_id' | 'cache_log_id' | 'log_date'>,
) {
  // With a service id there is no second attempt by the phone's number, which could belong to a
  // different log.
  if (request.log_id !== undefined) return records.logs.find(request.log_id);
  const waiting = records.logs.find(request.cache_log_id);
  if (waiting) return waiting;
  const day = timeOfLogDate(request.log_date).slice(0, 10);
  // The day only narrows the search. The number and the full `log_date`, down to the second, must
  // both match.
  return records.logs
    .on(day)
    .find((entry) => entry.cache_log_id === request.cache_log_id && entry.log_date === request.log_date);
}

/** Whether the entry is known to this phone only. */
export const isUndelivered = (entry: LogEntry): boolean => isLocalId(entry.log_id);

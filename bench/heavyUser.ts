// Creates the data of a user who logs nine entries a day, with a plan that has thirty items of every kind.
import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayText } from '@/domain/basics/dates';
import { firstDayOfPeriod } from '@/domain/logKinds/cycle';
import { createEmptyRequest, logFromRequest } from '@/domain/logs/logs';
import { createEmptyNight } from '@/domain/logKinds/sleep';
import { formOf } from '@/domain/planItems/itemForms';
import type { CreateLogRequest, LogEntry, SentActivity, SleepRecord } from '@/domain/records/records';
import { planPageKey, type OfflineData } from '@/domain/records/storedRecords';
import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import { trackerOfKind, type TrackerKind } from '@/domain/catalogues/trackers';

export const planId = 1_000_001;
const today = dayText();
let lastId = 2_000_000;

const times = ['07:10', '08:00', '08:20', '10:30', '12:45', '15:00', '18:30', '20:00', '22:15'];

/** Creates a night of eight hours before this day. */
const createNight = (day: string): SleepRecord => ({
  ...createEmptyNight(`${day} 07:00:00`, 0),
  start_time: `${addDays(day, -1)} 23:00:00`,
  value: 480,
});

/** Creates an activity with a distance, and another one without any values. */
function createActivities(day: string): SentActivity[] {
  const span = { date: day, date_end: day, start_time: '17:00:00', end_time: '17:40:00' };
  const done = { ...span, calories: null, sets: [], distance_unit: null, notes: '' };
  return [
    { ...done, name: 'Running', quantity: 5.7, distance_unit: 'km' },
    { ...done, name: 'activity 0', quantity: null },
  ];
}

/**
 * Creates a log. Its place in the day, from 0 to 8, decides what it contains: a dose, a symptom or a
 * drink, and in some places also a night, a diary text or activities.
 */
export function createLog(id: number, day: string, place = id % times.length): CreateLogRequest {
  const time = `${day} ${times[place]}:00`;
  const log = createEmptyRequest({ stackId: planId, id, time });
  const sharedFields = { notes: '', reminder_id: 1_000_100 + place, reminder_id_index: 0 };
  if (place % 3 === 0) {
    const dose = {
      med_id: 7,
      med_name: 'Mesalazine',
      el_id: null,
      ele_name: null,
      dose: 800,
      unit: 1,
      dose_from: 1,
    };
    const adherence = [{ ...dose, ...sharedFields, doseTakenTime: time }];
    return place === 0 ? { ...log, adherence, sleep_data: createNight(day) } : { ...log, adherence };
  }
  if (place % 3 === 1) {
    // Half of the symptoms are logged as "not felt".
    const symptom =
      id % 2
        ? { symptom_id: 12, symptom_value: 4, name: 'Abdominal pain' }
        : { symptom_id: 13, symptom_value: 0, name: 'symptom 0' };
    return {
      ...log,
      symptoms: [{ ...symptom, ...sharedFields, symptom_start_date: time, symptom_end_date: time }],
    };
  }
  const desc = place === 5 ? 'A day like others.' : '';
  const fluids = [{ name: 'backend_water', dose_quant: 250, unit: 'ml', start_time: time, ...sharedFields }];
  return { ...log, desc, fluids, activities: place === 8 ? createActivities(day) : [] };
}

const cycle = { stack_id: planId, cycle: 28, period: 5, luteal: 14, track: 0 as const };
/** In days. Periods began then, and every four weeks before. */
const daysSincePeriod = 5;

/** Creates the cycle's data of a day: the first day of a period, or a note on the three days after it. */
function createCycleData(day: string, daysAgo: number) {
  const cycleDay = (daysAgo - daysSincePeriod + cycle.cycle) % cycle.cycle;
  if (cycleDay === 0) return { cycle_data: { ...cycle, start_date: day, notes: firstDayOfPeriod } };
  return cycleDay < 4 ? { cycle_data: { ...cycle, start_date: null, notes: 'Cramps' } } : {};
}

/** Creates thirty factors of the user's own, in three categories. */
function createOwnFactors() {
  const categories = [0, 1, 2].map((place) => ({
    id: 20_000 + place,
    title: `Own ${place}`,
    enable: 1 as const,
  }));
  const factors = Array.from({ length: 30 }, (_, place) => ({
    id: 30_000 + place,
    name: `factor ${place}`,
    category_id: 20_000 + (place % 3),
    enable: 1 as const,
  }));
  return {
    [apiEndpoints.GET_CATEGORY_ENDPOINT]: categories,
    [apiEndpoints.GET_FACTOR_ENDPOINT]: factors,
  };
}

/** Converts a new log to the form in which the service returns it. */
export const toSavedLog = (log: CreateLogRequest): LogEntry => ({
  ...logFromRequest(log),
  log_id: log.log_id ?? ++lastId,
});

const everyDay = weekdayFlags(() => true);

/**
 * Creates thirty items with two reminder times each. Symptoms and measurements have none: `reminders`
 * measures a day with 60 reminders of its own.
 */
const createThirtyItems = <Item>(kind: TrackerKind, createFields: (name: string, id: number) => Item) =>
  Array.from({ length: 30 }, (_, place) => {
    const id = 1_100_000 + trackerOfKind(kind).id * 1_000 + place * 10;
    const times = ['08:00:00', '20:00:00'].map((time, turn) => ({
      ...everyDay,
      id: id + 1 + turn,
      plan_time: time,
      dose_time: time,
    }));
    const shared = {
      id,
      stack_id: planId,
      item_pos: place,
      notes: '',
      is_active: 1 as const,
      archive: 0 as const,
    };
    return {
      ...shared,
      ...createFields(`${kind} ${place}`, id),
      [formOf(kind).times]: formOf(kind).reminderList ? times : [],
    };
  });

/**
 * Creates the plan's items in the three forms that the service sends: for the check-in (`lists`), for the
 * plan's page (`page`), and the list of all symptoms.
 */
function createFullPlan() {
  /** Creates thirty items of a kind that has no fields of its own. */
  const createItemsOfKind = (kind: TrackerKind) =>
    createThirtyItems(kind, (type_name) => ({ type_name, type: String(trackerOfKind(kind).itemType) }));
  const trackers = createThirtyItems('medication', (med_name, id) => ({
    med_name,
    med_id: id === 1_103_000 ? 7 : id,
    dose_q1: 800,
    dose_u1: 1,
    total_doses: 90,
    refill_status: 1 as const,
  }));
  const [activities, therapies, nutritions, fluids] = (
    ['activity', 'therapy', 'nutrition', 'fluid'] as const
  ).map(createItemsOfKind);
  const user_symptoms = createThirtyItems('symptom', (name, id) => ({
    name,
    symp_id: id,
    users_med_symptoms_id: id,
  }));
  const custom_fields = createThirtyItems('measurement', (name) => ({ name, unit: 'mg' }));
  return {
    lists: { trackers, activities, therapies, nutritions, fluids, user_symptoms, custom_fields },
    page: {
      stack_meta: [{ stack_id: planId, user_id: 3, send_reminders: 0 }],
      trackers,
      activity: activities,
      therapy: therapies,
      nutrition: nutritions,
      fluids,
      trackers_reminders: {},
      is_owner: true,
      total_reminders: 60,
    },
    symptoms: user_symptoms,
  };
}

/**
 * Creates the service's data of a user who has logged nine times a day, for this many days up to today. The
 * logs' ids begin with `firstId`.
 */
export function createHeavyUser(days: number, firstId = 1_000_001): OfflineData {
  let id = firstId;
  const logDays = Array.from({ length: days }, (_, daysAgo) => {
    const day = addDays(today, -daysAgo);
    const entries = times.map((_time, place) => {
      const request = createLog(((id * 7919) % 10_000) + 1, day, place);
      return { ...logFromRequest(request), ...(place === 1 && createCycleData(day, daysAgo)), log_id: id++ };
    });
    return { entries: entries.reverse() };
  });
  const plan = { id: planId, name: 'Digestive health', desc: '', type: 9, time: `${today} 08:00:00` };
  const { lists, page, symptoms } = createFullPlan();
  return {
    [apiEndpoints.GET_LOG_DATA]: logDays,
    [apiEndpoints.GET_PLAN_LIST_STACK]: [plan],
    [apiEndpoints.GET_CREATE_LOG_ENDPOINT]: { stacks: [{ ...plan, ...lists }] },
    [planPageKey(planId)]: page,
    [apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT]: symptoms,
    [apiEndpoints.GET_USER_SETTINGS]: [{}],
    [apiEndpoints.CYCLE_SETTINGS]: [{ ...cycle, start_date: addDays(today, -daysSincePeriod) }],
    ...createOwnFactors(),
    complete_offline_date: 'now',
  };
}

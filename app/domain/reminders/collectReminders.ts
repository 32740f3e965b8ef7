import { apiEndpoints } from '@/config/apiEndpoints';
import type { CachedRecords } from '../records/cachedRecords';
import type { CareTeam } from '../records/careTeam';
import {
  healthRecordKinds,
  healthRecordsIn,
  recordForm,
  type HealthRecordKind,
} from '../records/healthRecords';
import { helperName, patientName } from '../records/recordPeople';
import type { Row } from '../records/rows';
import { findCycleSettings, findPregnancyOfPlan } from '../logs/cycles';
import { addDays, dayIn, isDayBefore, weekdayOf } from '../basics/dates';
import { isDeleted } from '../plans/planList';
import { findPlansForOthers } from '../plans/persons';
import { createSilentDaysSetter } from '../plans/silentDays';
import { isShownMeasurement } from '../plans/planView';
import { readSettings, type SettingFields } from '../records/settings';
import type { CarePlan, Id, PlanReminder, ReminderTime, RemindersPayload } from '../records/records';
import type { ItemRow } from '../planItems/itemForms';
import { sameId } from '../basics/same';
import { recordKindOfType } from '../records/dayReminders';
import { trackerOfItemType, trackerOfKind, type TrackerKind } from '../catalogues/trackers';
import { withCycleDays } from './cycleReminders';
import { weekdayFlags } from '../planItems/scheduleRows';

type Records = Pick<CachedRecords, 'get'>;

const remindingKinds = healthRecordKinds.filter((kind) => recordForm(kind).reminds);

/** The cached records that reminders are collected from. */
export const reminderRecords: readonly string[] = [
  apiEndpoints.GET_ALL_REMINDERS_ENDPOINT,
  apiEndpoints.GET_PLAN_LIST_STACK,
  apiEndpoints.GET_CREATE_LOG_ENDPOINT,
  apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT,
  ...remindingKinds.map((kind) => recordForm(kind).listKey),
  apiEndpoints.GET_CAREGIVERS_ENDPOINT,
  apiEndpoints.CYCLE_SETTINGS,
  apiEndpoints.GET_USER_MED_CONDITIONS,
  apiEndpoints.GET_USER_SETTINGS,
];

const itemTypeOf = (kind: TrackerKind): number => trackerOfKind(kind).itemType;
/** These reminders come from records of their own: the cached reminders may be out of date. */
const typesWithOwnRecords = [
  itemTypeOf('symptom'),
  ...remindingKinds.map((kind) => recordForm(kind).reminds!.type),
];

const isFlagSet = (flag: unknown): boolean => Number(flag ?? 0) === 1;

/**
 * Returns all reminders of the user's plans and health records: the cached ones, and those that
 * symptoms, measurements and health records carry themselves. Plans whose reminders are off are
 * included, deleted plans aren't. The cached records stay as they are.
 */
export function collectReminders(
  cached: Partial<RemindersPayload> | undefined,
  records: Records,
): RemindersPayload {
  const plans = (records.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? []).filter((plan) => !isDeleted(plan));
  const planOf = (id: unknown) => plans.find((plan) => sameId(plan.id, id));
  const isInExistingPlan = (row: { stack_id?: unknown } | null) => Boolean(row && planOf(row.stack_id));
  /** Returns 0 if the reminders of the row's plan are on, 1 if they are off. */
  const getSwitchOfPlan = (row: { stack_id: Id; send_reminders?: unknown }) =>
    Number(planOf(row.stack_id)?.send_reminders ?? row.send_reminders ?? 0) as 0 | 1;

  const stacks = records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)?.stacks;
  const fromRecords = stacks?.length
    ? [...typesWithOwnRecords, itemTypeOf('measurement')]
    : typesWithOwnRecords;
  // Another phone may have a newer version of the app, with trackers that this one lacks.
  const isKnown = ({ type }: PlanReminder) => Boolean(trackerOfItemType(Number(type)));
  const planItems = (cached?.plan_reminders ?? []).filter(
    (row) => isInExistingPlan(row) && isKnown(row) && !fromRecords.includes(Number(row.type)),
  );

  const withSilentDays = createSilentDaysSetter(plans);

  return {
    stack_reminders: (cached?.stack_reminders ?? []).filter(isInExistingPlan).map(withSilentDays),
    supp_reminders: removeDuplicates((cached?.supp_reminders ?? []).filter(isInExistingPlan)).map(
      withSilentDays,
    ),
    plan_reminders: [
      ...applyCycleDays(removeDuplicates(planItems), records).map(withSilentDays),
      ...symptomReminders(records)
        .filter(isInExistingPlan)
        .map((row) => ({
          ...row,
          stack_name: String(planOf(row.stack_id)!.name),
          send_reminders: getSwitchOfPlan(row),
        }))
        .map(withSilentDays),
      ...measurementReminders(stacks ?? [], findUserSettings(records))
        .filter(isInExistingPlan)
        .map((row) => withSilentDays({ ...row, send_reminders: getSwitchOfPlan(row) })),
      ...recordReminders(records),
    ],
    others_plans: findPlansForOthers(plans),
  };
}

/** Removes rows that are there twice. Items of different kinds may have the same id. */
function removeDuplicates<Row extends { id: Id; type?: unknown }>(rows: Row[]): Row[] {
  const known = new Set<string>();
  return rows.filter((row) => {
    const key = `${Number(row.type ?? 0)} ${row.id}`;
    return !known.has(key) && known.add(key);
  });
}

/** Ends the time on the day before `day`, unless it ends sooner. Without a day, it stays as it is. */
function endBefore<Time extends ReminderTime>(row: Time, day: string | undefined): Time {
  const last = day && addDays(day, -1);
  return last && isDayBefore(last, dayIn(row.end_date)) ? { ...row, end_date: last } : row;
}

/** Sets the days of cycle reminders from the cycle's settings. They end when a pregnancy begins. */
function applyCycleDays(rows: PlanReminder[], records: Records): PlanReminder[] {
  return rows.map((row) => {
    if (Number(row.type) !== itemTypeOf('cycle')) return row;
    const settings = findCycleSettings(records, row.stack_id);
    const pregnancy = settings && findPregnancyOfPlan(records, settings);
    const withCycleDaysUntilPregnancy = <Time extends ReminderTime>(times: Time[] = []) =>
      times.map((time) => endBefore(withCycleDays(time, row.type_name, settings), pregnancy));
    const [tracker_frequency, past_times] = [
      withCycleDaysUntilPregnancy(row.tracker_frequency),
      withCycleDaysUntilPregnancy(row.past_times),
    ];
    return { ...row, isCycle: true, tracker_frequency, past_times };
  });
}

/** True if the item has reminder times, or had some: its past days still show them. */
const hasHadTimes = (item: ItemRow, times: 'tracker_frequency' | 'weekly_plan_time'): boolean =>
  Boolean(item[times]?.length || item.past_times?.length);

/** Returns the reminders of symptoms that have reminder times, or had some. Leaves out archived symptoms. */
function symptomReminders(records: Records): PlanReminder[] {
  const symptoms = records.get(apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT) ?? [];
  return symptoms
    .filter((symptom) => hasHadTimes(symptom, 'tracker_frequency') && !isFlagSet(symptom.archive))
    .map((symptom) => ({
      ...symptom,
      type_name: symptom.name,
      created_on: symptom.med_time,
      type: itemTypeOf('symptom'),
      isSymptom: true,
      value: 0,
      tracker_frequency: symptom.tracker_frequency ?? [],
    }));
}

/** Returns the user's settings; undefined until they are loaded. */
function findUserSettings(records: Records): SettingFields | undefined {
  const [settings] = records.get(apiEndpoints.GET_USER_SETTINGS) ?? [];
  return settings && readSettings(settings);
}

/**
 * Returns the reminders of the plans' measurements that have reminder times, or had some. Leaves out
 * those that are switched off in their plan or, if they are built in, in the user's settings
 * (`switches`).
 */
function measurementReminders(stacks: readonly CarePlan[], switches?: SettingFields): PlanReminder[] {
  return stacks.flatMap((plan) =>
    (plan.custom_fields ?? [])
      .filter((field) => isFlagSet(field.is_active) && isShownMeasurement(field, switches))
      .filter((field) => hasHadTimes(field, 'weekly_plan_time'))
      .map((field) => ({
        ...field,
        type_name: field.name,
        type: itemTypeOf('measurement'),
        isMeasurement: true,
        stack_id: plan.id,
        stack_name: String(plan.name),
        value: 0,
        tracker_frequency: field.weekly_plan_time ?? [],
      })),
  );
}

/** Returns the reminders of health records alone. */
export const onlyHealthRecords = ({ plan_reminders }: RemindersPayload): RemindersPayload => ({
  plan_reminders: plan_reminders.filter(({ type = '' }) => recordKindOfType(type)),
  stack_reminders: [],
  supp_reminders: [],
});

/**
 * Returns the reminders of all health records that have a date, past ones, too. Leaves out those that a
 * later record has made obsolete, as the next dose of a vaccine.
 */
function recordReminders(records: Records): PlanReminder[] {
  const team = records.get(apiEndpoints.GET_CAREGIVERS_ENDPOINT);
  return remindingKinds.flatMap((kind) => {
    const { reminds } = recordForm(kind);
    const rows: readonly Row[] = healthRecordsIn(records, kind);
    return rows.flatMap((row) =>
      reminds!.isOver?.(row, rows) ? [] : (reminderOfRecord(kind, row, team) ?? []),
    );
  });
}

/** Returns the reminder of a health record, which is due on its date only; undefined if it has none. */
function reminderOfRecord(kind: HealthRecordKind, row: Row, team: CareTeam): PlanReminder | undefined {
  const { name, reminds } = recordForm(kind);
  const { at, type } = reminds!;
  const { id, [at]: plan_time } = row;
  const day = dayIn(plan_time);
  if (!day) return undefined;
  const flags = weekdayFlags((weekday) => weekday === weekdayOf(day));
  const time = { id, tracker_plan_id: id, ...flags, plan_time, start_date: day, end_date: day };
  return {
    id,
    type,
    type_id: 0,
    type_name: row[name],
    // Health records belong to no plan.
    stack_id: null as unknown as Id,
    stack_name: '',
    send_reminders: 0,
    notes: row.notes,
    location: row.location,
    patient_name: patientName(row, row.user_id, team),
    caregiver_name: kind === 'appointment' ? helperName(row, team) : '',
    tracker_frequency: [{ ...time, is_taken: false, on_mobile: 1 }],
  };
}

/*
 * Changes the cached records to show what a write about plans will do, and takes over the
 * service's answer where one is needed. `planWrites` maps request paths to rules. A plan is cached
 * in up to three places, the plan list, the plans for logging and its own page, so creating or
 * editing one has to keep these in step. A new plan goes by a local id until `follow` passes the
 * answer's id to `replacePlanId`, together with the waiting writes. `pairWithCached` puts sent and
 * cached values under the same keys, and `apply` receives the changed ones as `changed`.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { planPageKey, suggestionsKey } from '../records/storedRecords';
import { changeRecord, mapChanged, replaceOrPrepend, type CachedRecords } from '../records/cachedRecords';
import { dayOf, dayText } from '../basics/dates';
import { pickChangedGoals, applyGoalChanges, createGoalsRequest, type SentGoal } from '../plans/goals';
import type { ItemRow } from '../planItems/itemForms';
import { findPlan, groupByPlan } from '../planItems/itemViews';
import { planRecords, removePlanData } from '../plans/removePlanData';
import { updateSilentDays } from '../plans/silentDays';
import type { CarePlan, CarePlanInfo, CarePlanSummary, Id, PlanMeta } from '../records/records';
import { sameId, sameName } from '../basics/same';
import { changedRequestFields } from '../records/changedFields';
import { replacePlanId } from './replacePlanId';
import { createKeptLogFinder } from './movedLogs';
import { resourceKey } from '../records/rows';
import type { WriteRule } from '../records/writes';

interface NewPlan {
  name: string;
  desc: string;
  img: string;
  type: string | number;
  /** The person whom the plan is for. Missing if that is the user. */
  dependent_id?: Id;
  /**
   * Local id under which `apply` stores the plan. `follow` hands it over for replacement by the id
   * in the answer.
   */
  randomId: Id;
}

const createPlan: WriteRule<NewPlan> = {
  kept: true,
  shownIn: planRecords,
  // On a plan's own page, `id` is that of the user.
  mayHaveCreated: (records, { name }, row) =>
    sameName(row.name, name) && !findPlan(records, row.stack_id ?? row.id),
  // `follow` turns `answer.id` into a number, so an answer without an id doesn't count as
  // delivered.
  delivered: (answer) => Boolean(answer?.id),
  touches: (plan) => [resourceKey('plan', plan.randomId)],
  apply(records, { data, local = {} }) {
    const { randomId: id, name, desc, img, dependent_id } = data;
    const time: string = local.time;
    const plan = {
      id,
      name,
      desc,
      img,
      type: Number(data.type),
      time,
      time_end: '',
      count: 0,
      archive: 0 as const,
      ...(dependent_id && { dependent_id }),
    };
    const isPlan = (other: { id: Id }) => other.id === id;

    const list = records.get(apiEndpoints.GET_PLAN_LIST_STACK);
    // The cached row is spread first: if the write is applied again, fields that `plan` doesn't
    // set survive, and the row is replaced instead of being added twice.
    records.set(
      apiEndpoints.GET_PLAN_LIST_STACK,
      replaceOrPrepend(list, { ...list?.find(isPlan), ...plan }, isPlan),
    );

    const forLogging = records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT);
    const known = forLogging?.stacks?.find(isPlan);
    const empty = {
      activities: [],
      therapies: [],
      nutritions: [],
      trackers: [],
      user_symptoms: [],
      custom_fields: [],
    };
    // The order matters: `empty` only fills gaps, `known` keeps items already added to the plan,
    // and `plan` wins for the fields of the request. If `known` has one activity, applying the
    // write again leaves it there.
    const stacks = replaceOrPrepend(forLogging?.stacks, { ...empty, ...known, ...plan }, isPlan);
    records.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { ...forLogging, stacks });

    // A cached page stays as it is, since a new one would start with empty item lists.
    if (records.get(planPageKey(id)) === undefined) records.set(planPageKey(id), createPlanPage(plan, local));
  },
  follow(records, { data }, answer, waiting) {
    replacePlanId(records, waiting, data.randomId, Number(answer.id));
  },
};

/** Creates the page of a plan that the service doesn't know yet. */
function createPlanPage(plan: CarePlanSummary, local: Record<string, any>): CarePlanInfo {
  const today = dayOf(String(plan.time));
  // `id` must come after the spread, because a page keeps the user's id there and the plan's id in
  // `stack_id`. For plan 12 of user 7, the result has `stack_id` 12 and `id` 7.
  const meta = {
    ...plan,
    stack_id: plan.id,
    id: local.userId,
    user_id: local.userId,
    user: local.userName ?? '',
    long_desc: '',
    start_date: today,
    end_date: today,
    updated: plan.time,
  };
  return {
    stack_meta: [meta],
    activity: [],
    trackers: [],
    nutrition: [],
    therapy: [],
    trackers_reminders: {},
    is_owner: true,
    total_reminders: 0,
  };
}

/** Updates a plan in the plan list, in the plans for logging and on its own page. */
function updatePlanRecords(
  records: CachedRecords,
  planId: Id,
  next: { list?: Partial<CarePlanSummary>; logging?: Partial<CarePlan>; page?: PlanMeta },
): void {
  /** Returns a function for `map` that changes these fields of the plan, and leaves other plans as they are. */
  const createRowUpdate =
    <T extends { id: Id }>(fields: Partial<T>) =>
    (plan: T): T =>
      sameId(plan.id, planId) ? { ...plan, ...fields } : plan;
  if (next.list) {
    const updateRow = createRowUpdate<CarePlanSummary>(next.list);
    changeRecord(records, apiEndpoints.GET_PLAN_LIST_STACK, (plans) => plans.map(updateRow));
  }
  if (next.logging) {
    const updateRow = createRowUpdate<CarePlan>(next.logging);
    changeRecord(records, apiEndpoints.GET_CREATE_LOG_ENDPOINT, (value) =>
      value.stacks ? { ...value, stacks: value.stacks.map(updateRow) } : value,
    );
  }
  // Runs for each call, but without `next.page` the fields stay the same. A page that has no meta
  // entry is left alone.
  changeRecord(records, planPageKey(planId), (info) =>
    info.stack_meta?.length ? { ...info, stack_meta: [{ ...info.stack_meta[0], ...next.page }] } : info,
  );
}

interface PlanSettings {
  stack_id: Id;
  new_name: string;
  desc?: string;
  start_date?: string;
  end_date?: string;
  is_public?: boolean;
  /** Null makes it the user's own plan. If the field is missing, the person stays the same. */
  dependent_id?: Id | null;
}

/**
 * Callers spread the result over cached rows, where an undefined `name` would wipe the cached one.
 * Null passes through, so `dependent_id: null` still makes the plan the user's own.
 */
const withoutUndefined = <T extends object>(fields: T): Partial<T> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as Partial<T>;

const updatePlan: WriteRule<PlanSettings> = {
  // Differs from the key in `toggleReminders`: for plan 12, an edit touches "about 12" and the
  // switch "reminders of 12".
  touches: (data) => [`about ${data.stack_id}`],
  pairWithCached(records, data) {
    const meta = records.get(planPageKey(data.stack_id))?.stack_meta?.[0];
    if (!meta) return [[data, undefined]];
    // Renames the page's fields to those of the request, so that equal keys can be compared:
    // `name` becomes `new_name` and `long_desc` becomes `desc`.
    const { name: new_name, long_desc: desc, start_date, end_date, is_public, dependent_id } = meta;
    return [[data, { new_name, desc, start_date, end_date, is_public, dependent_id }]];
  },
  apply(records, { data: request, changed }) {
    const data = changedRequestFields(request, 'stack_id', changed);
    const { new_name: name, desc: long_desc, start_date, end_date, dependent_id } = data;
    // A missing value has to stay undefined to be dropped below; converting it directly would give
    // 0. True becomes 1 and false becomes 0.
    const is_public = data.is_public === undefined ? undefined : (Number(Boolean(data.is_public)) as 0 | 1);
    const about = { name, long_desc, dependent_id };
    // The plan list and the plans for logging hold the dates as `time` and `time_end`, while the
    // page uses the names of the request.
    const dated = { ...about, time: start_date, time_end: end_date };
    updatePlanRecords(records, data.stack_id, {
      list: withoutUndefined({ ...dated, is_public }) as Partial<CarePlanSummary>,
      logging: withoutUndefined(dated),
      page: withoutUndefined({ ...about, start_date, end_date, is_public }),
    });
  },
};

/**
 * Deletes a plan with all that belongs to it, except for entries of items that were moved to another plan.
 */
const deletePlan: WriteRule<{ stack_id: Id }> = {
  touches: ({ stack_id }) => [resourceKey('plan', stack_id)],
  apply(records, { data: { stack_id: id }, local }) {
    const { dependent_id, items } = local ?? {};
    // The finder is built before the removal starts and collects the items of all plans at that
    // moment, while the plan's own items may still be cached. `items` stands in for those that are
    // already gone.
    removePlanData(records, id, createKeptLogFinder(records, { id, dependent_id }, items));
  },
};

/** Turns all reminders of a plan on or off. */
const toggleReminders: WriteRule<{
  stack_id: Id;
  toggle_value: boolean | number;
  date?: string;
  time?: string;
}> = {
  touches: ({ stack_id }) => [`reminders of ${stack_id}`],
  apply(records, { data }) {
    // 0: on, 1: off.
    const send_reminders = data.toggle_value ? (0 as const) : (1 as const);
    const plans = records.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
    const known = plans.find(({ id }) => sameId(id, data.stack_id))?.silent_days;
    // Starts from the silent days in the plan list, undefined if the plan isn't listed. Without a
    // date in the request, today's is used.
    const silent_days = updateSilentDays(known, send_reminders === 0, data.date ?? dayText(), data.time);
    updatePlanRecords(records, data.stack_id, {
      list: { send_reminders, silent_days },
      page: { send_reminders },
    });
    // Reminder rows name their plan in `stack_id`, unlike rows of the plan list, which use `id`.
    const withSwitch = <T extends { stack_id: Id }>(row: T): T =>
      sameId(row.stack_id, data.stack_id) ? { ...row, send_reminders } : row;
    changeRecord(records, apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, (payload) => ({
      plan_reminders: (payload.plan_reminders ?? []).map(withSwitch),
      supp_reminders: (payload.supp_reminders ?? []).map(withSwitch),
      stack_reminders: (payload.stack_reminders ?? []).map(withSwitch),
    }));
  },
};

const saveGoals: WriteRule<{ goals: SentGoal[] }> = {
  // Pairs the sent value of each goal with its cached value. The cached goal is found by id, or by name if
  // it has no id. The changed fields are indices in the sent list, as names and ids may change until the
  // write is sent.
  pairWithCached(records, { goals }) {
    const known = createGoalsRequest(records).goals;
    // The loose comparison treats null and undefined alike as no id, whereas 0 is an id. A sent
    // goal without an id matches only a cached goal that has none either, even if another one has
    // the same name. The result is undefined if no goal matches.
    const findValueBefore = ({ id, name }: SentGoal) =>
      known.find((goal) => (id == null ? goal.id == null && goal.name === name : sameId(goal.id, id)))?.value;
    // If the second goal goes from 5 to 8, its pair is `{ 1: 8 }` and `{ 1: 5 }`.
    return goals.map((goal, place) => [{ [place]: goal.value }, { [place]: findValueBefore(goal) }]);
  },
  apply(records, { data, changed, local }) {
    const changedGoals = pickChangedGoals(data.goals, changed);
    const goalOf = (field: ItemRow) => changedGoals.find(({ id }) => sameId(id, field.id));
    const cached = records.get(apiEndpoints.GET_GOALS);
    const goals = applyGoalChanges(cached?.goals ?? {}, data.goals, changed);
    // The cached rows are nested by plan, so they are flattened for the update and grouped again
    // when stored. A goal without a value is stored as an empty string, and 0 is kept.
    const rows = mapChanged((cached?.custom_var ?? []).flat(), (row) => {
      const goal = goalOf(row);
      return goal ? { ...row, metric_value: goal.value ?? '', updated: local?.time ?? row.updated } : row;
    });
    records.set(apiEndpoints.GET_GOALS, { ...cached, goals, custom_var: groupByPlan(rows) });
    changeRecord(records, apiEndpoints.GET_CREATE_LOG_ENDPOINT, (value) => ({
      ...value,
      stacks: value.stacks?.map((plan) => ({
        ...plan,
        custom_fields: plan.custom_fields?.map((field) => {
          const goal = goalOf(field);
          // Unlike `metric_value` above, an empty goal becomes 0 here: `||` also replaces an empty
          // string.
          return goal ? { ...field, goal_value: goal.value || 0 } : field;
        }),
      })),
    }));
  },
};

const requestSuggestions: WriteRule<{ stack_id: Id }> = {
  kept: true,
  touches: ({ stack_id }) => [`suggestions for ${stack_id}`],
  // There is no `apply`, so the cached suggestions stay unchanged until the answer arrives and
  // replaces them as a whole.
  follow: (records, { data }, answer) => records.set(suggestionsKey(data.stack_id), answer),
};

export const deletePlanPath = 'api/stacks/delete_careplan';

export const planWrites: Record<string, WriteRule> = {
  [apiEndpoints.CREATE_PLAN_ENDPOINT]: createPlan,
  [apiEndpoints.UPDATE_PLAN_INFO]: updatePlan,
  [deletePlanPath]: deletePlan,
  'api/stacks/pathways': requestSuggestions,
  'api/reminders/toggle_all_reminders': toggleReminders,
  'api/goals/save_goals': saveGoals,
};

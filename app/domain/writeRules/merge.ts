import { apiEndpoints } from '@/config/apiEndpoints';
import type { CachedRecords } from '../records/cachedRecords';
import { isLocalId, isReadingId } from '../records/localIds';
import { removeEffectsOf } from '../planItems/itemFacts';
import { groupByPlan } from '../planItems/itemViews';
import { recordName } from '../planItems/listedItems';
import { removePlanData } from '../plans/removePlanData';
import { isDeleted } from '../plans/planList';
import type {
  CaregiverLists,
  CarePlan,
  CarePlanInfo,
  CorrelationRecord,
  CreateLogRequest,
  GoalRow,
  GoalsRecord,
  Id,
  LogDay,
  LogEntry,
  RemindersPayload,
  UserSymptom,
} from '../records/records';
import { listAt, type Row } from '../records/rows';
import { planPageKey, type OfflineData } from '../records/storedRecords';
import { isSame, sameId, sameName } from '../basics/same';
import type { Write } from '../records/writes';

type IsSameRow = (cached: Row, fresh: Row) => boolean;

/** Compares rows by these fields: all of them must be equal. */
const byField =
  (...fields: string[]): IsSameRow =>
  (cached, fresh) =>
    fields.every((field) => cached[field] === fresh[field]);

/** The phone numbers the user's own categories and factors in this range. */
const isNumberedByPhone = (id: number): boolean => id > 10_000 && id < 1_000_000;

/**
 * Compares by id. If the service has given a row of the phone another id, compares by the given fields
 * instead. Two rows with ids from phones are different, even if their names are equal: one may have been
 * deleted before the other was created.
 */
function byIdOr(...fields: string[]): IsSameRow {
  const isNamedAlike = byField(...fields);
  return (cached, fresh) => {
    if (cached.id == null || fresh.id == null) return isNamedAlike(cached, fresh);
    const isRenumbered = isNumberedByPhone(cached.id) && !isNumberedByPhone(fresh.id);
    return cached.id === fresh.id || (isRenumbered && isNamedAlike(cached, fresh));
  };
}

/**
 * Replaces cached rows with fresh ones. New rows go first, the last one of the answer on top. Cached
 * rows that the answer lacks stay.
 */
function mergeBy<T extends object>(
  cached: readonly T[] | undefined,
  fresh: readonly T[],
  isSameRow: IsSameRow = byField('id'),
): T[] {
  if (!cached?.length) return [...fresh];
  const merged = [...cached];
  const added: T[] = [];
  for (const row of fresh) {
    const place = merged.findIndex((other) => isSameRow(other, row));
    if (place >= 0) merged[place] = row;
    else added.unshift(row);
  }
  return [...added, ...merged];
}

/** Compares by the id of the record, as the catalogue's `id` is the same in all plans. */
const byRecordId =
  (ownId: string): IsSameRow =>
  (cached, fresh) =>
    cached[ownId] != null && fresh[ownId] != null ? cached[ownId] === fresh[ownId] : cached.id === fresh.id;

/** A condition that the phone created is compared by name until it has the service's id. */
const isSameCondition: IsSameRow = (cached, fresh) =>
  byRecordId('users_med_conditions_id')(cached, fresh) ||
  (isLocalId(cached.users_med_conditions_id) &&
    cached.stack_id === fresh.stack_id &&
    sameName(cached.name, fresh.name));

/** Lists that are merged row by row, and how their rows are compared. */
const mergedLists = [
  [apiEndpoints.GET_ALL_LABS, byField('id')],
  [apiEndpoints.GET_ALL_APPOINTMENTS, byField('id')],
  [apiEndpoints.GET_ALL_IMMUNIZATION, byField('id')],
  [apiEndpoints.GET_USER_MED_CONDITIONS, isSameCondition],
  [apiEndpoints.GET_CATEGORY_ENDPOINT, byIdOr('title')],
  [apiEndpoints.GET_FACTOR_ENDPOINT, byIdOr('name', 'category_id')],
  [apiEndpoints.CYCLE_SETTINGS, byField('stack_id')],
] as const;

/** What a merge has changed and the phone must react to. */
export interface MergeResult {
  deletedPlans: Id[];
  /** Logs from other phones. */
  arrived: LogEntry[];
}

/**
 * Merges the changes since the last answer into the cached records. Keys and lists that the answer lacks
 * change nothing. `sent` are the writes whose answer is missing. Afterwards the caller applies the waiting
 * writes again, so that the merge doesn't undo them.
 */
export function mergeAnswer(
  records: CachedRecords,
  answer: OfflineData,
  sent: readonly Write[],
): MergeResult {
  mergeReminders(records, answer[apiEndpoints.GET_ALL_REMINDERS_ENDPOINT]);
  const arrived = mergeLogs(records, toList(answer[apiEndpoints.GET_LOG_DATA]), sent);
  mergeGoals(records, answer[apiEndpoints.GET_GOALS]);
  for (const [key, isSameRow] of mergedLists) mergeList(records, key, toList<Row>(answer[key]), isSameRow);
  mergePlans(records, answer);
  mergeSymptoms(records, toList(answer[apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT]));
  mergeCareTeam(records, answer[apiEndpoints.GET_CAREGIVERS_ENDPOINT]);

  mergeCorrelations(records, toList(answer[apiEndpoints.GET_CORRELATION]));
  // The service always sends these in full, so an empty list replaces the cached one.
  const { GET_ALL_STREAKS, GET_ALL_PROMPTS, GET_ALL_MEDICINE, GET_ALL_NUTRITION, GET_BOOKMARKS } =
    apiEndpoints;
  const replacedKeys = [GET_ALL_STREAKS, GET_ALL_PROMPTS, GET_ALL_MEDICINE, GET_ALL_NUTRITION, GET_BOOKMARKS];
  for (const key of replacedKeys) {
    if (answer[key]) records.set(key, answer[key]);
  }
  const settings = toList(answer[apiEndpoints.GET_USER_SETTINGS]);
  if (settings.length > 0) records.set(apiEndpoints.GET_USER_SETTINGS, settings);

  // Logs and items of deleted plans are removed, too.
  const deletedPlans = toList(answer[apiEndpoints.GET_PLAN_LIST_STACK]).filter(isDeleted);
  for (const { id } of deletedPlans) removePlanData(records, id);
  return { deletedPlans: deletedPlans.map(({ id }) => id), arrived };
}

/** Returns the list; an empty one if the answer lacks it or has something else in its place. */
const toList = <T>(rows: T[] | undefined): T[] => (Array.isArray(rows) ? rows : []);

/** Updates the rows of a cached list, and adds new ones. Never removes any. */
function mergeList(records: CachedRecords, key: string, fresh: readonly Row[], isSameRow: IsSameRow): void {
  if (fresh.length > 0) records.set(key, mergeBy(listAt(records, key), fresh, isSameRow));
}

/** Replaces each list of reminders that the answer has. The others stay. */
function mergeReminders(records: CachedRecords, fresh: Partial<RemindersPayload> | undefined): void {
  const cached = records.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT);
  if (!fresh || !(fresh.plan_reminders || fresh.stack_reminders || fresh.supp_reminders)) return;
  records.set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, {
    plan_reminders: fresh.plan_reminders ?? cached?.plan_reminders ?? [],
    stack_reminders: fresh.stack_reminders ?? cached?.stack_reminders ?? [],
    supp_reminders: fresh.supp_reminders ?? cached?.supp_reminders ?? [],
  });
}

/** True if the service's log is the one that was sent. Another phone may have moved it to another day. */
type IsSameLog = (sent: CreateLogRequest, entry: LogEntry) => boolean;
const hasSamePhoneId: IsSameLog = (sent, entry) =>
  sent.cache_log_id === entry.cache_log_id &&
  // Each plan may have its own log of a reading.
  (!isReadingId(sent.cache_log_id) || sameId(sent.stack_id, entry.stack_id));
const hasSamePhoneIdAndDate: IsSameLog = (sent, entry) =>
  hasSamePhoneId(sent, entry) && sent.log_date === entry.log_date;

/**
 * Finds logs of this phone that arrived before the answers to their own writes. Maps them to the phone's ids.
 */
function findOwnLogs(entries: readonly LogEntry[], sent: readonly Write[]): Map<LogEntry, Id> {
  const createsLog = ({ path, data }: Write) =>
    path === apiEndpoints.CREATE_LOG_ENDPOINT && data.log_id === undefined;
  const left = new Set(sent.filter(createsLog).map(({ data }) => data as CreateLogRequest));
  const phoneIds = new Map<LogEntry, Id>();
  for (const isSameLog of [hasSamePhoneIdAndDate, hasSamePhoneId]) {
    for (const request of left) {
      const found = entries.find((entry) => !phoneIds.has(entry) && isSameLog(request, entry));
      if (!found) continue;
      left.delete(request);
      phoneIds.set(found, request.cache_log_id);
    }
  }
  return phoneIds;
}

/**
 * Merges logs of the service into the journal and returns those that are new on this phone. A log of this
 * phone may arrive before the answer to its own write. Until that answer, it keeps the phone's id, by which
 * waiting writes refer to it.
 */
export function mergeLogs(records: CachedRecords, days: LogDay[], sent: readonly Write[]): LogEntry[] {
  const entries = days.flatMap((day) => day.entries ?? []);
  const arrived = entries.filter(({ log_id }) => !records.logs.find(log_id));
  // If two phones have used the same id in the same second, the later log belongs to this phone.
  const phoneIds = findOwnLogs(
    [...arrived].sort((a, b) => b.log_id - a.log_id),
    sent,
  );
  for (const entry of entries) {
    const log_id = phoneIds.get(entry);
    records.logs.put(log_id === undefined ? entry : { ...entry, log_id, isOnService: true });
  }
  return arrived.filter((entry) => !phoneIds.has(entry));
}

/**
 * Merges the fixed goals by name. Those of measurements are replaced as a whole, unless the answer has
 * none.
 */
function mergeGoals(records: CachedRecords, fresh: GoalsRecord | undefined): void {
  if (!fresh?.goals && !fresh?.custom_var?.length) return;
  const cached = records.get(apiEndpoints.GET_GOALS);
  records.set(apiEndpoints.GET_GOALS, {
    ...cached,
    goals: { ...cached?.goals, ...fresh.goals },
    custom_var: fresh.custom_var?.length ? fresh.custom_var : (cached?.custom_var ?? []),
  });
}

/** Merges plans and their pages, and removes deleted plans, items and goals from these records. */
function mergePlans(records: CachedRecords, answer: OfflineData): void {
  const freshStacks = answer[apiEndpoints.GET_CREATE_LOG_ENDPOINT]?.stacks;
  const forLogging = records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT);
  const merged = mergeBy(forLogging?.stacks, freshStacks ?? []);
  if (freshStacks?.length) {
    records.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      ...forLogging,
      stacks: merged.filter((plan) => !isDeleted(plan)),
    });
  }
  // Before the pages are merged: they may bring new effects.
  for (const plan of freshStacks ?? []) dropOldEffects(records, plan);
  for (const plan of merged) mergePlanPage(records, plan.id, answer[planPageKey(plan.id)]);
  for (const plan of freshStacks ?? []) {
    dropMissingItems(records, plan);
    dropMissingGoals(records, plan);
  }

  const list = answer[apiEndpoints.GET_PLAN_LIST_STACK];
  if (list?.length) {
    const plans = mergeBy(records.get(apiEndpoints.GET_PLAN_LIST_STACK), list);
    records.set(
      apiEndpoints.GET_PLAN_LIST_STACK,
      plans.filter((plan) => !isDeleted(plan)),
    );
  }
}

const emptyPlanPage: CarePlanInfo = {
  activity: [],
  therapy: [],
  fluids: [],
  nutrition: [],
  is_owner: true,
  trackers: [],
  stack_meta: [],
  trackers_reminders: {
    diary: [],
    factor: [],
    sleep: [],
    stool: [],
    weather: [],
    mood: [],
    questionnaire: [],
  },
  total_reminders: 0,
};

const planPageLists = [
  'activity',
  'fluids',
  'nutrition',
  'therapy',
  'trackers',
  'stack_meta',
  'all_interactions',
  'overall_effects',
] as const;

/**
 * Replaces the lists of a cached plan page by those of the answer that aren't empty. Creates an empty page if
 * neither the cache nor the answer has one.
 */
function mergePlanPage(records: CachedRecords, planId: Id, answer: CarePlanInfo | undefined): void {
  const key = planPageKey(planId);
  const cached = records.get(key);
  // The service sends an empty list if nothing has changed.
  const fresh = Array.isArray(answer) ? undefined : answer;
  if (cached && !fresh) return;
  const freshLists = planPageLists
    .filter((list) => fresh?.[list]?.length)
    .map((list) => [list, fresh![list]]);
  const info: CarePlanInfo = { ...emptyPlanPage, ...cached, ...Object.fromEntries(freshLists) };
  if (fresh?.trackers_reminders) info.trackers_reminders = fresh.trackers_reminders;
  if (fresh?.is_owner) {
    info.is_owner = fresh.is_owner;
    info.total_reminders = fresh.total_reminders ?? 0;
  }
  records.set(key, info);
}

/** Lists on a plan's page, and their names in the plan that the check-in reads. */
const planPageAndPlanLists = [
  ['activity', 'activities'],
  ['therapy', 'therapies'],
  ['nutrition', 'nutritions'],
  ['fluids', 'fluids'],
  ['trackers', 'trackers'],
] as const;

/**
 * Removes items that were deleted on another phone. An empty list of a plan's page may mean that nothing has
 * changed, but the plan itself always arrives in full.
 */
function dropMissingItems(records: CachedRecords, plan: CarePlan): void {
  const key = planPageKey(plan.id);
  const info = records.get(key);
  if (!info) return;
  const kept = planPageAndPlanLists.flatMap(([pageList, planList]) => {
    const rows: Row[] | undefined = info[pageList];
    const present = plan[planList];
    return rows && present ? [[pageList, rows.filter((row) => present.some(({ id }) => id === row.id))]] : [];
  });
  records.set(key, { ...info, ...Object.fromEntries(kept) });
}

/** Removes the interactions and effects of medications that were deleted or renamed on another phone. */
function dropOldEffects(records: CachedRecords, { id, trackers }: CarePlan): void {
  const key = planPageKey(id);
  const info = records.get(key);
  if (!info?.trackers || !trackers) return;
  const isInPlan = (item: Row) => trackers.some((other) => sameName(recordName(other), recordName(item)));
  const removed = info.trackers.filter((item) => !isInPlan(item));
  const effects = removed.reduce((left, item) => removeEffectsOf(item, left), info);
  if (removed.length > 0) records.set(key, { ...info, ...effects });
}

/** Removes goals whose measurement was deleted from the plan. */
function dropMissingGoals(records: CachedRecords, { id, custom_fields: measurements }: CarePlan): void {
  const isGone = (goal: GoalRow) =>
    sameId(goal.stack_id, id) && !measurements!.some((item) => sameId(item.id, goal.id));
  const goals = records.get(apiEndpoints.GET_GOALS);
  const rows = (goals?.custom_var ?? []).flat();
  if (!measurements || !rows.some(isGone)) return;
  const left = rows.filter((row) => !isGone(row));
  records.set(apiEndpoints.GET_GOALS, { ...goals!, custom_var: groupByPlan(left) });
}

/** Merges symptoms into the list of all plans' symptoms, and into each plan for the check-in. */
function mergeSymptoms(records: CachedRecords, fresh: UserSymptom[]): void {
  if (fresh.length === 0) return;
  const isSameRow = (cached: Row, symptom: Row) =>
    byRecordId('users_med_symptoms_id')(cached, symptom) ||
    (cached.stack_id === symptom.stack_id && sameName(cached.name, symptom.name));
  let symptoms = records.get(apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT) ?? [];
  for (const symptom of fresh) {
    const place = symptoms.findIndex((cached) => isSameRow(cached, symptom));
    const others = symptoms.filter((cached) => !isSameRow(cached, symptom));
    symptoms =
      place < 0 ? [symptom, ...others] : [...others.slice(0, place), symptom, ...others.slice(place)];
  }
  records.set(apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT, symptoms);

  const forLogging = records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT);
  if (!forLogging?.stacks) return;
  const stacks = forLogging.stacks.map((plan) => {
    const planSymptoms = fresh.filter((symptom) => symptom.stack_id === plan.id);
    if (planSymptoms.length === 0) return plan;
    const known = plan.user_symptoms ?? [];
    const added = planSymptoms.filter((symptom) => !known.some((cached) => isSameRow(cached, symptom)));
    const kept = known.map((cached) => planSymptoms.find((symptom) => isSameRow(cached, symptom)) ?? cached);
    return { ...plan, user_symptoms: [...kept, ...added] };
  });
  records.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { ...forLogging, stacks });
}

/**
 * Replaces the lists of caregivers and dependents. The service always sends both in full, even if they
 * are empty.
 */
function mergeCareTeam(records: CachedRecords, fresh: Partial<CaregiverLists> | undefined): void {
  const cached = records.get(apiEndpoints.GET_CAREGIVERS_ENDPOINT);
  const team = {
    caregivers: fresh?.caregivers ?? cached?.caregivers ?? [],
    dependents: fresh?.dependents ?? cached?.dependents ?? [],
  };
  if (fresh && !isSame(team, cached)) {
    records.set(apiEndpoints.GET_CAREGIVERS_ENDPOINT, team);
  }
}

/** Merges the correlations by day. New days without data don't replace cached ones. */
function mergeCorrelations(records: CachedRecords, fresh: CorrelationRecord[]): void {
  const known = records.get(apiEndpoints.GET_CORRELATION);
  const daysWithData = known?.length ? fresh.filter((day) => day.data?.length > 0) : fresh;
  if (daysWithData.length === 0) return;
  records.set(apiEndpoints.GET_CORRELATION, mergeBy(known, daysWithData, byField('date_time')));
}

import { apiEndpoints } from '@/config/apiEndpoints';
import type { CachedRecords } from '../records/cachedRecords';
import { isLocalId, isReadingId } from '../records/localIds';
import { byPlan } from '../planItems/itemViews';
import { removeBelongings } from '../plans/planBelongings';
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

const byField =
  (...fields: string[]): IsSameRow =>
  (cached, fresh) =>
    fields.every((field) => cached[field] === fresh[field]);

/** Categories and factors of the person's own get small numbers on the phone. */
const isOwnNumber = (id: number): boolean => id > 10_000 && id < 1_000_000;

/**
 * Own rows that the service gives another number are known by their title. Two that have numbers of the phones' are two:
 * one may have been removed before the other was made.
 */
function byIdOr(...fields: string[]): IsSameRow {
  const isNamedAlike = byField(...fields);
  return (cached, fresh) => {
    if (cached.id == null || fresh.id == null) return isNamedAlike(cached, fresh);
    const isRenumbered = isOwnNumber(cached.id) && !isOwnNumber(fresh.id);
    return cached.id === fresh.id || (isRenumbered && isNamedAlike(cached, fresh));
  };
}

/** Fresh rows replace the cached ones they are the same as; new ones go first, in the order of the answer. */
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

/** A condition or symptom of one plan has an id of its own; the catalogue's id is shared by all plans. */
const byOwnId =
  (ownId: string): IsSameRow =>
  (cached, fresh) =>
    cached[ownId] != null && fresh[ownId] != null ? cached[ownId] === fresh[ownId] : cached.id === fresh.id;

/** One that the phone made is known by its name until it has the service's id. */
const isSameCondition: IsSameRow = (cached, fresh) =>
  byOwnId('users_med_conditions_id')(cached, fresh) ||
  (isLocalId(cached.users_med_conditions_id) &&
    cached.stack_id === fresh.stack_id &&
    sameName(cached.name, fresh.name));

/** Lists whose changed rows replace the cached ones, and how a row is known again. */
const mergedLists = [
  [apiEndpoints.GET_ALL_LABS, byField('id')],
  [apiEndpoints.GET_ALL_APPOINTMENTS, byField('id')],
  [apiEndpoints.GET_ALL_IMMUNIZATION, byField('id')],
  [apiEndpoints.GET_USER_MED_CONDITIONS, isSameCondition],
  [apiEndpoints.GET_CATEGORY_ENDPOINT, byIdOr('title')],
  [apiEndpoints.GET_FACTOR_ENDPOINT, byIdOr('name', 'category_id')],
  [apiEndpoints.CYCLE_SETTINGS, byField('stack_id')],
] as const;

/** What a merge brought that this phone has to act upon. */
export interface Merged {
  deletedPlans: Id[];
  /** Logs that were made elsewhere. */
  arrived: LogEntry[];
}

/**
 * Takes what changed on the service since the last answer into the cached records. A key or list that the answer
 * lacks changes nothing. The caller shows the writes that still wait again afterwards, so no merge undoes them. `sent` are
 * those whose answer is missing.
 */
export function mergeAnswer(records: CachedRecords, answer: OfflineData, sent: readonly Write[]): Merged {
  mergeReminders(records, answer[apiEndpoints.GET_ALL_REMINDERS_ENDPOINT]);
  const arrived = mergeLogs(records, listed(answer[apiEndpoints.GET_LOG_DATA]), sent);
  mergeGoals(records, answer[apiEndpoints.GET_GOALS]);
  for (const [key, isSameRow] of mergedLists) mergeList(records, key, listed<Row>(answer[key]), isSameRow);
  mergePlans(records, answer);
  mergeSymptoms(records, listed(answer[apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT]));
  mergeCareTeam(records, answer[apiEndpoints.GET_CAREGIVERS_ENDPOINT]);

  mergeCorrelations(records, listed(answer[apiEndpoints.GET_CORRELATION]));
  // These come whole, also when the last of them was taken away.
  const { GET_ALL_STREAKS, GET_ALL_PROMPTS, GET_ALL_MEDICINE, GET_ALL_NUTRITION, GET_BOOKMARKS } =
    apiEndpoints;
  const whole = [GET_ALL_STREAKS, GET_ALL_PROMPTS, GET_ALL_MEDICINE, GET_ALL_NUTRITION, GET_BOOKMARKS];
  for (const key of whole) {
    if (answer[key]) records.set(key, answer[key]);
  }
  const settings = listed(answer[apiEndpoints.GET_USER_SETTINGS]);
  if (settings.length > 0) records.set(apiEndpoints.GET_USER_SETTINGS, settings);

  // Everything of a plan goes with it, its logs too.
  const deletedPlans = listed(answer[apiEndpoints.GET_PLAN_LIST_STACK]).filter(isDeleted);
  for (const { id } of deletedPlans) removeBelongings(records, id);
  return { deletedPlans: deletedPlans.map(({ id }) => id), arrived };
}

/** The service may say an empty list in another way. */
const listed = <T>(rows: T[] | undefined): T[] => (Array.isArray(rows) ? rows : []);

function mergeList(records: CachedRecords, key: string, fresh: readonly Row[], isSameRow: IsSameRow): void {
  if (fresh.length > 0) records.set(key, mergeBy(listAt(records, key), fresh, isSameRow));
}

function mergeReminders(records: CachedRecords, fresh: Partial<RemindersPayload> | undefined): void {
  const cached = records.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT);
  if (!fresh || !(fresh.plan_reminders || fresh.stack_reminders || fresh.supp_reminders)) return;
  records.set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, {
    plan_reminders: fresh.plan_reminders ?? cached?.plan_reminders ?? [],
    stack_reminders: fresh.stack_reminders ?? cached?.stack_reminders ?? [],
    supp_reminders: fresh.supp_reminders ?? cached?.supp_reminders ?? [],
  });
}

/** A new log that was sent, and the one that the service tells of. Another phone may have moved it to another day. */
type IsMade = (sent: CreateLogRequest, entry: LogEntry) => boolean;
const hasNumber: IsMade = (sent, entry) =>
  sent.cache_log_id === entry.cache_log_id &&
  // Of a reading each plan may have a log.
  (!isReadingId(sent.cache_log_id) || sameId(sent.stack_id, entry.stack_id));
const hasNumberAndDate: IsMade = (sent, entry) => hasNumber(sent, entry) && sent.log_date === entry.log_date;

/** Logs that were made here and came before their own answers, with the phone's numbers. */
function madeHere(entries: readonly LogEntry[], sent: readonly Write[]): Map<LogEntry, Id> {
  const isNew = ({ path, data }: Write) =>
    path === apiEndpoints.CREATE_LOG_ENDPOINT && data.log_id === undefined;
  const left = new Set(sent.filter(isNew).map(({ data }) => data as CreateLogRequest));
  const numbers = new Map<LogEntry, Id>();
  for (const isMade of [hasNumberAndDate, hasNumber]) {
    for (const request of left) {
      const made = entries.find((entry) => !numbers.has(entry) && isMade(request, entry));
      if (!made) continue;
      left.delete(request);
      numbers.set(made, request.cache_log_id);
    }
  }
  return numbers;
}

/**
 * Takes logs of the service into the journal, each in the place of the one that it is. Gives those that are new here.
 * One that was made here may come before its own answer: until then it goes by the phone's number, under which all that
 * waits for it finds it.
 */
export function mergeLogs(records: CachedRecords, days: LogDay[], sent: readonly Write[]): LogEntry[] {
  const entries = days.flatMap((day) => day.entries ?? []);
  const arrived = entries.filter(({ log_id }) => !records.logs.find(log_id));
  // Should two phones ever give the same number in the same second, the later log is this one's.
  const numbers = madeHere(
    [...arrived].sort((a, b) => b.log_id - a.log_id),
    sent,
  );
  for (const entry of entries) {
    const log_id = numbers.get(entry);
    records.logs.put(log_id === undefined ? entry : { ...entry, log_id, isOnService: true });
  }
  return arrived.filter((entry) => !numbers.has(entry));
}

function mergeGoals(records: CachedRecords, fresh: GoalsRecord | undefined): void {
  if (!fresh?.goals && !fresh?.custom_var?.length) return;
  const cached = records.get(apiEndpoints.GET_GOALS);
  records.set(apiEndpoints.GET_GOALS, {
    ...cached,
    goals: { ...cached?.goals, ...fresh.goals },
    custom_var: fresh.custom_var?.length ? fresh.custom_var : (cached?.custom_var ?? []),
  });
}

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
  for (const plan of merged) mergePlanInfo(records, plan.id, answer[planPageKey(plan.id)]);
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

const noInfo: CarePlanInfo = {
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

const infoLists = [
  'activity',
  'fluids',
  'nutrition',
  'therapy',
  'trackers',
  'stack_meta',
  'all_interactions',
  'overall_effects',
] as const;

function mergePlanInfo(records: CachedRecords, planId: Id, answer: CarePlanInfo | undefined): void {
  const key = planPageKey(planId);
  const cached = records.get(key);
  // Nothing may be said by an empty list.
  const fresh = Array.isArray(answer) ? undefined : answer;
  if (cached && !fresh) return;
  const said = infoLists.filter((list) => fresh?.[list]?.length).map((list) => [list, fresh![list]]);
  const info: CarePlanInfo = { ...noInfo, ...cached, ...Object.fromEntries(said) };
  if (fresh?.trackers_reminders) info.trackers_reminders = fresh.trackers_reminders;
  if (fresh?.is_owner) {
    info.is_owner = fresh.is_owner;
    info.total_reminders = fresh.total_reminders ?? 0;
  }
  records.set(key, info);
}

/** The lists of a plan's page and the same lists of the plan as the check-in reads it. */
const samePlanLists = [
  ['activity', 'activities'],
  ['therapy', 'therapies'],
  ['nutrition', 'nutritions'],
  ['fluids', 'fluids'],
  ['trackers', 'trackers'],
] as const;

/**
 * An empty list of a plan's page may mean that nothing changed, so it clears nothing. The plan itself always comes
 * whole: what it no longer holds was deleted elsewhere.
 */
function dropMissingItems(records: CachedRecords, plan: CarePlan): void {
  const key = planPageKey(plan.id);
  const info = records.get(key);
  if (!info) return;
  const kept = samePlanLists.flatMap(([own, whole]) => {
    const rows: Row[] | undefined = info[own];
    const present = plan[whole];
    return rows && present ? [[own, rows.filter((row) => present.some(({ id }) => id === row.id))]] : [];
  });
  records.set(key, { ...info, ...Object.fromEntries(kept) });
}

/** An empty list of goals may mean the same. Each belongs to a measurement of its plan, and goes with it. */
function dropMissingGoals(records: CachedRecords, { id, custom_fields: measurements }: CarePlan): void {
  const isGone = (goal: GoalRow) =>
    sameId(goal.stack_id, id) && !measurements!.some((one) => sameId(one.id, goal.id));
  const goals = records.get(apiEndpoints.GET_GOALS);
  const rows = (goals?.custom_var ?? []).flat();
  if (!measurements || !rows.some(isGone)) return;
  const left = rows.filter((row) => !isGone(row));
  records.set(apiEndpoints.GET_GOALS, { ...goals!, custom_var: byPlan(left) });
}

function mergeSymptoms(records: CachedRecords, fresh: UserSymptom[]): void {
  if (fresh.length === 0) return;
  const isSameRow = (cached: Row, symptom: Row) =>
    byOwnId('users_med_symptoms_id')(cached, symptom) ||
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
    const own = fresh.filter((symptom) => symptom.stack_id === plan.id);
    if (own.length === 0) return plan;
    const known = plan.user_symptoms ?? [];
    const added = own.filter((symptom) => !known.some((cached) => isSameRow(cached, symptom)));
    const kept = known.map((cached) => own.find((symptom) => isSameRow(cached, symptom)) ?? cached);
    return { ...plan, user_symptoms: [...kept, ...added] };
  });
  records.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { ...forLogging, stacks });
}

/** Both lists come whole, also empty: who was removed is gone from here, too. */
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

/** Days that say nothing replace none. */
function mergeCorrelations(records: CachedRecords, fresh: CorrelationRecord[]): void {
  const known = records.get(apiEndpoints.GET_CORRELATION);
  const telling = known?.length ? fresh.filter((day) => day.data?.length > 0) : fresh;
  if (telling.length === 0) return;
  records.set(apiEndpoints.GET_CORRELATION, mergeBy(known, telling, byField('date_time')));
}

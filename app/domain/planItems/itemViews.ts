import { apiEndpoints } from '@/config/apiEndpoints';
import { planPageKey } from '../records/storedRecords';
import { changeRecord, mapChanged, type CachedRecords, type ReadonlyRecords } from '../records/cachedRecords';
import type {
  CarePlanSummary,
  GoalRow,
  GoalsRecord,
  Id,
  PlanMeta,
  RemindersPayload,
} from '../records/records';
import { sameId } from '../basics/same';
import { trackerOfKind, type TrackerKind } from '../catalogues/trackers';
import { formOf, type ItemOf, type ItemRow } from './itemForms';

/** How a cached list holds items: as its plan does, with fields for reminders, or as goals. */
type View = 'plan' | 'reminders' | 'goals';
/** Returns a list with its changes, or the same list if nothing changes. Without `planId`, it has items of all plans. */
type UpdateRows = (rows: ItemRow[], view: View, planId: Id | undefined) => any[];

/** Returns the rows that don't match, or the same list if none matches. */
const removeMatches = (rows: ItemRow[], isMatch: (row: ItemRow) => boolean): ItemRow[] =>
  rows.some(isMatch) ? rows.filter((row) => !isMatch(row)) : rows;

/** Returns the holder with one of its lists updated, or the holder itself if nothing changes. */
function withUpdatedList<T extends object>(
  holder: T,
  list: keyof T,
  update: (rows: ItemRow[]) => ItemRow[],
): T {
  const before: any = holder[list] ?? [];
  const after = update(before);
  return after === before ? holder : { ...holder, [list]: after };
}

const noReminders: RemindersPayload = { plan_reminders: [], stack_reminders: [], supp_reminders: [] };

/** Updates all cached lists that can have items of the kind, in all plans. */
function updateLists(records: CachedRecords, kind: TrackerKind, update: UpdateRows): void {
  const { hasGoals, ownList, reminderList } = formOf(kind);
  updatePlans(records, kind, update);
  updatePlanPages(records, kind, update);
  if (reminderList) updateReminders(records, reminderList, (rows) => update(rows, 'reminders', undefined));
  if (ownList) changeRecord(records, ownList, (rows) => update(rows, 'plan', undefined), []);
  if (hasGoals) updateGoals(records, update);
}

/** Updates the record with the items of all plans, which the check-in reads. */
function updatePlans(records: CachedRecords, kind: TrackerKind, update: UpdateRows): void {
  const { inPlan } = trackerOfKind(kind);
  if (!inPlan) return;
  changeRecord(records, apiEndpoints.GET_CREATE_LOG_ENDPOINT, (value) => {
    if (!value.stacks) return value;
    const stacks = mapChanged(value.stacks, (plan) =>
      withUpdatedList(plan, inPlan, (rows) => update(rows, 'plan', plan.id)),
    );
    return stacks === value.stacks ? value : { ...value, stacks };
  });
}

/** Returns the plans whose pages are cached. */
const findPlansWithPages = (records: ReadonlyRecords): Id[] =>
  records
    .keys(apiEndpoints.GET_STACK_ALL_INFO)
    .map((key) => Number(key.slice(apiEndpoints.GET_STACK_ALL_INFO.length)));

/** Updates the cached pages of the plans. */
function updatePlanPages(records: CachedRecords, kind: TrackerKind, update: UpdateRows): void {
  const { inPlanInfo, builtIn } = trackerOfKind(kind);
  if (!inPlanInfo && !builtIn) return;
  for (const planId of findPlansWithPages(records)) {
    const changeRows = (rows: ItemRow[]) => update(rows, 'plan', planId);
    changeRecord(records, planPageKey(planId), (info) => {
      if (inPlanInfo) return withUpdatedList(info, inPlanInfo, changeRows);
      const known = info.trackers_reminders ?? {};
      const trackers_reminders = withUpdatedList(known, builtIn!, changeRows);
      return trackers_reminders === known ? info : { ...info, trackers_reminders };
    });
  }
}

/** Updates one of the lists in the record with all reminders. */
function updateReminders(
  records: CachedRecords,
  list: keyof RemindersPayload,
  update: (rows: ItemRow[]) => ItemRow[],
): void {
  const changeList = (payload: RemindersPayload) => withUpdatedList(payload, list, update);
  changeRecord(records, apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, changeList, noReminders);
}

/** Updates the measurements in the list of goals, which has a group for each plan. */
function updateGoals(records: CachedRecords, update: UpdateRows): void {
  const updateRecord = (goals: GoalsRecord): GoalsRecord => {
    const before = (goals.custom_var ?? []).flat();
    const after = update(before, 'goals', undefined);
    return after === before ? goals : { ...goals, custom_var: groupByPlan(after) };
  };
  // There may be a measurement before the user has set any goal.
  changeRecord(records, apiEndpoints.GET_GOALS, updateRecord, {});
}

/** Splits the rows into a list for each plan. */
export function groupByPlan<Row extends { stack_id?: unknown }>(rows: readonly Row[]): Row[][] {
  const plans = new Map<string, Row[]>();
  for (const row of rows) plans.set(String(row.stack_id), [...(plans.get(String(row.stack_id)) ?? []), row]);
  return [...plans.values()];
}

/** Returns a function that is true for the item's rows in every view. */
function createItemFilter(kind: TrackerKind, id: unknown): (row: ItemRow) => boolean {
  const { id: field, reminderList } = formOf(kind);
  const { itemType } = trackerOfKind(kind);
  // `plan_reminders` has items of several kinds, whose ids may be the same.
  const isKind = (row: ItemRow) =>
    reminderList !== 'plan_reminders' || Number(row.type ?? itemType) === itemType;
  return (row) => sameId(row[field] ?? row.id, id) && isKind(row);
}

/** Finds an item by its id, in all plans. */
export const findItem = <Kind extends TrackerKind>(
  records: ReadonlyRecords,
  kind: Kind,
  id: unknown,
): ItemOf<Kind> | undefined => findItemWhere(records, kind, createItemFilter(kind, id));

/**
 * Returns the cached lists with items of the kind. Without a plan's id, a list has the items of all plans.
 */
function findItemLists(
  records: ReadonlyRecords,
  kind: TrackerKind,
): [rows: ItemRow[], planId: Id | undefined][] {
  const { inPlan, inPlanInfo, builtIn } = trackerOfKind(kind);
  const { stacks = [] } = records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT) ?? {};
  const inPlans = inPlan ? stacks.map((plan) => [plan[inPlan], plan.id]) : [];
  const pages = inPlanInfo || builtIn ? findPlansWithPages(records) : [];
  const inPages = pages.map((planId) => {
    const info = records.get(planPageKey(planId));
    const rows = inPlanInfo ? info?.[inPlanInfo] : info?.trackers_reminders?.[builtIn!];
    return [rows, planId];
  });
  const { ownList } = formOf(kind);
  const inOwnList = ownList ? [[records.get(ownList)]] : [];
  return [...inPlans, ...inPages, ...inOwnList].map(([rows, planId]) => [
    (rows ?? []) as ItemRow[],
    planId as Id | undefined,
  ]);
}

/** Finds the first matching item of the kind, in all plans. */
export function findItemWhere<Kind extends TrackerKind>(
  records: ReadonlyRecords,
  kind: Kind,
  isMatch: (item: ItemOf<Kind>) => boolean,
): ItemOf<Kind> | undefined {
  for (const [rows] of findItemLists(records, kind)) {
    const found = (rows as ItemOf<Kind>[]).find(isMatch);
    if (found) return found;
  }
  return undefined;
}

/** Returns all matching items of the kind in all plans, each only once. */
export function findItemsWhere(
  records: ReadonlyRecords,
  kind: TrackerKind,
  isMatch: (item: ItemRow) => boolean,
): ItemRow[] {
  const found = new Map<string, ItemRow>();
  for (const [rows] of findItemLists(records, kind))
    for (const row of rows.filter(isMatch)) {
      const id = String(row[formOf(kind).id] ?? row.id);
      if (!found.has(id)) found.set(id, row);
    }
  return [...found.values()];
}

/**
 * Returns all items of the kind in the plan, also archived ones. `listedItems` returns them as lists
 * show them.
 */
export const itemsOf = <Kind extends TrackerKind>(
  records: ReadonlyRecords,
  kind: Kind,
  planId: unknown,
): ItemOf<Kind>[] =>
  (findItemLists(records, kind).findLast(([, owner]) => sameId(owner, planId))?.[0] ?? []) as ItemOf<Kind>[];

/** Finds the plan in the list of plans, even if it is deleted. */
export const findPlan = (records: ReadonlyRecords, planId: unknown): CarePlanSummary | undefined =>
  records.get(apiEndpoints.GET_PLAN_LIST_STACK)?.find((plan) => sameId(plan.id, planId));

const planMetaOf = (records: ReadonlyRecords, planId: unknown): PlanMeta =>
  records.get(planPageKey(planId))?.stack_meta?.[0] ?? {};

/** Returns the id of the user to whom the plan belongs; undefined if the plan's page isn't cached. */
export const ownerOf = (records: ReadonlyRecords, planId: unknown): Id | undefined =>
  planMetaOf(records, planId).user_id;

/** Returns the item as the plan's own lists have it. */
function toPlanRow(records: CachedRecords, kind: TrackerKind, item: ItemRow): ItemRow {
  if (!formOf(kind).hasPlanName) return item;
  const owner = ownerOf(records, item.stack_id);
  const stack_name = findPlan(records, item.stack_id)?.name ?? '';
  return owner === undefined ? { stack_name, ...item } : { user_id: owner, stack_name, ...item };
}

/** Returns the item as the list of reminders has it. */
function toReminderRow(records: CachedRecords, kind: TrackerKind, item: ItemRow): ItemRow {
  const { tracker_plan_frequency: _, ...rest } = item;
  const plan = findPlan(records, item.stack_id);
  return {
    last_taken: '',
    ...rest,
    tracker_frequency: item[formOf(kind).times],
    stack_name: plan?.name ?? '',
    // 0 means on, 1 means off.
    send_reminders: Number(planMetaOf(records, item.stack_id).send_reminders ?? plan?.send_reminders ?? 0)
      ? 1
      : 0,
  };
}

/** Returns the measurement as the list of goals has it. */
export function toGoalRow(item: ItemRow): Partial<GoalRow> {
  const { id, name, stack_id, unit, icon_unicode, is_active, last_updated, goal_value } = item;
  return {
    id,
    name,
    stack_id,
    unit,
    icon_unicode,
    is_active,
    updated: last_updated,
    metric_value: goal_value || '',
  };
}

/** Returns the item as lists of this view have it. */
function toViewRow(
  records: CachedRecords,
  kind: TrackerKind,
  item: ItemRow,
  view: View,
): ItemRow | Partial<GoalRow> {
  if (view === 'plan') return toPlanRow(records, kind, item);
  return view === 'goals' ? toGoalRow(item) : toReminderRow(records, kind, item);
}

/**
 * Puts the item into each cached list of its plan, where the item with `formerId` was, and removes it from
 * all other plans. Without `formerId`, it replaces the item with its own id.
 */
export function putItemInViews(
  records: CachedRecords,
  kind: TrackerKind,
  item: ItemRow,
  formerId?: unknown,
): void {
  const id = item[formOf(kind).id];
  const hasFormerId = createItemFilter(kind, formerId ?? id);
  const hasNewId = createItemFilter(kind, id);
  const isSameItem = (row: ItemRow) => hasFormerId(row) || hasNewId(row);
  updateLists(records, kind, (rows, view, planId) => {
    if (planId !== undefined && !sameId(planId, item.stack_id)) return removeMatches(rows, isSameItem);
    const place = rows.findIndex(isSameItem);
    const known = rows[place];
    const row = { ...known, ...toViewRow(records, kind, item, view) };
    if (known?.last_taken) row.last_taken = known.last_taken;
    const others = rows.filter((other) => !isSameItem(other));
    return place < 0 ? [row, ...others] : [...others.slice(0, place), row, ...others.slice(place)];
  });
}

/** Removes the item from all cached lists. */
export function removeItemFromViews(records: CachedRecords, kind: TrackerKind, id: unknown): void {
  const item = findItem(records, kind, id);
  updateLists(records, kind, (rows) => removeMatches(rows, createItemFilter(kind, id)));
  const { removeRelated, id: field } = formOf(kind);
  // Its reminders may be cached though the item isn't.
  removeRelated?.(records, item ?? { [field]: id });
}

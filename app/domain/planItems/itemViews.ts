import { apiEndpoints } from '@/config/apiEndpoints';
import { planPageKey } from '../records/storedRecords';
import { change, mapChanged, type CachedRecords, type ReadRecords } from '../records/cachedRecords';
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

/** How a cached list shows items: as the plan holds them, as reminders, or as goals. */
type View = 'plan' | 'reminders' | 'goals';
type NextRows = (rows: ItemRow[], view: View, planId: Id | undefined) => any[];

const without = (rows: ItemRow[], isIt: (row: ItemRow) => boolean): ItemRow[] =>
  rows.some(isIt) ? rows.filter((row) => !isIt(row)) : rows;

/** The holder with its list as `next` leaves it; the holder itself when nothing changed. */
function withList<T extends object>(holder: T, list: keyof T, next: (rows: ItemRow[]) => ItemRow[]): T {
  const before: any = holder[list] ?? [];
  const after = next(before);
  return after === before ? holder : { ...holder, [list]: after };
}

const noReminders: RemindersPayload = { plan_reminders: [], stack_reminders: [], supp_reminders: [] };

/** Every cached list that can hold items of the kind, of all plans. */
function changeLists(records: CachedRecords, kind: TrackerKind, next: NextRows): void {
  const { hasGoals, ownList, reminders } = formOf(kind);
  changePlans(records, kind, next);
  changePlanPages(records, kind, next);
  if (reminders) changeReminders(records, reminders, (rows) => next(rows, 'reminders', undefined));
  if (ownList) change(records, ownList, (rows) => next(rows, 'plan', undefined), []);
  if (hasGoals) changeGoals(records, next);
}

/** The plans as the check-in reads them. */
function changePlans(records: CachedRecords, kind: TrackerKind, next: NextRows): void {
  const { inPlan } = trackerOfKind(kind);
  if (!inPlan) return;
  change(records, apiEndpoints.GET_CREATE_LOG_ENDPOINT, (value) => {
    if (!value.stacks) return value;
    const stacks = mapChanged(value.stacks, (plan) =>
      withList(plan, inPlan, (rows) => next(rows, 'plan', plan.id)),
    );
    return stacks === value.stacks ? value : { ...value, stacks };
  });
}

/** The plans whose own pages are here. */
const plansWithPages = (records: ReadRecords): Id[] =>
  records
    .keys(apiEndpoints.GET_STACK_ALL_INFO)
    .map((key) => Number(key.slice(apiEndpoints.GET_STACK_ALL_INFO.length)));

/** The plans' own pages. */
function changePlanPages(records: CachedRecords, kind: TrackerKind, next: NextRows): void {
  const { inPlanInfo, builtIn } = trackerOfKind(kind);
  if (!inPlanInfo && !builtIn) return;
  for (const planId of plansWithPages(records)) {
    const changeRows = (rows: ItemRow[]) => next(rows, 'plan', planId);
    change(records, planPageKey(planId), (info) => {
      if (inPlanInfo) return withList(info, inPlanInfo, changeRows);
      const known = info.trackers_reminders ?? {};
      const trackers_reminders = withList(known, builtIn!, changeRows);
      return trackers_reminders === known ? info : { ...info, trackers_reminders };
    });
  }
}

function changeReminders(
  records: CachedRecords,
  list: keyof RemindersPayload,
  next: (rows: ItemRow[]) => ItemRow[],
): void {
  const changeList = (payload: RemindersPayload) => withList(payload, list, next);
  change(records, apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, changeList, noReminders);
}

/** The goals of measurements stand in a list for each plan. */
function changeGoals(records: CachedRecords, next: NextRows): void {
  const nextGoals = (goals: GoalsRecord): GoalsRecord => {
    const before = (goals.custom_var ?? []).flat();
    const after = next(before, 'goals', undefined);
    return after === before ? goals : { ...goals, custom_var: byPlan(after) };
  };
  // The first measurement may come before the first goal.
  change(records, apiEndpoints.GET_GOALS, nextGoals, {});
}

export function byPlan<Row extends { stack_id?: unknown }>(rows: readonly Row[]): Row[][] {
  const plans = new Map<string, Row[]>();
  for (const row of rows) plans.set(String(row.stack_id), [...(plans.get(String(row.stack_id)) ?? []), row]);
  return [...plans.values()];
}

/** Whether a cached row, of whatever view, is the item. */
function isItem(kind: TrackerKind, id: unknown): (row: ItemRow) => boolean {
  const { id: field, reminders } = formOf(kind);
  const { itemType } = trackerOfKind(kind);
  // The reminders of all kinds share one list, where a number may stand twice.
  const isKind = (row: ItemRow) =>
    reminders !== 'plan_reminders' || Number(row.type ?? itemType) === itemType;
  return (row) => sameId(row[field] ?? row.id, id) && isKind(row);
}

/** The item as its plan holds it. */
export const findItem = <Kind extends TrackerKind>(
  records: ReadRecords,
  kind: Kind,
  id: unknown,
): ItemOf<Kind> | undefined => findWhere(records, kind, isItem(kind, id));

/** The lists of the kind's items as plans hold them, each with its plan; one list may hold those of all plans. */
function listsOf(records: ReadRecords, kind: TrackerKind): [rows: ItemRow[], planId: Id | undefined][] {
  const { inPlan, inPlanInfo, builtIn } = trackerOfKind(kind);
  const { stacks = [] } = records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT) ?? {};
  const inPlans = inPlan ? stacks.map((plan) => [plan[inPlan], plan.id]) : [];
  const pages = inPlanInfo || builtIn ? plansWithPages(records) : [];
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

/** The first item of the kind that is the one meant. */
export function findWhere<Kind extends TrackerKind>(
  records: ReadRecords,
  kind: Kind,
  isIt: (item: ItemOf<Kind>) => boolean,
): ItemOf<Kind> | undefined {
  for (const [rows] of listsOf(records, kind)) {
    const found = (rows as ItemOf<Kind>[]).find(isIt);
    if (found) return found;
  }
  return undefined;
}

/** All items of the kind that are, each once. */
export function allWhere(
  records: ReadRecords,
  kind: TrackerKind,
  isIt: (item: ItemRow) => boolean,
): ItemRow[] {
  const found = new Map<string, ItemRow>();
  for (const [rows] of listsOf(records, kind))
    for (const row of rows.filter(isIt)) {
      const id = String(row[formOf(kind).id] ?? row.id);
      if (!found.has(id)) found.set(id, row);
    }
  return [...found.values()];
}

/** The plan's items of a kind. */
export const itemsOf = <Kind extends TrackerKind>(
  records: ReadRecords,
  kind: Kind,
  planId: unknown,
): ItemOf<Kind>[] =>
  (listsOf(records, kind).findLast(([, owner]) => sameId(owner, planId))?.[0] ?? []) as ItemOf<Kind>[];

/** The plan in the plan list. */
export const planOf = (records: ReadRecords, planId: unknown): CarePlanSummary | undefined =>
  records.get(apiEndpoints.GET_PLAN_LIST_STACK)?.find((plan) => sameId(plan.id, planId));

const metaOf = (records: ReadRecords, planId: unknown): PlanMeta =>
  records.get(planPageKey(planId))?.stack_meta?.[0] ?? {};

/** Whose the plan is. */
export const ownerOf = (records: ReadRecords, planId: unknown): Id | undefined =>
  metaOf(records, planId).user_id;

function planRow(records: CachedRecords, kind: TrackerKind, item: ItemRow): ItemRow {
  if (!formOf(kind).namesPlan) return item;
  const owner = ownerOf(records, item.stack_id);
  const stack_name = planOf(records, item.stack_id)?.name ?? '';
  return owner === undefined ? { stack_name, ...item } : { user_id: owner, stack_name, ...item };
}

function reminderRow(records: CachedRecords, kind: TrackerKind, item: ItemRow): ItemRow {
  const { tracker_plan_frequency: _, ...rest } = item;
  const plan = planOf(records, item.stack_id);
  return {
    last_taken: '',
    ...rest,
    tracker_frequency: item[formOf(kind).times],
    stack_name: plan?.name ?? '',
    // 0 on, 1 off
    send_reminders: Number(metaOf(records, item.stack_id).send_reminders ?? plan?.send_reminders ?? 0)
      ? 1
      : 0,
  };
}

/** A measurement as the goals list it. */
export function goalRow(item: ItemRow): Partial<GoalRow> {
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

function rowFor(
  records: CachedRecords,
  kind: TrackerKind,
  item: ItemRow,
  view: View,
): ItemRow | Partial<GoalRow> {
  if (view === 'plan') return planRow(records, kind, item);
  return view === 'goals' ? goalRow(item) : reminderRow(records, kind, item);
}

/**
 * Shows the item once in each cached view of its plan, in place of the one that had the id `formerId`, and in no
 * other plan.
 */
export function showItem(records: CachedRecords, kind: TrackerKind, item: ItemRow, formerId?: unknown): void {
  const id = item[formOf(kind).id];
  const isFormer = isItem(kind, formerId ?? id);
  const isNow = isItem(kind, id);
  const isIt = (row: ItemRow) => isFormer(row) || isNow(row);
  changeLists(records, kind, (rows, view, planId) => {
    if (planId !== undefined && !sameId(planId, item.stack_id)) return without(rows, isIt);
    const place = rows.findIndex(isIt);
    const known = rows[place];
    const row = { ...known, ...rowFor(records, kind, item, view) };
    if (known?.last_taken) row.last_taken = known.last_taken;
    const others = rows.filter((other) => !isIt(other));
    return place < 0 ? [row, ...others] : [...others.slice(0, place), row, ...others.slice(place)];
  });
}

/** Takes the item out of every cached view. */
export function hideItem(records: CachedRecords, kind: TrackerKind, id: unknown): void {
  const item = findItem(records, kind, id);
  changeLists(records, kind, (rows) => without(rows, isItem(kind, id)));
  const { forget, id: field } = formOf(kind);
  // Its reminders may be here though the item is not.
  forget?.(records, item ?? { [field]: id });
}

import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId } from '../basics/same';
import { nameKey } from '../catalogues/displayName';
import { trackers, type TrackerKind } from '../catalogues/trackers';
import { logKindOf } from '../logKinds';
import { stepAccessOf, stepKinds } from '../logKinds/stepAccess';
import { isEmptyLog } from '../logs/logIndex';
import { logFromRequest } from '../logs/logs';
import { findMedication } from '../logs/findMedication';
import { formOf, type ItemRow } from '../planItems/itemForms';
import { itemsOf, findPlan } from '../planItems/itemViews';
import { recordName } from '../planItems/listedItems';
import type { ReadonlyRecords } from '../records/cachedRecords';
import { createSamePersonCheck } from '../plans/persons';
import { isReadingId } from '../records/localIds';
import type {
  AdherenceItem,
  CreateLogRequest,
  Id,
  LogEntry,
  PlanMedication,
  PlanOfSomebody,
} from '../records/records';
import type { Write } from '../records/writes';
import { replacePlanIdIn } from './replacePlanId';

type Row = Record<string, any>;

/** An item and the plan that it belongs to. */
export interface ItemInPlan {
  kind: TrackerKind;
  planId: Id;
  row: ItemRow;
}

/** The two parts of a log whose plan is deleted. */
export interface SplitLog {
  /**
   * Entries of items that are in another plan now. They move to that plan; if the items are in several
   * plans, all of the entries move to one of them.
   */
  kept: LogEntry;
  /** All other entries. */
  deleted?: LogEntry;
}

/** Kinds whose items can move to another plan. */
const movingKinds = trackers
  .map(({ kind }) => kind)
  .filter((kind) => logKindOf(kind).fromItem && !formOf(kind).hasFixedPlan);

const plansIn = (records: ReadonlyRecords) => records.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];

/** Finds the plan's items that could be moved to another plan. */
export const findMovableItems = (records: ReadonlyRecords, planId: Id): ItemInPlan[] =>
  movingKinds.flatMap((kind) =>
    itemsOf(records, kind, planId).map((row): ItemInPlan => ({ kind, planId, row })),
  );

/** Finds the movable items of all plans. */
const findItemsOfAllPlans = (records: ReadonlyRecords): ItemInPlan[] =>
  plansIn(records).flatMap(({ id }) => findMovableItems(records, id));

/**
 * Returns a function that finds the current plan of an entry's item: by its reminder time, else by name in
 * the log's plan, else by name in other plans for the same person.
 */
function createPlanFinder(
  items: readonly ItemInPlan[],
  others_plans: readonly PlanOfSomebody[] | undefined,
): (kind: TrackerKind, entry: Row, log: LogEntry) => unknown {
  const byTime = new Map<string, Id>();
  const byName = new Map<string, Id[]>();
  for (const { kind, planId, row } of items) {
    const key = `${kind} ${nameKey(recordName(row))}`;
    byName.set(key, [...(byName.get(key) ?? []), planId]);
    for (const { id } of (row[formOf(kind).times] ?? []) as Row[])
      if (id) byTime.set(`${kind} ${id}`, planId);
  }
  const medications = items
    .filter(({ kind }) => kind === 'medication')
    .map(({ planId, row }) => ({ ...row, stack_id: planId }) as PlanMedication);
  const medicines = { medications, others_plans };
  const isOfOnePerson = createSamePersonCheck(others_plans);

  return (kind, entry, { stack_id }) => {
    const { reminder, name } = logKindOf(kind);
    const planOfTime = byTime.get(`${kind} ${entry[String(reminder)]}`);
    if (planOfTime !== undefined) return planOfTime;
    if (kind === 'medication') return findMedication(entry as AdherenceItem, stack_id, medicines)?.stack_id;
    const plans = byName.get(`${kind} ${nameKey(name(entry))}`) ?? [];
    return (
      plans.find((planId) => sameId(planId, stack_id)) ??
      plans.find((planId) => isOfOnePerson(planId, stack_id))
    );
  };
}

/**
 * Returns a function that splits the log of a deleted plan. Entries stay with their items: if the user moves
 * a medication to another plan and deletes the first one, its doses are kept. `items` are those of all plans,
 * including the deleted one, and `others_plans` the plans for other people. The function returns undefined if
 * no entry is kept.
 */
export function createLogSplitter(
  items: readonly ItemInPlan[],
  others_plans: readonly PlanOfSomebody[] | undefined,
): (log: LogEntry) => SplitLog | undefined {
  const findPlan = createPlanFinder(items, others_plans);
  return (log) => {
    // Each plan has its own log of a reading.
    if (isReadingId(log.cache_log_id)) return undefined;
    const moved = new Map<Row, unknown>();
    const entriesByKind = stepKinds.map((kind) => {
      const entries: Row[] = stepAccessOf(kind).read(log);
      for (const entry of movingKinds.includes(kind) ? entries : []) {
        const planId = findPlan(kind, entry, log);
        if (planId !== undefined && !sameId(planId, log.stack_id)) moved.set(entry, planId);
      }
      return { kind, entries };
    });
    if (moved.size === 0) return undefined;
    const withEntries = (isIncluded: (entry: Row) => boolean): LogEntry =>
      entriesByKind.reduce(
        (left, { kind, entries }) => stepAccessOf(kind).write(left, entries.filter(isIncluded)),
        log,
      );
    const rest = withEntries((entry) => !moved.has(entry));
    const [planId] = moved.values();
    return {
      kept: replacePlanIdIn(
        withEntries((entry) => moved.has(entry)),
        log.stack_id,
        planId as Id,
      ),
      ...(!isEmptyLog(rest) && { deleted: rest }),
    };
  };
}

/**
 * True if a waiting log holds entries of items that are in another plan now. `plans` are those that the phone
 * had before the deletion.
 */
export const hasMovedItems = (
  records: ReadonlyRecords,
  { path, data }: Write,
  plans: readonly PlanOfSomebody[] = plansIn(records),
): boolean =>
  path === apiEndpoints.CREATE_LOG_ENDPOINT &&
  createLogSplitter(findItemsOfAllPlans(records), plans)(logFromRequest(data as CreateLogRequest)) !==
    undefined;

/**
 * Returns a function that finds what the phone keeps of a log after its plan was deleted, until the service
 * confirms it. If the deletion is applied again, the records lack the plan already: then `deleted` describes
 * the plan and `formerItems` its items.
 */
export function createKeptLogFinder(
  records: ReadonlyRecords,
  deleted: PlanOfSomebody,
  formerItems: readonly ItemInPlan[] = [],
): (log: LogEntry) => LogEntry | undefined {
  const items = findItemsOfAllPlans(records);
  const isInRecords = ({ kind, row }: ItemInPlan) => {
    const { id } = formOf(kind);
    return items.some((item) => item.kind === kind && sameId(item.row[id], row[id]));
  };
  // The service may have replaced the plan's id since.
  const missing = formerItems
    .filter((item) => !isInRecords(item))
    .map((item) => ({ ...item, planId: deleted.id }));
  const splitLog = createLogSplitter([...items, ...missing], [...plansIn(records), deleted]);
  return (log) => {
    const kept = splitLog(log)?.kept;
    if (!kept) return undefined;
    return { ...kept, name: findPlan(records, kept.stack_id)?.name ?? log.name, formerPlan: log.stack_id };
  };
}

import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId } from '../basics/same';
import { nameKey } from '../catalogues/displayName';
import { trackers, type TrackerKind } from '../catalogues/trackers';
import { logKindOf } from '../logKinds';
import { inLogOf, stepKinds } from '../logKinds/inLog';
import { holdsNothing } from '../logs/logIndex';
import { logFromRequest } from '../logs/logs';
import { medicationOf } from '../logs/medicationOf';
import { formOf, type ItemRow } from '../planItems/itemForms';
import { itemsOf, planOf } from '../planItems/itemViews';
import { recordName } from '../planItems/listedItems';
import type { ReadRecords } from '../records/cachedRecords';
import { arePlansOfOnePerson } from '../plans/persons';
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
import { renamePlan } from './localPlanId';

type Row = Record<string, any>;

/** An item, and the plan that has it. */
export interface PlacedItem {
  kind: TrackerKind;
  planId: Id;
  row: ItemRow;
}

/** What becomes of a log when its plan is deleted. */
export interface PartedLog {
  /** What was logged of items that another plan has by now, in that plan. */
  stays: LogEntry;
  /** All else, if there is anything. */
  goes?: LogEntry;
}

/** The kinds whose items move from plan to plan. */
const movingKinds = trackers
  .map(({ kind }) => kind)
  .filter((kind) => logKindOf(kind).ofItem && !formOf(kind).isOfOnePlan);

const plansIn = (records: ReadRecords) => records.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];

/** What the plan has that could move to another one. */
export const placedIn = (records: ReadRecords, planId: Id): PlacedItem[] =>
  movingKinds.flatMap((kind) =>
    itemsOf(records, kind, planId).map((row): PlacedItem => ({ kind, planId, row })),
  );

/** The items of all plans that the phone knows. */
const placedItems = (records: ReadRecords): PlacedItem[] =>
  plansIn(records).flatMap(({ id }) => placedIn(records, id));

/**
 * Finds the plan that has the item of an entry now. Where that in which it was logged has one of its name, it is this, else
 * one for the same person.
 */
function planFinder(
  items: readonly PlacedItem[],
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
  const isOfOnePerson = arePlansOfOnePerson(others_plans);

  return (kind, entry, { stack_id }) => {
    const { reminder, name } = logKindOf(kind);
    const ticked = byTime.get(`${kind} ${entry[String(reminder)]}`);
    if (ticked !== undefined) return ticked;
    if (kind === 'medication') return medicationOf(entry as AdherenceItem, stack_id, medicines)?.stack_id;
    const plans = byName.get(`${kind} ${nameKey(name(entry))}`) ?? [];
    return (
      plans.find((planId) => sameId(planId, stack_id)) ??
      plans.find((planId) => isOfOnePerson(planId, stack_id))
    );
  };
}

/**
 * Who moves a medication to another plan and deletes the first one has taken it all the same: what was logged of an item
 * stays with the item. `items` are those of all plans, that of the log included, and `others_plans` those for somebody else,
 * deleted or not. Gives nothing for a log that goes whole.
 */
export function partingOf(
  items: readonly PlacedItem[],
  others_plans: readonly PlanOfSomebody[] | undefined,
): (log: LogEntry) => PartedLog | undefined {
  const planNow = planFinder(items, others_plans);
  return (log) => {
    // Each plan has its own log of what a health source has told.
    if (isReadingId(log.cache_log_id)) return undefined;
    const moved = new Map<Row, unknown>();
    const held = stepKinds.map((kind) => {
      const entries: Row[] = inLogOf(kind).read(log);
      for (const entry of movingKinds.includes(kind) ? entries : []) {
        const planId = planNow(kind, entry, log);
        if (planId !== undefined && !sameId(planId, log.stack_id)) moved.set(entry, planId);
      }
      return { kind, entries };
    });
    if (moved.size === 0) return undefined;
    const withOnly = (isMeant: (entry: Row) => boolean): LogEntry =>
      held.reduce((left, { kind, entries }) => inLogOf(kind).write(left, entries.filter(isMeant)), log);
    const goes = withOnly((entry) => !moved.has(entry));
    const [planId] = moved.values();
    return {
      stays: renamePlan(
        withOnly((entry) => moved.has(entry)),
        log.stack_id,
        planId as Id,
      ),
      ...(!holdsNothing(goes) && { goes }),
    };
  };
}

/**
 * Whether a log that waits to be sent tells of something that another plan has by now. `plans` are those that the phone had
 * when its own was still there.
 */
export const tellsOfMoved = (
  records: ReadRecords,
  { path, data }: Write,
  plans: readonly PlanOfSomebody[] = plansIn(records),
): boolean =>
  path === apiEndpoints.CREATE_LOG_ENDPOINT &&
  partingOf(placedItems(records), plans)(logFromRequest(data as CreateLogRequest)) !== undefined;

/**
 * What stays on the phone of a log whose plan is deleted here, until the service has told what does. When the deletion is shown
 * again, the phone lacks the plan and its items already: `deleted` says whose it was, and `itsItems` what it had.
 */
export function stayingOn(
  records: ReadRecords,
  deleted: PlanOfSomebody,
  itsItems: readonly PlacedItem[] = [],
): (log: LogEntry) => LogEntry | undefined {
  const items = placedItems(records);
  const isKnown = ({ kind, row }: PlacedItem) => {
    const { id } = formOf(kind);
    return items.some((item) => item.kind === kind && sameId(item.row[id], row[id]));
  };
  // The plan may have got the service's number since.
  const gone = itsItems.filter((item) => !isKnown(item)).map((item) => ({ ...item, planId: deleted.id }));
  const partOf = partingOf([...items, ...gone], [...plansIn(records), deleted]);
  return (log) => {
    const stays = partOf(log)?.stays;
    if (!stays) return undefined;
    return { ...stays, name: planOf(records, stays.stack_id)?.name ?? log.name, formerPlan: log.stack_id };
  };
}

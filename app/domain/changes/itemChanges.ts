import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText, timeText } from '../basics/dates';
import { withAmounts } from '../basics/doseOfTime';
import { isLocalId } from '../records/localIds';
import type { Id, PastTime, ReminderTime } from '../records/records';
import { sameId } from '../basics/same';
import { hasSameMeaning } from '../catalogues/displayName';
import { trackerOfKind, type TrackerKind } from '../catalogues/trackers';
import { formOf, isMergedByName, toSentItem, type ItemOf, type ItemRow } from '../planItems/itemForms';
import { findItem, itemsOf, ownerOf } from '../planItems/itemViews';
import { mergeWithCurrentTimes } from '../planItems/mergeItem';
import { sortByPosition, isArchived, recordName } from '../planItems/listedItems';
import { namedResourceKey } from '../records/rows';
import { removalPaths, withSentItems } from '../records/savePaths';
import { keepPastTimes } from './keepPastTimes';
import { withTonightsDose } from './movedBeforeMidnight';
import { updateWaitingSave, dropWaitingSaves, createLocalIdSource, type SaveFilter } from './waitingSaves';
import type { Transaction } from './transaction';

const idsInViews = [
  apiEndpoints.GET_CREATE_LOG_ENDPOINT,
  apiEndpoints.GET_ALL_REMINDERS_ENDPOINT,
  apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT,
];

const createIdSource = (tx: Transaction): (() => Id) => createLocalIdSource(tx, idsInViews);

/** Returns the filter that finds the waiting saves of an item. */
const savesOfItem = (kind: TrackerKind, id: unknown): SaveFilter => ({
  paths: formOf(kind).saves,
  isMatch: (entry) => sameId(formOf(kind).idIn(entry), id),
});

/** Updates the item in its waiting save. Returns false if there is none that can still be changed. */
const updateWaitingItem = (tx: Transaction, kind: TrackerKind, id: unknown, row: ItemRow): boolean =>
  updateWaitingSave(tx, savesOfItem(kind, id), (entry) => ({
    ...entry,
    ...toSentItem(kind, row, formOf(kind).isNew(entry)),
  }));

/**
 * Returns the item with an id for each reminder time: a local one for new times, so that logs can refer
 * to them, and the service's for those that it has saved since.
 */
function withTimeIds(tx: Transaction, kind: TrackerKind, item: ItemRow, newId: () => Id): ItemRow {
  const { times } = formOf(kind);
  return {
    ...item,
    [times]: (item[times] ?? []).map((time: ItemRow) => ({
      ...time,
      id: time.id ? tx.currentId(time.id) : newId(),
    })),
  };
}

/**
 * Returns the changed item, with the fields that follow from the changes: new first and last days of a
 * medication, for example, also apply to its reminder times.
 */
function withDerivedFields(kind: TrackerKind, changes: ItemRow, now: Date, before?: ItemRow): ItemRow {
  const { hasGoals, withDerived: deriveFields } = formOf(kind);
  const row: ItemRow = { ...before, ...changes };
  // The list of goals shows since when each goal applies.
  if (hasGoals && Number(row.goal_value || 0) !== Number(before?.goal_value || 0))
    row.last_updated = timeText(now);
  return deriveFields?.(row, changes, before, dayText(now)) ?? row;
}

/**
 * Returns a new item with its defaults. `timed_on` keeps its reminder times from counting as missed earlier
 * today.
 */
function buildNewItem(tx: Transaction, kind: TrackerKind, item: ItemRow, id: Id, now: Date): ItemRow {
  const form = formOf(kind);
  const { itemType } = trackerOfKind(kind);
  const time = timeText(now);
  const made = form.defaults({ time, itemType, owner: ownerOf(tx, item.stack_id) });
  const times = (item[form.times] ?? []).map((item: ItemRow) => ({ timed_on: time, ...item }));
  return { ...made, ...item, [form.id]: id, [form.times]: times };
}

/**
 * If a plan can have each name only once, finds the item among `planItems` that has the name of the new one.
 * Saves the new reminder times in that item, beside its own or in place of its only one (`hasOneTime`), and
 * returns it. Other fields of the new item are dropped. Returns undefined if there is no such item; archived
 * ones don't count.
 */
function mergeWithSameItem(
  tx: Transaction,
  kind: TrackerKind,
  planItems: readonly ItemRow[],
  newItem: ItemRow,
  now: Date,
) {
  const { hasUniqueNames, hasOneTime, times, id } = formOf(kind);
  const isActiveWithSameName = (row: ItemRow) =>
    !isArchived(row) && hasSameMeaning(recordName(row), recordName(newItem));
  const same = hasUniqueNames && planItems.find(isActiveWithSameName);
  if (!same || !newItem[times]?.length) return same || undefined;
  const others = hasOneTime ? [] : (same[times] ?? []);
  return editItem(tx, kind, { [id]: same[id], [times]: [...others, ...newItem[times]] }, now);
}

/**
 * Adds items of one kind to one plan and returns them as cached. What a plan can have only once is merged
 * into its existing item. The items need only the fields that their screen fills in, `stack_id` included. If
 * two phones add items with the same idempotency key, the service creates them once.
 */
export function addItems<Kind extends TrackerKind>(
  tx: Transaction,
  kind: Kind,
  items: Partial<ItemOf<Kind>>[],
  now: Date,
  idempotencyKey?: string,
): ItemOf<Kind>[] {
  if (items.length === 0) return [];
  const form = formOf(kind);
  const planId = items[0].stack_id;
  const known: ItemRow[] = itemsOf(tx, kind, planId);
  if (form.isOnceInPlan && known.length > 0) {
    return [editItem(tx, kind, { ...items[0], id: known[0].id }, now)];
  }

  const same = items.map((item) => mergeWithSameItem(tx, kind, known, item, now));
  const newItems = items.filter((_, place) => !same[place]);
  const added = createItems(tx, kind, newItems, now, idempotencyKey);
  return same.map((item) => (item ?? added.shift()!) as ItemOf<Kind>);
}

/** Saves new items at the top of the plan's list, without looking for existing ones of the same name. */
function createItems<Kind extends TrackerKind>(
  tx: Transaction,
  kind: Kind,
  items: Partial<ItemOf<Kind>>[],
  now: Date,
  idempotencyKey?: string,
): ItemOf<Kind>[] {
  if (items.length === 0) return [];
  const form = formOf(kind);
  const known: ItemRow[] = itemsOf(tx, kind, items[0].stack_id);
  const newId = createIdSource(tx);
  const highest = Math.max(
    -1,
    ...known.filter((item) => Number(item.archive ?? 0) !== 1).map((item) => Number(item.item_pos) || 0),
  );
  const rows = items.map((item, place) =>
    withTimeIds(
      tx,
      kind,
      buildNewItem(
        tx,
        kind,
        { ...withDerivedFields(kind, item, now), item_pos: highest + 1 + place },
        newId(),
        now,
      ),
      newId,
    ),
  );
  const save = (rows.length > 1 && form.createSeveral) || form.create;
  const entries = rows.map((row) => toSentItem(kind, row, true));
  const body = form.sendsPlanId ? { stack_id: items[0].stack_id } : {};
  tx.write({ path: save.path, data: withSentItems(save, body, entries), key: idempotencyKey });
  return rows.map((row) => findItem(tx, kind, row[form.id]) ?? (row as ItemOf<Kind>));
}

/**
 * Changes the item whose id is in `changes`, and returns it as cached. Fields that `changes` leaves out stay
 * as they are, and so do past days. `shownTimes` are the reminder times that were on the screen: what other
 * phones have changed in them since is kept. If a medication now ends after its plan, also extends the plan.
 */
export function editItem<Kind extends TrackerKind>(
  tx: Transaction,
  kind: Kind,
  changes: Partial<ItemOf<Kind>>,
  now = new Date(),
  shownTimes?: readonly ReminderTime[],
): ItemOf<Kind> {
  const item: ItemRow = changes;
  const form = formOf(kind);
  const id = tx.currentId(item[form.id]);
  const withOwnAmounts = (row: ItemRow) => (form.hasDoses ? withAmounts(row) : row);
  const cachedItem: ItemRow | undefined = findItem(tx, kind, id);
  const before = cachedItem && withOwnAmounts(cachedItem);
  const merged: ItemRow = { ...withDerivedFields(kind, item, now, before), [form.id]: id };
  merged.stack_id = tx.currentId(merged.stack_id);
  const withIds = withTimeIds(tx, kind, withTonightsDose(tx, kind, merged, before, now), createIdSource(tx));
  const currentShownTimes = shownTimes?.map((time) => ({ ...time, id: tx.currentId(time.id) }));
  const withOtherChanges =
    before && currentShownTimes ? mergeWithCurrentTimes(kind, withIds, before, currentShownTimes) : withIds;
  const row = before
    ? keepPastTimes(tx, kind, withOwnAmounts(withOtherChanges), before, now)
    : withOtherChanges;
  const planChange = form.createPlanWrite?.(tx, row, item);
  if (planChange) tx.write(planChange);
  saveItem(tx, kind, row);
  return findItem(tx, kind, id) ?? (row as ItemOf<Kind>);
}

/** Saves an item as it is. `editItem` also keeps past days, and sets the fields that follow from a change. */
export function saveItem(tx: Transaction, kind: TrackerKind, row: ItemRow): void {
  const { id, edit } = formOf(kind);
  if (!updateWaitingItem(tx, kind, row[id], row))
    tx.write({ path: edit.path, data: withSentItems(edit, {}, [toSentItem(kind, row, false)]) });
}

/**
 * Removes an item from its plan. One that every plan has, such as the weight, only loses its reminder
 * times. Sends the deletion only if the service may know the item. If it is a drink, also closes the gap
 * in the order of the plan's drinks (`item_pos`).
 */
export function removeItem(tx: Transaction, kind: TrackerKind, item: ItemRow): void {
  const form = formOf(kind);
  if (form.isInEveryPlan?.(item)) {
    editItem(tx, kind, { ...item, [form.times]: [] });
    return;
  }
  const id = tx.currentId(item[form.id]);
  const cachedItem: ItemRow = findItem(tx, kind, id) ?? item;
  const releasedName =
    isMergedByName(kind) && namedResourceKey(kind, recordName(cachedItem), cachedItem.stack_id);
  const removal = { ...form.removal(cachedItem), ...(releasedName && { local: { frees: releasedName } }) };
  if (dropWaitingSaves(tx, savesOfItem(kind, id)) || !isLocalId(id)) tx.write(removal);
  else tx.show(removal);
  if (form.hasNoGaps) reorderItems(tx, kind, sortByPosition(itemsOf(tx, kind, cachedItem.stack_id)));
}

/** Queues a write that changes only the item's `past_times`. */
function sendPastTimes(tx: Transaction, kind: TrackerKind, item: ItemRow): void {
  const { edit } = formOf(kind);
  const data = withSentItems(edit, {}, [toSentItem(kind, item, false)]);
  tx.write({ path: edit.path, data, changed: ['past_times'] });
}

/** Saves a new list of `past_times` for an item. Its other fields stay as they are. */
export function savePastTimes(
  tx: Transaction,
  kind: TrackerKind,
  item: ItemRow,
  past_times: PastTime[],
): void {
  const changed = { ...item, past_times };
  const id = tx.currentId(item[formOf(kind).id]);
  if (!updateWaitingItem(tx, kind, id, changed)) sendPastTimes(tx, kind, changed);
}

/** Removes a reminder time from an item. Past days keep it, and so does today if its reminder is answered. */
export function removeReminderTime(
  tx: Transaction,
  kind: TrackerKind,
  item: ItemRow,
  shownTimeId: Id,
  now = new Date(),
): void {
  const form = formOf(kind);
  const [id, timeId] = [item[form.id], shownTimeId].map((shownId) => tx.currentId(shownId));
  const cachedItem: ItemRow = findItem(tx, kind, id) ?? item;
  const others = (cachedItem[form.times] ?? []).filter((time: ItemRow) => !sameId(time.id, timeId));
  const left = keepPastTimes(tx, kind, { ...cachedItem, [form.times]: others }, cachedItem, now);
  if (updateWaitingItem(tx, kind, id, left)) return;
  if (left.past_times !== cachedItem.past_times)
    sendPastTimes(tx, kind, { ...cachedItem, past_times: left.past_times });
  tx.write({ path: removalPaths.time, data: { reminder_id: timeId, reminder_type: form.timeType } });
}

/**
 * Saves the order of a plan's items. `items` are all of them, top first. `item_pos` is highest at the top.
 */
export function reorderItems(tx: Transaction, kind: TrackerKind, items: ItemRow[]): void {
  const { id, edit } = formOf(kind);
  const moved = items.flatMap((item, place) => {
    const item_pos = items.length - 1 - place;
    const cachedItem: ItemRow | undefined = findItem(tx, kind, tx.currentId(item[id]));
    if (!cachedItem || Number(cachedItem.item_pos ?? -1) === item_pos) return [];
    const isChanged = updateWaitingSave(tx, savesOfItem(kind, cachedItem[id]), (entry) => ({
      ...entry,
      item_pos,
    }));
    return isChanged ? [] : [toSentItem(kind, { ...cachedItem, item_pos }, false)];
  });
  const requests = edit.list ? [moved] : moved.map((entry) => [entry]);
  for (const entries of requests.filter(({ length }) => length > 0)) {
    tx.write({ path: edit.path, data: withSentItems(edit, {}, entries), changed: ['item_pos'] });
  }
}

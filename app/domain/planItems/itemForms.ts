import type { PlanItem, ReminderTime } from '../records/records';
import { withoutUsualAmounts } from '../basics/doseOfTime';
import { toCachedRow, toSentRow } from './scheduleRows';
import { trackerOfItemType, type TrackerKind } from '../catalogues/trackers';
import { changedRecordFields } from '../records/changedFields';
import { measurement } from './forms/measurement';
import { medication } from './forms/medication';
import { planItem } from './forms/planItem';
import { symptom } from './forms/symptom';
import type { ItemForm, ItemOf, ItemRow } from './forms/types';
import { shortUnit } from '../catalogues/drinkUnits';
import { positiveAmountText, caloriesText, durationText } from './itemFacts';
import type { SentItem } from '../records/savePaths';

export type { ItemOf, ItemRow } from './forms/types';

/** For trackers of which a plan has a single item, with all reminder times. */
const singleItem: ItemForm<PlanItem> = { ...planItem, isOnceInPlan: true, hasUniqueNames: true };

/** For items with a start and an end. */
const timedItem: ItemForm<PlanItem> = {
  ...planItem,
  canDeleteTimes: true,
  describe: (item) => [durationText(item)],
};

const forms: { [Kind in TrackerKind]: ItemForm<ItemOf<Kind>> } = {
  medication,
  symptom,
  measurement,
  activity: timedItem,
  therapy: timedItem,
  nutrition: {
    ...planItem,
    canDeleteTimes: true,
    hasMeals: true,
    describe: ({ nutri_info }) => [caloriesText(nutri_info?.calories)],
  },
  fluid: {
    ...planItem,
    canDeleteTimes: true,
    hasNoGaps: true,
    describe: (drink) => [positiveAmountText(drink.dose_q1, shortUnit(drink.dose_u1)), caloriesText(drink.calories)],
  },
  diary: singleItem,
  sleep: singleItem,
  weather: singleItem,
  mood: singleItem,
  factor: planItem,
  stool: planItem,
  assessment: planItem,
  cycle: { ...planItem, hasUniqueNames: true, hasOneTime: true, hasComputedTimes: true },
};

/** Returns how items of the kind are cached, sent and described. */
export const formOf = (kind: TrackerKind): ItemForm => forms[kind];

/**
 * True if the service merges a new item with an existing one of the same name, as long as that isn't deleted.
 * It merges medications only if they are taken alike.
 */
export const isMergedByName = (kind: TrackerKind): boolean =>
  Boolean(formOf(kind).hasUniqueNames || formOf(kind).hasDoses);

/** True if items of the kind are stored as `PlanItem`: all but medications, symptoms and measurements. */
export const isPlanItem = (kind: TrackerKind): boolean => formOf(kind).create === planItem.create;

/** Returns the kind of a `PlanItem` by its type number. */
export const kindOfPlanItem = (type: number | string): TrackerKind | undefined => {
  const kind = trackerOfItemType(type)?.kind;
  return kind && isPlanItem(kind) ? kind : undefined;
};

/** Returns the item with these reminder times, in the fields in which its kind has them. */
export function withTimes<Row extends ItemRow>(kind: TrackerKind, row: Row, times: ReminderTime[]): Row {
  const { times: field, timesCopy } = formOf(kind);
  return { ...row, [field]: times, ...(timesCopy && { [timesCopy]: times }) };
}

/** Turns a cached item into what a request sends. */
export function toSentItem(kind: TrackerKind, item: ItemRow, isNew: boolean): SentItem {
  const { fields, toSent, sentTimes, times, hasDoses } = formOf(kind);
  const row = hasDoses ? withoutUsualAmounts(item) : item;
  const known: SentItem = row;
  const entry: SentItem = {};
  for (const [field, name] of Object.entries(fields))
    if (known[field] !== undefined) entry[name!] = known[field];
  return { ...entry, ...toSent(row, isNew), [sentTimes]: (row[times] ?? []).map(toSentRow) };
}

/**
 * Turns what a request sends into the cached item. With `changed`, returns only the fields that follow from
 * these.
 */
export function toCachedItem(kind: TrackerKind, entry: SentItem, changed?: readonly string[]): ItemRow {
  const {
    fields,
    idIn,
    computedFrom,
    sentTimes,
    toCached,
    times,
    timesCopy = times,
    hasDoses,
  } = formOf(kind);
  const row: SentItem = {};
  for (const [field, name] of Object.entries(fields))
    if (entry[name!] !== undefined) row[field] = entry[name!];
  const sentRows: SentItem[] = entry[sentTimes] ?? [];
  const rows = sentRows.map((time) => toCachedRow(time, idIn(entry)));
  const sources = { ...fields, ...computedFrom, [times]: sentTimes, [timesCopy]: sentTimes };
  const whole = withTimes(kind, { ...row, ...toCached(entry) }, rows);
  return changedRecordFields(
    hasDoses ? withoutUsualAmounts(whole) : whole,
    sources as Record<string, string>,
    changed,
  );
}

import { compareTexts } from '@/i18n/compareTexts';
import type { TextKey } from '@/i18n/translations';
import type { TrackerKind } from '../catalogues/trackers';
import { formOf, type ItemRow } from './itemForms';
import { itemName } from './itemWords';
import { compareByPosition } from './listedItems';

type Compare = (a: ItemRow, b: ItemRow) => number;

export interface ItemOrder {
  name: TextKey;
  compare: Compare;
}

/**
 * Parses "2024-05-22 9:05 PM" and "2024-05-22 21:05:00" into milliseconds. Returns infinity if the time is
 * missing: the item has just been added.
 */
function parseTimestamp(text: unknown): number {
  const [, day, hour, minute, half] =
    /^(\d{4}-\d\d-\d\d)[ T](\d\d?):(\d\d)(?::\d\d)?(?: ?([AP]M))?/i.exec(String(text ?? '')) ?? [];
  if (!day) return Infinity;
  const hours = half ? (Number(hour) % 12) + (half.toUpperCase() === 'PM' ? 12 : 0) : Number(hour);
  return Date.parse(`${day}T00:00:00Z`) + (hours * 60 + Number(minute)) * 60_000;
}

/** Creates the comparison that sorts the newest item first. */
const compareByNewest =
  (field: 'created_on' | 'last_updated' | 'updated_on'): Compare =>
  (item, otherItem) => {
    const [a, b] = [parseTimestamp(item[field]), parseTimestamp(otherItem[field])];
    return a === b ? 0 : b > a ? 1 : -1;
  };

/** Returns the place of the item's meal in the day: breakfast first. */
const mealPositionOf = ({ nutri_info }: ItemRow): number => Number(nutri_info?.weight) || Infinity;

/** Returns the orders in which the user can sort the items of a kind. The first one is the user's own. */
export function listItemOrders(kind: TrackerKind): ItemOrder[] {
  const { newestBy = 'created_on', hasMeals } = formOf(kind);
  const orders: ItemOrder[] = [
    { name: 'custom_sort', compare: compareByPosition },
    { name: 'sort_by_newest', compare: compareByNewest(newestBy) },
    { name: 'sort_alphabetically', compare: (a, b) => compareTexts(itemName(a), itemName(b)) },
  ];
  if (!hasMeals) return orders;
  const byMeal: Compare = (a, b) =>
    mealPositionOf(a) === mealPositionOf(b) ? 0 : mealPositionOf(a) - mealPositionOf(b);
  return [...orders, { name: 'sort_by_type', compare: byMeal }];
}

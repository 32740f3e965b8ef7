import { inOrder } from '@/i18n/order';
import type { TextKey } from '@/i18n/translations';
import type { TrackerKind } from '../catalogues/trackers';
import { formOf, type ItemRow } from './itemForms';
import { itemName } from './itemWords';
import { highestFirst } from './listedItems';

type Compare = (one: ItemRow, other: ItemRow) => number;

export interface ItemOrder {
  name: TextKey;
  compare: Compare;
}

/** "2024-05-22 9:05 PM" and "2024-05-22 21:05:00" as a number. Without a time it has just been made. */
function momentOf(text: unknown): number {
  const [, day, hour, minute, half] =
    /^(\d{4}-\d\d-\d\d)[ T](\d\d?):(\d\d)(?::\d\d)?(?: ?([AP]M))?/i.exec(String(text ?? '')) ?? [];
  if (!day) return Infinity;
  const hours = half ? (Number(hour) % 12) + (half.toUpperCase() === 'PM' ? 12 : 0) : Number(hour);
  return Date.parse(`${day}T00:00:00Z`) + (hours * 60 + Number(minute)) * 60_000;
}

const latestFirst =
  (field: 'created_on' | 'last_updated' | 'updated_on'): Compare =>
  (one, other) => {
    const [a, b] = [momentOf(one[field]), momentOf(other[field])];
    return a === b ? 0 : b > a ? 1 : -1;
  };

const mealOf = ({ nutri_info }: ItemRow): number => Number(nutri_info?.weight) || Infinity;

/** The orders that the items of a kind can be put in at once, the person's own first. */
export function itemOrders(kind: TrackerKind): ItemOrder[] {
  const { madeIn = 'created_on', hasMeals } = formOf(kind);
  const orders: ItemOrder[] = [
    { name: 'custom_sort', compare: highestFirst },
    { name: 'sort_by_newest', compare: latestFirst(madeIn) },
    { name: 'sort_alphabetically', compare: (one, other) => inOrder(itemName(one), itemName(other)) },
  ];
  if (!hasMeals) return orders;
  const byMeal: Compare = (one, other) => (mealOf(one) === mealOf(other) ? 0 : mealOf(one) - mealOf(other));
  return [...orders, { name: 'sort_by_type', compare: byMeal }];
}

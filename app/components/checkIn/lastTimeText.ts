import type { ItemLine } from '@/domain/checkIn/itemLines';
import { logKindOf } from '@/domain/logKinds';
import type { ItemKind } from '@/domain/logs/itemEntries';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import { inLine } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';

/**
 * Returns "last time 10 units · yesterday". If a tick would log another amount, such as a raised dose, that
 * amount comes first: "12 units · last time 10 units · yesterday".
 */
export function lastTimeText(amount: string, last: string, when = ''): string {
  const value = [last, when].filter(Boolean).join(' · ');
  const said = fill(translations.checkin_last_time, { value });
  return amount && amount !== last ? `${amount} · ${inLine(said)}` : said;
}

/**
 * Returns a function for `sayLast` that compares the last amount with the planned one: "300 kcal · last time
 * 2 × 300 kcal".
 */
export const lastTimeBesidePlan =
  (kind: ItemKind, amountOf: (entry: LoggedRow) => string) =>
  (last: LoggedRow, { item }: Pick<ItemLine, 'item'>): string => {
    const amount = amountOf(last);
    return amount && lastTimeText(item ? amountOf(logKindOf(kind).ofItem!(item)) : '', amount);
  };

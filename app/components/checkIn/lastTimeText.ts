import type { ItemLine } from '@/domain/checkIn/itemLines';
import { logKindOf } from '@/domain/logKinds';
import type { ItemKind } from '@/domain/logs/itemEntries';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import { uncapitalize } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';

/**
 * Returns "last time 10 units · yesterday". If a tick would log another amount, such as a raised dose, that
 * amount comes first: "12 units · last time 10 units · yesterday".
 */
export function lastTimeText(nextAmount: string, lastAmount: string, when = ''): string {
  const value = [lastAmount, when].filter(Boolean).join(' · ');
  const lastTime = fill(translations.checkin_last_time, { value });
  return nextAmount && nextAmount !== lastAmount ? `${nextAmount} · ${uncapitalize(lastTime)}` : lastTime;
}

/**
 * Returns a function for `ItemLook.describeLast` that shows the last amount beside the planned one: "300 kcal
 * · last time 2 × 300 kcal".
 */
export const createLastTimeText =
  (kind: ItemKind, amountOf: (entry: LoggedRow) => string) =>
  (last: LoggedRow, { item }: Pick<ItemLine, 'item'>): string => {
    const amount = amountOf(last);
    return amount && lastTimeText(item ? amountOf(logKindOf(kind).fromItem!(item)) : '', amount);
  };

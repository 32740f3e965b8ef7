import { plainDigits } from '@/i18n/numbers';
import type { PlanOccurrence } from '../records/dayReminders';

/** Why something was not logged; nothing was changed then. */
export class NotLogged extends Error {
  constructor(
    /** value: the reminder needs one. item: it is about something that is no longer in the plan. log: it is gone. */
    readonly reason: 'value' | 'item' | 'log',
  ) {
    super(`Not logged: no ${reason}`);
  }
}

/** Without what the person was asked for there is nothing to log. */
export function needed<Value>(value: Value | null | undefined): Value {
  if (value === undefined || value === null || value === '') throw new NotLogged('value');
  return value;
}

/** For kinds with entries of their own, which the person makes on a screen or the watch. */
export const ownScreen = {
  answer: <Entry>(_: unknown, value: Entry): Entry => needed(value),
  needsOwnScreen: true,
} as const;

/** "70,5" and 70.5, and 0 too; but no letters, which would be logged as 0. */
export function numberIn(value: unknown): number {
  const number = Number(plainDigits(String(needed(value)).trim()).replace(',', '.'));
  if (!Number.isFinite(number)) throw new NotLogged('value');
  return number;
}

export function found<Item>(item: Item | undefined): Item {
  if (!item) throw new NotLogged('item');
  return item;
}

export const iconsOf = ({ icon_type, icon_unicode }: Pick<PlanOccurrence, 'icon_type' | 'icon_unicode'>) => ({
  icon_type,
  icon_unicode,
});

import { toLatinDigits } from '@/i18n/numbers';
import type { PlanOccurrence } from '../records/dayReminders';

/** Thrown if an answer can't be logged. Nothing was changed then. */
export class NotLogged extends Error {
  constructor(
    /** What is missing: a value, the plan's item that the reminder is for, or the log to change. */
    readonly reason: 'value' | 'item' | 'log',
  ) {
    super(`Not logged: no ${reason}`);
  }
}

/** Returns the value. Throws if it is missing or empty. */
export function requireValue<Value>(value: Value | null | undefined): Value {
  if (value === undefined || value === null || value === '') throw new NotLogged('value');
  return value;
}

/** For kinds whose reminders open a screen, which passes the whole entry as the value. */
export const answeredOnOwnScreen = {
  answer: <Entry>(_: unknown, value: Entry): Entry => requireValue(value),
  needsOwnScreen: true,
} as const;

/** Converts "70,5" or 70.5 to a number. Throws for texts, which would otherwise be logged as 0. */
export function requireNumber(value: unknown): number {
  const number = Number(toLatinDigits(String(requireValue(value)).trim()).replace(',', '.'));
  if (!Number.isFinite(number)) throw new NotLogged('value');
  return number;
}

/** Returns the plan's item. Throws if it is missing, as after it was deleted. */
export function requireItem<Item>(item: Item | undefined): Item {
  if (!item) throw new NotLogged('item');
  return item;
}

export const reminderIconOf = ({
  icon_type,
  icon_unicode,
}: Pick<PlanOccurrence, 'icon_type' | 'icon_unicode'>) => ({
  icon_type,
  icon_unicode,
});

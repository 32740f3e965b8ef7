import { namePairs } from './textRows';

/** There are two letters for "micro". */
export const plainUnit = (unit: string): string => unit.trim().toLowerCase().replace('μ', 'µ');

/** What a language calls units, by their English names. */
export const unitNames = (list: string | undefined): ReadonlyMap<string, string> =>
  new Map(namePairs(list).map(([english, unit]) => [plainUnit(english), unit]));

/** The whole unit, or each part of "mg/dL" where all of them are known. */
export function unitIn(names: ReadonlyMap<string, string>, kept: string): string {
  // Whatever a record has: it must not shut the page that shows it.
  const unit = String(kept);
  const whole = names.get(plainUnit(unit));
  if (whole !== undefined) return whole;
  const parts = unit.split('/').map((part) => names.get(plainUnit(part)));
  return parts.length > 1 && parts.every(Boolean) ? parts.join('/') : unit;
}

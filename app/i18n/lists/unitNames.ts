import { parseNamePairs } from './parseRows';

/** There are two letters for "micro". */
export const normalizeUnit = (unit: string): string => unit.trim().toLowerCase().replace('μ', 'µ');

/** What a language calls units, by their English names. */
export const parseUnitNames = (list: string | undefined): ReadonlyMap<string, string> =>
  new Map(parseNamePairs(list).map(([english, unit]) => [normalizeUnit(english), unit]));

/** The whole unit, or each part of "mg/dL" where all of them are known. */
export function translateUnit(names: ReadonlyMap<string, string>, stored: string): string {
  // Whatever a record has: it must not shut the page that shows it.
  const unit = String(stored);
  const whole = names.get(normalizeUnit(unit));
  if (whole !== undefined) return whole;
  const parts = unit.split('/').map((part) => names.get(normalizeUnit(part)));
  return parts.length > 1 && parts.every(Boolean) ? parts.join('/') : unit;
}

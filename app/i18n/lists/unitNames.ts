import { parseNamePairs } from './parseRows';

/** Converts a unit to a key for comparing it. Unicode has two letters for "micro". */
export const normalizeUnit = (unit: string): string => unit.trim().toLowerCase().replace('μ', 'µ');

/**
 * Parses a language's list of units. Returns the translated units by the English ones, which are
 * normalized.
 */
export const parseUnitNames = (list: string | undefined): ReadonlyMap<string, string> =>
  new Map(parseNamePairs(list).map(([english, unit]) => [normalizeUnit(english), unit]));

/**
 * Translates a unit, or each part of a unit such as "mg/dL". If a part is unknown, returns the unit
 * unchanged.
 */
export function translateUnit(names: ReadonlyMap<string, string>, stored: string): string {
  // Old records may contain something else than a text. An error here would crash the page.
  const unit = String(stored);
  const whole = names.get(normalizeUnit(unit));
  if (whole !== undefined) return whole;
  const parts = unit.split('/').map((part) => names.get(normalizeUnit(part)));
  return parts.length > 1 && parts.every(Boolean) ? parts.join('/') : unit;
}

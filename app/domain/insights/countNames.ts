import { nameKey } from '../catalogues/displayName';
import { currentEnglishName } from '../catalogues/factors/names';
import type { LogEntry } from '../records/records';

/** A name as it was first written, and how often it was logged. */
export interface NameCount {
  name: string;
  count: number;
}

/** Counts each name, the most frequent first. Names with the same key count together. */
export function countNames(
  names: readonly string[],
  keyOf = (name: string) => name.toLowerCase(),
): NameCount[] {
  const counts = new Map<string, NameCount>();
  for (const name of names) {
    const key = keyOf(name);
    counts.set(key, { name: counts.get(key)?.name ?? name, count: (counts.get(key)?.count ?? 0) + 1 });
  }
  return [...counts.values()].sort((a, b) => b.count - a.count);
}

/** Counts the factors of a category, whichever language they were logged in. */
export const countFactors = (logs: readonly LogEntry[], category: number): NameCount[] =>
  countNames(
    logs.flatMap(({ factorsArray = [] }) =>
      factorsArray.filter(({ category_id }) => Number(category_id) === category).map(currentEnglishName),
    ),
    nameKey,
  );

import { nameKey } from '../catalogues/displayName';
import { presentName } from '../catalogues/factors/names';
import type { LogEntry } from '../records/records';

/** How often something came, under the name that it had first. */
export interface Counted {
  name: string;
  count: number;
}

/** The different names with how often each came, the most frequent first. `keyOf` tells which are the same. */
export function countNames(
  names: readonly string[],
  keyOf = (name: string) => name.toLowerCase(),
): Counted[] {
  const counts = new Map<string, Counted>();
  for (const name of names) {
    const key = keyOf(name);
    counts.set(key, { name: counts.get(key)?.name ?? name, count: (counts.get(key)?.count ?? 0) + 1 });
  }
  return [...counts.values()].sort((one, other) => other.count - one.count);
}

/** What was chosen of a category of factors, whatever the language. */
export const countFactors = (logs: readonly LogEntry[], category: number): Counted[] =>
  countNames(
    logs.flatMap(({ factorsArray = [] }) =>
      factorsArray.filter(({ category_id }) => Number(category_id) === category).map(presentName),
    ),
    nameKey,
  );

/**
 * True if two ids are equal, as 5 and "5": some records have numbers, others strings. A missing id
 * equals none.
 */
export const sameId = (a: unknown, b: unknown): boolean => a != null && String(a) === String(b);

/** Finds the record with the same id. */
export const findSame = <Item extends { id?: unknown }>(
  records: readonly Item[] = [],
  { id }: { id?: unknown },
): Item | undefined => records.find((item) => sameId(item.id, id));

/** Returns a name without outer spaces and in lower case, to compare it. */
export const normalizeName = (name: unknown): string =>
  String(name ?? '')
    .trim()
    .toLowerCase();

/** True if two names are equal, ignoring upper case and outer spaces. */
export const sameName = (a: unknown, b: unknown): boolean => normalizeName(a) === normalizeName(b);

/** True if two values have the same JSON text. */
export const isSame = (a: unknown, b: unknown): boolean => JSON.stringify(a) === JSON.stringify(b);

/** Returns the fields of `after` that differ from `before`. */
export const changesBetween = <Fields extends object>(before: Fields, after: Fields): Partial<Fields> =>
  Object.fromEntries(
    Object.entries(after).filter(([field, value]) => !isSame(value, before[field as keyof Fields])),
  ) as Partial<Fields>;

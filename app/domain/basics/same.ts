/** Ids come as numbers and as texts. */
export const sameId = (a: unknown, b: unknown): boolean => a != null && String(a) === String(b);

/** The record as it is among these. */
export const sameIn = <One extends { id?: unknown }>(
  records: readonly One[] = [],
  { id }: { id?: unknown },
): One | undefined => records.find((one) => sameId(one.id, id));

/** As names are compared. */
export const plain = (name: unknown): string =>
  String(name ?? '')
    .trim()
    .toLowerCase();

export const sameName = (a: unknown, b: unknown): boolean => plain(a) === plain(b);

/** Whether two records, or what they hold, say the same. */
export const isSame = (one: unknown, other: unknown): boolean =>
  JSON.stringify(one) === JSON.stringify(other);

/** What a record says otherwise than before. */
export const changesBetween = <Fields extends object>(before: Fields, after: Fields): Partial<Fields> =>
  Object.fromEntries(
    Object.entries(after).filter(([field, value]) => !isSame(value, before[field as keyof Fields])),
  ) as Partial<Fields>;

/** Ids come as numbers and as texts. */
export const sameId = (a: unknown, b: unknown): boolean => a != null && String(a) === String(b);

const plain = (name: unknown): string =>
  String(name ?? '')
    .trim()
    .toLowerCase();

export const sameName = (a: unknown, b: unknown): boolean => plain(a) === plain(b);

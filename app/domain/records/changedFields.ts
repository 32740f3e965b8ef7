import type { Row } from './rows';

/** The request's field behind each field of a cached record. */
export type Sources = Record<string, string>;

/** The part of a cached record that comes from what the person changed. Fields without a source always belong to it. */
export const changedPart = (row: Row, sources: Sources, changed?: readonly string[]): Row =>
  changed
    ? Object.fromEntries(
        Object.entries(row).filter(([field]) => !(field in sources) || changed.includes(sources[field])),
      )
    : row;

/** What a request says that the person changed, with the fields that name its record. */
export const onlyChanged = <T extends object>(
  said: T,
  idFields: keyof T | readonly (keyof T)[],
  changed?: readonly string[],
): T =>
  changed
    ? (Object.fromEntries(
        Object.entries(said).filter(
          ([field]) => [idFields].flat().includes(field as keyof T) || changed.includes(field),
        ),
      ) as T)
    : said;

/** A category's record, as far as the request changes it. */
export const categoryRow = (said: Row, changed?: readonly string[]): Row => {
  const { title, id, icon, enable, isDeleted, position } = said;
  return onlyChanged<Row>({ title, id, icon, enable, isDeleted, position }, 'id', changed);
};

/** The same for a factor. Its removal stands there in two words. */
export const factorRow = (said: Row, changed?: readonly string[]): Row => {
  const row = onlyChanged(said, ['id', 'category_id'], changed);
  return 'archive' in row ? { ...row, isDeleted: row.archive } : row;
};

/** Nothing is said in several ways, and switches travel as numbers too. */
export function plain(value: unknown): string {
  if (value == null || value === '') return '';
  return typeof value === 'object' ? JSON.stringify(value) : String(value === true ? 1 : value || 0);
}

/** The fields by which requests differ from what is known; nothing when one of them makes a record, or none changes one. */
export function changedFields(
  pairs: readonly [said: object, before: object | undefined][],
): string[] | undefined {
  if (pairs.length === 0) return undefined;
  const changed = new Set<string>();
  for (const [said, before] of pairs) {
    if (!before) return undefined;
    for (const [field, value] of Object.entries(said)) {
      if (field in before && plain(value) !== plain((before as Row)[field])) changed.add(field);
    }
  }
  return [...changed];
}

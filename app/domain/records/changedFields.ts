import type { Row } from './rows';

/** The request's field from which each field of a cached record is taken. */
export type FieldSources = Record<string, string>;

/**
 * Returns the fields of a cached record that the user has changed, and those that no request field sets.
 * `changed` lists request fields; without it, all count.
 */
export const changedRecordFields = (row: Row, sources: FieldSources, changed?: readonly string[]): Row =>
  changed
    ? Object.fromEntries(
        Object.entries(row).filter(([field]) => !(field in sources) || changed.includes(sources[field])),
      )
    : row;

/**
 * Returns the fields of a request that the user has changed, and its id fields. Without `changed`, returns
 * all.
 */
export const changedRequestFields = <T extends object>(
  request: T,
  idFields: keyof T | readonly (keyof T)[],
  changed?: readonly string[],
): T =>
  changed
    ? (Object.fromEntries(
        Object.entries(request).filter(
          ([field]) => [idFields].flat().includes(field as keyof T) || changed.includes(field),
        ),
      ) as T)
    : request;

/** Returns the fields of a category's record that a request changes. */
export const toCategoryRow = (request: Row, changed?: readonly string[]): Row => {
  const { title, id, icon, enable, isDeleted, position } = request;
  return changedRequestFields<Row>({ title, id, icon, enable, isDeleted, position }, 'id', changed);
};

/** Returns the fields of a factor's record that a request changes. A deletion is stored in two fields. */
export const toFactorRow = (request: Row, changed?: readonly string[]): Row => {
  const row = changedRequestFields(request, ['id', 'category_id'], changed);
  return 'archive' in row ? { ...row, isDeleted: row.archive } : row;
};

/**
 * Formats a value so that it can be compared. Null and '' are equal, and so are 5 and "5", true and 1,
 * false and 0.
 */
export function normalizeValue(value: unknown): string {
  if (value == null || value === '') return '';
  return typeof value === 'object' ? JSON.stringify(value) : String(value === true ? 1 : value || 0);
}

/**
 * Lists the fields in which requests differ from the cached records. Fields that a cached record lacks
 * don't count. Returns undefined if there are no requests, or if one of them creates a record.
 */
export function listChangedFields(
  pairs: readonly [request: object, cached: object | undefined][],
): string[] | undefined {
  if (pairs.length === 0) return undefined;
  const changed = new Set<string>();
  for (const [request, cached] of pairs) {
    if (!cached) return undefined;
    for (const [field, value] of Object.entries(request)) {
      if (field in cached && normalizeValue(value) !== normalizeValue((cached as Row)[field]))
        changed.add(field);
    }
  }
  return [...changed];
}

import { apiEndpoints } from '@/config/apiEndpoints';
import translations from '@/i18n/translations';
import type { CachedRecords } from '@/domain/records/cachedRecords';
import type { Id } from '@/domain/records/records';
import type { Write } from '@/domain/records/writes';
import { builtInCategories } from './builtIn';
import type { FactorCategory, CatalogueFactor } from './catalogue';
import { isMoodGroup, toRecordName, recordIdOf, toRecordTitle } from './names';

type Category = Omit<FactorCategory, 'data'>;
type CategoryChange = Partial<Omit<Category, 'id'>>;
type FactorChange = Partial<
  Pick<CatalogueFactor, 'name' | 'enable' | 'isDeleted' | 'position' | 'icon_single_unicode'>
>;

/** The title of the record that enables or disables both groups of the mood tracker. */
const moodsTitle = () => translations[builtInCategories.find(({ id }) => id === recordIdOf(100))!.title];

/** Returns a category as requests send it. */
function toCategoryRecord({ id, title, icon, enable, isDeleted, position }: Category) {
  const recordId = recordIdOf(id);
  const recordTitle = isMoodGroup(id) ? moodsTitle() : title;
  return { id: recordId, title: toRecordTitle(recordId, recordTitle), icon, enable, isDeleted, position };
}

/** The names of a factor's fields in requests, where they differ. */
const requestFields = { position: 'item_pos', isDeleted: 'archive' } as const;
const toRequestField = (field: string): string => requestFields[field as keyof typeof requestFields] ?? field;

/** Returns a factor as requests send it. */
const toFactorRecord = ({
  id,
  name,
  enable,
  icon,
  position,
  isDeleted,
  category_id,
  ...rest
}: CatalogueFactor) => ({
  id,
  enable,
  name: toRecordName(id, name),
  icon,
  item_pos: position,
  archive: isDeleted,
  category_id,
  icon_single_name: '',
  icon_single_type: 1,
  icon_single_unicode: rest.icon_single_unicode,
  category_title: rest.category_title,
});

const withPositions = <Row extends object>(rows: readonly Row[]): Row[] =>
  rows.map((row, position) => ({ ...row, position }));

// In the writes below, `changed` names the fields that the user has changed. The service keeps its own values
// of all others, which another phone may have changed.

/** Returns the write that adds a category. */
export const newCategoryWrite = (category: Category): Write => ({
  path: apiEndpoints.CREATE_CATEGORY_ENDPOINT,
  data: toCategoryRecord(category),
});

/** Returns the write that changes some fields of a category. */
export const changedCategoryWrite = (category: Category, changes: CategoryChange): Write => ({
  ...newCategoryWrite({ ...category, ...changes }),
  changed: Object.keys(changes),
});

/** Returns the write that saves the order of the categories. */
export const categoryOrderWrite = (categories: readonly Category[]): Write => ({
  path: apiEndpoints.CREATE_CATEGORY_ENDPOINT,
  data: { multi: true, data: withPositions(categories).map(toCategoryRecord) },
  changed: ['position'],
});

/** Returns the write that adds a factor. */
export const newFactorWrite = (factor: CatalogueFactor): Write => ({
  path: apiEndpoints.CREATE_FACTOR_ENDPOINT,
  data: toFactorRecord(factor),
});

/** Returns the write that changes some fields of a factor. */
export const changedFactorWrite = (factor: CatalogueFactor, changes: FactorChange): Write => ({
  ...newFactorWrite({ ...factor, ...changes }),
  changed: Object.keys(changes).map(toRequestField),
});

/** Returns the write that saves these fields of several factors. */
export const changedFactorsWrite = (
  factors: readonly CatalogueFactor[],
  changedFields: (keyof FactorChange)[],
): Write => ({
  path: apiEndpoints.CREATE_FACTOR_ENDPOINT,
  data: { multi: true, data: factors.map(toFactorRecord) },
  changed: changedFields.map(toRequestField),
});

/** Returns the write that saves the order of the factors. */
export const factorOrderWrite = (factors: readonly CatalogueFactor[]): Write =>
  changedFactorsWrite(withPositions(factors), ['position']);

const originalIndexes = new Map(
  builtInCategories.flatMap(({ factors }) => factors.map(([id], index) => [id, index])),
);

/** Puts the built-in factors into their original order, followed by the custom ones as they are. */
export const restoreFactorOrder = (factors: readonly CatalogueFactor[]): CatalogueFactor[] => {
  const orderOf = ({ id }: CatalogueFactor) =>
    originalIndexes.get(id) ?? factors.length + originalIndexes.size;
  return [...factors].sort((a, b) => orderOf(a) - orderOf(b));
};

const [firstCustomId, lastCustomId] = [10_001, 999_999];

/**
 * Returns a random free id for a custom category or factor. If phones counted up, two that are offline would
 * choose the same id.
 */
export function createCustomId(records: Pick<CachedRecords, 'get'>): Id {
  const lists = [apiEndpoints.GET_CATEGORY_ENDPOINT, apiEndpoints.GET_FACTOR_ENDPOINT];
  const used = new Set(lists.flatMap((key) => records.get(key) ?? []).map(({ id }) => Number(id)));
  for (;;) {
    const id = firstCustomId + Math.floor(Math.random() * (lastCustomId - firstCustomId + 1));
    if (!used.has(id)) return id;
  }
}

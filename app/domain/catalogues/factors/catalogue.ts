import { apiEndpoints } from '@/config/apiEndpoints';
import { codePoints } from '@/i18n/lists/emojiRows';
import translations from '@/i18n/translations';
import type { CachedRecords } from '@/domain/records/cachedRecords';
import { emoji } from '@/domain/basics/emoji';
import type { CategoryRecord, Factor, FactorRecord, Id } from '@/domain/records/records';
import { sameId, sameName } from '@/domain/basics/same';
import { builtInCategories, type BuiltInCategory } from './builtIn';
import {
  isMoodGroup,
  moodCategoryId,
  translateFactorName,
  recordIdOf,
  translateCategoryTitle,
} from './names';

/** A built-in or custom factor, with the user's changes. Logs store the whole object. */
export interface CatalogueFactor extends Factor {
  id: Id;
  category_id: Id;
  category_title: string;
  /** True if the category offers the factor. */
  enable: boolean;
  isDeleted: 0 | 1;
  position: number;
  icon: string;
  icon_type: number;
  /** The emoji, as code points. */
  icon_single_unicode: string;
}

export interface FactorCategory {
  id: Id;
  title: string;
  enable: boolean;
  isDeleted: 0 | 1;
  icon: string;
  position: number;
  data: CatalogueFactor[];
}

type Records = Pick<CachedRecords, 'get'>;

const isSet = (flag: unknown): boolean => Number(flag ?? 0) === 1;
/** Sorts by position. The id comes second, so that all phones have the same order. */
const comparePositions = (a: { id: Id; position: number }, b: { id: Id; position: number }) =>
  a.position - b.position || a.id - b.id;

/** True if a category is enabled and not deleted. */
export const isOffered = ({ enable, isDeleted }: Pick<FactorCategory, 'enable' | 'isDeleted'>): boolean =>
  enable && isDeleted === 0;

/** Returns the position of a built-in category, and -1 for a custom one. */
const builtInIndex = (id: Id): number => builtInCategories.findIndex((category) => category.id === id);

export const isBuiltInCategory = (id: Id): boolean => builtInIndex(id) >= 0;

type Category = Omit<FactorCategory, 'data'>;

/**
 * Returns a category without the user's changes. A custom one counts as deleted until its record is applied.
 */
function createDefaultCategory(id: Id): Category {
  const index = builtInIndex(id);
  if (!isBuiltInCategory(id)) return { id, title: '', enable: false, isDeleted: 1, icon: '', position: 0 };
  const { title, icon, isOn } = builtInCategories[index];
  return { id, title: translations[title], enable: isOn, isDeleted: 0, icon, position: index };
}

/** Applies the user's changes to a category. Fields that the record lacks stay. */
const applyCategoryRecord = (category: Category, record: CategoryRecord): Category => ({
  id: category.id,
  title: record.title ? translateCategoryTitle(category.id, record.title) : category.title,
  enable: record.enable == null ? category.enable : isSet(record.enable),
  isDeleted: isSet(record.isDeleted) ? 1 : 0,
  icon: record.icon ?? category.icon,
  position: Number(record.position ?? category.position),
});

/** Creates a factor of the built-in table, without the user's changes. */
function createBuiltInFactor(
  { id: category_id, title: category_title, icon }: Category,
  [id, picture, name]: BuiltInCategory['factors'][number],
  position: number,
): CatalogueFactor {
  return {
    id,
    name: translations[name],
    category_id,
    category_title,
    icon,
    position,
    enable: true,
    isDeleted: 0,
    icon_type: 1,
    icon_single_unicode: codePoints(picture),
  };
}

/** Applies a factor's record to the factor as it was known, if it was. Fields that the record lacks stay. */
function applyFactorRecord(
  record: FactorRecord,
  known: CatalogueFactor | undefined,
  category: Category,
  index: number,
): CatalogueFactor {
  const { icon_single_unicode: picture, icon_type: type } = record;
  const id = Number(record.id);
  return {
    id,
    name: record.name ? translateFactorName(id, record.name) : (known?.name ?? ''),
    category_id: category.id,
    category_title: category.title,
    enable: record.enable == null ? (known?.enable ?? true) : isSet(record.enable),
    isDeleted: isSet(record.archive) || known?.isDeleted ? 1 : 0,
    position: record.item_pos ?? known?.position ?? index,
    icon: category.icon,
    icon_type: picture ? type || 1 : (known?.icon_type ?? type ?? 0),
    icon_single_unicode: picture || known?.icon_single_unicode || '',
  };
}

/** Adds the category's factors: the built-in ones with the user's changes, and the custom ones. */
function addFactors(category: Category, records: readonly FactorRecord[]): FactorCategory {
  const table = builtInCategories[builtInIndex(category.id)]?.factors ?? [];
  const factors = new Map(table.map((row, index) => [row[0], createBuiltInFactor(category, row, index)]));
  records.forEach((record, index) => {
    if (!sameId(record.category_id, category.id)) return;
    const known = factors.get(Number(record.id));
    if (known || record.name)
      factors.set(Number(record.id), applyFactorRecord(record, known, category, index));
  });
  return { ...category, data: [...factors.values()].sort(comparePositions) };
}

/**
 * Returns all categories with their factors and the user's changes, even disabled and deleted ones: see
 * `isOffered`. With `showMood`, "Moods" is disabled. The two groups of the mood tracker are missing: see
 * `factorGroup`.
 */
export function factorCatalogue(records: Records, { showMood }: { showMood: boolean }): FactorCategory[] {
  const isListed = ({ id }: { id: Id }) => !isMoodGroup(Number(id));
  const categories = new Map(
    builtInCategories.filter(isListed).map(({ id }) => [id, createDefaultCategory(id)]),
  );
  for (const record of (records.get(apiEndpoints.GET_CATEGORY_ENDPOINT) ?? []).filter(isListed)) {
    const id = Number(record.id);
    const known = categories.get(id);
    if (known || record.title)
      categories.set(id, applyCategoryRecord(known ?? createDefaultCategory(id), record));
  }
  // The mood tracker asks for moods itself.
  if (showMood) categories.set(moodCategoryId, { ...categories.get(moodCategoryId)!, enable: false });
  const factors = records.get(apiEndpoints.GET_FACTOR_ENDPOINT) ?? [];
  return [...categories.values()].map((category) => addFactors(category, factors)).sort(comparePositions);
}

/**
 * Returns the category that belongs to a tracker, such as the tags of the diary. It is enabled until the user
 * disables it, also if the catalogue has it disabled. Unknown categories count as deleted.
 */
export function factorGroup(records: Records, id: Id): FactorCategory {
  const recordId = recordIdOf(id);
  const category = (records.get(apiEndpoints.GET_CATEGORY_ENDPOINT) ?? [])
    .filter((record) => sameId(record.id, recordId))
    .reduce(applyCategoryRecord, { ...createDefaultCategory(recordId), enable: true });
  // The two groups of the mood tracker share a record, but not its title.
  const renamed = recordId === id ? category : { ...category, id, title: createDefaultCategory(id).title };
  return addFactors(renamed, records.get(apiEndpoints.GET_FACTOR_ENDPOINT) ?? []);
}

/** Returns the current names of factors, by id. Logs have the names of their day. */
export const currentFactorNames = (factors: readonly FactorRecord[] = []): ReadonlyMap<Id, string> =>
  new Map(factors.flatMap(({ id, name }) => (name ? [[Number(id), name] as const] : [])));

/** Returns the current titles of categories, by id. */
export const currentCategoryTitles = (categories: readonly CategoryRecord[] = []): ReadonlyMap<Id, string> =>
  new Map(categories.flatMap(({ id, title }) => (title ? [[Number(id), title] as const] : [])));

/** Finds the factor that a reminder asks about: by its id, or by its name if the reminder has no id. */
export function findFactor(
  catalogue: readonly Pick<FactorCategory, 'data'>[],
  { type_id, plan_name }: { type_id?: unknown; plan_name?: string },
): CatalogueFactor | undefined {
  return catalogue
    .flatMap(({ data }) => data)
    .find((factor) => (type_id ? sameId(factor.id, type_id) : sameName(factor.name, plan_name)));
}

export const factorEmoji = ({ icon_single_unicode: picture }: Factor): string => emoji(picture);

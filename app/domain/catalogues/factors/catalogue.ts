import { apiEndpoints } from '@/config/apiEndpoints';
import { codePoints } from '@/i18n/lists/emojiRows';
import translations from '@/i18n/translations';
import type { CachedRecords } from '@/domain/records/cachedRecords';
import { emoji } from '@/domain/basics/emoji';
import type { CategoryRecord, Factor, FactorRecord, Id } from '@/domain/records/records';
import { sameId, sameName } from '@/domain/basics/same';
import { builtInCategories, type BuiltInCategory } from './builtIn';
import { isOfTheMood, moods, nameOf, switchOf, titleOf } from './names';

/** A factor as the person has it, theirs or a built-in one. Logs keep the chosen ones whole. */
export interface KnownFactor extends Factor {
  id: Id;
  category_id: Id;
  category_title: string;
  /** Offered in its category. */
  enable: boolean;
  isDeleted: 0 | 1;
  position: number;
  icon: string;
  icon_type: number;
  /** Its emoji as code points. */
  icon_single_unicode: string;
}

export interface FactorCategory {
  id: Id;
  title: string;
  enable: boolean;
  isDeleted: 0 | 1;
  icon: string;
  position: number;
  data: KnownFactor[];
}

type Records = Pick<CachedRecords, 'get'>;

const isSet = (flag: unknown): boolean => Number(flag ?? 0) === 1;
/** Those that share a place stand in the same order on every phone. */
const byPosition = (one: { id: Id; position: number }, other: { id: Id; position: number }) =>
  one.position - other.position || one.id - other.id;

export const isOffered = ({ enable, isDeleted }: Pick<FactorCategory, 'enable' | 'isDeleted'>): boolean =>
  enable && isDeleted === 0;

const placeOf = (id: Id): number => builtInCategories.findIndex((category) => category.id === id);

export const isBuiltIn = (id: Id): boolean => placeOf(id) >= 0;

type Category = Omit<FactorCategory, 'data'>;

/** As it is before anybody changed it. One of the person's own is nothing without its record. */
function beforeRecords(id: Id): Category {
  const place = placeOf(id);
  if (!isBuiltIn(id)) return { id, title: '', enable: false, isDeleted: 1, icon: '', position: 0 };
  const { title, icon, isOn } = builtInCategories[place];
  return { id, title: translations[title], enable: isOn, isDeleted: 0, icon, position: place };
}

const withRecord = (category: Category, record: CategoryRecord): Category => ({
  id: category.id,
  title: record.title ? titleOf(category.id, record.title) : category.title,
  enable: record.enable == null ? category.enable : isSet(record.enable),
  isDeleted: isSet(record.isDeleted) ? 1 : 0,
  icon: record.icon ?? category.icon,
  position: Number(record.position ?? category.position),
});

function factorFromTable(
  { id: category_id, title: category_title, icon }: Category,
  [id, picture, name]: BuiltInCategory['factors'][number],
  position: number,
): KnownFactor {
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

/** A factor as its record has it, and for the rest as it was known. */
function factorFrom(
  record: FactorRecord,
  known: KnownFactor | undefined,
  category: Category,
  place: number,
): KnownFactor {
  const { icon_single_unicode: picture, icon_type: type } = record;
  const id = Number(record.id);
  return {
    id,
    name: record.name ? nameOf(id, record.name) : (known?.name ?? ''),
    category_id: category.id,
    category_title: category.title,
    enable: record.enable == null ? (known?.enable ?? true) : isSet(record.enable),
    isDeleted: isSet(record.archive) || known?.isDeleted ? 1 : 0,
    position: record.item_pos ?? known?.position ?? place,
    icon: category.icon,
    icon_type: picture ? type || 1 : (known?.icon_type ?? type ?? 0),
    icon_single_unicode: picture || known?.icon_single_unicode || '',
  };
}

/** The category with its factors: what the person made of the built-in ones, and their own. */
function withFactors(category: Category, records: readonly FactorRecord[]): FactorCategory {
  const table = builtInCategories[placeOf(category.id)]?.factors ?? [];
  const factors = new Map(table.map((row, place) => [row[0], factorFromTable(category, row, place)]));
  records.forEach((record, place) => {
    if (!sameId(record.category_id, category.id)) return;
    const known = factors.get(Number(record.id));
    if (known || record.name) factors.set(Number(record.id), factorFrom(record, known, category, place));
  });
  return { ...category, data: [...factors.values()].sort(byPosition) };
}

/** All categories with their factors, as the person has them. The mood has its own two: see `factorGroup`. */
export function factorCatalogue(records: Records, { showMood }: { showMood: boolean }): FactorCategory[] {
  const isHere = ({ id }: { id: Id }) => !isOfTheMood(Number(id));
  const categories = new Map(builtInCategories.filter(isHere).map(({ id }) => [id, beforeRecords(id)]));
  for (const record of (records.get(apiEndpoints.GET_CATEGORY_ENDPOINT) ?? []).filter(isHere)) {
    const id = Number(record.id);
    const known = categories.get(id);
    if (known || record.title) categories.set(id, withRecord(known ?? beforeRecords(id), record));
  }
  // The mood's own step asks for these.
  if (showMood) categories.set(moods, { ...categories.get(moods)!, enable: false });
  const factors = records.get(apiEndpoints.GET_FACTOR_ENDPOINT) ?? [];
  return [...categories.values()].map((category) => withFactors(category, factors)).sort(byPosition);
}

/**
 * One category with its factors, as a tracker asks for it together with its entries: it is on until somebody switches
 * it off. One that is not there counts as removed.
 */
export function factorGroup(records: Records, id: Id): FactorCategory {
  const own = switchOf(id);
  const category = (records.get(apiEndpoints.GET_CATEGORY_ENDPOINT) ?? [])
    .filter((record) => sameId(record.id, own))
    .reduce(withRecord, { ...beforeRecords(own), enable: true });
  // The mood's two have names of their own.
  const named = own === id ? category : { ...category, id, title: beforeRecords(id).title };
  return withFactors(named, records.get(apiEndpoints.GET_FACTOR_ENDPOINT) ?? []);
}

/** What the person calls their factors now: logs have the names of their day. */
export const renamedFactors = (factors: readonly FactorRecord[] = []): ReadonlyMap<Id, string> =>
  new Map(factors.flatMap(({ id, name }) => (name ? [[Number(id), name] as const] : [])));

/** The same for their categories. */
export const renamedCategories = (categories: readonly CategoryRecord[] = []): ReadonlyMap<Id, string> =>
  new Map(categories.flatMap(({ id, title }) => (title ? [[Number(id), title] as const] : [])));

/** The factor that a reminder asks about. */
export function findFactor(
  catalogue: readonly Pick<FactorCategory, 'data'>[],
  { type_id, plan_name }: { type_id?: unknown; plan_name?: string },
): KnownFactor | undefined {
  return catalogue
    .flatMap(({ data }) => data)
    .find((factor) => (type_id ? sameId(factor.id, type_id) : sameName(factor.name, plan_name)));
}

export const factorEmoji = ({ icon_single_unicode: picture }: Factor): string => emoji(picture);

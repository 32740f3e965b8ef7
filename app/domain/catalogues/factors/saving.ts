import { apiEndpoints } from '@/config/apiEndpoints';
import translations from '@/i18n/translations';
import type { CachedRecords } from '@/domain/records/cachedRecords';
import type { Id } from '@/domain/records/records';
import type { Write } from '@/domain/records/writes';
import { builtInCategories } from './builtIn';
import type { FactorCategory, KnownFactor } from './catalogue';
import { isOfTheMood, nameInRecords, switchOf, titleInRecords } from './names';

type Category = Omit<FactorCategory, 'data'>;
type CategoryChange = Partial<Omit<Category, 'id'>>;
type FactorChange = Partial<
  Pick<KnownFactor, 'name' | 'enable' | 'isDeleted' | 'position' | 'icon_single_unicode'>
>;

/** The mood's groups are switched together, by a record with a title of its own. */
const titleOfMoods = () => translations[builtInCategories.find(({ id }) => id === switchOf(100))!.title];

function categoryRecord({ id, title, icon, enable, isDeleted, position }: Category) {
  const own = switchOf(id);
  const named = isOfTheMood(id) ? titleOfMoods() : title;
  return { id: own, title: titleInRecords(own, named), icon, enable, isDeleted, position };
}

/** What requests call the fields of a factor. */
const sentAs = { position: 'item_pos', isDeleted: 'archive' } as const;
const inRequest = (field: string): string => sentAs[field as keyof typeof sentAs] ?? field;

const factorRecord = ({
  id,
  name,
  enable,
  icon,
  position,
  isDeleted,
  category_id,
  ...rest
}: KnownFactor) => ({
  id,
  enable,
  name: nameInRecords(id, name),
  icon,
  item_pos: position,
  archive: isDeleted,
  category_id,
  icon_single_name: '',
  icon_single_type: 1,
  icon_single_unicode: rest.icon_single_unicode,
  category_title: rest.category_title,
});

const inOrder = <Row extends object>(rows: readonly Row[]): Row[] =>
  rows.map((row, position) => ({ ...row, position }));

// Each write says what the person changed: what somebody else has made of the rest stays.

export const newCategory = (category: Category): Write => ({
  path: apiEndpoints.CREATE_CATEGORY_ENDPOINT,
  data: categoryRecord(category),
});

export const changeCategory = (category: Category, changes: CategoryChange): Write => ({
  ...newCategory({ ...category, ...changes }),
  changed: Object.keys(changes),
});

export const orderCategories = (categories: readonly Category[]): Write => ({
  path: apiEndpoints.CREATE_CATEGORY_ENDPOINT,
  data: { multi: true, data: inOrder(categories).map(categoryRecord) },
  changed: ['position'],
});

export const newFactor = (factor: KnownFactor): Write => ({
  path: apiEndpoints.CREATE_FACTOR_ENDPOINT,
  data: factorRecord(factor),
});

export const changeFactor = (factor: KnownFactor, changes: FactorChange): Write => ({
  ...newFactor({ ...factor, ...changes }),
  changed: Object.keys(changes).map(inRequest),
});

export const changeFactors = (factors: readonly KnownFactor[], changed: (keyof FactorChange)[]): Write => ({
  path: apiEndpoints.CREATE_FACTOR_ENDPOINT,
  data: { multi: true, data: factors.map(factorRecord) },
  changed: changed.map(inRequest),
});

export const orderFactors = (factors: readonly KnownFactor[]): Write =>
  changeFactors(inOrder(factors), ['position']);

const firstPlaces = new Map(
  builtInCategories.flatMap(({ factors }) => factors.map(([id], place) => [id, place])),
);

/** The built-in factors as they came, and the person's own behind them as they stand. */
export const inFirstOrder = (factors: readonly KnownFactor[]): KnownFactor[] => {
  const placeOf = ({ id }: KnownFactor) => firstPlaces.get(id) ?? factors.length + firstPlaces.size;
  return [...factors].sort((one, other) => placeOf(one) - placeOf(other));
};

const [firstOwnId, lastOwnId] = [10_001, 999_999];

/**
 * A number for a category or factor of the person's own. The service keeps it, so it must differ from what another
 * of the person's phones draws meanwhile: one more than the highest would not.
 */
export function newFactorId(records: Pick<CachedRecords, 'get'>): Id {
  const lists = [apiEndpoints.GET_CATEGORY_ENDPOINT, apiEndpoints.GET_FACTOR_ENDPOINT];
  const used = new Set(lists.flatMap((key) => records.get(key) ?? []).map(({ id }) => Number(id)));
  for (;;) {
    const id = firstOwnId + Math.floor(Math.random() * (lastOwnId - firstOwnId + 1));
    if (!used.has(id)) return id;
  }
}

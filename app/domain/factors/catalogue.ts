import { apiEndpoints } from '@/config/apiEndpoints';
import { codePoints } from '@/i18n/lists/emojiRows';
import english from '@/i18n/texts/en';
import translations, { type TextKey } from '@/i18n/translations';
import type { CachedRecords } from '../cachedRecords';
import { emoji } from '../emoji';
import type { Factor, Flag, Id } from '../records';
import { sameId, sameName } from '../same';
import type { Write } from '../writeRules/types';
import { builtInCategories, type BuiltInCategory } from './builtIn';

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

interface CategoryRecord {
  id: Id;
  title: string;
  enable: Flag;
  isDeleted: Flag;
  icon: string;
  position: number;
}

interface FactorRecord {
  id: Id;
  name: string;
  category_id: Id;
  category_title?: string;
  enable: Flag;
  item_pos?: number | null;
  archive?: Flag | null;
  icon: string;
  icon_type?: number | null;
  icon_single_unicode?: string | null;
}

type Records = Pick<CachedRecords, 'get'>;

const goodMood = 100;
const lowMood = 101;
/** The one record that switches both groups of the mood. */
const moods = 25;
const ofTheMood: readonly Id[] = [goodMood, lowMood];

const isSet = (flag: unknown): boolean => Number(flag ?? 0) === 1;
const byPosition = (one: { position: number }, other: { position: number }) => one.position - other.position;

export const isOffered = ({ enable, isDeleted }: Pick<FactorCategory, 'enable' | 'isDeleted'>): boolean =>
  enable && isDeleted === 0;

// ---------------------------------------------------------------- names

/** Where records call a built-in category otherwise than people read it in English. */
const titlesInRecords: Record<Id, string> = {
  2: 'Social',
  3: 'Virus Risk Factors',
  9: 'Ailment',
  14: 'Lunar Cycle',
  [moods]: 'Moods',
};

const titleKeys = new Map(builtInCategories.map(({ id, title }) => [id, title]));
const nameKeys = new Map(
  builtInCategories.flatMap(({ factors }) => factors.map(([id, , name]) => [id, name])),
);

const recordedTitle = (id: Id, key: TextKey): string => titlesInRecords[id] ?? english[key];

/** What nobody renamed is read in the person's language: records name it in English. */
function titleOf({ id, title }: Pick<CategoryRecord, 'id' | 'title'>): string {
  const key = titleKeys.get(Number(id));
  return key && [recordedTitle(Number(id), key), english[key]].includes(title) ? translations[key] : title;
}

function nameOf({ id, name }: Pick<FactorRecord, 'id' | 'name'>): string {
  const key = nameKeys.get(Number(id));
  return key && name === english[key] ? translations[key] : name;
}

// ---------------------------------------------------------------- reading

function fromTable({ id, title, icon, isOn, factors }: BuiltInCategory, position: number): FactorCategory {
  const category_title = translations[title];
  const data = factors.map(([factorId, picture, name], place): KnownFactor => ({
    id: factorId,
    name: translations[name],
    category_id: id,
    category_title,
    enable: true,
    isDeleted: 0,
    position: place,
    icon,
    icon_type: 1,
    icon_single_unicode: codePoints(picture),
  }));
  return { id, title: category_title, enable: isOn, isDeleted: 0, icon, position, data };
}

const listOf = <Row>(records: Records, key: string): readonly Row[] => records.get<Row[]>(key) ?? [];

/** A factor as its record has it, and for the rest as it was known. */
function withRecord(
  record: FactorRecord,
  known: KnownFactor | undefined,
  category: FactorCategory,
  place: number,
): KnownFactor {
  const { icon_single_unicode: picture, icon_type: type } = record;
  return {
    id: Number(record.id),
    name: nameOf(record),
    category_id: category.id,
    category_title: known?.category_title ?? record.category_title ?? category.title,
    enable: isSet(record.enable),
    isDeleted: isSet(record.archive) || known?.isDeleted ? 1 : 0,
    position: record.item_pos ?? known?.position ?? place,
    icon: record.icon,
    icon_type: picture ? type || 1 : (known?.icon_type ?? type ?? 0),
    icon_single_unicode: picture || known?.icon_single_unicode || '',
  };
}

/** The category's factors with what the person made of them, and with their own. */
function withRecords(category: FactorCategory, records: readonly FactorRecord[]): KnownFactor[] {
  const factors = new Map(category.data.map((factor) => [factor.id, factor]));
  records.forEach((record, place) => {
    if (!sameId(record.category_id, category.id)) return;
    const id = Number(record.id);
    factors.set(id, withRecord(record, factors.get(id), category, place));
  });
  return [...factors.values()].sort(byPosition);
}

/** All categories with their factors, as the person has them. The mood has its own two: see `factorGroup`. */
export function factorCatalogue(records: Records, { showMood }: { showMood: boolean }): FactorCategory[] {
  const isHere = ({ id }: { id: Id }) => !ofTheMood.includes(Number(id));
  const categories = new Map(
    builtInCategories.filter(isHere).map((row, place) => [row.id, fromTable(row, place)]),
  );
  for (const record of listOf<CategoryRecord>(records, apiEndpoints.GET_CATEGORY_ENDPOINT).filter(isHere)) {
    const id = Number(record.id);
    categories.set(id, {
      ...switchesOf(record),
      id,
      title: titleOf(record),
      data: categories.get(id)?.data ?? [],
    });
  }
  // The mood's own step asks for these.
  const mood = categories.get(moods)!;
  if (showMood) categories.set(moods, { ...mood, enable: false });
  const factors = listOf<FactorRecord>(records, apiEndpoints.GET_FACTOR_ENDPOINT);
  return [...categories.values()]
    .map((category) => ({ ...category, data: withRecords(category, factors) }))
    .sort(byPosition);
}

const switchesOf = ({ enable, isDeleted, icon, position }: CategoryRecord) => ({
  enable: isSet(enable),
  isDeleted: isSet(isDeleted) ? (1 as const) : (0 as const),
  icon,
  position: Number(position),
});

/** The category whose record switches the group. */
const switchOf = (id: Id): Id => (ofTheMood.includes(id) ? moods : id);
const placeOf = (id: Id): number => builtInCategories.findIndex((category) => category.id === id);

/** A category that a tracker asks for together with its entries. It is on until somebody switches it off. */
export function factorGroup(records: Records, id: Id): FactorCategory {
  const category = fromTable(builtInCategories[placeOf(id)], placeOf(switchOf(id)));
  const record = listOf<CategoryRecord>(records, apiEndpoints.GET_CATEGORY_ENDPOINT)
    .filter((one) => sameId(one.id, switchOf(id)))
    .at(-1);
  const switches = record ? switchesOf(record) : { enable: true };
  const data = withRecords(category, listOf(records, apiEndpoints.GET_FACTOR_ENDPOINT));
  return { ...category, ...switches, data };
}

/** The factor that a reminder asks about. */
export function findFactor(
  catalogue: readonly FactorCategory[],
  { type_id, plan_name }: { type_id?: unknown; plan_name?: string },
): KnownFactor | undefined {
  return catalogue
    .flatMap(({ data }) => data)
    .find((factor) => (type_id ? sameId(factor.id, type_id) : sameName(factor.name, plan_name)));
}

export const factorEmoji = ({ icon_single_unicode: picture }: Factor): string =>
  emoji(picture as string | undefined);

// ---------------------------------------------------------------- writing

/** Saves a category, without its factors. The mood's groups are switched together. */
export function categoryWrite({ id, title, icon, enable, isDeleted, position }: FactorCategory): Write {
  const own = switchOf(id);
  const key = titleKeys.get(own);
  const isNamedByUs = key !== undefined && (own !== id || title === translations[key]);
  const data = {
    id: own,
    title: isNamedByUs ? recordedTitle(own, key) : title,
    icon,
    enable,
    isDeleted,
    position,
  };
  return { path: apiEndpoints.CREATE_CATEGORY_ENDPOINT, data };
}

export function factorsWrite(factors: readonly KnownFactor[]): Write {
  const rows = factors.map(({ id, name, enable, icon, position, isDeleted, category_id, ...factor }) => {
    const key = nameKeys.get(id);
    return {
      id,
      enable,
      name: key && name === translations[key] ? english[key] : name,
      icon,
      item_pos: position,
      archive: isDeleted,
      category_id,
      icon_single_name: '',
      icon_single_type: 1,
      icon_single_unicode: factor.icon_single_unicode,
      category_title: factor.category_title,
    };
  });
  return { path: apiEndpoints.CREATE_FACTOR_ENDPOINT, data: { multi: true, data: rows } };
}

const [firstOwnId, lastOwnId] = [10_001, 999_999];

/**
 * A number for a category or factor of the person's own. The service keeps it, so it must differ from what another
 * of the person's phones draws meanwhile: one more than the highest would not.
 */
export function newFactorId(records: Records): Id {
  const lists = [apiEndpoints.GET_CATEGORY_ENDPOINT, apiEndpoints.GET_FACTOR_ENDPOINT];
  const used = new Set(lists.flatMap((key) => listOf<{ id: Id }>(records, key)).map(({ id }) => Number(id)));
  for (;;) {
    const id = firstOwnId + Math.floor(Math.random() * (lastOwnId - firstOwnId + 1));
    if (!used.has(id)) return id;
  }
}

import english from '@/i18n/en/texts';
import translations, { type TextKey } from '@/i18n/translations';
import type { Factor, Id } from '@/domain/records/records';
import { displayName } from '../displayName';
import { builtInCategories } from './builtIn';

/** The category "Moods". Its record enables or disables both groups of the mood tracker. */
export const moodCategoryId = 25;
/** True for the two groups of the mood tracker: 100 for a good mood, 101 for a low one. */
export const isMoodGroup = (id: Id): boolean => id === 100 || id === 101;

/** Returns the id of the category whose record enables or disables the group. */
export const recordIdOf = (id: Id): Id => (isMoodGroup(id) ? moodCategoryId : id);

/** The titles of built-in categories in records, where they differ from the English texts. */
const recordTitles: Record<Id, string> = {
  2: 'Social',
  3: 'Virus Risk Factors',
  9: 'Ailment',
  14: 'Lunar Cycle',
  [moodCategoryId]: 'Moods',
};

const titleKeys = new Map(builtInCategories.map(({ id, title }) => [id, title]));
const nameKeys = new Map(
  builtInCategories.flatMap(({ factors }) => factors.map(([id, , name]) => [id, name])),
);

/** True if the user has added the factor. */
export const isCustomFactor = ({ id }: Pick<Factor, 'id'>): boolean => !nameKeys.has(Number(id));

const recordTitleOf = (id: Id, key: TextKey): string => recordTitles[id] ?? english[key];

/** Translates the title of a built-in category, unless the user has renamed it. */
export function translateCategoryTitle(id: Id, title: string): string {
  const key = titleKeys.get(id);
  return key && [recordTitleOf(id, key), english[key]].includes(title) ? translations[key] : title;
}

/** Former English names of factors, which older logs have. */
const formerNames: Partial<Record<TextKey, string>> = {
  factor_screen: 'Much screen time',
  factor_partner: 'Time for two',
  factor_indoors: 'An event indoors',
  factor_practice: 'Clinic or practice',
  factor_ill_contact: 'Met someone ill',
  factor_fatty: 'Something fatty',
  factor_calm_belly: 'Calm belly',
  factor_heavy_stomach: 'Heavy stomach',
  factor_much_pollen: 'Much pollen',
  factor_waters_broke: 'Waters broke',
  factor_saved_money: 'Saved something',
  factor_cleaning_agents: 'Cleaning agents',
  factor_incomplete: 'Not complete',
  factor_sugar: 'Much sugar',
  factor_checkup: 'Check-up',
  factor_crying: 'Much crying',
};

/** Returns the current English name of a built-in factor for its former one. Other names stay. */
export function currentEnglishName({ id, name }: Pick<Factor, 'id' | 'name'>): string {
  const key = nameKeys.get(Number(id));
  return key && formerNames[key] === name ? english[key] : name;
}

/** Translates the name of a built-in factor, unless the user has renamed it. */
export function translateFactorName(id: Id, name: string): string {
  const key = nameKeys.get(id);
  return key && currentEnglishName({ id, name }) === english[key] ? translations[key] : name;
}

/**
 * Returns the name of a logged factor in the user's language. The id matters because English has one name for
 * some factors that other languages tell apart.
 */
export const factorName = ({ id, name }: Pick<Factor, 'id' | 'name'>): string =>
  displayName(translateFactorName(Number(id), name));

/** Names that mean something else in another category: blood in the stool, and in the urine. */
const ambiguousNames: readonly (TextKey | undefined)[] = [
  'factor_blood',
  'factor_urgency',
  'factor_fever',
  'factor_dry_skin',
  'factor_oily_skin',
  'factor_weather_cloudy',
  'factor_cloudy_urine',
];

/** Returns "Blood (Stool)" for names that several categories have, and undefined for all others. */
export function nameWithCategory(factor: Pick<Factor, 'id' | 'name'>): string | undefined {
  const id = Number(factor.id);
  if (!ambiguousNames.includes(nameKeys.get(id))) return undefined;
  const category = builtInCategories.find(({ factors }) => factors.some(([factorId]) => factorId === id))!;
  return `${factorName(factor)} (${translations[category.title]})`;
}

/** Returns the title that records have for a title in the user's language. */
export function toRecordTitle(id: Id, title: string): string {
  const key = titleKeys.get(id);
  return key && title === translations[key] ? recordTitleOf(id, key) : title;
}

/** Returns the name that records have for a factor's name in the user's language. */
export function toRecordName(id: Id, name: string): string {
  const key = nameKeys.get(id);
  return key && name === translations[key] ? english[key] : name;
}

/**
 * Returns a chosen factor as logs store it: with English names, which every language and phone recognises.
 */
export function toLoggedFactor<Chosen extends Factor>(factor: Chosen): Chosen {
  const { id, name, category_id, category_title } = factor;
  return {
    ...factor,
    name: toRecordName(Number(id), name),
    ...(category_title && { category_title: toRecordTitle(Number(category_id), category_title) }),
  };
}

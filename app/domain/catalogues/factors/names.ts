import english from '@/i18n/en/texts';
import translations, { type TextKey } from '@/i18n/translations';
import type { Factor, Id } from '@/domain/records/records';
import { displayName } from '../displayName';
import { builtInCategories } from './builtIn';

/** The one record that switches both groups of the mood, the good and the low one. */
export const moods = 25;
export const isOfTheMood = (id: Id): boolean => id === 100 || id === 101;

/** The category whose record switches the group. */
export const switchOf = (id: Id): Id => (isOfTheMood(id) ? moods : id);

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

/** The person has added it: the app comes without it. */
export const isOwnFactor = ({ id }: Pick<Factor, 'id'>): boolean => !nameKeys.has(Number(id));

const recordedTitle = (id: Id, key: TextKey): string => titlesInRecords[id] ?? english[key];

/** What nobody renamed is read in the person's language: records name it in English. */
export function titleOf(id: Id, title: string): string {
  const key = titleKeys.get(id);
  return key && [recordedTitle(id, key), english[key]].includes(title) ? translations[key] : title;
}

/** What some were called in English before: what was logged then has these names. */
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

/** The present English name of a built-in one for a former one; all else stays. */
export function presentName({ id, name }: Pick<Factor, 'id' | 'name'>): string {
  const key = nameKeys.get(Number(id));
  return key && formerNames[key] === name ? english[key] : name;
}

export function nameOf(id: Id, name: string): string {
  const key = nameKeys.get(id);
  return key && presentName({ id, name }) === english[key] ? translations[key] : name;
}

/** A logged one: two groups may have the same English name for what other languages tell apart. */
export const factorName = ({ id, name }: Pick<Factor, 'id' | 'name'>): string =>
  displayName(nameOf(Number(id), name));

/** What means something else in another category: blood in the stool and in the urine. */
const ambiguous: readonly (TextKey | undefined)[] = [
  'factor_blood',
  'factor_urgency',
  'factor_fever',
  'factor_dry_skin',
  'factor_oily_skin',
  'factor_weather_cloudy',
  'factor_cloudy_urine',
];

/** "Blood (Stool)", for where its category doesn't stand beside it; nothing where the name says it all. */
export function nameInCategory(factor: Pick<Factor, 'id' | 'name'>): string | undefined {
  const id = Number(factor.id);
  if (!ambiguous.includes(nameKeys.get(id))) return undefined;
  const category = builtInCategories.find(({ factors }) => factors.some(([one]) => one === id))!;
  return `${factorName(factor)} (${translations[category.title]})`;
}

/** A title as people read it, for the record. */
export function titleInRecords(id: Id, title: string): string {
  const key = titleKeys.get(id);
  return key && title === translations[key] ? recordedTitle(id, key) : title;
}

export function nameInRecords(id: Id, name: string): string {
  const key = nameKeys.get(id);
  return key && name === translations[key] ? english[key] : name;
}

/** A chosen one as logs keep it: read in another language, or on another phone, it is still the same. */
export function asLogged<Chosen extends Factor>(factor: Chosen): Chosen {
  const { id, name, category_id, category_title } = factor;
  return {
    ...factor,
    name: nameInRecords(Number(id), name),
    ...(category_title && { category_title: titleInRecords(Number(category_id), category_title) }),
  };
}

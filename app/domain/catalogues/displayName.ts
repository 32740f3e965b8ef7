import { decodeEntities } from '../basics/entities';
import { englishName, ownNames, translatedNames } from '@/i18n/lists/translatedNames';
import translations, { type TextKey } from '@/i18n/translations';
import { assessmentText } from './assessments';
import { vitals } from './vitals';

/** Items that the app makes itself carry these names in records; people read the text of the key. */
const builtInNames: Record<string, TextKey> = {
  ...Object.fromEntries(vitals.map(({ name, title }) => [name, title])),
  backend_mood: 'mood_1',
  backend_weather: 'factor_weather',
  backend_stool: 'stool',
  backend_sleep: 'sleep',
  backend_factor: 'jfactor',
  backend_diary: 'diaryentry',
  backend_water: 'water',
  'Well Being': 'well_being_measurement',
  backend_period: 'cycle_reminder_period',
  backend_flow: 'cycle_reminder_flow',
  backend_fertile: 'cycle_reminder_fertile',
  backend_ovulation: 'cycle_reminder_ovulation',
  backend_not_fertile: 'cycle_reminder_not_fertile',
  backend_pms: 'cycle_reminder_pms',
  backend_cycle: 'cycle_reminder_cycle',
  'My CarePlan': 'default_plan_name',
  Tiredness: 'assessment_pack_2',
  Drowsiness: 'assessment_pack_3',
  'Lack of Appetite': 'assessment_pack_5',
  Wellbeing: 'assessment_pack_9',
};

/** Catalogue and plans know substances by English names. */
const medicationName = translatedNames('medications');
/** Plans of others, and those made in another language, name the rest in English too. */
const listedName = translatedNames('names');

/**
 * An item's name to read: built-in ones and those of the catalogues in the person's language, others with "&amp;" as "&".
 * Records may have a number there.
 */
export function displayName(name: string | null | undefined): string {
  const text = String(name ?? '');
  if (Object.hasOwn(builtInNames, text)) return translations[builtInNames[text]];
  const own = assessmentText(text);
  return own ?? listedName(medicationName(text.includes('&') ? decodeEntities(text) : text));
}

/** Foods are in none of those lists and are called as people typed them: what "Pain" is to a French person, is bread. */
export const itemTitle = (kind: string | undefined, name: string | null | undefined): string =>
  kind === 'nutrition' ? decodeEntities(String(name ?? '')) : displayName(name);

/**
 * What all names of a thing have in common, whatever the language. Built-in items have another one in records than people
 * read, and what was chosen in German was recorded so for years.
 */
export const nameKey = (name: string | null | undefined): string =>
  englishName(displayName(name)).trim().toLowerCase();

/** All names under which logs may have it, in small letters. */
export function recordedNames(name: string): string[] {
  if (name.startsWith('backend_')) return [name.toLowerCase()];
  const english = englishName(displayName(name));
  return [...new Set([name, english, ...ownNames(english)].map((one) => one.trim().toLowerCase()))];
}

/** Whether both mean the same thing. */
export const readsAs = (one: string | null | undefined, other: string | null | undefined): boolean =>
  nameKey(one) === nameKey(other);

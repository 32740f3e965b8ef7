import { decodeEntities } from '../basics/htmlEntities';
import { englishName, translationsOfName, createNameTranslator } from '@/i18n/lists/translatedNames';
import translations, { type TextKey } from '@/i18n/translations';
import { assessmentName } from './assessments';
import { vitals } from './vitals';

/** The texts for names that the app itself writes into records. */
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

/** Records have the English names of substances. */
const translateMedication = createNameTranslator('medications');
/** Plans that were shared, or made in another language, have English names of other items, too. */
const translateListed = createNameTranslator('names');

/**
 * Returns the name of an item in the user's language. Names that aren't in the catalogues stay, with "&" for
 * "&amp;".
 */
export function displayName(name: string | null | undefined): string {
  const text = String(name ?? '');
  if (Object.hasOwn(builtInNames, text)) return translations[builtInNames[text]];
  const assessment = assessmentName(text);
  return assessment ?? translateListed(translateMedication(text.includes('&') ? decodeEntities(text) : text));
}

/** Returns the name of an item as users read it. Foods are never translated: "Pain" is French for bread. */
export const itemTitle = (kind: string | undefined, name: string | null | undefined): string =>
  kind === 'nutrition' ? decodeEntities(String(name ?? '')) : displayName(name);

/**
 * Returns the English name in lower case, as the key to compare names. Records may have the name that the app
 * wrote, the English one, or one in another language.
 */
export const nameKey = (name: string | null | undefined): string =>
  englishName(displayName(name)).trim().toLowerCase();

/** Returns all names that logs may have for an item, in lower case. */
export function recordedNames(name: string): string[] {
  if (name.startsWith('backend_')) return [name.toLowerCase()];
  const english = englishName(displayName(name));
  return [
    ...new Set(
      [name, english, ...translationsOfName(english)].map((recorded) => recorded.trim().toLowerCase()),
    ),
  ];
}

/** True if both names mean the same item, also in different languages. */
export const hasSameMeaning = (a: string | null | undefined, b: string | null | undefined): boolean =>
  nameKey(a) === nameKey(b);

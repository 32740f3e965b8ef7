/*
 * Builds the phone's search entries from a fixed table, the user's plans and the store's plans.
 * The three functions keep no state; each call returns a new list with the texts of the language
 * set at that moment, so a list built before a change of language keeps the old texts. The forms
 * of identifier (`1`, `med_5`, `store_31`) must stay distinct, because `findSearchTarget` in
 * `intentTargets` chooses the target by them alone.
 */
import translations, { textsInFamily, type TextKey } from '@/i18n/translations';
import { displayName } from '../catalogues/displayName';
import { isDeleted } from '../plans/planList';
import type { CarePlan } from '../records/records';

/** An entry in the phone's own search. Tapping it opens the app with its identifier. */
interface SearchIndexItem {
  /**
   * Comes back as the `key` of a `search` intent. `findSearchTarget` tests the prefixes and reads
   * the store id after the underscore, so `store_31` yields `31`; a new format must be changed in
   * both places.
   */
  uniqueIdentifier: string;
  /**
   * Has no influence on what opens, as `findIntentTarget` doesn't receive it.
   */
  domain: string;
  title: string;
  contentDescription: string;
  /** The name of a picture in the app's resources. */
  thumbnailName?: string;
  /**
   * Left out altogether for rows without a keyword family, such as 10 to 18.
   */
  keywords?: string[];
}

/**
 * Taken from the parameter of `textsInFamily`, so a prefix which that function doesn't accept
 * fails the type check in the table.
 */
type KeywordFamily = Parameters<typeof textsInFamily>[0];
/**
 * A row is read by position, so one with keywords but no picture needs `undefined` between them,
 * as in row 8. Title and description are keys, not texts: they are looked up in each call, as
 * texts stored here would keep the language of the moment the module loaded. A new id also needs a
 * target in `searchTargets` or `findSearchTarget`, or tapping its entry finds none.
 */
type AppEntry = [
  id: number,
  domain: string,
  title: TextKey,
  description: TextKey,
  thumbnail?: string,
  keywords?: KeywordFamily,
];

// Two entries have the id 20. The search keeps the later one.
const appEntries: AppEntry[] = [
  [1, 'check-in', 'checkIn_diary', 'checkIn_diary_description', 'Diary', 'checkIn_diary_keyword_'],
  [
    2,
    'check-in',
    'medication_tracker',
    'checkIn_medicine_description',
    'Medicine',
    'checkIn_medicine_keyword_',
  ],
  [
    3,
    'check-in',
    'checkIn_symptoms',
    'checkIn_symptoms_description',
    'Symptoms',
    'checkIn_symptoms_keyword_',
  ],
  [
    4,
    'check-in',
    'checkIn_measurements',
    'checkIn_measurements_description',
    'Measurement',
    'checkIn_measurements_keyword_',
  ],
  [
    5,
    'check-in',
    'checkIn_nutrition',
    'checkIn_nutrition_description',
    'Nutrition',
    'checkIn_nutrition_keyword_',
  ],
  [
    6,
    'check-in',
    'checkIn_activity',
    'checkIn_activity_description',
    'Activity',
    'checkIn_activity_keyword_',
  ],
  [7, 'check-in', 'checkIn_therapy', 'checkIn_therapy_description', 'Therapy', 'checkIn_therapy_keyword_'],
  [21, 'check-in', 'fluidTracker', 'checkIn_fluid_description', 'Fluid', 'checkIn_fluid_keyword_'],
  [19, 'check-in', 'checkIn_factor', 'checkIn_factor_description', 'Factor', 'checkIn_factor_keyword_'],
  [20, 'check-in', 'checkIn_sleep', 'checkIn_sleep_description', 'Sleep Tracker', 'checkIn_sleep_keyword_'],
  [20, 'check-in', 'sleep_tracker', 'checkIn_sleep_description', 'Sleep Tracker', 'checkIn_sleep_keyword_'],
  [22, 'check-in', 'stool_tracker', 'checkIn_stool_description', 'Stool Tracker', 'checkIn_stool_keyword_'],
  [23, 'check-in', 'checkIn_weather', 'checkIn_weather_description', 'Weather', 'checkIn_weather_keyword_'],
  [25, 'check-in', 'checkIn_mood', 'checkIn_mood_description', 'Mood', 'checkIn_mood_keyword_'],
  [8, 'doctor', 'talk_to_doctor', 'talk_to_doctor_description', undefined, 'talk_to_doctor_keyword_'],
  [9, 'doctor', 'care_team', 'care_team_description', undefined, 'care_team_keyword_'],
  [10, 'reminder', 'reminders', 'reminders_description'],
  [11, 'reminder', 'appointment', 'appointment_description'],
  [12, 'health', 'goals_sp', 'goals_sp_description'],
  [13, 'health', 'condition_sp', 'condition_sp_description'],
  [14, 'health', 'integration_sp', 'integration_sp_description'],
  [15, 'health', 'medicine_library_sp', 'medicine_library_sp_description'],
  [16, 'health', 'immunization_sp', 'immunization_sp_description'],
  [17, 'reminder', 'med_reminder_sp', 'med_reminder_sp_description'],
  [18, 'pharmacy', 'pharmacy_sp', 'pharmacy_sp_description'],
];

/**
 * Returns entries for the app's trackers and areas, in the current language. What they open is in
 * `searchTargets` (`intentTargets`).
 */
export const appSearchItems = (): SearchIndexItem[] =>
  appEntries.map(([id, domain, title, description, thumbnailName, keywords]) => ({
    uniqueIdentifier: String(id),
    domain,
    title: translations[title],
    contentDescription: translations[description],
    ...(thumbnailName && { thumbnailName }),
    ...(keywords && { keywords: textsInFamily(keywords) }),
  }));

/**
 * Returns an entry for each medication in the user's plans. Those with the same name have one together,
 * and deleted plans don't count.
 */
export function medicationSearchItems(plans: CarePlan[] = []): SearchIndexItem[] {
  // Keyed by the displayed title, which makes names unique and keeps the order in which they first
  // appear.
  const items = new Map<string, SearchIndexItem>();
  // Deleted plans go first, so that their medications can't claim a name that a current plan also
  // uses. A plan without trackers adds nothing.
  const medications = plans.filter((plan) => !isDeleted(plan)).flatMap((plan) => plan.trackers ?? []);
  for (const { id, med_name, ele_name } of medications) {
    // With `||`, an empty `med_name` also falls back to `ele_name`. The name is translated before
    // the comparison, so duplicates are judged by what the user sees.
    const title = displayName(med_name || ele_name);
    // The first tracker with a name keeps its id: for ids 5 and 6, both Ibuprofen, only `med_5` is
    // made.
    if (!title || items.has(title)) continue;
    // Merging loses no target, since `findSearchTarget` opens the medication tracker for any
    // identifier that starts with `med_`.
    items.set(title, {
      uniqueIdentifier: `med_${id}`,
      domain: 'medication',
      title,
      contentDescription: translations.checkIn_medicine_description,
      thumbnailName: 'Medicine',
      keywords: textsInFamily('checkIn_medicine_keyword_'),
    });
  }
  return [...items.values()];
}

/** Returns an entry for each of the store's plans. */
export const storePlanSearchItems = (
  plans: { id: number | string; name: string; desc: string }[],
): SearchIndexItem[] =>
  plans.map(({ id, name, desc }) => ({
    uniqueIdentifier: `store_${id}`,
    domain: 'carePlan',
    title: name,
    contentDescription: desc,
    thumbnailName: 'defaultPlan',
    keywords: ['careplan', 'store', 'plan', 'Care plan'],
  }));

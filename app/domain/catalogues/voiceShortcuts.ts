/*
 * Builds the voice shortcuts that open screens for a plan, and maps what they send back to a
 * screen. Each row of `screenShortcuts` passes through `createScreenShortcut`, which looks up its
 * texts, to `createVoiceShortcut`, which puts the description together. The key of the row travels
 * along as `userInfo.navigate`, and `shortcutRoutes` turns it into the name of a screen. A new row
 * therefore needs a route under the same key. Texts are read at creation, so existing descriptions
 * keep their language when the user changes it.
 */
import { flavourConstants } from '@/config/flavourConstants';
import translations, { type TextKey } from '@/i18n/translations';
import type { ScreenName } from './route';

/**
 * A voice shortcut, as the phone's system stores it. When the user says the phrase, the app gets `userInfo`.
 */
export interface VoiceShortcutDescription {
  activityType: string;
  persistentIdentifier: string;
  title: string;
  /**
   * `siriData` is the plan as JSON text, so its reader has to parse it. `navigate` is a key of
   * `shortcutRoutes`, not always the name of the screen itself: "Sleep" leads to "SleepTracker".
   */
  userInfo: { siriData: string; navigate: string };
  keyWords: string[];
  isEligibleForSearch: boolean;
  isEligibleForPrediction: boolean;
  suggestedInvocationPhrase: string;
  needsSave: boolean;
  description: string;
}

/**
 * These are text keys, not words. They are translated for each new shortcut, because a translation
 * made here would stay in the language that was set when the module loaded.
 */
const keyWords: TextKey[] = ['symptoms', 'medication', 'tracker', 'health', 'journal', 'alarm', 'pill'];

/** Creates a voice shortcut that opens a screen for a plan. */
export function createVoiceShortcut(
  name: string,
  title: string,
  plan: unknown,
  navigate: string,
  phrase: string,
  description: string,
): VoiceShortcutDescription {
  // Built from the fixed name rather than the translated title, so it stays the same in every
  // language. Two shortcuts with the same name would get the same identifier.
  const identifier = `${flavourConstants.BUNDLE_ID}.${name}`;
  // The fallback for the plan keeps `siriData` a string: `JSON.stringify(undefined)` returns
  // undefined, not text. Without a plan, it is "[]".
  return {
    activityType: identifier,
    persistentIdentifier: identifier,
    title,
    userInfo: { siriData: JSON.stringify(plan ?? []), navigate },
    keyWords: keyWords.map((key) => translations[key]),
    isEligibleForSearch: false,
    isEligibleForPrediction: true,
    suggestedInvocationPhrase: phrase,
    needsSave: true,
    description,
  };
}

/** The shortcut of each screen: its name, and the text keys of its title, phrase and description. */
// prettier-ignore
export const screenShortcuts = {
  SymptomMenu: ['Symptom', 'openCheckInSymptom', 'openCheckInSymptom', 'TrackSymptoms'],
  VitalsMenu: ['Measurements', 'openCheckInMeasurements', 'openCheckInMeasurements', 'TrackMeasurements'],
  MeasurementReminders: ['MeasurementReminders', 'openMeasurementReminders', 'openMeasurementReminders', 'TrackMeasurements'],
  JournalDaily: ['Journal', 'openDiaryScreen', 'openDiaryScreen', 'DiaryScreen'],
  JournalNutrition: ['Nutrition', 'openNutritonScreen', 'openNutritonScreen', 'trackNutrtion'],
  JournalActivity: ['Activity', 'trackActivity', 'openActivityScreen', 'openActivityScreen'],
  JournalFluid: ['Fluid', 'openFLuidScreen', 'openFLuidScreen', 'trackFLuid'],
  JournalTherapy: ['Therapy', 'trackTherapy', 'openTherapyScreen', 'trackTherapy'],
  Factors: ['Factors', 'openCheckInFactors', 'openFactorScreen', 'trackFactors'],
  AdheranceMenu: ['AdheranceMenu', 'medicineAndSupplement', 'medicineAndSupplement', 'trackMedication'],
  Stool: ['Stool', 'stool_tracker', 'stool_tracker', 'stool_tracker'],
  Mood: ['Mood', 'checkIn_mood', 'checkIn_mood', 'checkIn_mood'],
  WeatherTracker: ['WeatherTracker', 'checkIn_weather', 'checkIn_weather', 'checkIn_weather'],
  Sleep: ['Sleep', 'sleep_tracker', 'sleep_tracker', 'sleep_tracker'],
} as const satisfies Record<string, readonly [string, TextKey, TextKey, TextKey]>;

/**
 * Taken from the keys of the table, so a new row extends it without another edit.
 */
export type ShortcutScreen = keyof typeof screenShortcuts;

/** Creates the shortcut that opens a screen for a plan. */
export function createScreenShortcut(screen: ShortcutScreen, plan: unknown): VoiceShortcutDescription {
  // The order must match the columns of the table: three of them are text keys, so the compiler
  // can't notice if two are swapped.
  const [name, title, phrase, description] = screenShortcuts[screen];
  // The name and the screen may differ: the row `JournalFluid` has an identifier that ends in
  // "Fluid", but navigates to "JournalFluid".
  return createVoiceShortcut(
    name,
    translations[title],
    plan,
    screen,
    translations[phrase],
    translations[description],
  );
}

/** Creates the shortcuts of all screens for a plan. */
export const createAllShortcuts = (plan: unknown): VoiceShortcutDescription[] =>
  (Object.keys(screenShortcuts) as ShortcutScreen[]).map((screen) => createScreenShortcut(screen, plan));

/** The screens that shortcuts open, by their `navigate`. */
export const shortcutRoutes: Record<string, ScreenName> = {
  SymptomMenu: 'SymptomMenu',
  VitalsMenu: 'VitalsMenu',
  MeasurementReminders: 'MeasurementReminders',
  JournalDaily: 'JournalDaily',
  JournalNutrition: 'JournalNutrition',
  JournalActivity: 'JournalActivity',
  JournalFluid: 'JournalFluid',
  Fluid: 'JournalFluid',
  JournalTherapy: 'JournalTherapy',
  Factors: 'Factors',
  AdheranceMenu: 'AdheranceMenu',
  Stool: 'StoolTracker',
  Mood: 'MoodTracker',
  MoodTracker: 'MoodTracker',
  WeatherTracker: 'WeatherTracker',
  Sleep: 'SleepTracker',
  Cycle: 'CycleTracker',
  'Check-In': 'Check-In',
  CarePlan: 'Care Plans',
  Reports: 'Reports',
  Appointments: 'Appointments',
  CareTeam: 'Caregivers',
  Dependents: 'Caregivers',
  Goals: 'MyGoals',
  Labs: 'Labs',
  Immunity: 'ImmunizationScreen',
  Conditions: 'ConditionsSettingsScreen',
  Medication: 'DrugSupplements',
  Pharmacy: 'Pharmacy',
};

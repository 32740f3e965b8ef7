import { flavourConstants } from '@/config/flavourConstants';
import translations, { type TextKey } from '@/i18n/translations';

/** What the system keeps of a voice shortcut; it hands `userInfo` back when the shortcut is spoken. */
export interface VoiceShortcutDescription {
  activityType: string;
  persistentIdentifier: string;
  title: string;
  userInfo: { siriData: string; navigate: string };
  keyWords: string[];
  isEligibleForSearch: boolean;
  isEligibleForPrediction: boolean;
  suggestedInvocationPhrase: string;
  needsSave: boolean;
  description: string;
}

const keyWords: TextKey[] = ['symptoms', 'medication', 'tracker', 'health', 'journal', 'alarm', 'pill'];

export function voiceShortcut(
  name: string,
  title: string,
  plan: unknown,
  navigate: string,
  phrase: string,
  description: string,
): VoiceShortcutDescription {
  const identifier = `${flavourConstants.BUNDLE_ID}.${name}`;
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

/** The screens that offer a shortcut: its name, and the keys of its title, phrase and description. */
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

export type ShortcutScreen = keyof typeof screenShortcuts;

/** The shortcut of a tracker's screen for a plan. */
export function screenShortcut(screen: ShortcutScreen, plan: unknown): VoiceShortcutDescription {
  const [name, title, phrase, description] = screenShortcuts[screen];
  return voiceShortcut(
    name,
    translations[title],
    plan,
    screen,
    translations[phrase],
    translations[description],
  );
}

export const allShortcuts = (plan: unknown): VoiceShortcutDescription[] =>
  (Object.keys(screenShortcuts) as ShortcutScreen[]).map((screen) => screenShortcut(screen, plan));

/** The route that a shortcut opens, by the `navigate` that it carries. */
export const shortcutRoutes: Record<string, string> = {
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

/** Each screen's flag for its button, by the name that the screen gives; `asksOnce` has no flag for being closed. */
const buttons: Record<string, { flag: ButtonFlag; asksOnce?: true }> = {
  JournalActivity: { flag: 'activityScreen' },
  JournalTherapy: { flag: 'therapyScreen' },
  JournalFluid: { flag: 'fluidScreen' },
  Fluid: { flag: 'fluidScreen', asksOnce: true },
  JournalNutrition: { flag: 'nutritionScreen' },
  AdheranceMenu: { flag: 'adheranceScreen' },
  VitalsMenu: { flag: 'measurementScreen' },
  Mood: { flag: 'moodScreen' },
  MoodTracker: { flag: 'moodScreen' },
  WeatherTracker: { flag: 'weatherScreen' },
  SymptomMenu: { flag: 'symptomScreen' },
  JournalDaily: { flag: 'diaryScreen' },
  Factors: { flag: 'factorScreen' },
  Sleep: { flag: 'sleepScreen' },
  Stool: { flag: 'stoolScreen' },
  Cycle: { flag: 'cycleScreen' },
  CarePlan: { flag: 'carePlanScreen' },
  Reports: { flag: 'reportsScreen' },
  'Labs&Reprts': { flag: 'labsReportScreen' },
  Appointments: { flag: 'appointmentScreen' },
  Reminders: { flag: 'remindersScreen' },
  CareTeam: { flag: 'careTeamScreen' },
  Dependents: { flag: 'dependentScreen' },
  Pharmacy: { flag: 'pharmacyScreen' },
  Goals: { flag: 'goalsScreen', asksOnce: true },
  Conditions: { flag: 'conditionsScreen', asksOnce: true },
  Immunity: { flag: 'immunityScreen', asksOnce: true },
  Medication: { flag: 'medicationScreen', asksOnce: true },
  Exercise: { flag: 'exerciseScreen', asksOnce: true },
};

// prettier-ignore
const closable = [
  'diaryScreen', 'adheranceScreen', 'symptomScreen', 'measurementScreen', 'moodScreen', 'weatherScreen',
  'activityScreen', 'therapyScreen', 'fluidScreen', 'nutritionScreen', 'factorScreen', 'sleepScreen', 'stoolScreen',
  'cycleScreen', 'carePlanScreen', 'reportsScreen', 'labsReportScreen', 'appointmentScreen', 'careTeamScreen',
  'dependentScreen', 'pharmacyScreen',
] as const;
const others = [
  'goalsScreen',
  'conditionsScreen',
  'immunityScreen',
  'medicationScreen',
  'exerciseScreen',
  'remindersScreen',
] as const;

export type ButtonFlag = (typeof closable)[number] | (typeof others)[number];
export type ButtonFlags = Partial<Record<ButtonFlag, boolean>>;

const allOn = (flags: readonly ButtonFlag[]): ButtonFlags =>
  Object.fromEntries(flags.map((flag) => [flag, true]));

/** Every screen still offers its button. */
export const offeredAtFirst = (): ButtonFlags => allOn([...closable, ...others]);
/** Nobody has closed one yet. */
export const openAtFirst = (): ButtonFlags => allOn(closable);

/** The name of a screen's flags. */
export const shortcutFlag = (screen: string): ButtonFlag | undefined => buttons[screen]?.flag;

/** The flags with the screen's one changed; nothing for a screen that has no such flag. */
export const withOffered = (flags: ButtonFlags, screen: string, isOn: boolean): ButtonFlags | null => {
  const button = buttons[screen];
  return button ? { ...flags, [button.flag]: isOn } : null;
};
export const withOpen = (flags: ButtonFlags, screen: string, isOn: boolean): ButtonFlags | null =>
  buttons[screen]?.asksOnce ? null : withOffered(flags, screen, isOn);

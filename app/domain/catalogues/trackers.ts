import type { TrackerColor } from '@/config/palette';
import type { TextKey } from '@/i18n/translations';
import type { BuiltInTrackerList, ItemList, PageItemList } from '../records/records';
import type { SettingFields, SettingKey } from '../records/settings';
import type { TrackerScreen } from './route';

/** What users can track. `logKinds` has a file for each kind. */
export type TrackerKind =
  | 'diary'
  | 'factor'
  | 'medication'
  | 'symptom'
  | 'measurement'
  | 'mood'
  | 'nutrition'
  | 'fluid'
  | 'activity'
  | 'therapy'
  | 'sleep'
  | 'stool'
  | 'weather'
  | 'assessment'
  | 'cycle';

/** What the watch sends to answer a reminder: a tick, a number, or an entry of this kind. */
export type WatchAnswer = 'tick' | 'number' | 'mood' | 'stool' | 'sleep' | 'weather';

/** A tracker, with its step in the check-in, its settings and its place in plans. */
export interface Tracker {
  /** The id in the saved order of trackers, and in screens. */
  id: number;
  kind: TrackerKind;
  /** The id of its check-in step. */
  step: number;
  /** The type of its items in plans, reminders and notifications. */
  itemType: number;
  /** The store field that is true if the user has the tracker, and the setting that changes it. */
  moduleSwitch: keyof SettingFields;
  settingKey: SettingKey;
  /** The screen of its check-in step. */
  route: TrackerScreen;
  icon: string;
  /** The colour of its tile. */
  color: TrackerColor;
  /** The text keys of its name and its explanation. */
  title: TextKey;
  subTitle: TextKey;
  /** The lists with its items: in the plan that the check-in reads, and in that of the plan's page. */
  inPlan: ItemList | null;
  inPlanInfo: PageItemList | null;
  /** The list with its reminders, if each plan has the tracker once. */
  builtIn: BuiltInTrackerList | null;
  /** The id of the chart that reports show first. */
  chart: number | null;
  /** The emoji in notifications about items that have none. */
  notice?: string;
  /** True if its items are called "done" instead of "taken". */
  isDone?: true;
  /** How the watch answers its reminders. If missing, the watch can't. */
  onWatch?: WatchAnswer;
}

/** The fields of a tracker that has items in plans. */
const itemTracker = (inPlan: ItemList, inPlanInfo: PageItemList | null) => ({
  inPlan,
  inPlanInfo,
  builtIn: null,
});

/** The fields of a tracker that each plan has once, without items but with reminders. */
const singleTracker = (builtIn: BuiltInTrackerList) => ({
  inPlan: null,
  inPlanInfo: null,
  builtIn,
});

/** All trackers, in the default order of the check-in. */
// prettier-ignore
const rows: Record<TrackerKind, Omit<Tracker, 'kind'>> = {
  diary: {
    id: 1, step: 4, itemType: 7, moduleSwitch: 'showDiary', settingKey: 'showDiary',
    route: 'JournalDaily', icon: '📓', color: 'diary', title: 'diaryentry', subTitle: 'diary_help_text',
    ...singleTracker('diary'), chart: null, notice: '🧑‍⚕️',
  },
  factor: {
    id: 2, step: 8, itemType: 8, moduleSwitch: 'showFactor', settingKey: 'factor',
    route: 'Factors', icon: '🧩', color: 'factors', title: 'jfactor', subTitle: 'factors_help_text',
    ...singleTracker('factor'), chart: 21, isDone: true, onWatch: 'tick',
  },
  medication: {
    id: 3, step: 2, itemType: 0, moduleSwitch: 'showMedicine', settingKey: 'medicine',
    route: 'AdheranceMenu', icon: '💊', color: 'adherence', title: 'add_treatment_medicine_supplements', subTitle: 'medicine_help_text',
    ...itemTracker('trackers', 'trackers'), chart: 1, notice: '⏰', onWatch: 'tick',
  },
  symptom: {
    id: 4, step: 1, itemType: 4, moduleSwitch: 'showSymptom', settingKey: 'symptom',
    route: 'SymptomMenu', icon: '😖', color: 'symptoms', title: 'symptoms', subTitle: 'symptoms_help_text',
    ...itemTracker('user_symptoms', null), chart: 4, notice: '📙', onWatch: 'number',
  },
  measurement: {
    id: 5, step: 3, itemType: 5, moduleSwitch: 'showMeasurement', settingKey: 'measurement',
    route: 'VitalsMenu', icon: '🩺', color: 'measurement', title: 'measurements', subTitle: 'measurement_help_text',
    ...itemTracker('custom_fields', null), chart: 7, notice: '📈', onWatch: 'number',
  },
  mood: {
    id: 13, step: 13, itemType: 12, moduleSwitch: 'showMood', settingKey: 'showMood',
    route: 'MoodTracker', icon: '🙂', color: 'mood', title: 'mood_1', subTitle: 'modules_mood_subtitle',
    ...singleTracker('mood'), chart: 31, onWatch: 'mood',
  },
  nutrition: {
    id: 6, step: 5, itemType: 3, moduleSwitch: 'showNutrition', settingKey: 'nutrition',
    route: 'JournalNutrition', icon: '🥗', color: 'nutrition', title: 'jnutrition', subTitle: 'nutrition_help_text',
    ...itemTracker('nutritions', 'nutrition'), chart: 15, notice: '🍎', onWatch: 'tick',
  },
  fluid: {
    id: 7, step: 10, itemType: 6, moduleSwitch: 'showFluidTracker', settingKey: 'fluid',
    route: 'JournalFluid', icon: '💧', color: 'fluids', title: 'jfluid', subTitle: 'fluid_help_text',
    ...itemTracker('fluids', 'fluids'), chart: 22, notice: '💧', onWatch: 'tick',
  },
  activity: {
    id: 8, step: 6, itemType: 1, moduleSwitch: 'showActivity', settingKey: 'activity',
    route: 'JournalActivity', icon: '🏃', color: 'activity', title: 'jactivity', subTitle: 'activity_help_text',
    ...itemTracker('activities', 'activity'), chart: 17, notice: '🏃', isDone: true, onWatch: 'tick',
  },
  therapy: {
    id: 9, step: 7, itemType: 2, moduleSwitch: 'showTherapy', settingKey: 'therapy',
    route: 'JournalTherapy', icon: '🧘', color: 'therapy', title: 'jtherapy', subTitle: 'therapy_help_text',
    ...itemTracker('therapies', 'therapy'), chart: 20, notice: 'ℹ️', isDone: true, onWatch: 'tick',
  },
  sleep: {
    id: 10, step: 9, itemType: 9, moduleSwitch: 'showSleepTracker', settingKey: 'sleepTracker',
    route: 'SleepTracker', icon: '🌙', color: 'sleep', title: 'sleep', subTitle: 'sleep_help_text',
    ...singleTracker('sleep'), chart: 24, onWatch: 'sleep',
  },
  stool: {
    id: 11, step: 11, itemType: 10, moduleSwitch: 'showStoolTracker', settingKey: 'stoolTracker',
    route: 'StoolTracker', icon: '💩', color: 'stool', title: 'stool', subTitle: 'stool_help_text',
    ...singleTracker('stool'), chart: 26, onWatch: 'stool',
  },
  weather: {
    id: 12, step: 12, itemType: 11, moduleSwitch: 'showWeather', settingKey: 'showWeather',
    route: 'WeatherTracker', icon: '🌤️', color: 'weather', title: 'factor_weather', subTitle: 'modules_weather_subtitle',
    ...singleTracker('weather'), chart: 28, onWatch: 'weather',
  },
  assessment: {
    id: 14, step: 14, itemType: 13, moduleSwitch: 'showQuestion', settingKey: 'showQuestion',
    route: 'Questionnaire', icon: '📋', color: 'measurement', title: 'assesment', subTitle: 'modules_assesment_subtitle',
    ...singleTracker('questionnaire'), chart: null,
  },
  cycle: {
    id: 15, step: 15, itemType: 14, moduleSwitch: 'showCycle', settingKey: 'showCycle',
    route: 'CycleTracker', icon: '🌸', color: 'cycle', title: 'cycle', subTitle: 'modules_cycle_subtitle',
    ...singleTracker('cycle'), chart: 33,
  },
};

export const trackers: readonly Tracker[] = Object.entries(rows).map(([kind, row]) => ({
  kind: kind as TrackerKind,
  ...row,
}));

/** Finds a tracker by its own id, which is neither that of its check-in step nor its item type. */
export const trackerById = (id: number): Tracker | undefined => trackers.find((tracker) => tracker.id === id);
/** Finds the tracker by the type of an item or a reminder. */
export const trackerOfItemType = (type: number | string): Tracker | undefined =>
  trackers.find((tracker) => tracker.itemType === Number(type));
export const trackerOfKind = (kind: TrackerKind): Tracker =>
  trackers.find((tracker) => tracker.kind === kind)!;

/** The position of a tracker in the check-in, as settings store it. */
export interface TrackerPlace {
  id: number;
  position: number;
}

export const defaultTrackerOrder: readonly TrackerPlace[] = trackers.map(({ id }, position) => ({
  id,
  position,
}));

/** Moves trackers to the positions that the user has chosen. The others keep theirs. */
export function applyTrackerOrder<Place extends TrackerPlace>(
  order: readonly Place[],
  chosen: unknown,
): Place[] {
  const places = Array.isArray(chosen) ? (chosen as TrackerPlace[]) : [];
  const valid = places.filter((place) => Number.isFinite(Number(place.position)));
  const positions = new Map(valid.map((place) => [Number(place.id), Number(place.position)]));
  return order
    .map((place) => ({ ...place, position: positions.get(place.id) ?? place.position }))
    .sort((a, b) => a.position - b.position);
}

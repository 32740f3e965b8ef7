import type { TrackerColor } from '@/config/palette';
import type { TextKey } from '@/i18n/translations';
import type { BuiltInTrackerList, ItemList, PageItemList } from '../records/records';
import type { SettingFields, SettingKey } from '../records/settings';
import type { TrackerScreen } from './route';

/** What can be tracked. `logKinds` has a file for each. */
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

/** It ticks a reminder off, gives a number for it, or a whole entry of that kind. */
export type WatchAnswer = 'tick' | 'number' | 'mood' | 'stool' | 'sleep' | 'weather';

/** Everything that tells one tracker of the check-in from another. */
export interface Tracker {
  /** The tracker's own id, as the saved order and the screens use it. */
  id: number;
  kind: TrackerKind;
  /** Its id as a step of the check-in. */
  step: number;
  /** Its number as an item of a plan, and in reminders and notifications. */
  itemType: number;
  /** The store field that says whether the person uses it, and the key that changes it. */
  moduleSwitch: keyof SettingFields;
  settingKey: SettingKey;
  /** The screen of its check-in step. */
  route: TrackerScreen;
  icon: string;
  /** The tracker colour that tints its tile. */
  color: TrackerColor;
  /** Keys of its name and of the line that explains it. */
  title: TextKey;
  subTitle: TextKey;
  /** Where a plan holds its items: as the check-in reads it, and as the plan's own page does. */
  inPlan: ItemList | null;
  inPlanInfo: PageItemList | null;
  /** Its list among the plan's reminders of built-in trackers. */
  builtIn: BuiltInTrackerList | null;
  /** The chart kind that shows it first. */
  chart: number | null;
  /** The emoji in the notifications of items that have none of their own. */
  notice?: string;
  /** Its items are done, not taken. */
  isDone?: true;
  /** How the watch answers a reminder of it; not at all without this. */
  onWatch?: WatchAnswer;
}

/** A tracker whose items belong to a plan. */
const items = (inPlan: ItemList, inPlanInfo: PageItemList | null) => ({
  inPlan,
  inPlanInfo,
  builtIn: null,
});

/** A tracker that every plan has once; its plan keeps only its reminders. */
const once = (builtIn: BuiltInTrackerList) => ({
  inPlan: null,
  inPlanInfo: null,
  builtIn,
});

/** The fifteen trackers, in the order in which the check-in lists them until the person chooses another. */
// prettier-ignore
const rows: Record<TrackerKind, Omit<Tracker, 'kind'>> = {
  diary: {
    id: 1, step: 4, itemType: 7, moduleSwitch: 'showDiary', settingKey: 'showDiary',
    route: 'JournalDaily', icon: '📓', color: 'diary', title: 'diaryentry', subTitle: 'diary_help_text',
    ...once('diary'), chart: null, notice: '🧑‍⚕️',
  },
  factor: {
    id: 2, step: 8, itemType: 8, moduleSwitch: 'showFactor', settingKey: 'factor',
    route: 'Factors', icon: '🧩', color: 'factors', title: 'jfactor', subTitle: 'factors_help_text',
    ...once('factor'), chart: 21, isDone: true, onWatch: 'tick',
  },
  medication: {
    id: 3, step: 2, itemType: 0, moduleSwitch: 'showMedicine', settingKey: 'medicine',
    route: 'AdheranceMenu', icon: '💊', color: 'adherence', title: 'add_treatment_medicine_supplements', subTitle: 'medicine_help_text',
    ...items('trackers', 'trackers'), chart: 1, notice: '⏰', onWatch: 'tick',
  },
  symptom: {
    id: 4, step: 1, itemType: 4, moduleSwitch: 'showSymptom', settingKey: 'symptom',
    route: 'SymptomMenu', icon: '😖', color: 'symptoms', title: 'symptoms', subTitle: 'symptoms_help_text',
    ...items('user_symptoms', null), chart: 4, notice: '📙', onWatch: 'number',
  },
  measurement: {
    id: 5, step: 3, itemType: 5, moduleSwitch: 'showMeasurement', settingKey: 'measurement',
    route: 'VitalsMenu', icon: '🩺', color: 'measurement', title: 'measurements', subTitle: 'measurement_help_text',
    ...items('custom_fields', null), chart: 7, notice: '📈', onWatch: 'number',
  },
  mood: {
    id: 13, step: 13, itemType: 12, moduleSwitch: 'showMood', settingKey: 'showMood',
    route: 'MoodTracker', icon: '🙂', color: 'mood', title: 'mood_1', subTitle: 'modules_mood_subtitle',
    ...once('mood'), chart: 31, onWatch: 'mood',
  },
  nutrition: {
    id: 6, step: 5, itemType: 3, moduleSwitch: 'showNutrition', settingKey: 'nutrition',
    route: 'JournalNutrition', icon: '🥗', color: 'nutrition', title: 'jnutrition', subTitle: 'nutrition_help_text',
    ...items('nutritions', 'nutrition'), chart: 15, notice: '🍎', onWatch: 'tick',
  },
  fluid: {
    id: 7, step: 10, itemType: 6, moduleSwitch: 'showFluidTracker', settingKey: 'fluid',
    route: 'JournalFluid', icon: '💧', color: 'fluids', title: 'jfluid', subTitle: 'fluid_help_text',
    ...items('fluids', 'fluids'), chart: 22, notice: '💧', onWatch: 'tick',
  },
  activity: {
    id: 8, step: 6, itemType: 1, moduleSwitch: 'showActivity', settingKey: 'activity',
    route: 'JournalActivity', icon: '🏃', color: 'activity', title: 'jactivity', subTitle: 'activity_help_text',
    ...items('activities', 'activity'), chart: 17, notice: '🏃', isDone: true, onWatch: 'tick',
  },
  therapy: {
    id: 9, step: 7, itemType: 2, moduleSwitch: 'showTherapy', settingKey: 'therapy',
    route: 'JournalTherapy', icon: '🧘', color: 'therapy', title: 'jtherapy', subTitle: 'therapy_help_text',
    ...items('therapies', 'therapy'), chart: 20, notice: 'ℹ️', isDone: true, onWatch: 'tick',
  },
  sleep: {
    id: 10, step: 9, itemType: 9, moduleSwitch: 'showSleepTracker', settingKey: 'sleepTracker',
    route: 'SleepTracker', icon: '🌙', color: 'sleep', title: 'sleep', subTitle: 'sleep_help_text',
    ...once('sleep'), chart: 24, onWatch: 'sleep',
  },
  stool: {
    id: 11, step: 11, itemType: 10, moduleSwitch: 'showStoolTracker', settingKey: 'stoolTracker',
    route: 'StoolTracker', icon: '💩', color: 'stool', title: 'stool', subTitle: 'stool_help_text',
    ...once('stool'), chart: 26, onWatch: 'stool',
  },
  weather: {
    id: 12, step: 12, itemType: 11, moduleSwitch: 'showWeather', settingKey: 'showWeather',
    route: 'WeatherTracker', icon: '🌤️', color: 'weather', title: 'factor_weather', subTitle: 'modules_weather_subtitle',
    ...once('weather'), chart: 28, onWatch: 'weather',
  },
  assessment: {
    id: 14, step: 14, itemType: 13, moduleSwitch: 'showQuestion', settingKey: 'showQuestion',
    route: 'Questionnaire', icon: '📋', color: 'measurement', title: 'assesment', subTitle: 'modules_assesment_subtitle',
    ...once('questionnaire'), chart: null,
  },
  cycle: {
    id: 15, step: 15, itemType: 14, moduleSwitch: 'showCycle', settingKey: 'showCycle',
    route: 'CycleTracker', icon: '🌸', color: 'cycle', title: 'cycle', subTitle: 'modules_cycle_subtitle',
    ...once('cycle'), chart: 33,
  },
};

export const trackers: readonly Tracker[] = Object.entries(rows).map(([kind, row]) => ({
  kind: kind as TrackerKind,
  ...row,
}));

export const trackerById = (id: number): Tracker | undefined => trackers.find((tracker) => tracker.id === id);
export const trackerOfItemType = (type: number | string): Tracker | undefined =>
  trackers.find((tracker) => tracker.itemType === Number(type));
export const trackerOfKind = (kind: TrackerKind): Tracker =>
  trackers.find((tracker) => tracker.kind === kind)!;

/** A tracker's place in the check-in, as the settings record keeps it. */
export interface TrackerPlace {
  id: number;
  position: number;
}

export const catalogueOrder: readonly TrackerPlace[] = trackers.map(({ id }, position) => ({ id, position }));

/** Puts trackers at the places the person chose; those not named keep theirs. */
export function reorder<Place extends TrackerPlace>(order: readonly Place[], chosen: unknown): Place[] {
  const places = Array.isArray(chosen) ? (chosen as TrackerPlace[]) : [];
  const placed = places.filter((place) => Number.isFinite(Number(place.position)));
  const positions = new Map(placed.map((place) => [Number(place.id), Number(place.position)]));
  return order
    .map((place) => ({ ...place, position: positions.get(place.id) ?? place.position }))
    .sort((a, b) => a.position - b.position);
}

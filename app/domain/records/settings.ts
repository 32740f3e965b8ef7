import type { Flag } from './records';

/** What else must happen after a change. The store has a method of each name. */
type SettingEffect = 'rebuildTabs' | 'drawQuote';

/** How one field of the settings record is read, stored and changed. */
interface Setting<Value, Key extends string = never> {
  /** The store's value if the record lacks the field. */
  whenAbsent: Value;
  /** The store's value before a record is loaded, and after signing out. */
  atReset: Value;
  read(stored: unknown): Value;
  /** The keys with which screens change the setting, if they aren't the field's name. */
  keys?: readonly Key[];
  /** The store's fields, if they aren't called like the setting. */
  fields?: readonly string[];
  effect?: SettingEffect;
}

const on = true;
const off = false;

/**
 * Creates a setting that is on or off. A stored null counts as off, and only a missing field as
 * `whenAbsent`. Screens change the setting by `keys` or, if there are none, by its field's name.
 */
const createSwitch = <Key extends string = never>(
  whenAbsent: boolean,
  atReset: boolean,
  ...keys: Key[]
): Setting<boolean, Key> => ({ whenAbsent, atReset, read: Boolean, ...(keys.length > 0 && { keys }) });

/** Creates a setting that has its default at reset, and if the stored value is missing, 0 or ''. */
const withDefault = <Value>(defaultValue: Value): Setting<Value> => ({
  whenAbsent: defaultValue,
  atReset: defaultValue,
  read: (stored) => (stored || defaultValue) as Value,
});

/** Returns a record that gives each of the names the same setting. */
const forEachName = <Name extends string, Value>(names: readonly Name[], setting: Setting<Value>) =>
  Object.fromEntries(names.map((name) => [name, setting])) as Record<Name, Setting<Value>>;

/** Creates the switch of a kind of health data. The store has two records of such switches. */
const healthSwitch = (...fields: string[]): Setting<boolean> => ({ ...createSwitch(off, off), fields });

// prettier-ignore
const fitbitKinds = [
  'fitbitActivity', 'fitbitWalking', 'fitbitActiveZone', 'fitbitBody', 'fitbitWeight', 'fitbitVO2',
  'fitbitTemperature', 'fitbitBodyFat', 'fitbitMeasurement', 'fitbitHeartRate', 'fitbitHeartRateVariability',
  'fitbitOxygenSaturation', 'fitbitRespiratoryRate', 'fitbitNutrition', 'fitbitFluid', 'fitbitSleep',
] as const;

// prettier-ignore
const lastImports = [
  'apple_last_sync_measurement', 'apple_last_sync_body', 'apple_last_sync_activity', 'apple_last_sync_sleep',
  'apple_last_sync_workouts',
] as const;

/** Explanations that a screen shows when it is opened for the first time. */
// prettier-ignore
const firstVisitSheets = [
  'info_pop_journal', 'info_pop_questionnaire', 'info_pop_caregiver', 'info_pop_immunization',
  'info_pop_adherence', 'info_pop_checkin_activity', 'info_pop_checkin_daily', 'info_pop_checkin_fluid',
  'info_pop_checkin_nutrition', 'info_pop_checkin_therapy', 'info_pop_checkin_mood', 'info_pop_checkin_sleep',
  'info_pop_symptoms', 'info_pop_checkin_vitals', 'info_pop_checkin_weather', 'info_pop_cycle',
  'info_pop_factors', 'info_pop_labs', 'info_pop_goals', 'info_pop_singleplan', 'info_pop_planlist',
  'info_pop_reminders', 'info_pop_todays', 'info_pop_reports', 'info_pop_integrations', 'info_pop_appointments',
  'info_pop_stool', 'info_pop_condition', 'info_pop_downloads',
] as const;

/** Hints that stay until they are dismissed. */
// prettier-ignore
const hints = [
  'lbl_immun', 'lbl_goals', 'lbl_appo', 'lbl_m_rem_1', 'lbl_m_rem_2', 'lbl_add_edit_mod', 'lbl_cond',
  'lbl_plan_list', 'lbl_plan_info', 'lbl_stool', 'lbl_labs', 'lbl_factors_1', 'lbl_factors_2', 'lbl_sleep_1',
  'lbl_sleep_2', 'lbl_diary', 'lbl_symp', 'lbl_logs', 'lbl_chkin', 'lbl_tr_mod', 'lbl_care_store',
  'lbl_question', 'lbl_apple_health', 'lbl_trackers_inner', 'lbl_caregiver', 'lbl_weather', 'lbl_mood',
  'lbl_rem_diary', 'lbl_rem_factors', 'lbl_rem_sleep', 'lbl_rem_stool', 'lbl_rem_weather', 'lbl_rem_mood',
  'lbl_rem_question', 'lbl_downloads', 'lbl_nutrients_summary', 'lbl_custom_order',
] as const;

/** Settings that have the same name in the store and in the record. */
const directSettings = {
  // modules
  showMyCareTeam: createSwitch(off, off, 'mycareteam'),
  showMyReminder: createSwitch(off, off, 'myreminder'),
  showMyCarePlans: createSwitch(off, off, 'mycareplans'),
  showImmunity: createSwitch(off, off, 'immunity'),
  showAppointment: createSwitch(off, off, 'appointment'),
  showConditions: createSwitch(off, off, 'condition'),
  showGoals: createSwitch(off, off, 'goals'),
  showPharmacy: createSwitch(off, off, 'pharmacy'),
  showMedicationLibrary: createSwitch(off, off, 'medication'),
  isLab: createSwitch(off, off),
  /** Also changed by every unknown key. */
  showExerciseLibrary: createSwitch(off, on, 'exerciseLibrary'),

  // trackers
  showDiary: createSwitch(on, on),
  showFactor: createSwitch(off, on, 'factor'),
  showMedicine: createSwitch(off, on, 'medicine'),
  showSymptom: createSwitch(off, on, 'symptom'),
  showMeasurement: createSwitch(off, on, 'measurement'),
  showNutrition: createSwitch(off, on, 'nutrition'),
  showFluidTracker: createSwitch(off, on, 'fluid'),
  showActivity: createSwitch(off, on, 'activity'),
  showTherapy: createSwitch(off, off, 'therapy'),
  showSleepTracker: createSwitch(off, on, 'sleepTracker'),
  showStoolTracker: createSwitch(off, off, 'stoolTracker'),
  showWeather: createSwitch(off, on),
  showMood: createSwitch(off, on, 'showMood', 'mood'),
  showQuestion: createSwitch(off, off),
  showCycle: createSwitch(off, off),

  // built-in measurements
  showWeight: createSwitch(off, on, 'showWeight', 'weight'),
  showEnergy: createSwitch(off, off, 'showEnergy', 'energy'),
  showPain: createSwitch(off, on, 'showPain', 'pain'),
  showMemory: createSwitch(off, off, 'memory'),
  showAttention: createSwitch(off, off, 'attention'),
  showCalConsumed: createSwitch(off, off, 'showCalConsumed', 'calconsumed'),
  showCalBurned: createSwitch(off, off, 'showCalBurned', 'calburned'),
  showSystolic: createSwitch(off, on, 'showSystolic', 'systolic'),
  showDiSystolic: createSwitch(off, on, 'showDiSystolic', 'systolic'),

  // display and behaviour
  isDark: createSwitch(off, off),
  user_lang: withDefault('en'),
  isUSDate: createSwitch(off, off),
  isPlanTab: { ...createSwitch(on, on), effect: 'rebuildTabs' } as Setting<boolean>,
  initialRoute: createSwitch(on, on),
  /**
   * 0: Reports opens with its charts; 1: with its logs; 2: with its logs, but a saved check-in leads back to
   * the check-in and not to Reports.
   */
  isLog: { whenAbsent: 0, atReset: 1, read: (stored) => stored } as Setting<number>,
  /** The number of days in charts. 0 if the user has switched the range off. */
  chart_duration: {
    ...withDefault(7),
    read: (stored) => (stored === 0 ? 0 : stored || 7),
  } as Setting<number>,
  reports_default_plan: createSwitch(on, on),
  user_default_plan: withDefault<number | null>(null),
  isVibrate: createSwitch(off, on),
  swipeCheckin: createSwitch(off, off),
  isCheckinAdd: createSwitch(off, off),
  quote_type: { ...withDefault(1), effect: 'drawQuote' } as Setting<number>,
  quote_background: withDefault(1),
  /** 0 asleep, 1 in bed, 2 deep, 3 core, 4 REM. */
  sleep_stage: { ...withDefault(1), read: (stored) => stored } as Setting<number>,
  /** "City,Country" */
  weather_loc: withDefault(''),
  weatherSync: createSwitch(off, on),
  app_upgrade: createSwitch(on, on),
  rateApp: createSwitch(off, on),
  shareApp: createSwitch(off, on),
  showShortcut: createSwitch(on, on),
  notificationBanner: createSwitch(on, on),
  showStreak: createSwitch(on, on),
  showLesson: createSwitch(on, on),
  showDiscover: createSwitch(on, on),
  isQuote: createSwitch(off, off),
  isHiddenCharts: createSwitch(off, on),
  today_dependent: createSwitch(off, on),
  showSleep: createSwitch(off, on, 'sleep'),
  trends_date: withDefault<string | null>(null),

  // notifications
  showNudge: createSwitch(on, on),
  checkin_pending_notif: createSwitch(on, on),
  allowCorrelation: createSwitch(on, on),
  isGenericNotification: createSwitch(off, off),
  notif_tone: withDefault('default'),

  // health sources
  ...forEachName(['isAppleHealthActive', 'isGoogleFitActive', 'isFitbitActive'], createSwitch(off, off)),
  ...forEachName(fitbitKinds, { whenAbsent: off, atReset: null, read: Boolean } as Setting<boolean | null>),
  ...forEachName(['fitbit_user_id', 'fitbit_scopes'], withDefault<string | null>(null)),
  ...forEachName(lastImports, withDefault('')),

  // still to be shown
  ...forEachName(firstVisitSheets, createSwitch(off, on)),
  ...forEachName(hints, createSwitch(on, on)),
};

/** The store keeps Apple Health kinds in `toggle`, and Google Fit kinds in `toggleFit`. */
const healthKinds = {
  healthActivity: healthSwitch('toggle.activity'),
  healthSleep: healthSwitch('toggle.sleep'),
  healthWorkouts: healthSwitch('toggle.workouts'),
  /** The chosen kinds of workout, as JSON text. */
  healthWorkout: { ...withDefault(''), fields: ['toggle.workoutArray'] },
  healthMeditation: healthSwitch('toggle.meditation'),
  healthBody: healthSwitch('toggle.body'),
  healthFood: healthSwitch('toggle.food'),
  healthTherapy: healthSwitch('toggle.therapy'),
  healthFluid: healthSwitch('toggle.fluid'),
  healthMeasurements: healthSwitch('toggle.healthMeasurements'),
  healthStandTime: healthSwitch('toggle.standTime'),
  healthWalking: healthSwitch('toggle.walking'),
  healthSwimming: healthSwitch('toggle.swimming'),
  healthCycling: healthSwitch('toggle.cycling'),
  healthHeight: healthSwitch('toggle.height'),
  healthWeight: healthSwitch('toggle.weight'),
  healthBodyTemperature: healthSwitch('toggle.bodyTemperature'),
  healthBodyFat: healthSwitch('toggle.bodyFat'),
  healthBloodPressure: healthSwitch('toggle.bloodPressure'),
  healthHeartRate: healthSwitch('toggle.heartRate'),
  healthRestingHeartRate: healthSwitch('toggle.healthRestingHeartRate'),
  heartRateVariability: healthSwitch('toggle.heartRateVariability'),
  healthOxygenSaturation: healthSwitch('toggle.oxygenSaturation'),
  healthRespiratoryRate: healthSwitch('toggle.respiratoryRate'),
  healthMindfulSession: healthSwitch('toggle.mindfulSession'),
  googleActivity: healthSwitch('toggleFit.activity', 'toggleFit.walking'),
  googleSleep: healthSwitch('toggleFit.sleep'),
  googleBody: healthSwitch('toggleFit.body'),
  googleMeasurement: healthSwitch('toggleFit.healthMeasurements'),
  googleFluid: healthSwitch('toggleFit.fluid'),
  googleBloodPressure: healthSwitch('toggleFit.bloodPressure'),
  googleHeight: healthSwitch('toggleFit.height'),
  googleWeight: healthSwitch('toggleFit.weight'),
  googleHeartRate: healthSwitch('toggleFit.heartRate'),
};

/**
 * All settings, by their field in the settings record. The record also has `arrangeOrder`, the order of the
 * trackers. The Fitbit token is a credential and not a setting.
 */
export const settings: Record<string, Setting<unknown, string>> = {
  ...directSettings,
  banner_show: { ...createSwitch(off, on), fields: ['showBanner'] },
  ...healthKinds,
};

type DirectSettings = typeof directSettings;
/** The type of a setting's value, and the keys that change it: its own name, if it has no others. */
type ValueOf<Row> = Row extends Setting<infer Value, infer _Key> ? Value : never;
type KeyOf<Name, Row> =
  Row extends Setting<infer _Value, infer Key> ? ([Key] extends [never] ? Name : Key) : never;

/** Switches may also be stored as numbers. */
type StoredValue<Value> = Value extends boolean ? Flag : Value;

/** The record with all settings of the user, as it is sent and stored. */
export type UserSettingsRecord = {
  [Name in keyof DirectSettings]?: StoredValue<ValueOf<DirectSettings[Name]>> | null;
} & Partial<Record<keyof typeof healthKinds | 'banner_show' | 'arrangeOrder' | 'fitbit_token', unknown>> & {
    /** The chosen units: 1 for pounds, 2 for kilograms. */
    metric_unit?: 1 | 2;
  };

/** The settings in the store. */
export type SettingFields = { [Name in keyof DirectSettings]: ValueOf<DirectSettings[Name]> } & {
  showBanner: boolean;
  toggle: Record<string, boolean> & { workoutArray: string };
  toggleFit: Record<string, boolean>;
};

/**
 * The keys with which screens change settings. They often differ from the setting's name: "mycareteam"
 * changes `showMyCareTeam`.
 */
export type SettingKey =
  | { [Name in keyof DirectSettings]: KeyOf<Name, DirectSettings[Name]> }[keyof DirectSettings]
  | keyof typeof healthKinds
  | 'banner_show'
  | 'arrangeOrder';

type Fields = Record<string, unknown>;

/** Sets a setting's value in all of its store fields. "toggle.sleep" is a field of a group. */
function setFields(fields: Fields, name: string, value: unknown): void {
  for (const field of settings[name].fields ?? [name]) {
    const [group, kind] = field.split('.');
    fields[group] = kind ? { ...(fields[group] as Fields), [kind]: value } : value;
  }
}

/** Creates the fields of the store from a function that returns the value of each setting. */
function createFields(valueOf: (setting: Setting<unknown, string>, name: string) => unknown): SettingFields {
  const fields: Fields = { toggleFit: { healthRestingHeartRate: false } };
  for (const [name, setting] of Object.entries(settings)) setFields(fields, name, valueOf(setting, name));
  return fields as SettingFields;
}

export const initialSettings = (): SettingFields => createFields((setting) => setting.atReset);

/**
 * Converts the settings record to the fields of the store. Settings that it lacks get their
 * `whenAbsent`.
 */
export function readSettings(record: UserSettingsRecord): SettingFields {
  const stored: Fields = record;
  return createFields((setting, name) =>
    stored[name] === undefined ? setting.whenAbsent : setting.read(stored[name]),
  );
}

/**
 * Returns the names of the settings that a `SettingKey` changes. An unknown key changes the exercise
 * library.
 */
function settingsOfKey(settingKey: string): string[] {
  const names = Object.keys(settings).filter((name) => (settings[name].keys ?? [name]).includes(settingKey));
  return names.length > 0 ? names : ['showExerciseLibrary'];
}

/** True if a switch is on in all of its store fields. */
export const isSwitchedOn = (key: SettingKey, fields: SettingFields): boolean =>
  settingsOfKey(key)
    .flatMap((name) => settings[name].fields ?? [name])
    .map((field) => field.split('.'))
    .every(([group, kind]) => {
      const value = (fields as Fields)[group];
      return Boolean(kind ? (value as Fields)[kind] : value);
    });

/**
 * Returns the store fields that a `SettingKey` changes, with the new value. The name of a setting is not
 * always such a key, and an unknown key changes the exercise library. The result always has both groups
 * of switches, `toggle` and `toggleFit`, even if they haven't changed.
 */
export function toStoreFields(
  settingKey: string,
  value: unknown,
  { toggle, toggleFit }: Pick<SettingFields, 'toggle' | 'toggleFit'>,
): Partial<SettingFields> {
  const fields: Fields = { toggle, toggleFit };
  for (const name of settingsOfKey(settingKey)) setFields(fields, name, value);
  return fields as Partial<SettingFields>;
}

export const effectOfSetting = (settingKey: string): SettingEffect | undefined =>
  settings[settingsOfKey(settingKey)[0]].effect;

/** The path to which changes of settings are sent. */
export const settingsPath = 'api/user/settings';

/**
 * Returns the fields of the settings record that a `SettingKey` changes, with the new value, as they are
 * stored and sent.
 */
export function toSettingsRecord(settingKey: string, value: unknown): UserSettingsRecord {
  const names = settingKey === 'arrangeOrder' ? [settingKey] : settingsOfKey(settingKey);
  return Object.fromEntries(names.map((name) => [name, value]));
}

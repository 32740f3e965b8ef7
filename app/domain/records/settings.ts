import type { Flag } from './records';

/** What has to happen beside the change itself. The store has an operation of each name. */
type SettingEffect = 'rebuildTabs' | 'drawQuote';

/** Everything there is to know about one field of the settings record. */
interface Setting<Value, Key extends string = never> {
  /** The store's value when a record comes without the field. */
  whenAbsent: Value;
  /** The store's value before any record came, and after a sign-out. */
  atReset: Value;
  read(stored: unknown): Value;
  /** The names under which screens change it, where they are not the field's own. */
  keys?: readonly Key[];
  /** Where the store keeps it, where that is not a field of the same name. */
  fields?: readonly string[];
  effect?: SettingEffect;
}

const on = true;
const off = false;

/** A switch: its value when absent, at reset. Anything stored but false, 0, '' and null is on. */
const toggle = <Key extends string = never>(
  whenAbsent: boolean,
  atReset: boolean,
  ...keys: Key[]
): Setting<boolean, Key> => ({ whenAbsent, atReset, read: Boolean, ...(keys.length > 0 && { keys }) });

/** A value that an empty one does not replace. */
const value = <Value>(standard: Value): Setting<Value> => ({
  whenAbsent: standard,
  atReset: standard,
  read: (stored) => (stored || standard) as Value,
});

const each = <Name extends string, Value>(names: readonly Name[], setting: Setting<Value>) =>
  Object.fromEntries(names.map((name) => [name, setting])) as Record<Name, Setting<Value>>;

/** A kind of health data, kept in one of the store's two records of such switches. */
const healthKind = (...fields: string[]): Setting<boolean> => ({ ...toggle(off, off), fields });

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

/** Explanations that a screen shows when it is first opened. */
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

/** Fields that the store keeps under the name they have in the record. */
const ownFields = {
  // modules
  showMyCareTeam: toggle(off, off, 'mycareteam'),
  showMyReminder: toggle(off, off, 'myreminder'),
  showMyCarePlans: toggle(off, off, 'mycareplans'),
  showImmunity: toggle(off, off, 'immunity'),
  showAppointment: toggle(off, off, 'appointment'),
  showConditions: toggle(off, off, 'condition'),
  showGoals: toggle(off, off, 'goals'),
  showPharmacy: toggle(off, off, 'pharmacy'),
  showMedicationLibrary: toggle(off, off, 'medication'),
  isLab: toggle(off, off),
  /** Changed by every key that no other setting has. */
  showExerciseLibrary: toggle(off, on, 'exerciseLibrary'),

  // trackers
  showDiary: toggle(on, on),
  showFactor: toggle(off, on, 'factor'),
  showMedicine: toggle(off, on, 'medicine'),
  showSymptom: toggle(off, on, 'symptom'),
  showMeasurement: toggle(off, on, 'measurement'),
  showNutrition: toggle(off, on, 'nutrition'),
  showFluidTracker: toggle(off, on, 'fluid'),
  showActivity: toggle(off, on, 'activity'),
  showTherapy: toggle(off, off, 'therapy'),
  showSleepTracker: toggle(off, on, 'sleepTracker'),
  showStoolTracker: toggle(off, off, 'stoolTracker'),
  showWeather: toggle(off, on),
  showMood: toggle(off, on, 'showMood', 'mood'),
  showQuestion: toggle(off, off),
  showCycle: toggle(off, off),

  // built-in measurements
  showWeight: toggle(off, on, 'showWeight', 'weight'),
  showEnergy: toggle(off, off, 'showEnergy', 'energy'),
  showPain: toggle(off, on, 'showPain', 'pain'),
  showMemory: toggle(off, off, 'memory'),
  showAttention: toggle(off, off, 'attention'),
  showCalConsumed: toggle(off, off, 'showCalConsumed', 'calconsumed'),
  showCalBurned: toggle(off, off, 'showCalBurned', 'calburned'),
  showSystolic: toggle(off, on, 'showSystolic', 'systolic'),
  showDiSystolic: toggle(off, on, 'showDiSystolic', 'systolic'),

  // display and behaviour
  isDark: toggle(off, off),
  user_lang: value('en'),
  isUSDate: toggle(off, off),
  isPlanTab: { ...toggle(on, on), effect: 'rebuildTabs' } as Setting<boolean>,
  initialRoute: toggle(on, on),
  /** 0: Reports opens on its charts; 1: on its logs; 2: the same, and a saved check-in stays where it is. */
  isLog: { whenAbsent: 0, atReset: 1, read: (stored) => stored } as Setting<number>,
  /** Days of a chart; 0 while the person has the range switched off. */
  chart_duration: { ...value(7), read: (stored) => (stored === 0 ? 0 : stored || 7) } as Setting<number>,
  reports_default_plan: toggle(on, on),
  user_default_plan: value<number | null>(null),
  isVibrate: toggle(off, on),
  swipeCheckin: toggle(off, off),
  isCheckinAdd: toggle(off, off),
  quote_type: { ...value(1), effect: 'drawQuote' } as Setting<number>,
  quote_background: value(1),
  /** 0 asleep, 1 in bed, 2 deep, 3 core, 4 REM. */
  sleep_stage: { ...value(1), read: (stored) => stored } as Setting<number>,
  /** "City,Country" */
  weather_loc: value(''),
  weatherSync: toggle(off, on),
  app_upgrade: toggle(on, on),
  rateApp: toggle(off, on),
  shareApp: toggle(off, on),
  showShortcut: toggle(on, on),
  notificationBanner: toggle(on, on),
  showStreak: toggle(on, on),
  showLesson: toggle(on, on),
  showDiscover: toggle(on, on),
  isQuote: toggle(off, off),
  isHiddenCharts: toggle(off, on),
  today_dependent: toggle(off, on),
  showSleep: toggle(off, on, 'sleep'),
  trends_date: value<string | null>(null),

  // notifications
  showNudge: toggle(on, on),
  checkin_pending_notif: toggle(on, on),
  allowCorrelation: toggle(on, on),
  isGenericNotification: toggle(off, off),
  notif_tone: value('default'),

  // health sources
  ...each(['isAppleHealthActive', 'isGoogleFitActive', 'isFitbitActive'], toggle(off, off)),
  ...each(fitbitKinds, { whenAbsent: off, atReset: null, read: Boolean } as Setting<boolean | null>),
  ...each(['fitbit_user_id', 'fitbit_scopes'], value<string | null>(null)),
  ...each(lastImports, value('')),

  // still to be shown
  ...each(firstVisitSheets, toggle(off, on)),
  ...each(hints, toggle(on, on)),
};

/** Apple Health kinds live in the store's `toggle`, Google Fit kinds in its `toggleFit`. */
const healthKinds = {
  healthActivity: healthKind('toggle.activity'),
  healthSleep: healthKind('toggle.sleep'),
  healthWorkouts: healthKind('toggle.workouts'),
  /** JSON text of the chosen kinds of workout. */
  healthWorkout: { ...value(''), fields: ['toggle.workoutArray'] },
  healthMeditation: healthKind('toggle.meditation'),
  healthBody: healthKind('toggle.body'),
  healthFood: healthKind('toggle.food'),
  healthTherapy: healthKind('toggle.therapy'),
  healthFluid: healthKind('toggle.fluid'),
  healthMeasurements: healthKind('toggle.healthMeasurements'),
  healthStandTime: healthKind('toggle.standTime'),
  healthWalking: healthKind('toggle.walking'),
  healthSwimming: healthKind('toggle.swimming'),
  healthCycling: healthKind('toggle.cycling'),
  healthHeight: healthKind('toggle.height'),
  healthWeight: healthKind('toggle.weight'),
  healthBodyTemperature: healthKind('toggle.bodyTemperature'),
  healthBodyFat: healthKind('toggle.bodyFat'),
  healthBloodPressure: healthKind('toggle.bloodPressure'),
  healthHeartRate: healthKind('toggle.heartRate'),
  healthRestingHeartRate: healthKind('toggle.healthRestingHeartRate'),
  heartRateVariability: healthKind('toggle.heartRateVariability'),
  healthOxygenSaturation: healthKind('toggle.oxygenSaturation'),
  healthRespiratoryRate: healthKind('toggle.respiratoryRate'),
  healthMindfulSession: healthKind('toggle.mindfulSession'),
  googleActivity: healthKind('toggleFit.activity', 'toggleFit.walking'),
  googleSleep: healthKind('toggleFit.sleep'),
  googleBody: healthKind('toggleFit.body'),
  googleMeasurement: healthKind('toggleFit.healthMeasurements'),
  googleFluid: healthKind('toggleFit.fluid'),
  googleBloodPressure: healthKind('toggleFit.bloodPressure'),
  googleHeight: healthKind('toggleFit.height'),
  googleWeight: healthKind('toggleFit.weight'),
  googleHeartRate: healthKind('toggleFit.heartRate'),
};

/**
 * The settings of a person, by their field in the settings record. Beside them the record holds `arrangeOrder`,
 * the order of the trackers. The Fitbit token is a credential and no part of it.
 */
export const settings: Record<string, Setting<unknown, string>> = {
  ...ownFields,
  banner_show: { ...toggle(off, on), fields: ['showBanner'] },
  ...healthKinds,
};

type OwnFields = typeof ownFields;
/** A setting's value, and the names under which it is changed: its field's own, where it has no others. */
type ValueOf<Row> = Row extends Setting<infer Value, infer _Key> ? Value : never;
type KeyOf<Name, Row> =
  Row extends Setting<infer _Value, infer Key> ? ([Key] extends [never] ? Name : Key) : never;

/** Switches are stored as numbers too. */
type StoredValue<Value> = Value extends boolean ? Flag : Value;

/** The record with all settings of a person, as it travels and is stored. */
export type UserSettingsRecord = {
  [Name in keyof OwnFields]?: StoredValue<ValueOf<OwnFields[Name]>> | null;
} & Partial<Record<keyof typeof healthKinds | 'banner_show' | 'arrangeOrder' | 'fitbit_token', unknown>> & {
    /** The units that the person has chosen: 1 for pounds, 2 for kilograms. */
    metric_unit?: 1 | 2;
  };

/** The settings as the store holds them. */
export type SettingFields = { [Name in keyof OwnFields]: ValueOf<OwnFields[Name]> } & {
  showBanner: boolean;
  toggle: Record<string, boolean> & { workoutArray: string };
  toggleFit: Record<string, boolean>;
};

/** The names under which settings are changed. */
export type SettingKey =
  | { [Name in keyof OwnFields]: KeyOf<Name, OwnFields[Name]> }[keyof OwnFields]
  | keyof typeof healthKinds
  | 'banner_show'
  | 'arrangeOrder';

type Fields = Record<string, unknown>;

function put(fields: Fields, name: string, value: unknown): void {
  for (const field of settings[name].fields ?? [name]) {
    const [group, kind] = field.split('.');
    fields[group] = kind ? { ...(fields[group] as Fields), [kind]: value } : value;
  }
}

function allFields(valueOf: (setting: Setting<unknown, string>, name: string) => unknown): SettingFields {
  const fields: Fields = { toggleFit: { healthRestingHeartRate: false } };
  for (const [name, setting] of Object.entries(settings)) put(fields, name, valueOf(setting, name));
  return fields as SettingFields;
}

export const settingsAtReset = (): SettingFields => allFields((setting) => setting.atReset);

export function settingsFrom(record: UserSettingsRecord): SettingFields {
  const stored: Fields = record;
  return allFields((setting, name) =>
    stored[name] === undefined ? setting.whenAbsent : setting.read(stored[name]),
  );
}

/** The record fields that a key changes. A key that no setting has is the exercise library's. */
function namesOf(key: string): string[] {
  const names = Object.keys(settings).filter((name) => (settings[name].keys ?? [name]).includes(key));
  return names.length > 0 ? names : ['showExerciseLibrary'];
}

/** Whether a switch is on, in all places where the store keeps it. */
export const isSwitchedOn = (key: SettingKey, fields: SettingFields): boolean =>
  namesOf(key)
    .flatMap((name) => settings[name].fields ?? [name])
    .map((field) => field.split('.'))
    .every(([group, kind]) => {
      const value = (fields as Fields)[group];
      return Boolean(kind ? (value as Fields)[kind] : value);
    });

/** What a change of one setting means for the store. The value is taken as it comes. */
export function changedInStore(
  key: string,
  value: unknown,
  { toggle, toggleFit }: Pick<SettingFields, 'toggle' | 'toggleFit'>,
): Partial<SettingFields> {
  const fields: Fields = { toggle, toggleFit };
  for (const name of namesOf(key)) put(fields, name, value);
  return fields as Partial<SettingFields>;
}

export const effectOf = (key: string): SettingEffect | undefined => settings[namesOf(key)[0]].effect;

/** Where the service takes changes of settings. */
export const settingsPath = 'api/user/settings';

/** What a change of one setting means for the record, on the phone and at the service. */
export function changedRecord(key: string, value: unknown): UserSettingsRecord {
  const names = key === 'arrangeOrder' ? [key] : namesOf(key);
  return Object.fromEntries(names.map((name) => [name, value]));
}

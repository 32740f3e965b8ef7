/*
 * Lists the app's screens in two tables keyed by screen name, one for the tabs and one for what
 * opens above them. The types check each row against `ScreenParams` while compiling, and
 * `toRouteList` then turns the tables into the plain arrays that the rest of the app searches.
 * Almost all screens are fetched by a dynamic import when needed; the sign-up screen is bundled
 * here. Navigation, links and the start of the app refer to rows by name, so a renamed key changes
 * more than this table.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { Component, ReactNode } from 'react';
import { buildConstants } from '@/config/buildConstants';
import type { IconName } from '@/components/look/Icon';
import type { ScreenName, ScreenParams, StackScreen, TabName } from '@/domain/catalogues/route';
import type { TextKey } from '@/i18n/translations';
import * as SignUpScreen from '@/screens/Account/SignUpScreen';
import type { ScreenModule } from './lazyScreen';

/**
 * The loose form of a row, as other code reads it. The strict checks of `load` and `needs` belong
 * to `Rows` and are gone once the tables are lists.
 */
export interface RouteRow {
  /**
   * The key of the row in its table, added by `toRouteList`. It is not written in the row itself,
   * so the two can't differ.
   */
  name: string;
  /** Fetches the screen's code when it first opens, so that the app's first download stays small. */
  load: () => Promise<ScreenModule>;
  /**
   * The address in the browser. A part such as ":plan_id" stands for the parameter with that name, and ":id?"
   * for an optional one.
   */
  path: string;
  /** Who may see the screen. Without it, only signed-in users. */
  shownTo?: 'anyone' | 'signedOut';
  /** Required parameters. A link, push message or reload without them opens the first tab. */
  needs?: string[];
  /**
   * The rows that set this use it to turn off the swipe back, so that a gesture can't leave a step
   * halfway.
   */
  options?: NativeStackNavigationOptions;
}

/**
 * Narrows the name to `TabName`, so that `tabs[0].name` can be passed to `openScreen` without a
 * cast.
 */
export interface TabRow extends RouteRow {
  name: TabName;
  /**
   * A key of the translations, not the text itself, so the table stays the same when the language
   * changes.
   */
  label: TextKey;
  icon: IconName;
  /** The analytics event when the tab opens. */
  event?: string;
}

/** A component for the screen `Name`. Its parameters must match `ScreenParams`. */
type ScreenOf<Name extends ScreenName> = ComponentWith<{
  /**
   * Untyped, so the compiler compares only the route's parameters with what a screen expects.
   */
  navigation: any;
  route: { params: ScreenParams[Name] };
}>;
/**
 * Accepts function and class components. A screen that takes no props fits as well, because
 * TypeScript lets a function ignore its arguments.
 */
type ComponentWith<Props> = ((props: Props) => ReactNode) | (new (props: Props) => Component<any>);

/**
 * For a screen without parameters this is `never`, so its `needs` can't name anything.
 * `NonNullable` is for parameters that are optional as a whole: `keyof ({ plan_id: number } |
 * undefined)` would be `never`, but without the `undefined` it is `'plan_id'`.
 */
type ParamName<Name extends ScreenName> = ScreenParams[Name] extends undefined
  ? never
  : keyof NonNullable<ScreenParams[Name]>;

/** Requires a row for each screen in `ScreenParams`. */
type Rows<Name extends ScreenName, Row extends RouteRow> = {
  /**
   * A mapped type over all names: a forgotten screen or a misspelt key stops the compiler. `load`
   * and `needs` are left out of the general row to be replaced by stricter versions for this one
   * screen.
   */
  [Each in Name]: Omit<Row, 'name' | 'load' | 'needs'> & {
    /**
     * The module's default export must be a component that accepts this screen's parameters, so
     * importing a screen with other required parameters is an error.
     */
    load: () => Promise<{ default: ScreenOf<Each> }>;
    /**
     * Only parameters that the screen declares. A typing error here would otherwise make
     * `canOpenFromOutside` turn down every link to the screen.
     */
    needs?: ParamName<Each>[];
  };
};

/**
 * The order of the keys is the order of the tabs, because `Object.entries` keeps it. The first row
 * is also the fallback: `openUnhandled` opens it for unknown screens, and the start fetches its
 * code when the address names no screen.
 */
const tabRows: Rows<TabName, TabRow> = {
  Reminders: {
    path: 'today',
    label: 'today',
    icon: 'home',
    event: 's_today',
    // Keep the path a literal in this form: the bundler needs it to split off a chunk, and
    // routes.test.ts finds the screens by the text `import('@/`.
    load: () => import('@/screens/Today/TodayScreen'),
  },
  'Care Plans': {
    path: 'plans',
    label: 'careplantab',
    icon: 'plan',
    event: 's_careplan',
    // The same component as the stack screen `CarePlanView`. A tab opens without parameters, so
    // the component has to manage without the `plan_id` that the other row requires.
    load: () => import('@/screens/CarePlanView/CarePlanView'),
  },
  'Check-In': {
    path: 'check-in',
    label: 'checkintab',
    icon: 'plus',
    event: 's_checkin',
    // `homeRoute` chooses this tab by its name if `GlobalStore.initialRoute` is set, and
    // `Reminders` otherwise.
    load: () => import('@/screens/CheckIn/CheckIn'),
  },
  Reports: {
    path: 'reports',
    label: 'reports',
    icon: 'chart',
    event: 's_report_log',
    load: () => import('@/screens/Reports/Reports'),
  },
  More: {
    path: 'more',
    label: 'more',
    icon: 'more',
    event: 's_more',
    load: () => import('@/screens/More/MoreMenu'),
  },
};

/**
 * Paths may overlap, since a parameter fits any word: "plans/5/settings" also fits
 * "plans/:plan_id/:dependent?". Compare a new or changed path with its neighbours.
 */
const stackRows: Rows<StackScreen, RouteRow> = {
  SignUpScreen: {
    path: 'sign-up',
    shownTo: 'signedOut',
    // Part of the first download, because a second request would double the time until new users see it.
    load: async () => SignUpScreen,
  },
  LoginScreen: {
    path: 'login',
    shownTo: 'signedOut',
    // `homeRoute` returns this name when the store has no records, and leaving a slow start opens
    // it after the session has ended.
    load: () => import('@/screens/Account/LoginScreen'),
  },
  ForgotPasswordScreen: {
    path: 'forgot-password',
    shownTo: 'signedOut',
    load: () => import('@/screens/Account/ForgotPasswordScreen'),
  },
  SocialEmail: {
    path: 'sign-up/email',
    shownTo: 'signedOut',
    needs: ['provider_name'],
    // The path has no part for `provider_name`, so the address alone doesn't meet `needs`.
    load: () => import('@/screens/Account/SocialEmail'),
  },
  GenderScreen: {
    path: 'sign-up/about-you',
    shownTo: 'signedOut',
    needs: ['provider_name'],
    load: () => import('@/screens/Account/GenderScreen'),
  },
  LoadData: {
    path: 'loading',
    shownTo: 'anyone',
    needs: ['isFromSignUp'],
    // With "anyone", `canOpenFromOutside` no longer looks at the signed-in state. The parameter is
    // still required.
    load: () => import('@/screens/Account/LoadData'),
    options: { gestureEnabled: false },
  },
  accountSetting: {
    path: 'settings/account',
    // The first row without `shownTo`. `canOpenFromOutside` compares two booleans: here
    // "signedOut" is false, so the user id must not be empty. In the login row it is true, so the
    // id must be empty.
    load: () => import('@/screens/Account/AccountSetting'),
  },
  userSettings: {
    path: 'settings',
    load: () => import('@/screens/Settings/UserSettings'),
  },
  AlarmsNotification: {
    path: 'settings/notifications',
    load: () => import('@/screens/Settings/AlarmsNotification'),
  },
  CustomizationSettings: {
    path: 'settings/customization',
    load: () => import('@/screens/Settings/CustomizationSettings'),
  },
  AdvanceModule: {
    path: 'settings/modules',
    load: () => import('@/screens/Settings/ModulesSettings'),
  },
  TrackersList: {
    path: 'settings/trackers',
    load: () => import('@/screens/Settings/TrackersList'),
  },
  Reason: {
    path: 'first-steps',
    load: () => import('@/screens/Wizard/Reason'),
    options: { gestureEnabled: false },
  },
  ReachGoalsScreen: {
    path: 'first-steps/what-changes',
    needs: ['plan_id'],
    // The id is required but not part of the path, so it has to come from the screen or link that
    // opens this one.
    load: () => import('@/screens/Wizard/ReachGoalsScreen'),
  },
  CarePlanMake: {
    path: 'new-plan',
    load: () => import('@/screens/Wizard/CarePlanMake'),
  },
  CarePlanGoals: {
    path: 'new-plan/purpose',
    // A reload loses the plan's name and person. A baby's plan must not become its mother's.
    needs: ['plan_name'],
    load: () => import('@/screens/Wizard/CarePlanGoals'),
  },
  ChronicCondition: {
    path: 'new-plan/condition',
    needs: ['plan_name'],
    load: () => import('@/screens/Wizard/ChronicCondition'),
  },
  SymptomsAsk: {
    path: 'new-plan/symptoms',
    needs: ['plan_id'],
    load: () => import('@/screens/Wizard/SymptomsAsk'),
    options: { gestureEnabled: false },
  },
  MeasurementAsk: {
    path: 'new-plan/well-being',
    needs: ['plan_id'],
    load: () => import('@/screens/Wizard/MeasurementAsk'),
    options: { gestureEnabled: false },
  },
  CarePlans: {
    path: 'plans/all/:dependent?',
    // "plans/all" also fits the path of `CarePlanView`, with "all" as the `plan_id`. The fixed
    // word has to win for the list to open.
    load: () => import('@/screens/CarePlans/PlanList'),
  },
  CarePlanView: {
    path: 'plans/:plan_id/:dependent?',
    needs: ['plan_id'],
    load: () => import('@/screens/CarePlanView/CarePlanView'),
  },
  EditPlanScreen: {
    path: 'plans/:plan_id/settings',
    needs: ['plan_id'],
    load: () => import('@/screens/CarePlans/EditPlanScreen'),
  },
  SortScreen: {
    path: 'plans/:plan_id/sort/:type',
    needs: ['plan_id', 'type'],
    load: () => import('@/screens/SortScreen/SortScreen'),
  },
  SymptomMenu: {
    path: 'check-in/symptoms/:address_plan?',
    // The start reads the parameter `address_plan` by this name and begins the check-in for that
    // plan before the screen's code is fetched. All check-in paths with a plan must therefore use
    // the same name.
    load: () => import('@/screens/Symptoms/SymptomMenu'),
  },
  AddSymptoms: {
    path: 'plans/:plan_id/new-symptom',
    needs: ['plan_id'],
    load: () => import('@/screens/Symptoms/AddSymptoms'),
  },
  EditSymptoms: {
    path: 'plans/:plan_id/symptoms/:tracker_id',
    needs: ['tracker_id'],
    // Only the tracker is required, although the path has the plan as well. Code may open the
    // screen with `{ tracker_id: 9 }`, while an address carries both.
    load: () => import('@/screens/Symptoms/EditSymptoms'),
  },
  AdheranceMenu: {
    path: 'check-in/medication/:address_plan?',
    load: () => import('@/screens/Medications/AdheranceMenu'),
  },
  AddSupplement: {
    path: 'plans/:plan_id/medication/:tracker_id?',
    needs: ['plan_id'],
    // "plans/5/medication" and "plans/5/medication/9" both lead here, the first without a tracker.
    // A photo for a scan that was lost with the app returns to this screen with its old
    // parameters.
    load: () => import('@/screens/Medications/AddSupplement'),
  },
  JournalNutrition: {
    path: 'check-in/food/:address_plan?',
    load: () => import('@/screens/Nutrition/JournalNutrition'),
  },
  AddNutrition: {
    path: 'plans/:plan_id/food/:tracker_id?',
    needs: ['plan_id'],
    load: () => import('@/screens/Nutrition/AddNutrition'),
  },
  MicroNutrients: {
    path: 'nutrients',
    load: () => import('@/screens/Nutrition/MicroNutrients'),
  },
  JournalFluid: {
    path: 'check-in/drinks/:address_plan?',
    load: () => import('@/screens/Drinks/JournalFluid'),
  },
  AddFluid: {
    path: 'plans/:plan_id/drink/:tracker_id?',
    needs: ['plan_id'],
    load: () => import('@/screens/Drinks/AddFluid'),
  },
  VitalsMenu: {
    path: 'check-in/measurements/:address_plan?',
    load: () => import('@/screens/Measurements/VitalsMenu'),
  },
  AddMeasurement: {
    path: 'plans/:plan_id/new-measurement',
    needs: ['plan_id'],
    load: () => import('@/screens/Measurements/AddMeasurement'),
  },
  MeasurementReminders: {
    path: 'plans/:plan_id/measurements/:tracker_id',
    needs: ['tracker_id'],
    load: () => import('@/screens/Measurements/MeasurementReminders'),
  },
  VitalSettings: {
    path: 'settings/vitals',
    load: () => import('@/screens/Measurements/VitalSettings'),
  },
  MyGoals: {
    path: 'goals',
    load: () => import('@/screens/Goals/MyGoals'),
  },
  JournalActivity: {
    path: 'check-in/activities/:address_plan?',
    load: () => import('@/screens/Activities/JournalActivity'),
  },
  AddActivity: {
    path: 'plans/:plan_id/activity/:tracker_id?',
    needs: ['plan_id'],
    load: () => import('@/screens/Activities/AddActivity'),
  },
  JournalTherapy: {
    path: 'check-in/therapies/:address_plan?',
    load: () => import('@/screens/Activities/JournalTherapy'),
  },
  AddTherapy: {
    path: 'plans/:plan_id/therapy/:tracker_id?',
    needs: ['plan_id'],
    load: () => import('@/screens/Activities/AddTherapy'),
  },
  StoolTracker: {
    path: 'check-in/stool/:address_plan?',
    load: () => import('@/screens/Stool/StoolTracker'),
  },
  SleepTracker: {
    path: 'check-in/sleep/:address_plan?',
    load: () => import('@/screens/Sleep/SleepTracker'),
  },
  MoodTracker: {
    path: 'check-in/mood/:address_plan?',
    load: () => import('@/screens/Mood/MoodTracker'),
  },
  JournalDaily: {
    path: 'check-in/diary/:address_plan?',
    load: () => import('@/screens/Diary/JournalDaily'),
  },
  Prompts: {
    path: 'prompts',
    load: () => import('@/screens/Diary/Prompts'),
  },
  DiaryPrompts: {
    path: 'prompts/own',
    load: () => import('@/screens/Diary/DiaryPrompts'),
  },
  WeatherTracker: {
    path: 'check-in/weather/:address_plan?',
    load: () => import('@/screens/Weather/WeatherTracker'),
  },
  Factors: {
    path: 'check-in/factors/:address_plan?',
    load: () => import('@/screens/Factors/Factors'),
  },
  Categories: {
    path: 'factors',
    load: () => import('@/screens/Factors/Categories'),
  },
  AddCategory: {
    path: 'factors/new',
    // "factors/new" also fits "factors/:category_id" of the next row, so "new" can't serve as the
    // id of a category.
    load: () => import('@/screens/Factors/AddCategory'),
  },
  EditCategory: {
    path: 'factors/:category_id',
    needs: ['category_id'],
    load: () => import('@/screens/Factors/EditCategory'),
  },
  AddEditFactors: {
    path: 'factors/:category_id/all',
    needs: ['category_id'],
    load: () => import('@/screens/Factors/AddEditFactors'),
  },
  EditFactor: {
    path: 'factors/:category_id/all/:factor_id',
    needs: ['category_id', 'factor_id'],
    // Both ids are required: with `{ category_id: 3 }` alone, `canOpenFromOutside` returns false
    // because `factor_id` is missing.
    load: () => import('@/screens/Factors/EditFactor'),
  },
  Questionnaire: {
    path: 'check-in/assessments/:address_plan?',
    load: () => import('@/screens/Questionnaire/Questionnaire'),
  },
  CycleTracker: {
    path: 'check-in/cycle/:address_plan?',
    load: () => import('@/screens/Cycle/CycleTracker'),
  },
  CycleSettings: {
    path: 'plans/:plan_id/cycle/settings',
    needs: ['plan_id'],
    load: () => import('@/screens/Cycle/CycleSettings'),
  },
  Downloads: {
    path: 'reports/exports',
    load: () => import('@/screens/Insights/Downloads'),
  },
  MyReports: {
    path: 'people/:user_id/reports',
    needs: ['user_id'],
    load: () => import('@/screens/Reports/MyReports'),
  },
  MedicationInsights: {
    path: 'reports/medication/:from?/:to?/:plan_id?/:user_id?',
    // The optional parts are told apart by position alone: in "reports/medication/a/b/5", the 5 is
    // the `plan_id` because it comes third. Reordering them would change the meaning of addresses
    // that browsers have stored.
    load: () => import('@/screens/Insights/MedicationInsights'),
  },
  MoodInsights: {
    path: 'reports/mood/:from?/:to?/:plan_id?/:user_id?',
    load: () => import('@/screens/Insights/MoodInsights'),
  },
  StoolInsight: {
    path: 'reports/stool/:from?/:to?/:plan_id?/:user_id?',
    load: () => import('@/screens/Insights/StoolInsight'),
  },
  SymptomInsights: {
    path: 'reports/symptoms/:from?/:to?/:plan_id?/:user_id?',
    load: () => import('@/screens/Insights/SymptomInsights'),
  },
  SleepInsight: {
    path: 'reports/sleep/:from?/:to?/:plan_id?/:user_id?',
    load: () => import('@/screens/Insights/SleepInsight'),
  },
  Trends: {
    path: 'reports/trends/:selectedType?/:from?/:to?/:plan_id?',
    // Unlike the other insights, the type comes first here, so the dates move to the second and
    // third place, and there is no part for a user.
    load: () => import('@/screens/Insights/Trends'),
  },
  CycleInsights: {
    path: 'plans/:plan_id/cycle/:user_id?',
    needs: ['plan_id'],
    load: () => import('@/screens/Cycle/CycleInsights'),
  },
  PastPeriods: {
    path: 'plans/:plan_id/cycle/earlier',
    needs: ['plan_id'],
    // "plans/5/cycle/earlier" also fits the path of `CycleInsights`, with "earlier" as the
    // `user_id`. The same goes for "plans/5/cycle/settings".
    load: () => import('@/screens/Cycle/PastPeriods'),
  },
  ExerciseLibrary: {
    path: 'exercises',
    load: () => import('@/screens/Exercises/ExerciseLibrary'),
  },
  SubExercises: {
    path: 'exercises/group/:group',
    needs: ['group'],
    load: () => import('@/screens/Exercises/SubExercises'),
  },
  ExerciseDetails: {
    path: 'exercises/:id',
    needs: ['id'],
    load: () => import('@/screens/Exercises/ExerciseDetails'),
  },
  NotificationHandler: {
    path: 'due',
    // A reload loses the list of due reminders. An empty page would say that everything is done.
    needs: ['notif'],
    load: () => import('@/screens/Reminders/NotificationHandler'),
  },
  ManageReminder: {
    path: 'reminders',
    load: () => import('@/screens/ReminderManager/ReminderManager'),
  },
  TrackersReminder: {
    // The address has the item's id instead of its name, because browsers store addresses in their history.
    path: 'plans/:plan_id/reminders/:type/:type_id',
    needs: ['plan_id', 'type'],
    // `type_id` is in the path but not in `needs`, so the check for links and messages accepts a
    // target without it.
    load: () => import('@/screens/ReminderManager/TrackersReminder'),
  },
  RefillHandler: {
    path: 'refills',
    load: () => import('@/screens/Refills/RefillHandler'),
  },
  DrugSupplements: {
    path: 'library/:dependent?',
    load: () => import('@/screens/MedicationLibrary/DrugSupplements'),
  },
  DrugSupplementsDetails: {
    // The address has the id instead of the name, because browsers store addresses in their history.
    path: 'library/:kind/:id/:dependent?',
    needs: ['kind', 'id'],
    // The number of parts separates this from the list above: "library/x" has one part after the
    // first word and is the list for a dependent, "library/x/5" has two and is a detail page.
    load: () => import('@/screens/MedicationLibrary/DrugSupplementsDetails'),
  },
  Pharmacy: {
    path: 'pharmacies',
    load: () => import('@/screens/Pharmacies/Pharmacy'),
  },
  PharmacyDetail: {
    path: 'pharmacies/:id',
    needs: ['id'],
    load: () => import('@/screens/Pharmacies/PharmacyDetail'),
  },
  SoundScapes: {
    path: 'sounds',
    load: () => import('@/screens/Soundscapes/Soundscapes'),
  },
  CarePlanStore: {
    path: 'store',
    load: () => import('@/screens/PlanStore/CarePlanStore'),
  },
  CarePlanList: {
    path: 'store/:section',
    needs: ['section'],
    load: () => import('@/screens/PlanStore/CarePlanList'),
  },
  GuideLessons: {
    path: 'plans/:plan_id/lessons',
    needs: ['plan_id'],
    load: () => import('@/screens/Lessons/GuideLessons'),
  },
  LessonDetails: {
    path: 'plans/:plan_id/lessons/:parent_stack_id/:lesson_number',
    needs: ['plan_id', 'parent_stack_id'],
    load: () => import('@/screens/Lessons/LessonDetails'),
  },
  Caregivers: {
    path: 'care-team',
    load: () => import('@/screens/Caregivers/Caregivers'),
  },
  AddCaregiver: {
    path: 'care-team/person/:id?',
    // Without an id, "care-team/person" also fits "care-team/:id" of the next row, where "person"
    // would be the id.
    load: () => import('@/screens/Caregivers/AddCaregiver'),
  },
  ViewCaregiver: {
    path: 'care-team/:id',
    needs: ['id'],
    load: () => import('@/screens/Caregivers/ViewCaregiver'),
  },
  WebWrapper: {
    path: 'page',
    shownTo: 'anyone',
    needs: ['link'],
    // The path doesn't contain the required `link`, so "page" alone is not enough to open the
    // screen.
    load: () => import('@/screens/WebWrapper/WebWrapper'),
  },
  FullChart: {
    path: 'reports/chart/:chart',
    needs: ['chart', 'from', 'to'],
    // The path names only the chart. The dates `from` and `to` are required too and must be passed
    // along with it.
    load: () => import('@/screens/Reports/charts/FullChart'),
  },
  ComparisonScreen: {
    path: 'reports/compare/:chart/:second/:from/:to/:plan_id?/:user_id?',
    needs: ['chart', 'second', 'from', 'to'],
    load: () => import('@/screens/Reports/charts/ComparisonScreen'),
  },
  integrations: {
    path: 'connected-apps',
    load: () => import('@/screens/Integrations/Integrations'),
  },
  AppleHealth: {
    path: 'apple-health',
    load: () => import('@/screens/Integrations/PhoneHealth'),
  },
  GoogleFitScreen: {
    path: 'health-connect',
    // Shares its module with the row above. The code is fetched once, and the component has to
    // accept the parameters of both screens.
    load: () => import('@/screens/Integrations/PhoneHealth'),
  },
  fitbit: {
    path: 'fitbit',
    load: () => import('@/screens/Integrations/Fitbit'),
  },
  Appointments: {
    path: 'appointments/:dependent?',
    load: () => import('@/screens/Appointments/Appointments'),
  },
  AddAppointment: {
    path: 'appointment/:id?',
    // The singular keeps the two screens apart: under "appointments/", an id would stand where the
    // list expects a dependent. Conditions and immunizations separate their lists and single items
    // in the same way.
    load: () => import('@/screens/Appointments/AddAppointment'),
  },
  ConditionsSettingsScreen: {
    path: 'conditions/:dependent?',
    load: () => import('@/screens/Conditions/Conditions'),
  },
  AddConditionSettingsScreen: {
    path: 'new-condition/:plan_id?',
    load: () => import('@/screens/Conditions/AddCondition'),
  },
  ConditionDetails: {
    path: 'condition/:id/:dependent?',
    needs: ['id'],
    load: () => import('@/screens/Conditions/ConditionDetails'),
  },
  ImmunizationScreen: {
    path: 'immunizations/:id?',
    load: () => import('@/screens/Immunizations/Immunizations'),
  },
  addImmunization: {
    path: 'new-immunization/:after?',
    load: () => import('@/screens/Immunizations/AddImmunization'),
  },
  EditDose: {
    path: 'immunization/:id',
    needs: ['id'],
    load: () => import('@/screens/Immunizations/EditDose'),
  },
  Labs: {
    path: 'reports/lab',
    load: () => import('@/screens/Labs/Labs'),
  },
  AddReport: {
    path: 'report/lab/:id?',
    // A recovered photo opens this row by name with an `id` and the `unsaved` changes as JSON.
    // Only the id is part of the path.
    load: () => import('@/screens/Labs/AddReport'),
  },
  QuoteScreen: {
    path: 'quote',
    load: () => import('@/screens/Quotes/QuoteScreen'),
  },
  QuotesCategories: {
    path: 'quote/categories',
    load: () => import('@/screens/Quotes/QuotesCategories'),
  },
  QuotesBackground: {
    path: 'quote/background',
    load: () => import('@/screens/Quotes/QuotesBackground'),
  },
  PathwaysHub: {
    path: 'pathways',
    load: () => import('@/screens/Pathways/PathwaysHub'),
  },
  HelpCentre: {
    path: 'help',
    load: () => import('@/screens/Help/HelpCentre'),
  },
  TermsOfService: {
    path: 'terms',
    shownTo: 'anyone',
    // Readable in both states, so that people can see the terms before they have an account.
    load: () => import('@/screens/Legal/TermsOfService'),
  },
  PrivacyPolicy: {
    path: 'privacy',
    shownTo: 'anyone',
    load: () => import('@/screens/Legal/PrivacyPolicy'),
  },
  SpeakToScreen: {
    path: 'providers',
    load: () => import('@/screens/Providers/SpeakToScreen'),
  },
  SocialLinks: {
    path: 'follow-us',
    load: () => import('@/screens/Providers/SocialLinks'),
  },
};

/**
 * Puts each key into its row as `name`: `{ Labs: { path: 'reports/lab' } }` becomes `[{ name:
 * 'Labs', path: 'reports/lab' }]`. The cast is needed because TypeScript doesn't see that the name
 * and the rest make a whole `Row` again. Callers state `Row` explicitly, as it can't be inferred
 * through `Omit`.
 */
const toRouteList = <Row extends RouteRow>(rows: Record<string, Omit<Row, 'name'>>) =>
  Object.entries(rows).map(([name, row]) => ({ name, ...row }) as Row);

/** The tabs in their order on the screen. */
export const tabs = toRouteList<TabRow>(tabRows);

/** All screens that open above the tabs. */
export const routes = toRouteList<RouteRow>(stackRows);

const isDevelopment = __DEV__ || buildConstants.BASE_API_URL.startsWith('http://localhost');
if (isDevelopment) {
  // Added to the finished list, because `Rows` accepts only names from `ScreenParams` and this one
  // isn't there. It happens while the module loads, so importers find the row from the start.
  routes.push({
    name: 'Gallery',
    path: 'Gallery',
    shownTo: 'anyone',
    // Runs only if the row exists, so other builds have no route that fetches this chunk.
    load: () => import('@/screens/Gallery/Gallery'),
  });
}

import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { buildConstants } from '@/config/buildConstants';
import type { IconName } from '@/components/look/Icon';
import type { TextKey } from '@/i18n/translations';
import * as SignUpScreen from '@/screens/Account/SignUpScreen';
import type { ScreenModule } from './later';

export interface RouteRow {
  name: string;
  /** Fetched when it is first opened, so the app's first download stays small. */
  load: () => Promise<ScreenModule>;
  /** Its address in the browser; a part like ":plan_id" is filled with the route's parameter, one like ":id?" may lack it. */
  path: string;
  /** Without it, only people who are signed in see the screen. */
  shownTo?: 'anyone' | 'signedOut';
  /** Parameters without which it can't be shown. A link, a push or a reload that lacks them opens the first tab. */
  needs?: string[];
  options?: NativeStackNavigationOptions;
}

export interface TabRow extends RouteRow {
  label: TextKey;
  icon: IconName;
  /** Counted when the tab is shown. */
  event?: string;
}

/** The tabs, in their order. A tab appears in the bar when its screen exists: add its row then. */
export const tabs: TabRow[] = [
  {
    name: 'Reminders',
    path: 'today',
    label: 'today',
    icon: 'home',
    event: 's_today',
    load: () => import('@/screens/Today/TodayScreen'),
  },
  {
    name: 'Care Plans',
    path: 'plans',
    label: 'careplantab',
    icon: 'plan',
    event: 's_careplan',
    load: () => import('@/screens/CarePlanView/CarePlanView'),
  },
  {
    name: 'Check-In',
    path: 'check-in',
    label: 'checkintab',
    icon: 'plus',
    event: 's_checkin',
    load: () => import('@/screens/CheckIn/CheckIn'),
  },
  {
    name: 'Reports',
    path: 'reports',
    label: 'reports',
    icon: 'chart',
    event: 's_report_log',
    load: () => import('@/screens/Reports/Reports'),
  },
  {
    name: 'More',
    path: 'more',
    label: 'more',
    icon: 'more',
    event: 's_more',
    load: () => import('@/screens/More/MoreMenu'),
  },
];

/** Every screen that opens over the tabs. Whoever builds a screen adds its row here and nothing else. */
export const routes: RouteRow[] = [
  {
    name: 'SignUpScreen',
    path: 'sign-up',
    shownTo: 'signedOut',
    // The first screen of all comes with the app: a second way to the service would take as long as the first.
    load: async () => SignUpScreen,
  },
  {
    name: 'LoginScreen',
    path: 'login',
    shownTo: 'signedOut',
    load: () => import('@/screens/Account/LoginScreen'),
  },
  {
    name: 'ForgotPasswordScreen',
    path: 'forgot-password',
    shownTo: 'signedOut',
    load: () => import('@/screens/Account/ForgotPasswordScreen'),
  },
  {
    name: 'SocialEmail',
    path: 'sign-up/email',
    shownTo: 'signedOut',
    needs: ['provider_name'],
    load: () => import('@/screens/Account/SocialEmail'),
  },
  {
    name: 'GenderScreen',
    path: 'sign-up/about-you',
    shownTo: 'signedOut',
    needs: ['provider_name'],
    load: () => import('@/screens/Account/GenderScreen'),
  },
  {
    name: 'LoadData',
    path: 'loading',
    shownTo: 'anyone',
    needs: ['isFromSignUp'],
    load: () => import('@/screens/Account/LoadData'),
    options: { gestureEnabled: false },
  },
  {
    name: 'accountSetting',
    path: 'settings/account',
    load: () => import('@/screens/Account/AccountSetting'),
  },
  {
    name: 'Reason',
    path: 'first-steps',
    load: () => import('@/screens/Wizard/Reason'),
    options: { gestureEnabled: false },
  },
  {
    name: 'ReachGoalsScreen',
    path: 'first-steps/what-changes',
    needs: ['plan_id'],
    load: () => import('@/screens/Wizard/ReachGoalsScreen'),
  },
  {
    name: 'CarePlanMake',
    path: 'new-plan',
    load: () => import('@/screens/Wizard/CarePlanMake'),
  },
  {
    name: 'CarePlanGoals',
    path: 'new-plan/purpose',
    load: () => import('@/screens/Wizard/CarePlanGoals'),
  },
  {
    name: 'ChronicCondition',
    path: 'new-plan/condition',
    load: () => import('@/screens/Wizard/ChronicCondition'),
  },
  {
    name: 'SymptomsAsk',
    path: 'new-plan/symptoms',
    needs: ['plan_id'],
    load: () => import('@/screens/Wizard/SymptomsAsk'),
    options: { gestureEnabled: false },
  },
  {
    name: 'MeasurementAsk',
    path: 'new-plan/well-being',
    needs: ['plan_id'],
    load: () => import('@/screens/Wizard/MeasurementAsk'),
    options: { gestureEnabled: false },
  },
  {
    name: 'CarePlans',
    path: 'plans/all',
    load: () => import('@/screens/CarePlans/PlanList'),
  },
  {
    name: 'CarePlanView',
    path: 'plans/:plan_id',
    needs: ['plan_id'],
    load: () => import('@/screens/CarePlanView/CarePlanView'),
  },
  {
    name: 'EditPlanScreen',
    path: 'plans/:plan_id/settings',
    needs: ['plan_id'],
    load: () => import('@/screens/CarePlans/EditPlanScreen'),
  },
  {
    name: 'SortScreen',
    path: 'plans/:plan_id/sort/:type',
    needs: ['plan_id', 'type'],
    load: () => import('@/screens/SortScreen/SortScreen'),
  },
  {
    name: 'SymptomMenu',
    path: 'check-in/symptoms',
    load: () => import('@/screens/Symptoms/SymptomMenu'),
  },
  {
    name: 'AddSymptoms',
    path: 'plans/:plan_id/new-symptom',
    needs: ['plan_id'],
    load: () => import('@/screens/Symptoms/AddSymptoms'),
  },
  {
    name: 'EditSymptoms',
    path: 'plans/:plan_id/symptoms/:tracker_id',
    needs: ['tracker_id'],
    load: () => import('@/screens/Symptoms/EditSymptoms'),
  },
  {
    name: 'AdheranceMenu',
    path: 'check-in/medication',
    load: () => import('@/screens/Medications/AdheranceMenu'),
  },
  {
    name: 'AddSupplement',
    path: 'plans/:plan_id/medication/:tracker_id?',
    needs: ['plan_id'],
    load: () => import('@/screens/Medications/AddSupplement'),
  },
  {
    name: 'JournalNutrition',
    path: 'check-in/food',
    load: () => import('@/screens/Nutrition/JournalNutrition'),
  },
  {
    name: 'AddNutrition',
    path: 'plans/:plan_id/food/:tracker_id?',
    needs: ['plan_id'],
    load: () => import('@/screens/Nutrition/AddNutrition'),
  },
  {
    name: 'MicroNutrients',
    path: 'nutrients',
    load: () => import('@/screens/Nutrition/MicroNutrients'),
  },
  {
    name: 'JournalFluid',
    path: 'check-in/drinks',
    load: () => import('@/screens/Drinks/JournalFluid'),
  },
  {
    name: 'AddFluid',
    path: 'plans/:plan_id/drink/:tracker_id?',
    needs: ['plan_id'],
    load: () => import('@/screens/Drinks/AddFluid'),
  },
  {
    name: 'VitalsMenu',
    path: 'check-in/measurements',
    load: () => import('@/screens/Measurements/VitalsMenu'),
  },
  {
    name: 'AddMeasurement',
    path: 'plans/:plan_id/new-measurement',
    needs: ['plan_id'],
    load: () => import('@/screens/Measurements/AddMeasurement'),
  },
  {
    name: 'MeasurementReminders',
    path: 'plans/:plan_id/measurements/:tracker_id',
    needs: ['tracker_id'],
    load: () => import('@/screens/Measurements/MeasurementReminders'),
  },
  {
    name: 'VitalSettings',
    path: 'settings/vitals',
    load: () => import('@/screens/Measurements/VitalSettings'),
  },
  {
    name: 'MyGoals',
    path: 'goals',
    load: () => import('@/screens/Goals/MyGoals'),
  },
  {
    name: 'JournalActivity',
    path: 'check-in/activities',
    load: () => import('@/screens/Activities/JournalActivity'),
  },
  {
    name: 'AddActivity',
    path: 'plans/:plan_id/activity/:tracker_id?',
    needs: ['plan_id'],
    load: () => import('@/screens/Activities/AddActivity'),
  },
  {
    name: 'JournalTherapy',
    path: 'check-in/therapies',
    load: () => import('@/screens/Activities/JournalTherapy'),
  },
  {
    name: 'AddTherapy',
    path: 'plans/:plan_id/therapy/:tracker_id?',
    needs: ['plan_id'],
    load: () => import('@/screens/Activities/AddTherapy'),
  },
  {
    name: 'StoolTracker',
    path: 'check-in/stool',
    load: () => import('@/screens/Stool/StoolTracker'),
  },
  {
    name: 'SleepTracker',
    path: 'check-in/sleep',
    load: () => import('@/screens/Sleep/SleepTracker'),
  },
  {
    name: 'MoodTracker',
    path: 'check-in/mood',
    load: () => import('@/screens/Mood/MoodTracker'),
  },
  {
    name: 'JournalDaily',
    path: 'check-in/diary',
    load: () => import('@/screens/Diary/JournalDaily'),
  },
  {
    name: 'Prompts',
    path: 'prompts',
    load: () => import('@/screens/Diary/Prompts'),
  },
  {
    name: 'DiaryPrompts',
    path: 'prompts/own',
    load: () => import('@/screens/Diary/DiaryPrompts'),
  },
  {
    name: 'WeatherTracker',
    path: 'check-in/weather',
    load: () => import('@/screens/Weather/WeatherTracker'),
  },
  {
    name: 'Factors',
    path: 'check-in/factors',
    load: () => import('@/screens/Factors/Factors'),
  },
  {
    name: 'Categories',
    path: 'factors',
    load: () => import('@/screens/Factors/Categories'),
  },
  {
    name: 'AddCategory',
    path: 'factors/new',
    load: () => import('@/screens/Factors/AddCategory'),
  },
  {
    name: 'EditCategory',
    path: 'factors/:category_id',
    needs: ['category_id'],
    load: () => import('@/screens/Factors/EditCategory'),
  },
  {
    name: 'AddEditFactors',
    path: 'factors/:category_id/all',
    needs: ['category_id'],
    load: () => import('@/screens/Factors/AddEditFactors'),
  },
  {
    name: 'EditFactor',
    path: 'factors/:category_id/all/:factor_id',
    needs: ['category_id', 'factor_id'],
    load: () => import('@/screens/Factors/EditFactor'),
  },
  {
    name: 'Questionnaire',
    path: 'check-in/assessments',
    load: () => import('@/screens/Questionnaire/Questionnaire'),
  },
  {
    name: 'CycleTracker',
    path: 'check-in/cycle',
    load: () => import('@/screens/Cycle/CycleTracker'),
  },
  {
    name: 'CycleSettings',
    path: 'plans/:plan_id/cycle/settings',
    needs: ['plan_id'],
    load: () => import('@/screens/Cycle/CycleSettings'),
  },
  {
    name: 'MoodInsights',
    path: 'reports/mood/:from?/:to?/:plan_id?',
    load: () => import('@/screens/Insights/MoodInsights'),
  },
  {
    name: 'CycleInsights',
    path: 'plans/:plan_id/cycle',
    needs: ['plan_id'],
    load: () => import('@/screens/Cycle/CycleInsights'),
  },
  {
    name: 'PastPeriods',
    path: 'plans/:plan_id/cycle/earlier',
    needs: ['plan_id'],
    load: () => import('@/screens/Cycle/PastPeriods'),
  },
  {
    name: 'ExerciseLibrary',
    path: 'exercises',
    load: () => import('@/screens/Exercises/ExerciseLibrary'),
  },
  {
    name: 'SubExercises',
    path: 'exercises/group/:group',
    needs: ['group'],
    load: () => import('@/screens/Exercises/SubExercises'),
  },
  {
    name: 'ExerciseDetails',
    path: 'exercises/:id',
    needs: ['id'],
    load: () => import('@/screens/Exercises/ExerciseDetails'),
  },
  {
    name: 'NotificationHandler',
    path: 'due',
    // After a reload nothing tells which reminders it was about: a page without any would say that all is done.
    needs: ['notif'],
    load: () => import('@/screens/Reminders/NotificationHandler'),
  },
  {
    name: 'ManageReminder',
    path: 'reminders',
    load: () => import('@/screens/ReminderManager/ReminderManager'),
  },
  {
    name: 'TrackersReminder',
    // Not what it is called: browsers remember addresses, and show them to everybody.
    path: 'plans/:plan_id/reminders/:type/:type_id',
    needs: ['plan_id', 'type'],
    load: () => import('@/screens/ReminderManager/TrackersReminder'),
  },
  {
    name: 'RefillHandler',
    path: 'refills',
    load: () => import('@/screens/Refills/RefillHandler'),
  },
  {
    name: 'DrugSupplements',
    path: 'library',
    load: () => import('@/screens/MedicationLibrary/DrugSupplements'),
  },
  {
    name: 'DrugSupplementsDetails',
    // By number: browsers remember addresses, and show them to everybody.
    path: 'library/:kind/:id',
    needs: ['kind', 'id'],
    load: () => import('@/screens/MedicationLibrary/DrugSupplementsDetails'),
  },
  {
    name: 'Pharmacy',
    path: 'pharmacies',
    load: () => import('@/screens/Pharmacies/Pharmacy'),
  },
  {
    name: 'PharmacyDetail',
    path: 'pharmacies/:id',
    needs: ['id'],
    load: () => import('@/screens/Pharmacies/PharmacyDetail'),
  },
  {
    name: 'CarePlanStore',
    path: 'store',
    load: () => import('@/screens/PlanStore/CarePlanStore'),
  },
  {
    name: 'CarePlanList',
    path: 'store/:section',
    needs: ['section'],
    load: () => import('@/screens/PlanStore/CarePlanList'),
  },
  {
    name: 'GuideLessons',
    path: 'plans/:plan_id/lessons',
    needs: ['plan_id'],
    load: () => import('@/screens/Lessons/GuideLessons'),
  },
  {
    name: 'LessonDetails',
    path: 'plans/:plan_id/lessons/:parent_stack_id/:lesson_number',
    needs: ['plan_id', 'parent_stack_id'],
    load: () => import('@/screens/Lessons/LessonDetails'),
  },
  {
    name: 'WebWrapper',
    path: 'page',
    shownTo: 'anyone',
    needs: ['link'],
    load: () => import('@/screens/WebWrapper/WebWrapper'),
  },
  {
    name: 'FullChart',
    path: 'reports/chart/:chart',
    needs: ['chart', 'from', 'to'],
    load: () => import('@/screens/Reports/charts/FullChart'),
  },
  {
    name: 'ComparisonScreen',
    path: 'reports/compare/:chart/:second',
    needs: ['chart', 'second', 'from', 'to'],
    load: () => import('@/screens/Reports/charts/ComparisonScreen'),
  },
];

const isDevelopment = __DEV__ || buildConstants.BASE_API_URL.startsWith('http://localhost');
if (isDevelopment) {
  routes.push({
    name: 'Gallery',
    path: 'Gallery',
    shownTo: 'anyone',
    load: () => import('@/screens/Gallery/Gallery'),
  });
}

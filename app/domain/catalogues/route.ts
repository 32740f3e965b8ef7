import type { TextKey } from '@/i18n/translations';
import type { DateRange } from '../basics/dateRange';
import type { LibraryRow, PharmacyRecord } from '../records/catalogueRecords';
import type { ProviderName, ProviderProfile } from '../records/providers';
import type { Id } from '../records/records';

/** Ids are texts when they come from a link. */
type IdOrText = Id | string;

/** The params of a check-in step, which may also be opened alone, with the plan to log for. */
export interface TrackerParams {
  /** True if the step belongs to the open check-in, to which the back button returns. */
  inCheckIn?: boolean;
  /** The index of the entry to show first. */
  scrollIndex?: number;
  plan_id?: IdOrText;
  /** The plan in the browser's address. Until something is entered, only this tells which plan is meant. */
  address_plan?: IdOrText;
  /** An item of the plan. Steps with a list start with it. */
  item_id?: IdOrText;
  /** The reminder that the entry answers. */
  reminder_id?: number;
  reminder_id_index?: number;
  time?: string;
  /** True if the entry is kept for the user's next check-in. */
  pending?: boolean;
  /** The form of the stool, 2 to 8, if it was chosen before. */
  form?: number;
  /** The tab from which a saved log was opened. */
  from?: 'Reminders' | 'Reports';
}

export interface ActivityParams extends TrackerParams {
  /** An item of the plan to tick, which was chosen in the exercise library. */
  chosen_id?: IdOrText;
}

export interface DiaryParams extends TrackerParams {
  /** The key of the writing prompt with which the entry begins. */
  prompt?: string;
}

export interface QuestionnaireParams extends TrackerParams {
  /**
   * True if it wasn't opened from a check-in or a reminder. The scores then belong to the user's default
   * plan.
   */
  isNormal?: boolean;
  /** The questionnaire to open at once. */
  id?: IdOrText;
}

/** The screen of each tracker. */
interface StepScreens {
  AdheranceMenu: TrackerParams | undefined;
  CycleTracker: TrackerParams | undefined;
  Factors: TrackerParams | undefined;
  JournalActivity: ActivityParams | undefined;
  JournalDaily: DiaryParams | undefined;
  JournalFluid: TrackerParams | undefined;
  JournalNutrition: TrackerParams | undefined;
  JournalTherapy: ActivityParams | undefined;
  MoodTracker: TrackerParams | undefined;
  Questionnaire: QuestionnaireParams | undefined;
  SleepTracker: TrackerParams | undefined;
  StoolTracker: TrackerParams | undefined;
  SymptomMenu: TrackerParams | undefined;
  VitalsMenu: TrackerParams | undefined;
  WeatherTracker: TrackerParams | undefined;
}

interface PlanParams {
  /** If missing, the plan that the tab shows. */
  plan_id?: IdOrText;
  plan_name?: string;
  /** The owner of the plan, if the user is a caregiver. */
  dependent?: IdOrText;
  /** True if the screen asks at once what to add, because the plan is new or from the store. */
  showModal?: boolean;
  isFromStore?: boolean;
  isFromLogin?: boolean;
  isLesson?: boolean;
}

export interface ReportsParams {
  /** The plan whose logs are shown, unless the user has chosen all plans. */
  plan_id?: Id | null;
  /** The last day to show. */
  endDate?: string;
  /** False right after a check-in was posted, which has already been celebrated. */
  isRatting?: boolean;
  /** True if the screen asks at once whether to export the logs. */
  export?: true;
  /** Whether to show the timeline or the charts. If both are missing, the user's setting decides. */
  isLog?: boolean;
  isChart?: boolean;
  /** True right after a check-in was posted: the search is cleared, so that the new log is visible. */
  isPosted?: boolean;
  /** True if the posted check-in also has doses of other plans. */
  hasOtherPlans?: boolean;
  /** The chart to show first. */
  chart?: number | null;
}

interface TabScreens {
  Reminders: undefined;
  'Care Plans': PlanParams | undefined;
  'Check-In': { lastAdded?: string } | undefined;
  Reports: ReportsParams | undefined;
  More: undefined;
}

export type TabName = keyof TabScreens;

/** A tab with its params. */
export type TabRoute = { [Name in TabName]: { screen: Name; params?: TabScreens[Name] } }[TabName];

/** The params that the pages of a sign-up pass on. */
export interface SignUpPageParams {
  /** "Signup" stands for a sign-up by e-mail. */
  provider_name: 'Signup' | ProviderName;
  email: string;
  appleDetails?: ProviderProfile;
  /** The number of the next page, and of all pages. */
  pageCount: number;
  totalPage: number;
}

/** A plan that the user is creating. */
interface NewPlanParams {
  plan_name?: string;
  plan_desc?: string;
  /** The person whom the plan is for, as plans store it. Null for the user. */
  dependent_id?: Id | null;
  /** True if it is the user's first plan. */
  isNew?: boolean;
}

/** The params of the questions about a new plan. */
interface FirstItemsParams {
  plan_id: Id;
  plan_name?: string;
  isNew?: boolean;
  isChronic?: boolean;
}

export interface ItemParams {
  /** If undefined, the user's first plan. */
  plan_id: IdOrText | undefined;
  plan_name?: string;
  /** The item to change. If missing, a new one is added. */
  tracker_id?: IdOrText;
  /** True if it was opened from the check-in step, to which the back button returns. */
  fromTracker?: boolean;
  /** True if the user came to add a reminder. The item then can't be saved without a reminder time. */
  forReminder?: boolean;
  /** True if the user came to enter a new package, or to count what is left. */
  forRefill?: boolean;
  /** A dose that the user has typed elsewhere, "75 mg". It is filled in, but not saved yet. */
  dose?: string;
  /** Changes from before the phone ended the app: see `services/unsavedPage`. */
  unsaved?: string;
}

export interface TrackerReminderParams {
  /** The type of the tracker's items in plans, 7 to 13. */
  type: number | string;
  plan_id: IdOrText;
  plan_name?: string;
  /** The reminder to show, if it is known. */
  tracker_id?: IdOrText;
  /** The name and the id of a factor or a self-assessment. */
  title?: string | null;
  type_id?: IdOrText;
}

/** The screens that add items to a plan. Most of them also change items. */
interface ItemScreens {
  AddSymptoms: ItemParams;
  AddSupplement: ItemParams;
  AddNutrition: ItemParams;
  AddFluid: ItemParams;
  AddActivity: ItemParams;
  AddTherapy: ItemParams;
  AddMeasurement: ItemParams;
  /** `type`: the type of the reminder to add. */
  CycleSettings: { plan_id: IdOrText; type?: number | string };
  TrackersReminder: TrackerReminderParams;
}

/**
 * The plan and the screen from which the exercise library was opened. An exercise is added to this plan, and
 * then the screen is shown again.
 */
export interface LibraryOpener {
  plan_id?: Id;
  opener?: 'JournalActivity' | 'AddActivity';
}

/** The days and the plan that reports pass on to each other. */
export interface ReportParams extends Partial<DateRange> {
  /** The plan to show. If missing, all plans. */
  plan_id?: IdOrText;
  /** The owner of the logs, if the user is a caregiver. */
  user_id?: IdOrText;
}

export interface ChartParams extends DateRange, Pick<ReportParams, 'plan_id' | 'user_id'> {
  chart: number | string;
  /** A second chart, below the first. */
  second?: number | string;
  /** The only series to show of each chart. */
  first_name?: string;
  second_name?: string;
  /** The series that the user has hidden or shown, as text. */
  names?: string;
}

/** A contact of the phone. `PickedPhone` is the chosen number. */
export interface PickedContact {
  name?: string;
  postalAddresses?: { street?: string; city?: string }[];
}
export interface PickedPhone {
  number: string;
  /** "mobile", "home" … */
  type?: string;
}

/** The params of screens that also show another user's records. */
interface OwnerParams {
  dependent?: IdOrText;
}

/** The screens that open over the tabs. */
interface StackScreens extends StepScreens, ItemScreens {
  /** `email`: the address that was typed on the other screen, or before a new password was set. */
  SignUpScreen: { email?: string } | undefined;
  LoginScreen: { email?: string } | undefined;
  ForgotPasswordScreen: { email?: string } | undefined;
  SocialEmail: SignUpPageParams;
  GenderScreen: SignUpPageParams;
  LoadData: { isFromSignUp: boolean; isDark?: boolean };
  accountSetting: undefined;
  userSettings: undefined;
  AlarmsNotification: undefined;
  /** `isToday`: scrolls to the settings of the Today tab. */
  CustomizationSettings: { isToday?: boolean } | undefined;
  AdvanceModule: undefined;
  TrackersList: undefined;

  Reason: undefined;
  ReachGoalsScreen: {
    plan_id: Id;
    plan_name?: string;
    /** Why the user has come: the text key of the reason that they chose. */
    plan_type?: TextKey;
  };
  CarePlanMake: { isNew: boolean } | undefined;
  CarePlanGoals:
    | (NewPlanParams & {
        /** True if the user's reason wasn't in the list. */
        isOther?: boolean;
      })
    | undefined;
  ChronicCondition:
    | (NewPlanParams & {
        /** The plan to which the condition is added. New users have one already. */
        plan_id?: Id;
      })
    | undefined;
  SymptomsAsk: FirstItemsParams;
  MeasurementAsk: FirstItemsParams;

  /** `dependent`: the owner of the plans, if the user is a caregiver. */
  CarePlans: { dependent?: IdOrText } | undefined;
  CarePlanView: PlanParams & { plan_id: IdOrText };
  EditPlanScreen: { plan_id: IdOrText };
  /**
   * `type`: the kind of the items. `fromTracker`: opened from the check-in step, which doesn't show all
   * items.
   */
  SortScreen: { plan_id: IdOrText; type: string; fromTracker?: boolean };

  EditSymptoms: ItemParams & { tracker_id: IdOrText };
  MeasurementReminders: ItemParams & { tracker_id: IdOrText };
  MicroNutrients: undefined;
  VitalSettings: undefined;
  MyGoals: { fromAddCaregiver?: boolean } | undefined;

  /** `id`: the prompt to show first. `fromDiary`: a diary entry waits for the chosen prompt. */
  Prompts: { id?: IdOrText; fromDiary?: boolean } | undefined;
  DiaryPrompts: { prompt_id?: IdOrText } | undefined;

  Categories: undefined;
  AddCategory: undefined;
  EditCategory: { category_id: IdOrText };
  /** `canHide`: the page also has the switch that shows the category in the check-in. */
  AddEditFactors: { category_id: IdOrText; canHide?: boolean };
  EditFactor: { category_id: IdOrText; factor_id: IdOrText };

  CycleInsights: { plan_id: IdOrText; user_id?: IdOrText };
  PastPeriods: { plan_id: IdOrText };

  ExerciseLibrary: LibraryOpener | undefined;
  SubExercises: LibraryOpener & {
    /** One of the nine groups, or 'all'. */
    group: string;
    /** True if the search field is active at once. */
    isSearch?: boolean;
  };
  ExerciseDetails: LibraryOpener & {
    id: IdOrText;
    /** True if it was opened from an activity of the plan, and can't be added again. */
    alreadyExist?: boolean;
  };

  /** `notif`: the data of the notification. */
  NotificationHandler: { notif: object };
  /** `isMore`: asks at once for a new reminder. */
  ManageReminder: { isMore?: boolean } | undefined;
  RefillHandler: undefined;

  /** `dependent`: the owner of the saved medications, if the user is a caregiver. */
  DrugSupplements: { drug_name?: string; dependent?: IdOrText } | undefined;
  DrugSupplementsDetails: {
    kind: LibraryRow['kind'];
    id: IdOrText;
    /** The tapped row. After a reload of the page, the medication is found by `kind` and `id`. */
    drugDetails?: LibraryRow;
    dependent?: IdOrText;
  };
  Pharmacy: { data?: PharmacyRecord[] } | undefined;
  PharmacyDetail: {
    id: IdOrText;
    /** The tapped row. After a reload of the page, the pharmacy is found by `id`. */
    item?: PharmacyRecord;
  };

  SoundScapes:
    | {
        /** The sound to play at once. */
        id?: IdOrText;
        /** The kind to show, from 1. If missing, all kinds. */
        index?: IdOrText;
      }
    | undefined;
  CarePlanStore:
    | {
        /** The id of the plan to open, or of its template. */
        id?: IdOrText;
        search?: string;
        /**
         * Where the user came from: to start their first plan, or from a plan's page. Both lead to the tabs
         * once a plan was started.
         */
        isNew?: boolean;
        isFromCarePlan?: boolean;
      }
    | undefined;
  /** The code of a purpose, the most popular plans, or those that the user has started. */
  CarePlanList: { section: `${number}` | 'popular' | 'started' };
  GuideLessons: { plan_id: IdOrText };
  LessonDetails: { plan_id: IdOrText; parent_stack_id: IdOrText; lesson_number?: number | string };

  Caregivers: { showDependent?: boolean } | undefined;
  AddCaregiver:
    | {
        /** The caregiver to change. If missing, a new one is added. */
        id?: IdOrText;
        selectedContact?: PickedContact;
        selectedPhone?: PickedPhone;
        /** The number of caregivers when the notification was created that leads here. */
        maxLen?: number;
      }
    | undefined;
  /** `id`: the id of the caregiver's record. */
  ViewCaregiver: { id: IdOrText; isDependent?: boolean };

  WebWrapper: {
    title: string;
    /** The page that is opened first. It is also the one that is shared. */
    link: string;
    /** Called when the user goes back, instead of leaving the screen. */
    callback?: () => void;
  };
  Downloads: undefined;
  /** `user_id`: the owner of the reports, for whom the user is a caregiver. */
  MyReports: { user_id: IdOrText };
  MedicationInsights: ReportParams | undefined;
  MoodInsights: ReportParams | undefined;
  StoolInsight: ReportParams | undefined;
  SymptomInsights: ReportParams | undefined;
  SleepInsight: ReportParams | undefined;
  Trends: (ReportParams & { selectedType?: string }) | undefined;
  FullChart: ChartParams;
  ComparisonScreen: ChartParams & { second: number | string };
  QuoteScreen: undefined;
  PathwaysHub: undefined;
  HelpCentre: undefined;
  TermsOfService: undefined;
  PrivacyPolicy: undefined;
  SpeakToScreen: undefined;
  SocialLinks: undefined;
  QuotesCategories: undefined;
  QuotesBackground: undefined;
  Appointments: OwnerParams | undefined;
  /** `copy`: the appointment to copy. */
  AddAppointment: { id?: IdOrText; copy?: IdOrText; unsaved?: string } | undefined;
  ConditionsSettingsScreen: OwnerParams | undefined;
  /** `plan_id`: the plan to which the condition is added, unless the user chooses another one. */
  AddConditionSettingsScreen: { plan_id?: IdOrText } | undefined;
  ConditionDetails: OwnerParams & { id: IdOrText };
  /** `id`: the vaccination to show first. */
  ImmunizationScreen: { id?: IdOrText } | undefined;
  /** `after`: the previous dose of the same vaccine. */
  addImmunization: { after?: IdOrText } | undefined;
  EditDose: { id: IdOrText };
  Labs: undefined;
  /** `unsaved`: changes from before the phone closed the app, because the camera needed its memory. */
  AddReport: { id?: IdOrText; unsaved?: string } | undefined;
  integrations: undefined;
  AppleHealth: undefined;
  GoogleFitScreen: undefined;
  fitbit: undefined;
}

/**
 * All screens with their params. Screens with `undefined` open without. Params from a link, a push
 * notification or a reload in the browser may be texts, or missing; `needs` in `navigation/routes` names the
 * required ones.
 */
export interface ScreenParams extends TabScreens, StackScreens {
  /** If no tab is given, the first one opens. */
  TabNavigator: TabRoute | { isFromLogin: true };
}

export type ScreenName = keyof ScreenParams;
export type StackScreen = keyof StackScreens;
export type TrackerScreen = keyof StepScreens;
export type ItemScreen = keyof ItemScreens;

type RouteTo<Name extends ScreenName> = undefined extends ScreenParams[Name]
  ? { name: Name; params?: ScreenParams[Name] }
  : { name: Name; params: ScreenParams[Name] };

/** A screen with its params. */
export type Route = { [Name in ScreenName]: RouteTo<Name> }[ScreenName];

/** The arguments after a screen's name: its params, which are optional if the screen can open without. */
export type ParamsOf<Name extends ScreenName> = undefined extends ScreenParams[Name]
  ? [params?: ScreenParams[Name]]
  : [params: ScreenParams[Name]];

/** Opens a screen. */
export type Navigate = <Name extends ScreenName>(name: Name, ...params: ParamsOf<Name>) => unknown;

/** Returns the route that opens a tab. */
export const tabsRoute = (screen: TabName): Route => ({ name: 'TabNavigator', params: { screen } });

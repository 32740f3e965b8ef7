import type { TextKey } from '@/i18n/translations';
import type { DateRange } from '../basics/dateRange';
import type { LibraryRow, PharmacyRecord } from '../records/catalogueRecords';
import type { ProviderName, ProviderProfile } from '../records/providers';
import type { Id } from '../records/records';

/** An address holds it as text. */
type AnyId = Id | string;

/** A step of the check-in, opened from there, or by itself with the plan to log for. */
export interface TrackerParams {
  /** It belongs to the open check-in, and the way back leads there. */
  inCheckIn?: boolean;
  /** The entry to show first. */
  scrollIndex?: number;
  plan_id?: AnyId;
  /** The plan of the step before, and of the browser's address: while nothing was entered, it is known from there alone. */
  address_plan?: AnyId;
  /** An item of the plan: a step that lists them begins with it. */
  item_id?: AnyId;
  /** The reminder that the entry answers. */
  reminder_id?: number;
  reminder_id_index?: number;
  time?: string;
  /** The entry waits for the person's next check-in. */
  pending?: boolean;
  /** The stool's form, 2 to 8, when it was chosen on the way. */
  form?: number;
  /** The tab that led to a saved log. */
  from?: 'Reminders' | 'Reports';
}

export interface MoveParams extends TrackerParams {
  /** An item of the plan, to tick: it was chosen in the exercise library. */
  chosen_id?: AnyId;
}

export interface DiaryParams extends TrackerParams {
  /** The writing prompt that the entry begins with, by its key. */
  prompt?: string;
}

export interface QuestionnaireParams extends TrackerParams {
  /** Opened to look around, not from a check-in or a reminder: the scores are for the person's default plan. */
  isNormal?: boolean;
  /** The questionnaire to open at once. */
  id?: AnyId;
}

/** A screen for each tracker. */
interface StepScreens {
  AdheranceMenu: TrackerParams | undefined;
  CycleTracker: TrackerParams | undefined;
  Factors: TrackerParams | undefined;
  JournalActivity: MoveParams | undefined;
  JournalDaily: DiaryParams | undefined;
  JournalFluid: TrackerParams | undefined;
  JournalNutrition: TrackerParams | undefined;
  JournalTherapy: MoveParams | undefined;
  MoodTracker: TrackerParams | undefined;
  Questionnaire: QuestionnaireParams | undefined;
  SleepTracker: TrackerParams | undefined;
  StoolTracker: TrackerParams | undefined;
  SymptomMenu: TrackerParams | undefined;
  VitalsMenu: TrackerParams | undefined;
  WeatherTracker: TrackerParams | undefined;
}

interface PlanParams {
  /** Without it, the current plan: that of the tab. */
  plan_id?: AnyId;
  plan_name?: string;
  /** The user whose plan it is, when the person looks after them. */
  dependent?: AnyId;
  /** Asks at once what to add: the plan has just been made or taken from the store. */
  showModal?: boolean;
  isFromStore?: boolean;
  isFromLogin?: boolean;
  isLesson?: boolean;
}

export interface ReportsParams {
  /** Whose logs to show, unless the person wants to see those of all plans. */
  plan_id?: Id | null;
  /** The last day to show. */
  endDate?: string;
  /** False when a check-in was just posted: it has been celebrated already. */
  isRatting?: boolean;
  /** Asks at once whether to export them. */
  export?: true;
  /** Opens on the timeline, or on the charts. Without either, on the one that the person has set. */
  isLog?: boolean;
  isChart?: boolean;
  /** Comes from a check-in that was posted: what is new shows, whatever was searched for before. */
  isPosted?: boolean;
  /** It holds doses of other plans, too. */
  hasOtherPlans?: boolean;
  /** Opens on this chart. */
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

/** A tab, with what it is opened with. */
export type TabRoute = { [Name in TabName]: { screen: Name; params?: TabScreens[Name] } }[TabName];

/** What the pages of a sign-up hand on to each other. */
export interface SignUpPageParams {
  /** "Signup" is the sign-up by e-mail. */
  provider_name: 'Signup' | ProviderName;
  email: string;
  appleDetails?: ProviderProfile;
  /** The page that comes next, and how many there are. */
  pageCount: number;
  totalPage: number;
}

/** A plan in the making. */
interface NewPlanParams {
  plan_name?: string;
  plan_desc?: string;
  /** Whom it is for, as a plan has it; null for the person themselves. */
  dependent_id?: Id | null;
  /** Their first plan. */
  isNew?: boolean;
}

/** What is asked for a plan that was just made. */
interface FirstItemsParams {
  plan_id: Id;
  plan_name?: string;
  isNew?: boolean;
  isChronic?: boolean;
}

export interface ItemParams {
  /** Without one, the person's first plan. */
  plan_id: AnyId | undefined;
  plan_name?: string;
  /** The item to change; without it, a new one is made. */
  tracker_id?: AnyId;
  /** Opened from the check-in's step, which is the way back. */
  fromTracker?: boolean;
  /** Somebody wants to be reminded of it: it isn't saved without a time. */
  forReminder?: boolean;
  /** Somebody has a new box of it, or counts what is left. */
  forRefill?: boolean;
  /** The dose that somebody has typed elsewhere, "75 mg": it stands there, and is still to be saved. */
  dose?: string;
}

export interface TrackerReminderParams {
  /** The tracker's number as an item of a plan, 7 to 13. */
  type: number | string;
  plan_id: AnyId;
  plan_name?: string;
  /** The reminder that is meant, when it is known. */
  tracker_id?: AnyId;
  /** What a factor or a self-assessment is called, and its own number. */
  title?: string | null;
  type_id?: AnyId;
}

/** Where the items of a plan are made. Most of them are changed there, too. */
interface ItemScreens {
  AddSymptoms: ItemParams;
  AddSupplement: ItemParams;
  AddNutrition: ItemParams;
  AddFluid: ItemParams;
  AddActivity: ItemParams;
  AddTherapy: ItemParams;
  AddMeasurement: ItemParams;
  /** `type`: that of the reminder that somebody came to add. */
  CycleSettings: { plan_id: AnyId; type?: number | string };
  TrackersReminder: TrackerReminderParams;
}

/** Who has opened the exercise library: an exercise joins this plan, and then leads back there. */
export interface LibraryOpener {
  plan_id?: Id;
  opener?: 'JournalActivity' | 'AddActivity';
}

/** The days, and the plan, that one report hands on to another. */
export interface ReportParams extends Partial<DateRange> {
  /** Unless the person looks at all plans. */
  plan_id?: AnyId;
  /** The account of somebody whom the person looks after: theirs are shown. */
  user_id?: AnyId;
}

export interface ChartParams extends DateRange, Pick<ReportParams, 'plan_id' | 'user_id'> {
  chart: number | string;
  /** A second one, below the first. */
  second?: number | string;
  /** One name of each, which stand alone. */
  first_name?: string;
  second_name?: string;
  /** Which names of each chart were hidden or shown by hand, as text. */
  names?: string;
}

/** Somebody of the phone's contacts, with the number that was chosen. */
export interface PickedContact {
  name?: string;
  postalAddresses?: { street?: string; city?: string }[];
}
export interface PickedPhone {
  number: string;
  /** "mobile", "home" … */
  type?: string;
}

/** Somebody's records, to read: the user whom the person looks after. */
interface OthersParams {
  dependent?: AnyId;
}

/** What opens over the tabs. */
interface StackScreens extends StepScreens, ItemScreens {
  /** `email`: what was typed on the other of the two, or before a new password. */
  SignUpScreen: { email?: string } | undefined;
  LoginScreen: { email?: string } | undefined;
  ForgotPasswordScreen: { email?: string } | undefined;
  SocialEmail: SignUpPageParams;
  GenderScreen: SignUpPageParams;
  LoadData: { isFromSignUp: boolean; isDark?: boolean };
  accountSetting: undefined;
  userSettings: undefined;
  AlarmsNotification: undefined;
  /** `isToday`: begins with what is said of the Today tab. */
  CustomizationSettings: { isToday?: boolean } | undefined;
  AdvanceModule: undefined;
  TrackersList: undefined;

  Reason: undefined;
  ReachGoalsScreen: {
    plan_id: Id;
    plan_name?: string;
    /** What the person is here for: the key of the words that they chose. */
    plan_type?: TextKey;
  };
  CarePlanMake: { isNew: boolean } | undefined;
  CarePlanGoals:
    | (NewPlanParams & {
        /** Came with a reason that wasn't in the list. */
        isOther?: boolean;
      })
    | undefined;
  ChronicCondition:
    | (NewPlanParams & {
        /** The plan that the condition joins; a new person has one already. */
        plan_id?: Id;
      })
    | undefined;
  SymptomsAsk: FirstItemsParams;
  MeasurementAsk: FirstItemsParams;

  /** `dependent`: the user whose plans they are, when the person looks after them. */
  CarePlans: { dependent?: AnyId } | undefined;
  CarePlanView: PlanParams & { plan_id: AnyId };
  EditPlanScreen: { plan_id: AnyId };
  /** `type`: the kind of the items. */
  /** `fromTracker`: from its step in the check-in, which leaves some items to others. */
  SortScreen: { plan_id: AnyId; type: string; fromTracker?: boolean };

  EditSymptoms: ItemParams & { tracker_id: AnyId };
  MeasurementReminders: ItemParams & { tracker_id: AnyId };
  MicroNutrients: undefined;
  VitalSettings: undefined;
  MyGoals: { fromAddCaregiver?: boolean } | undefined;

  /** `id`: the prompt to begin with. `fromDiary`: an entry waits for one. */
  Prompts: { id?: AnyId; fromDiary?: boolean } | undefined;
  DiaryPrompts: { prompt_id?: AnyId } | undefined;

  Categories: undefined;
  AddCategory: undefined;
  EditCategory: { category_id: AnyId };
  AddEditFactors: { category_id: AnyId };
  EditFactor: { category_id: AnyId; factor_id: AnyId };

  CycleInsights: { plan_id: AnyId; user_id?: AnyId };
  PastPeriods: { plan_id: AnyId };

  ExerciseLibrary: LibraryOpener | undefined;
  SubExercises: LibraryOpener & {
    /** One of the nine, or 'all'. */
    group: string;
    /** The person came to search. */
    isSearch?: boolean;
  };
  ExerciseDetails: LibraryOpener & {
    id: AnyId;
    /** It was opened from an activity of the plan: there is nothing to add. */
    alreadyExist?: boolean;
  };

  /** What the notification carries. */
  NotificationHandler: { notif: object };
  /** `isMore`: begins with adding a reminder. */
  ManageReminder: { isMore?: boolean } | undefined;
  RefillHandler: undefined;

  /** `dependent`: the user whose saved medication is shown, when the person looks after them. */
  DrugSupplements: { drug_name?: string; dependent?: AnyId } | undefined;
  DrugSupplementsDetails: {
    kind: LibraryRow['kind'];
    id: AnyId;
    /** The row that was pressed. Whoever loads the page anew finds it by its kind and number. */
    drugDetails?: LibraryRow;
    dependent?: AnyId;
  };
  Pharmacy: { data?: PharmacyRecord[] } | undefined;
  PharmacyDetail: {
    id: AnyId;
    /** The row that was pressed. Whoever loads the page anew finds it by its number. */
    item?: PharmacyRecord;
  };

  SoundScapes:
    | {
        /** The sound to play at once. */
        id?: AnyId;
        /** The kind to show, from 1; all without it. */
        index?: AnyId;
      }
    | undefined;
  CarePlanStore:
    | {
        /** The plan to open, by its own number or its template's. */
        id?: AnyId;
        search?: string;
        /** The tabs follow when the person has started a plan: they came for their first one, or from a plan's page. */
        isNew?: boolean;
        isFromCarePlan?: boolean;
      }
    | undefined;
  /** A purpose by its code, what most people like, what the person has started. */
  CarePlanList: { section: `${number}` | 'popular' | 'started' };
  GuideLessons: { plan_id: AnyId };
  LessonDetails: { plan_id: AnyId; parent_stack_id: AnyId; lesson_number?: number | string };

  Caregivers: { showDependent?: boolean } | undefined;
  AddCaregiver:
    | {
        /** Somebody who is in the care team already, to change what is known of them. */
        id?: AnyId;
        selectedContact?: PickedContact;
        selectedPhone?: PickedPhone;
        /** How many there were when a notification was made that leads here. */
        maxLen?: number;
      }
    | undefined;
  /** The record's own number. */
  ViewCaregiver: { id: AnyId; isDependent?: boolean };

  WebWrapper: {
    title: string;
    /** The page that is opened first, and the one that is shared. */
    link: string;
    /** What the way back does, in place of leaving the screen. */
    callback?: () => void;
  };
  Downloads: undefined;
  /** Somebody else's, whom the person looks after: the number of their account. */
  MyReports: { user_id: AnyId };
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
  Appointments: OthersParams | undefined;
  /** `copy`: the appointment from which a new one is made. */
  AddAppointment: { id?: AnyId; copy?: AnyId } | undefined;
  ConditionsSettingsScreen: OthersParams | undefined;
  /** `plan_id`: the care plan that the condition joins, unless the person chooses another. */
  AddConditionSettingsScreen: { plan_id?: AnyId } | undefined;
  ConditionDetails: OthersParams & { id: AnyId };
  /** `id`: the dose to show first. */
  ImmunizationScreen: { id?: AnyId } | undefined;
  /** `after`: the dose of the same vaccine that came before. */
  addImmunization: { after?: AnyId } | undefined;
  EditDose: { id: AnyId };
  Labs: undefined;
  /** `unsaved`: what was changed before the phone ended the app behind its camera. */
  AddReport: { id?: AnyId; unsaved?: string } | undefined;
  integrations: undefined;
  AppleHealth: undefined;
  GoogleFitScreen: undefined;
  fitbit: undefined;
}

/**
 * Every screen, with what it is opened with. `undefined`: it can be opened without. What may come from an address, a
 * push or a reload in the browser is text, or missing; `needs` in `navigation/routes` names what must be there.
 */
export interface ScreenParams extends TabScreens, StackScreens {
  /** Without a tab, the first one. */
  TabNavigator: TabRoute | { isFromLogin: true };
}

export type ScreenName = keyof ScreenParams;
export type StackScreen = keyof StackScreens;
export type TrackerScreen = keyof StepScreens;
export type ItemScreen = keyof ItemScreens;

type RouteTo<Name extends ScreenName> = undefined extends ScreenParams[Name]
  ? { name: Name; params?: ScreenParams[Name] }
  : { name: Name; params: ScreenParams[Name] };

/** A screen, with what it is opened with. */
export type Route = { [Name in ScreenName]: RouteTo<Name> }[ScreenName];

/** What follows a screen's name where it is opened: nothing, if it can do without. */
export type ParamsOf<Name extends ScreenName> = undefined extends ScreenParams[Name]
  ? [params?: ScreenParams[Name]]
  : [params: ScreenParams[Name]];

/** Opens a screen. */
export type Navigate = <Name extends ScreenName>(name: Name, ...params: ParamsOf<Name>) => unknown;

export const tabsRoute = (screen: TabName): Route => ({ name: 'TabNavigator', params: { screen } });

import { apiEndpoints } from '@/config/apiEndpoints';
import { buildConstants } from '@/config/buildConstants';
import type { DateRange } from '../basics/dateRange';
import { encodeForUrl } from '../basics/webAddress';
import type {
  Exercise,
  FoodRecord,
  Lesson,
  LibraryRow,
  MedicationPage,
  PharmacyRecord,
  PlanSuggestions,
  StorePlan,
  SupplementBookmarks,
} from './catalogueRecords';
import type { Appointment } from './healthRecords/appointment';
import type { Condition } from './healthRecords/condition';
import type { Dose } from './healthRecords/dose';
import type { LabReport } from './healthRecords/labReport';
import type { PromptRecord } from './healthRecords/prompt';
import type { UserSettingsRecord } from './settings';
import type {
  CaregiverLists,
  CarePlanInfo,
  CarePlanSummary,
  CategoryRecord,
  CorrelationRecord,
  CycleSettingsRecord,
  FactorRecord,
  GoalsRecord,
  LogDay,
  PlansForLogging,
  RemindersPayload,
  UserSymptom,
} from './records';

// Keys with a part of their own, such as the id of a plan.

/** The page of a plan. */
export const planPageKey = (planId: unknown) => `${apiEndpoints.GET_STACK_ALL_INFO}${planId}` as const;

/** The lessons of a plan, with the completed ones. */
export const lessonsKey = (planId: unknown) => `api/store/guide_lessons/${planId}` as const;

/** The items that the service suggests for a new plan. */
export const suggestionsKey = (planId: unknown) => `api/stacks/pathways/${planId}` as const;

/** The details of an exercise. */
export const exerciseInfoKey = (id: unknown) => `/api/store/get_exercise_info/${id}` as const;

/** The plans in the store. */
export const planStoreKey = `${buildConstants.BASE_API_URL}${apiEndpoints.GET_STORE_LIST}` as const;

/** The page of a medication: both its address and its key. */
export const medicationPageKey = ({ name, kind }: LibraryRow) =>
  kind === 'supplement'
    ? (`${buildConstants.BASE_API_URL}${apiEndpoints.GET_SUPPLEMENT_PAGE}${encodeForUrl(name)}` as const)
    : (`${buildConstants.BASE_API_URL}${apiEndpoints.GET_DRUG_PAGE}?name=${encodeForUrl(name)}` as const);

/**
 * Rows that searches have found on the service, but that a catalogue lacks. They are stored apart, as the
 * catalogue has thousands of rows.
 */
export const foundRowsKey = <Key extends string>(catalogueKey: Key) => `found${catalogueKey}` as const;

/** The days of which the phone has all logs, as separate ranges, oldest first. */
export const knownDaysKey = 'knownDays';

/**
 * The type of the record under each key. A new kind of record needs a line here. Code that reads or changes
 * records takes their types from here.
 */
interface StoredRecords {
  // the user
  [apiEndpoints.GET_USER_SETTINGS]: UserSettingsRecord[];
  [apiEndpoints.GET_CAREGIVERS_ENDPOINT]: CaregiverLists;
  [apiEndpoints.GET_ALL_STREAKS]: object;

  // plans and their items
  [apiEndpoints.GET_PLAN_LIST_STACK]: CarePlanSummary[];
  [apiEndpoints.GET_CREATE_LOG_ENDPOINT]: PlansForLogging;
  [page: ReturnType<typeof planPageKey>]: CarePlanInfo;
  [apiEndpoints.GET_ALL_REMINDERS_ENDPOINT]: RemindersPayload;
  [apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT]: UserSymptom[];
  [apiEndpoints.GET_GOALS]: GoalsRecord;
  [lessons: ReturnType<typeof lessonsKey>]: Lesson[];
  [suggestions: ReturnType<typeof suggestionsKey>]: PlanSuggestions;

  // health records
  [apiEndpoints.GET_USER_MED_CONDITIONS]: Condition[];
  [apiEndpoints.GET_ALL_APPOINTMENTS]: Appointment[];
  [apiEndpoints.GET_ALL_LABS]: LabReport[];
  [apiEndpoints.GET_ALL_IMMUNIZATION]: Dose[];
  [apiEndpoints.GET_ALL_PROMPTS]: PromptRecord[];

  // the journal
  [apiEndpoints.GET_LOG_DATA]: LogDay[];
  [knownDaysKey]: readonly DateRange[];
  [apiEndpoints.GET_CATEGORY_ENDPOINT]: CategoryRecord[];
  [apiEndpoints.GET_FACTOR_ENDPOINT]: FactorRecord[];
  [apiEndpoints.CYCLE_SETTINGS]: CycleSettingsRecord[];
  [apiEndpoints.GET_CORRELATION]: CorrelationRecord[];

  // what there is to choose from
  [apiEndpoints.GET_ALL_MEDICINE]: LibraryRow[];
  [apiEndpoints.GET_ALL_NUTRITION]: FoodRecord[];
  [apiEndpoints.GET_BOOKMARKS]: SupplementBookmarks;
  [apiEndpoints.GET_PHARMACIES]: PharmacyRecord[];
  [offers: typeof planStoreKey]: StorePlan[];
  [exercise: ReturnType<typeof exerciseInfoKey>]: Exercise;
  [page: ReturnType<typeof medicationPageKey>]: MedicationPage;
}

/** The type of the record under a key. It is unknown if the key is only known at run time. */
export type StoredAt<Key extends string> = Key extends `found${infer Catalogue}`
  ? StoredAt<Catalogue>
  : Key extends keyof StoredRecords
    ? StoredRecords[Key]
    : unknown;

/** All records of the user, or those that have changed since a date. */
export interface OfflineData extends Partial<StoredRecords> {
  complete_offline_date?: string;
}

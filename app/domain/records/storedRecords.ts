import { apiEndpoints } from '@/config/apiEndpoints';
import { buildConstants } from '@/config/buildConstants';
import type { DateRange } from '../basics/dateRange';
import { inAddress } from '../basics/webAddress';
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

// Keys that are more than a path: they say which plan, exercise or page the record is about.

/** A plan's own page. */
export const planPageKey = (planId: unknown) => `${apiEndpoints.GET_STACK_ALL_INFO}${planId}` as const;

/** The lessons of a plan, with what is done of them. */
export const lessonsKey = (planId: unknown) => `api/store/guide_lessons/${planId}` as const;

/** What a plan may begin with. */
export const suggestionsKey = (planId: unknown) => `api/stacks/pathways/${planId}` as const;

/** What the service has told about an exercise. */
export const exerciseInfoKey = (id: unknown) => `/api/store/get_exercise_info/${id}` as const;

/** The plans that the store offers. */
export const storeKey = `${buildConstants.BASE_API_URL}${apiEndpoints.GET_STORE_LIST}` as const;

/** Where a medication's page is, and under which key the phone keeps it. */
export const pageAddress = ({ name, kind }: LibraryRow) =>
  kind === 'supplement'
    ? (`${buildConstants.BASE_API_URL}${apiEndpoints.GET_SUPPLEMENT_PAGE}${inAddress(name)}` as const)
    : (`${buildConstants.BASE_API_URL}${apiEndpoints.GET_DRUG_PAGE}?name=${inAddress(name)}` as const);

/** What searches found that a catalogue lacks stands beside it: the catalogue itself has thousands of rows. */
export const foundKey = <Key extends string>(catalogueKey: Key) => `found${catalogueKey}` as const;

/** The days of which the phone has all logs: ranges apart from each other, the oldest first. */
export const knownDaysKey = 'knownDays';

/**
 * What is stored under each key. Whoever reads or changes a record gets its type from here: a new one needs a line, and
 * no reader says what it expects.
 */
interface StoredRecords {
  // the person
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
  [offers: typeof storeKey]: StorePlan[];
  [exercise: ReturnType<typeof exerciseInfoKey>]: Exercise;
  [page: ReturnType<typeof pageAddress>]: MedicationPage;
}

/** What is stored under the key. Of a key that is known only while running, nothing is known. */
export type StoredAt<Key extends string> = Key extends `found${infer Catalogue}`
  ? StoredAt<Catalogue>
  : Key extends keyof StoredRecords
    ? StoredRecords[Key]
    : unknown;

/** All of a person's records, or what changed in them since a date. */
export interface OfflineData extends Partial<StoredRecords> {
  complete_offline_date?: string;
}

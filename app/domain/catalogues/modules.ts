import { apiEndpoints } from '@/config/apiEndpoints';
import type { ReadonlyRecords } from '../records/cachedRecords';
import type { SettingFields, SettingKey, UserSettingsRecord } from '../records/settings';
import type { ScreenName } from './route';

/** A part of the app that users can switch on and off. */
interface ModuleRow {
  /** The store field that is true if the module is on. The settings record has the same field. */
  field: keyof SettingFields & keyof UserSettingsRecord;
  route: ScreenName;
  /** The key of the module's records. Users who have some use the module. */
  records?: string;
  /** True if the module is on until the user switches it off. */
  isForAll?: true;
}

/** All modules, by the setting that switches them. */
// prettier-ignore
export const modules = {
  mycareteam: { field: 'showMyCareTeam', route: 'Caregivers', isForAll: true },
  myreminder: { field: 'showMyReminder', route: 'ManageReminder', isForAll: true },
  mycareplans: { field: 'showMyCarePlans', route: 'CarePlans', records: apiEndpoints.GET_PLAN_LIST_STACK },
  appointment: { field: 'showAppointment', route: 'Appointments', isForAll: true },
  condition: { field: 'showConditions', route: 'ConditionsSettingsScreen', records: apiEndpoints.GET_USER_MED_CONDITIONS },
  immunity: { field: 'showImmunity', route: 'ImmunizationScreen', records: apiEndpoints.GET_ALL_IMMUNIZATION },
  isLab: { field: 'isLab', route: 'Labs', records: apiEndpoints.GET_ALL_LABS },
  goals: { field: 'showGoals', route: 'MyGoals', isForAll: true },
  medication: { field: 'showMedicationLibrary', route: 'DrugSupplements', isForAll: true },
  exerciseLibrary: { field: 'showExerciseLibrary', route: 'ExerciseLibrary' },
  pharmacy: { field: 'showPharmacy', route: 'Pharmacy' },
} as const satisfies Partial<Record<SettingKey, ModuleRow>>;

export type ModuleKey = keyof typeof modules;

const rows: [ModuleKey, ModuleRow][] = Object.entries(modules) as never;

/** Finds the module to which a screen belongs. */
export const moduleOfScreen = (route: string): ModuleKey | undefined =>
  rows.find(([, row]) => row.route === route)?.[0];

/**
 * Returns the state of modules that the user has never switched, as in accounts from before that was
 * possible. They are on if everybody has them, or if the user has records of them.
 */
export function defaultModules(
  settings: UserSettingsRecord,
  cached: Pick<ReadonlyRecords, 'get'>,
): Partial<SettingFields> {
  const isOnByDefault = ({ isForAll, records }: ModuleRow) => {
    const cachedRecords = records && cached.get(records);
    return isForAll === true || (Array.isArray(cachedRecords) && cachedRecords.length > 0);
  };
  const unset = rows.filter(([, { field }]) => settings[field] === undefined);
  return Object.fromEntries(unset.map(([, row]) => [row.field, isOnByDefault(row)]));
}

/** Returns the settings with which a new account starts. */
export const newAccountModules = (): UserSettingsRecord =>
  Object.fromEntries(
    rows.map(([, { field, isForAll }]) => [field, isForAll === true || field === 'showExerciseLibrary']),
  );

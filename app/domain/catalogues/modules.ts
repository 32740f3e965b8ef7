import { apiEndpoints } from '@/config/apiEndpoints';
import type { ReadRecords } from '../records/cachedRecords';
import type { SettingFields, SettingKey, UserSettingsRecord } from '../records/settings';
import type { ScreenName } from './route';

/** A part of the app that the person uses or not. */
interface ModuleRow {
  /** The store field that says whether they do; the settings record has it under the same name. */
  field: keyof SettingFields & keyof UserSettingsRecord;
  route: ScreenName;
  /** Where its records are kept: whoever has some uses it. */
  records?: string;
  /** Everybody begins with it. */
  isForAll?: true;
}

/** By the key that switches it. */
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

/** The module that a screen is the page of. */
export const moduleOfScreen = (route: string): ModuleKey | undefined =>
  rows.find(([, one]) => one.route === route)?.[0];

/**
 * Modules that nobody has ever switched, as in accounts from before one could: what everybody has is on, and what the
 * person has records of.
 */
export function neverSwitched(
  settings: UserSettingsRecord,
  from: Pick<ReadRecords, 'get'>,
): Partial<SettingFields> {
  const isUsed = ({ isForAll, records }: ModuleRow) => {
    const held = records && from.get(records);
    return isForAll === true || (Array.isArray(held) && held.length > 0);
  };
  const unset = rows.filter(([, { field }]) => settings[field] === undefined);
  return Object.fromEntries(unset.map(([, row]) => [row.field, isUsed(row)]));
}

/** What a new account begins with. */
export const modulesAtStart = (): UserSettingsRecord =>
  Object.fromEntries(
    rows.map(([, { field, isForAll }]) => [field, isForAll === true || field === 'showExerciseLibrary']),
  );

import { daysBetween } from '../basics/dates';
import { inviteState, isPlaceholderEmail } from './careTeam';
import type { ImportedKinds } from './importedKinds';
import type { CaregiverRecord } from './records';
import { sameId } from '../basics/same';

/** What the phone has stored in earlier starts, by key. */
export interface RememberedFlags {
  /** For each user of the phone: when a caregiver has last asked for new data. */
  flagDate?: { user_id: number | string; date: string }[];
  integrationLastSynceDate?: string;
  healthHere?: ImportedKinds;
  fitbitEnded?: boolean;
  allowNotification?: boolean;
  persistReminder?: boolean;
  silentHintClosed?: boolean;
  fillsInSleep?: boolean;
  upgrade_total?: number;
  upgrade_user_app_opens?: { user_id: number; count: number }[];
  show_new?: number;
  measurementUnit?: 'kg' | 'lbs';
  unnamedWeightUnit?: 'kg' | 'lbs';
  usePassword?: boolean;
  caregiverCount?: number;
  logEntryCreated?: unknown;
}

export const rememberedKeys: (keyof RememberedFlags)[] = [
  'flagDate',
  'integrationLastSynceDate',
  'healthHere',
  'fitbitEnded',
  'allowNotification',
  'persistReminder',
  'silentHintClosed',
  'fillsInSleep',
  'upgrade_total',
  'upgrade_user_app_opens',
  'show_new',
  'measurementUnit',
  'unnamedWeightUnit',
  'usePassword',
  'caregiverCount',
  'logEntryCreated',
];

export interface StartFacts {
  userId: number | '';
  /** The country's two letters, or '' if unknown. */
  country: string;
  caregivers: CaregiverRecord[];
  today: string;
}

/** Countries that use pounds. */
const poundCountries = ['LR', 'US', 'CA', 'MM'];
/** The number of starts after signing in that offer to add a caregiver. */
const startsOfferingCaregivers = 3;
/** For how many days after a caregiver's request this phone sends data by itself. */
const syncDays = 3;

/** True if the caregiver has accepted, and has a real address instead of one that the app has made up. */
const isApprovedWithEmail = (caregiver: CaregiverRecord): boolean =>
  inviteState(caregiver) === 'approved' && Boolean(caregiver.email) && !isPlaceholderEmail(caregiver.email);

/**
 * Returns the store's fields at a start of the app, from what the phone has stored. Missing values get
 * defaults: notifications are on, and the country decides between pounds and kilograms. `remembered` has
 * the flags to be stored again, with their defaults.
 */
export function restoreFlags(stored: RememberedFlags, { userId, country, caregivers, today }: StartFacts) {
  const request = stored.flagDate?.find((entry) => sameId(entry.user_id, userId));
  const isRequestFresh = request !== undefined && daysBetween(request.date, today) < syncDays;
  const remembered = {
    allowNotification: stored.allowNotification ?? true,
    persistReminder: stored.persistReminder ?? false,
    measurementUnit: stored.measurementUnit ?? (poundCountries.includes(country) ? 'lbs' : 'kg'),
  } satisfies RememberedFlags;
  return {
    fields: {
      allowAsyncForCaregiver: isRequestFresh && caregivers.some(isApprovedWithEmail),
      lastSynceDate: stored.integrationLastSynceDate ?? '',
      healthHere: stored.healthHere ?? {},
      hasFitbitEnded: stored.fitbitEnded ?? false,
      isLocalNotificationAllowFromWeb: remembered.allowNotification,
      isPersistNotification: remembered.persistReminder,
      isSilentHintClosed: stored.silentHintClosed ?? false,
      fillsInSleep: stored.fillsInSleep ?? true,
      mesurementUnit: remembered.measurementUnit,
      unnamedWeightUnit: stored.unnamedWeightUnit ?? null,
      usePassword: stored.usePassword === true,
      logEntryCreated: stored.logEntryCreated !== undefined,
    },
    remembered,
  };
}

/**
 * Adds this start of the app to all stored counters. Returns them as the store's fields and, in
 * `remembered`, as the values to be stored. `upgrade_user_app_opens` counts for each user, and only for
 * those whom it already has; the others count the starts of all users of this phone.
 */
export function countStart(stored: RememberedFlags, userId: number | '') {
  const startsByUser = (stored.upgrade_user_app_opens ?? []).map((entry) =>
    entry.user_id === userId ? { ...entry, count: entry.count + 1 } : entry,
  );
  const starts = (stored.caregiverCount ?? 0) + 1;
  const remembered = {
    upgrade_total: (stored.upgrade_total ?? 0) + 1,
    upgrade_user_app_opens: stored.upgrade_user_app_opens && startsByUser,
    show_new: (stored.show_new ?? 0) + 1,
    caregiverCount: Math.min(starts, startsOfferingCaregivers + 1),
  } satisfies RememberedFlags;
  return {
    fields: {
      upgradeTotalOpens: remembered.upgrade_total,
      upgradeUserAppOpens: startsByUser.find((entry) => entry.user_id === userId)?.count ?? 0,
      show_new: remembered.show_new,
      caregiverAddShow: starts <= startsOfferingCaregivers,
    },
    remembered,
  };
}

import { daysBetween } from '../basics/dates';
import { inviteState, isPlaceholderEmail } from './careTeam';
import type { ImportedKinds } from './importedKinds';
import type { CaregiverRecord } from './records';
import { sameId } from '../basics/same';

/** What the phone stores for its next starts, by key, with the values of a first start. */
export const firstFlags = {
  /** For each user of the phone: when a caregiver has last asked for new data. */
  flagDate: [] as { user_id: number | string; date: string }[],
  integrationLastSynceDate: '',
  healthHere: {} as ImportedKinds,
  fitbitEnded: false,
  allowNotification: true,
  persistReminder: false,
  silentHintClosed: false,
  fillsInSleep: true,
  upgrade_total: 0,
  upgrade_user_app_opens: undefined as { user_id: number; count: number }[] | undefined,
  show_new: 0,
  measurementUnit: undefined as 'kg' | 'lbs' | undefined,
  unnamedWeightUnit: null as 'kg' | 'lbs' | null,
  usePassword: false,
  caregiverCount: 0,
  logEntryCreated: undefined as unknown,
};

export type RememberedFlags = typeof firstFlags;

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
 * Returns the store's fields at a start of the app, from what the phone has stored. Until the user chooses, the
 * country decides between pounds and kilograms. `remembered` has the flags to be stored again.
 */
export function restoreFlags(stored: RememberedFlags, { userId, country, caregivers, today }: StartFacts) {
  const request = stored.flagDate.find((entry) => sameId(entry.user_id, userId));
  const isRequestFresh = request !== undefined && daysBetween(request.date, today) < syncDays;
  const remembered = {
    allowNotification: stored.allowNotification,
    persistReminder: stored.persistReminder,
    measurementUnit: stored.measurementUnit ?? (poundCountries.includes(country) ? 'lbs' : 'kg'),
  } satisfies Partial<RememberedFlags>;
  return {
    fields: {
      allowAsyncForCaregiver: isRequestFresh && caregivers.some(isApprovedWithEmail),
      lastSynceDate: stored.integrationLastSynceDate,
      healthHere: stored.healthHere,
      hasFitbitEnded: stored.fitbitEnded,
      isLocalNotificationAllowFromWeb: remembered.allowNotification,
      isPersistNotification: remembered.persistReminder,
      isSilentHintClosed: stored.silentHintClosed,
      fillsInSleep: stored.fillsInSleep,
      mesurementUnit: remembered.measurementUnit,
      unnamedWeightUnit: stored.unnamedWeightUnit,
      usePassword: stored.usePassword,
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
  const starts = stored.caregiverCount + 1;
  const remembered = {
    upgrade_total: stored.upgrade_total + 1,
    upgrade_user_app_opens: stored.upgrade_user_app_opens && startsByUser,
    show_new: stored.show_new + 1,
    caregiverCount: Math.min(starts, startsOfferingCaregivers + 1),
  } satisfies Partial<RememberedFlags>;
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

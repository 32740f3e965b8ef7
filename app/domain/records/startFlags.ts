import { daysBetween } from '../basics/dates';
import { inviteState, isMadeUpEmail } from './careTeam';
import type { HealthHere } from './healthHere';
import type { CaregiverRecord } from './records';
import { sameId } from '../basics/same';

/** What the phone remembers of earlier starts, by the key that it is stored under. */
export interface RememberedFlags {
  /** When a care-team member last had each person's data sent. */
  flagDate?: { user_id: number | string; date: string }[];
  integrationLastSynceDate?: string;
  healthHere?: HealthHere;
  fitbitEnded?: boolean;
  allowNotification?: boolean;
  persistReminder?: boolean;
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

export interface Start {
  userId: number | '';
  /** Two letters; empty when unknown. */
  country: string;
  caregivers: CaregiverRecord[];
  today: string;
}

/** Where people weigh in pounds. */
const poundCountries = ['LR', 'US', 'CA', 'MM'];
/** The first starts after a sign-in offer to add a caregiver. */
const startsWithOffer = 3;
/** How long a care-team member's request lets this phone send by itself, in days. */
const syncDays = 3;

/** An approved caregiver with an address of their own, not one that was made up for them. */
const isReal = (caregiver: CaregiverRecord): boolean =>
  inviteState(caregiver) === 'approved' && Boolean(caregiver.email) && !isMadeUpEmail(caregiver.email);

/** What the store takes over from earlier starts, and what is remembered from now on. */
export function restoredFlags(stored: RememberedFlags, { userId, country, caregivers, today }: Start) {
  const request = stored.flagDate?.find((entry) => sameId(entry.user_id, userId));
  const isRequestFresh = request !== undefined && daysBetween(request.date, today) < syncDays;
  const remembered = {
    allowNotification: stored.allowNotification ?? true,
    persistReminder: stored.persistReminder ?? false,
    measurementUnit: stored.measurementUnit ?? (poundCountries.includes(country) ? 'lbs' : 'kg'),
  } satisfies RememberedFlags;
  return {
    fields: {
      allowAsyncForCaregiver: isRequestFresh && caregivers.some(isReal),
      lastSynceDate: stored.integrationLastSynceDate ?? '',
      healthHere: stored.healthHere ?? {},
      hasFitbitEnded: stored.fitbitEnded ?? false,
      isLocalNotificationAllowFromWeb: remembered.allowNotification,
      isPersistNotification: remembered.persistReminder,
      fillsInSleep: stored.fillsInSleep ?? true,
      mesurementUnit: remembered.measurementUnit,
      unnamedWeightUnit: stored.unnamedWeightUnit ?? null,
      usePassword: stored.usePassword === true,
      logEntryCreated: stored.logEntryCreated !== undefined,
    },
    remembered,
  };
}

/** One more start by the person's own hand. */
export function countedStart(stored: RememberedFlags, userId: number | '') {
  const opens = (stored.upgrade_user_app_opens ?? []).map((entry) =>
    entry.user_id === userId ? { ...entry, count: entry.count + 1 } : entry,
  );
  const starts = (stored.caregiverCount ?? 0) + 1;
  const remembered = {
    upgrade_total: (stored.upgrade_total ?? 0) + 1,
    upgrade_user_app_opens: stored.upgrade_user_app_opens && opens,
    show_new: (stored.show_new ?? 0) + 1,
    caregiverCount: Math.min(starts, startsWithOffer + 1),
  } satisfies RememberedFlags;
  return {
    fields: {
      upgradeTotalOpens: remembered.upgrade_total,
      upgradeUserAppOpens: opens.find((entry) => entry.user_id === userId)?.count ?? 0,
      show_new: remembered.show_new,
      caregiverAddShow: starts <= startsWithOffer,
    },
    remembered,
  };
}

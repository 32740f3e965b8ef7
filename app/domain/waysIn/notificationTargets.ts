import { defaultRange } from '../basics/dateRange';
import type { TrackerOptions } from './openTracker';
import type { Id } from '../records/records';
import { readNotifiedReminders } from '../reminders/reminderState';
import { findRecordPage } from './recordRoute';
import { findTrackerReminder } from '../reminders/notifications';
import type { ParamsOf, ScreenName } from '../catalogues/route';
import { trackerOfItemType, type TrackerKind } from '../catalogues/trackers';

/**
 * What a tapped notification opens. The sender chooses the route, so the caller must only open known ones.
 */
export type NotificationTarget =
  /** `instead` opens if the app doesn't have the screen. */
  | { route: string; params?: object; instead?: ScreenName }
  | ({ tracker: TrackerKind } & TrackerOptions)
  | { act: 'shareApp' | 'showCareTeam' | 'syncForCareTeam' };

/** Facts from the user's records that targets depend on. */
interface TargetFacts {
  defaultPlanId: Id | null;
  caregivers: number;
  /** The number of days in charts. 0 if the user has chosen none. */
  chartDays: number;
  today: string;
}

type Data = Record<string, string | undefined>;
type FindTarget = (data: Data, facts: TargetFacts) => NotificationTarget | null;

const toScreen =
  <Name extends ScreenName>(route: Name, ...[params]: ParamsOf<Name>): FindTarget =>
  () => ({ route, ...(params && { params }) });

/** The targets of nudges, by the notification's `screen`. */
const nudgeTargets: Record<string, FindTarget> = {
  CarePlanMake: toScreen('CarePlanMake', { isNew: true }),
  AddCaregiver: (_, { caregivers }) => ({ route: 'AddCaregiver', params: { maxLen: caregivers } }),
  Addtreatment: (_, { defaultPlanId }) =>
    defaultPlanId === null ? null : { route: 'CarePlanView', params: { plan_id: defaultPlanId } },
  shareApp: () => ({ act: 'shareApp' }),
  downloads: toScreen('Downloads'),
  lesson: findLessonTarget,
  /** The notification only opens the app. */
  launchApp: () => null,
};

/** Targets by the notification's `type`. */
const targetsByType: Record<string, FindTarget> = {
  schedule: findReminderTarget,
  nudge: (data, facts) => {
    const { screen } = data;
    if (!screen) return null;
    return Object.hasOwn(nudgeTargets, screen) ? nudgeTargets[screen](data, facts) : { route: screen };
  },
  refill: toScreen('RefillHandler'),
  correlation: findCorrelationTarget,
};

/** The targets of the care team's notifications, by `subtype`. */
const careTeamTargets: Record<string, FindTarget> = {
  caregiver: () => ({ act: 'showCareTeam' }),
  'caregiver/checkIn': toScreen('Check-In'),
  'caregiver/force_sync': () => ({ act: 'syncForCareTeam' }),
};

/** Finds what a notification opens. Returns null if it only opens the app. */
export function findNotificationTarget(data: Data, facts: TargetFacts): NotificationTarget | null {
  const { type = '', subtype = '' } = data;
  if (Object.hasOwn(targetsByType, type)) return targetsByType[type](data, facts);
  return Object.hasOwn(careTeamTargets, subtype) ? careTeamTargets[subtype](data, facts) : null;
}

/**
 * Returns what a notification about reminders opens. A single reminder of a health record opens the
 * record's page, and a single one of a tracker without items (mood, cycle) opens the tracker. All others
 * open as a list, even if the notification names no reminder.
 */
function findReminderTarget(data: Data): NotificationTarget | null {
  const reminders = readNotifiedReminders(data);
  const page = reminders.length === 1 && findRecordPage(reminders[0]);
  if (page) return { route: page.name, params: page.params };
  const reminder = findTrackerReminder(reminders);
  if (!reminder) return { route: 'NotificationHandler', params: { notif: data } };
  const tracker = trackerOfItemType(reminder.type)?.kind;
  if (!tracker) return null;
  const { stack_id: planId, reminder_id, reminder_id_index, time } = reminder;
  const row = { reminder_id: Number(reminder_id), reminder_id_index, time };
  return { tracker, planId, reminder: row, pending: true };
}

/**
 * Returns the trends chart of the first correlation in the notification or, if it names none, of the
 * medications. `instead` opens if the app lacks this screen.
 */
function findCorrelationTarget(data: Data, { chartDays, today }: TargetFacts): NotificationTarget {
  const rows = readJson(data.data);
  const first = (Array.isArray(rows) ? rows : []).find((row) => row?.firstType);
  return {
    route: 'Trends',
    instead: 'Reports',
    params: {
      ...(first && { plan_id: first.firstStackId }),
      selectedType: first?.firstType ?? 'adherence',
      ...defaultRange(today, chartDays),
    },
  };
}

/** Returns the screen of the lesson in the notification's data, or null if there is none. */
function findLessonTarget(data: Data): NotificationTarget | null {
  const lesson = readJson(data.data);
  if (!lesson) return null;
  const { parent_stack_id, main_stack_id: plan_id, lesson_number } = lesson;
  return { route: 'LessonDetails', params: { plan_id, parent_stack_id, lesson_number } };
}

/** Parses JSON from a notification. Returns null if it is missing or invalid. */
function readJson(text: string | undefined): any {
  try {
    return text ? JSON.parse(text) : null;
  } catch {
    return null;
  }
}

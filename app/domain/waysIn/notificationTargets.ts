import { usualRange } from '../basics/dateRange';
import type { TrackerOpening } from './openTracker';
import type { Id } from '../records/records';
import { readNotifiedReminders } from '../reminders/reminderState';
import { recordPageOf } from './recordRoute';
import { findTrackerReminder } from '../reminders/notifications';
import type { ParamsOf, ScreenName } from '../catalogues/route';
import { trackerOfItemType, type TrackerKind } from '../catalogues/trackers';

/** Where a pressed notification leads. Routes are the sender's word: only known ones may be opened. */
export type NotificationTarget =
  /** `instead` opens while the app lacks the screen. */
  | { route: string; params?: object; instead?: ScreenName }
  | ({ tracker: TrackerKind } & TrackerOpening)
  | { act: 'shareApp' | 'showCareTeam' | 'syncForCareTeam' };

/** What the table needs to know of the person's records. */
interface TargetFacts {
  defaultPlanId: Id | null;
  caregivers: number;
  /** The range of charts, in days; 0 for none chosen. */
  chartDays: number;
  today: string;
}

type Data = Record<string, string | undefined>;
type Lead = (data: Data, facts: TargetFacts) => NotificationTarget | null;

const to =
  <Name extends ScreenName>(route: Name, ...[params]: ParamsOf<Name>): Lead =>
  () => ({ route, ...(params && { params }) });

/** By the notification's `screen`. */
const nudgeLeads: Record<string, Lead> = {
  CarePlanMake: to('CarePlanMake', { isNew: true }),
  AddCaregiver: (_, { caregivers }) => ({ route: 'AddCaregiver', params: { maxLen: caregivers } }),
  Addtreatment: (_, { defaultPlanId }) =>
    defaultPlanId === null ? null : { route: 'CarePlanView', params: { plan_id: defaultPlanId } },
  shareApp: () => ({ act: 'shareApp' }),
  downloads: to('Downloads'),
  lesson: lessonLead,
  /** The app is in front already. */
  launchApp: () => null,
};

/** By the notification's `type`. */
const leads: Record<string, Lead> = {
  schedule: reminderLead,
  nudge: (data, facts) => {
    const { screen } = data;
    if (!screen) return null;
    return Object.hasOwn(nudgeLeads, screen) ? nudgeLeads[screen](data, facts) : { route: screen };
  },
  refill: to('RefillHandler'),
  correlation: correlationLead,
};

/** By the `subtype` of what the care team sends. */
const careTeamLeads: Record<string, Lead> = {
  caregiver: () => ({ act: 'showCareTeam' }),
  'caregiver/checkIn': to('Check-In'),
  'caregiver/force_sync': () => ({ act: 'syncForCareTeam' }),
};

/** Nothing opens for what names no target. */
export function notificationTarget(data: Data, facts: TargetFacts): NotificationTarget | null {
  const { type = '', subtype = '' } = data;
  if (Object.hasOwn(leads, type)) return leads[type](data, facts);
  return Object.hasOwn(careTeamLeads, subtype) ? careTeamLeads[subtype](data, facts) : null;
}

/** Reminders of trackers open the tracker, those of health records their page, all others the screen that lists them. */
function reminderLead(data: Data): NotificationTarget | null {
  const announced = readNotifiedReminders(data);
  const page = announced.length === 1 && recordPageOf(announced[0]);
  if (page) return { route: page.name, params: page.params };
  const reminder = findTrackerReminder(announced);
  if (!reminder) return { route: 'NotificationHandler', params: { notif: data } };
  const tracker = trackerOfItemType(reminder.type)?.kind;
  if (!tracker) return null;
  const { stack_id: planId, reminder_id, reminder_id_index, time } = reminder;
  const row = { reminder_id: Number(reminder_id), reminder_id_index, time };
  return { tracker, planId, reminder: row, pending: true };
}

function correlationLead(data: Data, { chartDays, today }: TargetFacts): NotificationTarget {
  const rows = readJson(data.data);
  const first = (Array.isArray(rows) ? rows : []).find((row) => row?.firstType);
  return {
    route: 'Trends',
    instead: 'Reports',
    params: {
      ...(first && { plan_id: first.firstStackId }),
      selectedType: first?.firstType ?? 'adherence',
      ...usualRange(today, chartDays),
    },
  };
}

function lessonLead(data: Data): NotificationTarget | null {
  const lesson = readJson(data.data);
  if (!lesson) return null;
  const { parent_stack_id, main_stack_id: plan_id, lesson_number } = lesson;
  return { route: 'LessonDetails', params: { plan_id, parent_stack_id, lesson_number } };
}

function readJson(text: string | undefined): any {
  try {
    return text ? JSON.parse(text) : null;
  } catch {
    return null;
  }
}

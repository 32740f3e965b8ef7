import { dayText } from '../basics/dates';
import { findAssessment } from '../catalogues/assessments';
import { recordedNames } from '../catalogues/displayName';
import { logKindOf } from '../logKinds';
import { findDaysWithItem, itemKey, findTimesOfItems, type IndexedLogs } from '../logs/logIndex';
import { withoutOverriddenDays } from '../planItems/overrides';
import { formOf, type ItemRow } from '../planItems/itemForms';
import { withRealLastDay } from '../planItems/pastTimes';
import { hasDaysFrom, compareTimes } from '../planItems/scheduleRows';
import { planName, type PlanListEntry } from '../plans/planList';
import type {
  Id,
  MedicationReminder,
  PlanReminder,
  ReminderTime,
  RemindersPayload,
} from '../records/records';
import { sameId } from '../basics/same';
import { trackerOfItemType, type TrackerKind } from '../catalogues/trackers';

/** A reminder time of an item, as lists of reminders show it. */
export interface ReminderRow {
  key: string;
  kind: TrackerKind;
  planId: Id;
  itemId: Id;
  /** As it is stored: "backend_water". */
  name: string;
  /** The item as the reminders have it. Its plan has more fields of it. */
  item: ItemRow;
  time: ReminderTime;
}

/** A plan with all of its reminder times. */
export interface PlanReminders {
  plan: PlanListEntry;
  /** The plan's name as it is shown. */
  name: string;
  /** The plan's switch: its reminders ring together or not at all. */
  isOn: boolean;
  rows: ReminderRow[];
}

type Reminder = PlanReminder | MedicationReminder;

/**
 * Returns the reminder times of an item as rows, by time of day. Leaves out those that are over, and
 * those whose remaining days all have an override. Includes all times of cycle reminders.
 */
function createRowsOfItem(item: Reminder, kind: TrackerKind): ReminderRow[] {
  const times: ReminderTime[] = Array.isArray(item.tracker_frequency) ? item.tracker_frequency : [];
  const row: ItemRow = item;
  const itemId = row[formOf(kind).id] ?? item.id;
  const name = row.type_name || row.ele_name || row.med_name || '';
  // Cycle reminders are always shown: they come again with the next cycle. Steps of a taper that are over
  // are only shown on the medication's own page.
  const isShownInList = (time: ReminderTime) =>
    time &&
    (kind === 'cycle' ||
      (withoutOverriddenDays(time, times) && hasDaysFrom(withRealLastDay(time, item.past_times), dayText())));
  const rows = times.filter(isShownInList).map((time, place) => ({
    key: `${kind} ${itemId} ${time.id ?? place}`,
    kind,
    planId: item.stack_id,
    itemId,
    name,
    item,
    time,
  }));
  return rows.sort((a, b) => compareTimes(a.time, b.time));
}

/**
 * Returns the reminder times of the items of each plan that has any: the newest plan first, and in a
 * plan in the order of its items. Leaves out appointments and other health records.
 */
export function remindersByPlan(
  { plan_reminders, supp_reminders }: RemindersPayload,
  plans: readonly PlanListEntry[],
): PlanReminders[] {
  const items: { item: Reminder; kind: TrackerKind | undefined }[] = [
    ...plan_reminders.map((item) => ({ item, kind: trackerOfItemType(item.type ?? '')?.kind })),
    ...supp_reminders.map((item) => ({ item, kind: 'medication' as const })),
  ];
  const getPositionInPlan = ({ item_pos }: ItemRow) => Number(item_pos) || 0;
  return plans
    .map((plan) => {
      const planItems = items.filter(({ item }) => sameId(item.stack_id, plan.key));
      const rows = planItems
        .sort((a, b) => getPositionInPlan(b.item) - getPositionInPlan(a.item))
        // Appointments belong to no plan.
        .flatMap(({ item, kind }) => (kind ? createRowsOfItem(item, kind) : []));
      const isOn = planItems.every(({ item }) => Number(item.send_reminders ?? 0) === 0);
      return { plan, name: planName(plan), isOn, rows };
    })
    .filter(({ rows }) => rows.length > 0)
    .sort((a, b) => Number(b.plan.key) - Number(a.plan.key));
}

export const countTimes = (plans: readonly PlanReminders[]): number =>
  plans.reduce((sum, { rows }) => sum + rows.length, 0);

/**
 * On how many days with the item `findLastLoggedTime` looks for an entry in its plan. It may be logged
 * in other plans, and for years.
 */
const maxSearchedLogDays = 30;

/**
 * Returns when the item was last taken, done or measured in its plan, "YYYY-MM-DD HH:mm:ss". What a
 * person has once, as the mood, counts in any of their plans: `logs` are one person's. Looks at the last
 * 30 days on which the item was logged in any plan, however long ago. If none has an entry in its plan,
 * returns the time that the service knows.
 */
export function findLastLoggedTime(
  { kind, name, planId, item }: ReminderRow,
  logs: IndexedLogs,
): string | undefined {
  // An entry has the name of the score, a reminder that of the questionnaire.
  const score = kind === 'assessment' && findAssessment(name)?.parts[0].measurement;
  const keys = recordedNames(score || name).map((recordedName) => itemKey(kind, recordedName));
  const { isNamed } = logKindOf(kind);
  let count = 0;
  for (const day of findDaysWithItem(logs, kind, score || name)) {
    if (++count > maxSearchedLogDays) break;
    const counted = logs.entriesOn(day).filter(({ stack_id }) => !isNamed || sameId(stack_id, planId));
    const last = counted
      .flatMap((log) => findTimesOfItems(log, keys))
      .sort()
      .at(-1);
    if (last) return last;
  }
  return item.last_taken || undefined;
}

import { dayText } from '../basics/dates';
import { assessmentNamed } from '../catalogues/assessments';
import { recordedNames } from '../catalogues/displayName';
import { logKindOf } from '../logKinds';
import { daysWithItem, itemKey, timesIn, type IndexedLogs } from '../logs/logIndex';
import { withoutOverriddenDays } from '../planItems/overrides';
import { formOf, type ItemRow } from '../planItems/itemForms';
import { asItEnded } from '../planItems/pastTimes';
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

/** One reminder time of an item, as lists of reminders show it. */
export interface ReminderRow {
  key: string;
  kind: TrackerKind;
  planId: Id;
  itemId: Id;
  /** As records and logs have it: "backend_water". */
  name: string;
  /** The item among the reminders; its plan holds more of it. */
  item: ItemRow;
  time: ReminderTime;
}

/** A plan with all of its reminder times. */
export interface PlanReminders {
  plan: PlanListEntry;
  /** The plan's, to read. */
  name: string;
  /** Its switch: the reminders of a plan ring together or not at all. */
  isOn: boolean;
  rows: ReminderRow[];
}

type Reminder = PlanReminder | MedicationReminder;

function rowsOf(item: Reminder, kind: TrackerKind): ReminderRow[] {
  const times: ReminderTime[] = Array.isArray(item.tracker_frequency) ? item.tracker_frequency : [];
  const row: ItemRow = item;
  const itemId = row[formOf(kind).id] ?? item.id;
  const name = row.type_name || row.ele_name || row.med_name || '';
  // The steps of a taper that are over ring no more, and stand on the medication's own page. What a cycle announces comes
  // again with the next one.
  const isAhead = (time: ReminderTime) =>
    time &&
    (kind === 'cycle' ||
      (withoutOverriddenDays(time, times) && hasDaysFrom(asItEnded(time, item.past_times), dayText())));
  const rows = times.filter(isAhead).map((time, place) => ({
    key: `${kind} ${itemId} ${time.id ?? place}`,
    kind,
    planId: item.stack_id,
    itemId,
    name,
    item,
    time,
  }));
  return rows.sort((one, other) => compareTimes(one.time, other.time));
}

/** The reminder times of each plan that has any, newest plan first; in a plan in the order of its items. */
export function remindersByPlan(
  { plan_reminders, supp_reminders }: RemindersPayload,
  plans: readonly PlanListEntry[],
): PlanReminders[] {
  const items: { item: Reminder; kind: TrackerKind | undefined }[] = [
    ...plan_reminders.map((item) => ({ item, kind: trackerOfItemType(item.type ?? '')?.kind })),
    ...supp_reminders.map((item) => ({ item, kind: 'medication' as const })),
  ];
  const order = ({ item_pos }: ItemRow) => Number(item_pos) || 0;
  return plans
    .map((plan) => {
      const own = items.filter(({ item }) => sameId(item.stack_id, plan.key));
      const rows = own
        .sort((a, b) => order(b.item) - order(a.item))
        // An appointment is no item of a plan.
        .flatMap(({ item, kind }) => (kind ? rowsOf(item, kind) : []));
      const isOn = own.every(({ item }) => Number(item.send_reminders ?? 0) === 0);
      return { plan, name: planName(plan), isOn, rows };
    })
    .filter(({ rows }) => rows.length > 0)
    .sort((a, b) => Number(b.plan.key) - Number(a.plan.key));
}

/** How many reminder times these plans have. */
export const countTimes = (plans: readonly PlanReminders[]): number =>
  plans.reduce((sum, { rows }) => sum + rows.length, 0);

/** An item may be logged in other plans too: its days of many years are not worth reading. */
const maxLoggedDays = 30;

/**
 * When the item was last taken, done or measured in its plan, "YYYY-MM-DD HH:mm:ss". What a person has once, such as the mood,
 * counts in any plan of theirs: `logs` are one person's.
 */
export function findLastLogged(
  { kind, name, planId, item }: ReminderRow,
  logs: IndexedLogs,
): string | undefined {
  // A log names the score, a reminder the questionnaire.
  const score = kind === 'assessment' && assessmentNamed(name)?.parts[0].measurement;
  const keys = recordedNames(score || name).map((one) => itemKey(kind, one));
  const { isNamed } = logKindOf(kind);
  let count = 0;
  for (const day of daysWithItem(logs, kind, score || name)) {
    if (++count > maxLoggedDays) break;
    const counted = logs.entriesOn(day).filter(({ stack_id }) => !isNamed || sameId(stack_id, planId));
    const last = counted
      .flatMap((log) => timesIn(log, keys))
      .sort()
      .at(-1);
    if (last) return last;
  }
  return item.last_taken || undefined;
}

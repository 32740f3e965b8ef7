import { sameId } from '../basics/same';
import { dayIn, dayOf } from '../basics/dates';
import type { CarePlanSummary, Id, PlanMedication, SilentDays } from '../records/records';

/** True if the plan's reminders are on. In `send_reminders`, 0 means on. */
export const areRemindersOn = ({ send_reminders }: { send_reminders?: unknown }): boolean =>
  Number(send_reminders ?? 0) === 0;

/**
 * Returns the silent days after the user has switched the reminders on or off on `day`, at `time` if it is
 * known. That day is silent if reminders are off at its end.
 */
export function updateSilentDays(
  periods: readonly SilentDays[] = [],
  turnsOn: boolean,
  day: string,
  time?: string,
): SilentDays[] {
  const last = periods.at(-1);
  const isSilent = last !== undefined && !last.until;
  if (isSilent !== turnsOn) return [...periods];
  if (!isSilent) return [...periods, { from: day }];
  const earlierPeriods = periods.slice(0, -1);
  return last.from < day
    ? [...earlierPeriods, { ...last, until: day, ...(time && { on_at: time }) }]
    : earlierPeriods;
}

/** The fields of a plan that say whether its reminders are on, and when they were off. */
interface ReminderSwitch {
  send_reminders?: unknown;
  silent_days?: readonly SilentDays[];
}

/** The fields by which an item keeps the silent days of its former plan. */
type MovedItem = Pick<PlanMedication, 'moved_on' | 'silent_before'>;

/**
 * Returns the plan's silent days. If its reminders are off, but nobody has stored since when, all days are
 * silent.
 */
function silentDaysOfPlan({ silent_days = [], ...row }: ReminderSwitch): readonly SilentDays[] {
  const isKnown = areRemindersOn(row) || silent_days.some(({ until }) => !until);
  return isKnown ? silent_days : [{ from: '' }];
}

/**
 * Returns the silent days of an item: those of its plan since it moved there, and before that those of its
 * former plan.
 */
export function silentDaysOfItem(
  { moved_on, silent_before = [] }: MovedItem,
  plan: ReminderSwitch = {},
): SilentDays[] | undefined {
  const day = dayIn(moved_on);
  if (!day) return plan.silent_days && [...plan.silent_days];
  const since = silentDaysOfPlan(plan).filter(({ until }) => !until || until > day);
  return [
    ...silent_before,
    ...since.map((period) => (period.from < day ? { ...period, from: day } : period)),
  ];
}

/**
 * Returns the fields for an item that leaves a plan on `day`: its silent days until then stay as they were.
 */
export function createMoveFields(day: string, item: MovedItem, formerPlan: ReminderSwitch = {}): MovedItem {
  const periods = silentDaysOfPlan({ ...formerPlan, silent_days: silentDaysOfItem(item, formerPlan) }).filter(
    ({ from }) => from < day,
  );
  const silent_before = periods.map((period) =>
    period.until && period.until < day ? period : { ...period, until: day },
  );
  return { moved_on: day, silent_before };
}

/**
 * Returns a function that adds the silent days of its plan to a reminder. If the user switches reminders on
 * or off, only the plan's record changes at first.
 */
export const createSilentDaysSetter =
  (plans: readonly Pick<CarePlanSummary, 'id' | 'send_reminders' | 'silent_days'>[]) =>
  <Row extends { stack_id: Id; silent_days?: SilentDays[] } & MovedItem>(row: Row): Row => {
    const silent_days = silentDaysOfItem(
      row,
      plans.find(({ id }) => sameId(id, row.stack_id)),
    );
    return silent_days || row.silent_days ? { ...row, silent_days } : row;
  };

/** True if reminders were on at the end of that day. */
export const wereRemindersOn = (row: ReminderSwitch, day: string): boolean =>
  !silentDaysOfPlan(row).some(({ from, until }) => from <= day && !(until && until <= day));

/**
 * Returns the silent days as if reminders had never been off. Keeps only the times at which they were
 * switched on, for `wereSwitchedOnLater`.
 */
export const keepOnlySwitchTimes = (days?: readonly SilentDays[]): SilentDays[] | undefined =>
  days?.flatMap((period) => (period.until && period.on_at ? { ...period, from: period.until } : []));

/** True if the reminders were switched on later on the day of `time`: the user wasn't reminded then. */
export const wereSwitchedOnLater = ({ silent_days = [] }: ReminderSwitch, time: string): boolean =>
  silent_days.some(
    ({ until, on_at = '' }) => until === dayOf(time) && dayIn(on_at) === until && time < on_at,
  );

/**
 * True if reminders were switched off on this very day, and stayed off until its end. Reminders that
 * were answered before still count as due.
 */
export const wereSwitchedOffOn = (
  { silent_days = [] }: { silent_days?: readonly SilentDays[] },
  day: string,
) => silent_days.some(({ from, until }) => from === day && until !== day);

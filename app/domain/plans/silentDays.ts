import { sameId } from '../basics/same';
import { dayIn, dayOf } from '../basics/dates';
import type { CarePlanSummary, Id, PlanMedication, SilentDays } from '../records/records';

/** Whether a plan's reminders are on. */
export const isOn = ({ send_reminders }: { send_reminders?: unknown }): boolean =>
  Number(send_reminders ?? 0) === 0;

/**
 * The days without reminders, after these were switched on or off on a day, at that time if it is known. That day is one of them once
 * it ends so.
 */
export function silencedDays(
  known: readonly SilentDays[] = [],
  turnsOn: boolean,
  day: string,
  time?: string,
): SilentDays[] {
  const last = known.at(-1);
  const isSilent = last !== undefined && !last.until;
  if (isSilent !== turnsOn) return [...known];
  if (!isSilent) return [...known, { from: day }];
  const before = known.slice(0, -1);
  return last.from < day ? [...before, { ...last, until: day, ...(time && { on_at: time }) }] : before;
}

/** What a plan says of its reminders. */
interface Switched {
  send_reminders?: unknown;
  silent_days?: readonly SilentDays[];
}

/** What an item that came from another plan has kept. */
type Moved = Pick<PlanMedication, 'moved_on' | 'silent_before'>;

/** Where nobody has written down since when reminders are off, they are off on all days. */
function daysOff({ silent_days = [], ...row }: Switched): readonly SilentDays[] {
  const isKnown = isOn(row) || silent_days.some(({ until }) => !until);
  return isKnown ? silent_days : [{ from: '' }];
}

/** The days without reminders of an item: those of its plan, and before it came there those of the one that it left. */
export function silentDaysOf(
  { moved_on, silent_before = [] }: Moved,
  plan: Switched = {},
): SilentDays[] | undefined {
  const day = dayIn(moved_on);
  if (!day) return plan.silent_days && [...plan.silent_days];
  const since = daysOff(plan).filter(({ until }) => !until || until > day);
  return [...silent_before, ...since.map((one) => (one.from < day ? { ...one, from: day } : one))];
}

/** What an item keeps of the plan that it leaves on a day: what was due there by then stays as it was. */
export function movedOn(day: string, item: Moved, left: Switched = {}): Moved {
  const known = daysOff({ ...left, silent_days: silentDaysOf(item, left) }).filter(({ from }) => from < day);
  const silent_before = known.map((one) => (one.until && one.until < day ? one : { ...one, until: day }));
  return { moved_on: day, silent_before };
}

/** Reminders with the days on which their plan had them off: the plan alone is told at once when that changes. */
export const withSilence =
  (plans: readonly Pick<CarePlanSummary, 'id' | 'send_reminders' | 'silent_days'>[]) =>
  <Row extends { stack_id: Id; silent_days?: SilentDays[] } & Moved>(row: Row): Row => {
    const silent_days = silentDaysOf(
      row,
      plans.find(({ id }) => sameId(id, row.stack_id)),
    );
    return silent_days || row.silent_days ? { ...row, silent_days } : row;
  };

/** Whether reminders were on that day. */
export const wereOn = (row: Switched, day: string): boolean =>
  !daysOff(row).some(({ from, until }) => from <= day && !(until && until <= day));

/** As if its reminders had never been off: all that is left is when they were switched on again. */
export const withoutSilence = (days?: readonly SilentDays[]): SilentDays[] | undefined =>
  days?.flatMap((one) => (one.until && one.on_at ? { ...one, from: one.until } : []));

/** Whether its reminders were switched on later that day: nobody was asked at that time, nor will be. */
export const wasSilentAt = ({ silent_days = [] }: Switched, time: string): boolean =>
  silent_days.some(
    ({ until, on_at = '' }) => until === dayOf(time) && dayIn(on_at) === until && time < on_at,
  );

/** Whether its reminders were switched off on that day: what had been ticked by then was due. */
export const wereTurnedOff = ({ silent_days = [] }: { silent_days?: readonly SilentDays[] }, day: string) =>
  silent_days.some(({ from, until }) => from === day && until !== day);

import { sameId } from '../basics/same';
import type { CarePlanSummary, Id, SilentDays } from '../records/records';

/** Whether a plan's reminders are on. */
export const isOn = ({ send_reminders }: { send_reminders?: unknown }): boolean =>
  Number(send_reminders ?? 0) === 0;

/** The days without reminders, after these were switched on or off on a day. That day is one of them once it ends so. */
export function silencedDays(known: readonly SilentDays[] = [], turnsOn: boolean, day: string): SilentDays[] {
  const last = known.at(-1);
  const isSilent = last !== undefined && !last.until;
  if (isSilent !== turnsOn) return [...known];
  if (!isSilent) return [...known, { from: day }];
  const before = known.slice(0, -1);
  return last.from < day ? [...before, { ...last, until: day }] : before;
}

/** Reminders with the days on which their plan had them off: the plan alone is told at once when that changes. */
export const withSilence =
  (plans: readonly Pick<CarePlanSummary, 'id' | 'silent_days'>[]) =>
  <Row extends { stack_id: Id; silent_days?: SilentDays[] }>(row: Row): Row => {
    const silent_days = plans.find(({ id }) => sameId(id, row.stack_id))?.silent_days;
    return silent_days || row.silent_days ? { ...row, silent_days } : row;
  };

/**
 * Whether reminders were on that day. Where nobody has written down since when they are off, they are off on all days.
 */
export function wereOn(
  { silent_days = [], ...row }: { send_reminders?: unknown; silent_days?: readonly SilentDays[] },
  day: string,
): boolean {
  const isKnown = isOn(row) || silent_days.some(({ until }) => !until);
  return isKnown && !silent_days.some(({ from, until }) => from <= day && !(until && until <= day));
}

/** Whether its reminders were switched off on that day: what had been ticked by then was due. */
export const wereTurnedOff = ({ silent_days = [] }: { silent_days?: readonly SilentDays[] }, day: string) =>
  silent_days.some(({ from }) => from === day);

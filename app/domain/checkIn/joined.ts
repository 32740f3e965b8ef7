import { dayOf } from '../basics/dates';
import { isValue } from '../catalogues/measuredValues';
import { logKindOf } from '../logKinds';
import { stepKinds } from '../logKinds/inLog';
import { isSame, sameId } from '../basics/same';
import type { TrackerKind } from '../catalogues/trackers';
import { entriesOf, toldOn, type CheckIn, type CheckInEntry } from './checkIn';
import { contentOf, hasEntries, isByHand } from './steps';

/** A check-in has one of each. */
const holdsOne = stepKinds.filter((kind) => logKindOf(kind).step!.holdsOne);

/** Why entries can't simply go on in the open check-in: it is for another plan, or has its one entry of the kind. */
export type Clash = 'plan' | TrackerKind;

export function clashOf(checkIn: CheckIn, added: CheckIn): Clash | undefined {
  // A saved log stays as it is: new entries go to the check-in that waits for it.
  if (checkIn.opened) return checkIn.waiting && clashOf(checkIn.waiting, added);
  if (!hasEntries(checkIn)) return undefined;
  const plans = [checkIn.planId, added.planId];
  if (!plans.includes(null) && !sameId(...(plans as [unknown, unknown]))) return 'plan';
  return holdsOne.find((kind) => contentOf(checkIn, kind).length > 0 && contentOf(added, kind).length > 0);
}

/**
 * Puts the entries of one check-in behind those of another. Where they clash, nothing is replaced: the newer one comes
 * first, and the other waits for it.
 */
export function joinCheckIns(checkIn: CheckIn, added: CheckIn): CheckIn {
  const { opened, waiting } = checkIn;
  if (opened) return { ...checkIn, waiting: waiting ? joinCheckIns(waiting, added) : added };
  if (!hasEntries(checkIn)) return waiting ? joinCheckIns(waiting, added) : added;
  // A log that could not be stored goes on as that log.
  if (added.opened || clashOf(checkIn, added)) return { ...added, waiting: checkIn };
  // A log answers one reminder as a whole: who came from a second one takes it along.
  const second = checkIn.reminder && added.reminder;
  const [day, other] = [checkIn, added].map(({ time }) => dayOf(time));
  const ofItsDay = (kind: TrackerKind): readonly CheckInEntry[] =>
    day === other ? entriesOf(added, kind) : toldOn(other, kind, entriesOf(added, kind));
  const addedOf = (kind: TrackerKind) =>
    ofItsDay(kind).map((entry) => (second ? { answers: second, ...entry } : entry));
  const join = (kind: TrackerKind): readonly CheckInEntry[] =>
    holdsOne.includes(kind) ? addedOf(kind) : [...entriesOf(checkIn, kind), ...addedOf(kind)];
  const kinds = (Object.keys(added.entries) as TrackerKind[]).filter(
    (kind) => contentOf(added, kind).length > 0,
  );
  const joined = Object.fromEntries(kinds.map((kind) => [kind, join(kind)]));
  return {
    ...checkIn,
    planId: checkIn.planId ?? added.planId,
    entries: { ...checkIn.entries, ...joined },
    reminder: checkIn.reminder ?? added.reminder,
  };
}

/** Whether something in the opened log was changed. */
export const isChanged = ({ opened, time, entries }: CheckIn): boolean =>
  opened !== null && (opened.time !== time || !isSame(opened.entries, entries));

/**
 * A value of a saved log that was being typed anew when the app was closed is still the saved one: half a number must not
 * take it away.
 */
export function withSavedValues(checkIn: CheckIn): CheckIn {
  const { opened, entries } = checkIn;
  const saved = opened?.entries.measurement ?? [];
  if (!entries.measurement || saved.length === 0) return checkIn;
  const measurement = entries.measurement.map((entry) => {
    const before = !isValue(entry.value) && saved.find(({ name }) => name === entry.name);
    return before ? { ...entry, value: before.value, unit: before.unit } : entry;
  });
  return { ...checkIn, entries: { ...entries, measurement } };
}

/** What is left to go on with: not a saved log that was only looked at, nor what the app alone has filled in. */
export function leftOf(stored: CheckIn | undefined): CheckIn | undefined {
  if (!stored) return undefined;
  const goesOn = stored.opened ? isChanged(stored) : isByHand(stored);
  return goesOn ? stored : leftOf(stored.waiting);
}

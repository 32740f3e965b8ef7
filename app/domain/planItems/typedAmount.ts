// A reminder's amount was typed: which dose does its medication have then?
import { doseOf, firstDose, isCountedOut, isPiece, mayBeCount, type DoseSize } from '../basics/doses';
import type { ReminderScheduleRow } from '../records/records';
import { countedIn, withCount, withDoseOfAll, type Item } from './ownAmounts';

/** What somebody has typed for a reminder. */
export interface TypedAmount {
  amount: number;
  /** Where that was asked for. */
  unit?: string;
  /** How many doses stood there. */
  inPlaceOf: number;
}

/** The same, and for which of its times. */
export interface TypedTime extends TypedAmount {
  place: number;
}

/** One dose, once somebody has said a reminder's amount in another unit: what was typed in place of two tablets are two of it. */
function sizeSaid(one: DoseSize, { amount, unit = one.unit, inPlaceOf }: TypedAmount): DoseSize {
  if (unit === one.unit) return one;
  if (isPiece(unit)) return firstDose(amount, unit);
  // Lunch's 8 units aren't breakfast's, where "1 injection" only said that it is injected: rather too little there than too much.
  if (isPiece(one.unit) && isCountedOut({ dose: amount, unit })) return { dose: 1, unit };
  const isCounted = isPiece(one.unit)
    ? firstDose(one.dose * inPlaceOf, one.unit).dose === 1
    : mayBeCount(inPlaceOf);
  return { dose: isCounted ? amount / inPlaceOf : amount, unit };
}

/**
 * The item with the times that somebody has said, and with the dose that follows from what was typed for the one at `place`.
 * That is as much as was typed, and the others ask for as much as before.
 */
export function withSaidTimes<Row extends Item>(
  item: Row,
  times: readonly ReminderScheduleRow[],
  typed?: TypedTime,
): Row {
  const timed = { ...item, tracker_frequency: times };
  if (!typed) return timed;
  if (!typed.unit) return withDoseOfAll(timed);
  const size = sizeSaid(doseOf(item), typed);
  const counted = countedIn(timed, size, 1);
  const own = counted.tracker_frequency!.map((time, place) =>
    place === typed.place ? withCount(time, typed.amount / size.dose) : time,
  );
  return withDoseOfAll({ ...counted, tracker_frequency: own });
}

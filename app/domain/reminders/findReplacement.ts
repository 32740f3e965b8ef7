// Somebody has said a reminder time of a medication. In whose place does it come? `applyScheduleChange` puts it there, and stores that: nobody works
// it out again from days and hours.
//
//   said                                        in place of
//   a new time                                  what they were asked about (“instead of 20 mg, or as well?”), or what ends right before it
//   another dose, from a later day on           what is taken until then
//   another dose, with a last day               the same, and that is taken again after it, or as somebody has answered
//   the same one, for longer or on other days   nothing: it is the same
import { askedBy } from '../basics/askedBy';
import { addDays, dayText } from '../basics/dates';
import { isSame, sameId } from '../basics/same';
import { firstDayOf } from '../planItems/scheduleRows';
import { findNextStep, ownLastDay, findPreviousSteps } from '../planItems/steps';
import type { ReminderTime } from '../records/records';
import { findEndedSteps } from './replacementChoices';
import { withOwnLastDay } from './withOwnLastDay';
import { isDifferentDose, findCurrentDose, type EditedMedication } from './findCurrentDose';

export interface ScheduleChange extends Partial<EditedMedication> {
  /** One of the times; without it, a new one is said. */
  original?: ReminderTime;
  /** What it becomes; without it, it is deleted. */
  requested?: ReminderTime;
  /** In whose place a new one comes, where somebody was asked: 75 mcg and 88 mcg, taken in turn, are two. None where it comes as well. */
  replaces?: readonly ReminderTime[];
  /** These keep their days, and the new one comes on the others: 7.5 mg on Tuesdays was said first, and then 5 mg daily. */
  yieldsTo?: readonly ReminderTime[];
  /** "On the other days: no dose": 10 mg every 2 days are all that is taken from then on, and not 20 mg in between. */
  isOnlyDose?: boolean;
  /** "And then?": what it takes the place of comes again after its last day; or, without the deleted one, it goes on for good. */
  resumesPrevious?: boolean;
  /** Only its own days move, and not those of the other hours (`shiftTaper`). */
  movesAlone?: boolean;
  /** It is put off, and nothing comes until then, though it has just begun in the place of another dose. */
  isPause?: boolean;
}

/**
 * Whoever says other days of a dose by the day after it began puts a slip right, or puts it off: it is as if that had been said at first, and what
 * was taken before comes until then. What began before that day is taken, and pauses.
 */
export const findFirstCorrectableDay = ({ isPause }: ScheduleChange, today: string): string =>
  addDays(today, isPause ? 1 : -1);

/** Whether it begins later, or has just begun in the place of another dose: that comes until the day on which it begins now. */
export function isPlannedOrCorrected(
  change: ScheduleChange & { original: ReminderTime },
  times: readonly ReminderTime[],
  today: string,
): boolean {
  const begin = firstDayOf(change.original);
  const isSlip =
    begin >= findFirstCorrectableDay(change, today) && findPreviousSteps(change.original, times).length > 0;
  return begin > today || isSlip;
}

/** … of a medication, and nothing is deleted. */
export type DoseChange = ScheduleChange & EditedMedication & { requested: ReminderTime };

/**
 * The change with its times as they are among these. A page may have them anew while it asks, as another phone has changed something
 * meanwhile.
 */
export function refreshChange<One extends ScheduleChange>(times: readonly ReminderTime[], change: One): One {
  const find = (time: ReminderTime) =>
    times.find((one) => one === time || sameId(one.id, time.id)) ?? times.find((one) => isSame(one, time));
  const { original, replaces, yieldsTo } = change;
  return {
    ...change,
    original: original && (find(original) ?? original),
    replaces: replaces?.flatMap((one) => find(one) ?? []),
    yieldsTo: yieldsTo?.flatMap((one) => find(one) ?? []),
  };
}

export interface Replacement {
  /** In whose place it comes. Without any, it comes as well, or is the same dose as before. */
  replaced: readonly ReminderTime[];
  /** What is taken beside it, and until it begins. */
  times: readonly ReminderTime[];
  /** Whether they are taken again after its last day. */
  isTemporary: boolean;
}

/** Whether something else is planned after that day, in the place of these. */
export const hasNextStep = (others: readonly ReminderTime[], times: readonly ReminderTime[]): boolean =>
  others.some((one) => findNextStep(one, times));

export function findReplacement(change: DoseChange, times: readonly ReminderTime[], now: Date): Replacement {
  const { original, requested, replaces, resumesPrevious } = change;
  const rest = times.filter((one) => one !== original);
  const end = ownLastDay(withOwnLastDay(change));
  const placed = (others: readonly ReminderTime[], all = rest): Replacement => ({
    replaced: others,
    times: all,
    // What comes in the place of some days is for some days, too.
    isTemporary:
      end !== undefined &&
      (resumesPrevious || hasNextStep(others, all) || others.some(({ all_days }) => all_days)),
  });
  // “As well”, of one that was there before: it stays, as it is said now.
  if (original && replaces?.length === 0) return { replaced: [], times, isTemporary: false };
  if (!original || replaces) return placed(replaces ?? findEndedSteps(requested, rest));
  const other = findReplacedStep({ ...change, original }, times, now);
  const withOther = times.map((one) => (one === original && other ? other : one));
  if (other) {
    // 15 mg between 20 mg and 10 mg of one course: its last day was there before.
    const isOfCourse = !other.all_days && !resumesPrevious && ownLastDay(other) === end;
    const place = placed([other], withOther);
    return isOfCourse ? { ...place, isTemporary: false } : place;
  }
  return resumesPrevious
    ? placed(findPreviousSteps(original, times))
    : { replaced: [], times, isTemporary: false };
}

/**
 * The dose that a time asks for until it becomes another one: from a later day on, or for some days. One that nobody takes yet gets another
 * amount for later: that is the next step.
 */
function findReplacedStep(
  change: DoseChange & { original: ReminderTime },
  times: readonly ReminderTime[],
  now: Date,
): ReminderTime | undefined {
  const { original, requested, resumesPrevious, medication } = change;
  const today = dayText(now);
  // “From Monday”, and only then “2 mg”: that is said of what is taken until Monday, unless something else is by now.
  const hasBegun = firstDayOf(original) <= today;
  const since = hasBegun ? findFirstCorrectableDay(change, today) : today;
  const isPutOff =
    firstDayOf(original) === firstDayOf(requested) && findPreviousSteps(original, times).length === 0;
  const untilThen = hasBegun || isPutOff ? findCurrentDose(change, now, since) : undefined;
  // Also what begins with its medication.
  const isPlanned = !untilThen && firstDayOf(original) > today;
  const taken = isPlanned ? original : untilThen;
  if (!taken || !isDifferentDose(taken, change, now)) return undefined;
  const end = ownLastDay(withOwnLastDay(change));
  const isFollowedByNow = isDifferentDose(original, change, now) && findNextStep(original, times);
  // What is taken for longer is no other dose for some days: what follows it comes later.
  const isWithin = end !== undefined && end < (ownLastDay(taken) ?? addDays(end, 1));
  const isForSomeDays = isWithin && (resumesPrevious || isFollowedByNow);
  const isLater = firstDayOf(requested) > (isPlanned ? firstDayOf(original) : today);
  const isMoved = isPlanned && isSame(askedBy(original, medication), askedBy(requested, medication));
  return isForSomeDays || (isLater && !isMoved) ? taken : undefined;
}

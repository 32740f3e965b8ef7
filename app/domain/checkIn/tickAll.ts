// Decides which medications "Check all" ticks, and why it leaves one out.
import { dayOf, dayText, isDueLastEvening, msBetween } from '../basics/dates';
import { sameId, sameName } from '../basics/same';
import { findLaterFirstDay, hasTimes, isAsNeeded, isOver } from '../planItems/itemFacts';
import type { ItemRow } from '../planItems/itemForms';
import { hasDaysFrom } from '../planItems/scheduleRows';
import type { ReminderTime } from '../records/records';
import { findTimeOfDose, type DoseTime } from '../reminders/doseTimes';
import { toTakenAmounts, findDosesToWarnOf, wasJustGivenInOtherPlan } from '../reminders/otherDoses';
import type { TakenDose } from '../reminders/takenIndex';
import type { CheckIn } from './checkIn';
import { findItemOfDose, findDoseTimes, type CheckInDose, type KnownDoses } from './assignDoses';

const hour = 3_600_000;

/** What the rules for doses need to know. */
export interface DoseContext {
  checkIn: CheckIn;
  /** The time that a new dose gets, "YYYY-MM-DD HH:mm:ss". */
  now: string;
  known: KnownDoses;
}

/**
 * Returns the medication's reminder times of a past day that have no answer yet, neither in the journal nor
 * in this check-in. Returns none if the check-in isn't for a past day without an hour.
 */
export function findOpenTimesOfPastDay({ checkIn, known }: DoseContext, item: ItemRow): DoseTime[] {
  const { hasOnlyDay, time } = checkIn;
  if (!hasOnlyDay || dayOf(time) === dayText()) return [];
  return findDoseTimes(checkIn, item.id, time, known).filter(
    (doseTime) => doseTime.isOpen && !doseTime.wasAddedLate && dayOf(doseTime.time) === dayOf(time),
  );
}

/**
 * Returns the time for a new dose: now or, in a check-in for a past day, when the next open reminder was due.
 */
export const timeOfNextDose = (context: DoseContext, item: ItemRow): string =>
  findOpenTimesOfPastDay(context, item)[0]?.time ?? context.now;

/**
 * True if the medication ended before the check-in's day, or begins or continues after it, and has no
 * reminder on that day. The user can still tick it.
 */
export function isOutsidePeriod({ checkIn, now, known }: DoseContext, item: ItemRow): boolean {
  const day = dayOf(now);
  const isOutside = findLaterFirstDay(item, day) !== undefined || isOver(item, day);
  // If a pause was added later, the medication was still due on earlier days.
  return (
    isOutside && !findDoseTimes(checkIn, item.id, now, known).some((doseTime) => dayOf(doseTime.time) === day)
  );
}

/**
 * Returns the doses that were taken shortly before, to warn of a double dose. Without an `item`, these
 * are the day's doses of that `name` whose medication is in no plan. `entry` is the medication's dose in
 * this check-in, if it is already ticked. Doses of the opened log don't count.
 */
export function findRecentDoses(
  { checkIn, now, known }: DoseContext,
  { item, name, entry }: { item?: ItemRow; name?: string; entry?: CheckInDose },
): TakenDose[] {
  const isOutsideOpenedLog = ({ logId }: TakenDose) => !sameId(logId, checkIn.opened?.log_id);
  if (!item) {
    // True for a dose of that name whose medication is in no plan.
    const isUnplannedDoseOfName = ({ dose, planId }: TakenDose) =>
      sameName(dose.name, name) && !findItemOfDose(dose, planId, known);
    return known.taken
      .dosesTakenOn(dayOf(now))
      .filter((taken) => isOutsideOpenedLog(taken) && isUnplannedDoseOfName(taken));
  }
  const times = findDoseTimes(checkIn, item.id, now, known, entry);
  const due = entry ? times.find(({ isNamed }) => isNamed) : findTimeOfDose(now, times);
  return findDosesToWarnOf(item.id, due?.reminder, now, known).filter(isOutsideOpenedLog);
}

/** True if the medication has a reminder on that day or later. */
const hasReminderFrom = (item: ItemRow, day: string): boolean =>
  !isOver(item, day) && (item.tracker_frequency ?? []).some((time: ReminderTime) => hasDaysFrom(time, day));

/**
 * Why "Check all" leaves out a medication. True if it isn't taken now; false if the user has to decide, and
 * can tick it separately.
 */
const leftOutReasons = {
  /** The medication has ended, or begins later. */
  off: true,
  /** The open reminder is of another day. */
  ofOtherDay: true,
  /** A later reminder is already due or answered. */
  missed: true,
  /** The dose is due in an hour or later. */
  later: true,
  /** All due doses are taken or skipped, and the next one isn't near. */
  notDue: true,
  onDemand: true,
  /** The medication has no reminders, and was already taken that day. */
  taken: true,
  /** The medication was just logged in another plan. */
  givenByOther: false,
  /** The reminder was added after its hour had passed. */
  addedSince: false,
  /** The medication has no reminders, but others of the plan do. */
  withoutHour: false,
};

type LeftOutReason = keyof typeof leftOutReasons;

/** True if the medication isn't taken now, so that the user has nothing to decide. */
export const isSettled = (reason: LeftOutReason | undefined): boolean =>
  reason !== undefined && leftOutReasons[reason];

/**
 * Returns why "Check all" leaves out a medication; undefined if it ticks it. It ticks what was due last or is
 * due within an hour. If no medication of the plan has reminders, it ticks all of them.
 */
export function findLeftOutReason(
  context: DoseContext,
  item: ItemRow,
  planItems: readonly ItemRow[],
): LeftOutReason | undefined {
  const { checkIn, now, known } = context;
  if (isOutsidePeriod(context, item)) return 'off';
  // For a past day, all of its doses are ticked, not only the last one.
  const hasOpenTimesOfPastDay = findOpenTimesOfPastDay(context, item).length > 0;
  const time = timeOfNextDose(context, item);
  const times = findDoseTimes(checkIn, item.id, time, known);
  const due = findTimeOfDose(time, times);
  if (due) {
    if (dayOf(due.time) !== dayOf(time) && !isDueLastEvening(due.time, time)) return 'ofOtherDay';
    // True for a time after `due` that has come by now, or is already answered.
    const isLaterDueOrAnswered = (doseTime: DoseTime) =>
      doseTime.time > due.time && (doseTime.time <= time || !doseTime.isOpen);
    if (!hasOpenTimesOfPastDay && times.some(isLaterDueOrAnswered)) return 'missed';
    if (msBetween(time, due.time) >= hour) return 'later';
  }
  // The medication may have had reminders then, even if it has none now.
  if (!due && (times.length > 0 || hasTimes(item))) return 'notDue';
  if (!due && isAsNeeded(item)) return 'onDemand';
  const taken = findRecentDoses(context, { item });
  if (!due && taken.some((dose) => dayOf(dose.time) === dayOf(now))) return 'taken';
  const amounts = toTakenAmounts(taken, { planId: item.stack_id ?? checkIn.planId }, known.reminders);
  if (wasJustGivenInOtherPlan(amounts, due?.reminder ?? { time, isDaily: true }, now)) return 'givenByOther';
  if (due) return due.wasAddedLate ? 'addedSince' : undefined;
  return planItems.some((other) => hasReminderFrom(other, dayOf(now))) ? 'withoutHour' : undefined;
}

// Which reminder times of a medication are steps of one dose: 1 mg until May 29, 2 mg from May 30 on. Nobody has said so; it shows in
// their days and hours.
import { addDays, dayIn } from '../basics/dates';
import { sameId } from '../basics/same';
import type { ItemRow } from '../planItems/itemForms';
import { areOfOtherDays, beginOf, hoursAway, isSameDose } from '../planItems/itemDays';
import { clockOf, comesFrom } from '../planItems/scheduleRows';
import type { PastTime, ReminderScheduleRow } from '../records/records';
import { nearestDay } from './dueOn';
import { isOfEvening } from './meantFor';

type Time = ReminderScheduleRow;

export const endOf = (time: Time): string | undefined => dayIn(time.end_date);

/** The last day of what another time takes the place of. A night has one dose, be it at 23:00 or at 00:30. */
function lastDayBefore(next: Time, former: Time): string {
  const first = beginOf(next);
  const [before, after] = [-1, 1].map((count) => addDays(first, count));
  const due = `${first} ${clockOf(next)}`;
  if (isOfEvening(`${before} ${clockOf(former)}`, due)) return addDays(before, -1);
  return isOfEvening(due, `${after} ${clockOf(former)}`) ? first : before;
}

export const lastingUntil = (next: Time, time: Time): Time => ({
  ...time,
  end_date: lastDayBefore(next, time),
});

/** Whether one begins once the other one has ended, be it after a pause. */
function isNext(next: Time, former: Time): boolean {
  const end = endOf(former);
  return end !== undefined && beginOf(next) > beginOf(former) && end <= lastDayBefore(next, former);
}

/** Whether a dose is left out between them. */
function isPauseBetween(former: Time, next: Time): boolean {
  const leftOut = nearestDay({ tracker_frequency: [{ ...former, end_date: null }] }, endOf(former)!, 1);
  return leftOut !== undefined && leftOut <= lastDayBefore(next, former);
}

/** In hours. */
const aboutTheSame = 3;

export class DoseSteps {
  /** Each time as it was taken: until it changed or ended, or until today. */
  private readonly taken: readonly PastTime[];

  /** An item's times as somebody wants them, and the item as it is saved. */
  constructor(
    readonly times: readonly Time[],
    today: string,
    { tracker_frequency: now = [], past_times: past = [] }: ItemRow = {},
  ) {
    this.taken = [...past, ...now.map((time: Time) => ({ ...time, until: today }))]
      .map((time) => ({ ...time, until: [endOf(time) ?? time.until, time.until].sort()[0] }))
      .filter((time) => beginOf(time) <= time.until);
  }

  /**
   * Whether one is taken in place of the other: at the same hour, or at another one if the former dose ends there for good, and no other
   * time is nearer to it. What moves by less than three hours is that dose alone: two a day become one at noon, not at seven.
   */
  private takesPlace(next: Time, former: Time): boolean {
    if (!this.follows(next, former)) return false;
    if (isSameDose(next, former)) return true;
    const others = this.times.filter((one) => beginOf(one) <= beginOf(next) && this.follows(one, former));
    const comesRather = (one: Time) =>
      isSameDose(one, former) ||
      (this.isAtNewHour(one, former) && hoursAway(one, former) < hoursAway(next, former));
    const isMoved = (one: Time) =>
      (endOf(one) ?? '') >= endOf(former)! &&
      hoursAway(next, one) < Math.min(aboutTheSame, hoursAway(next, former)) &&
      this.follows(next, one);
    return this.isAtNewHour(next, former) && !others.some(comesRather) && !this.times.some(isMoved);
  }

  /** After a pause, it is that dose again if it comes at about the same hour. */
  private follows(next: Time, former: Time): boolean {
    if (!isNext(next, former) || this.isPausing(next, former)) return false;
    return hoursAway(next, former) < aboutTheSame || !isPauseBetween(former, next);
  }

  /** Nothing was taken at that hour before. A dose for the weekend stays alone, but one a week may move to another day. */
  private isAtNewHour(next: Time, former: Time): boolean {
    const wasTaken = (one: Time) =>
      isSameDose(one, next) && beginOf(one) < beginOf(next) && comesFrom(one, endOf(former)!);
    return !areOfOtherDays(next, former) && !this.times.some(wasTaken);
  }

  /** Whether a time only pauses until it begins: it was taken beside the other one before. */
  private isPausing(time: Time, other: Time): boolean {
    const takenOf = ({ id }: Time) => this.taken.filter((one) => sameId(one.id, id));
    const others = [other, ...this.allBefore(other)].flatMap(takenOf);
    const isBeside = (one: PastTime) =>
      others.some((past) => beginOf(one) <= past.until && beginOf(past) <= one.until);
    return takenOf(time).some((one) => one.until < beginOf(time) && isBeside(one));
  }

  /** The time until another one begins. Where a pause was to follow it, it doesn't last longer for that. */
  lastingUntil(next: Time, time: Time): Time {
    const lasting = lastingUntil(next, time);
    return this.isPausedAfter(time) && endOf(time)! < endOf(lasting)! ? time : lasting;
  }

  isPausedAfter(time: Time): boolean {
    const [next] = this.allAfter(time);
    return next !== undefined && isPauseBetween(time, next);
  }

  /** In whose place a time comes: of several steps, the last one. */
  before(time: Time): Time[] {
    return this.lastOf(this.times.filter((one) => this.takesPlace(time, one)));
  }

  lastOf(steps: readonly Time[]): Time[] {
    return steps.filter((one) => !steps.some((other) => this.takesPlace(other, one)));
  }

  allBefore(time: Time): Time[] {
    return this.before(time).flatMap((one) => [one, ...this.allBefore(one)]);
  }

  /** What comes in its place, one after the other. */
  allAfter(time: Time): Time[] {
    const [next] = this.times
      .filter((one) => this.takesPlace(one, time))
      .sort((one, other) => beginOf(one).localeCompare(beginOf(other)));
    return next ? [next, ...this.allAfter(next)] : [];
  }
}

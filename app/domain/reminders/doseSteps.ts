// Which reminder times of a medication are steps of one dose: 1 mg until May 29, 2 mg from May 30 on. Nobody has said so; it shows in
// their days and hours.
import { addDays, dayIn } from '../basics/dates';
import { sameId } from '../basics/same';
import { areOfOtherDays, hoursAway, isSameDose } from '../planItems/itemDays';
import { clockOf, comesFrom } from '../planItems/scheduleRows';
import type { PastTime, ReminderScheduleRow } from '../records/records';
import { nearestDay } from './dueOn';
import { isOfEvening } from './meantFor';

type Time = ReminderScheduleRow;

export const beginOf = (time: Time): string => dayIn(time.start_date) ?? '';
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

/** Whether one begins where the other one ends, with no dose left out in between. */
function isNext(next: Time, former: Time): boolean {
  const end = endOf(former);
  if (!end || beginOf(next) <= beginOf(former)) return false;
  const last = lastDayBefore(next, former);
  const leftOut = nearestDay({ tracker_frequency: [{ ...former, end_date: null }] }, end, 1);
  return end <= last && !(leftOut && leftOut <= last);
}

export class DoseSteps {
  /** The item's times as they are, and were. */
  constructor(
    readonly times: readonly Time[],
    private readonly past: readonly PastTime[] = [],
  ) {}

  /**
   * Whether one is taken in place of the other: at the same hour, or at another one if the former dose ends there for good, and no other
   * time is nearer to it. What moves by less than three hours is that dose alone: two a day become one at noon, not at seven.
   */
  private takesPlace(next: Time, former: Time): boolean {
    if (!this.follows(next, former)) return false;
    if (isSameDose(next, former)) return true;
    const others = this.times.filter((one) => this.follows(one, former));
    const comesRather = (one: Time) =>
      isSameDose(one, former) ||
      (this.isAtNewHour(one, former) && hoursAway(one, former) < hoursAway(next, former));
    const isMoved = (one: Time) =>
      hoursAway(next, one) < Math.min(3, hoursAway(next, former)) && this.follows(next, one);
    return this.isAtNewHour(next, former) && !others.some(comesRather) && !this.times.some(isMoved);
  }

  private follows(next: Time, former: Time): boolean {
    return isNext(next, former) && !this.isPausing(next, former);
  }

  /** Nothing was taken at that hour before. A dose for the weekend stays alone, but one a week may move to another day. */
  private isAtNewHour(next: Time, former: Time): boolean {
    const wasTaken = (one: Time) =>
      isSameDose(one, next) && beginOf(one) < beginOf(next) && comesFrom(one, endOf(former)!);
    return !areOfOtherDays(next, former) && !this.times.some(wasTaken);
  }

  /** Whether a time only pauses until it begins: it was taken beside the other one before. */
  private isPausing(time: Time, other: Time): boolean {
    const taken = this.past.filter(
      (one) => sameId(one.id, time.id) && beginOf(one) <= one.until && one.until < beginOf(time),
    );
    return taken.some(({ until }) => [other, ...this.allBefore(other)].some((one) => beginOf(one) <= until));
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

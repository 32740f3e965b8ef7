import { isStepOrTemporaryOverride } from '../planItems/overrides';
import type { ReminderTime } from '../records/records';

/** The times that are taken on each of some days. */
type TakenByDay = readonly (readonly ReminderTime[])[];

/** True if one of the taken times is a step of the same dose, or its temporary override. */
const includesStepOf = (taken: readonly ReminderTime[], time: ReminderTime): boolean =>
  taken.some((other) => isStepOrTemporaryOverride(time, other));

/** Returns the times that are taken on these days: of the steps of a dose, only the first. */
export const findFirstSteps = (takenByDay: TakenByDay): ReminderTime[] =>
  takenByDay
    .flat()
    .reduce<ReminderTime[]>((steps, time) => (includesStepOf(steps, time) ? steps : [...steps, time]), []);

/**
 * Groups the times by dose, in their order. Times that never share a day are one dose to the user, as 75
 * and 88 mcg in turn.
 */
export function groupByDose(times: readonly ReminderTime[], takenByDay: TakenByDay): ReminderTime[][] {
  const doses: ReminderTime[][] = [];
  for (const time of times) {
    const inTurn = doses.find((dose) => !dose.some((other) => shareDay(time, other, takenByDay)));
    if (inTurn) inTurn.push(time);
    else doses.push([time]);
  }
  return doses;
}

/**
 * True if both are taken on one of the days. A planned step that replaces both counts for one of them.
 */
const shareDay = (time: ReminderTime, other: ReminderTime, takenByDay: TakenByDay): boolean =>
  takenByDay.some((taken) =>
    taken.some(
      (step) =>
        isStepOrTemporaryOverride(step, time) &&
        includesStepOf(
          taken.filter((rest) => rest !== step),
          other,
        ),
    ),
  );

import { addDays, dayOf, dayText, isInNight, isDueLastEvening, msBetween, timeText } from '../basics/dates';
import { doseOfTime } from '../basics/doseOfTime';
import { doseOf, doseUnitCode } from '../basics/doses';
import { isSame, sameId } from '../basics/same';
import type { TrackerKind } from '../catalogues/trackers';
import { formOf, type ItemRow } from '../planItems/itemForms';
import { voidPastTime, withoutVoid } from '../planItems/pastTimes';
import { areDaily, clockOf } from '../planItems/scheduleRows';
import { chooseDoseNumber } from '../planItems/steps';
import type { MedicationReminder, PastTime, ReminderTime } from '../records/records';
import { dueTimes } from '../reminders/dueOn';
import type { TakenDose } from '../reminders/takenIndex';
import { getReminderBook } from './reminderBook';
import type { Transaction } from './transaction';

const halfADay = 12 * 3_600_000;

/**
 * True if the reminder time's hour lies in the evening before the night's dose, up to six hours earlier:
 * 23:00, if that dose was due at 00:30.
 */
export const isMovedBeforeMidnight = (time: ReminderTime, nightDoseTime: string): boolean =>
  isDueLastEvening(`${addDays(dayOf(nightDoseTime), -1)} ${clockOf(time)}`, nightDoseTime);

/** Returns the day of the next night's doses: tomorrow or, until 6 AM, today. */
const findComingNight = (now: Date): string =>
  isInNight(timeText(now)) ? dayText(now) : addDays(dayText(now), 1);

const isDueOn = (time: ReminderTime, day: string): boolean =>
  dueTimes({ tracker_frequency: [time] }, day).length > 0;

/**
 * True if the reminder time moves the former one back over midnight, but only after that night, whose dose
 * still comes at its old hour. If the former time is 00:30, and the `night` that of June 5:
 *
 *   23:00 from June 5 on   true: the last dose at 00:30 is that of June 5
 *   23:00 from June 4 on   false: the dose of that night comes on June 4 at 23:00
 *   01:00 from June 5 on   false: the dose stays in the night
 */
const replacesNightDose = (time: ReminderTime, former: ReminderTime, night: string): boolean =>
  isMovedBeforeMidnight(time, `${night} ${clockOf(former)}`) &&
  isDueOn(time, night) &&
  !isDueOn(time, addDays(night, -1));

/**
 * Returns the day of the coming night if one of `times` replaces the removed time `former` by moving its
 * dose back over midnight, beginning only in the evening after: tonight's dose still comes at the old
 * hour. Otherwise returns undefined.
 */
export function findLastNight(
  former: ReminderTime,
  times: readonly ReminderTime[],
  now: Date,
): string | undefined {
  const night = findComingNight(now);
  return times.some((time) => replacesNightDose(time, former, night)) ? night : undefined;
}

/** Finds past times that were kept for this night and have no reminder time any more. */
const findTimesKeptFor = (
  night: string,
  { past_times }: ItemRow,
  times: readonly ReminderTime[],
): PastTime[] =>
  withoutVoid(past_times).filter(
    ({ id, until }) => until === night && !times.some((time) => sameId(time.id, id)),
  );

/**
 * Returns when the night's dose was taken, also if it was due in the evening before. Returns undefined
 * if it is open.
 */
function findTakenTime(tx: Transaction, night: string, former: ReminderTime, now: Date): string | undefined {
  const { taken } = getReminderBook(tx, dayText(now));
  const due = `${night} ${clockOf(former)}`;
  const answersNightDose = ({ dose: { reminder_id, reminder_time } }: TakenDose) =>
    sameId(reminder_id, former.id) && (reminder_time === due || isDueLastEvening(reminder_time ?? '', due));
  return [addDays(night, -1), night].flatMap((day) => taken.dosesForRemindersOf(day)).find(answersNightDose)
    ?.time;
}

/**
 * Returns the past time with the new amount, if the item's dose has changed: as much as its reminder asks for
 * at the new hour. A reminder with an amount of its own may keep that.
 */
function withNewDose(
  pastTime: PastTime,
  { item, before, movedTime }: { item: ItemRow; before: ItemRow; movedTime?: ReminderTime },
): PastTime {
  if (isSame(doseOf(item), doseOf(before))) return pastTime;
  const { dose, unit } = movedTime ? doseOfTime(movedTime, item) : doseOf(item);
  return { ...pastTime, amount: dose, amount_unit: doseUnitCode(unit) };
}

/**
 * Updates the past times that were kept for tonight, after another change of the item. The user has moved
 * 00:30 to 23:00, so tonight's dose still comes at 00:30 (`findLastNight`). Before it is taken, they enter:
 *
 *   another dose   tonight's is the new one, at 00:30
 *   01:00          tonight's comes at 01:00, and the past time becomes void. If it is past 1:00 already, it
 *                  still comes at 00:30.
 */
export function updateTonightsDoses(
  tx: Transaction,
  item: ItemRow,
  before: ItemRow,
  times: readonly ReminderTime[],
  now: Date,
): PastTime[] {
  const night = findComingNight(now);
  const openTimes = findTimesKeptFor(night, before, times).filter(
    (former) => !findTakenTime(tx, night, former, now),
  );
  const areAllHoursAhead = times.every((time) => `${night} ${clockOf(time)}` > timeText(now));
  return openTimes.flatMap((former) => {
    const movedTime = times.find((time) => replacesNightDose(time, former, night));
    return areAllHoursAhead && !movedTime
      ? voidPastTime(night, former, before.past_times)
      : withNewDose(former, { item, before, movedTime });
  });
}

/**
 * Returns the changed reminder time, without tonight's dose if that was just taken. The user has moved 00:30
 * to 23:00, and has taken tonight's dose at its old hour (`findLastNight`). Now they move the time into the
 * night again, to 01:00. If that is less than half a day after the dose, the time applies from the next night
 * on (`timed_on`).
 */
export function skipTonightIfTaken(
  tx: Transaction,
  itemBefore: ItemRow,
  time: ReminderTime,
  before: ReminderTime,
  now: Date,
): ReminderTime {
  const night = findComingNight(now);
  const due = `${night} ${clockOf(time)}`;
  const wasJustTaken = findTimesKeptFor(night, itemBefore, [before])
    .filter((former) => replacesNightDose(before, former, night))
    .map((former) => findTakenTime(tx, night, former, now))
    .some((taken) => taken && msBetween(taken, due) < halfADay);
  return wasJustTaken ? { ...time, timed_on: `${addDays(night, 1)} 00:00:00` } : time;
}

/**
 * Returns the item with daily doses that move back over midnight, from 00:30 to 23:00, as new reminder times.
 * Today's dose at 00:30 was last night's, so another dose is due this evening, unless last night's was taken
 * less than half a day before. If it is already past 23:00, the new time starts tomorrow, and tonight's dose
 * still comes at 00:30 (`keepPastTimes`).
 */
export function withTonightsDose(
  tx: Transaction,
  kind: TrackerKind,
  item: ItemRow,
  before: ItemRow | undefined,
  now: Date,
): ItemRow {
  const { hasDoses, times } = formOf(kind);
  if (!hasDoses || !before) return item;
  const [today, tomorrow] = [dayText(now), addDays(dayText(now), 1)];
  const dueToday = dueTimes(before as MedicationReminder, today);

  /** Returns the time as it is, or as a new reminder time if its dose moves back over midnight. */
  const toNewTimeIfMovedBack = (time: ReminderTime): ReminderTime => {
    const former = dueToday.find(({ row }) => sameId(row.id, tx.currentId(time.id)));
    if (
      !former ||
      !isMovedBeforeMidnight(time, former.time) ||
      ![former.row, time].every((time) => areDaily([time]))
    )
      return time;
    const { taken } = getReminderBook(tx, today);
    const lastDose = taken
      .dosesForRemindersOf(today)
      .find(({ dose }) => sameId(dose.reminder_id, former.row.id));
    const due = `${today} ${clockOf(time)}`;
    const hasPassed = due <= timeText(now);
    const nextDoseTime = hasPassed ? `${tomorrow} ${clockOf(former.row)}` : due;
    if (lastDose && msBetween(lastDose.time, nextDoseTime) < halfADay) return time;
    return {
      ...time,
      id: undefined,
      step_of: chooseDoseNumber(former.row),
      ...(hasPassed && { start_date: tomorrow }),
    };
  };
  return { ...item, [times]: (item[times] ?? []).map(toNewTimeIfMovedBack) };
}

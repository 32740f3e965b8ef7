import { addDays, dayOf, dayText, isInNight, isDueLastEvening, msBetween, timeText } from '../basics/dates';
import { doseOf, doseUnitCode } from '../basics/doses';
import { isSame, sameId } from '../basics/same';
import type { TrackerKind } from '../catalogues/trackers';
import { formOf, type ItemRow } from '../planItems/itemForms';
import { voidPastTime, withoutVoid } from '../planItems/pastTimes';
import { areDaily, clockOf } from '../planItems/scheduleRows';
import { chooseDoseNumber } from '../planItems/steps';
import type { MedicationReminder, PastTime, ReminderTime } from '../records/records';
import { dueTimes, findNearestDueDay } from '../reminders/dueOn';
import type { TakenDose } from '../reminders/takenIndex';
import { getReminderBook } from './reminderBook';
import type { Tap } from './tap';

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

/**
 * True if the reminder time moves the former one from that night to the evening after it: 23:00 from
 * June 5 on replaces 00:30, whose last dose is that of June 5, the `night`.
 */
const replacesNightDose = (time: ReminderTime, former: ReminderTime, night: string): boolean =>
  isMovedBeforeMidnight(time, `${night} ${clockOf(former)}`) &&
  findNearestDueDay({ tracker_frequency: [time] }, addDays(night, -2), 1) === night;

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
function findTakenTime(tap: Tap, night: string, former: ReminderTime, now: Date): string | undefined {
  const { taken } = getReminderBook(tap, dayText(now));
  const due = `${night} ${clockOf(former)}`;
  const answersNightDose = ({ dose: { reminder_id, reminder_time } }: TakenDose) =>
    sameId(reminder_id, former.id) && (reminder_time === due || isDueLastEvening(reminder_time ?? '', due));
  return [addDays(night, -1), night].flatMap((day) => taken.dosesForRemindersOf(day)).find(answersNightDose)
    ?.time;
}

/**
 * Returns the past times of doses that were kept for tonight and aren't taken yet, as they are after
 * another change. They get the item's new dose, if it has changed. They become void if no reminder time
 * replaces them any more and none of the item's hours has passed tonight: the dose then comes at its new
 * hour.
 */
export function updateTonightsDoses(
  tap: Tap,
  item: ItemRow,
  before: ItemRow,
  times: readonly ReminderTime[],
  now: Date,
): PastTime[] {
  const [night, dose] = [findComingNight(now), doseOf(item)];
  const liesAhead = (time: ReminderTime) => `${night} ${clockOf(time)}` > timeText(now);
  const open = findTimesKeptFor(night, before, times).filter(
    (former) => !findTakenTime(tap, night, former, now),
  );
  return open.flatMap((former) =>
    times.every(liesAhead) && !findLastNight(former, times, now)
      ? voidPastTime(night, former, before.past_times)
      : {
          ...former,
          ...(!isSame(dose, doseOf(before)) && { amount: dose.dose, amount_unit: doseUnitCode(dose.unit) }),
        },
  );
}

/**
 * Returns the changed reminder time. If the time was moved from 00:30 to 23:00, tonight's dose still
 * comes at 00:30 (`findLastNight`). If the user then moves the time into the night again, to 01:00, and
 * took tonight's dose less than half a day before, `timed_on` is set to the next night, so that this one
 * is skipped.
 */
export function skipTonightIfTaken(
  tap: Tap,
  itemBefore: ItemRow,
  time: ReminderTime,
  before: ReminderTime,
  now: Date,
): ReminderTime {
  const night = findComingNight(now);
  // True if the dose that stayed at its former hour tonight was taken less than half a day before the new hour.
  const wasTakenShortlyBefore = (former: ReminderTime) => {
    const taken = replacesNightDose(before, former, night) && findTakenTime(tap, night, former, now);
    return taken && msBetween(taken, `${night} ${clockOf(time)}`) < halfADay;
  };
  const skipsTonight = findTimesKeptFor(night, itemBefore, [before]).some(wasTakenShortlyBefore);
  return skipsTonight ? { ...time, timed_on: `${addDays(night, 1)} 00:00:00` } : time;
}

/**
 * Returns the item with daily doses that move back over midnight, from 00:30 to 23:00, as new reminder times.
 * Today's dose at 00:30 was last night's, so another dose is due this evening, unless last night's was taken
 * less than half a day before. If it is already past 23:00, the new time starts tomorrow, and tonight's dose
 * still comes at 00:30 (`keepPastTimes`).
 */
export function withTonightsDose(
  tap: Tap,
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
    const former = dueToday.find(({ row }) => sameId(row.id, tap.currentId(time.id)));
    if (
      !former ||
      !isMovedBeforeMidnight(time, former.time) ||
      ![former.row, time].every((time) => areDaily([time]))
    )
      return time;
    const { taken } = getReminderBook(tap, today);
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

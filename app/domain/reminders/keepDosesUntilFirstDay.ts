// On a medication's page, somebody says another dose, and its first day, in whichever order: "20 mg", "from Monday". That is as if they had said
// "20 mg from Monday" of its reminder: until then, all comes as it was saved, also what they delete there, as "only twice a day from Monday".
// Where they say the day alone, all pause.
import { withAmounts } from '../basics/askedBy';
import { addDays, dayIn, dayText } from '../basics/dates';
import { sameIn } from '../basics/same';
import { continueFrom } from '../planItems/itemDays';
import { firstDayOf, hasDaysFrom, isActiveOn } from '../planItems/scheduleRows';
import { findSteps, withLastDay } from '../planItems/steps';
import type { ReminderTime } from '../records/records';
import { applyScheduleChange } from './applyScheduleChange';
import { isDueBetween } from './postponeWithOverrides';
import { isDifferentDose, findCurrentDose, type EditedMedication } from './findCurrentDose';

interface OnPage extends EditedMedication {
  /** As it is saved. */
  original?: ReminderTime;
  requested: ReminderTime;
}

/** The medication's times, with what is taken until its first day; nothing where all pause. */
export function keepDosesUntilFirstDay(
  { medication, saved = {} }: EditedMedication,
  now: Date,
): ReminderTime[] | undefined {
  const [first, yesterday] = [dayIn(medication.start_date)!, addDays(dayText(now), -1)];
  const withSavedStart = { medication: { ...medication, start_date: saved.start_date }, saved };
  const onPage: readonly ReminderTime[] = medication.tracker_frequency ?? [];
  const stored: readonly ReminderTime[] = withAmounts(saved).tracker_frequency ?? [];
  const known = stored.filter((one) => sameIn(onPage, one));
  const changes = onPage.map((time): OnPage => {
    const requested = firstDayOf(time) < first ? continueFrom(time, first) : time;
    return { ...withSavedStart, requested, original: sameIn(known, time) };
  });
  const isOtherDose = ({ original, ...change }: OnPage) =>
    original && (isDifferentDose(original, change, now) || findCurrentDose({ ...change, original }, now));
  // Sunday's dose becomes Wednesday's, and it is Monday, “from tomorrow”: that is said of what comes tonight.
  const comesUntilThen = ({ original }: OnPage) =>
    findSteps(original!, known).some((step) => isDueBetween(step, yesterday, first));
  if (!changes.some((one) => isOtherDose(one) && comesUntilThen(one))) return undefined;
  const times = changes
    .filter((one) => !one.original || isOtherDose(one))
    .reduce(
      (times, one) => applyScheduleChange(times, one.original ? one : { ...one, replaces: [] }, now),
      known,
    );
  const deleted = stored.filter(
    (one) => !sameIn(onPage, one) && isActiveOn(one, dayText(now)) && isDueBetween(one, yesterday, first),
  );
  return [
    ...times,
    ...deleted.map((one) => (hasDaysFrom(one, first) ? withLastDay(one, addDays(first, -1)) : one)),
  ];
}

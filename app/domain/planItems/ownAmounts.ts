import { dayText } from '../basics/dates';
import { doseAmount } from '../basics/doses';
import type { Amount, ReminderScheduleRow } from '../records/records';
import { comesFrom } from './scheduleRows';

interface Dosed {
  dose_q1?: Amount;
  dose_u1?: Amount;
}

/**
 * Times say how many doses are taken at once. One that has an amount of its own, as those of a taper, keeps it when the
 * dose changes: 5 mg stay 5 mg. So does one that has ended: it tells what was taken. In another unit it is as many doses as before: half of 10 mg becomes half a pill.
 */
export function withOwnAmounts<Time extends ReminderScheduleRow>(
  times: readonly Time[],
  before: Dosed,
  now: Dosed,
): readonly Time[] {
  const [former, dose] = [before, now].map(({ dose_q1 }) => doseAmount(dose_q1));
  const isSameUnit = String(before.dose_u1 ?? '') === String(now.dose_u1 ?? '');
  if (!(former > 0 && dose > 0) || former === dose || !isSameUnit) return times;
  return times.map((time) => {
    const count = doseAmount(time.dose_q) || 1;
    return count === 1 && comesFrom(time, dayText()) ? time : { ...time, dose_q: (count * former) / dose };
  });
}

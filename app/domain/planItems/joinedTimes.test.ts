import { changedFields } from '../records/changedFields';
import type { PastTime } from '../records/records';
import { toEntry, type ItemRow } from './itemForms';
import { amountsAsked } from './itemState';
import { besideBefore, joinedItem } from './joinedTimes';
import { weekdayFlags } from './scheduleRows';

const time = (dose_q: number) => ({ id: 7, dose_time: '20:00:00', ...weekdayFlags(() => true), dose_q });
const tablets = (count: number): ItemRow => ({
  id: 1,
  ele_name: 'Prednisone',
  dose_q1: 1,
  dose_u1: 6,
  tracker_frequency: [time(count)],
});
const milligrams = (dose: number): ItemRow => ({
  ...tablets(1),
  dose_q1: dose,
  dose_u1: 1,
});
/** As it was until yesterday. */
const former = (count: number): PastTime => ({ ...time(count), dose_q1: 1, dose_u1: 6, until: '2026-05-21' });

test.each([
  ['three in place of two', [2, 40, 3], '60 mg', '40 mg'],
  ['one in place of two', [2, 40, 1], '20 mg', '40 mg'],
  ['two in place of one', [1, 500, 2], '1000 mg', '500 mg'],
])(
  'one phone says a reminder’s milligrams, the other one, unaware of it, its tablets: %s',
  (_, [before, dose, after], expected, onItsFirstDay) => {
    const [said, seen] = [after, before].map((count) => toEntry('medication', tablets(count), false));
    const changed = changedFields([besideBefore('medication', said, seen)])!;
    const joined = (past_times: PastTime[]) =>
      amountsAsked(joinedItem('medication', { ...milligrams(dose), past_times }, said, changed));
    expect([joined([former(before)]), joined([])]).toEqual([expected, onItsFirstDay]);
  },
);

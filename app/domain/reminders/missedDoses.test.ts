import { dayOf } from '../basics/dates';
import { weekdayFlags } from '../planItems/scheduleRows';
import type { LogEntry, RemindersPayload } from '../records/records';
import { findDoubleCatchUps, findMissedDoses } from './missedDoses';
import { createTakenIndex } from './takenIndex';

/** Due on Wednesdays, as on the 22nd. */
const methotrexate = (more: object = {}) => ({
  id: 5,
  stack_id: 1,
  med_id: 9,
  med_name: 'Methotrexate',
  send_reminders: 0,
  tracker_frequency: [{ id: 51, dose_time: '20:00:00', ...weekdayFlags((weekday) => weekday === 3) }],
  ...more,
});

const [weekly] = methotrexate().tracker_frequency;
const ended = { tracker_frequency: [{ ...weekly, end_date: '2024-05-22' }] };
const oneTime = {
  tracker_frequency: [{ ...weekly, ...weekdayFlags(() => false), one_time_date: '2024-05-22 20:00:00' }],
};
const onDemand = { as_needed: 1, tracker_frequency: [], past_times: [{ ...weekly, until: '2024-05-22' }] };

/** "22 20:10 for 22"; an extra dose has no day of a reminder. */
function dose(text: string): LogEntry {
  const [, day, clock, due] = /^(\d+) (\S+)(?: for (\d+))?$/.exec(text)!;
  const date_time = `2024-05-${day} ${clock}:00`;
  const named = due && { reminder_id: 51, reminder_time: `2024-05-${due} 20:00:00` };
  const taken = { item_id: 5, med_id: 9, name: 'Methotrexate', date_time, ...named };
  return { log_id: Number(day), stack_id: 1, date_time, adherence: [taken] } as never;
}

const inTime = '15 20:10 for 15';
const untold = '22 after 15';

test.each<[string, now: string, doses: string[], told?: string, item?: object]>([
  ['on its own day, its row tells', '22 23:00', [inTime]],
  ['on the next morning', '23 07:00', [inTime], untold],
  ['three days later', '25 12:00', [inTime], untold],
  ['not when the next one is nearer', '26 12:00', [inTime]],
  ['not once it was taken, late', '24 12:00', [inTime, '24 09:00 for 22']],
  ['… or early', '23 07:00', [inTime, '21 21:00 for 22']],
  ['… or an extra one since', '24 12:00', [inTime, '23 09:00']],
  ['… nor when it was taken the day before, for the week before', '23 07:00', ['21 09:00 for 15']],
  ['… nor four days after that', '23 22:00', ['19 09:00 for 15']],
  ['… until that is five days ago', '24 12:00', ['19 09:00 for 15'], '22 after 19'],
  ['after the day on which the last one was taken', '25 12:00', ['16 09:00 for 15'], '22 after 16'],
  [
    '… but not after one that was forgotten',
    '23 07:00',
    ['18 09:00 for 15'],
    '22 after 15',
    {
      tracker_frequency: [
        { id: 51, dose_time: '20:00:00', ...weekdayFlags((day) => day === 3 || day === 6) },
      ],
    },
  ],
  ['not while the plan’s reminders were off', '23 07:00', [inTime], undefined, { send_reminders: 1 }],
  ['after the last one of all, until the next would have come', '29 19:00', [inTime], untold, ended],
  ['… and not for weeks', '30 07:00', [inTime], undefined, ended],
  ['a one-time dose for a week', '28 20:00', [inTime], untold, oneTime],
  ['… and not for longer', '29 20:00', [inTime], undefined, oneTime],
  ['nothing of what is only taken when needed by now', '23 07:00', [inTime], undefined, onDemand],
  [
    'nothing of what comes daily',
    '23 07:00',
    [],
    undefined,
    { tracker_frequency: [{ id: 51, dose_time: '20:00:00', ...weekdayFlags(() => true) }] },
  ],
])('lists a weekly dose that nobody took: %s', (_, now, doses, told = '', item = {}) => {
  const logs = doses.map(dose);
  const taken = createTakenIndex((day) => logs.filter(({ date_time }) => dayOf(date_time) === day));
  const supp_reminders = [methotrexate(item)];
  const reminders = {
    supp_reminders,
    plan_reminders: [],
    stack_reminders: [],
  } as unknown as RemindersPayload;
  const day = (time = '') => time.slice(8, 10);
  const said = findMissedDoses(`2024-05-${now}:00`, { reminders, taken }).map(
    ({ dose: { time }, last }) => `${day(time)} after ${day(last)}`,
  );
  expect(said).toEqual(told ? [told] : []);
});

test('shows for a day that two people have caught up on the same dose', () => {
  const logs = ['24 08:00 for 22', '24 09:00 for 22'].map(dose);
  const supp_reminders = [methotrexate()];
  const reminders = {
    supp_reminders,
    plan_reminders: [],
    stack_reminders: [],
  } as unknown as RemindersPayload;
  const told = (now: string, count: number) => {
    const taken = createTakenIndex((day) =>
      logs.slice(0, count).filter(({ date_time }) => dayOf(date_time) === day),
    );
    return findDoubleCatchUps(`2024-05-${now}:00`, { reminders, taken }).map((one) =>
      one.taken?.map(({ time }) => time.slice(8, 16)),
    );
  };
  expect(told('24 10:00', 1)).toEqual([]);
  expect(told('24 10:00', 2)).toEqual([['24 08:00', '24 09:00']]);
  expect(told('25 10:00', 2)).toEqual([]);
});

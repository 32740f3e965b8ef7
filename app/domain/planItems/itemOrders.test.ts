import { withoutOverriddenDays } from './overrides';
import type { ItemRow } from './itemForms';
import { needsRefill } from './itemFacts';
import { listItemOrders } from './itemOrders';
import { itemStateText, describeReminderAmounts } from './itemState';
import { itemName, itemNotes } from './itemWords';
import { weekdayFlags } from './scheduleRows';

const ordered = (kind: Parameters<typeof listItemOrders>[0], name: string, items: object[]) =>
  [...items].sort(listItemOrders(kind).find((order) => order.name === name)!.compare).map(itemName);

test('sorts items by their age, by their shown name, and foods by their meal', () => {
  const pills = [
    { med_name: 'zinc', ele_name: 'Brain mix', created_on: '2024-05-22 10:05 AM' },
    { med_name: 'Aspirin', created_on: '2024-05-22 9:05 PM' },
    { ele_name: 'Cod oil', created_on: '2024-05-22 21:06:00' },
  ];
  expect(ordered('medication', 'sort_by_newest', pills)).toEqual(['Cod oil', 'Aspirin', 'Brain mix']);
  expect(ordered('medication', 'sort_alphabetically', pills)).toEqual(['Aspirin', 'Brain mix', 'Cod oil']);
  const meal = (type_name: string, weight?: number) => ({
    type_name,
    nutri_info: weight ? { weight } : null,
  });
  const foods = [meal('Nuts'), meal('Soup', 3), meal('Toast', 1)];
  expect(ordered('nutrition', 'sort_by_type', foods)).toEqual(['Toast', 'Soup', 'Nuts']);
  expect(listItemOrders('fluid').map(({ name }) => name)).not.toContain('sort_by_type');
});

const daily = (dose_time: string) => ({ dose_time, weekly_days: [1, 1, 1, 1, 1, 1, 1] });
const monthly = { dose_time: '08:00:00', days_count: 28, start_date: '2026-10-12' };
const onMondays = (dose_time: string) => ({ dose_time, weekly_days: [0, 1, 0, 0, 0, 0, 0] });

const taper = [
  { ...daily('08:00:00'), end_date: '2026-10-04' },
  { ...daily('08:00:00'), start_date: '2026-10-05', end_date: '2026-10-11', dose_q: 0.75 },
  { ...daily('08:00:00'), start_date: '2026-10-12', end_date: '2026-10-18', dose_q: 0.5 },
  { dose_time: '08:00:00', days_count: 2, start_date: '2026-10-19', dose_q: 0.5 },
];

test.each([
  ['2026-10-06', '8:00 AM · 7.5 mg, until 11 Oct\n5 mg, 12 Oct – 18 Oct\n5 mg: Every 2 days, from 19 Oct'],
  ['2026-10-20', '5 mg · Every 2 days, from 21 Oct, 8:00 AM'],
  ['2026-10-21', '5 mg · Every 2 days, 8:00 AM'],
])('on %s, lists the steps of a taper that are still to come', (day, line) => {
  jest.useFakeTimers({ now: new Date(`${day}T12:00:00`) });
  expect(itemStateText('medication', { dose_q1: 10, dose_u1: 1, tracker_frequency: taper })).toBe(line);
  jest.useRealTimers();
});

test('leaves out steps that never come because their taper was stopped', () => {
  jest.useFakeTimers({ now: new Date('2026-10-06T12:00:00') });
  const [first, second, third] = taper;
  const times = [first, { ...second, end_date: '2026-10-09' }, { ...third, end_date: '2026-10-09' }];
  const item = { dose_q1: 10, dose_u1: 1, tracker_frequency: times };
  expect(itemStateText('medication', item)).toBe('7.5 mg · Daily, until 9 Oct, 8:00 AM');
  expect(times.map((time) => withoutOverriddenDays(time, times))).toEqual([first, times[1], undefined]);
  jest.useRealTimers();
});

test('lists a temporary dose first, and then from which day the usual one is taken again', () => {
  jest.useFakeTimers({ now: new Date('2026-10-20T12:00:00') });
  const usual = { ...daily('08:00:00'), id: 7, start_date: '2026-10-01' };
  const days = { start_date: '2026-10-20', end_date: '2026-10-22', days_of: [7], all_days: 1 as const };
  const item = {
    dose_q1: 20,
    dose_u1: 1,
    tracker_frequency: [usual, { ...usual, id: 8, amount: 40, ...days }],
  };
  expect(itemStateText('medication', item)).toBe('8:00 AM · 40 mg, until 22 Oct\n20 mg, from 23 Oct');
  expect(describeReminderAmounts(item)).toBe('Your reminders will ask for 40 mg.\nFrom 23 Oct: 20 mg');
  jest.useRealTimers();
});

const weekdays = weekdayFlags((day) => day % 6 > 0);
const everyDay = weekdayFlags(() => true);

// prettier-ignore
test.each<[string, object, object, string]>([
  ['every other day', everyDay, { days_count: 2 }, '8:00 AM · 10 mg: Every 2 days\n20 mg: Every 2 days, from 21 Oct'],
  ['on weekdays', everyDay, weekdays, '8:00 AM · 20 mg: Sat, Sun\n10 mg: Mon, Tue, Wed, Thu, Fri'],
  ['on weekdays, from next week on', everyDay, { ...weekdays, start_date: '2026-10-28' }, '8:00 AM · 20 mg\n10 mg: Mon, Tue, Wed, Thu, Fri, from 28 Oct'],
  ['an override on all of its days', weekdays, everyDay, '10 mg · 8:00 AM'],
])('lists a dose on the days that its override leaves it: %s', (_, usualDays, overrideDays, line) => {
  jest.useFakeTimers({ now: new Date('2026-10-20T12:00:00') });
  const usual = { dose_time: '08:00:00', id: 7, start_date: '2026-10-01', ...usualDays };
  const other = { ...usual, ...weekdayFlags(() => false), id: 8, amount: 10, days_of: [7] };
  const tracker_frequency = [usual, { ...other, start_date: '2026-10-20', ...overrideDays }];
  expect(itemStateText('medication', { dose_q1: 20, dose_u1: 1, tracker_frequency })).toBe(line);
  jest.useRealTimers();
});

test('leaves out Monday’s dose once it was moved to Tuesday', () => {
  jest.useFakeTimers({ now: new Date('2026-10-20T12:00:00') });
  const monday = { ...onMondays('08:00:00'), id: 7, start_date: '2026-10-01', end_date: '2026-10-20' };
  const next = { ...onMondays('08:00:00'), weekly_days: [0, 0, 1, 0, 0, 0, 0], start_date: '2026-10-21' };
  expect(
    itemStateText('medication', {
      dose_q1: 15,
      dose_u1: 1,
      tracker_frequency: [monday, { ...next, id: 8, step_of: 7 }],
    }),
  ).toBe('15 mg · Tue, from 27 Oct, 8:00 AM');
  jest.useRealTimers();
});

test('tells which of two alternating doses is taken tomorrow', () => {
  jest.useFakeTimers({ now: new Date('2026-10-20T12:00:00') });
  const inTurn = [
    { dose_time: '07:00:00', days_count: 2, start_date: '2026-10-12' },
    { dose_time: '07:00:00', days_count: 2, start_date: '2026-10-13', amount: 88 },
  ];
  expect(itemStateText('medication', { dose_q1: 75, dose_u1: 3, tracker_frequency: inTurn })).toBe(
    '7:00 AM · 75 mcg: Every 2 days\n88 mcg: Every 2 days, from 21 Oct',
  );
  jest.useRealTimers();
});

test('tells which reminder times pause, and until when', () => {
  jest.useFakeTimers({ now: new Date('2026-03-30T12:00:00') });
  const cycle = (dose_time: string, cycle_date: string, end_date?: string) => {
    const days = { cycle_active_days: 14, cycle_inactive_days: 7 };
    return { dose_time, ...days, cycle_date, start_date: cycle_date, end_date };
  };
  const state = (...times: object[]) =>
    itemStateText('medication', { dose_q1: 500, dose_u1: 1, tracker_frequency: times as [] });
  expect(state(cycle('08:00:00', '2026-03-15'), cycle('20:00:00', '2026-03-22'))).toBe(
    '500 mg · 14 days on, 7 days off, from 5 Apr, 8:00 AM · 14 days on, 7 days off, 8:00 PM',
  );
  // The last day is in the pause: there is no dose any more.
  expect(state(cycle('08:00:00', '2026-03-15', '2026-04-04'))).toContain('off, until 4 Apr');
  expect(state(cycle('08:00:00', '2026-03-15', '2026-04-18'))).toContain('off, 5 Apr – 18 Apr');
  jest.useRealTimers();
});

test('tells the day of a dose that is taken only once', () => {
  jest.useFakeTimers({ now: new Date('2026-01-20T12:00:00') });
  const on = (day: string, more = {}) => ({ dose_time: '13:00:00', start_date: day, end_date: day, ...more });
  const state = (...times: object[]) =>
    itemStateText('medication', { dose_q1: 500, dose_u1: 1, tracker_frequency: times as [] });
  expect(state(on('2026-01-28'))).toBe('500 mg · 28 Jan, 1:00 PM');
  // Sorted by day, without past ones.
  expect(state(on('2026-02-25'), on('2026-01-28'), on('2026-01-14'))).toBe(
    '500 mg · 28 Jan, 1:00 PM · 25 Feb, 1:00 PM',
  );
  expect(state(on('2026-01-28', { dose_q: 2 }), on('2026-02-25'))).toBe(
    '1:00 PM · 1000 mg: 28 Jan\n500 mg: 25 Feb',
  );
  jest.useRealTimers();
});

const capsules = [
  { ...daily('08:00:00'), dose_q: 3.5 },
  { ...daily('20:00:00'), dose_q: 4 },
];

test.each<[string, ItemRow, string, boolean]>([
  ['its last day has passed', { end_date: '2026-03-30' }, '10 mg · until 30 Mar', false],
  ['its last day is today', { end_date: '2026-10-20' }, '10 mg', true],
  [
    'all of its reminder times have ended',
    { tracker_frequency: taper.slice(0, 3) },
    '5 mg · until 18 Oct',
    false,
  ],
  [
    'one reminder time goes on, and takes 2.5 doses in ten days',
    { tracker_frequency: taper },
    '5 mg · 6 doses left · Every 2 days, from 21 Oct, 8:00 AM',
    false,
  ],
  [
    'a monthly injection, three in the box',
    { tracker_frequency: [monthly] },
    '10 mg · 3 doses left · Every 28 days, from 9 Nov, 8:00 AM',
    false,
  ],
  [
    'it has a single one-time reminder',
    { tracker_frequency: [{ dose_time: '08:00:00', start_date: '2026-10-12', end_date: '2026-10-12' }] },
    '10 mg',
    true,
  ],
  [
    'an injection every twelve weeks, none in the box',
    { total_doses: -1, tracker_frequency: [{ ...monthly, days_count: 84 }] },
    '10 mg · 0 doses left · Every 84 days, from 4 Jan, 8:00 AM',
    false,
  ],
  [
    'half a dose on Mondays, none in the box',
    { total_doses: 0, tracker_frequency: [{ ...onMondays('08:00:00'), dose_q: 0.5 }] },
    '5 mg · Mon, 8:00 AM',
    true,
  ],
  [
    'four tablets a week, three in the box',
    { tracker_frequency: [{ ...onMondays('08:00:00'), dose_q: 4 }] },
    '40 mg · Mon, 8:00 AM',
    true,
  ],
  [
    'capsules of 1 mg for 3.5 and 4 mg a day, 22 in the box',
    { dose_q1: 1, total_doses: 22, tracker_frequency: capsules },
    '8:00 AM · 3.5 mg\n8:00 PM · 4 mg',
    true,
  ],
  [
    'capsules of 1 mg for 3.5 and 4 mg a day, 75 in the box: enough for ten days after today',
    { dose_q1: 1, total_doses: 75, tracker_frequency: capsules },
    '75 doses left\n8:00 AM · 3.5 mg\n8:00 PM · 4 mg',
    false,
  ],
  [
    'six tablets a week, 24 in the box',
    {
      dose_q1: 1,
      dose_u1: 6,
      dose_form: 2,
      total_doses: 24,
      tracker_frequency: [{ ...onMondays('08:00:00'), dose_q: 6 }],
    },
    '6 tablets · 24 tablets left · Mon, 8:00 AM',
    false,
  ],
  [
    'it is taken as needed, with four in the box',
    { as_needed: 1, total_doses: 4 },
    '10 mg · Only when I need it · 4 doses left',
    false,
  ],
  [
    'it is taken as needed, and its reminders have ended',
    { as_needed: 1, tracker_frequency: taper.slice(0, 1) },
    '10 mg',
    true,
  ],
  [
    'it was taken as needed, and has a reminder now',
    { as_needed: 1, total_doses: 9, tracker_frequency: [daily('08:00:00')] },
    '10 mg · 8:00 AM',
    true,
  ],
])('describes a medication, and tells whether it needs a refill: %s', (_, item, line, isRefillDue) => {
  jest.useFakeTimers({ now: new Date('2026-10-20T12:00:00') });
  const pills: ItemRow = { dose_q1: 10, dose_u1: 1, total_doses: 3, refill_status: 1, ...item };
  expect([itemStateText('medication', pills), needsRefill(pills)]).toEqual([line, isRefillDue]);
  jest.useRealTimers();
});

test.each([
  ['medication', { dose_q1: '2', dose_u1: 6, instr: 2, total_doses: 1 }, '2 pills · With food · 1 dose left'],
  ['medication', { dose_q1: 0, dose_u1: 1, instr: 0, total_doses: 7.5 }, '7.5 doses left'],
  ['medication', { dose_q1: 5, dose_u1: 1, as_needed: 1 }, '5 mg · Only when I need it'],
  ['medication', { dose_q1: 5, dose_u1: 1 }, '5 mg'],
  [
    'medication',
    { dose_q1: 5, dose_u1: 99, instr: 5, instr_desc: 'With water \n slowly ' },
    '5 · With water, slowly',
  ],
  [
    'medication',
    { dose_q1: 800, dose_u1: 1, tracker_frequency: [daily('20:00:00'), daily('08:00:00')] },
    '800 mg · 8:00 AM and 8:00 PM',
  ],
  [
    'medication',
    { dose_q1: 10, dose_u1: 1, total_doses: 3, refill_status: 1, tracker_frequency: [onMondays('08:00:00')] },
    '10 mg · 3 doses left · Mon, 8:00 AM',
  ],
  ['symptom', { tracker_frequency: [daily('13:00:00')] }, 'Daily, 1:00 PM'],
  ['nutrition', { nutri_info: { calories: 250 }, notes: 'Without sugar' }, '250 kcal\nWithout sugar'],
  ['fluid', { dose_q1: 200, dose_u1: 'ml', calories: '0' }, '200 ml'],
  ['activity', { time_start: '08:00:00', time_end: '09:30:00' }, '1h\u00a030m'],
  ['activity', { time_start: '08:00:00', time_end: '07:30:00' }, ''],
  ['symptom', { info: '<p>In the morning</p>' }, 'In the morning'],
] as const)('describes a %s', (kind, item, lines) => {
  const texts = [itemStateText(kind, item as ItemRow), itemNotes(item as ItemRow)];
  expect(texts.filter(Boolean).join('\n')).toBe(lines);
});

import { createEmptyRequest, logFromRequest } from '../logs/logs';
import type { LogEntry } from '../records/records';
import type { TrackerKind } from '../catalogues/trackers';
import { createTakenIndex } from './takenIndex';

const day = '2024-05-22';
const time = `${day} 08:05:00`;
const earlier = '2024-05-21 22:00:00';

const log = (fields: object, at = time, id = 1): LogEntry => ({
  ...logFromRequest(createEmptyRequest({ stackId: 5, id, time: at })),
  ...(fields as LogEntry),
});
const indexOf = (...entries: LogEntry[]) =>
  createTakenIndex((asked) => entries.filter((entry) => entry.date_time.startsWith(asked)));

const answered = { reminder_id: 9, date_time: time };
const factor = (category_id: number) => ({ reminder_id: 9, factorsArray: [{ name: 'x', category_id }] });

// Entries that answer reminder 9 of the day, by kind, and entries that only look like it.
test.each<[kind: TrackerKind, name: string, takes: object[], misses: object[]]>([
  [
    'nutrition',
    '',
    [{ nutrition_data: [{ total_nutrients: 9, date_time: time }] }],
    [{ nutrition_data: [answered] }],
  ],
  ['activity', '', [{ exercise_data: [answered] }], [{ therapy_data: [answered] }]],
  ['therapy', '', [{ therapy_data: [answered] }], [{ exercise_data: [answered] }]],
  ['fluid', '', [{ fluids_data: [{ reminder_id: 9, start_time: time }] }], [{ fluids_data: [answered] }]],
  ['symptom', '', [{ symptoms: [{ reminder_id: 9, symptom_start: time }] }], [{ symptoms: [answered] }]],
  ['factor', '', [{ factorsArray: [{ name: 'x', reminder_id: 9 }] }], [{ factorsArray: [{ name: 'x' }] }]],
  [
    'diary',
    '',
    [
      { reminder_id: 9, msg: 'x' },
      { reminder_id: '9', picture_url: 'x' },
      { reminder_id: 9, diaryTitle: 'x' },
      factor(99),
    ],
    [{ reminder_id: 9 }, { msg: 'x' }, { reminder_id: 9, msg: 'x', diaryDate: earlier }, factor(13)],
  ],
  [
    'mood',
    '',
    [{ reminder_id: 9, mood: { value: 3, moodDate: time } }],
    [
      { reminder_id: 9, mood: { value: 0, moodDate: time } },
      { reminder_id: 9, mood: { value: 3, moodDate: earlier } },
    ],
  ],
  [
    'stool',
    '',
    [{ reminder_id: 9, stool_data: [{ start_time: earlier }] }],
    [{ reminder_id: 9, stool_data: [] }],
  ],
  ['weather', '', [{ reminder_id: 9, weather_data: [{}] }, factor(13), factor(14)], [factor(16)]],
  ['cycle', '', [{ reminder_id: 9, cycle_data: { notes: 'light' } }, factor(4)], [factor(13)]],
  [
    'sleep',
    '',
    // Delivered days later, the log still counts for its night.
    [
      { reminder_id: 9, sleep_data: { value: 400, end_time: earlier }, created_on: '2024-05-25 10:00:00' },
      factor(16),
    ],
    [{ reminder_id: 9, sleep_data: { value: 0 } }],
  ],
  [
    'measurement',
    'Waist',
    [{ custom_fields: [{ reminder_id: 9, start_time: time }] }],
    [{ custom_fields: [{ reminder_id: 9, start_time: earlier }] }, { reminder_id: 9, weight: 70 }],
  ],
  [
    'measurement',
    'backend_weight',
    [{ reminder_id: 9, weight: 70 }],
    [{ reminder_id: 9, pain: 3 }, { weight: 70 }],
  ],
  // "No pain" is an answer.
  [
    'measurement',
    'backend_pain',
    [
      { reminder_id: 9, pain: 3 },
      { reminder_id: 9, pain: 0 },
      // Among the other entries of a check-in.
      {
        weight: 70,
        custom_fields: [{ name: 'backend_pain', value: '0', reminder_id: 9, start_time: time }],
      },
    ],
    [{ reminder_id: 9, msg: 'x' }],
  ],
  [
    'measurement',
    'backend_bp',
    [{ reminder_id: 9, bp_top: 120, bp_bottom: 80 }],
    [{ reminder_id: 9, bp_top: 120 }],
  ],
  ['assessment', '', [{ custom_fields: [{ reminder_id: 9, start_time: time }] }], [{ reminder_id: 9 }]],
])('%s %s', (kind, name, takes, misses) => {
  for (const fields of takes) {
    const index = indexOf(log(fields));
    expect([fields, index.answerTo(kind, 9, day, name)?.logId]).toEqual([fields, 1]);
    expect(index.answerTo(kind, 9, '2024-05-20', name)).toBeUndefined();
  }
  for (const fields of misses)
    expect([fields, indexOf(log(fields)).answerTo(kind, 9, day, name)]).toEqual([fields, undefined]);
});

test('prefers the newer of two logs, and counts a diary page for its own day', () => {
  const run = (at: string, id: number) => log({ exercise_data: [{ reminder_id: 9, date_time: at }] }, at, id);
  expect(indexOf(run(`${day} 09:00:00`, 2), run(time, 1)).answerTo('activity', 9, day)).toEqual(
    expect.objectContaining({ time: `${day} 09:00:00`, logId: 2 }),
  );
  const page = log({ reminder_id: 9, msg: 'x', diaryDate: time }, '2024-05-25 10:00:00');
  expect(indexOf(page).answerTo('diary', 9, day)?.time).toBe(time);
  expect(indexOf(page).answerTo('diary', 9, '2024-05-25')).toBeUndefined();
});

test('counts an entry from past midnight for today after a flight to the west', () => {
  const tomorrow = '2024-05-23 00:40:00';
  const doses = [
    { date_time: tomorrow },
    { date_time: tomorrow, reminder_id: 9, reminder_time: '2024-05-23 08:00:00' },
  ];
  const entriesOn = (asked: string) =>
    asked === '2024-05-23'
      ? [log({ adherence: doses, mood: { value: 3, moodDate: tomorrow } }, tomorrow)]
      : [];
  const seenOn = (today: string) =>
    [day, '2024-05-23'].map((one) => {
      const index = createTakenIndex(entriesOn, today);
      return [
        index.unlinkedEntriesOn(one).length,
        index.dosesTakenOn(one).length,
        index.dosesForRemindersOf(one).length,
      ];
    });
  // A dose names its reminder.
  expect(seenOn(day)).toEqual([
    [1, 2, 0],
    [0, 0, 1],
  ]);
  expect(seenOn('2024-05-23')).toEqual([
    [0, 0, 0],
    [1, 2, 1],
  ]);
});

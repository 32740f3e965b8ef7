import dayjs from 'dayjs';
import type { Lesson } from '../records/catalogueRecords';
import type { CarePlanSummary } from '../records/records';
import { lessonStates, lessonTime, plansOfToday } from './lessons';
import { withoutAccount } from './persons';

const today = '2024-05-22';
const lessons = (...done: (string | null)[]): Lesson[] =>
  done.map((day, place) => ({
    id: place + 1,
    lesson_name: `Day ${place + 1}`,
    completed_date: day && `${day} 09:00:00`,
  }));

test.each([
  ['nothing is done', [null, null, null], ['today', 'locked', 'locked']],
  ['the last one was done today', [today, today, null, null], ['done', 'done', 'tomorrow', 'locked']],
  ['the last one was done yesterday', ['2024-05-20', '2024-05-21', null], ['done', 'done', 'today']],
  ['an earlier one was opened again', ['2024-05-21', null, today], ['done', 'today', 'done']],
  ['the first one was opened again', [null, today], ['today', 'done']],
  ['all are done', [today, today], ['done', 'done']],
  ['there are none', [], []],
])('when %s', (_, done, states) => {
  expect(lessonStates(lessons(...done), today)).toEqual(states);
});

test.each([
  ['2024-05-22 15:00', true, '2024-05-22 15:05'],
  ['2024-05-22 20:10', true, '2024-05-23 11:15'],
  ['2024-05-22 08:00', false, '2024-05-23 17:55'],
  ['2024-05-22 14:00', false, '2024-05-23 13:55'],
])('a lesson after %s (soon: %s) comes at %s', (now, isSoon, time) => {
  expect(lessonTime(dayjs(now), isSoon).format('YYYY-MM-DD HH:mm')).toBe(time);
});

test('Today has the lessons of each own plan whose reminders are on, and those of the current one, whoever it is for', () => {
  const plans = [
    { id: 1, name: 'Nights', parent_stack_id: 9 },
    { id: 2, name: 'Made by hand' },
    { id: 3, name: 'Leo', parent_stack_id: 9, dependent_id: 7 },
    { id: 4, name: 'Calm', parent_stack_id: 8 },
    { id: 5, name: 'Given up', parent_stack_id: 8, is_deleted: 1 },
    { id: 6, name: 'Paused', parent_stack_id: 8, send_reminders: 1 },
    // A baby has no Today of its own.
    { id: 7, name: 'Mia', parent_stack_id: 8, dependent_id: withoutAccount },
  ] as CarePlanSummary[];
  const ofToday = (currentId: number) => plansOfToday(plans, currentId).map(({ id }) => id);
  expect([ofToday(2), ofToday(3), ofToday(6)]).toEqual([
    [1, 4, 7],
    [1, 3, 4, 7],
    [1, 4, 6, 7],
  ]);
});

import dayjs from 'dayjs';
import type { Lesson } from '../records/catalogueRecords';
import type { CarePlanSummary } from '../records/records';
import { findLessonStates, findLessonReminderTime, findPlansWithLessonsToday } from './lessons';
import { noAccountId } from './persons';

const today = '2024-05-22';
const lessons = (...done: (string | null)[]): Lesson[] =>
  done.map((day, place) => ({
    id: place + 1,
    lesson_name: `Day ${place + 1}`,
    completed_date: day && `${day} 09:00:00`,
  }));

test.each([
  ['no lesson is done', [null, null, null], ['today', 'locked', 'locked']],
  ['the last lesson was done today', [today, today, null, null], ['done', 'done', 'tomorrow', 'locked']],
  ['the last lesson was done yesterday', ['2024-05-20', '2024-05-21', null], ['done', 'done', 'today']],
  ['an earlier lesson was marked as open again', ['2024-05-21', null, today], ['done', 'today', 'done']],
  ['the first lesson was marked as open again', [null, today], ['today', 'done']],
  ['all lessons are done', [today, today], ['done', 'done']],
  ['there are no lessons', [], []],
])('returns the state of each lesson if %s', (_, done, states) => {
  expect(findLessonStates(lessons(...done), today)).toEqual(states);
});

test.each([
  ['2024-05-22 15:00', true, '2024-05-22 15:05'],
  ['2024-05-22 20:10', true, '2024-05-23 11:15'],
  ['2024-05-22 08:00', false, '2024-05-23 17:55'],
  ['2024-05-22 14:00', false, '2024-05-23 13:55'],
])('reminds of a lesson after %s (soon: %s) at %s', (now, isSoon, time) => {
  expect(findLessonReminderTime(dayjs(now), isSoon).format('YYYY-MM-DD HH:mm')).toBe(time);
});

test('shows lessons on Today for the default plan and all others with reminders, except those for persons with an account', () => {
  const plans = [
    { id: 1, name: 'Nights', parent_stack_id: 9 },
    { id: 2, name: 'Made by hand' },
    { id: 3, name: 'Leo', parent_stack_id: 9, dependent_id: 7 },
    { id: 4, name: 'Calm', parent_stack_id: 8 },
    { id: 5, name: 'Given up', parent_stack_id: 8, is_deleted: 1 },
    { id: 6, name: 'Paused', parent_stack_id: 8, send_reminders: 1 },
    // A baby has no account.
    { id: 7, name: 'Mia', parent_stack_id: 8, dependent_id: noAccountId },
  ] as CarePlanSummary[];
  const ofToday = (currentId: number) => findPlansWithLessonsToday(plans, currentId).map(({ id }) => id);
  expect([ofToday(2), ofToday(3), ofToday(6)]).toEqual([
    [1, 4, 7],
    [1, 3, 4, 7],
    [1, 4, 6, 7],
  ]);
});

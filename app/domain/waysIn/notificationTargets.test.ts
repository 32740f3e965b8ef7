/*
 * Runs notification data through `findNotificationTarget` and compares the target, or null where
 * the notification only opens the app. The helpers build reminders and pack them as JSON text,
 * because the function parses them from the `data` string. Each row of the table is one
 * notification with its expected target.
 */
import { findNotificationTarget, type NotificationTarget } from './notificationTargets';

/**
 * 30 days ending on 2024-05-22 include both ends: 8 days from April 23 and 22 in May, hence the
 * range in the correlation row.
 */
const facts = { defaultPlanId: 4, caregivers: 2, chartDays: 30, today: '2024-05-22' };
const reminder = (fields: object) => ({
  reminder_type: 'plan_reminder',
  stack_id: 9,
  reminder_id: 5,
  reminder_id_index: 1,
  time: '2024-05-22 08:00:00',
  ...fields,
});
const food = reminder({ type: 3, isBuiltIn: false });
const diary = reminder({ type: 7, isBuiltIn: true });
/**
 * `isBuiltIn` is false as for the food, yet this reminder opens its tracker and not the list.
 */
const period = reminder({ type: 14, isBuiltIn: false, isCycle: true });
const schedule = (...reminders: object[]) => ({ type: 'schedule', data: JSON.stringify(reminders) });
/**
 * `stack_id` 9 of the reminder becomes `planId`.
 */
const opens = (tracker: string) => ({ tracker, planId: 9, reminder: { reminder_id: 5 } });

// A nudge passes an unknown screen name on as the route, even `toString`, whereas an unknown type
// gives null.
test.each<[string, Record<string, string>, object | null]>([
  ['a food', schedule(food), { route: 'NotificationHandler' }],
  ['a page of the journal', schedule(diary), opens('diary')],
  ['a food and a page of the journal', schedule(food, diary), { route: 'NotificationHandler' }],
  ['a period', schedule(period), opens('cycle')],
  ['a nudge to a screen', { type: 'nudge', screen: 'Check-In' }, { route: 'Check-In' }],
  ['a nudge to the plan', { type: 'nudge', screen: 'Addtreatment' }, { params: { plan_id: 4 } }],
  ['a nudge named like a method', { type: 'nudge', screen: 'toString' }, { route: 'toString' }],
  ['a lesson that is missing', { type: 'nudge', screen: 'lesson' }, null],
  [
    'a lesson',
    { type: 'nudge', screen: 'lesson', data: '{"parent_stack_id":3,"main_stack_id":8,"lesson_number":2}' },
    { route: 'LessonDetails', params: { plan_id: 8, parent_stack_id: 3, lesson_number: 2 } },
  ],
  ['a refill', { type: 'refill', data: '[]' }, { route: 'RefillHandler' }],
  [
    'a correlation that names no chart',
    { type: 'correlation', data: '[{}]' },
    { route: 'Trends', params: { selectedType: 'adherence', from: '2024-04-23', to: '2024-05-22' } },
  ],
  ['the care team', { subtype: 'caregiver/force_sync' }, { act: 'syncForCareTeam' }],
  ['an unknown one', { type: 'constructor' }, null],
])('finds the target of a notification: %s', (_, data, target) => {
  const found = findNotificationTarget(data, facts) as NotificationTarget | null;
  if (target) expect(found).toMatchObject(target);
  else expect(found).toBeNull();
});

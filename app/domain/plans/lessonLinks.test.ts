import { buildConstants } from '@/config/buildConstants';
import { findLessonLink } from './lessonLinks';

const link = (path: string) =>
  findLessonLink(buildConstants.BASE_API_URL + path, { planId: 7, currentPlan: 4 });

test.each([
  ['goals', { route: 'MyGoals' }],
  ['sleep-tracker', { tracker: 'sleep' }],
  ['care-plan', { route: 'CarePlanView', params: { plan_id: 7 } }],
  ['charts', { route: 'Reports', params: { plan_id: 4, isChart: true } }],
  ['assessments/12', { route: 'Questionnaire', params: { id: 12, isNormal: true } }],
  ['assessments', { route: 'Questionnaire', params: { isNormal: true } }],
  ['goals/', undefined],
  ['toString', undefined],
])('finds the target of a lesson’s link to %s', (path, target) => expect(link(path)).toEqual(target));

test('leaves links to other sites to the phone', () => {
  expect(findLessonLink('https://example.org/goals', { planId: 7, currentPlan: 4 })).toBeUndefined();
});

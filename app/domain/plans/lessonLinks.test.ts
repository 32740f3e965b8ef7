import { buildConstants } from '@/config/buildConstants';
import { lessonLink } from './lessonLinks';

const link = (path: string) => lessonLink(buildConstants.BASE_API_URL + path, { planId: 7, currentPlan: 4 });

test.each([
  ['goals', { route: 'MyGoals' }],
  ['sleep-tracker', { tracker: 'sleep' }],
  ['care-plan', { route: 'CarePlanView', params: { plan_id: 7 } }],
  ['charts', { route: 'Reports', params: { plan_id: 4, isChart: true } }],
  ['assessments/12', { route: 'Questionnaire', params: { id: 12, isNormal: true } }],
  ['assessments', { route: 'Questionnaire', params: { isNormal: true } }],
  ['goals/', undefined],
  ['toString', undefined],
])('a lesson’s link to %s', (path, target) => expect(link(path)).toEqual(target));

test('other sites are the phone’s to open', () => {
  expect(lessonLink('https://example.org/goals', { planId: 7, currentPlan: 4 })).toBeUndefined();
});

import type { Navigation } from './navigation';

test('lets the compiler check screen names and parameters', () => {
  const navigate: Navigation['navigate'] = jest.fn();
  navigate('CarePlanView', { plan_id: 7 });
  // @ts-expect-error: there is no such screen.
  navigate('CarePlanVeiw', { plan_id: 7 });
  // @ts-expect-error: it has no such parameter.
  navigate('CarePlanView', { plan_id: 7, plan_nmae: 'Sleep' });
  // @ts-expect-error: it needs to know which plan.
  navigate('CarePlanView', { plan_name: 'Sleep' });
  // @ts-expect-error: the same, with nothing said at all.
  navigate('CarePlanView');
  expect(navigate).toHaveBeenCalledTimes(5);
});

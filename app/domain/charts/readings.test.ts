import { logKindOf } from '../logKinds';
import { emptyLog, logFromRequest } from '../logs/logs';
import { chartKind } from './chartKinds';
import { readingsIn } from './readings';

const units = { isCelsius: true, weight: 'kg' } as const;
const midnight = '2026-12-21 00:00:00';

test('what a watch has counted all day was not done at midnight, unlike what somebody has noted then', () => {
  const { add, empty } = logKindOf('activity');
  const told = (more: object) => {
    const log = logFromRequest(emptyLog({ stackId: 1, id: 1_900_000_000, time: midnight }));
    const walked = add(log, { ...empty(midnight), exercise: 'Walking', quantity: 7000, ...more });
    const [often, timed] = [17, 19].map((id) => readingsIn(walked, chartKind(id), units).length);
    return { often, timed };
  };
  expect(told({ source_total: 7000, logged_as: '7000' })).toEqual({ often: 1, timed: 0 });
  expect(told({})).toEqual({ often: 1, timed: 1 });
});

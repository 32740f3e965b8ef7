import { apiEndpoints } from '@/config/apiEndpoints';
import type { ItemRow } from '../planItems/itemForms';
import { changeRecord, type CachedRecords } from './cachedRecords';
import { planPageKey } from './storedRecords';

const { GET_PLAN_LIST_STACK: plans, GET_GOALS: goals } = apiEndpoints;

test('lets the compiler find misspelled fields of records', () => {
  const stored = new Map<string, any>([
    [plans, [{ id: 7, name: 'Sleep' }]],
    [planPageKey(7), { trackers: [{ id: 1, med_name: 'Melatonin' }] }],
  ]);
  const records: Pick<CachedRecords, 'get' | 'set'> = {
    get: (key: string) => stored.get(key),
    set: (key, value) => void stored.set(key, value),
  };
  expect(records.get(plans)?.[0].name).toBe('Sleep');
  expect(records.get(planPageKey(7))?.trackers?.[0].med_name).toBe('Melatonin');
  // @ts-expect-error: a plan has no such field.
  expect(records.get(plans)?.[0].nmae).toBeUndefined();
  // @ts-expect-error: nor has a medication on the plan's own page.
  expect(records.get(planPageKey(7))?.trackers?.[0].med_nmae).toBeUndefined();

  // @ts-expect-error: nor has an appointment.
  expect(records.get(apiEndpoints.GET_ALL_APPOINTMENTS)?.[0].titel).toBeUndefined();
  // @ts-expect-error: nor does a plan's item of whatever kind.
  expect(({} as ItemRow).type_nmae).toBeUndefined();

  // @ts-expect-error: goals are no list.
  records.set(goals, []);
  // @ts-expect-error: a plan needs its name.
  records.set(plans, [{ id: 7 }]);
  // @ts-expect-error: a change has to leave a list of plans.
  changeRecord(records as CachedRecords, plans, (list) => list.length);
  expect(records.get(plans)).toBe(1);
});

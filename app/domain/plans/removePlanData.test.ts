/*
 * Checks that removing plan 5 takes its rows out of the cached records and leaves those of plan 6.
 * A table holds each record's state before and after. The test fills a map with the first states,
 * runs the removal once and compares each key with the second. Log entries live outside the map
 * and are filtered through their own `removePlan`.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import type { CachedRecords } from '../records/cachedRecords';
import type { LogEntry } from '../records/records';
import { planPageKey } from '../records/storedRecords';
import { removePlanData } from './removePlanData';

const ofPlan = { stack_id: 5 };
const ofOtherPlan = { stack_id: 6 };

// Each record before and after the deletion of plan 5.
const records: Record<string, [unknown, unknown]> = {
  [apiEndpoints.GET_CORRELATION]: [
    [
      { date_time: 'a', data: [{ firstStackId: 6, secondStackId: 5 }] },
      {
        date_time: 'b',
        data: [
          { firstStackId: 5, secondStackId: 5 },
          { firstStackId: 6, secondStackId: 6 },
        ],
      },
    ],
    [{ date_time: 'b', data: [{ firstStackId: 6, secondStackId: 6 }] }],
  ],
  [apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT]: [[ofPlan, { stack_id: '5' }, ofOtherPlan], [ofOtherPlan]],
  [apiEndpoints.CYCLE_SETTINGS]: [[ofPlan, ofOtherPlan], [ofOtherPlan]],
  [apiEndpoints.GET_GOALS]: [
    {
      goals: { weight: 70 },
      custom_var: [
        [ofPlan, ofPlan],
        [ofOtherPlan, ofPlan],
      ],
    },
    { goals: { weight: 70 }, custom_var: [[ofOtherPlan]] },
  ],
  [apiEndpoints.GET_PLAN_LIST_STACK]: [[{ id: 5 }, { id: 6 }], [{ id: 6 }]],
  [apiEndpoints.GET_CREATE_LOG_ENDPOINT]: [{ note: 'without plans' }, { note: 'without plans' }],
  [apiEndpoints.GET_ALL_REMINDERS_ENDPOINT]: [
    {
      plan_reminders: [ofPlan, ofOtherPlan],
      supp_reminders: [ofPlan],
      stack_reminders: [ofPlan, ofOtherPlan],
    },
    { plan_reminders: [ofOtherPlan], supp_reminders: [], stack_reminders: [ofOtherPlan] },
  ],
  [planPageKey(5)]: [{ activity: [] }, undefined],
};

test('removes all data of a plan, and nothing else', () => {
  const cache = new Map(Object.entries(records).map(([key, [before]]) => [key, before]));
  let logs = [
    { log_id: 1, ...ofOtherPlan },
    { log_id: 2, ...ofPlan },
    { log_id: 3, ...ofOtherPlan },
  ] as LogEntry[];
  // A record set to `undefined` keeps its key in the map. `removePlan` compares ids with `===`, so
  // the id passed below must be a number, like those in `logs`.
  const cached = {
    get: (key: string) => cache.get(key),
    set: (key: string, value: unknown) => cache.set(key, value),
    keys: () => [],
    logs: { removePlan: (id: number) => (logs = logs.filter(({ stack_id }) => stack_id !== id)) },
  } as unknown as CachedRecords;
  removePlanData(cached, 5);
  // The key is on both sides so that a failure names the record.
  for (const [key, [, after]] of Object.entries(records)) expect([key, cache.get(key)]).toEqual([key, after]);
  // In the table, only the page of plan 5 ends as `undefined`, hence the minus one. The count also
  // fails if the removal leaves a value under a key outside the table, such as an empty object for
  // a record that wasn't cached.
  const remaining = [...cache.values()].filter((value) => value !== undefined);
  expect(remaining).toHaveLength(Object.keys(records).length - 1);
  expect(logs.map(({ log_id }) => log_id)).toEqual([1, 3]);
});

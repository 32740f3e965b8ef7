/*
 * Removes plan 5 from a table of cached records, each given with its value before and after, and
 * compares them one by one. The cache is a Map and the logs are an array, so the effects can be
 * read directly once `removeBelongings` returns.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import type { CachedRecords } from '../records/cachedRecords';
import type { LogEntry } from '../records/records';
import { planPageKey } from '../records/storedRecords';
import { removeBelongings } from './planBelongings';

const mine = { stack_id: 5 };
const other = { stack_id: 6 };

// [before, after] the deletion of plan 5.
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
  [apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT]: [[mine, { stack_id: '5' }, other], [other]],
  [apiEndpoints.GET_GOALS]: [
    {
      goals: { weight: 70 },
      custom_var: [
        [mine, mine],
        [other, mine],
      ],
    },
    { goals: { weight: 70 }, custom_var: [[other]] },
  ],
  [apiEndpoints.GET_PLAN_LIST_STACK]: [[{ id: 5 }, { id: 6 }], [{ id: 6 }]],
  [apiEndpoints.GET_CREATE_LOG_ENDPOINT]: [{ note: 'without plans' }, { note: 'without plans' }],
  [apiEndpoints.GET_ALL_REMINDERS_ENDPOINT]: [
    { plan_reminders: [mine, other], supp_reminders: [mine], stack_reminders: [mine, other] },
    { plan_reminders: [other], supp_reminders: [], stack_reminders: [other] },
  ],
  [planPageKey(5)]: [{ activity: [] }, undefined],
};

test('everything of a plan goes, and nothing else', () => {
  const known = new Map(Object.entries(records).map(([key, [before]]) => [key, before]));
  let logs = [
    { log_id: 1, ...other },
    { log_id: 2, ...mine },
    { log_id: 3, ...other },
  ] as LogEntry[];
  const cached = {
    get: (key: string) => known.get(key),
    set: (key: string, value: unknown) => known.set(key, value),
    keys: () => [],
    logs: { removePlan: (id: number) => (logs = logs.filter(({ stack_id }) => stack_id !== id)) },
  } as unknown as CachedRecords;
  removeBelongings(cached, 5);
  // The key is compared along with the value so that a failure names the record.
  for (const [key, [, after]] of Object.entries(records)) expect([key, known.get(key)]).toEqual([key, after]);
  // The keys of the plan's page, suggestions and lessons are set to undefined rather than deleted.
  // They stay in the Map, and have to be left out by value.
  const left = [...known.values()].filter((value) => value !== undefined);
  // Of the seven records only the page of plan 5 is gone, which leaves six. The number would be
  // higher if the removal created a record that wasn't cached, such as the conditions or the cycle
  // settings; the loop above can't notice that, as it only visits keys of the table.
  expect(left).toHaveLength(Object.keys(records).length - 1);
  expect(logs.map(({ log_id }) => log_id)).toEqual([1, 3]);
});

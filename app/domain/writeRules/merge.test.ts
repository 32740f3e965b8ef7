/*
 * Checks how an answer of the service changes records that are already cached. The table takes one
 * key at a time: it caches a value, merges an answer and compares the result. The two tests after
 * it combine a plan's page with the plans for logging, because an empty list on the page alone
 * doesn't tell that something was deleted. All cases go through `merged`, which starts with a new
 * journal in memory, so they share no state.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { createMemoryStorage } from '@/platform/memoryStorage';
import { Journal } from '@/services/journal/Journal';
import { mergeAnswer } from './merge';

/**
 * The number must equal the id in `plan`, as the merge finds a page by the id of its plan.
 */
const info = `${apiEndpoints.GET_STACK_ALL_INFO}1000001`;
/**
 * The empty lists matter: an empty one removes the page's cached rows of that kind, whereas a
 * missing one would leave them alone.
 */
const plan = (activities: object[]) => ({
  id: 1000001,
  trackers: [],
  therapies: [],
  nutritions: [],
  fluids: [],
  activities,
});

/** The cached value of a key after an answer came over it. */
async function merged(cached: object, answer: any, key: string): Promise<any> {
  const journal = new Journal(createMemoryStorage());
  await journal.load();
  await journal.change('server', (tx) => {
    for (const [path, value] of Object.entries(cached)) tx.set(path, value);
  });
  // The merge must come second, or the cached values would overwrite the answer. No writes are
  // passed as sent, so no arriving log would be taken for one of this phone's own.
  await journal.change('server', (tx) => mergeAnswer(tx, answer, []));
  return journal.get(key);
}

const key = {
  labs: apiEndpoints.GET_ALL_LABS,
  prompts: apiEndpoints.GET_ALL_PROMPTS,
  categories: apiEndpoints.GET_CATEGORY_ENDPOINT,
  conditions: apiEndpoints.GET_USER_MED_CONDITIONS,
  reminders: apiEndpoints.GET_ALL_REMINDERS_ENDPOINT,
  goals: apiEndpoints.GET_GOALS,
  plans: apiEndpoints.GET_PLAN_LIST_STACK,
  correlations: apiEndpoints.GET_CORRELATION,
  careTeam: apiEndpoints.GET_CAREGIVERS_ENDPOINT,
};

// Columns: name, key, cached value, answer, expected value. The categories depend on the phone's
// range, above 10,000 and below 1,000,000. Cached 20311 and fresh 1000007 are compared by title,
// since only the cached id is in the range. 20311 and 30777 are both in it, so they stay two rows
// in spite of the equal title.
test.each<[string, string, unknown, unknown, unknown]>([
  [
    'a changed row replaces its own, a new one goes first',
    key.labs,
    [{ id: 1, a: 1 }, { id: 2 }],
    [{ id: 1, a: 2 }, { id: 3 }],
    [{ id: 3 }, { id: 1, a: 2 }, { id: 2 }],
  ],
  [
    'an empty cache takes the list as it is',
    key.labs,
    undefined,
    [{ id: 1 }, { id: 2 }],
    [{ id: 1 }, { id: 2 }],
  ],
  [
    'who was removed from the care team is gone',
    key.careTeam,
    { caregivers: [{ id: 1 }], dependents: [{ id: 2 }, { id: 3 }] },
    { caregivers: [], dependents: [{ id: 3 }] },
    { caregivers: [], dependents: [{ id: 3 }] },
  ],
  ['an answer without prompts leaves them', key.prompts, [{ id: 1 }], undefined, [{ id: 1 }]],
  [
    'a category renamed elsewhere makes no twin',
    key.categories,
    [{ id: 1000007, title: 'Food' }],
    [{ id: 1000007, title: 'Meals' }],
    [{ id: 1000007, title: 'Meals' }],
  ],
  [
    'an own category takes the id that the service gave it',
    key.categories,
    [{ id: 20311, title: 'Food' }],
    [{ id: 1000007, title: 'Food' }],
    [{ id: 1000007, title: 'Food' }],
  ],
  [
    'the name of a removed category is free for a new one',
    key.categories,
    [
      { id: 20311, title: 'Food', isDeleted: 1 },
      { id: 20312, title: 'Trips' },
    ],
    [
      { id: 30777, title: 'Food' },
      { id: 20311, title: 'Food', isDeleted: 1 },
    ],
    [
      { id: 30777, title: 'Food' },
      { id: 20311, title: 'Food', isDeleted: 1 },
      { id: 20312, title: 'Trips' },
    ],
  ],
  [
    'two plans may share a condition',
    key.conditions,
    [{ id: 5, users_med_conditions_id: 1000001 }],
    [{ id: 5, users_med_conditions_id: 1000002 }],
    [
      { id: 5, users_med_conditions_id: 1000002 },
      { id: 5, users_med_conditions_id: 1000001 },
    ],
  ],
  [
    'a list of reminders that the answer lacks stays',
    key.reminders,
    { plan_reminders: [1], stack_reminders: [2], supp_reminders: [3] },
    { plan_reminders: [] },
    { plan_reminders: [], stack_reminders: [2], supp_reminders: [3] },
  ],
  [
    'goals change one by one',
    key.goals,
    { goals: { a: 1, b: 2 }, custom_var: [1] },
    { goals: { b: 3 }, custom_var: [] },
    { goals: { a: 1, b: 3 }, custom_var: [1] },
  ],
  [
    'a deleted plan leaves the list',
    key.plans,
    [{ id: 1 }, { id: 2 }],
    [{ id: 1, is_deleted: 1 }],
    [{ id: 2 }],
  ],
  [
    'days without correlations change nothing',
    key.correlations,
    [{ date_time: 'a', data: [1] }],
    [{ date_time: 'a', data: [] }],
    [{ date_time: 'a', data: [1] }],
  ],
])('%s', async (_name, path, cached, answer, expected) => {
  // Undefined in the table means that the key is absent, not that it is present without a value.
  const value = await merged(
    cached === undefined ? {} : { [path]: cached },
    answer === undefined ? {} : { [path]: answer },
    path,
  );
  // The order of rows counts, which is how the table checks that new ones go first.
  expect(value).toEqual(expected);
});

test('clears nothing on an empty list, but removes items that were deleted on another phone', async () => {
  const cached = { [info]: { activity: [{ id: 1000005 }, { id: 1000006 }], trackers: [] } };
  const page = { [info]: { activity: [], is_owner: true, total_reminders: 2 } };
  // Without `stacks` there is no plan to compare the items with, so both stay.
  expect(
    (await merged(cached, { ...page, [apiEndpoints.GET_CREATE_LOG_ENDPOINT]: {} }, info)).activity,
  ).toHaveLength(2);
  // The plan lists only 1000006, so 1000005 is dropped, although the page's own list is empty both
  // times.
  const whole = { [apiEndpoints.GET_CREATE_LOG_ENDPOINT]: { stacks: [plan([{ id: 1000006 }])] } };
  expect((await merged(cached, { ...page, ...whole }, info)).activity).toEqual([{ id: 1000006 }]);
});

test('removes the interactions of a medication that another phone has deleted or replaced', async () => {
  // `map` passes the index as `id`: Ramipril gets 0 and Ibuprofen 1.
  const [ramipril, ibuprofen] = ['Ramipril', 'Ibuprofen'].map((ele_name, id) => ({ id, ele_name }));
  const all_interactions = [{ name1: 'Ramipril', name2: 'Ibuprofen' }];
  const cached = { [info]: { trackers: [ramipril, ibuprofen], all_interactions } };
  const mergeMedications = (trackers: object[]) => {
    const stacks = [{ ...plan([]), trackers }];
    // The empty `all_interactions` doesn't clear the cached one, because empty page lists are
    // skipped. What disappears below does so because a medication's name is no longer in the plan.
    const page = { trackers, all_interactions: [], is_owner: true };
    return merged(cached, { [info]: page, [apiEndpoints.GET_CREATE_LOG_ENDPOINT]: { stacks } }, info);
  };
  expect((await mergeMedications([ramipril, ibuprofen])).all_interactions).toEqual(all_interactions);
  // Both are gone, one is gone, or the second has another name under the same id. The last case
  // works because medications are compared by name: id 1 is still there, but Ibuprofen isn't.
  for (const left of [[], [ramipril], [ramipril, { ...ibuprofen, ele_name: 'Paracetamol' }]])
    expect((await mergeMedications(left)).all_interactions).toEqual([]);
});

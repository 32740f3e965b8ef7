/*
 * Tests how `ConditionDraft` checks and saves a condition, and for which plans it then asks for
 * suggestions. Each test fills the journal with plans and conditions through `show`, changes a
 * draft, saves it, and reads the stored rows back. The request for suggestions is mocked, so its
 * calls can be compared.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import type { Condition } from '@/domain/records/healthRecords/condition';
import germanLists from '@/i18n/gr/lists';
import { addListTexts } from '@/i18n/lists/listTexts';
import { journal } from '@/services/data';
import { suggestItems } from '@/services/createPlan';
import { ConditionDraft } from './ConditionDraft';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));
jest.mock('@/services/createPlan', () => ({ suggestItems: jest.fn(async () => ({})) }));

const key = apiEndpoints.GET_USER_MED_CONDITIONS;
const migraine = 86;
const plans = [
  { id: 1, name: 'Head', type: 9 },
  { id: 2, name: 'Sleep', type: 5 },
];
/**
 * A saved condition has two ids: 7 is its own and opens the draft, 86 is the one from the
 * catalogue.
 */
const known = { users_med_conditions_id: 7, id: migraine, med_condition: migraine, name: 'Migraine' };
const conditions = () => journal.get(key) as Condition[];
/**
 * Replaces the plans and the conditions in one change, so that drafts made afterwards find both.
 */
const show = (rows: object[], ofPlans: object[] = plans) =>
  journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, ofPlans as never);
    tx.set(key, rows as never);
  });

// Calls of the mock and rows of an earlier test would change the results, so both are cleared
// before the empty state is set.
beforeEach(async () => {
  jest.clearAllMocks();
  await journal.load();
  await journal.clear();
  await show([]);
  addListTexts('gr', germanLists);
});

test.each<[string, (draft: ConditionDraft) => void, Partial<Condition>]>([
  ['chosen', (draft) => draft.setName('Migraine', true), { name: 'Migraine', med_condition: migraine }],
  ['typed as the German list has it', (draft) => draft.setName('migräne '), { med_condition: migraine }],
  [
    'chosen, then changed',
    (draft) => {
      // The second call has to undo the first: the text isn't in the catalogue, so the id of the
      // listed condition must go.
      draft.setName('Migraine', true);
      draft.setName('Headache of mine');
    },
    { name: 'Headache of mine', med_condition: '' },
  ],
])(
  'saves the condition’s id with its name, and asks for suggestions by it, if the name was %s',
  async (_, name, saved) => {
    // The plan's id is given as text and has to be stored as the number 2.
    const draft = new ConditionDraft({ plan_id: '2' });
    name(draft);
    expect(await draft.save()).toBe(true);
    expect(conditions()).toMatchObject([{ stack_id: 2, ...saved }]);
    // Symptoms can refer to the condition at once, and a typed one doesn't get the id of a listed one.
    expect(conditions()[0].id).toBe(saved.med_condition || conditions()[0].users_med_conditions_id);
    // A typed condition has an empty `med_condition`, so the request must go without condition
    // ids. The purpose 5 is the type of plan 2.
    const conditionIds = saved.med_condition ? [migraine] : undefined;
    expect(suggestItems).toHaveBeenCalledWith(2, { purpose: 5, conditionIds });
  },
);

// The values are the case's name, the text, whether it was chosen, the plans, the stored
// conditions and the expected problems.
test.each<[string, string, boolean, object[], object[], object]>([
  ['the name is missing', ' ', false, plans, [], { name: 'Choose a condition, or type its name.' }],
  [
    'the name is only the beginning of a listed one',
    'migra',
    false,
    plans,
    [],
    { name: 'Choose a name from the list, or add “migra”.' },
  ],
  [
    'the name is only in the description of a listed one',
    'Pregnant',
    false,
    plans,
    [],
    { name: 'Choose a name from the list, or add “Pregnant”.' },
  ],
  [
    'the condition exists already',
    'migräne',
    true,
    plans,
    [{ ...known, stack_id: 1 }],
    { name: 'Migraine already exists.' },
  ],
  ['there is no care plan yet', 'Migraine', true, [], [], { stack_id: 'Choose a care plan' }],
])('does not save the condition, and says why: %s', async (_, name, isChosen, ofPlans, rows, problems) => {
  await show(rows, ofPlans);
  const draft = new ConditionDraft({});
  draft.setName(name, isChosen);
  // Compares all problems at once, so a second one in another field would fail the test.
  expect([await draft.save(), draft.problems]).toEqual([false, problems]);
  expect(conditions()).toHaveLength(rows.length);
});

test('asks for a plan if the condition’s was deleted, and updates the suggestions of both plans when it moves', async () => {
  // No plan has the id "none", so the condition counts as one without a plan.
  await show([{ ...known, stack_id: 'none' }]);
  const draft = new ConditionDraft({ id: 7 });
  draft.change({ info: 'Since school' });
  expect([await draft.save(), draft.problems]).toEqual([false, { stack_id: 'Choose a care plan' }]);
  draft.setPlan(1);
  expect(await draft.save()).toBe(true);
  expect(conditions()).toMatchObject([{ stack_id: 1, info: 'Since school', name: 'Migraine' }]);

  const moved = new ConditionDraft({ id: 7 });
  moved.setPlan(2);
  await moved.save();
  // The refused save asks for nothing. The first successful one asks for plan 1 alone, as "none"
  // is no existing plan. The move from 1 to 2 asks for both.
  expect(jest.mocked(suggestItems).mock.calls.map(([plan]) => plan)).toEqual([1, 1, 2]);
});

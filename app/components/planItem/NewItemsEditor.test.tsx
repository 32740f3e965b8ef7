import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { observer } from 'mobx-react';
import { NumberField } from '../fields/NumberField';
import { apiEndpoints } from '@/config/apiEndpoints';
import { listedItems, recordName } from '@/domain/planItems/listedItems';
import { suggestionsKey } from '@/domain/records/storedRecords';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { ItemDraft } from './ItemDraft';
import { ItemFields } from './ItemFields';
import { NewItems } from './NewItems';
import { NewItemsEditor } from './NewItemsEditor';

const mockBack = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ goBack: mockBack, canGoBack: () => true, getState: () => ({ routeNames: [] }) }),
  usePreventRemove: () => undefined,
}));
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const planId = 1_000_001;
const catalogue = [
  { id: 1, name: 'Iron', icon_unicode: '1f9f2', unit: 'mg/dl', tradenames: 'Sideremia' },
  { id: 2, name: 'Weight of the bag', unit: 'kg' },
  { id: 3, name: 'Ferritin of last week' },
];

const Goal = observer(({ draft }: { draft: ItemDraft }) => (
  <NumberField
    label={`Goal for ${draft.name}`}
    value={String(draft.item.goal_value ?? '')}
    onChange={(goal_value) => draft.change({ goal_value })}
  />
));

function Page() {
  return (
    <NewItemsEditor
      items={items}
      title="Add measurements"
      names={{
        catalogue,
        source: 'Measurement',
        placeholder: 'Add a measurement',
        fieldsOf: ({ name, unit }) => (name === 'Pain' ? null : { unit: unit ?? '' }),
      }}
    >
      {(draft) => (
        <ItemFields draft={draft} countedAs="measurement">
          <Goal draft={draft} />
        </ItemFields>
      )}
    </NewItemsEditor>
  );
}

let items: NewItems;
const type = (label: string, value: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value } });
const name = (value: string) => fireEvent.change(screen.getByRole('combobox'), { target: { value } });
const save = () =>
  act(async () => {
    fireEvent.click(screen.getByRole('button', { name: 'Save' }));
    // The page waits until the fields of a new item are drawn.
    await new Promise((drawn) => setTimeout(drawn, 20));
  });
const planned = () => listedItems(records, 'measurement', planId);

beforeEach(async () => {
  await journal.load();
  await journal.clear();
  const custom_fields = [{ id: 7, stack_id: planId, name: 'Ferritin', item_pos: 0 }];
  await journal.change('server', (all) => {
    all.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Gut' }]);
    all.set(suggestionsKey(planId), { measurements: [{ name: 'Sleepiness', icon_unicode: '1f634' }] });
    all.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [{ id: planId, name: 'Gut', custom_fields }] });
  });
  mockBack.mockClear();
  items = new NewItems('measurement', { plan_id: String(planId) });
  render(<Page />);
});

test('a new person’s first measurement is the step that they have reached', async () => {
  GlobalStore.updateTutorial(true);
  name('Left knee');
  await save();
  expect(GlobalStore.lastWizard).toBe('9-treatment-measurement-added');
  GlobalStore.updateTutorial(false);
});

test('several items with fields of their own are saved at once, also the name that still stands in the field', async () => {
  name('iron');
  fireEvent.keyDown(screen.getByRole('combobox'), { key: 'Enter' });
  type('Goal for Iron', '12,5');
  // What is added is not offered again, and nobody adds it once more by another of its names.
  name('sideremia');
  fireEvent.click(screen.getByRole('option', { name: 'Add “sideremia”' }));
  expect(screen.getByRole('alert').textContent).toBe('You already have Iron in your plan.');
  name('i');
  const options = screen.getAllByRole('option').map((option) => option.getAttribute('aria-label'));
  expect(options).toEqual(['Weight of the bag, kg', 'Ferritin of last week', 'Add “i”']);
  name('');
  fireEvent.click(screen.getByRole('button', { name: /Sleepiness/ }));
  name('Left knee');
  await save();

  await waitFor(() => expect(mockBack).toHaveBeenCalledTimes(1));
  expect(planned().map(({ name: text, unit, goal_value }) => [text, unit, goal_value])).toEqual([
    ['Left knee', '', 0],
    ['Sleepiness', '', 0],
    ['Iron', 'mg/dl', '12.5'],
    ['Ferritin', undefined, undefined],
  ]);
  expect(planned()[2].icon_unicode).toBe('1f9f2');
  expect(journal.queue.length).toBe(1);
});

test('whoever sees a listed measurement and adds another of its names means their own words', async () => {
  name('sideremia');
  expect(screen.getByRole('option', { name: 'Iron, Sideremia, mg/dl' })).toBeTruthy();
  fireEvent.click(screen.getByRole('option', { name: 'Add “sideremia”' }));
  await save();
  await waitFor(() => expect(mockBack).toHaveBeenCalled());
  expect(planned().map(recordName)).toEqual(['sideremia', 'Ferritin']);
});

test('what has to be mended keeps all from being saved, and nothing typed gets lost', async () => {
  // Others that are listed hold the name of one that the plan has: it is meant all the same.
  const enter = () => fireEvent.keyDown(screen.getByRole('combobox'), { key: 'Enter' });
  for (const finish of [enter, save]) {
    name('FERRITIN ');
    expect(screen.queryByRole('alert')).toBeNull();
    await finish();
    expect(screen.getByRole('alert').textContent).toBe('You already have Ferritin in your plan.');
  }
  // It may be that of the list.
  name('weight');
  await save();
  expect(screen.getByRole('alert').textContent).toBe('Choose a name from the list, or add “weight”.');

  name('Iron');
  fireEvent.keyDown(screen.getByRole('combobox'), { key: 'Enter' });
  type('Goal for Iron', '12x');
  // Another item folds the one before only when nothing in it has to be mended.
  name('Left knee');
  fireEvent.keyDown(screen.getByRole('combobox'), { key: 'Enter' });
  await save();
  expect(mockBack).not.toHaveBeenCalled();
  expect((screen.getByLabelText('Goal for Iron') as HTMLInputElement).value).toBe('12x');

  type('Goal for Iron', '12');
  // A refused name keeps nothing else from being saved.
  name('ferritin');
  await save();
  await waitFor(() => expect(mockBack).toHaveBeenCalled());
  expect(planned().map(recordName)).toEqual(['Left knee', 'Iron', 'Ferritin']);
});

test.each<[string, answer: () => void, times: object[]]>([
  [
    'and has it',
    () => fireEvent.click(screen.getByRole('button', { name: 'Done' })),
    [{ plan_time: '20:00:00' }],
  ],
  ['once', () => fireEvent.keyUp(screen.getByRole('dialog'), { key: 'Escape' }), []],
])(
  'whoever came for a reminder is asked for its time before anything is saved, %s',
  async (_, answer, times) => {
    cleanup();
    items = new NewItems('measurement', { plan_id: planId, forReminder: true });
    render(<Page />);
    name('Left knee');
    await save();
    expect(mockBack).not.toHaveBeenCalled();
    await screen.findByRole('dialog');
    answer();
    await save();
    await waitFor(() => expect(mockBack).toHaveBeenCalled());
    expect(planned()[0]).toMatchObject({ name: 'Left knee', weekly_plan_time: times });
  },
);

test('one that moves to a plan that has its like stays, and says why', async () => {
  cleanup();
  const headache = (id: number, stack_id: number) => ({
    id,
    symp_id: id,
    users_med_symptoms_id: id,
    stack_id,
    name: 'Headache',
    info: '',
    archive: 0 as const,
  });
  await journal.change('server', (all) => {
    const user_symptoms = [headache(8, planId)];
    all.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [{ id: planId, name: 'Gut', user_symptoms }] });
    all.set(apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT, [...user_symptoms, headache(9, 2)]);
  });
  const draft = new ItemDraft('symptom', { plan_id: planId, tracker_id: 9 });
  render(<ItemFields draft={draft} countedAs="symptoms" />);
  await act(async () => {
    draft.setPlan(planId);
    expect(await draft.save()).toBe(false);
  });
  expect(screen.getByText('You already have Headache in your plan.')).toBeTruthy();
});

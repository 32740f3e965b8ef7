/*
 * Drives the page for new items as a user would: types names, fills in goals, presses Save, then
 * reads the stored records and counts the calls that leave the page. All tests share the journal,
 * `GlobalStore` and the variable `items`, so each test starts from a reset journal and a freshly
 * rendered page. A test that needs other parameters replaces `items` and renders again. The last
 * test leaves the page out and saves a single `ItemDraft`.
 */
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { observer } from 'mobx-react';
import { NumberField } from '../fields/NumberField';
import { apiEndpoints } from '@/config/apiEndpoints';
import { listedItems, recordName } from '@/domain/planItems/listedItems';
import { suggestionsKey } from '@/domain/records/storedRecords';
import { screenFocus } from '@/platform/screenFocus';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { ItemDraft } from './ItemDraft';
import { ItemFields } from './ItemFields';
import { NewItems } from './NewItems';
import { NewItemsEditor } from './NewItemsEditor';

const mockBack = jest.fn();
// Jest hoists this call above the constants, and its factory may only refer to outer variables
// whose names begin with `mock`. `mockBack` is read when `useNavigation` is called, by which time
// it is set. The page goes back only after a successful save, so its calls show whether saving
// worked.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ goBack: mockBack, canGoBack: () => true, getState: () => ({ routeNames: [] }) }),
  usePreventRemove: () => undefined,
}));
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const planId = 1_000_001;
/**
 * The names overlap on purpose: "Ferritin of last week" contains the name of the item already
 * planned, "weight" is only part of a name, and Iron has a second name.
 */
const catalogue = [
  { id: 1, name: 'Iron', icon_unicode: '1f9f2', unit: 'mg/dl', tradenames: 'Sideremia' },
  { id: 2, name: 'Weight of the bag', unit: 'kg' },
  { id: 3, name: 'Ferritin of last week' },
];

/**
 * Passes on the text as typed, even "12x", so that a mistake can stay visible in the field. A goal
 * of 0 shows as "0"; only a missing one shows as empty.
 */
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
        // Without a unit in the catalogue the new item gets an empty string. That is why "Left
        // knee" is later expected with '' but the planned Ferritin, which never passed through
        // here, with undefined.
        getFields: ({ name, unit }) => (name === 'Pain' ? null : { unit: unit ?? '' }),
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

/**
 * `Page` reads this when it renders, so it has to be assigned before `render`.
 */
let items: NewItems;
const type = (label: string, value: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value } });
/**
 * Only types the text. It becomes an item through Enter, an option or `save`.
 */
const name = (value: string) => fireEvent.change(screen.getByRole('combobox'), { target: { value } });
const save = () =>
  act(async () => {
    fireEvent.click(screen.getByRole('button', { name: 'Save' }));
    // `NewItems.save` waits until the fields of a new item have rendered.
    await new Promise((drawn) => setTimeout(drawn, 20));
  });
const planned = () => listedItems(records, 'measurement', planId);

// The order matters: the journal is emptied before the plan is stored, and the plan exists before
// `NewItems` looks it up and the page renders its suggestions.
beforeEach(async () => {
  await journal.load();
  await journal.clear();
  const custom_fields = [{ id: 7, stack_id: planId, name: 'Ferritin', item_pos: 0 }];
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Gut' }]);
    tx.set(suggestionsKey(planId), { measurements: [{ name: 'Sleepiness', icon_unicode: '1f634' }] });
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [{ id: planId, name: 'Gut', custom_fields }] });
  });
  mockBack.mockClear();
  // The id is a string here and a number in the reminder test; `NewItems` converts either with
  // `Number`.
  items = new NewItems('measurement', { plan_id: String(planId) });
  render(<Page />);
});

test('remembers that a new user has added a measurement', async () => {
  GlobalStore.updateTutorial(true);
  name('Left knee');
  await save();
  expect(GlobalStore.lastWizard).toBe('9-treatment-measurement-added');
  GlobalStore.updateTutorial(false);
});

// Two names are chosen because the second one folds the first item, and the focus then has to go
// to the newer one.
test('lets phones move the screen reader to the item that was chosen', () => {
  const move = jest.spyOn(screenFocus, 'moveTo');
  for (const wanted of ['Iron', 'Weight of the bag']) {
    name(wanted);
    fireEvent.keyDown(screen.getByRole('combobox'), { key: 'Enter' });
    expect(move).toHaveBeenLastCalledWith(screen.getByRole('button', { name: wanted }));
  }
});

test('saves several items at once, including a typed name that was not chosen', async () => {
  name('iron');
  fireEvent.keyDown(screen.getByRole('combobox'), { key: 'Enter' });
  type('Goal for Iron', '12,5');
  // An added item isn't offered again, and can't be added again by another of its names.
  name('sideremia');
  fireEvent.click(screen.getByRole('option', { name: 'Add “sideremia”' }));
  expect(screen.getByRole('alert').textContent).toBe('You already have Iron in your plan.');
  name('i');
  // Iron contains an "i" too, but is missing here because `usedNames` includes the names of
  // unsaved items.
  const options = screen.getAllByRole('option').map((option) => option.getAttribute('aria-label'));
  expect(options).toEqual(['Weight of the bag, kg', 'Ferritin of last week', 'Add “i”']);
  name('');
  fireEvent.click(screen.getByRole('button', { name: /Sleepiness/ }));
  name('Left knee');
  await save();

  await waitFor(() => expect(mockBack).toHaveBeenCalledTimes(1));
  // Each chosen name goes to the front of `drafts`, giving Left knee, Sleepiness, Iron. `saveAll`
  // reverses them before adding, and the list shows the last added first, so the order on the page
  // is kept.
  expect(planned().map(({ name: text, unit, goal_value }) => [text, unit, goal_value])).toEqual([
    ['Left knee', '', 0],
    ['Sleepiness', '', 0],
    ['Iron', 'mg/dl', '12.5'],
    ['Ferritin', undefined, undefined],
  ]);
  expect(planned()[2].icon_unicode).toBe('1f9f2');
  // The three items are stored with one call, so they make one queued change rather than three.
  expect(journal.queue.length).toBe(1);
});

test('keeps the typed name if the user adds it although the list shows the measurement by its other name', async () => {
  name('sideremia');
  expect(screen.getByRole('option', { name: 'Iron, Sideremia, mg/dl' })).toBeTruthy();
  fireEvent.click(screen.getByRole('option', { name: 'Add “sideremia”' }));
  await save();
  await waitFor(() => expect(mockBack).toHaveBeenCalled());
  expect(planned().map(recordName)).toEqual(['sideremia', 'Ferritin']);
});

test('saves nothing while an item has a mistake, and keeps what was typed', async () => {
  // The exact name of a planned item is clear, although longer names in the list contain it.
  const enter = () => fireEvent.keyDown(screen.getByRole('combobox'), { key: 'Enter' });
  // Both ways end in `chooseName`, which trims the name and compares it regardless of case.
  // `setName` clears the old message, so the second round starts without an alert.
  for (const finish of [enter, save]) {
    name('FERRITIN ');
    expect(screen.queryByRole('alert')).toBeNull();
    await finish();
    expect(screen.getByRole('alert').textContent).toBe('You already have Ferritin in your plan.');
  }
  // "weight" may mean "Weight of the bag".
  name('weight');
  // The ambiguity stops `save` before the name is chosen, so no item is created.
  await save();
  expect(screen.getByRole('alert').textContent).toBe('Choose a name from the list, or add “weight”.');

  name('Iron');
  fireEvent.keyDown(screen.getByRole('combobox'), { key: 'Enter' });
  type('Goal for Iron', '12x');
  // Adding another item doesn't fold one with a mistake.
  name('Left knee');
  fireEvent.keyDown(screen.getByRole('combobox'), { key: 'Enter' });
  await save();
  expect(mockBack).not.toHaveBeenCalled();
  // The field can only be found if Iron is still unfolded after "Left knee" was added.
  expect((screen.getByLabelText('Goal for Iron') as HTMLInputElement).value).toBe('12x');

  type('Goal for Iron', '12');
  // A refused name doesn't keep the items from being saved.
  name('ferritin');
  await save();
  await waitFor(() => expect(mockBack).toHaveBeenCalled());
  expect(planned().map(recordName)).toEqual(['Left knee', 'Iron', 'Ferritin']);
});

// Each case gives the end of the test's title, the user's answer to the dialog, and the reminder
// times expected afterwards. "Done" accepts the time offered; Escape leaves the item without a
// reminder.
test.each<[string, answer: () => void, times: object[]]>([
  [
    'and saves it',
    () => fireEvent.click(screen.getByRole('button', { name: 'Done' })),
    [{ plan_time: '20:00:00' }],
  ],
  ['but only once', () => fireEvent.keyUp(screen.getByRole('dialog'), { key: 'Escape' }), []],
])(
  'asks for a reminder time before saving if the user came to add a reminder, %s',
  async (_, answer, times) => {
    // `beforeEach` has already rendered a page whose items weren't opened for a reminder.
    cleanup();
    items = new NewItems('measurement', { plan_id: planId, forReminder: true });
    render(<Page />);
    name('Left knee');
    await save();
    expect(mockBack).not.toHaveBeenCalled();
    await screen.findByRole('dialog');
    answer();
    // Must succeed after either answer: a dismissed question may not hold up saving a second time.
    await save();
    await waitFor(() => expect(mockBack).toHaveBeenCalled());
    expect(planned()[0]).toMatchObject({ name: 'Left knee', weekly_plan_time: times });
  },
);

test('refuses to move an item to a plan that has one of the same name', async () => {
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
  await journal.change('server', (tx) => {
    // Item 8 is in the plan and item 9, of the same name, belongs to plan 2. The draft edits item
    // 9, so its name clashes with item 8 and not with itself.
    const user_symptoms = [headache(8, planId)];
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [{ id: planId, name: 'Gut', user_symptoms }] });
    tx.set(apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT, [...user_symptoms, headache(9, 2)]);
  });
  const draft = new ItemDraft('symptom', { plan_id: planId, tracker_id: 9 });
  render(<ItemFields draft={draft} countedAs="symptoms" />);
  await act(async () => {
    draft.setPlan(planId);
    expect(await draft.save()).toBe(false);
  });
  expect(screen.getByText('You already have Headache in your plan.')).toBeTruthy();
});

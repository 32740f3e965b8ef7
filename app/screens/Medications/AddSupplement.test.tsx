import { act, configure, fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { shareScreen } from '@/components/pages/shareScreen';
import { showToast } from '@/components/sheets/Toast';
import { apiEndpoints } from '@/config/apiEndpoints';
import { doseOf, formatDose } from '@/domain/basics/doses';
import { listedItems, recordName } from '@/domain/planItems/listedItems';
import { planPageKey, suggestionsKey } from '@/domain/records/storedRecords';
import { journal } from '@/services/data';
import { records } from '@/store/records';
import AddSupplement from './AddSupplement';

const mockLeft = jest.fn();
let mockLeave: (event: object) => void;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({
    goBack: mockLeft,
    dispatch: mockLeft,
    canGoBack: () => true,
    getState: () => ({ routeNames: [] }),
  }),
  useIsFocused: () => true,
  usePreventRemove: (_: boolean, leave: typeof mockLeave) => (mockLeave = leave),
}));
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));
jest.mock('@/components/pages/shareScreen', () => ({ shareScreen: jest.fn() }));
jest.mock('@/components/sheets/Toast', () => ({
  ...jest.requireActual('@/components/sheets/Toast'),
  showToast: jest.fn(),
}));
jest.mock('./medicationCatalogue', () => ({
  medicationCatalogue: () => [],
  searchMedications: async () => [],
}));

// Rendering a sheet over a whole page is slow on a busy machine.
configure({ asyncUtilTimeout: 20_000 });
const planId = 1_000_001;
const open = (params: object) => {
  const route = { key: '', name: 'AddSupplement', params: { plan_id: planId, ...params } };
  render(<AddSupplement {...({ route } as any)} />);
};
const press = (name: string | RegExp) =>
  act(async () => fireEvent.click(screen.getAllByRole('button', { name }).at(-1)!));
const question = async () => within(await screen.findByRole('dialog', { name: 'Which unit?' }));
const answer = async (unit: string) => {
  const radio = (await question()).getByRole('radio', { name: unit });
  await act(async () => fireEvent.click(radio));
};
const planned = () =>
  listedItems(records, 'medication', planId).map(
    (item) => `${recordName(item)}: ${formatDose(doseOf(item))}`,
  );

beforeEach(() => mockLeft.mockClear());

test('asks for the unit of each new medication by name before saving both', async () => {
  await journal.load();
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Gut' }]);
    tx.set(suggestionsKey(planId), {});
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [{ id: planId, name: 'Gut' }] });
  });
  open({});
  for (const name of ['My heart pill', 'My own pill']) {
    fireEvent.change(screen.getByRole('combobox'), { target: { value: name } });
    fireEvent.click(await screen.findByRole('option', { name: `Add “${name}”` }));
    const [dose] = screen.getAllByRole('textbox', { name: 'Dose' });
    fireEvent.change(dose, { target: { value: '2' } });
  }
  await press('Save');
  for (const [name, unit] of [
    ['My own pill', '2 mg'],
    ['My heart pill', '2 pills'],
  ]) {
    const asked = await question();
    await waitFor(() => asked.getByText(name));
    await answer(unit);
  }
  await waitFor(() => expect(mockLeft).toHaveBeenCalled());
  expect(planned()).toEqual(['My own pill: 2 mg', 'My heart pill: 2 pill(s)']);
});

test.each<[string, () => unknown]>([
  [
    '“Save”',
    async () => {
      await press('Save');
      await answer('2 tablets');
    },
  ],
  [
    'going back, and “Save” there',
    async () => {
      act(() => mockLeave({ data: { action: {} } }));
      await press('Save');
      await answer('2 tablets');
    },
  ],
  [
    'once more, after the list was closed without an answer',
    async () => {
      await press('Save');
      act(() => void fireEvent.keyUp(document, { key: 'Escape' }));
      await press(/Which unit/);
      await answer('2 tablets');
      expect(planned()).toEqual(['Remedy: 500 mg']);
      await press('Save');
    },
  ],
])('completes saving after the question for the unit: %s', async (_, save) => {
  const item = { id: 9, stack_id: planId, ele_name: 'Remedy', dose_q1: 500, dose_u1: 1, dose_form: 2 };
  await journal.load();
  await journal.clear();
  await journal.change('server', (tx) => tx.set(planPageKey(planId), { trackers: [item] }));
  open({ tracker_id: 9 });
  fireEvent.change(screen.getByRole('textbox', { name: 'Dose' }), { target: { value: '2' } });
  await save();
  await waitFor(() => expect(mockLeft).toHaveBeenCalled());
  expect(planned()).toEqual(['Remedy: 2 pill(s)']);
});

test('shows what all reminders ask for in a toast if the unit of the dose is only asked on “Save”', async () => {
  const times = [8, 22].map((hour) => ({
    id: hour,
    dose_time: `${hour}:00:00`,
    weekly_days: [1, 1, 1, 1, 1, 1, 1],
  }));
  const item = { id: 9, stack_id: planId, ele_name: 'Remedy', dose_q1: 300, dose_u1: 1, dose_form: 1 };
  await journal.load();
  await journal.clear();
  await journal.change('server', (tx) =>
    tx.set(planPageKey(planId), { trackers: [{ ...item, tracker_frequency: times }] }),
  );
  open({ tracker_id: 9 });
  fireEvent.change(screen.getByRole('textbox', { name: 'Dose' }), { target: { value: '2' } });
  await press('Save');
  await answer('2 capsules');
  await waitFor(() => expect(mockLeft).toHaveBeenCalled());
  expect(showToast).toHaveBeenLastCalledWith(
    expect.stringMatching(/^Your reminders will ask for 2\scapsules\.$/),
  );
});

test('names the medication in a shared picture of its page', async () => {
  await journal.load();
  await journal.clear();
  const item = { id: 9, stack_id: planId, ele_name: 'Remedy', dose_q1: 20, dose_u1: 1, dose_form: 2 };
  await journal.change('server', (tx) => tx.set(planPageKey(planId), { trackers: [item] }));
  open({ tracker_id: 9 });
  await press('Share');
  const caption = expect.objectContaining({ title: 'Remedy' });
  expect(shareScreen).toHaveBeenCalledWith(expect.anything(), 'add_medication', { caption });
});

test.each<[string, () => unknown]>([
  ['on “Save”', () => press('Save')],
  ['while typing', () => press(/Which unit/)],
  ['before a reminder opens', () => press(/^0?8:00/)],
])('asks how much is taken if 15 mg replace six tablets, %s', async (when, begin) => {
  const times = [{ id: 1, dose_time: '08:00:00', dose_q: 6, weekly_days: [1, 1, 1, 1, 1, 1, 1] }];
  const item = { id: 9, stack_id: planId, ele_name: 'Remedy', dose_q1: 1, dose_u1: 6, dose_form: 2 };
  await journal.load();
  await journal.clear();
  await journal.change('server', (tx) =>
    tx.set(planPageKey(planId), { trackers: [{ ...item, tracker_frequency: times }] }),
  );
  open({ tracker_id: 9 });
  const reminder = () => screen.getByRole('button', { name: /^0?8:00/ }).textContent;
  expect(reminder()).toMatch(/· 6\stablets$/);
  fireEvent.change(screen.getByRole('textbox', { name: 'Dose' }), { target: { value: '15' } });
  await begin();
  await answer('15 mg');
  // The reminder shows no amount while the question is open.
  expect(reminder()).toMatch(/Daily$/);
  const asked = await screen.findByRole('dialog', { name: 'How much do you take each time?' });
  const choices = within(asked).getAllByRole('radio');
  expect(choices.map((radio) => radio.textContent?.replaceAll('\u00a0', ' '))).toEqual([
    '15 mg',
    '90 mg (6 × 15 mg)',
  ]);
  await act(async () => fireEvent.click(choices[0]));
  if (when === 'before a reminder opens') {
    const sheet = within(await screen.findByRole('dialog', { name: 'Edit reminder' }));
    expect(sheet.getByRole<HTMLInputElement>('textbox', { name: 'Amount' }).value).toBe('15');
    await act(async () => fireEvent.click(sheet.getByRole('button', { name: 'Done' })));
  }
  if (when !== 'on “Save”') {
    expect(screen.getByText('Your reminders will ask for 15 mg.')).toBeTruthy();
    await press('Save');
  }
  await waitFor(() => expect(mockLeft).toHaveBeenCalled());
  expect(planned()).toEqual(['Remedy: 15 mg']);
});

test('suggests micrograms first if 12 replaces a tablet of levothyroxine', async () => {
  const row = {
    id: 1,
    kind: 'drug' as const,
    name: 'Levothyroxine',
    tradenames: 'L-Thyroxine',
    dose_q1: '50µg',
  };
  const item = { id: 9, stack_id: planId, med_name: 'L-Thyroxine', dose_q1: 1, dose_u1: 6, dose_form: 2 };
  await journal.load();
  await journal.clear();
  await journal.change('server', (tx) => {
    tx.set(planPageKey(planId), { trackers: [item] });
    tx.set(apiEndpoints.GET_ALL_MEDICINE, [row]);
  });
  open({ tracker_id: 9 });
  fireEvent.change(screen.getByRole('textbox', { name: 'Dose' }), { target: { value: '12' } });
  await press('Save');
  const [first] = (await question()).getAllByRole('radio');
  expect(first.textContent?.replaceAll('\u00a0', ' ')).toBe('12 mcg');
});

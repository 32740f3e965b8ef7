import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { apiEndpoints } from '@/config/apiEndpoints';
import { doseOf, doseSign } from '@/domain/basics/doses';
import { listedItems, recordName } from '@/domain/planItems/listedItems';
import { suggestionsKey } from '@/domain/records/storedRecords';
import { journal } from '@/services/data';
import { records } from '@/store/records';
import AddSupplement from './AddSupplement';

const mockBack = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ goBack: mockBack, canGoBack: () => true, getState: () => ({ routeNames: [] }) }),
  useIsFocused: () => true,
  usePreventRemove: () => undefined,
}));
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));
jest.mock('./catalogue', () => ({ medicationCatalogue: () => [], searchMedications: async () => [] }));

const planId = 1_000_001;

test('two new medications are each asked for their unit, by their name, and then both are saved', async () => {
  await journal.load();
  await journal.change('server', (all) => {
    all.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Gut' }]);
    all.set(suggestionsKey(planId), {});
    all.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [{ id: planId, name: 'Gut' }] });
  });
  const route = { key: '', name: 'AddSupplement', params: { plan_id: planId } };
  render(<AddSupplement {...({ route } as any)} />);
  for (const name of ['My heart pill', 'My own pill']) {
    fireEvent.change(screen.getByRole('combobox'), { target: { value: name } });
    fireEvent.click(await screen.findByRole('option', { name: `Add “${name}”` }));
    const [dose] = screen.getAllByRole('textbox', { name: 'Dose' });
    fireEvent.change(dose, { target: { value: '2' } });
  }
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Save' })));
  for (const [name, unit] of [
    ['My own pill', '2 mg'],
    ['My heart pill', '2 pills'],
  ]) {
    const question = within(await screen.findByRole('dialog', { name: 'Which unit?' }));
    await waitFor(() => question.getByText(name));
    await act(async () => fireEvent.click(question.getByRole('radio', { name: unit })));
  }
  await waitFor(() => expect(mockBack).toHaveBeenCalled());
  const saved = listedItems(records, 'medication', planId);
  expect(saved.map((item) => `${recordName(item)}: ${doseSign(doseOf(item))}`)).toEqual([
    'My own pill: 2 mg',
    'My heart pill: 2 pill(s)',
  ]);
});

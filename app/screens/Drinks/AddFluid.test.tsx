import { fireEvent, render, screen } from '@testing-library/react';
import { ItemDraft } from '@/components/planItem/ItemDraft';
import { apiEndpoints } from '@/config/apiEndpoints';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { DrinkFields } from './AddFluid';
import { DrinkAmountFields } from './DrinkAmountFields';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ navigate: () => undefined }),
}));
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

test.each([
  ['', '12', { dose_q1: '12', dose_u1: 'fl oz' }],
  ['250', '300', { dose_q1: '300' }],
])(
  'stores the unit that an American sees: planned “%s” ml, typed %s, stored %j',
  async (dose, typed, changes) => {
    const planId = 1_000_001;
    const water = {
      id: 7,
      type: 6,
      stack_id: planId,
      type_name: 'backend_water',
      dose_q1: dose,
      dose_u1: 'ml',
    };
    await journal.load();
    await journal.change('server', (tx) => {
      tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Heart' }]);
      tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
        stacks: [{ id: planId, name: 'Heart', fluids: [water] }],
      });
    });
    GlobalStore.mesurementUnit = 'lbs';
    const draft = new ItemDraft('fluid', { plan_id: String(planId), tracker_id: '7' });
    render(<DrinkFields draft={draft} />);
    const field = screen.getByLabelText(/Water/, { selector: 'input' });
    for (let end = 0; end <= typed.length; end++)
      fireEvent.change(field, { target: { value: typed.slice(0, end) } });
    expect(draft.changes).toEqual(changes);
  },
);

test('adds to a typed amount whose unit is still unclear', () => {
  const onAmountChange = jest.fn();
  const espresso = { name: 'Espresso', amount: '', unit: 'fl oz', inOunces: true };
  render(<DrinkAmountFields {...espresso} onAmountChange={onAmountChange} onUnitChange={() => undefined} />);
  fireEvent.change(screen.getByLabelText(/Espresso/, { selector: 'input' }), { target: { value: '3' } });
  fireEvent.click(screen.getByRole('button', { name: 'More of it' }));
  expect(onAmountChange).toHaveBeenLastCalledWith('4');
});

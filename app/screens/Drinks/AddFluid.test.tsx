/*
 * Checks which amount and unit the drink fields pass on when a user of ounces types, picks a unit
 * or presses plus. The first test runs the whole path from the journal through ItemDraft to its
 * recorded changes. The other two render DrinkAmountFields alone, with a parent that stores the
 * values or one that ignores them.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { ItemDraft } from '@/components/planItem/ItemDraft';
import { apiEndpoints } from '@/config/apiEndpoints';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { DrinkFields } from './AddFluid';
import { DrinkAmountFields } from './DrinkAmountFields';

// The fields are rendered without a navigator, so useNavigation is replaced and the rest of the
// module stays real.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ navigate: () => undefined }),
}));
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

// Without a planned amount, the shown unit is stored along with the first typed one. With 250 ml
// planned, the unit is already settled and only the amount changes.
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
    // Any value but "kg" makes DrinkFields offer ounces.
    GlobalStore.mesurementUnit = 'lbs';
    const draft = new ItemDraft('fluid', { plan_id: String(planId), tracker_id: '7' });
    render(<DrinkFields draft={draft} />);
    const field = screen.getByLabelText(/Water/, { selector: 'input' });
    // Types one character at a time, starting from an empty field: "12" is entered as "", "1" and
    // "12".
    for (let end = 0; end <= typed.length; end++)
      fireEvent.change(field, { target: { value: typed.slice(0, end) } });
    expect(draft.changes).toEqual(changes);
  },
);

test.each([
  ['button', '2 cups'],
  ['radio', 'cups (c)'],
] as const)('stores 2 cups once the user has chosen them with the %s “%s”', async (role, name) => {
  // Gains an entry with each render of Coffee, so the last one is what the parent holds now.
  const stored: string[] = [];
  function Coffee() {
    const [drink, setDrink] = useState({ amount: '', unit: 'fl oz' });
    stored.push(`${drink.amount} ${drink.unit}`);
    return (
      <DrinkAmountFields
        {...drink}
        name="Coffee"
        inOunces
        onAmountChange={(amount) => setDrink((before) => ({ ...before, amount }))}
        onUnitChange={(unit) => setDrink((before) => ({ ...before, unit }))}
      />
    );
  }
  render(<Coffee />);
  const field = screen.getByLabelText(/Coffee/, { selector: 'input' });
  fireEvent.change(field, { target: { value: '2' } });
  fireEvent.blur(field);
  // The amount is still empty in the parent here, hence the space before the unit.
  expect([stored.at(-1), screen.getByRole('alert').textContent]).toEqual([' fl oz', 'Which unit?']);
  // The radio options belong to the unit picker, which has to be opened first.
  if (role === 'radio') fireEvent.click(screen.getByRole('button', { name: 'fl oz, Unit' }));
  fireEvent.click(await screen.findByRole(role, { name }));
  expect([stored.at(-1), screen.queryByRole('alert')]).toEqual(['2 cups (c)', null]);
});

// The parent keeps the amount empty, so the 4 can only come from the remembered 3 plus the step of
// 1 for fluid ounces.
test('adds to a typed amount whose unit is still unclear', () => {
  const onAmountChange = jest.fn();
  const espresso = { name: 'Espresso', amount: '', unit: 'fl oz', inOunces: true };
  render(<DrinkAmountFields {...espresso} onAmountChange={onAmountChange} onUnitChange={() => undefined} />);
  fireEvent.change(screen.getByLabelText(/Espresso/, { selector: 'input' }), { target: { value: '3' } });
  fireEvent.click(screen.getByRole('button', { name: 'More of it' }));
  expect(onAmountChange).toHaveBeenLastCalledWith('4');
});

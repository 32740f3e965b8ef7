import { fireEvent, render, screen } from '@testing-library/react';
import { apiEndpoints } from '@/config/apiEndpoints';
import { ItemDraft } from '@/components/planItem/ItemDraft';
import { journal } from '@/services/data';
import { MeasurementFields } from './MeasurementFields';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ navigate: () => undefined }),
}));
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

/** The page of a measurement of the plan. */
async function openPage(name: string, unit: string, goal: number): Promise<ItemDraft> {
  const planId = 1_000_001;
  await journal.load();
  await journal.clear();
  const item = { id: 7, stack_id: planId, name, unit, goal_value: goal };
  await journal.change('server', (all) => {
    all.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Heart' }]);
    all.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      stacks: [{ id: planId, name: 'Heart', custom_fields: [item] }],
    });
  });
  const draft = new ItemDraft('measurement', { plan_id: String(planId), tracker_id: '7' });
  render(<MeasurementFields draft={draft} />);
  return draft;
}

test('a goal follows the unit, though that is typed letter by letter', async () => {
  const draft = await openPage('Waist Circumference', 'cm', 100);
  const type = (label: string, text: string) => {
    const field = screen.getByLabelText(label);
    for (let end = 0; end <= text.length; end++)
      fireEvent.change(field, { target: { value: text.slice(0, end) } });
  };
  type('Unit', 'in');
  expect(draft.changes).toEqual({ unit: 'in', goal_value: 39.4 });
  type('Goal', '40');
  type('Unit', 'cm');
  expect(draft.changes).toEqual({ goal_value: 101.6 });
});

test.each([
  ['Blood Glucose', 'mg/dL', 100, 'mmol/L', { unit: 'mmol/L', goal_value: 5.6 }],
  ['Body Temperature', 'Celcius', 37, '°F', { unit: 'Fahrenheit', goal_value: 98.6 }],
])('nobody types the unit of %s', async (name, unit, goal, chosen, changes) => {
  const draft = await openPage(name, unit, goal);
  fireEvent.click(screen.getByRole('radio', { name: chosen }));
  expect(draft.changes).toEqual(changes);
});

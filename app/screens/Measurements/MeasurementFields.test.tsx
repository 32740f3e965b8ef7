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

test('a goal follows the unit, though that is typed letter by letter', async () => {
  const planId = 1_000_001;
  await journal.load();
  await journal.clear();
  const sugar = { id: 7, stack_id: planId, name: 'Blood Glucose', unit: 'mg/dL', goal_value: 100 };
  await journal.change('server', (all) => {
    all.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Sugar' }]);
    all.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [{ id: planId, name: 'Sugar', custom_fields: [sugar] }] });
  });
  const draft = new ItemDraft('measurement', { plan_id: String(planId), tracker_id: '7' });
  render(<MeasurementFields draft={draft} />);
  const type = (label: string, text: string) => {
    const field = screen.getByLabelText(label);
    for (let end = 0; end <= text.length; end++)
      fireEvent.change(field, { target: { value: text.slice(0, end) } });
  };
  type('Unit', 'mmol/L');
  expect(draft.changes).toEqual({ unit: 'mmol/L', goal_value: 5.6 });
  type('Goal', '6,1');
  type('Unit', 'mg/dL');
  expect(draft.changes).toEqual({ goal_value: 110 });
});

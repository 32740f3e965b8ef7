import { act, fireEvent, render, screen } from '@testing-library/react';
import { setConditions } from '@/services/createPlan';
import ChronicCondition from './ChronicCondition';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('@/services/createPlan', () => ({
  ...jest.requireActual('@/services/createPlan'),
  currentPlanId: (id: number) => id,
  conditionsOf: () => [],
  setConditions: jest.fn(async () => undefined),
  suggestItems: async () => ({}),
}));

const press = (role: string, name: string | RegExp) =>
  act(async () => void fireEvent.click(screen.getByRole(role, { name })));
const typeSearch = (value: string) => fireEvent.change(screen.getByRole('textbox'), { target: { value } });

test("asks about a typed condition that isn't chosen, and offers the list only if it has matches", async () => {
  const navigation = { replace: jest.fn(), navigate: jest.fn(), goBack: jest.fn() };
  const route = { params: { plan_id: 7, plan_name: 'Heart' } };
  await act(async () => void render(<ChronicCondition {...({ navigation, route } as any)} />));
  const hasHint = () => screen.queryByText('Choose it from the list to add it to your plan.') !== null;

  typeSearch('no such thing');
  await press('button', 'Continue');
  screen.getByText('“no such thing” isn’t chosen yet');
  expect(hasHint()).toBe(false);
  await press('button', 'Choose');

  // The word occurs only in the explanation of the condition.
  typeSearch('rheumatism');
  await press('button', 'Continue');
  screen.getByText('“rheumatism” isn’t chosen yet');
  expect(hasHint()).toBe(true);
  await press('button', 'Choose');
  await press('radio', /^Rheumatoid arthritis/);
  await press('button', 'Continue');
  expect(setConditions).toHaveBeenCalledWith(7, [expect.any(Number)]);
  expect(navigation.replace).toHaveBeenCalledWith('SymptomsAsk', expect.anything());
});

import { fireEvent, render, screen } from '@testing-library/react';
import { observer } from 'mobx-react';
import { apiEndpoints } from '@/config/apiEndpoints';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import JournalNutrition from './JournalNutrition';
import { FoodEntryFields } from './FoodEntryFields';
import { NutritionStep } from './NutritionStep';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ navigate: () => undefined }),
}));

test('refuses grams in the field for servings', async () => {
  await journal.load();
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: 7, name: 'Gut' }]);
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [{ id: 7, name: 'Gut' }] });
  });
  GlobalStore.checkIn.discard();
  const step = new NutritionStep();
  await step.tickByName({ name: 'Soup' });
  step.setValues(step.lines[0], { calories: '160' });
  const TestFields = observer(() => <FoodEntryFields step={step} line={step.lines[0]} />);
  render(<TestFields />);
  const type = (value: string) =>
    fireEvent.change(screen.getByLabelText('servings: Soup'), { target: { value } });
  const calories = () => Number(step.entries[0].calories);
  type('2.5');
  expect(calories()).toBe(400);
  type('300');
  screen.getByText(/less than 50/);
  expect(calories()).toBe(160);
});

test.each([
  [600, '1', '60 kcal · last time 600 kcal'],
  [120, '2', '60 kcal · last time 2 × 60 kcal'],
  [60, '1', 'Last time 60 kcal'],
])('shows what a tick logs, and then the last entry: %s kcal, %s servings', (calories, quantity, text) => {
  const item = { type_name: 'Pizza', nutri_info: { calories: 60 } };
  const { look } = new JournalNutrition({ route: {} } as never);
  expect(look.describeLast({ calories, quantity }, { item } as ItemLine).replaceAll('\u00a0', ' ')).toBe(
    text,
  );
});

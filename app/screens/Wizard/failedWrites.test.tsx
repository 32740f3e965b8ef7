import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { journal } from '@/services/data';
import { wizardProgress } from '@/services/wizardProgress';
import GlobalStore from '@/store/GlobalStore';
import MeasurementAsk from './MeasurementAsk';
import ReachGoalsScreen from './ReachGoalsScreen';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('@/store/offeredPlans', () => ({ startOfferedPlan: async () => true }));

beforeAll(() => journal.load());

test.each<[string, ComponentType<any>]>([
  ['Continue', MeasurementAsk],
  ['Skip', MeasurementAsk],
  ['Start my journey', ReachGoalsScreen],
])('goes on when “%s” is pressed again after a failed write', async (name, Step) => {
  GlobalStore.referral_careplan_id = '9';
  const finish = jest.spyOn(wizardProgress, 'finish').mockRejectedValueOnce(new Error('full'));
  finish.mockResolvedValueOnce();
  const navigation = { reset: jest.fn(), getState: () => ({}) };
  render(<Step navigation={navigation} route={{ params: { plan_id: 1, isNew: true } }} />);
  const press = () => act(async () => void fireEvent.click(screen.getByRole('button', { name })));
  await press();
  expect(navigation.reset).not.toHaveBeenCalled();
  await press();
  expect(navigation.reset).toHaveBeenCalled();
});

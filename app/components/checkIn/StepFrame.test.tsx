import { act, render } from '@testing-library/react';
import { apiEndpoints } from '@/config/apiEndpoints';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { StepFrame } from './StepFrame';
import { TrackerStep } from './TrackerStep';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useNavigation: () => ({}),
  usePreventRemove: () => undefined,
}));

test('offers a voice shortcut that logs for the plan of the open step', async () => {
  const [ownPlan, bensPlan] = [1, 2];
  await journal.load();
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [
      { id: ownPlan, name: 'Me' },
      { id: bensPlan, name: 'Ben' },
    ]),
  );
  const step = new TrackerStep('stool', { plan_id: bensPlan });
  await act(async () => void render(<StepFrame step={step} />));
  const { siriData } = GlobalStore.finalSiriShortcutdata!.userInfo;
  expect(JSON.parse(siriData)).toEqual({ id: bensPlan });
});

/*
 * Checks what the frame does around a step's content: offering a voice shortcut when it opens, and
 * holding back navigation while a field has an error. Navigation is mocked, so the second test
 * takes the handler given to `usePreventRemove` and calls it as the back button would.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { usePreventRemove } from '@react-navigation/native';
import { apiEndpoints } from '@/config/apiEndpoints';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { NumberField } from '../fields/NumberField';
import { StepFrame } from './StepFrame';
import { TrackerStep } from './TrackerStep';

const mockDispatch = jest.fn();
const mockIsFocused = jest.fn(() => true);
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  // Both mocks are shared by the file, so a test can change the focus or inspect the dispatched
  // actions after rendering.
  useNavigation: () => ({ dispatch: mockDispatch, isFocused: mockIsFocused }),
  usePreventRemove: jest.fn(),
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
  // Uses the second plan, so that falling back to the first one would fail the test.
  const step = new TrackerStep('stool', { plan_id: bensPlan });
  await act(async () => void render(<StepFrame step={step} />));
  const { siriData } = GlobalStore.finalSiriShortcutdata!.userInfo;
  expect(JSON.parse(siriData)).toEqual({ id: bensPlan });
});

test('shows an invalid number before the phone’s back button leaves a step of the check-in', async () => {
  GlobalStore.user_id = 7;
  const field = <NumberField label="Urine" value="" onChange={() => undefined} limits={[0, 100]} />;
  await act(async () => void render(<StepFrame step={new TrackerStep('stool')}>{field}</StepFrame>));
  // 2500 is above the limit of 100. The value stays empty because `onChange` ignores it, so only
  // the field itself holds the wrong text.
  fireEvent.change(screen.getByLabelText('Urine'), { target: { value: '2500' } });

  const [isPrevented, handleLeave] = jest.mocked(usePreventRemove).mock.lastCall!;
  const action = { type: 'GO_BACK' };
  const goBack = () => act(() => handleLeave({ data: { action } }));
  expect(isPrevented).toBe(true);
  // Saving a step above this one closes both.
  mockIsFocused.mockReturnValueOnce(false);
  goBack();
  expect(mockDispatch).toHaveBeenCalledWith(action);
  // Without this, the dispatch from the unfocused case would fail the check below.
  mockDispatch.mockClear();
  goBack();
  expect(document.activeElement).toBe(screen.getByLabelText('Urine'));
  expect(mockDispatch).not.toHaveBeenCalled();
  // The user has seen the error, and leaves nevertheless.
  jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 5000);
  goBack();
  expect(mockDispatch).toHaveBeenCalledWith(action);
});

import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { usePreventRemove } from '@react-navigation/native';
import { addDays, dayText } from '@/domain/basics/dates';
import { appState } from '@/platform/appState';
import { takeFromNotification } from '@/services/quickLog';
import NotificationHandler from './NotificationHandler';
import { AnnouncedReminders } from './NotificationHandlerModel';

const mockDispatch = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useNavigation: () => ({ dispatch: mockDispatch }),
  usePreventRemove: jest.fn(),
}));
jest.mock('@/services/quickLog', () => ({ takeFromNotification: jest.fn(async () => undefined) }));

const bloodSugar = {
  reminder_type: 'plan_reminder',
  plan_name: 'Blood Glucose',
  isMeasurement: true,
  time: `${addDays(dayText(), -1)} 20:30:00`,
};
const showRows = (rows: object[], navigation: object = {}) => {
  jest.spyOn(AnnouncedReminders.prototype, 'rows', 'get').mockReturnValue(rows as never);
  render(<NotificationHandler navigation={navigation as never} />);
};

test('asks for the value of yesterday evening, not for the present one', () => {
  showRows([bloodSugar]);
  screen.getByText('What was the value?');
});

test('closes when the user leaves the app with all done, as other reminders may be due on return', () => {
  const watch = jest.spyOn(appState, 'watch');
  jest.spyOn(appState, 'isOffScreen').mockReturnValue(true);
  const isClosedAfter = (rows: object[]) => {
    const goBack = jest.fn();
    showRows(rows, { isFocused: () => true, goBack });
    watch.mock.lastCall![0]('background');
    return goBack.mock.calls.length > 0;
  };
  expect([[bloodSugar], []].map(isClosedAfter)).toEqual([false, true]);
});

test('asks to save an entered value when the user leaves, and logs it', async () => {
  showRows([bloodSugar]);
  const isLeavingPrevented = () => jest.mocked(usePreventRemove).mock.lastCall![0];
  expect(isLeavingPrevented()).toBe(false);
  fireEvent.change(screen.getByLabelText('Blood Glucose'), { target: { value: '5.5' } });
  expect(isLeavingPrevented()).toBe(true);

  const action = { type: 'GO_BACK' };
  act(() => jest.mocked(usePreventRemove).mock.lastCall![1]({ data: { action } }));
  fireEvent.click(screen.getAllByRole('button', { name: 'Save' }).at(-1)!);
  await waitFor(() => expect(mockDispatch).toHaveBeenCalledWith(action));
  expect(takeFromNotification).toHaveBeenCalledWith(bloodSugar, 5.5);
});

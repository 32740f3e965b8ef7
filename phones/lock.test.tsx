/*
 * Presses the switch of LockRow through four stages: nothing enrolled, a cancelled verification, a
 * successful one, and turning the lock off again. After each stage, the test compares the switch
 * and the stored setting. The stages build on each other, as the mocks keep their call counts and
 * their latest answers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import * as LocalAuthentication from 'expo-local-authentication';
import { Platform } from 'react-native';
import { LockRow } from '@/screens/Settings/LockRow';
import { storage } from '@/platform/storage';

jest.mock('expo-local-authentication', () => ({
  ...jest.requireActual('expo-local-authentication'),
  // Type 1 is the fingerprint, which gives the switch the name that pressSwitch looks for.
  supportedAuthenticationTypesAsync: async () => [1],
  getEnrolledLevelAsync: jest.fn(async () => 0),
  authenticateAsync: jest.fn(async () => ({ success: false, error: 'user_cancel' })),
}));
const { getEnrolledLevelAsync, authenticateAsync } = jest.mocked(LocalAuthentication);

const pressSwitch = async () => {
  fireEvent.press(await screen.findByRole('switch', { name: /^Lock with fingerprint/ }));
  // The handler goes on asynchronously after the press, so this gives it real time to finish
  // inside act.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
};
const readState = async () => [
  screen.getByRole('switch').props.accessibilityState.checked,
  await storage.get('usePassword'),
];

test(`turns the lock on and off only after the user has verified themselves (${Platform.OS})`, async () => {
  render(<LockRow />);
  await pressSwitch();
  expect(authenticateAsync).not.toHaveBeenCalled();
  getEnrolledLevelAsync.mockResolvedValue(3);
  await pressSwitch();
  // A cancelled verification leaves the switch off and stores nothing: null, not 'false'.
  expect([authenticateAsync.mock.calls.length, ...(await readState())]).toEqual([1, false, null]);
  authenticateAsync.mockResolvedValue({ success: true });
  await pressSwitch();
  expect(await readState()).toEqual([true, 'true']);
  await pressSwitch();
  expect([authenticateAsync.mock.calls.length, ...(await readState())]).toEqual([2, false, 'false']);
});

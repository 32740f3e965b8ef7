import { act, fireEvent, render, screen } from '@testing-library/react';
import { Screen } from '../pages/Screen';
import { InfoButton } from './InfoButton';

let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => mockIsFocused,
}));

/** A page that explains itself. */
const createPage = (topic: 'goal' | 'checkin') => (
  <Screen title="Page" actions={<InfoButton topic={topic} closesOnBlur={topic === 'checkin'} />}>
    {null}
  </Screen>
);

const openExplanation = () => fireEvent.click(screen.getByRole('button', { name: 'What is this?' }));
const waitForAnimation = () => act(() => new Promise((resolve) => setTimeout(resolve, 400)));

function resizeWindow(width: number, height: number) {
  Object.defineProperties(document.documentElement, {
    clientWidth: { value: width, configurable: true },
    clientHeight: { value: height, configurable: true },
  });
  fireEvent(window, new Event('resize'));
}

test('keeps the explanation open when the phone is turned', async () => {
  resizeWindow(390, 844);
  render(createPage('goal'));
  openExplanation();
  resizeWindow(740, 280);
  await waitForAnimation();
  expect(screen.queryByRole('dialog', { name: 'Your goals' })).not.toBeNull();
});

test('closes the check-in’s explanation for good when the user leaves the tab', async () => {
  const { rerender } = render(createPage('checkin'));
  openExplanation();
  for (mockIsFocused of [false, true]) rerender(createPage('checkin'));
  await waitForAnimation();
  expect(screen.queryByRole('dialog')).toBeNull();
});

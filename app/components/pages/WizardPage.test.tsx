/*
 * Lets a page with a 20-second idle limit wait 21 seconds, first untouched, then after keyboard
 * use.
 */
import { act, fireEvent, render } from '@testing-library/react';
import { userActivity } from '@/platform/userActivity';
import { WizardPage } from './WizardPage';

test('moves on when idle, but not for keyboard users', () => {
  jest.useFakeTimers();
  userActivity.start();
  const onIdle = jest.fn();
  const open = () => render(<WizardPage title="Your goals" onIdle={onIdle} idleMs={20_000} />).unmount;
  const wait = () => act(() => jest.advanceTimersByTime(21_000));
  const leave = open();
  wait();
  expect(onIdle).toHaveBeenCalledTimes(1);
  leave();

  // The touch after Tab must not bring the idle timer's effect back, so the count stays at 1.
  fireEvent.keyDown(document, { key: 'Tab' });
  fireEvent.pointerDown(document);
  open();
  wait();
  expect(onIdle).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

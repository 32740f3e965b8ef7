/*
 * Checks that both answers to the question lead to the 'LoadData' page, and that only "Turn on"
 * asks the phone.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { notifications } from '@/platform/notifications';
import { AppOpener } from './AppOpener';
import { NotificationQuestion } from './NotificationQuestion';

test.each([
  ['Not now', 0],
  ['Turn on', 1],
])('"%s" asks the phone for permission %i times and opens the app', async (answer, timesAsked) => {
  jest.spyOn(notifications, 'permission').mockResolvedValue('undetermined');
  const request = jest.spyOn(notifications, 'requestPermission').mockResolvedValue('granted');
  // Spying again on a mocked method returns the same spy, so calls from the previous row would
  // count here too.
  request.mockClear();
  const navigate = jest.fn();
  const opener = new AppOpener({ navigate } as any);
  render(<NotificationQuestion opener={opener} />);
  await act(() => opener.open({ isFromSignUp: true }));
  fireEvent.click(await screen.findByRole('button', { name: answer }));
  expect([request.mock.calls.length, navigate.mock.calls[0][0]]).toEqual([timesAsked, 'LoadData']);
});

import { act, fireEvent, render, screen } from '@testing-library/react';
import { notifications } from '@/platform/notifications';
import { AppOpener } from './AppOpener';
import { NotificationQuestion } from './NotificationQuestion';

test.each([
  ['Not now', 0],
  ['Turn on', 1],
])('"%s" asks the phone %i times, and leads into the app', async (answer, timesAsked) => {
  jest.spyOn(notifications, 'permission').mockResolvedValue('undetermined');
  const request = jest.spyOn(notifications, 'requestPermission').mockResolvedValue('granted');
  request.mockClear();
  const navigate = jest.fn();
  const entrance = new AppOpener({ navigate } as any);
  render(<NotificationQuestion opener={entrance} />);
  await act(() => entrance.open({ isFromSignUp: true }));
  fireEvent.click(await screen.findByRole('button', { name: answer }));
  expect([request.mock.calls.length, navigate.mock.calls[0][0]]).toEqual([timesAsked, 'LoadData']);
});

import { render, screen } from '@testing-library/react';
import { addDays, dayText } from '@/domain/basics/dates';
import { appState } from '@/platform/appState';
import NotificationHandler from './NotificationHandler';
import { AnnouncedReminders } from './NotificationHandlerModel';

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

import { render, screen } from '@testing-library/react';
import { addDays, dayText } from '@/domain/basics/dates';
import NotificationHandler from './NotificationHandler';
import { AnnouncedReminders } from './NotificationHandlerModel';

test('asks for the value of yesterday evening, not for the present one', () => {
  const bloodSugar = { reminder_type: 'plan_reminder', plan_name: 'Blood Glucose', isMeasurement: true };
  const time = `${addDays(dayText(), -1)} 20:30:00`;
  jest.spyOn(AnnouncedReminders.prototype, 'rows', 'get').mockReturnValue([{ ...bloodSugar, time }] as never);
  render(<NotificationHandler navigation={{} as never} />);
  screen.getByText('What was the value?');
});

import { fireEvent, render, screen } from '@testing-library/react';
import { dayText } from '@/domain/basics/dates';
import { fullDateText } from '@/i18n/dates';
import { TimeRangeSheet } from './TimeRangeSheet';

const update = jest.fn();
const sheet = { visible: true, onClose: () => undefined, update, text: 'First and last day' };

test('keeps a medication open-ended when the end tab is only opened', () => {
  render(<TimeRangeSheet {...sheet} allowsNoEnd mode="date" start="2026-05-01" end={null} />);
  fireEvent.click(screen.getByText('End date'));
  fireEvent.click(screen.getByRole('button', { name: 'Done' }));
  expect(update).toHaveBeenLastCalledWith(expect.objectContaining({ isNull: true }));
});

test('shows the current month when a past start date is changed', () => {
  render(<TimeRangeSheet {...sheet} allowsNoEnd mode="date" start="2024-01-31" end={null} />);
  fireEvent.click(screen.getByRole('gridcell', { name: new RegExp(fullDateText(dayText())) }));
  fireEvent.click(screen.getByRole('button', { name: 'Done' }));
  expect(dayText(update.mock.lastCall[0].startTime)).toBe(dayText());
});

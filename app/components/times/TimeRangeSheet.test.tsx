import { fireEvent, render, screen } from '@testing-library/react';
import { TimeRangeSheet } from './TimeRangeSheet';

test('whoever only looks at the last day of a medication doesn’t end it', () => {
  const update = jest.fn();
  const sheet = { visible: true, onClose: () => undefined, update, text: 'First and last day' };
  render(<TimeRangeSheet {...sheet} mayBeOpen mode="date" start="2026-05-01" end={null} />);
  fireEvent.click(screen.getByText('End date'));
  fireEvent.click(screen.getByRole('button', { name: 'Done' }));
  expect(update).toHaveBeenLastCalledWith(expect.objectContaining({ isNull: true }));
});

import { render, screen } from '@testing-library/react';
import { TooFewDaysNotice } from './TooFewDaysNotice';

test('explains how days without a symptom or factor count', () => {
  const { rerender } = render(<TooFewDaysNotice known={11} of="symptoms" />);
  screen.getByText(/^Log it on 3 more days.* tap the X\.$/);
  rerender(<TooFewDaysNotice known={11} of="factor" />);
  screen.getByText(/^Log it on 3 more days.* On a calm one, tap “A quiet day”, for example\.$/);
  rerender(<TooFewDaysNotice known={11} of="sleep" />);
  screen.getByText(/^Log it on 3 more days/);
  expect(screen.queryByText(/tap/)).toBeNull();
});

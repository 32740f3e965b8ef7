import { render, screen } from '@testing-library/react';
import { TooFewDays } from './TooFewDays';

test('whoever waits for what goes with a symptom or a factor reads how days without it count, too', () => {
  const { rerender } = render(<TooFewDays known={11} of="symptoms" />);
  screen.getByText(/^Log it on 3 more days.* tap the X\.$/);
  rerender(<TooFewDays known={11} of="factor" />);
  screen.getByText(/^Log it on 3 more days.* On a calm one, tap “A quiet day”, for example\.$/);
  rerender(<TooFewDays known={11} of="sleep" />);
  screen.getByText(/^Log it on 3 more days/);
  expect(screen.queryByText(/tap/)).toBeNull();
});

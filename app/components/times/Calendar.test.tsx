import { render, screen } from '@testing-library/react';
import { Calendar } from './Calendar';

const isShown = (month: string) => screen.queryByLabelText(`${month}, Choose month and year`) !== null;

test('a calendar for a last day that lies before the first one opens where days can be chosen', () => {
  const { rerender } = render(<Calendar value="2026-03-20" minimum="2026-05-16" />);
  expect(isShown('May 2026')).toBe(true);
  rerender(<Calendar value="2026-06-02" minimum="2026-05-16" />);
  expect(isShown('June 2026')).toBe(true);
});

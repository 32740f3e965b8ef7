import { render, screen } from '@testing-library/react';
import { ListScroll } from '@/components/look/ListScroll';
import type { DaySection } from '@/domain/records/dayReminders';
import { TimeSection } from './TimeSection';
import type { TodayDay } from './TodayDay';
import type { Ways } from './ways';

test.each([
  ['12:45', 'Noon', 'Noon'],
  ['16:30', 'Noon', 'Afternoon'],
  ['18:45', 'Evening', 'Evening'],
])('what is due at %s stands under a word that people have for it', (time, day, said) => {
  const section = { title: `2026-05-22 ${time}:00`, day, data: [] } as unknown as DaySection;
  const nothing = { takenTogether: () => [] } as unknown as TodayDay;
  render(<TimeSection section={section} day={nothing} ways={{} as Ways} scroll={new ListScroll()} />);
  expect(screen.getByRole('heading').textContent).toContain(said);
});

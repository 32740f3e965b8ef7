import { render, screen } from '@testing-library/react';
import { ListScroll } from '@/components/look/ListScroll';
import type { DaySection } from '@/domain/records/dayReminders';
import { TimeSection } from './TimeSection';
import type { TodayModel } from './TodayModel';
import type { AvailableScreens } from './AvailableScreens';

test.each([
  ['12:45', 'Noon', 'Noon'],
  ['16:30', 'Noon', 'Afternoon'],
  ['18:45', 'Evening', 'Evening'],
])('titles the reminders at %s, stored as "%s", with "%s"', (time, day, title) => {
  const section = { title: `2026-05-22 ${time}:00`, day, data: [] } as unknown as DaySection;
  const model = { findBatch: () => [] } as unknown as TodayModel;
  render(
    <TimeSection
      section={section}
      model={model}
      screens={{} as AvailableScreens}
      scroll={new ListScroll()}
    />,
  );
  expect(screen.getByRole('heading').textContent).toContain(title);
});

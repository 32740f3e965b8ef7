import { render, screen } from '@testing-library/react';
import { ListScroll } from '@/components/look/ListScroll';
import type { DaySection } from '@/domain/records/dayReminders';
import translations, { loadLanguage } from '@/i18n/translations';
import { TimeSection } from './TimeSection';
import type { TodayModel } from './TodayModel';
import type { AvailableScreens } from './AvailableScreens';

afterEach(() => translations.setLanguage('en'));

test.each([
  ['12:45', 'Noon', 'en', 'Noon'],
  ['16:30', 'Noon', 'en', 'Afternoon'],
  ['18:45', 'Evening', 'en', 'Evening'],
  ['04:30', 'Night', 'gr', 'Nachts'],
  ['22:00', 'Night', 'gr', 'Zur Nacht'],
] as const)(
  'titles the reminders at %s, stored as "%s", in "%s" with "%s"',
  async (time, day, code, title) => {
    await loadLanguage(code);
    translations.setLanguage(code);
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
  },
);

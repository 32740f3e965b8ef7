import { render, screen } from '@testing-library/react';
import GlobalStore from '@/store/GlobalStore';
import { RecordsPage } from './RecordsPage';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useNavigation: () => ({}),
}));

test.each([
  ['appointment', true, false, 'Turn on notifications'],
  ['appointment', true, true, /we’ll remind you about them/],
  ['condition', false, false, null],
] as const)(
  'on the page of each %s, warns of missing notifications only if there are reminders',
  (kind, hasReminders, isAllowed, text) => {
    GlobalStore.isNotificationAllow = isAllowed;
    render(
      <RecordsPage
        kind={kind}
        hasReminders={hasReminders}
        groups={[]}
        keyOf={() => 1}
        renderRow={() => <></>}
        onAdd={() => undefined}
      />,
    );
    if (text) screen.getByText(text);
    expect(screen.queryByText('Turn on notifications') !== null).toBe(hasReminders && !isAllowed);
  },
);

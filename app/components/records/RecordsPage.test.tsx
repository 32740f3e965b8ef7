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
] as const)('%s: it promises no reminder that can’t ring', (kind, rings, isAllowed, said) => {
  GlobalStore.isNotificationAllow = isAllowed;
  render(
    <RecordsPage
      kind={kind}
      hasReminders={rings}
      groups={[]}
      keyOf={() => 1}
      renderRow={() => <></>}
      onAdd={() => undefined}
    />,
  );
  if (said) screen.getByText(said);
  expect(screen.queryByText('Turn on notifications') !== null).toBe(rings && !isAllowed);
});

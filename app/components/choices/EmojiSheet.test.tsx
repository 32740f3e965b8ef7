/*
 * Renders the sheet against three small mock groups and one recently used emoji, opens it, chooses
 * a group and then searches. The same emoji is in "Recently used" and in "Smileys", which is what
 * puts the removal of duplicates to the test.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { EmojiSheet } from './EmojiSheet';

const mockGroups = [
  { name: 'Smileys', emoji: [['1F600', 'grinning face', 'happy']] },
  { name: 'Food & drink', emoji: [['1F347', 'grapes', 'fruit']] },
  { name: 'Flags', emoji: [['1F3C1', 'chequered flag', 'race']] },
];
jest.mock('@/i18n/languageParts', () => ({
  loadLazyParts: async () => ({ emoji: async () => ({ default: mockGroups }) }),
}));
jest.mock('@/store/stored', () => ({ readStored: async () => ['1F600'] }));

test('starts with the chosen group and finds each emoji once', async () => {
  // jsdom does no layout and reports a width of 0. The sheet would get no columns from that, and
  // so no rows.
  Object.defineProperty(document.documentElement, 'clientWidth', { value: 390 });
  fireEvent(window, new Event('resize'));
  const sheet = (visible: boolean) => (
    <EmojiSheet visible={visible} onClose={jest.fn()} onChoose={jest.fn()} />
  );
  const { rerender } = render(sheet(false));
  rerender(sheet(true));
  const radios = () => screen.queryAllByRole('radio').map((radio) => radio.getAttribute('aria-label'));
  const groups = ['Recently used', 'Smileys', 'Food & drink', 'Flags'];
  fireEvent.click(await screen.findByRole('radio', { name: 'Food & drink' }));
  // "Food & drink" is at index 2, so both groups with the grinning face are cut off above it.
  expect(radios()).toEqual([...groups, 'grapes', 'chequered flag']);
  // The chosen group's name stands in its tab.
  expect(screen.getAllByText(/Food & drink|Flags/)).toHaveLength(3);
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'happy' } });
  // The chips are gone during a search, so the only radio left is the emoji.
  expect(radios()).toEqual(['grinning face']);
});

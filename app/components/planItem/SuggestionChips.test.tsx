/*
 * Checks when suggestions may appear, by rendering the chips again with items arriving before or
 * after the rows below.
 */
import { render, screen } from '@testing-library/react';
import { SuggestionChips } from './SuggestionChips';

test('does not push rows down when suggestions arrive late', () => {
  const items = [{ name: 'Headache' }];
  const chips = (isLoaded: boolean, hasRowsBelow: boolean) => (
    <SuggestionChips
      items={isLoaded ? items : []}
      label="Add a symptom"
      onPress={jest.fn()}
      hasRowsBelow={hasRowsBelow}
    />
  );
  const { rerender, unmount } = render(chips(false, true));
  rerender(chips(true, true));
  expect(screen.queryByRole('button')).toBeNull();
  unmount();
  // A new mount takes its initial state from the items it gets, so chips present from the start
  // are shown despite the rows.
  const next = render(chips(true, true));
  expect(screen.queryByRole('button')).not.toBeNull();
  next.unmount();

  // Without rows, they may arrive late, and stay when the first row is added.
  const empty = render(chips(false, false));
  empty.rerender(chips(true, false));
  empty.rerender(chips(true, true));
  expect(screen.queryByRole('button')).not.toBeNull();
});

/*
 * Rerenders one component with changing text and visibility, and compares all calls of the mocked
 * `announce`.
 */
import { render } from '@testing-library/react';
import { announce } from '@/platform/announce';
import { IsScreenShown } from './IsScreenShown';
import { useAnnounceChanges } from './useAnnounceChanges';

jest.mock('@/platform/announce', () => ({ announce: jest.fn() }));

function Day({ text }: { text: string }) {
  useAnnounceChanges(text);
  return null;
}

test('announces a change only while its screen is in front', () => {
  const page = (text: string, isShown: boolean) => (
    <IsScreenShown value={isShown}>
      <Day text={text} />
    </IsScreenShown>
  );
  const { rerender } = render(page('Sunday', true));
  rerender(page('Monday', true));
  rerender(page('Monday', false));
  rerender(page('Tuesday', false));
  // The hook stored "Tuesday" while hidden, so returning to the front finds no difference.
  // "Sunday" is silent too, being the ref's initial value.
  rerender(page('Tuesday', true));
  expect(jest.mocked(announce).mock.calls).toEqual([['Monday']]);
});

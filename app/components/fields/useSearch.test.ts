import { act, renderHook } from '@testing-library/react';
import { useSearch } from './useSearch';

test('is pending from the first letter until the result arrives', async () => {
  jest.useFakeTimers();
  const answers: Record<string, (found: string[]) => void> = {};
  const search = (text: string) => new Promise<string[]>((answer) => (answers[text] = answer));
  const hook = renderHook(({ text }) => useSearch(search, text), { initialProps: { text: '' } });
  const { result, rerender } = hook;
  expect(result.current.isPending).toBe(false);
  rerender({ text: 'ibu' });
  expect([result.current.isPending, result.current.isSearching]).toEqual([true, false]);
  await act(() => jest.advanceTimersByTimeAsync(300));
  expect([result.current.isPending, result.current.isSearching]).toEqual([true, true]);
  await act(async () => answers.ibu(['Ibuprofen']));
  expect(result.current).toEqual({ found: ['Ibuprofen'], isSearching: false, isPending: false });
  jest.useRealTimers();
});

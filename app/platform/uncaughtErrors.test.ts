/*
 * Runs the browser and the phone form of `reportUncaughtErrors` against simulated events and a
 * simulated global handler, to check what is reported and when the former handler takes over.
 */
import { reportUncaughtErrors as watchBrowser } from './uncaughtErrors.web';

const { reportUncaughtErrors: watchPhone } =
  jest.requireActual<typeof import('./uncaughtErrors')>('./uncaughtErrors.ts');

test('reports errors and rejections in browsers', () => {
  const reported: unknown[] = [];
  watchBrowser(async (error) => void reported.push(error));
  window.dispatchEvent(new ErrorEvent('error', { error: 'an error' }));
  // Has a message but a null `error`, so it must not be reported.
  window.dispatchEvent(new ErrorEvent('error', { message: 'ResizeObserver loop' }));
  const broken = new DOMException('The play() request was interrupted', 'AbortError');
  for (const reason of ['a rejection', broken])
    window.dispatchEvent(Object.assign(new Event('unhandledrejection'), { reason }));
  expect(reported).toEqual(['an error', 'a rejection']);
});

test.each([
  ['is out', () => Promise.resolve(), 0],
  ['fails', () => Promise.reject(new Error('No report')), 0],
  ['gets stuck', () => new Promise<void>(() => undefined), 1_000],
])('ends the app on phones when the report %s', async (_name, report, wait) => {
  jest.useFakeTimers();
  const before = jest.fn();
  let handler = before;
  const ErrorUtils = {
    getGlobalHandler: () => handler,
    setGlobalHandler: (next: typeof before) => (handler = next),
  };
  Object.assign(globalThis, { ErrorUtils });
  watchPhone(report);
  // By now, `handler` is the one that `watchPhone` has set, and `before` is the former one it
  // wraps.
  handler('an error', true);
  expect(before).not.toHaveBeenCalled();
  // Advancing by 0 ms still lets promise callbacks run, but not the timeout of 1,000 ms: in the
  // first two cases, the settled report alone must lead to `before`.
  await jest.advanceTimersByTimeAsync(wait);
  expect(before.mock.calls).toEqual([['an error', true]]);
  jest.useRealTimers();
});

/*
 * Tests the browser's `WebPage` in the time before its frame reports a load, when a timer checks
 * the frame every 100 ms. Fake timers move that check forward.
 */
import { act, render } from '@testing-library/react';
import { WebPage } from './WebPage.web';

test('reports a page that did not load, although the browser fires no event', () => {
  jest.useFakeTimers();
  const onFailure = jest.fn();
  const { container } = render(
    <WebPage address="http://localhost/pages/a" onLoading={() => undefined} onFailure={onFailure} />,
  );
  act(() => void jest.advanceTimersByTime(1000));
  expect(onFailure).not.toHaveBeenCalled();
  // Imitates a frame whose document can't be read. Before this, the document exists, so ten checks
  // pass without a failure.
  Object.defineProperty(container.querySelector('iframe')!, 'contentDocument', { value: null });
  act(() => void jest.advanceTimersByTime(1000));
  expect(onFailure).toHaveBeenCalled();
});

test('passes on a link that is pressed before the page’s fonts have loaded', () => {
  jest.useFakeTimers();
  const onLink = jest.fn();
  const ignore = () => undefined;
  const { container } = render(
    <WebPage address="http://localhost/pages/a" onLoading={ignore} onFailure={ignore} onLink={onLink} />,
  );
  const page = container.querySelector('iframe')!.contentDocument!;
  page.write('<a href="http://localhost/today"><b>Today</b></a>');
  act(() => void jest.advanceTimersByTime(100));
  // Clicks the bold word, not the link itself, so the handler has to find the enclosing `a`.
  page.querySelector('b')!.click();
  expect(onLink.mock.calls).toEqual([['http://localhost/today']]);
});

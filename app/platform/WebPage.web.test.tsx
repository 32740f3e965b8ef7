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
  Object.defineProperty(container.querySelector('iframe')!, 'contentDocument', { value: null });
  act(() => void jest.advanceTimersByTime(1000));
  expect(onFailure).toHaveBeenCalled();
});

import { act, fireEvent, render, screen } from '@testing-library/react';
import { AppUpdateModal } from './notices';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  [true, 29_000, 0],
  [true, 31_000, 1],
  [false, 100, 1],
])(
  'for a new version (forced upgrade: %s) after %i ms, Escape closes the notice %i times',
  (forcedUpgrade, wait, closed) => {
    const onCancel = jest.fn();
    const others = { onUpgrade: jest.fn(), onSuccess: jest.fn() };
    render(
      <AppUpdateModal
        visible
        appVersion="3.2"
        forcedUpgrade={forcedUpgrade}
        onCancel={onCancel}
        {...others}
      />,
    );
    act(() => jest.advanceTimersByTime(wait));
    expect(screen.queryAllByRole('button', { name: 'Close' })).toHaveLength(closed);
    fireEvent.keyUp(document, { key: 'Escape' });
    expect(onCancel).toHaveBeenCalledTimes(closed);
  },
);

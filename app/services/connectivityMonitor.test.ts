/*
 * Records each applied state with its fake-clock time, which checks the delays as well as the
 * order.
 */
import { ConnectivityMonitor } from './connectivityMonitor';

test('ignores a late "connected" after a newer "offline"', () => {
  jest.useFakeTimers();
  const applied: string[] = [];
  const started = Date.now();
  const monitor = new ConnectivityMonitor((connected) =>
    applied.push(`${connected} at ${Date.now() - started}`),
  );
  monitor.listener(true); // applied after 1 s
  jest.advanceTimersByTime(900);
  monitor.listener(true); // due after 2 s, at 2900
  // Reaches 1100, past the first report's application at 1000, which resets the delay to 1 s.
  jest.advanceTimersByTime(200);
  monitor.listener(null); // due after 1 s, at 2100
  jest.advanceTimersByTime(5000);
  expect(applied).toEqual(['true at 1000', 'false at 2100']);
  jest.useRealTimers();
});

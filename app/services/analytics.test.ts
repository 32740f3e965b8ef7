import { outsideServices } from '@/config/outsideServices';
import { AnalyticsService, reportError, startMonitoring, startTrace } from './analytics';
import { outsideClient } from './httpClient';

jest.mock('@/platform/storage', () => ({ storage: {} }));
jest.mock('@/platform/secureStorage', () => ({ secureStorage: {} }));
jest.mock('@/platform/connectivity', () => ({ connectivity: {} }));

test('events go out together, with the person’s id and no more; without a service none does', async () => {
  jest.useFakeTimers();
  const post = jest.spyOn(outsideClient, 'post').mockRejectedValue(new Error('Network Error'));
  startMonitoring();
  AnalyticsService.trackSingleEvent('before');
  outsideServices.monitoring.address = 'https://monitoring.example';
  startMonitoring();
  AnalyticsService.identify(7);
  AnalyticsService.trackSingleEvent('s_fluid');
  const trace = startTrace('login_api_time');
  jest.advanceTimersByTime(500);
  trace.stop();
  try {
    JSON.parse('{"note": my secret}');
  } catch (error) {
    reportError(error);
  }
  await jest.advanceTimersByTimeAsync(10_000);
  expect(post).toHaveBeenCalledTimes(1);
  const [address, body] = post.mock.calls[0] as [string, any];
  expect(address).toBe('https://monitoring.example');
  const time = expect.any(String);
  expect(body.lines).toEqual([
    { kind: 'event', name: 's_fluid', properties: {}, user_id: 7, time },
    { kind: 'trace', name: 'login_api_time', duration: 500, metrics: { user: 7 }, user_id: 7, time },
    { kind: 'crash', name: 'error', details: 'SyntaxError', user_id: 7, time },
  ]);
  jest.useRealTimers();
});

import { outsideServices } from '@/config/outsideServices';
import { AnalyticsService, reportError, startMonitoring, startTrace } from './analytics';
import { thirdPartyClient } from './httpClient';

jest.mock('@/platform/storage', () => ({ storage: {} }));
jest.mock('@/platform/secureStorage', () => ({ secureStorage: {} }));
jest.mock('@/platform/connectivity', () => ({ connectivity: {} }));
const mockUncaught = { report: async (_error: unknown): Promise<void> => undefined };
jest.mock('@/platform/uncaughtErrors', () => ({
  reportUncaughtErrors: (report: typeof mockUncaught.report) => void (mockUncaught.report = report),
}));

test('sends events in batches with only the user’s id, and none without a configured service', async () => {
  jest.useFakeTimers();
  const post = jest.spyOn(thirdPartyClient, 'post').mockRejectedValue(new Error('Network Error'));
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
    {
      kind: 'crash',
      name: 'error',
      details: expect.stringMatching(/^SyntaxError: analytics\.test\.ts:\d+:\d+$/),
      user_id: 7,
      time,
    },
  ]);
  jest.useRealTimers();
});

const useText = (text: any) => 'mood' in text;
const useRecord = (records: any) => records['my secret'].name;

test.each([
  [
    'a value of the wrong kind',
    () => useText('my secret'),
    /^TypeError: Cannot use: analytics\.test\.ts:\d+/,
  ],
  ['a missing record', () => useRecord(undefined), /^TypeError: Cannot read properties of undefined: ana/],
  ['something else than an error', () => Promise.reject('my secret'), /^Error: string$/],
])('reports %s once and without user data, even if the report fails', async (_name, work, details) => {
  const problems: string[] = [];
  jest.spyOn(thirdPartyClient, 'post').mockImplementation((_address, body: any) => {
    problems.push(...body.lines.map((line: any) => line.details));
    throw new Error('No report');
  });
  // The failure of a report is itself an uncaught error.
  const tell = async (error: unknown): Promise<void> => {
    if (problems.length < 9) await mockUncaught.report(error).catch(tell);
  };
  for (let times = 0; times < 2; times++) await (async () => work())().catch(tell);
  expect(problems.filter((problem) => !problem.startsWith('Error: No report'))).toEqual([
    expect.stringMatching(details),
  ]);
  expect(problems.length).toBeLessThan(3);
});

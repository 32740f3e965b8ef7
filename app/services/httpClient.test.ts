/*
 * Runs the HTTP client against a fake axios adapter, so that each test decides what the network
 * answers and when. `clientThatGets` loads a fresh copy of the client on each call, because the
 * client creates its axios instance with the first request and then keeps it, adapter included.
 */
import axios, { type AxiosAdapter } from 'axios';
import type { HttpClient } from './httpClient';

/** Returns the client with a mock network. */
async function clientThatGets(data: string, adapter?: AxiosAdapter): Promise<HttpClient> {
  jest.resetModules();
  const answer = { data, status: 200, statusText: '', headers: {} };
  axios.defaults.adapter = adapter ?? (async (config) => ({ ...answer, config }));
  // The client has to get this very axios: after the module reset it would load another copy,
  // whose defaults lack the adapter.
  jest.doMock('axios', () => ({ __esModule: true, default: axios }));
  return (await import('./httpClient')).httpClient;
}

test('rejects an HTML page, whatever its status', async () => {
  const client = await clientThatGets('\n<!doctype html><title>Welcome to our hotel</title>');
  for (const ask of [client.get('api/one'), client.post('api/two', {})]) {
    await expect(ask).rejects.toThrow('A page');
  }
  expect((await (await clientThatGets('{"data":1}')).get('api/one')).data).toEqual({ data: 1 });
});

test('times out only when no more data arrives', async () => {
  jest.useFakeTimers();
  const pieces = [10_000, 10_000, 10_000];
  const client = await clientThatGets(
    '',
    (config) =>
      new Promise((resolve, reject) => {
        // An adapter has to honour the abort signal itself. Without this listener, the stalled
        // request would succeed after 16 seconds.
        config.signal!.addEventListener!('abort', () => reject(new Error('canceled')));
        const next = () => {
          config.onDownloadProgress!({} as any);
          const pause = pieces.shift();
          if (pause) setTimeout(next, pause);
          else resolve({ data: 'all', status: 200, statusText: '', headers: {}, config });
        };
        next();
      }),
  );
  const long = client.get('api/one');
  // Three pauses of 10 seconds make twice the limit of 15, but each piece of data restarts the
  // timer.
  await jest.advanceTimersByTimeAsync(30_000);
  expect((await long).data).toBe('all');

  pieces.push(16_000);
  const silent = expect(client.get('api/one')).rejects.toThrow('timeout of 15000ms exceeded');
  await jest.advanceTimersByTimeAsync(16_000);
  await silent;
  jest.useRealTimers();
});

test('extends the timeout for a photo by its size', async () => {
  const times: number[] = [];
  const client = await clientThatGets('', async (config) => {
    times.push(config.timeout!);
    return { data: '{}', status: 200, statusText: '', headers: {}, config };
  });
  await client.post('api/one', { text: 'a word' });
  // About 500,000 characters at 8 per millisecond add 62.5 seconds to the usual 15, which makes
  // some 77.5.
  await client.post('api/one', { photo: 'x'.repeat(500_000) });
  const [short, long] = times.map((time) => Math.round(time / 1000));
  // Half a megabyte at 12 kB a second takes 42 seconds.
  expect(short).toBe(15);
  expect(long).toBeGreaterThan(50);
});

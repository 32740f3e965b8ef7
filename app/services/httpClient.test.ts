import axios from 'axios';
import type { HttpClient } from './httpClient';

/** The client, with whatever comes over the wire. */
async function clientThatGets(data: string): Promise<HttpClient> {
  jest.resetModules();
  axios.defaults.adapter = async (config) => ({ data, status: 200, statusText: '', headers: {}, config });
  jest.doMock('axios', () => ({ __esModule: true, default: axios }));
  return (await import('./httpClient')).httpClient;
}

test('a page is no answer, however well it went', async () => {
  const client = await clientThatGets('\n<!doctype html><title>Welcome to our hotel</title>');
  for (const ask of [client.get('api/one'), client.post('api/two', {})]) {
    await expect(ask).rejects.toThrow('A page');
  }
  expect((await (await clientThatGets('{"data":1}')).get('api/one')).data).toEqual({ data: 1 });
});

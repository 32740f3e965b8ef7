/*
 * Checks `detectText` against a stubbed `post`, so no request leaves the test. Each queued answer
 * serves one call, in the order in which they are queued.
 */
import { outsideServices } from '@/config/outsideServices';
import { thirdPartyClient } from './httpClient';
import { detectText } from './textDetection';

test('returns the texts on a photo, an empty list without any, and throws on a failure', async () => {
  outsideServices.textDetection = { address: 'https://texts.example/', key: 'abc' };
  // The first entry is the whole text and the second a word. The empty one has no `description`,
  // so it must drop out of the list.
  const texts = [{ description: 'Iron 14 mg' }, { description: 'Iron' }, {}];
  const post = jest.spyOn(thirdPartyClient, 'post');
  post.mockResolvedValueOnce({ data: { responses: [{ textAnnotations: texts }] } });
  expect(await detectText('data:image/jpeg;base64,QUJD')).toEqual(['Iron 14 mg', 'Iron']);
  // The address is configured with a slash at its end, which must not be doubled in the path.
  const [address, body, { params }] = post.mock.lastCall as [string, any, any];
  expect([address, body.requests[0].image.content, params]).toEqual([
    'https://texts.example/v1/images:annotate',
    'QUJD',
    { key: 'abc' },
  ]);
  post.mockResolvedValueOnce({ data: { responses: [{}] } });
  expect(await detectText('data:image/jpeg;base64,QUJD')).toEqual([]);
  post.mockRejectedValueOnce(new Error('Network Error'));
  await expect(detectText('data:image/jpeg;base64,QUJD')).rejects.toThrow('Network Error');
});

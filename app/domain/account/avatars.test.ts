import { createHash } from 'node:crypto';
import { pictureOfOthers, userAvatarSource } from './avatars';
import { md5 } from '../basics/md5';

test.each(['', 'abc', '100001anna', '7Jürgen Müßig 🙂', 'x'.repeat(55), 'x'.repeat(56), 'x'.repeat(200)])(
  'the digest of %j is the one that the service computes',
  (text) => expect(md5(text)).toBe(createHash('md5').update(text).digest('hex')),
);

test.each([
  [1, /assets\/img\/user\/[0-9a-f]{32}\.jpg\?time=9$/],
  ['15', /[0-9a-f]{32}\.jpeg\?time=9$/],
  [2, /[0-9a-f]{32}\.png\?time=9$/],
  ['data:image/png;base64,AA==', /^data:image\/png;base64,AA==$/],
])('the avatar code %j is a photo', (code, uri) => {
  const source = userAvatarSource(code, { userId: 7, userName: 'anna', time: 9 });
  expect(source).toEqual({ uri: expect.stringMatching(uri) });
});

test.each([[5], ['5']])('the avatar code %j is a picture of the app', (code) => {
  expect(userAvatarSource(code, { userId: 7, userName: 'anna', time: 9 })).toEqual({ emoji: '🐼' });
});

test('the picture of somebody else is one of ours', () => {
  const codes = ['15', 5, 'https://elsewhere.example/me.png', 'data:image/png;base64,AA==', null];
  expect(codes.map(pictureOfOthers)).toEqual([15, 5, null, null, null]);
});

test.each([[0], [''], [null], ['javascript:alert(1)'], [999]])('the avatar code %j shows nothing', (code) => {
  expect(userAvatarSource(code, { userId: 7, userName: 'anna', time: 9 })).toBeNull();
});

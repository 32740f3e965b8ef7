import { createHash } from 'node:crypto';
import { safeAvatarCode, userAvatarSource } from './avatars';
import { md5 } from '../basics/md5';

test.each(['', 'abc', '100001anna', '7Jürgen Müßig 🙂', 'x'.repeat(55), 'x'.repeat(56), 'x'.repeat(200)])(
  'calculates the MD5 digest of %j',
  (text) => expect(md5(text)).toBe(createHash('md5').update(text).digest('hex')),
);

test.each([
  [1, /assets\/img\/user\/[0-9a-f]{32}\.jpg\?time=9$/],
  ['15', /[0-9a-f]{32}\.jpeg\?time=9$/],
  [2, /[0-9a-f]{32}\.png\?time=9$/],
  ['data:image/png;base64,AA==', /^data:image\/png;base64,AA==$/],
])('shows a photo for the avatar code %j', (code, uri) => {
  const source = userAvatarSource(code, { userId: 7, userName: 'anna', time: 9 });
  expect(source).toEqual({ uri: expect.stringMatching(uri) });
});

test.each([[5], ['5']])('shows an emoji for the avatar code %j', (code) => {
  expect(userAvatarSource(code, { userId: 7, userName: 'anna', time: 9 })).toEqual({ emoji: '🐼' });
});

test('accepts only avatar codes, and no addresses, from other users', () => {
  const codes = ['15', 5, 'https://elsewhere.example/me.png', 'data:image/png;base64,AA==', null];
  expect(codes.map(safeAvatarCode)).toEqual([15, 5, null, null, null]);
});

test.each([[0], [''], [null], ['javascript:alert(1)'], [999]])(
  'shows nothing for the avatar code %j',
  (code) => {
    expect(userAvatarSource(code, { userId: 7, userName: 'anna', time: 9 })).toBeNull();
  },
);

import { readByteRange } from './byteRange';

test.each([
  [undefined, 200, '0123456789', undefined],
  ['bytes=0-1', 206, '01', 'bytes 0-1/10'],
  ['bytes=4-', 206, '456789', 'bytes 4-9/10'],
  ['bytes=8-99', 206, '89', 'bytes 8-9/10'],
  ['bytes=-3', 206, '789', 'bytes 7-9/10'],
  ['bytes=10-', 416, undefined, 'bytes */10'],
  ['bytes=0-1,4-5', 200, '0123456789', undefined],
])('answers the range %s', (range, code, text, place) => {
  const part = readByteRange(Buffer.from('0123456789'), range);
  expect([part.code, part.body?.toString(), part.headers['content-range']]).toEqual([code, text, place]);
});

import { timeAt } from './clocks';

const now = new Date('2024-05-22T22:30:00Z');

test.each([
  ['Europe/Berlin', '2024-05-23 00:30:00'],
  ['America/New_York', '2024-05-22 18:30:00'],
  ['Asia/Kolkata', '2024-05-23 04:00:00'],
  ['nowhere', undefined],
  [undefined, undefined],
])('in %s it is %s', (place, time) => expect(timeAt(place, now)).toBe(time));

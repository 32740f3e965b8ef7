import * as zones from '@/platform/zones';
import { timeAt } from './clocks';
import GlobalStore from './GlobalStore';
import { ownRecords } from './ReportScope';

const now = new Date('2024-05-22T22:30:00Z');

test.each([
  ['Europe/Berlin', '2024-05-23 00:30:00'],
  ['America/New_York', '2024-05-22 18:30:00'],
  ['Asia/Kolkata', '2024-05-23 04:00:00'],
  ['nowhere', undefined],
  [undefined, undefined],
])('in %s it is %s', (place, time) => expect(timeAt(place, now)).toBe(time));

test('on the day of a flight, and on that alone, nobody says how long ago something was', async () => {
  const place = jest.spyOn(zones, 'placeOfClocks').mockReturnValue('Europe/Berlin');
  const seen: boolean[] = [];
  for (const next of ['Europe/Berlin', 'Europe/Paris', 'Asia/Tokyo', 'Asia/Tokyo']) {
    place.mockReturnValue(next);
    await GlobalStore.noteClocks();
    seen.push(GlobalStore.hasNewClocks);
  }
  expect(seen).toEqual([false, false, true, true]);
  expect(ownRecords.now()).toBeUndefined();
  GlobalStore.today = '2099-01-01';
  expect(GlobalStore.hasNewClocks).toBe(false);
});

/*
 * Checks the local time in a zone and two answers that build on it: whether the user's own zone is
 * new today, and which day and time it is for another user. The tests share one `GlobalStore`,
 * whose `today` carries over: the second test leaves it in 2099, so the third sets it again before
 * it reads anything.
 */
import * as zones from '@/platform/utcOffset';
import { timeAt } from './clocks';
import { journal } from '@/services/data';
import GlobalStore from './GlobalStore';
import { othersReports } from './othersReports';
import { ownRecords } from './ReportScope';

/**
 * Late evening in UTC, so that the date depends on the zone: Berlin at +2 is already on the 23rd,
 * New York at -4 still on the 22nd.
 */
const now = new Date('2024-05-22T22:30:00Z');

test.each([
  ['Europe/Berlin', '2024-05-23 00:30:00'],
  ['America/New_York', '2024-05-22 18:30:00'],
  ['Asia/Kolkata', '2024-05-23 04:00:00'],
  ['nowhere', undefined],
  [undefined, undefined],
])('returns for %s the time %s', (place, time) => expect(timeAt(place, now)).toBe(time));

test('returns the same time on iPhones that write "4:05 PM" whatever is asked for', () => {
  // Keeps the real constructor, as the mock would otherwise call itself without end.
  const { DateTimeFormat } = Intl;
  const format = jest
    .spyOn(Intl, 'DateTimeFormat')
    .mockImplementation((tag, options) => new DateTimeFormat(tag, { ...options, hourCycle: 'h12' }));
  const times = ['00:05', '07:05', '12:05', '16:05'].map((time) => `2024-05-22 ${time}:00`);
  // Abidjan is at UTC+0, so each text must come back unchanged, even 00:05 and 12:05, which a
  // 12-hour clock both writes as 12:05.
  expect(times.map((time) => timeAt('Africa/Abidjan', new Date(`${time}Z`)))).toEqual(times);
  format.mockRestore();
});

test('hides how long ago entries were made on the first day in a new time zone', async () => {
  const place = jest.spyOn(zones, 'currentTimeZone').mockReturnValue('Europe/Berlin');
  const seen: boolean[] = [];
  // Paris has the same offset as Berlin, so going there doesn't count as a change. Tokyo still
  // counts at the second call on that day.
  for (const next of ['Europe/Berlin', 'Europe/Paris', 'Asia/Tokyo', 'Asia/Tokyo']) {
    place.mockReturnValue(next);
    await GlobalStore.noteTimeZone();
    seen.push(GlobalStore.hasNewTimeZone);
  }
  expect(seen).toEqual([false, false, true, true]);
  expect(ownRecords.now()).toBeUndefined();
  GlobalStore.today = '2099-01-01';
  expect(GlobalStore.hasNewTimeZone).toBe(false);
});

test('shows another user’s logs in their time zone, and no time on the day of their flight', async () => {
  await journal.load();
  jest.useFakeTimers({ now });
  GlobalStore.today = '2024-05-23';
  const person = { id: 1, user_id: 7, user: 'kim', time_zone: 'America/New_York' };
  const see = (told: object) => {
    GlobalStore.updateCaregiversAndDependents({ caregivers: [], dependents: [{ ...person, ...told }] });
    const source = othersReports(7);
    return [source.today(), source.now()];
  };
  expect(see({})).toEqual(['2024-05-22', '2024-05-22 18:30:00']);
  // The arrival is compared with the 22nd, the day in New York, and not with the 23rd, the day on
  // this phone.
  expect(see({ arrived_on: '2024-05-22' })).toEqual(['2024-05-22', undefined]);
  expect(see({ arrived_on: '2024-05-21' })).toEqual(['2024-05-22', '2024-05-22 18:30:00']);
  // Without a known time zone, uses the phone's own day.
  expect(see({ time_zone: undefined })).toEqual(['2024-05-23', undefined]);
  jest.useRealTimers();
});

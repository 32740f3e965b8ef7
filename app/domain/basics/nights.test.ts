/*
 * Checks how sleep segments become nights, which night belongs to a day, and how two times of day
 * make a night. Short texts stand for dates: `at` turns them into local times, and `describeNight`
 * turns results back into texts, so that a failed case is easy to read. The cases sit close to the
 * limits for breaks and for the length of a night.
 */
import { nightBetween, longestNightOn, detectNights } from './nights';

/** "5 23:10" is ten past eleven on the fifth of March. */
function at(text: string): Date {
  const [day, hour, minute] = text.split(/[ :]/).map(Number);
  // Months count from 0, so 2 is March.
  return new Date(2024, 2, day, hour, minute);
}
const describeNight = ({ start, end, minutes }: { start: Date; end: Date; minutes: number }) =>
  [start, end].map((time) => `${time.getDate()} ${time.toTimeString().slice(0, 5)}`).concat(String(minutes));

/**
 * A piece without a stage is read as one of unknown stage, which counts for every setting.
 */
type Piece = [from: string, to: string, stage?: string];

// Each case gives a name, the index of the wanted stage, the segments and the expected nights. A
// break of 239 minutes (06:00 to 09:59) joins, while 240 split. The naps are all less than four
// hours apart, so they first form one night of 32 hours, which is then split at its breaks of two
// hours or more. The 19 hours from 20:00 to 15:00 have no such break and split at the longest, 90
// minutes.
test.each<[string, number, Piece[], string[][]]>([
  ['no readings', 0, [], []],
  [
    'a short break does not end a night',
    1,
    [
      ['4 23:00', '5 02:00', 'inBed'],
      ['5 02:30', '5 07:00', 'inBed'],
    ],
    [['4 23:00', '5 07:00', '450']],
  ],
  [
    'overlapping data of phone and watch counts once',
    0,
    [
      ['5 01:00', '5 03:00', 'deep'],
      ['4 23:00', '5 07:00', 'asleep'],
      ['5 06:00', '5 07:30', 'core'],
    ],
    [['4 23:00', '5 07:30', '510']],
  ],
  [
    'four hours awake separate two nights',
    0,
    [
      ['5 00:00', '5 06:00'],
      ['5 09:59', '5 10:30'],
      ['5 14:30', '5 15:00'],
    ],
    [
      ['5 00:00', '5 10:30', '391'],
      ['5 14:30', '5 15:00', '30'],
    ],
  ],
  [
    'only the chosen stage counts, and no empty segment',
    2,
    [
      ['5 00:00', '5 01:00', 'deep'],
      ['5 01:00', '5 02:00', 'rem'],
      ['5 03:00', '5 03:00', 'deep'],
    ],
    [['5 00:00', '5 01:00', '60']],
  ],
  [
    'time asleep replaces time in bed if the watch has no other',
    1,
    [
      ['4 23:00', '5 02:00', 'core'],
      ['5 02:30', '5 07:00', 'rem'],
      ['5 22:00', '6 06:00', 'inBed'],
      ['5 22:30', '6 05:00', 'asleep'],
    ],
    [
      ['4 23:00', '5 07:00', '450'],
      ['5 22:00', '6 06:00', '480'],
    ],
  ],
  [
    'naps between two nights stay apart',
    0,
    [
      ['4 23:00', '5 07:00'],
      ['5 10:30', '5 11:30'],
      ['5 15:00', '5 16:00'],
      ['5 19:30', '5 20:00'],
      ['5 23:00', '6 07:00'],
    ],
    [
      ['4 23:00', '5 07:00', '480'],
      ['5 10:30', '5 11:30', '60'],
      ['5 15:00', '5 16:00', '60'],
      ['5 19:30', '5 20:00', '30'],
      ['5 23:00', '6 07:00', '480'],
    ],
  ],
  [
    'a night that is too long is split at its longest break',
    0,
    [
      ['4 20:00', '5 05:00'],
      ['5 06:30', '5 13:00'],
      ['5 14:00', '5 15:00'],
    ],
    [
      ['4 20:00', '5 05:00', '540'],
      ['5 06:30', '5 15:00', '450'],
    ],
  ],
  [
    'time in bed includes the time asleep',
    1,
    [
      ['4 23:00', '5 06:40', 'asleep'],
      ['5 06:13', '5 07:00', 'inBed'],
    ],
    [['4 23:00', '5 07:00', '480']],
  ],
  ['other sleep does not count as deep sleep', 2, [['5 00:00', '5 06:00', 'asleep']], []],
])('detects nights: %s', (_, stage, pieces, nights) => {
  const readings = pieces.map(([from, to, kind]) => ({ from: at(from), to: at(to), stage: kind ?? null }));
  // Compares times and minutes only. `describeNight` drops the `stage` and `sleeps` of a night.
  expect(detectNights(readings, stage).map(describeNight)).toEqual(nights);
});

test('finds the longest night that ends on a day', () => {
  const night = (start: string, end: string) => ({
    start: at(start),
    end: at(end),
    minutes: (at(end).getTime() - at(start).getTime()) / 60_000,
  });
  const nights = [night('3 23:00', '4 07:00'), night('4 23:00', '5 06:00'), night('5 13:00', '5 13:30')];
  // Two nights end on the fifth, and the one of 420 minutes wins over the one of 30. `toBe`
  // demands the same object, not a copy.
  expect(longestNightOn('2024-03-05', nights)).toBe(nights[1]);
  // The added night lasts 32 hours, more than the 24 allowed, and no other ends on the sixth.
  expect(longestNightOn('2024-03-06', [...nights, night('4 23:00', '6 07:00')])).toBeUndefined();
});

test.each([
  ['23:00', '07:00', '4 23:00', '5 07:00'],
  ['13:00', '14:20', '5 13:00', '5 14:20'],
  ['07:00', '07:00', '4 07:00', '5 07:00'],
])('finds the night from %s to %s', (bed, up, start, end) => {
  // The days 9 and 1 must not matter, as only hour and minute are taken from both times.
  expect(nightBetween(at(`9 ${bed}`), at(`1 ${up}`), '2024-03-05')).toEqual({
    start: at(start),
    end: at(end),
  });
});

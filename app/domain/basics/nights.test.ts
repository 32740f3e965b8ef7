import { nightBetween, nightOn, nightsOf } from './nights';

/** "5 23:10" is ten past eleven on the fifth of March. */
function at(text: string): Date {
  const [day, hour, minute] = text.split(/[ :]/).map(Number);
  return new Date(2024, 2, day, hour, minute);
}
const said = ({ start, end, minutes }: { start: Date; end: Date; minutes: number }) =>
  [start, end].map((time) => `${time.getDate()} ${time.toTimeString().slice(0, 5)}`).concat(String(minutes));

type Piece = [from: string, to: string, stage?: string];

test.each<[string, number, Piece[], string[][]]>([
  ['no readings', 0, [], []],
  [
    'one waking does not cut a night short',
    1,
    [
      ['4 23:00', '5 02:00', 'inBed'],
      ['5 02:30', '5 07:00', 'inBed'],
    ],
    [['4 23:00', '5 07:00', '450']],
  ],
  [
    'phone and watch have noticed the same, in any order',
    0,
    [
      ['5 01:00', '5 03:00', 'deep'],
      ['4 23:00', '5 07:00', 'asleep'],
      ['5 06:00', '5 07:30', 'core'],
    ],
    [['4 23:00', '5 07:30', '510']],
  ],
  [
    'four hours awake make two of it',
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
    'only the stage that counts, and no piece without a length',
    2,
    [
      ['5 00:00', '5 01:00', 'deep'],
      ['5 01:00', '5 02:00', 'rem'],
      ['5 03:00', '5 03:00', 'deep'],
    ],
    [['5 00:00', '5 01:00', '60']],
  ],
  [
    'a watch tells of sleep only, a phone of the next night in bed',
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
    'who is ill naps between two nights',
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
    'who hardly gets up sleeps twice at the longest break',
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
    'the phone has noticed only the end of the night in bed',
    1,
    [
      ['4 23:00', '5 06:40', 'asleep'],
      ['5 06:13', '5 07:00', 'inBed'],
    ],
    [['4 23:00', '5 07:00', '480']],
  ],
  ['who counts deep sleep gets no other', 2, [['5 00:00', '5 06:00', 'asleep']], []],
])('nights from readings: %s', (_, stage, pieces, nights) => {
  const readings = pieces.map(([from, to, kind]) => ({ from: at(from), to: at(to), stage: kind ?? null }));
  expect(nightsOf(readings, stage).map(said)).toEqual(nights);
});

test('a day’s night is the longest that ends on it', () => {
  const night = (start: string, end: string) => ({
    start: at(start),
    end: at(end),
    minutes: (at(end).getTime() - at(start).getTime()) / 60_000,
  });
  const nights = [night('3 23:00', '4 07:00'), night('4 23:00', '5 06:00'), night('5 13:00', '5 13:30')];
  expect(nightOn('2024-03-05', nights)).toBe(nights[1]);
  expect(nightOn('2024-03-06', [...nights, night('4 23:00', '6 07:00')])).toBeUndefined();
});

test.each([
  ['23:00', '07:00', '4 23:00', '5 07:00'],
  ['13:00', '14:20', '5 13:00', '5 14:20'],
  ['07:00', '07:00', '4 07:00', '5 07:00'],
])('to bed at %s, up at %s', (bed, up, start, end) => {
  expect(nightBetween(at(`9 ${bed}`), at(`1 ${up}`), '2024-03-05')).toEqual({
    start: at(start),
    end: at(end),
  });
});

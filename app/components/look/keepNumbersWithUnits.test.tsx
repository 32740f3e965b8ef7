/*
 * Checks on whole phrases in several languages which gaps are made unbreakable and which stay
 * ordinary spaces, where a line may still wrap.
 */
import { keepNumbersWithUnits } from './keepNumbersWithUnits';

test.each([
  ['Last time: 10000 IU', 'Last time: 10000~IU'],
  ['52 doses left · 8:00 PM and 9:30 PM', '52~doses~left~· 8:00~PM and 9:30~PM'],
  ['100 mg · Noch 19 Dosen · 07:00', '100~mg~· Noch~19~Dosen~· 07:00'],
  ['В прошлый раз 0,2 мл, 2 таблетки', 'В прошлый раз 0,2~мл, 2~таблетки'],
  ['पिछली बार 300 मि.ली.', 'पिछली बार 300~मि.ली.'],
  ['26 Dec 2025 – 25 Dec 2026', '26~Dec~2025 – 25~Dec~2026'],
  ['Wednesday, Dec 30 · 1 of 9 done', 'Wednesday, Dec~30~· 1~of~9~done'],
  ['Sonntag, 27. Dezember', 'Sonntag, 27.~Dezember'],
  ['12월 19일 – 12월 25일, 오후 8:00', '12월~19일 – 12월~25일, 오후~8:00'],
  ['2026年1月2日 – 2027年1月2日', '2026~年~1~月~2~日 – 2027~年~1~月~2~日'],
  // A long word may need a line of its own, and a sign ends one.
  ['2 Selbsteinschätzungen, 4 · done', '2 Selbsteinschätzungen, 4~· done'],
])('"%s" breaks neither between number and unit nor before a dot', (text, expected) => {
  // Both the no-break space and the word joiner, which have no visible difference or no width,
  // become "~" here. Spaces left in the expected text are therefore ordinary ones.
  expect(String(keepNumbersWithUnits(text)).replace(/[\u00a0\u2060]/g, '~')).toBe(expected);
});

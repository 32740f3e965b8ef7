import { timeAgoText } from './useTimeAgo';

const now = '2024-05-22 12:00:30';

test.each([
  ['2024-05-22 12:00:00', '(a few seconds ago)'],
  ['2024-05-22 11:59:30', '(1m ago)'],
  ['2024-05-22 08:55:00', '(3h\u00a05m ago)'],
  ['2024-05-22 12:30:00', ''],
  ['2024-05-21 23:59:00', ''],
  ['2024-05-22', ''],
])('describes %s as “%s”', (time, text) => expect(timeAgoText(time, now)).toBe(text));

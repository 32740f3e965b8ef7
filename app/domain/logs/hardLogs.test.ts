/*
 * Checks that a log counts as hard if either its diary page or one of its symptoms tells of
 * self-harm, and that ordinary complaints don't count.
 */
import { logKindOf } from '../logKinds';
import { isHard } from './hardLogs';
import { emptyLog, logFromRequest } from './logs';

const time = '2024-05-22 21:00:00';

test.each<[string, object, boolean]>([
  ['a page of the diary', { desc: '<p>Sat at home.</p><p>I don’t want to live anymore.</p>' }, true],
  ['its title', { diaryTitle: 'Ich will sterben' }, true],
  ['a bad day', { diaryTitle: 'Terrible', desc: 'My back is killing me' }, false],
])('nobody cheers after %s', (_, page, expected) => {
  expect(isHard(logFromRequest({ ...emptyLog({ stackId: 1, id: 1, time }), ...page }))).toBe(expected);
});

test('nor after a symptom that says so', () => {
  const log = logFromRequest(emptyLog({ stackId: 1, id: 1, time }));
  const { add, empty } = logKindOf('symptom');
  // Both names are added to the same `log`, so the second result is false only if `add` leaves
  // that log without the first symptom.
  const felt = (name: string) => isHard(add(log, { ...empty(time), name }));
  expect([felt('Suicidal thoughts'), felt('Headache')]).toEqual([true, false]);
});

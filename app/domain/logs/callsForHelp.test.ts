/*
 * Checks that self-harm is recognised in a diary page's title or text and in a symptom's name,
 * with everyday complaints as counterexamples.
 */
import { logKindOf } from '../logKinds';
import { isCallForHelp } from './callsForHelp';
import { createEmptyRequest, logFromRequest } from './logs';

const time = '2024-05-22 21:00:00';

test.each<[string, object, boolean]>([
  ['a page of the diary', { desc: '<p>Sat at home.</p><p>I don’t want to live anymore.</p>' }, true],
  ['its title', { diaryTitle: 'Ich will sterben' }, true],
  ['a bad day', { diaryTitle: 'Terrible', desc: 'My back is killing me' }, false],
])('does not celebrate after %s', (_, page, expected) => {
  expect(isCallForHelp(logFromRequest({ ...createEmptyRequest({ stackId: 1, id: 1, time }), ...page }))).toBe(
    expected,
  );
});

test('does not celebrate after a symptom of self-harm', () => {
  const log = logFromRequest(createEmptyRequest({ stackId: 1, id: 1, time }));
  const { add, empty } = logKindOf('symptom');
  const felt = (name: string) => isCallForHelp(add(log, { ...empty(time), name }));
  // "Headache" must give false, so an entry with just any symptom isn't a call for help: the name
  // decides.
  expect([felt('Suicidal thoughts'), felt('Headache')]).toEqual([true, false]);
});

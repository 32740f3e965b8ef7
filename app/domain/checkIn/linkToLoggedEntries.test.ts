/*
 * Checks that linking an entered entry to a logged one loses no values of either. The helper
 * writes one entry into a log, puts the other into a fresh check-in of the same plan, and passes
 * both to `linkToLoggedEntries`. The tests then compare the single linked entry with the values of
 * both.
 */
import { logKindOf } from '../logKinds';
import { stepAccessOf, stepKinds } from '../logKinds/stepAccess';
import { createEmptyRequest, logFromRequest } from '../logs/logs';
import { readingId } from '../records/localIds';
import type { TrackerKind } from '../catalogues/trackers';
import { blankEntry, freshCheckIn, type CheckInEntries } from './checkIn';
import { linkToLoggedEntries } from './linkToLoggedEntries';

const planId = 1_000_001;
const time = '2024-05-22 08:00:00';
const night = { value: 480, start_time: '2024-05-21 23:00:00', end_time: '2024-05-22 07:00:00' };
const contents: Partial<Record<TrackerKind, object>> = {
  measurement: { name: 'Waist', value: 81, unit: 'cm' },
  activity: { exercise: 'Running' },
  therapy: { therapy: 'Massage' },
  sleep: night,
};

/** Links an entered entry to a logged one of the same kind, and returns the result. */
function merge(kind: TrackerKind, logged: object, entered: object) {
  // Kinds that aren't daily are linked only if the log has this plan and a reading id.
  const log = logFromRequest(createEmptyRequest({ stackId: planId, id: readingId(1, 1), time }));
  const filled = stepAccessOf(kind).write(log, [{ ...blankEntry(kind, time), ...logged }]);
  const entries = { [kind]: [{ ...blankEntry(kind, time), ...entered }] } as CheckInEntries;
  // Months count from 0, so 4 is May, the same day and hour as `time`.
  const checkIn = { ...freshCheckIn(new Date(2024, 4, 22, 8)), entries };
  return linkToLoggedEntries(checkIn, planId, () => [filled]).entries[kind];
}

test.each(stepKinds.filter((kind) => logKindOf(kind).step!.merge))(
  'keeps the values of both entries of %s, also in fields that their merge does not name',
  (kind) => {
    const content = contents[kind];
    // `zero` must stay 0, as the entered entry lacks it; the empty `emptyBefore` must become 3.
    const logged = { ...content, logged: 1, zero: 0, emptyBefore: '' };
    const entered = { ...content, entered: 2, emptyBefore: 3 };
    // `ofLog: {}` matches any object, so this only proves that a link exists.
    expect(merge(kind, logged, entered)).toMatchObject([{ ...logged, ...entered, ofLog: {} }]);
  },
);

test('keeps all values of a rated night when its hours are entered', () => {
  const merged = merge('sleep', { feeling: 3, logged: 1 }, { ...night, entered: 2 });
  expect(merged).toMatchObject([{ ...night, feeling: 3, logged: 1, entered: 2 }]);
});

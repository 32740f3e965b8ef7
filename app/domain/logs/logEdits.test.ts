/*
 * Checks how an edit is merged into a log that has changed since it was opened. The tests build
 * the log as it was seen, as the user left it and as it is now, then pass the request and the
 * names of its changed fields to `mergeEdit`. Requests with `edited` are merged entry by entry;
 * the one with only `touched` takes the path for older edits.
 */
import { logKindOf } from '../logKinds';
import { listChangedFields } from '../records/changedFields';
import type { EditedEntry, LogEntry } from '../records/records';
import { findEditedEntries } from './findEditedEntries';
import { mergeEdit, pairWithLog } from './logEdits';
import { createEmptyRequest, logFromRequest, requestFromLog } from './logs';

const time = '2024-05-20 08:00:00';
const tea = (id: number, notes: string, dose_quant = 0) => ({
  ...logKindOf('fluid').empty(time),
  id,
  name: `Tea ${id}`,
  notes,
  dose_quant,
});
const weight = (value: number) => ({ ...logKindOf('measurement').empty(time), id: 9, name: 'Size', value });
const logWith = (fields: Partial<LogEntry>): LogEntry => ({
  ...logFromRequest({ ...createEmptyRequest({ stackId: 1, id: 1_900_000_000, time }), log_id: 7 }),
  ...fields,
});

test('applies an edit from before an app update to whole entries, and ignores entries that were only sent along', () => {
  const before = logWith({
    fluids_data: [tea(1, ''), tea(2, ''), tea(3, 'old')],
    custom_fields: [weight(1)],
  });
  // Tea 3 is missing here, which is how the edit deletes it.
  const after = { ...before, msg: 'hello', fluids_data: [tea(1, ''), tea(2, 'hot')] };
  // Tea 1 has an id but isn't listed, so it counts as only sent along and its current note "sweet"
  // survives.
  const touched: EditedEntry[] = [
    { kind: 'diary', id: null, words: '' },
    { kind: 'fluid', id: 2, words: '' },
    { kind: 'fluid', id: 3, words: 'old' },
  ];
  const request = { ...requestFromLog(after), touched };
  // Each entry has its own outcome. Tea 2 is replaced as a whole, since older edits name no
  // fields, so its 300 goes back to 0. Tea 3 still has the words that the user saw when deleting
  // it, so it goes. The measurement didn't change between `before` and `after`, so the current 2
  // stays.
  const now = { ...before, fluids_data: [tea(1, 'sweet'), tea(2, '', 300), tea(3, 'old')], custom_fields: [weight(2)] }; // prettier-ignore
  const { msg, fluids_data, custom_fields } = logFromRequest(
    mergeEdit(now, request, listChangedFields(pairWithLog(request, before))),
  );
  expect([
    msg,
    fluids_data.map(({ notes, dose_quant }) => [notes, dose_quant]),
    custom_fields.map(({ value }) => value),
  ]).toEqual(['hello', [['sweet', 0], ['hot', 0]], [2]]); // prettier-ignore
});

test('duplicates nothing when a log was moved to another hour before an app update', () => {
  const at = (date_time: string) =>
    logWith({ date_time, fluids_data: [{ ...tea(0, 'hot'), start_time: date_time }] });
  const [before, after] = [at(time), at('2024-05-20 10:00:00')];
  // Without `now`, edits are grouped by the `id` from before the move, so entries must be matched
  // without the key that they have afterwards.
  const edited = findEditedEntries(before, after).map(({ now, said, ...one }) => one);
  const request = { ...requestFromLog(after), edited };
  // The entry has got an id in the current log that the edit doesn't know.
  const known = { ...before, fluids_data: [{ ...before.fluids_data[0], id: 3 }] };
  const { fluids_data } = logFromRequest(mergeEdit(known, request, ['date_time', 'fluids']));
  // A single time shows that the entry at 08:00 was replaced, not kept beside the moved one.
  expect(fluids_data.map(({ start_time }) => start_time)).toEqual(['2024-05-20 10:00:00']);
});

test('keeps one phone’s reminder as a whole if two phones link a dose to different ones', () => {
  const named = (reminder_id: number, reminder_time: string) => ({
    reminder_id,
    reminder_id_index: 0,
    reminder_time,
  });
  // The two evening reminders share id 72 and differ only in their time. If just that field were
  // merged into the morning dose, it would have id 71 with the time of reminder 72.
  const [evening, lastEvening, morning] = [
    named(72, '2024-05-20 20:00:00'),
    named(72, '2024-05-19 20:00:00'),
    named(71, '2024-05-20 08:00:00'),
  ];
  const dose = { ...logKindOf('medication').empty(time), id: 3, name: 'Iron', element_id: 5 };
  const logFor = (reminder: object) => logWith({ adherence: [{ ...dose, ...reminder }] });
  const seen = logFor(evening);
  const request = {
    ...requestFromLog(logFor(lastEvening)),
    edited: findEditedEntries(seen, logFor(lastEvening)),
  };
  const [saved] = logFromRequest(mergeEdit(logFor(morning), request, ['adherence'])).adherence;
  expect(saved).toMatchObject(lastEvening);
});

// A note leaves the dose linked to item 50, which only the current log knows. Another medication
// must lose that link, as 50 belongs to the iron.
test.each([
  ['with a note', { notes: 'after lunch' }, 50],
  ['to another medication', { name: 'Zinc', element_id: 6 }, undefined],
])('matches a dose without item_id from an older version: %s', (_, changes, item_id) => {
  const dose = { ...logKindOf('medication').empty(time), id: 3, name: 'Iron', element_id: 5 };
  const seen = logWith({ adherence: [dose] });
  const after = logWith({ adherence: [{ ...dose, ...changes }] });
  const request = { ...requestFromLog(after), edited: findEditedEntries(seen, after) };
  const known = logWith({ adherence: [{ ...dose, item_id: 50 }] });
  const [saved] = logFromRequest(mergeEdit(known, request, ['adherence'])).adherence;
  expect(saved).toMatchObject(changes);
  expect(saved.item_id).toBe(item_id);
});

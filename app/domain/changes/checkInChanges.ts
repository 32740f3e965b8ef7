import { asNew, splitByDay, withContent } from '../checkIn/logs';
import { entriesOf, type CheckIn, type CheckInEntry } from '../checkIn/checkIn';
import { dayOf } from '../basics/dates';
import { changesBetween, sameName } from '../basics/same';
import { logKindOf } from '../logKinds';
import { stepKinds } from '../logKinds/inLog';
import type { TrackerKind } from '../catalogues/trackers';
import { isItemKind, withCurrentIds, withItemNumber } from '../logs/itemEntries';
import { logsOfPerson } from '../logs/logsOfPerson';
import { formOf, type ItemRow } from '../planItems/itemForms';
import { findItem } from '../planItems/itemViews';
import { listedItems, recordName } from '../planItems/listedItems';
import type { AdherenceItem, Id } from '../records/records';
import { answeringDose } from '../today/loggedValue';
import { withLogsOfSame } from '../checkIn/loggedSince';
import type { CheckInDose } from '../checkIn/doseFor';
import { newDose } from '../checkIn/newDose';
import { withNotesOf, type TakenSince } from '../checkIn/takenSince';
import { addItems, editItem } from './itemChanges';
import { addFilledLog, changeLogIn, findLog } from './logChanges';
import { countTotalsAnew } from './readingLogs';
import { putRightInBoth } from './takenOver';
import type { Tap } from './tap';

/**
 * Saves the check-in: the entries of its day in one log, those of each other day in a log of that day. Gives the
 * number of its own log, or of another day's when there is nothing else.
 */
export function saveCheckIn(tap: Tap, checkIn: CheckIn, planId: Id, now: Date): Id | undefined {
  tellItems(tap, checkIn, planId, now);
  const numbered = withItemNumbers(tap, checkIn, planId, now);
  const [own, ...others] = splitByDay(
    withLogsOfSame(
      numbered,
      planId,
      logsOfPerson(tap, (day) => tap.logs.on(day), planId),
    ),
  );
  const add = (part: CheckIn) => {
    const { time, reminder } = part;
    return addFilledLog(
      tap,
      { planId, time, reminder: reminder ?? undefined },
      (log) => withContent(log, part),
      now,
    );
  };
  const save = (part: CheckIn) =>
    part.opened ? changeOpened(tap, part, () => add(withoutLog(part))) : add(part);
  const [ofOtherDay] = others.map(save);
  const saved = own.opened || Object.keys(own.entries).length > 0 ? save(own) : ofOtherDay;
  for (const day of new Set([own, ...others].map(({ time }) => dayOf(time)))) countTotalsAnew(tap, day);
  return saved;
}

/** What was noted for doses that are left out of a check-in goes to the same ones in the journal. */
export function keepNotes(tap: Tap, left: readonly TakenSince[]): void {
  for (const { dose, reminder } of left) {
    const log = dose.notes?.trim() && reminder?.log_id ? tap.logs.find(reminder.log_id) : undefined;
    const other = log && answeringDose(log, reminder!);
    if (!other) continue;
    const withNotes = (one: AdherenceItem) => (one === other ? withNotesOf(one, dose) : one);
    changeLogIn(tap, log.log_id, (now) => ({ ...now, adherence: now.adherence.map(withNotes) }));
  }
}

/** What an entry says that its item is from now on: of a dose, only what its row offers. */
function toldBy<Kind extends TrackerKind>(kind: Kind, entry: CheckInEntry<Kind>, item: ItemRow) {
  const { forItem } = logKindOf(kind);
  if (kind !== 'medication') return entry.joined && forItem!(entry, item);
  const dose = newDose(entry as CheckInDose, item);
  return dose?.isOn ? forItem!({ ...entry, ...dose }, item) : undefined;
}

/** What was entered for an item that had just joined the plan is there the next time. */
function tellItems(tap: Tap, checkIn: CheckIn, planId: Id, now: Date): void {
  for (const kind of (Object.keys(checkIn.entries) as TrackerKind[]).filter(isItemKind)) {
    const { forItem, ofItem, name } = logKindOf(kind);
    for (const entry of forItem ? entriesOf(checkIn, kind) : []) {
      const { item_id } = entry as Partial<AdherenceItem>;
      const isIt = (item: ItemRow) => sameName(recordName(item), name(entry));
      // Another plan may have it.
      const item: ItemRow | undefined = item_id
        ? findItem(tap, kind, tap.currentId(item_id))
        : listedItems(tap, kind, planId).find(isIt);
      const told = item && toldBy(kind, entry, item);
      if (!item || !told) continue;
      const isOther = Object.keys(changesBetween(ofItem!(item), ofItem!({ ...item, ...told }))).length > 0;
      const { id } = formOf(kind);
      if (isOther) editItem(tap, kind, { [id]: item[id], ...told }, now);
    }
  }
}

function withItemNumbers(tap: Tap, checkIn: CheckIn, planId: Id, now: Date): CheckIn {
  const kinds = (Object.keys(checkIn.entries) as TrackerKind[]).filter(isItemKind);
  const entries = kinds.map((kind) => [
    kind,
    entriesOf(checkIn, kind).map((entry) =>
      withItemNumber(tap, kind, planId, withCurrentIds(kind, entry, tap)),
    ),
  ]);
  const scores = entriesOf(checkIn, 'assessment').map((score) => withField(tap, planId, score, now));
  const assessment = scores.length > 0 ? { assessment: scores } : {};
  return { ...checkIn, entries: { ...checkIn.entries, ...Object.fromEntries(entries), ...assessment } };
}

/** The first score of a questionnaire gives the plan its measurement. */
function withField(tap: Tap, planId: Id, score: CheckInEntry<'assessment'>, now: Date) {
  if (score.id != null) return score;
  const { name, unit } = score;
  const field = { stack_id: planId, name, unit: unit ?? '', value: Number(score.value) };
  const [{ id }] = addItems(tap, 'measurement', [field], now);
  return { ...score, id };
}

const withoutLog = (checkIn: CheckIn): CheckIn => {
  const entries = stepKinds
    .filter((kind) => checkIn.entries[kind])
    .map((kind) => [kind, entriesOf(checkIn, kind).map((entry) => asNew(kind, entry))]);
  return { ...checkIn, entries: Object.fromEntries(entries), opened: null };
};

/** A log that was deleted meanwhile, on another phone, is made again: nobody's entries are lost. */
function changeOpened(tap: Tap, checkIn: CheckIn, makeAgain: () => Id): Id {
  const opened = checkIn.opened!;
  const before = findLog(tap, opened);
  if (!before) return makeAgain();
  const after = withContent(before, checkIn);
  changeLogIn(tap, before.log_id, () => after);
  putRightInBoth(tap, before, after);
  return opened.log_id;
}

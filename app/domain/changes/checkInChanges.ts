import { asNewEntry, splitIntoLogs, withCheckIn } from '../checkIn/logs';
import { entriesOf, type CheckIn, type CheckInEntry } from '../checkIn/checkIn';
import { dayOf } from '../basics/dates';
import { changesBetween, sameName } from '../basics/same';
import { logKindOf } from '../logKinds';
import { stepKinds } from '../logKinds/stepAccess';
import type { TrackerKind } from '../catalogues/trackers';
import { isItemKind, withCurrentIds, withCurrentItemId } from '../logs/itemEntries';
import { createPersonLogs } from '../logs/createPersonLogs';
import { formOf, type ItemRow } from '../planItems/itemForms';
import { findItem } from '../planItems/itemViews';
import { listedItems, recordName } from '../planItems/listedItems';
import type { AdherenceItem, Id } from '../records/records';
import { findAnsweringDose } from '../today/loggedValue';
import { linkToLoggedEntries } from '../checkIn/linkToLoggedEntries';
import type { CheckInDose } from '../checkIn/assignDoses';
import { newUsualDoseOf } from '../checkIn/newUsualDose';
import { mergeNotes, type DuplicateDose } from '../checkIn/duplicateDoses';
import { addItems, editItem } from './itemChanges';
import { createLog, updateLog, findLog } from './logChanges';
import { recalculateTotals } from './importReading';
import { correctInOtherPlans } from './correctInOtherPlans';
import type { Transaction } from './transaction';

/**
 * Saves a check-in: creates its log or changes the opened one, and does the same for entries of other
 * days, reminders or logs. Also updates usual amounts in the plan, and lowers imported totals of the
 * day, such as steps, that contain what was logged. Returns the id of the check-in's own log, or of the
 * first other one if it has no entries of its own; undefined if there is nothing to log.
 */
export function saveCheckIn(tx: Transaction, checkIn: CheckIn, planId: Id, now: Date): Id | undefined {
  updateItemsFromEntries(tx, checkIn, planId, now);
  const numbered = withCurrentItemIds(tx, checkIn, planId, now);
  const [mainPart, ...otherDayParts] = splitIntoLogs(
    linkToLoggedEntries(
      numbered,
      planId,
      createPersonLogs(tx, (day) => tx.logs.on(day), planId),
    ),
  );
  const createLogFromPart = (part: CheckIn) => {
    const { time, reminder } = part;
    return createLog(
      tx,
      { planId, time, reminder: reminder ?? undefined, preferredId: checkIn.logId },
      (log) => withCheckIn(log, part),
      now,
    );
  };
  const createOrUpdateLog = (part: CheckIn) =>
    part.opened
      ? saveOpenedLog(tx, part, () => createLogFromPart(toNewCheckIn(part)))
      : createLogFromPart(part);
  const [firstOtherLogId] = otherDayParts.map(createOrUpdateLog);
  const logId =
    mainPart.opened || Object.keys(mainPart.entries).length > 0
      ? createOrUpdateLog(mainPart)
      : firstOtherLogId;
  for (const day of new Set([mainPart, ...otherDayParts].map(({ time }) => dayOf(time))))
    recalculateTotals(tx, day);
  return logId;
}

/**
 * Copies the notes and corrected times of duplicate doses, which the check-in leaves out, to the logged doses that
 * answer the same reminders. Does nothing for duplicates of another dose in the same check-in.
 */
export function correctLoggedDoses(tx: Transaction, duplicates: readonly DuplicateDose[]): void {
  for (const { dose, reminder, correctedTime } of duplicates) {
    const hasNews = correctedTime || dose.notes?.trim();
    const log = hasNews && reminder?.log_id ? tx.logs.find(tx.currentId(reminder.log_id)) : undefined;
    const loggedDose = log && findAnsweringDose(log, reminder!);
    if (!loggedDose) continue;
    const correct = (candidate: AdherenceItem) =>
      candidate === loggedDose
        ? { ...mergeNotes(candidate, dose), ...(correctedTime && { date_time: correctedTime }) }
        : candidate;
    updateLog(tx, log.log_id, (currentLog) => ({
      ...currentLog,
      adherence: currentLog.adherence.map(correct),
    }));
  }
}

/**
 * Returns the fields of the plan item that saving the entry changes; undefined or false if there are none. A
 * food or drink changes them only if it was added to the plan in this check-in (`joined`), a dose only if
 * its amount becomes the usual one.
 */
function findItemChanges<Kind extends TrackerKind>(kind: Kind, entry: CheckInEntry<Kind>, item: ItemRow) {
  const { toItem } = logKindOf(kind);
  if (kind !== 'medication') return entry.joined && toItem!(entry, item);
  const dose = newUsualDoseOf(entry as CheckInDose, item);
  return dose?.isOn ? toItem!({ ...entry, ...dose }, item) : undefined;
}

/**
 * Saves entered amounts as the defaults of the plan's items: those of foods and drinks that were just
 * added to the plan, and of doses that become the usual ones.
 */
function updateItemsFromEntries(tx: Transaction, checkIn: CheckIn, planId: Id, now: Date): void {
  for (const kind of (Object.keys(checkIn.entries) as TrackerKind[]).filter(isItemKind)) {
    const { toItem, fromItem, name } = logKindOf(kind);
    for (const entry of toItem ? entriesOf(checkIn, kind) : []) {
      const { item_id } = entry as Partial<AdherenceItem>;
      const isMatch = (item: ItemRow) => sameName(recordName(item), name(entry));
      // The item may belong to another plan.
      const item: ItemRow | undefined = item_id
        ? findItem(tx, kind, tx.currentId(item_id))
        : listedItems(tx, kind, planId).find(isMatch);
      const changes = item && findItemChanges(kind, entry, item);
      if (!item || !changes) continue;
      const hasChanged =
        Object.keys(changesBetween(fromItem!(item), fromItem!({ ...item, ...changes }))).length > 0;
      const { id } = formOf(kind);
      if (hasChanged) editItem(tx, kind, { [id]: item[id], ...changes }, now);
    }
  }
}

/**
 * Returns the check-in with the service's ids in place of local ones. Adds the measurement of a
 * questionnaire to the plan if it is missing.
 */
function withCurrentItemIds(tx: Transaction, checkIn: CheckIn, planId: Id, now: Date): CheckIn {
  const kinds = (Object.keys(checkIn.entries) as TrackerKind[]).filter(isItemKind);
  const entries = kinds.map((kind) => [
    kind,
    entriesOf(checkIn, kind).map((entry) =>
      withCurrentItemId(tx, kind, planId, withCurrentIds(kind, entry, tx)),
    ),
  ]);
  const scores = entriesOf(checkIn, 'assessment').map((score) => withMeasurementId(tx, planId, score, now));
  const assessment = scores.length > 0 ? { assessment: scores } : {};
  return { ...checkIn, entries: { ...checkIn.entries, ...Object.fromEntries(entries), ...assessment } };
}

/**
 * Returns the score of a questionnaire with the id of its measurement. If the score has none yet, adds the
 * measurement to the plan, unless the plan has one of that name.
 */
function withMeasurementId(tx: Transaction, planId: Id, score: CheckInEntry<'assessment'>, now: Date) {
  if (score.id != null) return score;
  const { name, unit } = score;
  const field = { stack_id: planId, name, unit: unit ?? '', value: Number(score.value) };
  const [{ id }] = addItems(tx, 'measurement', [field], now);
  return { ...score, id };
}

/** Returns the check-in as a new one that doesn't belong to an existing log. */
const toNewCheckIn = (checkIn: CheckIn): CheckIn => {
  const entries = stepKinds
    .filter((kind) => checkIn.entries[kind])
    .map((kind) => [kind, entriesOf(checkIn, kind).map((entry) => asNewEntry(kind, entry))]);
  return { ...checkIn, entries: Object.fromEntries(entries), opened: null };
};

/**
 * Saves the changes to the opened log, corrects copies of its values in the person's other logs of that day,
 * and returns the log's id. If another phone has deleted the log meanwhile, calls `recreateLog` instead, so
 * that no entry is lost.
 */
function saveOpenedLog(tx: Transaction, checkIn: CheckIn, recreateLog: () => Id): Id {
  const opened = checkIn.opened!;
  const before = findLog(tx, opened);
  if (!before) return recreateLog();
  const after = withCheckIn(before, checkIn);
  updateLog(tx, before.log_id, () => after);
  correctInOtherPlans(tx, before, after);
  return opened.log_id;
}

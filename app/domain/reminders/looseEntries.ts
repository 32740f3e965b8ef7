import { dayIn, timeOf } from '../dates';
import { displayName } from '../displayName';
import { amountTaken, doseAmount, doseText } from '../doses';
import { logKindNames, logKindOf, type LogKindName } from '../logKinds';
import { kindOfReminder, needsOwnScreen } from '../logKinds/answers';
import type { Id, LogEntry } from '../records';
import { sameId, sameName } from '../same';
import { reminderName } from './reminderTexts';
import type { DayReminder, MedicationOccurrence, PlanOccurrence } from './types';

/** Something that was logged without naming a reminder: in the check-in, or by itself. */
export interface LooseEntry {
  kind: LogKindName;
  name: string;
  planId: Id;
  /** "YYYY-MM-DD HH:mm:ss" */
  time: string;
  /** How much was taken of a medication. */
  dose?: number;
  logId: Id;
  /** Its place among the log's entries of its kind. */
  place: number;
  /** The one reminder that its log names. It may be that of another kind. */
  ofLog?: Id | null;
}

/** Nothing in a log answers a reminder of the others. */
const kinds = logKindNames.filter((kind) => logKindOf(kind).answer);

export const looseEntriesIn = (log: LogEntry): LooseEntry[] =>
  kinds.flatMap((kind) => {
    const { entriesIn, name, time, reminder } = logKindOf(kind);
    return entriesIn(log).flatMap((entry, place) => {
      if (reminder && Number(entry[reminder]) > 0) return [];
      return {
        ...{ kind, place, name: name(entry), dose: entry.dose },
        ...{ planId: log.stack_id, logId: log.log_id, ofLog: reminder ? null : log.reminder_id },
        time: dayIn(time(entry)) ? time(entry) : log.date_time,
      };
    });
  });

type Answerable = MedicationOccurrence | PlanOccurrence;

/** The same item of the same plan. What a plan has once, such as the mood, needs no name. */
function isOfItem(reminder: DayReminder, { kind, name, planId }: LooseEntry): reminder is Answerable {
  if (kindOfReminder(reminder) !== kind || !sameId(reminder.stack_id, planId)) return false;
  const isOnce = needsOwnScreen(reminder) && kind !== 'assessment';
  return isOnce || sameName(displayName(name), reminderName(reminder));
}

const isSameDose = (reminder: Answerable, { dose }: LooseEntry): boolean =>
  reminder.reminder_type === 'supp_reminder' &&
  doseText(amountTaken(reminder)) === doseText(doseAmount(dose));

const distance = (one: { time: string }, other: { time: string }): number =>
  Math.abs(timeOf(one.time).getTime() - timeOf(other.time).getTime());

/**
 * Of the open reminders of an item the one due last. Whoever was early answers the next one, unless another is nearer:
 * more of the morning's pill must not silence the evening's.
 */
function answeredBy(entry: LooseEntry, open: readonly Answerable[], all: readonly Answerable[]) {
  const last = open.filter(({ time }) => time <= entry.time).sort((a, b) => (a.time < b.time ? 1 : -1))[0];
  const nearest = Math.min(...all.map((one) => distance(one, entry)));
  return last ?? open.find((one) => distance(one, entry) === nearest);
}

/** Which reminder of a day each entry answers: one each. Those of the same dose find each other first. */
export function looseAnswers(
  due: readonly DayReminder[],
  entries: readonly LooseEntry[],
): Map<DayReminder, LooseEntry> {
  const answers = new Map<DayReminder, LooseEntry>();
  const used = new Set<LooseEntry>();
  for (const isTaken of [isSameDose, () => true]) {
    for (const entry of entries.filter((one) => !used.has(one))) {
      const ofItem = due.filter((one): one is Answerable => isOfItem(one, entry));
      // Its log names one of them.
      if (ofItem.some(({ reminder_id }) => sameId(reminder_id, entry.ofLog))) continue;
      const open = ofItem.filter((one) => !one.last_taken && !answers.has(one) && isTaken(one, entry));
      const answered = answeredBy(entry, open, ofItem);
      if (!answered) continue;
      answers.set(answered, entry);
      used.add(entry);
    }
  }
  return answers;
}

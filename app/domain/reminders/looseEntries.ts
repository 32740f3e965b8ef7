import { assessmentNamed } from '../catalogues/assessments';
import { dayIn, timeOf } from '../basics/dates';
import { displayName } from '../catalogues/displayName';
import { amountTaken, doseAmount, doseText } from '../basics/doses';
import { logKindNames, logKindOf, type LogKindName } from '../logKinds';
import { kindOfReminder } from './answers';
import type { Id, LogEntry } from '../records/records';
import { sameId } from '../basics/same';
import type { DayReminder, MedicationOccurrence, PlanOccurrence } from '../records/dayReminders';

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

/** The item of a plan that an entry or a reminder is about. What a plan has once, such as the mood, needs no name. */
const itemOf = (kind: LogKindName, planId: unknown, name: string): string =>
  [kind, planId, logKindOf(kind).isNamed && nameOf(kind, name)].join('|');

/** A reminder names the questionnaire, its entry the score. */
const nameOf = (kind: LogKindName, name: string): string | undefined =>
  kind === 'assessment' ? assessmentNamed(name)?.slot : displayName(name).trim().toLowerCase();

/** The day's reminders of each item. */
function byItem(due: readonly DayReminder[]): Map<string, Answerable[]> {
  const items = new Map<string, Answerable[]>();
  for (const reminder of due) {
    const kind = kindOfReminder(reminder);
    if (!kind || reminder.reminder_type === 'stack_reminder') continue;
    const name = reminder.reminder_type === 'supp_reminder' ? reminder.name : reminder.plan_name;
    const item = itemOf(kind, reminder.stack_id, name);
    items.set(item, [...(items.get(item) ?? []), reminder]);
  }
  return items;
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
  if (open.length === 0) return undefined;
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
  if (entries.length === 0) return answers;
  const items = byItem(due);
  const used = new Set<LooseEntry>();
  for (const isTaken of [isSameDose, () => true]) {
    for (const entry of entries) {
      const ofItem = items.get(itemOf(entry.kind, entry.planId, entry.name)) ?? [];
      // Its log names one of them.
      const isNamed = ofItem.some(({ reminder_id }) => sameId(reminder_id, entry.ofLog));
      const open = ofItem.filter((one) => !one.last_taken && !answers.has(one) && isTaken(one, entry));
      const answered = !isNamed && !used.has(entry) && answeredBy(entry, open, ofItem);
      if (!answered) continue;
      answers.set(answered, entry);
      used.add(entry);
    }
  }
  return answers;
}

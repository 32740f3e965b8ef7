import dayjs from 'dayjs';
import { addDays, dayText } from '../basics/dates';
import { isUsuallyWeekly } from '../catalogues/weeklyMedications';
import type { ItemRow } from '../planItems/itemForms';
import { recordName } from '../planItems/listedItems';
import {
  clockOf,
  firstDayOf,
  hasDaysFrom,
  isActiveOn,
  lastDayOf,
  scheduleKindOf,
} from '../planItems/scheduleRows';
import type { ReminderTime } from '../records/records';
import { amountOf, newDraft, toDraft, type ScheduleDraft } from './scheduleDraft';
import { type DosedItem, doseOf } from '../basics/doses';
import { isSame } from '../basics/same';

/**
 * Returns the suggested draft for one more reminder, with a free hour (`findFreeClock`) and the amount
 * of the others (`suggestAmount`). It also has their last day and cycle, if they share them: otherwise
 * an antibiotic would be asked for on the eleventh day, and chemotherapy in the week off. If all others
 * have a single weekday, or the medication is mostly taken once a week, it is weekly, and the user has
 * to choose the weekday.
 */
export function newDraftBeside({ rows, defaultTime, medication, start }: NewTime, now: Date): ScheduleDraft {
  // While the first times are entered, a new one begins with the last of them: "then 5 mg twice a day". It
  // needn't wait for times that are saved and planned for later.
  const last = rows.every(({ id }) => id === undefined) ? rows.at(-1) : undefined;
  const first = start ?? [dayText(now), last ? firstDayOf(last) : ''].sort().at(-1)!;
  const beside = rows.filter((row) => hasDaysFrom(row, first));
  const amount = medication && suggestAmount(medication, rows, first);
  // The next step of a taper comes at the hour of the step before it.
  const isFree = (row: ReminderTime) => beside.every((other) => hoursAway(row, other) >= minHoursApart);
  const before = rows.find((row) => endsRightBefore(row, first) && isFree(row));
  const clock = findFreeClock(beside, before ? clockOf(before) : defaultTime, now);
  const draft = { ...newDraft(clock, now), ...amount, start: first };
  const others = beside.filter((row) => scheduleKindOf(row) !== 'one-time').map((row) => toDraft(row, now));
  const isWeekly = others.length > 0 && others.every(hasSingleWeekday);
  const kind = isWeekly || (medication && isUsuallyWeekly(recordName(medication))) ? 'Weekly' : draft.kind;
  const end = sharedLastDay(others);
  // A next step may begin on the last day of the step before it: it doesn't end with that one.
  return { ...draft, kind, ...sharedCycle(others), end: end === start ? null : end };
}

/** True for a dose that is taken until the day before `start`. One-time doses have an hour of their own. */
const endsRightBefore = (row: ReminderTime, start: string): boolean =>
  scheduleKindOf(row) !== 'one-time' && lastDayOf(row) === addDays(start, -1);

interface NewTime {
  /** The item's other times. */
  rows: readonly ReminderTime[];
  /** "HH:mm": when the item itself begins. */
  defaultTime?: string | null;
  /** The item, if it is a medication. */
  medication?: ItemRow;
  /** The first day that the user has chosen for it. */
  start?: string;
}

const hasSingleWeekday = ({ kind, weekdays }: ScheduleDraft): boolean =>
  kind === 'Weekly' && weekdays.filter(Boolean).length === 1;

/** Returns the last day of the drafts if all have the same one; null otherwise. */
function sharedLastDay([first, ...others]: readonly ScheduleDraft[]): string | null {
  return first && others.every(({ end }) => end === first.end) ? first.end : null;
}

/**
 * Returns the cycle of the first draft if all are taken in cycles, even of other lengths; nothing
 * otherwise.
 */
function sharedCycle([first, ...others]: readonly ScheduleDraft[]): Partial<ScheduleDraft> {
  if (first?.kind !== 'Cycle') return {};
  const { kind, start, activeDays, inactiveDays } = first;
  return others.every((other) => other.kind === kind) ? { kind, start, activeDays, inactiveDays } : {};
}

/**
 * Returns the time of day for a new reminder: the first of `preferred` and `defaultClocks` that is at
 * least three hours away from all others. If none is, returns the current time.
 */
export function findFreeClock(
  rows: readonly ReminderTime[],
  preferred: string | null | undefined,
  now: Date,
): string {
  const taken = rows.flatMap((row) => clockOf(row) ?? []);
  const isFarFromOthers = (clock: string) =>
    taken.every((other) => hoursBetween(other, clock) >= minHoursApart);
  const clocks = preferred ? [preferred.slice(0, 5), ...defaultClocks] : defaultClocks;
  return clocks.find(isFarFromOthers) ?? dayjs(now).format('HH:mm');
}

/**
 * Returns the amount to suggest for a new reminder: that of the others that are active on `day`, or 0 if
 * they differ. If these are only one-time doses, they are also compared with the medication's own dose;
 * if there are none, that dose is suggested.
 */
export function suggestAmount(
  item: DosedItem,
  rows: readonly ReminderTime[],
  day: string,
): Pick<ScheduleDraft, 'amount' | 'unit'> {
  const others = rows.filter((row) => isActiveOn(row, day));
  const amounts = others.map((row) => amountOf(row, item));
  if (others.every((row) => scheduleKindOf(row) === 'one-time')) amounts.push({ amount: doseOf(item).dose });
  const [first] = amounts;
  return amounts.every((amount) => isSame(amount, first)) ? first : { amount: 0 };
}

const defaultClocks = ['20:00', '12:00', '15:30', '08:00', '23:00', '04:00'];

/** Doses of one day are at least this many hours apart. */
export const minHoursApart = 3;

/** Returns how many hours lie between two times of day, also over midnight. */
export function hoursBetween(clock: string, otherClock: string): number {
  const [a, b] = [clock, otherClock].map((text) => Number(text.slice(0, 2)) + Number(text.slice(3, 5)) / 60);
  const away = Math.abs(a - b);
  return Math.min(away, 24 - away);
}

/** Returns how many hours lie between the times of day of two reminders. */
export const hoursAway = (time: ReminderTime, other: ReminderTime): number =>
  hoursBetween(clockOf(time)!, clockOf(other)!);

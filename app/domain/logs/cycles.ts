import { apiEndpoints } from '@/config/apiEndpoints';
import type { ReadonlyRecords } from '../records/cachedRecords';
import { addDays, dayIn, daysBetween, isDayBefore } from '../basics/dates';
import { itemKey, type IndexedLogs } from './logIndex';
import { createSamePersonCheck } from '../plans/persons';
import { healthRecordsIn } from '../records/healthRecords';
import { pregnancyRelated, type Condition } from '../records/healthRecords/condition';
import type { CycleSettingsRecord, Id } from '../records/records';
import { sameId } from '../basics/same';

/** Lengths in days. */
export interface CycleLengths {
  cycle: number;
  period: number;
  /** From the day after ovulation to the end of the cycle. */
  luteal: number;
}

const defaultLengths: CycleLengths = { cycle: 28, period: 5, luteal: 14 };
export const minCycleLength = 15;

type EnteredLengths = { [Length in keyof CycleLengths]?: number | string | null };

/** Returns the lengths as numbers, with defaults for missing ones. */
export const getCycleLengths = ({ cycle, period, luteal }: EnteredLengths = {}): CycleLengths => ({
  cycle: Number(cycle) || defaultLengths.cycle,
  period: Number(period) || defaultLengths.period,
  luteal: Number(luteal) || defaultLengths.luteal,
});

/** Returns the longest luteal phase that leaves a fertile day between the period and ovulation. */
export const getMaxLutealLength = ({ cycle, period }: CycleLengths): number => cycle - period - 2;

/** Finds the cycle settings of a plan. */
export const findCycleSettings = (
  records: Pick<ReadonlyRecords, 'get'>,
  planId: unknown,
): CycleSettingsRecord | undefined =>
  records.get(apiEndpoints.CYCLE_SETTINGS)?.find(({ stack_id }) => sameId(stack_id, planId));

/**
 * Finds the start of the first pregnancy on or after `periodStart`, the first day of a period. From then
 * on nothing is predicted until the user enters the next first day.
 */
export function findPregnancyStart(
  periodStart: string | null | undefined,
  conditions: readonly Condition[],
): string | undefined {
  const since = dayIn(periodStart);
  return conditions
    .filter(({ med_condition }) => pregnancyRelated.includes(Number(med_condition)))
    .flatMap(({ med_time }) => dayIn(med_time) ?? [])
    .filter((day) => since && day >= since)
    .sort()[0];
}

/**
 * Finds the start of the first pregnancy on or after `start_date`, the first day of the last period.
 * Uses the conditions in all plans of the person.
 */
export function findPregnancyOfPlan(
  records: Pick<ReadonlyRecords, 'get'>,
  { stack_id, start_date }: CycleSettingsRecord,
): string | undefined {
  const isOfOnePerson = createSamePersonCheck(records.get(apiEndpoints.GET_PLAN_LIST_STACK));
  const conditionsOfPerson = healthRecordsIn(records, 'condition').filter((condition) =>
    isOfOnePerson(condition.stack_id, stack_id),
  );
  return findPregnancyStart(start_date, conditionsOfPerson);
}

/**
 * True if the day lies in a pregnancy, also in an earlier one. A pregnancy lasts from its start to the
 * next first day of a period.
 */
export function isPregnantOn(
  day: string,
  records: Pick<ReadonlyRecords, 'get'>,
  settings: CycleSettingsRecord,
  cycles: readonly RecordedCycle[],
): boolean {
  const { start_date } = cycles.findLast((cycle) => cycle.start_date <= day) ?? settings;
  return !isDayBefore(day, findPregnancyOfPlan(records, { ...settings, start_date }));
}

/** The days of one cycle, "YYYY-MM-DD". All but the first are estimates. */
export interface CyclePrediction {
  cycle_start_date: string;
  cycle_end_date: string;
  period_end_date: string;
  ovulate_date: string;
  /** Missing if the period leaves no room for fertile days. */
  fertile_start_date?: string;
  fertile_end_date?: string;
}

/**
 * Predicts a cycle that begins on `start`: its period, ovulation, up to four fertile days before that, and
 * its last day.
 */
export function predictCycle(start: string, lengths: CycleLengths): CyclePrediction {
  const end = addDays(start, lengths.cycle - 1);
  const periodEnd = addDays(start, lengths.period - 1);
  // With unusual lengths, ovulation must not fall before the cycle's first day.
  const ovulation = addDays(end, -Math.min(lengths.luteal, lengths.cycle - 1));
  const fertileDays = Math.min(4, daysBetween(periodEnd, ovulation) - 1);
  return {
    cycle_start_date: start,
    cycle_end_date: end,
    period_end_date: periodEnd,
    ovulate_date: ovulation,
    ...(fertileDays > 0 && {
      fertile_start_date: addDays(ovulation, -fertileDays),
      fertile_end_date: addDays(ovulation, -1),
    }),
  };
}

/** Returns the first fertile day. The last one is always the day of ovulation. */
export const getFirstFertileDay = ({ fertile_start_date, ovulate_date }: CyclePrediction): string =>
  fertile_start_date ?? ovulate_date;

/** Predicts the cycle that begins `count` cycles after `start`, or before it if negative. */
const predictCycleAfter = (start: string, count: number, lengths: CycleLengths): CyclePrediction =>
  predictCycle(addDays(start, count * lengths.cycle), lengths);

/** Returns how many whole cycles lie between `start` and the day; negative if the day is before `start`. */
const countCyclesUntil = (day: string, start: string, { cycle }: CycleLengths): number =>
  Math.floor(daysBetween(start, day) / cycle);

/** Predicts the cycle of a day from the first day in the settings; undefined if that is missing. */
export function predictCycleOn(
  day: string,
  settings: CycleSettingsRecord | undefined,
): CyclePrediction | undefined {
  const start = dayIn(settings?.start_date);
  const lengths = getCycleLengths(settings);
  return start ? predictCycleAfter(start, countCyclesUntil(day, start, lengths), lengths) : undefined;
}

// ---------------------------------------------------------------- a day in its cycle

export type CyclePhase = 'period' | 'follicular' | 'fertile' | 'ovulation' | 'luteal';

/** Returns the phase of a day that lies in this cycle. */
export function findPhaseOn(day: string, cycle: CyclePrediction): CyclePhase {
  if (day <= cycle.period_end_date) return 'period';
  if (day === cycle.ovulate_date) return 'ovulation';
  if (day > cycle.ovulate_date) return 'luteal';
  return cycle.fertile_start_date && day >= cycle.fertile_start_date ? 'fertile' : 'follicular';
}

/** Counts from 1. */
export const getDayOfCycle = (day: string, cycle: CyclePrediction): number =>
  daysBetween(cycle.cycle_start_date, day) + 1;

interface PhaseShare {
  phase: CyclePhase;
  /** Days of the cycle before this phase. */
  from: number;
  days: number;
  /** Days that are shown as reached. Period and luteal phase fill day by day, the others at once. */
  reached: number;
}

/**
 * Returns the phases of a cycle in order, and how many days of each are shown as reached on the given day:
 * all of them once the phase has begun, but those of the period and the luteal phase one by one.
 */
export function getPhaseShares(day: string, cycle: CyclePrediction): PhaseShare[] {
  const shares: PhaseShare[] = [];
  for (
    let shownDay = cycle.cycle_start_date;
    shownDay <= cycle.cycle_end_date;
    shownDay = addDays(shownDay, 1)
  ) {
    const phase = findPhaseOn(shownDay, cycle);
    if (shares.at(-1)?.phase !== phase)
      shares.push({ phase, from: daysBetween(cycle.cycle_start_date, shownDay), days: 0, reached: 0 });
    const share = shares[shares.length - 1];
    share.days++;
    if (shownDay <= day) share.reached++;
  }
  const isFilledAtOnce = ({ phase, reached }: PhaseShare) =>
    reached > 0 && phase !== 'period' && phase !== 'luteal';
  return shares.map((share) => (isFilledAtOnce(share) ? { ...share, reached: share.days } : share));
}

export interface UpcomingPhase {
  phase: CycleDayMark['phase'];
  day: string;
  /** The last day of a phase that has begun. */
  until?: string;
}

/**
 * Finds the next period, fertile window and ovulation, soonest first. An ovulation or a fertile window
 * that includes `day` counts as next. `settings` must have a first day.
 */
export function findUpcomingPhases(day: string, settings: CycleSettingsRecord): UpcomingPhase[] {
  const cycle = predictCycleOn(day, settings)!;
  const next = predictCycleOn(addDays(cycle.cycle_end_date, 1), settings)!;
  const { ovulate_date: ovulation } = cycle;
  const fertile = getFirstFertileDay(cycle);
  const coming: UpcomingPhase[] = [
    { phase: 'period', day: next.cycle_start_date },
    { phase: 'ovulation', day: ovulation >= day ? ovulation : next.ovulate_date },
    fertile <= day && day <= ovulation
      ? { phase: 'fertile', day, until: ovulation }
      : { phase: 'fertile', day: fertile > day ? fertile : getFirstFertileDay(next) },
  ];
  return coming.sort((a, b) => a.day.localeCompare(b.day));
}

// ---------------------------------------------------------------- recorded cycles

export interface RecordedCycle extends CycleLengths {
  start_date: string;
  /** Days until the next first day. Missing for the current cycle. */
  lasted?: number;
  /** True if the cycle includes a pregnancy, so that its length doesn't count. */
  hasPregnancy?: boolean;
}

const isOfPlan = (plan: Id) => (row: { stack_id: Id }) => sameId(row.stack_id, plan);

interface FirstDay {
  lengths: CycleLengths;
  /** When the first day was logged. */
  enteredOn: string;
}

/**
 * Finds the first days that the user has logged in a plan, with the cycle lengths at that time. Leaves
 * out predicted ones.
 */
function findLoggedFirstDays(logs: IndexedLogs, planId: Id): Map<string, FirstDay> {
  const days = new Map<string, FirstDay>();
  for (const day of logs.daysWith(itemKey('cycle'))) {
    for (const { cycle_data, created_on: createdOn } of logs.entriesOn(day).filter(isOfPlan(planId))) {
      const start = dayIn(cycle_data?.start_date);
      if (start && !cycle_data!.is_expected && !days.has(start))
        days.set(start, { lengths: getCycleLengths(cycle_data!), enteredOn: createdOn });
    }
  }
  return days;
}

/** True if two first days lie within a week: the later entry then corrects the earlier one. */
export const isSamePeriod = (a: string, b: string): boolean => Math.abs(daysBetween(a, b)) <= 7;

/**
 * True if a new first day corrects the last one and doesn't start a new cycle: it is earlier, or less than
 * the shortest cycle later.
 */
export const correctsFirstDay = (start: string, former: string): boolean =>
  daysBetween(former, start) < minCycleLength;

/**
 * Returns a plan's cycles, oldest first, up to the one in the settings. Leaves out a first day that is
 * less than 15 days after the previous one, unless it corrects and replaces that one: it is the one in the
 * settings, or was logged later and lies within a week.
 */
export function findRecordedCycles(
  logs: IndexedLogs,
  settings: CycleSettingsRecord,
  findPregnancyAfter: (start: string) => string | undefined = () => undefined,
): RecordedCycle[] {
  const start = dayIn(settings.start_date);
  const lengths = getCycleLengths(settings);
  const days = findLoggedFirstDays(logs, settings.stack_id);
  if (start) days.set(start, { lengths, enteredOn: '9999' });
  // The settings hold the last valid first day. Later ones in the logs are from before the user corrected it.
  const firstDays = [...days.keys()].filter((day) => !start || day <= start).sort();
  const cycles: RecordedCycle[] = [];
  for (const day of firstDays) {
    const { enteredOn, lengths: logged } = days.get(day)!;
    const before = cycles.at(-1)?.start_date;
    const isTooSoon = before !== undefined && daysBetween(before, day) < minCycleLength;
    const corrects =
      day === start || (isTooSoon && isSamePeriod(before, day) && enteredOn > days.get(before)!.enteredOn);
    if (isTooSoon && !corrects) continue;
    if (isTooSoon) cycles.pop();
    cycles.push({ start_date: day, ...(day === start ? lengths : logged) });
  }
  return cycles.map((cycle, place) => {
    const next = cycles[place + 1];
    const pregnancy = findPregnancyAfter(cycle.start_date);
    const hasPregnancy = pregnancy !== undefined && (!next || pregnancy < next.start_date);
    return {
      ...cycle,
      ...(next && { lasted: daysBetween(cycle.start_date, next.start_date) }),
      ...(hasPregnancy && { hasPregnancy }),
    };
  });
}

/**
 * Returns the recorded cycle of a day, with its real length. The current cycle, and days before the
 * first recorded one, get the predicted cycle.
 */
export function findCycleAt(
  day: string,
  settings: CycleSettingsRecord,
  cycles: readonly RecordedCycle[],
): CyclePrediction | undefined {
  const known = cycles.findLast(({ start_date }) => start_date <= day);
  if (known?.lasted === undefined) return predictCycleOn(day, settings);
  const end = addDays(known.start_date, known.lasted - 1);
  return { ...predictCycle(known.start_date, known), cycle_end_date: end };
}

/**
 * True if the day is less than 15 days from a known first day, so that there can't be a cycle between
 * them.
 */
export const isTooNearToPeriod = (day: string, cycles: readonly RecordedCycle[]): boolean =>
  cycles.some(({ start_date }) => Math.abs(daysBetween(start_date, day)) < minCycleLength);

// ---------------------------------------------------------------- the calendar

export interface CycleDayMark {
  phase: 'period' | 'fertile' | 'ovulation';
  /** True if the cycle is predicted and not logged. */
  isExpected: boolean;
}

const maxEstimatedCyclesBefore = 14;

/**
 * Returns what the calendar shows on a day: a period, fertile days, an ovulation, or nothing. `cycles`
 * are the recorded ones, from which later and up to 14 earlier cycles are predicted. From a pregnancy
 * on, only recorded periods are shown.
 */
export function getCalendarMark(
  day: string,
  cycles: readonly RecordedCycle[],
  pregnancyStart?: string,
): CycleDayMark | undefined {
  if (cycles.length === 0) return undefined;
  const place = cycles.filter(({ start_date }) => start_date <= day).length - 1;
  const known = cycles[Math.max(place, 0)];
  const count = countCyclesUntil(day, known.start_date, known);
  // Nothing is predicted between two recorded cycles.
  if (count < -maxEstimatedCyclesBefore || (count > 0 && place < cycles.length - 1)) return undefined;
  const phase = findMarkedPhase(day, predictCycleAfter(known.start_date, count, known));
  const isExpected = count !== 0;
  const isRecordedPeriod = phase === 'period' && !isExpected;
  if (pregnancyStart && day >= pregnancyStart && !isRecordedPeriod) return undefined;
  return phase && { phase, isExpected };
}

/** Returns the phase of a day if the calendar marks it: ovulation, a period, or fertile days. */
function findMarkedPhase(day: string, cycle: CyclePrediction): CycleDayMark['phase'] | undefined {
  // With unusual lengths, ovulation may fall into the period. The calendar shows it all the same.
  if (day === cycle.ovulate_date) return 'ovulation';
  const phase = findPhaseOn(day, cycle);
  return phase === 'period' || phase === 'fertile' ? phase : undefined;
}

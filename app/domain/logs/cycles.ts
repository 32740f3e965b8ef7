import { apiEndpoints } from '@/config/apiEndpoints';
import type { ReadRecords } from '../records/cachedRecords';
import { addDays, dayIn, daysBetween, isDayBefore } from '../basics/dates';
import { itemKey, type IndexedLogs } from './logIndex';
import { arePlansOfOnePerson } from '../plans/persons';
import { healthRecordsIn } from '../records/healthRecords';
import { inPregnancy, type Condition } from '../records/healthRecords/condition';
import type { CycleSettingsRecord, Id } from '../records/records';
import { sameId } from '../basics/same';

/** In whole days. */
export interface CycleLengths {
  cycle: number;
  period: number;
  /** From the day after ovulation to the end of the cycle. */
  luteal: number;
}

const usualLengths: CycleLengths = { cycle: 28, period: 5, luteal: 14 };
export const shortestCycle = 15;

type SaidLengths = { [Length in keyof CycleLengths]?: number | string | null };

/** The lengths as numbers; what nobody has said is as usual. */
export const lengthsOf = ({ cycle, period, luteal }: SaidLengths = {}): CycleLengths => ({
  cycle: Number(cycle) || usualLengths.cycle,
  period: Number(period) || usualLengths.period,
  luteal: Number(luteal) || usualLengths.luteal,
});

/** The luteal phase that still leaves a fertile day between the period and ovulation. */
export const longestLuteal = ({ cycle, period }: CycleLengths): number => cycle - period - 2;

/** What a plan knows of the person's cycle. */
export const cycleSettings = (
  records: Pick<ReadRecords, 'get'>,
  planId: unknown,
): CycleSettingsRecord | undefined =>
  records.get(apiEndpoints.CYCLE_SETTINGS)?.find(({ stack_id }) => sameId(stack_id, planId));

/**
 * The first day of a pregnancy among these conditions, since a period began on that day: from then on nothing is expected, until
 * the next first day is named.
 */
export function pregnancySince(
  start: string | null | undefined,
  conditions: readonly Condition[],
): string | undefined {
  const since = dayIn(start);
  return conditions
    .filter(({ med_condition }) => inPregnancy.includes(Number(med_condition)))
    .flatMap(({ med_time }) => dayIn(med_time) ?? [])
    .filter((day) => since && day >= since)
    .sort()[0];
}

/** The same for a plan's cycle. The person may have written it down in any of their plans. */
export function pregnantFrom(
  records: Pick<ReadRecords, 'get'>,
  { stack_id, start_date }: CycleSettingsRecord,
): string | undefined {
  const isOfOnePerson = arePlansOfOnePerson(records.get(apiEndpoints.GET_PLAN_LIST_STACK));
  const own = healthRecordsIn(records, 'condition').filter((one) => isOfOnePerson(one.stack_id, stack_id));
  return pregnancySince(start_date, own);
}

/** Whether a day lies in a pregnancy. An earlier day may lie in an earlier one. */
export function isPregnantOn(
  day: string,
  records: Pick<ReadRecords, 'get'>,
  settings: CycleSettingsRecord,
  cycles: readonly RecordedCycle[],
): boolean {
  const { start_date } = cycles.findLast((one) => one.start_date <= day) ?? settings;
  return !isDayBefore(day, pregnantFrom(records, { ...settings, start_date }));
}

/** The days of one cycle, "YYYY-MM-DD". All of them are estimates, but the first. */
export interface CyclePrediction {
  cycle_start_date: string;
  cycle_end_date: string;
  period_end_date: string;
  ovulate_date: string;
  /** None, when the period leaves no room. */
  fertile_start_date?: string;
  fertile_end_date?: string;
}

export function predictCycle(start: string, lengths: CycleLengths): CyclePrediction {
  const end = addDays(start, lengths.cycle - 1);
  const periodEnd = addDays(start, lengths.period - 1);
  // It never falls before its own cycle, however odd the lengths.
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

/** The first day on which pregnancy is possible. The last one is that of the ovulation, whatever a window ends with. */
export const fertileFrom = ({ fertile_start_date, ovulate_date }: CyclePrediction): string =>
  fertile_start_date ?? ovulate_date;

/** The cycle so many cycles after the one that begins on that day, or before it. */
const cycleAfter = (start: string, count: number, lengths: CycleLengths): CyclePrediction =>
  predictCycle(addDays(start, count * lengths.cycle), lengths);

/** How many cycles later a day falls. */
const cyclesUntil = (day: string, start: string, { cycle }: CycleLengths): number =>
  Math.floor(daysBetween(start, day) / cycle);

/** The cycle that a day falls in, counted from the first day that the settings know. */
export function cycleOn(day: string, settings: CycleSettingsRecord | undefined): CyclePrediction | undefined {
  const start = dayIn(settings?.start_date);
  const lengths = lengthsOf(settings);
  return start ? cycleAfter(start, cyclesUntil(day, start, lengths), lengths) : undefined;
}

// ---------------------------------------------------------------- a day in its cycle

export type CyclePhase = 'period' | 'follicular' | 'fertile' | 'ovulation' | 'luteal';

export function phaseOn(day: string, cycle: CyclePrediction): CyclePhase {
  if (day <= cycle.period_end_date) return 'period';
  if (day === cycle.ovulate_date) return 'ovulation';
  if (day > cycle.ovulate_date) return 'luteal';
  return cycle.fertile_start_date && day >= cycle.fertile_start_date ? 'fertile' : 'follicular';
}

/** From 1. */
export const dayOfCycle = (day: string, cycle: CyclePrediction): number =>
  daysBetween(cycle.cycle_start_date, day) + 1;

interface PhaseShare {
  phase: CyclePhase;
  /** The days before it. */
  from: number;
  days: number;
  /** Period and luteal phase fill day by day, the others as soon as they begin. */
  reached: number;
}

/** The phases of the cycle in their order, and how far it has come by that day. */
export function phaseShares(day: string, cycle: CyclePrediction): PhaseShare[] {
  const shares: PhaseShare[] = [];
  for (let one = cycle.cycle_start_date; one <= cycle.cycle_end_date; one = addDays(one, 1)) {
    const phase = phaseOn(one, cycle);
    if (shares.at(-1)?.phase !== phase)
      shares.push({ phase, from: daysBetween(cycle.cycle_start_date, one), days: 0, reached: 0 });
    const share = shares[shares.length - 1];
    share.days++;
    if (one <= day) share.reached++;
  }
  const fills = ({ phase, reached }: PhaseShare) => reached > 0 && phase !== 'period' && phase !== 'luteal';
  return shares.map((share) => (fills(share) ? { ...share, reached: share.days } : share));
}

export interface ComingPhase {
  phase: CycleDayMark['phase'];
  day: string;
  /** The last day of one that has begun. */
  until?: string;
}

/** When the next period, fertile window and ovulation are expected, the next one first. */
export function comingUp(day: string, settings: CycleSettingsRecord): ComingPhase[] {
  const cycle = cycleOn(day, settings)!;
  const next = cycleOn(addDays(cycle.cycle_end_date, 1), settings)!;
  const { ovulate_date: ovulation } = cycle;
  const fertile = fertileFrom(cycle);
  const coming: ComingPhase[] = [
    { phase: 'period', day: next.cycle_start_date },
    { phase: 'ovulation', day: ovulation >= day ? ovulation : next.ovulate_date },
    fertile <= day && day <= ovulation
      ? { phase: 'fertile', day, until: ovulation }
      : { phase: 'fertile', day: fertile > day ? fertile : fertileFrom(next) },
  ];
  return coming.sort((one, other) => one.day.localeCompare(other.day));
}

// ---------------------------------------------------------------- the cycles that are known

export interface RecordedCycle extends CycleLengths {
  start_date: string;
  /** The days until the next first day; nothing while it isn't over. */
  lasted?: number;
  /** How long it lasted says nothing about the cycle. */
  hasPregnancy?: boolean;
}

const isOf = (plan: Id) => (row: { stack_id: Id }) => sameId(row.stack_id, plan);

interface FirstDay {
  lengths: CycleLengths;
  /** When somebody said so. */
  saidOn: string;
}

/** The first days that somebody has named in a plan's logs, with the lengths that they were logged with. */
function loggedFirstDays(logs: IndexedLogs, planId: Id): Map<string, FirstDay> {
  const days = new Map<string, FirstDay>();
  for (const day of logs.daysWith(itemKey('cycle'))) {
    for (const { cycle_data, created_on: saidOn } of logs.entriesOn(day).filter(isOf(planId))) {
      const start = dayIn(cycle_data?.start_date);
      if (start && !cycle_data!.is_expected && !days.has(start))
        days.set(start, { lengths: lengthsOf(cycle_data!), saidOn });
    }
  }
  return days;
}

/** Two first days within a week are one period: the later word corrects the other. */
export const isSamePeriod = (one: string, other: string): boolean => Math.abs(daysBetween(one, other)) <= 7;

/**
 * Whether the first day of the last period is put right, and no new one has come: one that is moved back was never there, and no cycle
 * is shorter than the shortest.
 */
export const putsRight = (start: string, former: string): boolean =>
  daysBetween(former, start) < shortestCycle;

/**
 * A plan's cycles, oldest first. A first day that comes sooner than the shortest cycle allows is passed over; only one
 * that the settings know, or that was said later, takes the place of the day before it, which it corrects.
 */
export function recordedCycles(
  logs: IndexedLogs,
  settings: CycleSettingsRecord,
  pregnancyAfter: (start: string) => string | undefined = () => undefined,
): RecordedCycle[] {
  const start = dayIn(settings.start_date);
  const lengths = lengthsOf(settings);
  const days = loggedFirstDays(logs, settings.stack_id);
  if (start) days.set(start, { lengths, saidOn: '9999' });
  // The settings have the last one that holds: a later one was named before the person moved it back.
  const named = [...days.keys()].filter((day) => !start || day <= start).sort();
  const cycles: RecordedCycle[] = [];
  for (const day of named) {
    const { saidOn, lengths: logged } = days.get(day)!;
    const before = cycles.at(-1)?.start_date;
    const isTooSoon = before !== undefined && daysBetween(before, day) < shortestCycle;
    const corrects =
      day === start || (isTooSoon && isSamePeriod(before, day) && saidOn > days.get(before)!.saidOn);
    if (isTooSoon && !corrects) continue;
    if (isTooSoon) cycles.pop();
    cycles.push({ start_date: day, ...(day === start ? lengths : logged) });
  }
  return cycles.map((cycle, place) => {
    const next = cycles[place + 1];
    if (!next) return cycle;
    const pregnancy = pregnancyAfter(cycle.start_date);
    const hasPregnancy = pregnancy !== undefined && pregnancy < next.start_date;
    const lasted = daysBetween(cycle.start_date, next.start_date);
    return { ...cycle, lasted, ...(hasPregnancy && { hasPregnancy }) };
  });
}

/** The cycle that a day fell in, as long as it took; one that isn't over is expected to last as long as usual. */
export function cycleAt(
  day: string,
  settings: CycleSettingsRecord,
  cycles: readonly RecordedCycle[],
): CyclePrediction | undefined {
  const known = cycles.findLast(({ start_date }) => start_date <= day);
  if (known?.lasted === undefined) return cycleOn(day, settings);
  const end = addDays(known.start_date, known.lasted - 1);
  return { ...predictCycle(known.start_date, known), cycle_end_date: end };
}

/** Whether a day lies too near to a known first day for a cycle between them: it could not show. */
export const isTooNear = (day: string, cycles: readonly RecordedCycle[]): boolean =>
  cycles.some(({ start_date }) => Math.abs(daysBetween(start_date, day)) < shortestCycle);

// ---------------------------------------------------------------- the calendar

export interface CycleDayMark {
  phase: 'period' | 'fertile' | 'ovulation';
  /** Of a cycle that nobody has logged. */
  isExpected: boolean;
}

/** So many cycles are estimated before the first known one. */
const estimatedBefore = 14;

/**
 * What a calendar says of a day: `cycles` are the recorded ones, all others follow from them. From a pregnancy on, nothing
 * does.
 */
export function cycleMark(
  day: string,
  cycles: readonly RecordedCycle[],
  pregnancy?: string,
): CycleDayMark | undefined {
  if (cycles.length === 0) return undefined;
  const place = cycles.filter(({ start_date }) => start_date <= day).length - 1;
  const known = cycles[Math.max(place, 0)];
  const count = cyclesUntil(day, known.start_date, known);
  // Between two recorded cycles nothing is expected: the second came when it came.
  if (count < -estimatedBefore || (count > 0 && place < cycles.length - 1)) return undefined;
  const phase = markedPhase(day, cycleAfter(known.start_date, count, known));
  const isExpected = count !== 0;
  const isNamed = phase === 'period' && !isExpected;
  if (pregnancy && day >= pregnancy && !isNamed) return undefined;
  return phase && { phase, isExpected };
}

function markedPhase(day: string, cycle: CyclePrediction): CycleDayMark['phase'] | undefined {
  // With an odd choice of lengths it falls into the period, and is seen nevertheless.
  if (day === cycle.ovulate_date) return 'ovulation';
  const phase = phaseOn(day, cycle);
  return phase === 'period' || phase === 'fertile' ? phase : undefined;
}

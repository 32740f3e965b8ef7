import { addReadItems, takeReading } from '@/domain/changes/readingLogs';
import { isTakenOut } from '@/domain/changes/measuredReadings';
import { newestReading } from '@/domain/changes/newestReading';
import {
  dayOfReading,
  type Importing,
  type ReadExercise,
  type ReadLog,
  type ReadNight,
} from '@/domain/changes/readings';
import type { Tap } from '@/domain/changes/tap';
import { addDays, dayOf, dayText, timeText, timeTextIn, wholeDay } from '@/domain/basics/dates';
import { nightsOf, type ReadNight as SleptNight } from '@/domain/basics/nights';
import { healthKindNames, healthKinds } from '@/domain/catalogues/healthKinds';
import type { ReadValue } from '@/domain/catalogues/healthValues';
import { workoutChoices } from '@/domain/catalogues/workoutChoices';
import { sameName } from '@/domain/basics/same';
import { noSleep } from '@/domain/logKinds/sleep';
import {
  beginOf,
  dayReadAt,
  otherClocks,
  type HealthSource,
  type OtherClocks,
  type ReadHere,
} from '@/domain/records/healthHere';
import type { ReadRecords } from '@/domain/records/cachedRecords';
import { isLocalId } from '@/domain/records/localIds';
import type { Id } from '@/domain/records/records';
import type { DayAverage, HealthKind, HealthReadings, Span } from '@/platform/health.types';
import { sourceOf, type HealthState } from './healthReadings';
import { pause } from './journal/Journal';
import { HealthAccessDenied } from '@/platform/HealthAccessDenied';
import { currentTimeZone } from '@/platform/utcOffset';

/** What an import goes by, as it stands at each step. */
export interface ImportState {
  health: HealthState & { sleep_stage: unknown };
  /** Where imported data goes; nothing while there is no plan. */
  planId: Id | undefined;
  userId: Id | '';
  weightUnit: string;
  isCelsius: boolean;
  country?: string;
}

interface ImportNeeds {
  state(): ImportState;
  records: ReadRecords;
  /** Looks up what `state` goes by. Without it nothing can be read. */
  prepare?(): Promise<void>;
  read<Kind extends HealthKind>(
    source: HealthSource,
    kind: Kind,
    from: Date,
    to: Date,
  ): Promise<HealthReadings[Kind][]>;
  averages(source: HealthSource, kind: HealthKind, from: Date, to: Date): Promise<DayAverage[]>;
  /** Changes the journal; resolves when it is stored. */
  change(recipe: (tap: Tap) => void): Promise<void>;
  /** Notes how far a kind was read on this phone. */
  note(source: HealthSource, kind: HealthKind, here: ReadHere): Promise<void>;
  /** Told which kind is being read. */
  onKind?(kind: HealthKind): void;
  /** Told how many days of the kind are done. */
  onDay?(done: number, all: number): void;
}

/** Without a day, its own time tells it. */
type AmountOfDay = HealthReadings['steps'] & { day?: string };

/** Watches and bands hand in late: each import begins so many days earlier than the one before it had ended. */
const lateBy = 7;
/** The first one of a day brings what came later still. */
const latestBy = 30;
const longestNight = 24 * 60;
/** Workouts come first: a day's total leaves out what they have logged of it. */
const importOrder = new Set<HealthKind>(['workouts', ...healthKindNames]);

function totalsOf(kind: HealthKind, readings: readonly AmountOfDay[]): ReadLog[] {
  const totals = new Map<string, number>();
  for (const { from, value, zone, day = dayOf(timeTextIn(from, zone)) } of readings) {
    totals.set(day, (totals.get(day) ?? 0) + value);
  }
  return [...totals].map(([day, total]) => ({ kind, day, total: Math.round(total) }));
}

function nightLogs(
  nights: readonly SleptNight[],
  pieces: HealthReadings['sleep'][],
  isByClock: boolean,
): ReadNight[] {
  return nights.flatMap(({ start, end, minutes, stage, sleeps }) => {
    const value = Math.min(longestNight, Math.floor(minutes));
    const zone = pieces.findLast(({ to }) => to <= end)?.zone;
    const [start_time, end_time] = [start, end].map((time) => timeTextIn(time, zone));
    const night = { ...noSleep(end_time, stage), value, start_time };
    const parts = sleeps && { sleeps: nightLogs(sleeps, pieces, isByClock) };
    return value > 0 ? [{ kind: 'sleep', isByClock, night, beganAt: start, ...parts }] : [];
  });
}

/** Those that the person has switched off stay out. */
function workoutsOf(workouts: HealthReadings['workouts'][], choices: string): ReadLog[] {
  const off = workoutChoices(choices).filter(({ toggle }) => !toggle);
  return workouts
    .filter((workout) => !off.some(({ name }) => sameName(name, workout.name)))
    .map(({ name: exercise, distance, calories, ...span }) => ({
      kind: 'workouts',
      exercise,
      distance,
      calories,
      ...timesOf(span),
    }));
}

const measuredIn = (reading: ReadValue): ReadValue =>
  'systolic' in reading
    ? { systolic: reading.systolic, diastolic: reading.diastolic }
    : { value: reading.value };

/** What this phone has told of each day's water, for as long as an import may come back to it. */
function toldTotals(before: ReadHere['totals'], logs: readonly ReadLog[], today: string): ReadHere['totals'] {
  const told = logs.flatMap((log) => ('total' in log ? [[log.day, log.total] as const] : []));
  const isUsed = ([day]: readonly [string, number]) => day >= addDays(today, -latestBy - 1);
  return Object.fromEntries([...Object.entries(before ?? {}), ...told].filter(isUsed));
}

const timesOf = ({ from, to, zone }: Span) => ({
  at: from,
  time: timeTextIn(from, zone),
  end: timeTextIn(to, zone),
});

/** Which days of a kind are read, and by which clocks they are cut. */
function daysToRead(source: HealthSource, kind: HealthKind, here: ReadHere, today: string, place: string) {
  // A band's days are cut already, wherever the phone is now.
  const isCutHere = source !== 'fitbit' && healthKinds[kind].perLog !== 'reading';
  const clocks = isCutHere ? otherClocks(here, place) : {};
  const back = here.lookedBackOn === today ? lateBy : latestBy;
  const late = here.readAt ? addDays(dayOf(here.readAt), -back) : here.firstDay;
  const firstDay = [late, here.firstDay, clocks.cutSince ?? late].sort().at(-1)!;
  const [, to] = wholeDay(today);
  // A night has begun on the day before.
  const from = beginOf(kind === 'sleep' ? addDays(firstDay, -1) : firstDay, clocks);
  return { firstDay, from, to, clocks };
}

/**
 * Takes what phone and band have recorded into the journal: all that is switched on, a day at a time. It may be broken
 * off anywhere and begin again: what is there already is known by its number.
 */
export class HealthImport {
  private running: Promise<boolean> | null = null;
  private isWantedAgain = false;
  /** How many days the last import has found something on, by kind. */
  readonly daysFound = new Map<HealthKind, number>();
  /** What the last import couldn't read. */
  readonly failed = new Set<HealthKind>();
  /** What the phone doesn't let us read: trying again is of no use. */
  readonly refused = new Set<HealthKind>();

  constructor(private readonly needs: ImportNeeds) {}

  get isRunning(): boolean {
    return this.running !== null;
  }

  /** False when some of it couldn't be read: the next import brings that. One at a time: whoever asks meanwhile waits for it. */
  start(): Promise<boolean> {
    // What was switched on meanwhile needs another round.
    this.isWantedAgain = true;
    this.running ??= this.importWhileWanted().finally(() => (this.running = null));
    return this.running;
  }

  private async importWhileWanted(): Promise<boolean> {
    let isWhole = true;
    while (this.isWantedAgain) {
      this.isWantedAgain = false;
      isWhole = await this.importAll();
    }
    return isWhole;
  }

  private async importAll(): Promise<boolean> {
    const { userId } = this.needs.state();
    this.failed.clear();
    this.refused.clear();
    this.daysFound.clear();
    try {
      await this.needs.prepare?.();
    } catch {
      for (const kind of importOrder) this.failed.add(kind);
      return false;
    }
    for (const kind of importOrder) {
      // Signed out meanwhile: the rest is nobody's business any more.
      if (this.hasLeft(userId)) return false;
      const source = sourceOf(kind, this.needs.state().health);
      if (!source) continue;
      this.needs.onKind?.(kind);
      await this.tryKind(source, kind);
    }
    return this.failed.size === 0;
  }

  private async tryKind(source: HealthSource, kind: HealthKind): Promise<void> {
    try {
      if (!(await this.importKind(source, kind))) this.failed.add(kind);
    } catch (error) {
      (error instanceof HealthAccessDenied ? this.refused : this.failed).add(kind);
    }
  }

  private async newestDay(kind: HealthKind): Promise<string> {
    let day = '';
    await this.needs.change(({ logs }) => (day = newestReading((one) => logs.on(one), kind)));
    return day;
  }

  private async importKind(source: HealthSource, kind: HealthKind): Promise<boolean> {
    const { needs } = this;
    const { health, planId, userId, weightUnit, isCelsius, country } = needs.state();
    // A plan that the service doesn't know yet has another number on other phones.
    if (planId === undefined || isLocalId(planId)) return false;
    const now = new Date();
    const today = dayText(now);
    const known = health.healthHere[`${source} ${kind}`];
    if (isTakenOut(needs.records, kind, planId, known)) return true;
    // Switched on from another phone: this one goes on where that has ended, be it that its first import fails.
    const here = known ?? { firstDay: await this.newestDay(kind) };
    if (!known) await needs.note(source, kind, here);
    const place = currentTimeZone();
    const { firstDay, from, to, clocks } = daysToRead(source, kind, here, today, place);
    const { listedIcon: iconOf } = await import('@/domain/catalogues/listedIcons');
    const found = await this.read(source, kind, from, to, clocks);
    if (this.hasLeft(userId)) return false;
    const logs = found.filter((log) => dayOfReading(log) >= firstDay);
    const importing = {
      iconOf,
      planId,
      userId,
      weightUnit,
      isCelsius,
      country,
      now,
      isFirst: !here.readAt,
      againAt: here.againAt,
      told: logs,
      toldBefore: here.totals,
      workouts: await this.workoutsBeside(source, kind, from, to),
    };
    if (here.planId !== planId) {
      const wanted = workoutChoices(health.toggle.workoutArray).filter(({ toggle }) => toggle);
      const workouts = wanted.map(({ name }) => name);
      await needs.change((tap) => addReadItems(tap, kind, importing, workouts));
    }
    await this.takeLogs(kind, logs, importing);
    if (this.hasLeft(userId)) return false;
    // Switched off meanwhile.
    if (sourceOf(kind, needs.state().health) !== source) return true;
    await needs.note(source, kind, {
      ...here,
      againAt: undefined,
      readAt: timeText(now),
      planId,
      place,
      lookedBackOn: today,
      ...clocks,
      dayRead: dayReadAt(now, clocks),
      ...(kind === 'water' && { totals: toldTotals(here.totals, logs, today) }),
    });
    return true;
  }

  private hasLeft(userId: Id | ''): boolean {
    return this.needs.state().userId !== userId;
  }

  /** Takes them into the journal, the newest day first, for as long as the person is signed in. */
  private async takeLogs(kind: HealthKind, logs: readonly ReadLog[], importing: Importing): Promise<void> {
    const days = [...new Set(logs.map(dayOfReading))].sort().reverse();
    this.daysFound.set(kind, days.length);
    for (const [done, day] of days.entries()) {
      this.needs.onDay?.(done + 1, days.length);
      await pause();
      if (this.hasLeft(importing.userId)) return;
      await this.needs.change((tap) => {
        for (const log of logs) if (dayOfReading(log) === day) takeReading(tap, log, importing);
      });
    }
  }

  /** What of a day's total comes in as workouts, too. Each total looks for itself: it may go back further than they did. */
  private async workoutsBeside(
    source: HealthSource,
    kind: HealthKind,
    from: Date,
    to: Date,
  ): Promise<ReadExercise[]> {
    const { health } = this.needs.state();
    const { log } = healthKinds[kind];
    const isWay = log.kind === 'activity' && log.unit === 'm';
    if (!isWay || sourceOf('workouts', health) !== source) return [];
    const since = health.healthHere[`${source} workouts`]?.firstDay ?? '';
    const found = (await this.read(source, 'workouts', from, to)) as ReadExercise[];
    return found.filter((one) => dayOfReading(one) >= since);
  }

  /** What is added up by the day. That of a flight has other hours than the phone's clocks give it. */
  private async readAmounts(
    source: HealthSource,
    kind: HealthKind,
    from: Date,
    to: Date,
    clocks: OtherClocks,
  ): Promise<AmountOfDay[]> {
    const read = (since: Date, until: Date) =>
      this.needs.read(source, kind, since, until) as Promise<AmountOfDay[]>;
    const { cutSince: day, cutDay } = clocks;
    const end = day && cutDay && beginOf(addDays(day, 1), clocks);
    if (!end || from >= end) return read(from, to);
    const ofDay = await read(from, new Date(Math.min(end.getTime() - 1, to.getTime())));
    const since = end < to ? await read(end, to) : [];
    return [...ofDay.map((one) => ({ ...one, day })), ...since];
  }

  private async read(
    source: HealthSource,
    kind: HealthKind,
    from: Date,
    to: Date,
    clocks: OtherClocks = {},
  ): Promise<ReadLog[]> {
    const { health } = this.needs.state();
    const { perLog, log } = healthKinds[kind];
    if (perLog === 'average of the day') {
      const days = await this.needs.averages(source, kind, from, to);
      return days.map((day) => ({ kind, day: dayText(day.from), average: day.value, count: day.known }));
    }
    if (perLog === 'total of the day')
      return totalsOf(kind, await this.readAmounts(source, kind, from, to, clocks));
    const readings = await this.needs.read(source, kind, from, to);
    const isByClock = source === 'fitbit';
    if (kind === 'sleep') {
      const pieces = readings as HealthReadings['sleep'][];
      return nightLogs(nightsOf(pieces, health.sleep_stage), pieces, isByClock);
    }
    if (kind === 'workouts')
      return workoutsOf(readings as HealthReadings['workouts'][], health.toggle.workoutArray);
    return (readings as (Span & ReadValue)[]).map((reading) =>
      log.kind === 'therapy'
        ? { kind, exercise: log.name, distance: 0, calories: 0, ...timesOf(reading) }
        : { kind, isByClock, isOfDay: reading.isOfDay, value: measuredIn(reading), ...timesOf(reading) },
    );
  }
}

import { addImportedItems, importReading } from '@/domain/changes/importReading';
import { isMeasurementRemoved } from '@/domain/changes/measuredReadings';
import { findImportStart } from '@/domain/changes/findImportStart';
import {
  dayOfReading,
  type ImportContext,
  type ExerciseReading,
  type HealthReading,
  type NightReading,
} from '@/domain/changes/readings';
import type { Transaction } from '@/domain/changes/transaction';
import { addDays, dayOf, dayText, timeText, timeTextIn, dayBounds } from '@/domain/basics/dates';
import { detectNights, type ImportedNight as SleptNight } from '@/domain/basics/nights';
import { healthKindNames, healthKinds } from '@/domain/catalogues/healthKinds';
import type { HealthValue } from '@/domain/catalogues/healthValues';
import { parseWorkoutChoices } from '@/domain/catalogues/workoutChoices';
import { sameName } from '@/domain/basics/same';
import { createEmptyNight } from '@/domain/logKinds/sleep';
import {
  importStartOf,
  createDayImport,
  findZoneChange,
  type HealthSource,
  type ZoneChange,
  type ImportedKind,
} from '@/domain/records/importedKinds';
import type { ReadonlyRecords } from '@/domain/records/cachedRecords';
import { isLocalId } from '@/domain/records/localIds';
import type { Id } from '@/domain/records/records';
import type { DayAverage, HealthKind, HealthReadings, Span } from '@/platform/health.types';
import { sourceOf, type HealthState } from './healthReadings';
import { coalesceRuns } from './coalesceRuns';
import { yieldToEventLoop } from './journal/Journal';
import { HealthAccessDenied } from '@/platform/HealthAccessDenied';
import { currentTimeZone } from '@/platform/utcOffset';

/** The settings of an import. They may change while it runs. */
export interface ImportState {
  health: HealthState & { sleep_stage: unknown };
  /** The plan for imported data, or undefined if there is none. */
  planId: Id | undefined;
  userId: Id | '';
  weightUnit: string;
  isCelsius: boolean;
  country?: string;
}

interface ImportDependencies {
  state(): ImportState;
  records: ReadonlyRecords;
  /** Loads the data for `state`. If it fails, nothing is imported. */
  prepare?(): Promise<void>;
  read<Kind extends HealthKind>(
    source: HealthSource,
    kind: Kind,
    from: Date,
    to: Date,
  ): Promise<HealthReadings[Kind][]>;
  averages(source: HealthSource, kind: HealthKind, from: Date, to: Date): Promise<DayAverage[]>;
  /** Changes the journal, and resolves when the change is stored. */
  change(recipe: (tx: Transaction) => void): Promise<void>;
  /** Stores up to when a kind was read on this phone. */
  saveImportedKind(source: HealthSource, kind: HealthKind, here: ImportedKind): Promise<void>;
  /** Called with each kind before it is read. */
  onKind?(kind: HealthKind): void;
  /** Called with the number of imported days of the current kind. */
  onDay?(done: number, all: number): void;
}

/** An amount that is added up by day. Without `day`, it belongs to the day of its time. */
type AmountOfDay = HealthReadings['steps'] & { day?: string };

/**
 * Each import starts this many days before the end of the last one, as watches and bands deliver data late.
 */
const lookBackDays = 7;
/** The first import of each day looks back further, for even later data. In days. */
const longLookBackDays = 30;
const maxMinutesOfNight = 24 * 60;
/** Workouts come first, because daily totals leave out the part that is logged as workouts. */
const importOrder = new Set<HealthKind>(['workouts', ...healthKindNames]);

/** Returns one rounded total per day. */
function sumByDay(kind: HealthKind, readings: readonly AmountOfDay[]): HealthReading[] {
  const totals = new Map<string, number>();
  for (const { from, value, zone, day = dayOf(timeTextIn(from, zone)) } of readings) {
    totals.set(day, (totals.get(day) ?? 0) + value);
  }
  return [...totals].map(([day, total]) => ({ kind, day, total: Math.round(total) }));
}

/**
 * Turns nights into readings that can be logged. Leaves out those without sleep. `isByClock` says that
 * the source reports no time zones.
 */
function toNightReadings(
  nights: readonly SleptNight[],
  segments: HealthReadings['sleep'][],
  isByClock: boolean,
): NightReading[] {
  return nights.flatMap(({ start, end, minutes, stage, sleeps }) => {
    const value = Math.min(maxMinutesOfNight, Math.floor(minutes));
    const zone = segments.findLast(({ to }) => to <= end)?.zone;
    const [start_time, end_time] = [start, end].map((time) => timeTextIn(time, zone));
    const night = { ...createEmptyNight(end_time, stage), value, start_time };
    const parts = sleeps && { sleeps: toNightReadings(sleeps, segments, isByClock) };
    return value > 0 ? [{ kind: 'sleep', isByClock, night, beganAt: start, ...parts }] : [];
  });
}

/** Returns the workouts, without those that the user has switched off. */
function toWorkoutReadings(workouts: HealthReadings['workouts'][], choices: string): HealthReading[] {
  const off = parseWorkoutChoices(choices).filter(({ toggle }) => !toggle);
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

/** Copies the value of a reading, or both values of a blood pressure. Leaves out all other fields. */
const valuesOf = (reading: HealthValue): HealthValue =>
  'systolic' in reading
    ? { systolic: reading.systolic, diastolic: reading.diastolic }
    : { value: reading.value };

/**
 * Returns the totals of earlier imports with the new ones, by day. Drops days that no later import reads
 * again.
 */
function updateWaterTotals(
  before: ImportedKind['totals'],
  logs: readonly HealthReading[],
  today: string,
): ImportedKind['totals'] {
  const newTotals = logs.flatMap((log) => ('total' in log ? [[log.day, log.total] as const] : []));
  const isUsed = ([day]: readonly [string, number]) => day >= addDays(today, -longLookBackDays - 1);
  return Object.fromEntries([...Object.entries(before ?? {}), ...newTotals].filter(isUsed));
}

/** Returns the start, and both times as texts in the time zone of the reading. */
const timesOf = ({ from, to, zone }: Span) => ({
  at: from,
  time: timeTextIn(from, zone),
  end: timeTextIn(to, zone),
});

/** Returns the days of a kind to read, and the time zones that decide where a day begins. */
function daysToRead(
  source: HealthSource,
  kind: HealthKind,
  imported: ImportedKind,
  today: string,
  timeZone: string,
) {
  // Fitbit has already assigned its values to days.
  const isSplitByPhone = source !== 'fitbit' && healthKinds[kind].perLog !== 'reading';
  const zoneChange = isSplitByPhone ? findZoneChange(imported, timeZone) : {};
  const back = imported.lookedBackOn === today ? lookBackDays : longLookBackDays;
  const importStart = imported.readAt ? addDays(dayOf(imported.readAt), -back) : imported.firstDay;
  const firstDay = [importStart, imported.firstDay, zoneChange.cutSince ?? importStart].sort().at(-1)!;
  const [, to] = dayBounds(today);
  // A night begins on the day before.
  const from = importStartOf(kind === 'sleep' ? addDays(firstDay, -1) : firstDay, zoneChange);
  return { firstDay, from, to, zoneChange };
}

/**
 * Imports the health data of phone and band into the journal, day by day. An import can stop at any point and
 * start again, because each reading has a fixed id and is never logged twice.
 */
export class HealthImport {
  isRunning = false;
  /** The number of days with data in the last import, by kind. */
  readonly daysFound = new Map<HealthKind, number>();
  /** The kinds that the last import couldn't read. */
  readonly failed = new Set<HealthKind>();
  /** The kinds that the phone doesn't allow to read. A retry wouldn't help. */
  readonly refused = new Set<HealthKind>();

  constructor(private readonly deps: ImportDependencies) {}

  /**
   * Imports everything that is switched on. After calls during an import, imports once more, because kinds
   * may have been switched on since.
   * Resolves to false if the user has signed out or if a kind couldn't be read, except for those in
   * `refused`.
   */
  readonly start = coalesceRuns(async (): Promise<boolean> => {
    this.isRunning = true;
    try {
      return await this.importAll();
    } finally {
      this.isRunning = false;
    }
  });

  /**
   * Imports each kind that is switched on once. Resolves to false if one is in `failed`, or if the user
   * has signed out.
   */
  private async importAll(): Promise<boolean> {
    const { userId } = this.deps.state();
    this.failed.clear();
    this.refused.clear();
    this.daysFound.clear();
    try {
      await this.deps.prepare?.();
    } catch {
      for (const kind of importOrder) this.failed.add(kind);
      return false;
    }
    for (const kind of importOrder) {
      // Stop if the user has signed out.
      if (this.hasSignedOut(userId)) return false;
      const source = sourceOf(kind, this.deps.state().health);
      if (!source) continue;
      this.deps.onKind?.(kind);
      await this.tryKind(source, kind);
    }
    return this.failed.size === 0;
  }

  /** Imports a kind. If that fails, notes the kind in `failed` or `refused`. */
  private async tryKind(source: HealthSource, kind: HealthKind): Promise<void> {
    try {
      if (!(await this.importKind(source, kind))) this.failed.add(kind);
    } catch (error) {
      (error instanceof HealthAccessDenied ? this.refused : this.failed).add(kind);
    }
  }

  /** Returns the day from which to read a kind that this phone has never imported, see `findImportStart`. */
  private async findStartDay(kind: HealthKind): Promise<string> {
    let day = '';
    await this.deps.change(({ logs }) => (day = findImportStart((dayToRead) => logs.on(dayToRead), kind)));
    return day;
  }

  /**
   * Reads and logs a kind, from a few days before its last import on. Before the first import into a
   * plan, adds the kind's items to it. Imports nothing if the user has deleted the kind's measurement.
   * Resolves to false if there is no plan, if the service hasn't saved it yet, or if the user has signed
   * out.
   */
  private async importKind(source: HealthSource, kind: HealthKind): Promise<boolean> {
    const { deps } = this;
    const { health, planId, userId, weightUnit, isCelsius, country } = deps.state();
    // Wait until the service has saved the plan: with a local id, other phones would import the same readings
    // again.
    if (planId === undefined || isLocalId(planId)) return false;
    const now = new Date();
    const today = dayText(now);
    const known = health.healthHere[`${source} ${kind}`];
    if (isMeasurementRemoved(deps.records, kind, planId, known)) return true;
    // If another phone has switched the kind on, continue after its newest reading. Store that day, in case
    // this import fails.
    const imported = known ?? { firstDay: await this.findStartDay(kind) };
    if (!known) await deps.saveImportedKind(source, kind, imported);
    const timeZone = currentTimeZone();
    const { firstDay, from, to, zoneChange } = daysToRead(source, kind, imported, today, timeZone);
    const { findListedIcon: iconOf } = await import('@/domain/catalogues/findListedIcon');
    const found = await this.read(source, kind, from, to, zoneChange);
    if (this.hasSignedOut(userId)) return false;
    const logs = found.filter((log) => dayOfReading(log) >= firstDay);
    const importing: ImportContext = {
      iconOf,
      planId,
      userId,
      weightUnit,
      isCelsius,
      country,
      now,
      isFirstImport: !imported.readAt,
      againAt: imported.againAt,
      readings: logs,
      previousTotals: imported.totals,
      workoutReadings: await this.workoutsInTotal(source, kind, from, to),
    };
    if (imported.planId !== planId) {
      const wanted = parseWorkoutChoices(health.toggle.workoutArray).filter(({ toggle }) => toggle);
      const workouts = wanted.map(({ name }) => name);
      await deps.change((tx) => addImportedItems(tx, kind, importing, workouts));
    }
    await this.addLogs(kind, logs, importing);
    if (this.hasSignedOut(userId)) return false;
    // The user has switched the kind off meanwhile.
    if (sourceOf(kind, deps.state().health) !== source) return true;
    await deps.saveImportedKind(source, kind, {
      ...imported,
      againAt: undefined,
      readAt: timeText(now),
      planId,
      place: timeZone,
      lookedBackOn: today,
      ...zoneChange,
      dayRead: createDayImport(now, zoneChange),
      ...(kind === 'water' && { totals: updateWaterTotals(imported.totals, logs, today) }),
    });
    return true;
  }

  private hasSignedOut(userId: Id | ''): boolean {
    return this.deps.state().userId !== userId;
  }

  /**
   * Adds the readings to the journal, newest day first, and reports each day to `onDay`. Stops if the
   * user signs out.
   */
  private async addLogs(
    kind: HealthKind,
    logs: readonly HealthReading[],
    importing: ImportContext,
  ): Promise<void> {
    const days = [...new Set(logs.map(dayOfReading))].sort().reverse();
    this.daysFound.set(kind, days.length);
    for (const [done, day] of days.entries()) {
      this.deps.onDay?.(done + 1, days.length);
      await yieldToEventLoop();
      if (this.hasSignedOut(importing.userId)) return;
      await this.deps.change((tx) => {
        for (const log of logs) if (dayOfReading(log) === day) importReading(tx, log, importing);
      });
    }
  }

  /**
   * Returns the imported workouts that are part of a daily distance; none for other kinds, or if
   * workouts come from another source. Reads them again, as the distance may cover more days than the
   * import of workouts.
   */
  private async workoutsInTotal(
    source: HealthSource,
    kind: HealthKind,
    from: Date,
    to: Date,
  ): Promise<ExerciseReading[]> {
    const { health } = this.deps.state();
    const { log } = healthKinds[kind];
    const isDistance = log.kind === 'activity' && log.unit === 'm';
    if (!isDistance || sourceOf('workouts', health) !== source) return [];
    const since = health.healthHere[`${source} workouts`]?.firstDay ?? '';
    const found = (await this.read(source, 'workouts', from, to)) as ExerciseReading[];
    return found.filter((workout) => dayOfReading(workout) >= since);
  }

  /**
   * Reads the amounts that are added up by day. After a flight, those of the day of the flight get this
   * day as their `day`, as it began and ended in different time zones.
   */
  private async readAmounts(
    source: HealthSource,
    kind: HealthKind,
    from: Date,
    to: Date,
    zoneChange: ZoneChange,
  ): Promise<AmountOfDay[]> {
    const readBetween = (since: Date, until: Date) =>
      this.deps.read(source, kind, since, until) as Promise<AmountOfDay[]>;
    const { cutSince: day, cutDay } = zoneChange;
    const end = day && cutDay && importStartOf(addDays(day, 1), zoneChange);
    if (!end || from >= end) return readBetween(from, to);
    const amountsOfDay = await readBetween(from, new Date(Math.min(end.getTime() - 1, to.getTime())));
    const since = end < to ? await readBetween(end, to) : [];
    return [...amountsOfDay.map((amount) => ({ ...amount, day })), ...since];
  }

  /** Reads a kind as it is logged: single readings, or one total or average per day. */
  private async read(
    source: HealthSource,
    kind: HealthKind,
    from: Date,
    to: Date,
    zoneChange: ZoneChange = {},
  ): Promise<HealthReading[]> {
    const { health } = this.deps.state();
    const { perLog, log } = healthKinds[kind];
    if (perLog === 'average of the day') {
      const days = await this.deps.averages(source, kind, from, to);
      return days.map((day) => ({ kind, day: dayText(day.from), average: day.value, count: day.known }));
    }
    if (perLog === 'total of the day')
      return sumByDay(kind, await this.readAmounts(source, kind, from, to, zoneChange));
    const readings = await this.deps.read(source, kind, from, to);
    const isByClock = source === 'fitbit';
    if (kind === 'sleep') {
      const segments = readings as HealthReadings['sleep'][];
      return toNightReadings(detectNights(segments, health.sleep_stage), segments, isByClock);
    }
    if (kind === 'workouts')
      return toWorkoutReadings(readings as HealthReadings['workouts'][], health.toggle.workoutArray);
    return (readings as (Span & HealthValue)[]).map((reading) =>
      log.kind === 'therapy'
        ? { kind, exercise: log.name, distance: 0, calories: 0, ...timesOf(reading) }
        : { kind, isByClock, isOfDay: reading.isOfDay, value: valuesOf(reading), ...timesOf(reading) },
    );
  }
}

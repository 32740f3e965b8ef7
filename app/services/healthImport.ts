import { addReadItem, takeReading, type ReadLog } from '@/domain/changes/readingLogs';
import type { Tap } from '@/domain/changes/tap';
import { addDays, dayOf, dayText, timeText, timeTextIn, wholeDay } from '@/domain/basics/dates';
import { nightsOf } from '@/domain/basics/nights';
import { healthKindNames, healthKinds } from '@/domain/catalogues/healthKinds';
import { noSleep } from '@/domain/logKinds/sleep';
import type { HealthSource, ReadHere } from '@/domain/records/healthHere';
import { isLocalId } from '@/domain/records/localIds';
import type { Id } from '@/domain/records/records';
import type { HealthKind, HealthReadings } from '@/platform/health.types';
import { sourceOf, type HealthState } from './healthReadings';

/** What an import goes by, as it stands at each step. */
export interface ImportState {
  health: HealthState & { sleep_stage: unknown };
  /** Where imported data goes; nothing while there is no plan. */
  planId: Id | undefined;
  userId: Id | '';
}

export interface ImportNeeds {
  state(): ImportState;
  read<Kind extends HealthKind>(
    source: HealthSource,
    kind: Kind,
    from: Date,
    to: Date,
  ): Promise<HealthReadings[Kind][]>;
  /** Changes the journal; resolves when it is stored. */
  change(recipe: (tap: Tap) => void): Promise<void>;
  /** Notes how far a kind was read on this phone. */
  note(source: HealthSource, kind: HealthKind, here: ReadHere): Promise<void>;
  /** Told which kind is being read. */
  onKind?(kind: HealthKind): void;
}

/** Watches and bands hand in late: each import begins so many days earlier than the one before it had ended. */
const lateBy = 7;
const longestNight = 24 * 60;

const isImported = (kind: HealthKind): boolean => ['activity', 'sleep'].includes(healthKinds[kind].log.kind);

/** Lets a waiting tap go first. */
const pause = () => new Promise((resolve) => setTimeout(resolve));

function totalsOf(kind: HealthKind, readings: HealthReadings['steps'][]): ReadLog[] {
  const totals = new Map<string, number>();
  for (const { from, value } of readings) totals.set(dayText(from), (totals.get(dayText(from)) ?? 0) + value);
  return [...totals].map(([day, total]) => ({ kind, day, total: Math.round(total) }));
}

function nightLogs(pieces: HealthReadings['sleep'][], sleepStage: unknown): ReadLog[] {
  return nightsOf(pieces, sleepStage).flatMap(({ start, end, minutes, stage }) => {
    const value = Math.min(longestNight, Math.floor(minutes));
    const zone = pieces.findLast(({ to }) => to <= end)?.zone;
    const [start_time, end_time] = [start, end].map((time) => timeTextIn(time, zone));
    const night = { ...noSleep(end_time, stage), value, start_time };
    return value > 0 ? [{ kind: 'sleep', night, beganAt: start }] : [];
  });
}

const dayOfLog = (log: ReadLog): string => ('night' in log ? dayOf(log.night.end_time) : log.day);

/**
 * Takes what phone and band have recorded into the journal: all that is switched on, a day at a time. It may be broken
 * off anywhere and begin again: what is there already is known by its number.
 */
export class HealthImport {
  private running: Promise<boolean> | null = null;

  constructor(private readonly needs: ImportNeeds) {}

  get isRunning(): boolean {
    return this.running !== null;
  }

  /** False when some of it couldn't be read: the next import brings that. One at a time: whoever asks meanwhile waits for it. */
  start(): Promise<boolean> {
    this.running ??= this.importAll().finally(() => (this.running = null));
    return this.running;
  }

  private async importAll(): Promise<boolean> {
    const { userId } = this.needs.state();
    let isWhole = true;
    for (const kind of healthKindNames.filter(isImported)) {
      // Signed out meanwhile: the rest is nobody's business any more.
      if (this.needs.state().userId !== userId) return false;
      const source = sourceOf(kind, this.needs.state().health);
      if (!source) continue;
      this.needs.onKind?.(kind);
      const isRead = await this.importKind(source, kind).catch(() => false);
      isWhole &&= isRead;
    }
    return isWhole;
  }

  private async importKind(source: HealthSource, kind: HealthKind): Promise<boolean> {
    const { needs } = this;
    const { health, planId, userId } = needs.state();
    // A plan that the service doesn't know yet has another number on other phones.
    if (planId === undefined || isLocalId(planId)) return false;
    const now = new Date();
    const here = health.healthHere[`${source} ${kind}`] ?? { firstDay: dayText(now) };
    const late = here.readAt ? addDays(dayOf(here.readAt), -lateBy) : here.firstDay;
    const firstDay = late > here.firstDay ? late : here.firstDay;
    const [, to] = wholeDay(dayText(now));
    const importing = { planId, userId, now };
    // A night has begun on the day before.
    const [from] = wholeDay(kind === 'sleep' ? addDays(firstDay, -1) : firstDay);
    const found = await this.read(source, kind, from, to);
    const logs = found.filter((log) => dayOfLog(log) >= firstDay);
    if (!here.readAt) await needs.change((tap) => addReadItem(tap, kind, importing));
    const days = [...new Set(logs.map(dayOfLog))].sort().reverse();
    for (const day of days) {
      await pause();
      if (needs.state().userId !== userId) return false;
      await needs.change((tap) => {
        for (const log of logs) if (dayOfLog(log) === day) takeReading(tap, log, importing);
      });
    }
    await needs.note(source, kind, { ...here, readAt: timeText(now) });
    return true;
  }

  private async read(source: HealthSource, kind: HealthKind, from: Date, to: Date): Promise<ReadLog[]> {
    if (kind === 'sleep')
      return nightLogs(await this.needs.read(source, kind, from, to), this.needs.state().health.sleep_stage);
    return totalsOf(kind, await this.needs.read(source, kind as 'steps', from, to));
  }
}

import { type CheckInEntry } from '@/domain/checkIn/checkIn';
import { dayOf, dayText, timeOf, timeText } from '@/domain/basics/dates';
import { logKindOf } from '@/domain/logKinds';
import { logBook } from '@/services/logBook';
import GlobalStore from '@/store/GlobalStore';
import { Stopwatch } from '@/store/Stopwatch';
import { TrackerStep } from './TrackerStep';
import type { TrackerParams } from '@/domain/catalogues/route';

/** Kinds whose entries have a duration, which a stopwatch can measure. */
export type TimedKind = 'stool' | 'sleep';

const minute = 60_000;

/**
 * A step whose entries have a start and an end. An entry that happens now can be timed. The stopwatch
 * continues if the app is closed.
 */
export abstract class TimedStep<Kind extends TimedKind> extends TrackerStep<Kind> {
  readonly stopwatch: Stopwatch;

  constructor(kind: Kind, params?: TrackerParams) {
    super(kind, params);
    this.stopwatch = new Stopwatch(kind, this.planId);
  }

  /** Returns the entry's fields for a start and an end. */
  protected lasting(start_time: string, end_time: string): Partial<CheckInEntry<Kind>> {
    return { start_time, end_time } as Partial<CheckInEntry<Kind>>;
  }

  remove(place: number) {
    if (place === this.timedPlace) void this.stopwatch.stop();
    super.remove(place);
  }

  clear() {
    void this.stopwatch.stop();
    super.clear();
  }

  setTimes(place: number, start: string, end: string) {
    if (place === this.timedPlace) void this.stopwatch.stop();
    this.change(place, this.lasting(start, end));
  }

  /** True for entries of today without a duration. */
  canTime(place: number): boolean {
    const { start_time, end_time } = this.entries[place];
    return dayOf(start_time) === dayText() && start_time === end_time;
  }

  /** The start of the timed entry. */
  private get timedFrom(): string | null {
    const { startedAt } = this.stopwatch;
    return startedAt === null ? null : timeText(new Date(startedAt));
  }

  get timedPlace(): number {
    const { timedFrom } = this;
    return timedFrom ? this.entries.map(({ start_time }) => start_time).lastIndexOf(timedFrom) : -1;
  }

  startStopwatch(place: number) {
    void this.stopwatch.start();
    const start = this.timedFrom!;
    this.change(place, { ...this.lasting(start, start), isTimed: true });
  }

  stopStopwatch() {
    this.keepTime();
    this.change(this.timedPlace, {});
    void this.stopwatch.stop();
  }

  /**
   * Sets the entry's end to now. Called every minute, so that the entry is right whenever the user saves or
   * leaves.
   */
  keepTime() {
    const { timedPlace, timedFrom } = this;
    if (timedPlace < 0) return;
    const minutes = Math.floor((Date.now() - this.stopwatch.startedAt!) / minute);
    const end = timeText(new Date(timeOf(timedFrom!).getTime() + minutes * minute));
    this.change(timedPlace, { ...this.lasting(timedFrom!, end), isTimed: true });
  }

  /** Continues a stopwatch that was running when the app was closed, even if its entry wasn't stored. */
  async goOnTiming() {
    if (this.checkIn.isEdit) return;
    await this.stopwatch.restore();
    const start = this.timedFrom;
    if (!start) return;
    const isIt = (entry: { start_time: string }) => entry.start_time === start;
    const { entriesIn } = logKindOf(this.step.kind);
    const logs = [...new Set([dayOf(start), dayText()])].flatMap((day) => logBook.entriesOn(day));
    if (logs.some((log) => entriesIn(log).some(isIt))) return this.stopwatch.stop();
    const isInOpenCheckIn = GlobalStore.checkIn.entriesOf(this.step.kind).some(isIt);
    if (this.timedPlace < 0 && !isInOpenCheckIn) this.takeTimed(start);
    this.keepTime();
  }

  /** Restores the entry that was being timed. */
  protected abstract takeTimed(start: string): void;
}

import { type CheckInEntry } from '@/domain/checkIn/checkIn';
import { dayOf, dayText, parseTime, timeText } from '@/domain/basics/dates';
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
  protected timeFields(start_time: string, end_time: string): Partial<CheckInEntry<Kind>> {
    return { start_time, end_time } as Partial<CheckInEntry<Kind>>;
  }

  /** Removes the entry. Stops the stopwatch if it times this entry. */
  remove(place: number) {
    if (place === this.timedPlace) void this.stopwatch.stop();
    super.remove(place);
  }

  clear() {
    void this.stopwatch.stop();
    super.clear();
  }

  /** Sets the times that the user has chosen for an entry. Stops its stopwatch. */
  setTimes(place: number, start: string, end: string) {
    if (place === this.timedPlace) void this.stopwatch.stop();
    this.change(place, this.timeFields(start, end));
  }

  /** True for entries of today without a duration. */
  canStartStopwatch(place: number): boolean {
    const { start_time, end_time } = this.entries[place];
    return dayOf(start_time) === dayText() && start_time === end_time;
  }

  /** The start of the timed entry. */
  private get timedStart(): string | null {
    const { startedAt } = this.stopwatch;
    return startedAt === null ? null : timeText(new Date(startedAt));
  }

  /** The index of the timed entry, or -1 if none is timed. */
  get timedPlace(): number {
    const { timedStart } = this;
    return timedStart ? this.entries.map(({ start_time }) => start_time).lastIndexOf(timedStart) : -1;
  }

  /** Starts to time an entry. The entry then begins now. */
  startStopwatch(place: number) {
    void this.stopwatch.start();
    const start = this.timedStart!;
    this.change(place, { ...this.timeFields(start, start), isTimed: true });
  }

  /** Stops the stopwatch. The entry keeps the measured time. */
  stopStopwatch() {
    this.updateTimedEntry();
    this.change(this.timedPlace, {});
    void this.stopwatch.stop();
  }

  /**
   * Sets the end of the timed entry to now, if there is one. Called every minute, so that the entry is
   * right whenever the user saves or leaves.
   */
  updateTimedEntry() {
    const { timedPlace, timedStart } = this;
    if (timedPlace < 0) return;
    const minutes = Math.floor((Date.now() - this.stopwatch.startedAt!) / minute);
    const end = timeText(new Date(parseTime(timedStart!).getTime() + minutes * minute));
    this.change(timedPlace, { ...this.timeFields(timedStart!, end), isTimed: true });
  }

  /**
   * Continues a stopwatch that was running when the app was closed, even if its entry wasn't stored.
   * Stops it if the entry has been saved since. Does nothing while a saved log is open.
   */
  async resumeStopwatch() {
    if (this.checkIn.isEdit) return;
    await this.stopwatch.restore();
    const start = this.timedStart;
    if (!start) return;
    // True for the entry that the stopwatch times: both have the same start.
    const beganWithStopwatch = (entry: { start_time: string }) => entry.start_time === start;
    const { entriesIn } = logKindOf(this.step.kind);
    const logs = [...new Set([dayOf(start), dayText()])].flatMap((day) => logBook.entriesOn(day));
    if (logs.some((log) => entriesIn(log).some(beganWithStopwatch))) return this.stopwatch.stop();
    const isInOpenCheckIn = GlobalStore.checkIn.entriesOf(this.step.kind).some(beganWithStopwatch);
    if (this.timedPlace < 0 && !isInOpenCheckIn) this.restoreTimedEntry(start);
    this.updateTimedEntry();
  }

  /** Restores the entry that was being timed. */
  protected abstract restoreTimedEntry(start: string): void;
}

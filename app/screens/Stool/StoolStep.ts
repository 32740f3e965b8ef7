import dayjs from 'dayjs';
import { TrackerStep, type TrackerParams } from '@/components/checkIn/TrackerStep';
import { blankEntry, type CheckInEntry } from '@/domain/checkIn/checkIn';
import { dayOf, dayText, timeOf, timeText } from '@/domain/dates';
import { itemKey } from '@/domain/logKinds/logIndex';
import { noMovement } from '@/domain/logKinds/stool';
import { logBook } from '@/services/logBook';
import GlobalStore from '@/store/GlobalStore';
import { Stopwatch } from '@/store/Stopwatch';

export type StoolEntry = CheckInEntry<'stool'>;

export const stoolFactors = 24;
export const urineFactors = 104;

const minute = 60_000;

/** Movements, and what there is to say about the urine. */
export class StoolStep extends TrackerStep<'stool'> {
  readonly stopwatch = new Stopwatch('stool');

  constructor(params?: TrackerParams) {
    super('stool', params);
    const last = this.entries.length - 1;
    if (params?.form && !this.says(this.entries[last])) this.change(last, { s_type: Number(params.form) });
  }

  /** Chosen once more, a form is taken back. What was noticed about the urine stays. */
  chooseForm(place: number, form: number) {
    const { s_type, factors = [] } = this.entries[place];
    if (s_type !== form) return this.change(place, { s_type: form });
    const ofUrine = factors.filter(({ category_id }) => category_id === urineFactors);
    this.change(place, { s_type: 0, factors: ofUrine });
  }

  /** Urine is worth an entry of its own: one without a movement, until a form is chosen. */
  setUrine(place: number, urine_quant: string) {
    const { s_type } = this.entries[place];
    this.change(place, { urine_quant, s_type: s_type || (urine_quant ? noMovement : 0) });
  }

  remove(place: number) {
    if (place === this.timedPlace) void this.stopwatch.stop();
    super.remove(place);
  }

  clear() {
    void this.stopwatch.stop();
    super.clear();
  }

  // ---------------------------------------------------------------- when it was

  setTimes(place: number, start_time: string, end_time: string) {
    if (place === this.timedPlace) void this.stopwatch.stop();
    this.change(place, { start_time, end_time });
  }

  /** Only what happens now can be timed. */
  canTime(place: number): boolean {
    return dayOf(this.entries[place].start_time) === dayText();
  }

  /** The start of the entry that is being timed. */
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
    this.change(place, { start_time: start, end_time: start });
  }

  /** The entry grows with the stopwatch, so its end is right whenever the person posts or leaves. */
  keepTime() {
    const { timedPlace, timedFrom } = this;
    if (timedPlace < 0) return;
    const minutes = Math.floor((Date.now() - this.stopwatch.startedAt!) / minute);
    const start_time = timedFrom!;
    const end_time = timeText(new Date(timeOf(start_time).getTime() + minutes * minute));
    this.change(timedPlace, { start_time, end_time });
  }

  /** Goes on with a stopwatch from before the app was left, also when it was killed before the entry was stored. */
  async goOnTiming() {
    if (this.checkIn.isEdit) return;
    await this.stopwatch.restore();
    const start = this.timedFrom;
    if (!start) return;
    const isIt = (stool: { start_time: string }) => stool.start_time === start;
    if (logBook.entriesOn(dayOf(start)).some(({ stool_data = [] }) => stool_data.some(isIt)))
      return this.stopwatch.stop();
    const isInOpenCheckIn = GlobalStore.checkIn.entriesOf('stool').some(isIt);
    if (this.timedPlace < 0 && !isInOpenCheckIn) this.takeTimed(start);
    this.keepTime();
  }

  private takeTimed(start: string) {
    const last = this.entries.length - 1;
    if (this.says(this.entries[last])) this.add(last, blankEntry('stool', start));
    else this.change(last, { start_time: start, end_time: start });
  }

  // ---------------------------------------------------------------- the one before

  /** When the last movement ended that the plan has a log of; nothing when that is more than a month ago. */
  get lastMovement(): Date | undefined {
    const planId = GlobalStore.planOfCheckIn(this.checkIn.state)?.key;
    const oldest = dayText(dayjs().subtract(1, 'month').toDate());
    for (const day of logBook.daysWith(itemKey('stool'))) {
      if (day < oldest) return undefined;
      const movements = logBook
        .entriesOn(day)
        .filter(({ stack_id }) => stack_id === planId)
        .flatMap(({ stool_data = [] }) => stool_data)
        .filter(({ s_type }) => Number(s_type) !== noMovement);
      const latest = movements
        .map(({ end_time }) => end_time)
        .sort()
        .at(-1);
      if (latest) return timeOf(latest);
    }
    return undefined;
  }
}

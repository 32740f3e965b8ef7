import dayjs from 'dayjs';
import { TimedStep } from '@/components/checkIn/TimedStep';
import type { TrackerParams } from '@/domain/catalogues/route';
import { blankEntry, type CheckInEntry } from '@/domain/checkIn/checkIn';
import { dayText, parseTime } from '@/domain/basics/dates';
import { itemKey } from '@/domain/logs/logIndex';
import { noMovement, urineFactorCategory } from '@/domain/logKinds/stool';
import { logBook } from '@/services/logBook';

export type StoolEntry = CheckInEntry<'stool'>;

/** Movements, and what there is to say about the urine. */
export class StoolStep extends TimedStep<'stool'> {
  /** Where the person has said by themselves that there was no movement. */
  private saidNone = new Set<number>();

  constructor(params?: TrackerParams) {
    super('stool', params);
    const last = this.entries.length - 1;
    if (params?.form && !this.isFilled(this.entries[last]))
      this.change(last, { s_type: Number(params.form) });
  }

  /** Chosen once more, a form is taken back. What was entered about the urine stays. */
  chooseForm(place: number, form: number) {
    const { s_type, urine_quant, factors = [] } = this.entries[place];
    const isNew = s_type !== form;
    if (isNew && form === noMovement) this.saidNone.add(place);
    else this.saidNone.delete(place);
    if (isNew) return this.change(place, { s_type: form });
    const ofUrine = factors.filter(({ category_id }) => category_id === urineFactorCategory);
    this.change(place, { s_type: urine_quant ? noMovement : 0, factors: ofUrine });
  }

  /** Urine is worth an entry of its own: one without a movement, until a form is chosen. */
  setUrine(place: number, urine_quant: string) {
    const { s_type, urine_quant: before } = this.entries[place];
    // Where it stands without urine, somebody has said it: here, or before the page was opened.
    if (s_type === noMovement && !before) this.saidNone.add(place);
    const isOfUrine = s_type === noMovement && !this.saidNone.has(place);
    const form = isOfUrine ? 0 : s_type;
    this.change(place, { urine_quant, s_type: form || (urine_quant ? noMovement : 0) });
  }

  remove(place: number) {
    const others = [...this.saidNone].filter((one) => one !== place);
    this.saidNone = new Set(others.map((one) => (one > place ? one - 1 : one)));
    super.remove(place);
  }

  clear() {
    this.saidNone.clear();
    super.clear();
  }

  protected restoreTimedEntry(start: string) {
    const last = this.entries.length - 1;
    if (this.isFilled(this.entries[last])) this.add(last, blankEntry('stool', start));
    else this.change(last, { start_time: start, end_time: start });
  }

  // ---------------------------------------------------------------- the one before

  /** When the last movement ended that the plan has a log of; nothing when that is more than a month ago. */
  get lastMovement(): Date | undefined {
    const { planId } = this;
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
      if (latest) return parseTime(latest);
    }
    return undefined;
  }
}

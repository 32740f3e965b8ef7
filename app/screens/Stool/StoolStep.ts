import dayjs from 'dayjs';
import { TimedStep } from '@/components/checkIn/TimedStep';
import type { TrackerParams } from '@/domain/catalogues/route';
import { blankEntry, type CheckInEntry } from '@/domain/checkIn/checkIn';
import { dayText, parseTime } from '@/domain/basics/dates';
import { itemKey } from '@/domain/logs/logIndex';
import { noMovement, urineFactorCategory } from '@/domain/logKinds/stool';
import { logBook } from '@/services/logBook';

export type StoolEntry = CheckInEntry<'stool'>;

/** The check-in step for stool and urine. An entry has both. */
export class StoolStep extends TimedStep<'stool'> {
  /**
   * The indexes of entries for which the user has chosen "No movement". Entries with only urine have it
   * automatically.
   */
  private placesWithoutMovement = new Set<number>();

  constructor(params?: TrackerParams) {
    super('stool', params);
    const last = this.entries.length - 1;
    if (params?.form && !this.isFilled(this.entries[last]))
      this.change(last, { s_type: Number(params.form) });
  }

  /** Chooses the stool type. If it is chosen already, removes it with its factors. Urine stays. */
  chooseForm(place: number, form: number) {
    const { s_type, urine_quant, factors = [] } = this.entries[place];
    const isNew = s_type !== form;
    if (isNew && form === noMovement) this.placesWithoutMovement.add(place);
    else this.placesWithoutMovement.delete(place);
    if (isNew) return this.change(place, { s_type: form });
    const urineFactors = factors.filter(({ category_id }) => category_id === urineFactorCategory);
    this.change(place, { s_type: urine_quant ? noMovement : 0, factors: urineFactors });
  }

  /** Sets the amount of urine. An entry with only urine is stored as "No movement". */
  setUrine(place: number, urine_quant: string) {
    const { s_type, urine_quant: before } = this.entries[place];
    // "No movement" without urine was chosen by the user, maybe before the page was opened.
    if (s_type === noMovement && !before) this.placesWithoutMovement.add(place);
    const hasOnlyUrine = s_type === noMovement && !this.placesWithoutMovement.has(place);
    const form = hasOnlyUrine ? 0 : s_type;
    this.change(place, { urine_quant, s_type: form || (urine_quant ? noMovement : 0) });
  }

  remove(place: number) {
    const others = [...this.placesWithoutMovement].filter((other) => other !== place);
    this.placesWithoutMovement = new Set(others.map((other) => (other > place ? other - 1 : other)));
    super.remove(place);
  }

  clear() {
    this.placesWithoutMovement.clear();
    super.clear();
  }

  /** Shows the entry that the stopwatch is timing again, as the last one. */
  protected restoreTimedEntry(start: string) {
    const last = this.entries.length - 1;
    if (this.isFilled(this.entries[last])) this.add(last, blankEntry('stool', start));
    else this.change(last, { start_time: start, end_time: start });
  }

  // ---------------------------------------------------------------- last movement

  /** Returns the end of the plan's last logged movement, or undefined if it was more than a month ago. */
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

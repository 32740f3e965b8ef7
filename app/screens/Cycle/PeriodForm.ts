import { computedStruct, makeAutoObservable, runInAction } from 'mobx';
import {
  findCycleSettings,
  isSamePeriod,
  isTooNearToPeriod,
  getCycleLengths,
  findPregnancyOfPlan,
  minCycleLength,
  type CycleLengths,
  type RecordedCycle,
} from '@/domain/logs/cycles';
import { addDays } from '@/domain/basics/dates';
import type { CycleSettingsRecord, Id } from '@/domain/records/records';
import translations, { fill } from '@/i18n/translations';
import { cycles } from '@/services/cycle';
import { appHooks } from '@/services/data';
import { records } from '@/store/records';
import { cyclesOf } from './CycleEditor';

/** An earlier period, until it is saved. */
export class PeriodForm {
  firstDay: string | undefined = undefined;
  lengths: CycleLengths;

  constructor(readonly planId: Id) {
    this.lengths = this.ownLengths;
    makeAutoObservable(this, { planId: false, cycles: computedStruct }, { autoBind: true, deep: false });
  }

  /** As the plan has them: a new period changes them only if the person does. */
  private get ownLengths(): CycleLengths {
    return getCycleLengths(findCycleSettings(records, this.planId));
  }

  private get settings(): CycleSettingsRecord {
    return findCycleSettings(records, this.planId) ?? { stack_id: this.planId };
  }

  get cycles(): RecordedCycle[] {
    return cyclesOf(this.settings);
  }

  get pregnancy(): string | undefined {
    return findPregnancyOfPlan(records, this.settings);
  }

  /** Those that stay when the chosen day is saved: within a week of it, it is the same period, put right. */
  private get others(): RecordedCycle[] {
    const { firstDay, cycles } = this;
    return cycles.filter(({ start_date }) => !firstDay || !isSamePeriod(start_date, firstDay));
  }

  /** An earlier one so near to another would not show. A later one takes the other's place. */
  get problem(): string | undefined {
    const { firstDay, cycles, others } = this;
    const last = cycles.at(-1)?.start_date ?? '';
    if (!firstDay || firstDay > last || !isTooNearToPeriod(firstDay, others)) return undefined;
    return fill(translations.cycle_too_near, { days: minCycleLength });
  }

  get canSave(): boolean {
    return this.firstDay !== undefined && !this.problem;
  }

  choose(day: string) {
    this.firstDay = day;
  }

  changeLengths(changes: Partial<CycleLengths>) {
    this.lengths = { ...this.lengths, ...changes };
  }

  /** False when the day belongs to a cycle that is known, and the person looks at it again. */
  async save(): Promise<boolean> {
    const { firstDay, planId: stack_id, lengths, cycles: known, others } = this;
    if (!firstDay) return false;
    const corrects = others.length < known.length;
    const isKnown = known.some(
      ({ start_date, cycle }) => start_date <= firstDay && firstDay < addDays(start_date, cycle),
    );
    if (isKnown && !corrects && !(await this.isMeant())) return false;
    await cycles.addPeriod({ stack_id, start_date: firstDay, ...lengths });
    runInAction(() => {
      this.firstDay = undefined;
      // The next one is likely to have the same luteal phase.
      this.lengths = { ...this.ownLengths, luteal: lengths.luteal };
    });
    return true;
  }

  private isMeant(): Promise<boolean> {
    const { cycle_exists: title, cycle_tracker_alert_9: text, save, cancel } = translations;
    return appHooks.ask(text, { title, yes: save, no: cancel });
  }
}

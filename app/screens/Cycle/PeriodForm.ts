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
import { recordedCyclesOf } from './CycleEditor';

/** The form that adds an earlier period. */
export class PeriodForm {
  firstDay: string | undefined = undefined;
  lengths: CycleLengths;

  constructor(readonly planId: Id) {
    this.lengths = this.planLengths;
    makeAutoObservable(this, { planId: false, cycles: computedStruct }, { autoBind: true, deep: false });
  }

  /** The lengths in the plan's settings. A new period only changes them if the user does. */
  private get planLengths(): CycleLengths {
    return getCycleLengths(findCycleSettings(records, this.planId));
  }

  private get settings(): CycleSettingsRecord {
    return findCycleSettings(records, this.planId) ?? { stack_id: this.planId };
  }

  get cycles(): RecordedCycle[] {
    return recordedCyclesOf(this.settings);
  }

  get pregnancy(): string | undefined {
    return findPregnancyOfPlan(records, this.settings);
  }

  /**
   * The cycles that stay when the chosen day is saved. A period within a few days of it is corrected,
   * and doesn't stay.
   */
  private get otherCycles(): RecordedCycle[] {
    const { firstDay, cycles } = this;
    return cycles.filter(({ start_date }) => !firstDay || !isSamePeriod(start_date, firstDay));
  }

  /**
   * Returns why the chosen day can't be saved: an earlier period that is too close to another one
   * wouldn't be shown. A later one replaces the last period.
   */
  get problem(): string | undefined {
    const { firstDay, cycles, otherCycles } = this;
    const last = cycles.at(-1)?.start_date ?? '';
    if (!firstDay || firstDay > last || !isTooNearToPeriod(firstDay, otherCycles)) return undefined;
    return fill(translations.cycle_too_near, { days: minCycleLength });
  }

  get canSave(): boolean {
    return this.firstDay !== undefined && !this.problem;
  }

  setFirstDay(day: string) {
    this.firstDay = day;
  }

  changeLengths(changes: Partial<CycleLengths>) {
    this.lengths = { ...this.lengths, ...changes };
  }

  /** Saves the period. Resolves to false if its day is in a recorded cycle and the user cancels. */
  async save(): Promise<boolean> {
    const { firstDay, planId: stack_id, lengths, cycles: recorded, otherCycles } = this;
    if (!firstDay) return false;
    const isCorrection = otherCycles.length < recorded.length;
    const isInRecordedCycle = recorded.some(
      ({ start_date, cycle }) => start_date <= firstDay && firstDay < addDays(start_date, cycle),
    );
    if (isInRecordedCycle && !isCorrection && !(await this.confirmPeriod())) return false;
    await cycles.addPeriod({ stack_id, start_date: firstDay, ...lengths });
    runInAction(() => {
      this.firstDay = undefined;
      // The next period that the user adds probably has the same luteal phase.
      this.lengths = { ...this.planLengths, luteal: lengths.luteal };
    });
    return true;
  }

  /** Asks whether to add a period in the middle of a recorded cycle. */
  private confirmPeriod(): Promise<boolean> {
    const { cycle_exists: title, cycle_tracker_alert_9: text, save, cancel } = translations;
    return appHooks.ask(text, { title, yes: save, no: cancel });
  }
}

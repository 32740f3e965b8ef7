import { makeAutoObservable, runInAction } from 'mobx';
import { dayOf, dayBounds } from '@/domain/basics/dates';
import { isWater } from '@/domain/logKinds/fluid';
import { health } from '@/platform/health';
import { defaultSource, type Connected } from '@/services/healthReadings';
import GlobalStore from '@/store/GlobalStore';
import { logsOf } from '@/store/logsOf';
import type { DrinkStep } from './DrinkStep';

/** Fills in the day's water from the phone's health data or Fitbit, if the check-in has none. */
export class WaterImport {
  isImporting = false;
  /** True as long as the user hasn't changed the water or left the screen. Later results are ignored. */
  private acceptsResult = true;

  constructor(private readonly step: DrinkStep) {
    makeAutoObservable<this, 'step' | 'acceptsResult'>(this, { step: false, acceptsResult: false });
  }

  /** Ignores the result of a running import. */
  cancel() {
    this.acceptsResult = false;
  }

  private get day(): string {
    return dayOf(this.step.now);
  }

  /** True if water can be imported, and neither this check-in nor the day's logs have any. */
  get canImport(): boolean {
    const { step } = this;
    if (step.checkIn.isEdit || step.water > 0 || !step.canReadHealth) return false;
    if (!GlobalStore.canReadHealth('water')) return false;
    return !logsOf(step.planId)
      .entriesOn(this.day)
      .some(({ fluids_data }) => fluids_data?.some(isWater));
  }

  get isFromFitbit(): boolean {
    return defaultSource('water', GlobalStore) === 'fitbit';
  }

  /**
   * Imports the water if the user has switched that on. Apple Health is only read when the user asks for
   * it. Resolves to "refused" if the phone doesn't allow it, otherwise to "on".
   */
  async importAutomatically(): Promise<Connected> {
    const source = GlobalStore.healthSource('water');
    if (!this.canImport || !source) return 'on';
    if (source !== 'fitbit' && !(await health.connect(['water']))) return 'refused';
    if (source !== 'apple') await this.readAndFillIn();
    return 'on';
  }

  /** Asks for access and fills in the water. Resolves to "nothing" if there is none. */
  async connectAndImport(): Promise<Connected | 'nothing'> {
    const result = await GlobalStore.connectHealth(['water']);
    if (result !== 'on') return result;
    this.acceptsResult = true;
    return (await this.readAndFillIn()) ? 'on' : 'nothing';
  }

  /** Resolves to false if the day has no water in the health data. */
  private async readAndFillIn(): Promise<boolean> {
    const { day } = this;
    runInAction(() => (this.isImporting = true));
    const found = await GlobalStore.readHealth('water', ...dayBounds(day));
    runInAction(() => (this.isImporting = false));
    const sum = (found ?? []).reduce((total, { value }) => total + value, 0);
    // The user may have entered water while the data was read.
    if (!this.acceptsResult || !this.canImport || day !== this.day) return true;
    if (sum === 0) return false;
    this.step.addWaterEntry(sum, { logged_as: String(Math.round(sum)), byItself: true });
    return true;
  }
}

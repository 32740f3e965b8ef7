import { makeAutoObservable, runInAction } from 'mobx';
import { dayOf, dayBounds } from '@/domain/basics/dates';
import { isWater } from '@/domain/logKinds/fluid';
import { health } from '@/platform/health';
import { defaultSource, type Connected } from '@/services/healthReadings';
import GlobalStore from '@/store/GlobalStore';
import { logsOf } from '@/store/logsOf';
import type { DrinkStep } from './DrinkStep';

/** The day's water as the person's phone knows it, for a check-in that has none. */
export class HealthWater {
  isReading = false;
  /** Nobody has counted, and the screen is there: an answer may still fill in the water. */
  private isAwaited = true;

  constructor(private readonly step: DrinkStep) {
    makeAutoObservable<this, 'step' | 'isAwaited'>(this, { step: false, isAwaited: false });
  }

  /** What is still on its way comes too late. */
  cancel() {
    this.isAwaited = false;
  }

  private get day(): string {
    return dayOf(this.step.now);
  }

  /** There is water to ask for, and nobody would log it twice. */
  get isOffered(): boolean {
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

  /** What the person has switched on comes by itself, where the phone gives it without being asked each time. */
  async open(): Promise<Connected> {
    const source = GlobalStore.healthSource('water');
    if (!this.isOffered || !source) return 'on';
    if (source !== 'fitbit' && !(await health.connect(['water']))) return 'refused';
    if (source !== 'apple') await this.read();
    return 'on';
  }

  /** Asks for access and fills in the water. Says how that went. */
  async ask(): Promise<Connected | 'nothing'> {
    const answer = await GlobalStore.connectHealth(['water']);
    if (answer !== 'on') return answer;
    this.isAwaited = true;
    return (await this.read()) ? 'on' : 'nothing';
  }

  private async read(): Promise<boolean> {
    const { day } = this;
    runInAction(() => (this.isReading = true));
    const found = await GlobalStore.readHealth('water', ...dayBounds(day));
    runInAction(() => (this.isReading = false));
    const sum = (found ?? []).reduce((all, { value }) => all + value, 0);
    // Whoever has counted meanwhile knows better.
    if (!this.isAwaited || !this.isOffered || day !== this.day) return true;
    if (sum === 0) return false;
    this.step.takeWater(sum, { logged_as: String(Math.round(sum)), byItself: true });
    return true;
  }
}

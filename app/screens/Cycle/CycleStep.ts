import { computedStruct, makeObservable } from 'mobx';
import { TrackerStep } from '@/components/checkIn/TrackerStep';
import type { TrackerParams } from '@/domain/catalogues/route';
import { dayOf } from '@/domain/basics/dates';
import { predictCycleOn, findCycleSettings } from '@/domain/logs/cycles';
import type { CycleSettingsRecord } from '@/domain/records/records';
import { cycles } from '@/services/cycle';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';

/** The check-in step of the cycle. */
export class CycleStep extends TrackerStep<'cycle'> {
  constructor(params?: TrackerParams) {
    super('cycle', params);
    makeObservable(this, { settings: computedStruct });
  }

  /** The day of the check-in. */
  get day(): string {
    return dayOf(this.checkIn.state.time);
  }

  /** The cycle settings of the plan. Undefined until the first day is known. */
  get settings(): CycleSettingsRecord | undefined {
    const settings = findCycleSettings(records, this.planId);
    return settings && predictCycleOn(GlobalStore.today, settings) ? settings : undefined;
  }

  /** Logs the start of a cycle that was expected since the last visit. */
  logExpectedStart() {
    if (this.planId !== undefined && this.settings) void cycles.logExpectedStart(this.planId);
  }
}

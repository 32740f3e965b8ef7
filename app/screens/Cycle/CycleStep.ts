import { computedStruct, makeObservable } from 'mobx';
import { TrackerStep } from '@/components/checkIn/TrackerStep';
import type { TrackerParams } from '@/domain/catalogues/route';
import { dayOf } from '@/domain/basics/dates';
import { predictCycleOn, findCycleSettings } from '@/domain/logs/cycles';
import type { CycleSettingsRecord } from '@/domain/records/records';
import { cycles } from '@/services/cycle';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';

/** Where the plan's cycle stands on the day, and what the person notices. */
export class CycleStep extends TrackerStep<'cycle'> {
  constructor(params?: TrackerParams) {
    super('cycle', params);
    makeObservable(this, { settings: computedStruct });
  }

  /** The day that the check-in tells of. */
  get day(): string {
    return dayOf(this.checkIn.state.time);
  }

  /** Nothing while the first day isn't known. */
  get settings(): CycleSettingsRecord | undefined {
    const settings = findCycleSettings(records, this.planId);
    return settings && predictCycleOn(GlobalStore.today, settings) ? settings : undefined;
  }

  /** A cycle that has begun meanwhile is logged. */
  open() {
    if (this.planId !== undefined && this.settings) void cycles.logExpectedStart(this.planId);
  }
}

import { computedStruct, makeObservable } from 'mobx';
import { TrackerStep } from '@/components/checkIn/TrackerStep';
import type { TrackerParams } from '@/domain/catalogues/route';
import { dayIn, dayOf } from '@/domain/basics/dates';
import { cycleOn, cycleSettings, isPregnantOn, isSamePeriod } from '@/domain/logs/cycles';
import { hasFlow } from '@/domain/logKinds/cycle';
import type { CycleSettingsRecord } from '@/domain/records/records';
import { cycles } from '@/services/cycle';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { CycleEditor, cyclesOf } from './CycleEditor';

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
    const settings = cycleSettings(records, this.planId);
    return settings && cycleOn(GlobalStore.today, settings) ? settings : undefined;
  }

  /** A cycle that has begun meanwhile is logged. */
  open() {
    if (this.planId !== undefined && this.settings) void cycles.logExpectedStart(this.planId);
  }

  /**
   * Somebody bleeds, and no first day of that period is known. Only they know whether this is it: many bleed between two periods, too.
   */
  get mayBeFirstDay(): boolean {
    const { settings, day } = this;
    const last = dayIn(settings?.start_date);
    if (!settings || !last || day < last || isSamePeriod(last, day)) return false;
    const isBleeding = hasFlow({ factorsArray: this.entries[0].factors ?? [] });
    return isBleeding && !isPregnantOn(day, records, settings, cyclesOf(settings));
  }

  /** The day is the first one of a period. False when the person was asked, and would rather leave it. */
  async nameFirstDay(): Promise<boolean> {
    const editor = new CycleEditor(this.planId!);
    editor.change({ start_date: this.day });
    return editor.save();
  }
}

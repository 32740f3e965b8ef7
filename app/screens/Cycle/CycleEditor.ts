import { computedStruct, makeAutoObservable, runInAction } from 'mobx';
import {
  findCycleSettings,
  isSamePeriod,
  getCycleLengths,
  findPregnancyOfPlan,
  correctsFirstDay,
  findRecordedCycles,
  type RecordedCycle,
} from '@/domain/logs/cycles';
import { getCycleReminderTimes, type CycleReminderTimes } from '@/domain/changes/cycleChanges';
import { dayIn } from '@/domain/basics/dates';
import type { CycleSettingsRecord, Id } from '@/domain/records/records';
import { dateWithoutThisYear } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import { cycles } from '@/services/cycle';
import { appHooks } from '@/services/data';
import { logBook } from '@/services/logBook';
import { observeLogs, records } from '@/store/records';

/** A plan's recorded cycles; an observer that reads them follows the logs. */
export function cyclesOf(settings: CycleSettingsRecord): RecordedCycle[] {
  observeLogs();
  return findRecordedCycles(logBook, settings);
}

/** The settings as they stand, with what nobody has said as it is for most. */
function whole(settings: CycleSettingsRecord) {
  const { stack_id, start_date, track = 0 } = settings;
  return { stack_id, start_date: dayIn(start_date), track, ...getCycleLengths(settings) };
}

type WholeSettings = ReturnType<typeof whole>;

const differs = <Values extends object>(said: Values, stored: Values): boolean =>
  (Object.keys(said) as (keyof Values)[]).some((field) => said[field] !== stored[field]);

/** What a plan knows of the cycle, with what the person changes until it is saved. */
export class CycleEditor {
  private said: Partial<WholeSettings> = {};
  private saidTimes: CycleReminderTimes = {};

  constructor(readonly planId: Id) {
    makeAutoObservable(
      this,
      { planId: false, stored: computedStruct, storedTimes: computedStruct, cycles: computedStruct },
      { autoBind: true, deep: false },
    );
  }

  get stored(): WholeSettings {
    return whole(findCycleSettings(records, this.planId) ?? { stack_id: this.planId });
  }

  get storedTimes(): CycleReminderTimes {
    return getCycleReminderTimes(records, this.planId);
  }

  get settings(): WholeSettings {
    return { ...this.stored, ...this.said };
  }

  get times(): CycleReminderTimes {
    return { ...this.storedTimes, ...this.saidTimes };
  }

  /** Those of the calendar, as they would be after saving. */
  get cycles(): RecordedCycle[] {
    return cyclesOf({ ...findCycleSettings(records, this.planId), ...this.settings });
  }

  get pregnancy(): string | undefined {
    return findPregnancyOfPlan(records, this.settings);
  }

  get canSave(): boolean {
    const isChanged = differs(this.said, this.stored) || differs(this.saidTimes, this.storedTimes);
    return isChanged && this.settings.start_date !== undefined;
  }

  change(changes: Partial<WholeSettings>) {
    this.said = { ...this.said, ...changes };
  }

  changeTimes(changes: CycleReminderTimes) {
    this.saidTimes = { ...this.saidTimes, ...changes };
  }

  /** False when the person would rather look at the first day again. */
  async save(): Promise<boolean> {
    if (!(await this.isNewStartMeant())) return false;
    await cycles.save(this.settings, this.times);
    runInAction(() => {
      this.said = {};
      this.saidTimes = {};
    });
    return true;
  }

  private async isNewStartMeant(): Promise<boolean> {
    const { stored, settings } = this;
    // Within a few days it is the same period, put right: no new one has started.
    if (!stored.start_date || isSamePeriod(stored.start_date, settings.start_date!)) return true;
    const { save, cancel, cycle_moved_back: movedBack } = translations;
    const former = dateWithoutThisYear(stored.start_date);
    if (correctsFirstDay(settings.start_date!, stored.start_date)) {
      const days = { day: dateWithoutThisYear(settings.start_date!), former };
      return appHooks.ask(fill(movedBack, days), { yes: save, no: cancel });
    }
    // The last one that somebody named: what has been expected since is nobody's word.
    const present = { day: former, count: stored.cycle };
    return appHooks.ask(fill(translations.cycle_tracker_alert_3, present), {
      title: translations.cycle_tracker_alert_5,
      yes: save,
      no: cancel,
    });
  }
}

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

/** Returns the recorded cycles of a plan. Observers that read them are updated when logs change. */
export function recordedCyclesOf(settings: CycleSettingsRecord): RecordedCycle[] {
  observeLogs();
  return findRecordedCycles(logBook, settings);
}

/** Returns the settings, with usual values for missing ones. */
function withDefaults(settings: CycleSettingsRecord) {
  const { stack_id, start_date, track = 0 } = settings;
  return { stack_id, start_date: dayIn(start_date), track, ...getCycleLengths(settings) };
}

type CompleteSettings = ReturnType<typeof withDefaults>;

const differs = <Values extends object>(changes: Values, saved: Values): boolean =>
  (Object.keys(changes) as (keyof Values)[]).some((field) => changes[field] !== saved[field]);

/** The cycle settings of a plan, with the user's unsaved changes. */
export class CycleEditor {
  private changedSettings: Partial<CompleteSettings> = {};
  private changedTimes: CycleReminderTimes = {};

  constructor(readonly planId: Id) {
    makeAutoObservable(
      this,
      { planId: false, savedSettings: computedStruct, savedTimes: computedStruct, cycles: computedStruct },
      { autoBind: true, deep: false },
    );
  }

  get savedSettings(): CompleteSettings {
    return withDefaults(findCycleSettings(records, this.planId) ?? { stack_id: this.planId });
  }

  get savedTimes(): CycleReminderTimes {
    return getCycleReminderTimes(records, this.planId);
  }

  get settings(): CompleteSettings {
    return { ...this.savedSettings, ...this.changedSettings };
  }

  get times(): CycleReminderTimes {
    return { ...this.savedTimes, ...this.changedTimes };
  }

  /** The cycles for the calendar, as they will be after saving. */
  get cycles(): RecordedCycle[] {
    return recordedCyclesOf({ ...findCycleSettings(records, this.planId), ...this.settings });
  }

  get pregnancy(): string | undefined {
    return findPregnancyOfPlan(records, this.settings);
  }

  get canSave(): boolean {
    const isChanged =
      differs(this.changedSettings, this.savedSettings) || differs(this.changedTimes, this.savedTimes);
    return isChanged && this.settings.start_date !== undefined;
  }

  change(changes: Partial<CompleteSettings>) {
    this.changedSettings = { ...this.changedSettings, ...changes };
  }

  changeTimes(changes: CycleReminderTimes) {
    this.changedTimes = { ...this.changedTimes, ...changes };
  }

  /** Saves the changes. Resolves to false if the user cancels because of the new first day. */
  async save(): Promise<boolean> {
    if (!(await this.confirmFirstDay())) return false;
    await cycles.save(this.settings, this.times);
    runInAction(() => {
      this.changedSettings = {};
      this.changedTimes = {};
    });
    return true;
  }

  /** Asks the user about a new first day, if it isn't only a small correction. */
  private async confirmFirstDay(): Promise<boolean> {
    const { savedSettings, settings } = this;
    // A first day that moves by a few days only corrects the period, and needs no question.
    if (!savedSettings.start_date || isSamePeriod(savedSettings.start_date, settings.start_date!))
      return true;
    const { save, cancel, cycle_moved_back: movedBack } = translations;
    const former = dateWithoutThisYear(savedSettings.start_date);
    if (correctsFirstDay(settings.start_date!, savedSettings.start_date)) {
      const days = { day: dateWithoutThisYear(settings.start_date!), former };
      return appHooks.ask(fill(movedBack, days), { yes: save, no: cancel });
    }
    // The question names the last first day that the user has entered, not one that was only expected.
    const lastPeriod = { day: former, count: savedSettings.cycle };
    return appHooks.ask(fill(translations.cycle_tracker_alert_3, lastPeriod), {
      title: translations.cycle_tracker_alert_5,
      yes: save,
      no: cancel,
    });
  }
}

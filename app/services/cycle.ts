import {
  addPeriod,
  logExpectedPeriod,
  saveCycleSettings,
  saveCycleReminderTimes,
  type CycleReminderTimes,
} from '@/domain/changes/cycleChanges';
import type { CycleSettingsRecord, Id } from '@/domain/records/records';
import { offlineWrite } from './offlineWrite';

/** What a plan knows of the person's cycle. A change shows at once; the promise resolves when it is stored. */
export const cycles = {
  /** Saves the settings and, if given, the times of the plan's cycle reminders. A new first day is logged. */
  save: (settings: CycleSettingsRecord, times?: CycleReminderTimes, now = new Date()): Promise<void> =>
    offlineWrite({
      patches(changes) {
        if (times) saveCycleReminderTimes(changes, settings.stack_id, times, now);
        saveCycleSettings(changes, settings, now);
      },
    }),

  addPeriod: (period: CycleSettingsRecord, now = new Date()): Promise<void> =>
    offlineWrite({ patches: (changes) => addPeriod(changes, period, now) }),

  /** The current cycle has begun without a word: its first day is logged as expected. */
  logExpectedStart: (planId: Id, now = new Date()): Promise<void> =>
    offlineWrite({ patches: (changes) => logExpectedPeriod(changes, planId, now) }),
};

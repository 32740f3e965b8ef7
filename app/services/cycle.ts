import {
  addPeriod,
  logExpectedPeriod,
  saveCycleSettings,
  saveCycleReminderTimes,
  type CycleReminderTimes,
} from '@/domain/changes/cycleChanges';
import type { CycleSettingsRecord, Id } from '@/domain/records/records';
import { offlineWrite } from './offlineWrite';

/**
 * Changes the cycle data of a plan. Screens show a change at once, and the promise resolves when it is
 * stored.
 */
export const cycles = {
  /** Saves the settings and the times of the cycle reminders. Also logs a new first day. */
  save: (settings: CycleSettingsRecord, times?: CycleReminderTimes, now = new Date()): Promise<void> =>
    offlineWrite({
      patches(tx) {
        if (times) saveCycleReminderTimes(tx, settings.stack_id, times, now);
        saveCycleSettings(tx, settings, now);
      },
    }),

  /** Adds a past period. It becomes the current one if no later period is known. */
  addPeriod: (period: CycleSettingsRecord, now = new Date()): Promise<void> =>
    offlineWrite({ patches: (tx) => addPeriod(tx, period, now) }),

  /** Logs the expected first day of the current cycle, unless the user has logged it or is pregnant. */
  logExpectedStart: (planId: Id, now = new Date()): Promise<void> =>
    offlineWrite({ patches: (tx) => logExpectedPeriod(tx, planId, now) }),
};

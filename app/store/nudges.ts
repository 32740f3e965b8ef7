import { dayText } from '@/domain/basics/dates';
import { findRefillItems, refillItemName } from '@/domain/plans/refills';
import { notifications } from '@/platform/notifications';
import type { ScheduledNotification, ShownNotification } from '@/platform/notifications.types';
import { AnalyticsService } from '@/services/analytics';
import { journal } from '@/services/data';
import { nudgeIdsOf, updateNudgeTexts, scheduleNudges, type NudgeFamily } from '@/services/reminders/nudges';
import { updateRefillNotifications } from '@/services/reminders/refills';
import type { GlobalStore } from './GlobalStore';

/** The screens for which opened nudges are counted. */
const countedTargets = [
  'SignUpScreen',
  'LoginScreen',
  'Check-In',
  'Reminders',
  'CarePlanMake',
  'AddCaregiver',
  'Addtreatment',
] as const;
export type NudgeScreen = (typeof countedTargets)[number];

/** Cancels the pending nudges with these ids that lead to `screen` and are due today. */
async function cancelTodaysNudges(ids: readonly string[], screen: string): Promise<void> {
  /** True for one of these nudges if it is due today. */
  const isOfToday = ({ id, time, data }: ScheduledNotification) =>
    ids.includes(id) && data.screen === screen && dayText(new Date(time)) === dayText();
  const pending = await notifications.pending();
  await notifications.cancel(pending.filter(isOfToday).map(({ id }) => id));
}

/** Notifications that don't come from reminders: nudges, lessons and refill warnings. */
export class Nudges {
  /** "YYYY-MM-DD" */
  nudgesPostponedOn = '';
  /** The medications in the last refill warnings. */
  refillsWarnedOf = '';

  /**
   * Schedules all nudges of a family, such as "checkIn", with their times counted from now. Does nothing if
   * the user has switched nudges off.
   */
  async scheduleNudges(this: GlobalStore, family: NudgeFamily): Promise<void> {
    if (this.showNudge) await scheduleNudges(family);
  }

  /**
   * Schedules the nudges to check in and to add reminders again, with their times counted from now. Does this
   * once on each day on which the user opens the app, so that only users who stay away get them.
   */
  async postponeNudges(this: GlobalStore): Promise<void> {
    if (this.user_id === '' || this.nudgesPostponedOn === dayText()) return;
    this.nudgesPostponedOn = dayText();
    await this.checkInReminder();
  }

  /** Cancels all nudges except those of lessons and exports, which the user asked for. */
  async cancelNudges(): Promise<void> {
    /** True for all nudges but those of lessons and exports. */
    const isNudge = ({ data }: ShownNotification) =>
      data.type === 'nudge' && !['lesson', 'downloads'].includes(data.screen);
    const pending = await notifications.pending();
    await notifications.cancel(pending.filter(isNudge).map(({ id }) => id));
  }

  /** Schedules the nudges to check in and to add reminders again, after the user has switched nudges on. */
  async bringNudgesBack(this: GlobalStore): Promise<void> {
    this.nudgesPostponedOn = '';
    await this.postponeNudges();
  }

  /** Schedules the nudges for the daily check-in, and those for adding reminders if there are none. */
  async checkInReminder(this: GlobalStore): Promise<void> {
    if (!this.hasLoggedToday) await this.scheduleNudges('checkInToday');
    await this.scheduleNudges('checkIn');
    if (!this.isResponceHasData) await this.scheduleNudges('addReminders');
    await this.getScheduledLocalNotifications();
  }

  /** Cancels today's nudge to check in, because the user has logged something. */
  cancelCheckInOfToday(): Promise<void> {
    return cancelTodaysNudges([...nudgeIdsOf('checkInToday'), ...nudgeIdsOf('checkIn')], 'Check-In');
  }

  /** Cancels today's cheerful nudges ("You're making great progress!") on a hard day, see `mayCheer`. */
  cancelCheersOfToday(): Promise<void> {
    return cancelTodaysNudges(nudgeIdsOf('share'), 'shareApp');
  }

  scheduleShareApp(this: GlobalStore): Promise<void> {
    return this.scheduleNudges('share');
  }

  cancelShareAppNotifications(): Promise<void> {
    return notifications.cancel(nudgeIdsOf('share'));
  }

  /** Cancels the nudges to finish the first plan. Reminders of plans stay. */
  clearPlanNotifications(): Promise<void> {
    return notifications.cancel(nudgeIdsOf('finishPlan'));
  }

  /** Cancels the nudges to add a caregiver. Notifications for caregivers stay. */
  cancelCaregiverNotifications(): Promise<void> {
    return notifications.cancel(nudgeIdsOf('caregiver'));
  }

  /** Updates the texts and sounds of pending nudges and refill warnings. */
  async rescheduleNudgeNotifications(this: GlobalStore): Promise<void> {
    await updateNudgeTexts(await notifications.pending());
    await this.addRefillReminders();
  }

  /** Schedules the refill warnings, and cancels those that no longer apply. */
  async addRefillReminders(this: GlobalStore): Promise<void> {
    await updateRefillNotifications();
    await this.getScheduledLocalNotifications();
  }

  /** Updates the refill warnings if other medications run out than before. */
  async followRefills(this: GlobalStore): Promise<void> {
    const runsOut = findRefillItems(journal).map(
      (item) => `${item.id} ${refillItemName(item)} ${item.end_date ?? ''}`,
    );
    if (runsOut.join() === this.refillsWarnedOf) return;
    this.refillsWarnedOf = runsOut.join();
    await this.addRefillReminders();
  }

  /** Schedules the nudge to an export that the user hasn't opened, even if nudges are off. */
  scheduleBackupNotification(): Promise<void> {
    return scheduleNudges('backup');
  }

  cancelBackupNotification(): Promise<void> {
    return notifications.cancel(nudgeIdsOf('backup'));
  }

  /**
   * Counts for the analytics that the user has opened a nudge. `screen` and `data` are those of the
   * notification.
   */
  trackOpenedNudge(this: GlobalStore, { screen, data }: Record<string, string>) {
    const target = countedTargets.find((name) => name === screen);
    if (target) this.countOpenedNudge(target);
    if (screen === 'shareApp') AnalyticsService.trackEventWithParams('notif_invite', { type: 'control' });
    if (screen === 'launchApp') AnalyticsService.trackSingleEvent('e_notif_reopen');
    if (screen === 'lesson' && data) {
      const { main_stack_id: stack_id, lesson_number: lesson } = JSON.parse(data);
      AnalyticsService.trackEventWithParams('e_notif_lesson', { stack_id, lesson });
    }
  }
}

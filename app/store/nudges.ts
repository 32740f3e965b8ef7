import { dayText } from '@/domain/basics/dates';
import { refillItems, refillName } from '@/domain/plans/refills';
import { notifications } from '@/platform/notifications';
import type { ScheduledNotification, ShownNotification } from '@/platform/notifications.types';
import { AnalyticsService } from '@/services/analytics';
import { journal } from '@/services/data';
import { idsOf, sayAnew, scheduleNudges, type NudgeFamily } from '@/services/reminders/nudges';
import { keepRefillWarnings } from '@/services/reminders/refills';
import type { GlobalStore } from './GlobalStore';

/** Opened ones are counted by their target. */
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

async function cancelOfToday(ids: readonly string[], screen: string): Promise<void> {
  const isOfToday = ({ id, time, data }: ScheduledNotification) =>
    ids.includes(id) && data.screen === screen && dayText(new Date(time)) === dayText();
  const pending = await notifications.pending();
  await notifications.cancel(pending.filter(isOfToday).map(({ id }) => id));
}

/** The notifications that don't come from reminders: nudges, lessons, refills. */
export class Nudges {
  /** "YYYY-MM-DD" */
  nudgesMovedOn = '';
  /** The medications that the last warnings were about. */
  refillsWarnedOf = '';

  async scheduleNudges(this: GlobalStore, family: NudgeFamily): Promise<void> {
    if (this.showNudge) await scheduleNudges(family);
  }

  /**
   * Nudges come to who stays away: each day on which the person opens the app moves them on. A phone that wakes the app
   * by itself does not.
   */
  async moveNudges(this: GlobalStore): Promise<void> {
    if (this.user_id === '' || this.nudgesMovedOn === dayText()) return;
    this.nudgesMovedOn = dayText();
    await this.checkInReminder();
  }

  /** A person wants no more of them. Lessons and exports were asked for. */
  async cancelNudges(): Promise<void> {
    const isNudge = ({ data }: ShownNotification) =>
      data.type === 'nudge' && !['lesson', 'downloads'].includes(data.screen);
    const pending = await notifications.pending();
    await notifications.cancel(pending.filter(isNudge).map(({ id }) => id));
  }

  /** A person wants them again, and has lost those of today. */
  async bringNudgesBack(this: GlobalStore): Promise<void> {
    this.nudgesMovedOn = '';
    await this.moveNudges();
  }

  /** To come back for the daily check-in; a person with nothing to be reminded of is told about reminders too. */
  async checkInReminder(this: GlobalStore): Promise<void> {
    if (!this.hasLoggedToday) await this.scheduleNudges('checkInToday');
    await this.scheduleNudges('checkIn');
    if (!this.isResponceHasData) await this.scheduleNudges('addReminders');
    await this.getScheduledLocalNotifications();
  }

  /** Whoever has logged something today need not be called to do so, on whatever day that was planned. */
  cancelCheckInOfToday(): Promise<void> {
    return cancelOfToday([...idsOf('checkInToday'), ...idsOf('checkIn')], 'Check-In');
  }

  /** On a day on which nobody cheers, no notification says "You're making great progress!" */
  cancelCheersOfToday(): Promise<void> {
    return cancelOfToday(idsOf('share'), 'shareApp');
  }

  scheduleShareApp(this: GlobalStore): Promise<void> {
    return this.scheduleNudges('share');
  }

  cancelShareAppNotifications(): Promise<void> {
    return notifications.cancel(idsOf('share'));
  }

  clearPlanNotifications(): Promise<void> {
    return notifications.cancel(idsOf('finishPlan'));
  }

  cancelCaregiverNotifications(): Promise<void> {
    return notifications.cancel(idsOf('caregiver'));
  }

  /** What waits besides the reminders says the same as the person wants it now, at the same time. */
  async rescheduleNudgeNotifications(this: GlobalStore): Promise<void> {
    await sayAnew(await notifications.pending());
    await this.addRefillReminders();
  }

  /** Warns of medications that run out, as the care plans stand now. */
  async addRefillReminders(this: GlobalStore): Promise<void> {
    await keepRefillWarnings();
    await this.getScheduledLocalNotifications();
  }

  /** Renews the warnings when something else runs out than before, whoever took it, filled it up or switched it off. */
  async followRefills(this: GlobalStore): Promise<void> {
    const runsOut = refillItems(journal).map(
      (item) => `${item.id} ${refillName(item)} ${item.end_date ?? ''}`,
    );
    if (runsOut.join() === this.refillsWarnedOf) return;
    this.refillsWarnedOf = runsOut.join();
    await this.addRefillReminders();
  }

  /** The way back to an export that was made and left. */
  scheduleBackupNotification(): Promise<void> {
    return scheduleNudges('backup');
  }

  cancelBackupNotification(): Promise<void> {
    return notifications.cancel(idsOf('backup'));
  }

  countNudge(this: GlobalStore, { screen, data }: Record<string, string>) {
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

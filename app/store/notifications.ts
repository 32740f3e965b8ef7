import { autorun, reaction, runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '@/domain/basics/dates';
import { needsOwnScreen } from '@/domain/reminders/answers';
import { notificationTarget, type NotificationTarget } from '@/domain/waysIn/notificationTargets';
import { announcedIn, asTheyStand, isOpen, reminderKey } from '@/domain/reminders/announced';
import { markedTogether } from '@/domain/reminders/markedTogether';
import { isWhole, wholePlansLast } from '@/domain/reminders/wholePlans';
import { reminderNotification, type NotificationWords } from '@/domain/reminders/notifications';
import { ringingOn } from '@/domain/reminders/occurrences';
import { recordOf, type DayReminder } from '@/domain/records/dayReminders';
import { soundOfTone, textOfSound } from '@/domain/catalogues/reminderTones';
import translations from '@/i18n/translations';
import { appState } from '@/platform/appState';
import { deviceInfo } from '@/platform/deviceInfo';
import { notifications } from '@/platform/notifications';
import type {
  NotificationPress,
  ScheduledNotification,
  ShownNotification,
} from '@/platform/notifications.types';
import { hasTimeZoneChanged } from '@/platform/timeZone';
import { reportError } from '@/services/analytics';
import { journal } from '@/services/data';
import { takeAnnounced } from '@/services/quickLog';
import {
  endRings,
  isRing,
  keepNotifications,
  snoozeId,
  withLaterRings,
  type Wishes,
} from '@/services/reminders/keepNotifications';
import { notify } from '@/services/reminders/notify';
import type { GlobalStore } from './GlobalStore';

const minute = 60_000;
/** What is left over from an action comes back in a moment, in milliseconds. */
const moment = 5_000;

/**
 * An iPhone may end an app that it woke for an action before the dose is stored: there the action brings the app to the
 * front.
 */
const actionsOpenApp = deviceInfo.platform === 'ios';

/** Without these nobody knows what is due. */
const neededRecords = [apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, apiEndpoints.GET_PLAN_LIST_STACK];

/** The actions by the name under which they come: pressed, or carried in the data. */
const actionNames: Record<string, 'take' | 'snooze'> = {
  'mark-taken': 'take',
  'Mark as Taken': 'take',
  snooze: 'snooze',
  Snooze: 'snooze',
};

/** A log alone can't answer these: they need a value or a visit. */
export const needsScreen = (reminder: DayReminder): boolean =>
  reminder.reminder_type === 'plan_reminder' &&
  (reminder.isMeasurement ||
    reminder.isSymptom ||
    recordOf(reminder) !== undefined ||
    needsOwnScreen(reminder));

const hasPerson = ({ user_id }: GlobalStore): boolean => user_id !== '';

/** What the phone tells the person by itself, and what they answer there. */
export class Notifications {
  /** Before the choices of earlier starts are known, a notification must not pass for unwanted. */
  notificationsStart: Promise<void> = Promise.resolve();
  areNotificationsFollowing = false;

  /**
   * To be called when the store knows reminders and choices: from then on the pending notifications follow them. An
   * app that was woken to answer one may be opened later in the same run.
   */
  async startNotifications(this: GlobalStore): Promise<void> {
    if (this.areNotificationsFollowing) return;
    this.areNotificationsFollowing = true;
    await notifications.start().catch(reportError);
    await this.readNotificationPermission();
    await this.reloadReminders();
    appState.watch((stage) => void (stage === 'foreground' && this.renewNotifications().catch(reportError)));
    this.watchClock();
    reaction(() => this.notif_tone, this.loadTone, { fireImmediately: true });
    // Android's own settings name the sound, too.
    reaction(
      () => translations[textOfSound(this.tone)],
      (name) => void notifications.createChannel(this.tone, name).catch(reportError),
      { fireImmediately: true },
    );
    reaction(
      () => [translations.Mark_as_Taken, translations.Snooze, translations.open],
      () => void this.setNotificationCategories().catch(reportError),
      { fireImmediately: true },
    );
    autorun(
      () => {
        // Read for their own sake: whatever changes one of them changes the notifications.
        void [this.tone, this.today, this.wantedNotifications()];
        void this.keepNotifications().catch(reportError);
      },
      { delay: 1 },
    );
    // No timer comes to an app that nobody looks at.
    if (appState.current() === 'background') void this.keepNotifications().catch(reportError);
    this.endRingsWhenDone();
    this.followWhatPersonWants();
    if (appState.current() === 'foreground') void this.moveNudges().catch(reportError);
  }

  /**
   * What waits besides the reminders follows language, sound, privacy and wish for nudges at once. A sign-out sets all
   * of these back: what was cancelled then must not be planned anew.
   */
  followWhatPersonWants(this: GlobalStore): void {
    const language = () => translations.refill_reminder_title;
    reaction(
      () => [language(), this.tone, this.isGenericNotification],
      () => void (hasPerson(this) && this.rescheduleNudgeNotifications().catch(reportError)),
    );
    // Widgets and watch speak the new language, too.
    reaction(language, () => void this.calculateTodaysTotalReminders().catch(reportError));
    reaction(
      () => this.showNudge,
      (isWanted) => {
        if (hasPerson(this))
          void (isWanted ? this.bringNudgesBack() : this.cancelNudges()).catch(reportError);
      },
    );
    reaction(
      // Another day with a log is another answer.
      () => this.hasLoggedToday && this.today,
      (loggedOn) => void (loggedOn && this.cancelCheckInOfToday().catch(reportError)),
      { fireImmediately: true },
    );
    reaction(
      () => !this.mayCheer() && this.today,
      (hardDay) => void (hardDay && this.cancelCheersOfToday().catch(reportError)),
      { fireImmediately: true },
    );
    // However the plan was made, and on whichever phone.
    reaction(
      () => this.responses.planlist.length > 0,
      (hasPlan) => void (hasPlan && this.clearPlanNotifications().catch(reportError)),
      { fireImmediately: true },
    );
  }

  /** A persistent reminder rings on until nothing of it is left: pressed alone, it is not answered. */
  endRingsWhenDone(this: GlobalStore): void {
    reaction(
      () => this.announced !== null && this.leftToAnswer.length === 0 && this.announced,
      (announced) => void (announced && endRings(announced).catch(reportError)),
    );
  }

  /** What the pressed notification still asks for. */
  get leftToAnswer(): DayReminder[] {
    const store = this as unknown as GlobalStore;
    return store.openReminders(announcedIn(store.notifItem.data));
  }

  /** An app that stays open for days goes on to remind, whatever screen it shows, and a computer may travel asleep. */
  watchClock(this: GlobalStore): void {
    const zone = () => new Date().getTimezoneOffset();
    let knownZone = zone();
    setInterval(() => {
      if (dayText() !== this.today) void this.reloadReminders();
      if (zone() === knownZone) return;
      knownZone = zone();
      void this.keepNotifications().catch(reportError);
    }, minute);
  }

  /**
   * The person is back. Meanwhile the permission may have been changed in the phone's settings, and the phone may be in
   * another time zone, where the same reminders ring at other moments.
   */
  async renewNotifications(this: GlobalStore): Promise<void> {
    if (hasTimeZoneChanged()) return this.takeClockOfPlace();
    await this.readNotificationPermission();
    await this.keepNotifications();
    await this.moveNudges();
  }

  async readNotificationPermission(this: GlobalStore): Promise<void> {
    const permission = await notifications.permission().catch(() => 'denied');
    this.changeneNotificationSetting(permission === 'granted');
  }

  /** Makes the pending notifications those of the coming days, counted from now. Resolves when they are. */
  async keepNotifications(this: GlobalStore): Promise<void> {
    await this.notificationsStart;
    await keepNotifications(() => this.notificationWishes());
  }

  notificationWishes(this: GlobalStore): Wishes | null {
    // Records that can't be read come again with the next refresh. Until then what is scheduled holds.
    if (this.user_id !== '' && neededRecords.some((key) => journal.get(key) === undefined)) return null;
    const now = new Date();
    const wanted = (places: number) => this.wantedNotifications(now, places);
    return { now, wanted, standing: this.standingNotification };
  }

  /** What was skipped after it had been put off doesn't come back. */
  standingNotification(this: GlobalStore, reminders: DayReminder[], time: number) {
    const open = this.openReminders(reminders).filter((one) => !this.isSkipped(one));
    return open.length > 0 ? this.reminderNotification(open, time) : undefined;
  }

  reminderNotification(this: GlobalStore, reminders: readonly DayReminder[], time: number) {
    return reminderNotification(reminders, time, this.notificationWords);
  }

  /** What decides about the words of a reminder's notification. */
  get notificationWords(): NotificationWords {
    const store = this as unknown as GlobalStore;
    const { isGenericNotification: isGeneric, user_id: userId, otherDosesOf } = store;
    return { isGeneric, userId, otherDosesOf };
  }

  /** Announced reminders with what became of them since; without those that were deleted. */
  standingReminders(this: GlobalStore, announced: readonly DayReminder[]): DayReminder[] {
    const { reminderBook } = this;
    return asTheyStand(announced, (day) => ringingOn(day, reminderBook));
  }

  openReminders(this: GlobalStore, announced: readonly DayReminder[]): DayReminder[] {
    return this.standingReminders(announced).filter(isOpen);
  }

  /** The person puts reminders off, by so many milliseconds. Resolves with the notification's id. */
  async snoozeReminders(
    this: GlobalStore,
    reminders: readonly DayReminder[],
    delay: number,
  ): Promise<string> {
    const id = await this.announceAgain(reminders, delay);
    await this.leaveOutOfRings(reminders);
    return id;
  }

  /** The same without word of them: they ring on until they are answered. */
  async announceAgain(this: GlobalStore, reminders: readonly DayReminder[], delay: number): Promise<string> {
    const at = Date.now() + delay;
    const id = snoozeId(reminders.map(reminderKey));
    await notify({ ...this.reminderNotification(reminders, at), id, at });
    return id;
  }

  /** "Snooze" on a notification: its open reminders come again in five minutes. */
  async snoozeNotifHandler(this: GlobalStore, notification: ShownNotification): Promise<void> {
    const open = this.openReminders(announcedIn(notification.data));
    const id = open.length > 0 && (await this.snoozeReminders(open, 5 * minute));
    if (id !== notification.id) await this.clearNotifications(notification);
    await endRings(notification);
  }

  /**
   * "Mark as taken" on a notification. Resolves with the reminders that still wait: those that need a value or a
   * visit, those for a touch of their own, and those that could not be logged.
   */
  async markAllAsTaken(this: GlobalStore, notification: ShownNotification): Promise<DayReminder[]> {
    const announced = announcedIn(notification.data);
    const open = this.openReminders(announced);
    // Of one that came alone, nobody can mean another.
    const marked =
      announced.length === 1
        ? open.filter((one) => !needsScreen(one))
        : markedTogether(open, this.isForItself);
    // A whole plan waits in its parts.
    const left = open.filter((one) => !marked.includes(one) && !isWhole(one) && !this.isSkipped(one));
    for (const reminder of wholePlansLast(marked))
      await takeAnnounced(reminder).catch(() => left.push(reminder));
    await notifications.cancel([notification.id]);
    return left;
  }

  /**
   * Deals with a press on a notification or on one of its actions. Resolves with what is to be opened now. Works
   * without any screen: what would need one is announced again.
   */
  async answerPress(this: GlobalStore, press: NotificationPress): Promise<NotificationTarget | null> {
    await this.notificationsStart;
    const { notification } = press;
    const action = actionNames[press.action] ?? actionNames[notification.data.actionIdentifier];
    if (!action) return this.openNotification(notification);
    // It may have lain there for weeks: what was taken meanwhile is in logs that a start reads later.
    await journal.load();
    // The app may have been put aside yesterday.
    this.turnToToday();
    if (action === 'snooze') {
      await this.snoozeNotifHandler(notification);
      return null;
    }
    const left = await this.markAllAsTaken(notification);
    await this.keepNotifications();
    if (left.length === 0) return null;
    if (actionsOpenApp || appState.current() === 'foreground') {
      const data = { ...notification.data, data: JSON.stringify(left) };
      return this.openNotification({ ...notification, data });
    }
    // What a press can answer comes by itself: together, it would be left once more.
    const [pages, marks] = [left.filter(needsScreen), left.filter((one) => !needsScreen(one))];
    for (const again of [pages, ...marks.map((one) => [one])])
      if (again.length > 0) await this.announceAgain(again, moment);
    return null;
  }

  async openNotification(
    this: GlobalStore,
    notification: ShownNotification,
  ): Promise<NotificationTarget | null> {
    const data = this.withOpenReminders(notification.data);
    // Reminders that somebody is still answering stay, whatever else is pressed meanwhile. What was answered since is told there.
    if (data.type === 'schedule') {
      this.announced = notification;
      const { data: all = '' } = notification.data;
      this.notifItemUpdate({ ...notification, data: { ...notification.data, data: all } });
    }
    if (['schedule', 'refill', 'correlation'].includes(data.type)) {
      await notifications.cancel([notification.id]).catch(reportError);
    }
    if (data.type === 'nudge') this.countNudge(data);
    return notificationTarget(data, {
      defaultPlanId: this.user_default_plan,
      caregivers: this.caregivers.length,
      chartDays: this.chart_duration,
      today: this.today,
    });
  }

  /** What was answered since is not asked again: of a pill and a mood, the mood alone may be left. */
  withOpenReminders(this: GlobalStore, data: Record<string, string>): Record<string, string> {
    if (data.type !== 'schedule') return data;
    const standing = this.standingReminders(announcedIn(data));
    return standing.length > 0 ? { ...data, data: JSON.stringify(standing.filter(isOpen)) } : data;
  }

  /** Withdraws a pressed notification, and the later rings of a persistent one. */
  async clearNotifications(this: GlobalStore, { id }: Pick<ShownNotification, 'id'>): Promise<void> {
    await notifications.cancel(withLaterRings(id));
    await this.getScheduledLocalNotifications();
  }

  /** What is pending; the callback's entries also have their id where iOS keeps it. */
  async getScheduledLocalNotifications(
    this: GlobalStore,
    callback?: (pending: (ScheduledNotification & { userInfo: { id: string } })[]) => void,
  ): Promise<ScheduledNotification[]> {
    const pending = await notifications.pending();
    runInAction(() => (this.count = pending.filter(isRing).length));
    callback?.(pending.map((one) => ({ ...one, userInfo: { id: one.id } })));
    return pending;
  }

  /** The person's choice, by the title of a tone. */
  setTone(this: GlobalStore, title: string): Promise<void> {
    this.tone = soundOfTone(title);
    return this.updateEnableModule('notif_tone', title);
  }

  loadTone(this: GlobalStore) {
    this.tone = soundOfTone(this.notif_tone);
  }

  /** What can be answered without opening the app. */
  async setNotificationCategories(): Promise<void> {
    await notifications.setCategory('userAction', [
      { id: 'mark-taken', title: translations.Mark_as_Taken, opensApp: actionsOpenApp },
      { id: 'snooze', title: translations.Snooze, opensApp: actionsOpenApp },
    ]);
    await notifications.setCategory('record', [{ id: 'open', title: translations.open, opensApp: true }]);
  }
}

import { autorun, reaction, runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '@/domain/basics/dates';
import { findNotificationTarget, type NotificationTarget } from '@/domain/waysIn/notificationTargets';
import {
  readNotifiedReminders,
  refreshReminders,
  isOpen,
  reminderKey,
} from '@/domain/reminders/reminderState';
import { findBatchReminders } from '@/domain/reminders/findBatchReminders';
import { isWholePlan, sortWholePlansLast } from '@/domain/reminders/wholePlans';
import { createPersonLookup } from '@/domain/plans/persons';
import { planName } from '@/domain/plans/planList';
import { reminderNotification, ringsAlone, type NotificationWords } from '@/domain/reminders/notifications';
import { findRingingReminders } from '@/domain/reminders/occurrences';
import { loggedText, reminderName } from '@/domain/reminders/reminderTexts';
import { takenNowText } from '@/domain/reminders/takenTexts';
import type { DayReminder } from '@/domain/records/dayReminders';
import { getAnswerMethod } from '@/domain/today/getAnswerMethod';
import { soundOfTone, toneNameOf } from '@/domain/catalogues/reminderTones';
import { joinWithCommas, titleAndText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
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
import { logBook } from '@/services/logBook';
import { takeFromNotification } from '@/services/quickLog';
import { isScheduledReminder, snoozeId, withRepeatIds } from '@/services/reminders/notificationIds';
import { notify } from '@/services/reminders/notify';
import {
  updatePendingNotifications,
  type NotificationPlan,
} from '@/services/reminders/updatePendingNotifications';
import type { GlobalStore } from './GlobalStore';

const minute = 60_000;
/**
 * Delay before reminders that a notification's action couldn't answer are announced again, in milliseconds.
 */
const announceAgainDelay = 5_000;

/**
 * True on iOS, which may kill an app in the background before the dose is stored. An action opens the app
 * there.
 */
const actionsOpenApp = deviceInfo.platform === 'ios';

/** The records from which the due reminders are computed. */
const neededRecords = [apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, apiEndpoints.GET_PLAN_LIST_STACK];

/** The actions by the names that a press or the notification's data has. */
const actionNames: Record<string, 'take' | 'snooze'> = {
  'mark-taken': 'take',
  'Mark as Taken': 'take',
  snooze: 'snooze',
  Snooze: 'snooze',
};

/** True if "Mark as taken" on a notification can answer the reminder. */
const canMarkAsTaken = (reminder: DayReminder): boolean => getAnswerMethod(reminder) === 'tick';

const isSignedIn = ({ user_id }: GlobalStore): boolean => user_id !== '';

/**
 * Returns how long the app waits after a change before it plans the notifications, in milliseconds. Planning
 * blocks phones for a moment.
 */
function planningDelay({ syncStatus, assyncInProgress }: GlobalStore): number {
  // After a start, let the first screen show and the older logs load. Don't wait until they are loaded:
  // reminders must ring even if an old log can't be read.
  if (!logBook.hasAllDays) return 2000;
  // Imports of health data and the sending of writes change the logs many times a second.
  return syncStatus === 'orange' || assyncInProgress ? 1000 : 1;
}

/** Keeps the pending notifications up to date, and handles presses on them. */
export class Notifications {
  /**
   * Resolves when the stored settings are loaded. Before that, notifications could be cancelled by mistake.
   */
  notificationsStart: Promise<void> = Promise.resolve();
  areNotificationsFollowing = false;

  /**
   * Starts to update the pending notifications whenever reminders or settings change. Call it when both are
   * loaded. Does nothing the second time, as when the user opens an app that a notification has woken.
   */
  async startNotifications(this: GlobalStore): Promise<void> {
    if (this.areNotificationsFollowing) return;
    this.areNotificationsFollowing = true;
    await notifications.start().catch(reportError);
    await this.readNotificationPermission();
    await this.reloadReminders();
    appState.watch((stage) => {
      if (stage === 'foreground') return void this.renewNotifications().catch(reportError);
      // An update may still wait for its timer, which doesn't run in the background. With an old time zone,
      // leave the notifications as they are until the app restarts: their times would be wrong.
      if (!hasTimeZoneChanged()) void this.keepNotifications().catch(reportError);
    });
    this.watchClock();
    reaction(() => this.notif_tone, this.loadTone, { fireImmediately: true });
    // Android shows the name of the sound in its settings.
    reaction(
      () => translations[toneNameOf(this.tone)],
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
        // Read these, so that the reaction runs whenever one of them changes.
        void [this.tone, this.today, this.wantedNotifications()];
        void this.keepNotifications().catch(reportError);
      },
      { scheduler: (update) => void setTimeout(update, planningDelay(this)) },
    );
    this.followNudgeSettings();
    if (appState.current() === 'foreground') void this.postponeNudges().catch(reportError);
  }

  /**
   * Updates nudges and refill warnings when the language, the sound or a setting changes. Does nothing after
   * a sign-out, which resets these settings: the cancelled notifications must not come back.
   */
  followNudgeSettings(this: GlobalStore): void {
    const language = () => translations.refill_reminder_title;
    reaction(
      () => [language(), this.tone, this.isGenericNotification],
      () => void (isSignedIn(this) && this.rescheduleNudgeNotifications().catch(reportError)),
    );
    // Also translates the widgets and the watch.
    reaction(language, () => void this.calculateTodaysTotalReminders().catch(reportError));
    reaction(
      () => this.showNudge,
      (isWanted) => {
        if (isSignedIn(this))
          void (isWanted ? this.bringNudgesBack() : this.cancelNudges()).catch(reportError);
      },
    );
    reaction(
      // Include the day, so that the reaction runs again on each day with a log.
      () => this.hasLoggedToday && this.today,
      (loggedOn) => void (loggedOn && this.cancelCheckInOfToday().catch(reportError)),
      { fireImmediately: true },
    );
    reaction(
      () => !this.mayCheer() && this.today,
      (hardDay) => void (hardDay && this.cancelCheersOfToday().catch(reportError)),
      { fireImmediately: true },
    );
    // Also covers a plan that was created on another phone.
    reaction(
      () => this.responses.planlist.length > 0,
      (hasPlan) => void (hasPlan && this.clearPlanNotifications().catch(reportError)),
      { fireImmediately: true },
    );
  }

  /** The open reminders of the pressed notification. */
  get leftToAnswer(): DayReminder[] {
    const store = this as unknown as GlobalStore;
    return store.openReminders(readNotifiedReminders(store.notifItem.data));
  }

  /**
   * Checks every minute, while the app stays open, for a new day and for another time zone. Reloads the
   * reminders on a new day, and updates the pending notifications in a new time zone.
   */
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
   * Call it when the user returns to the app. Restarts the app if the time zone has changed. Otherwise, reads
   * the phone's permission, and updates the pending notifications and nudges.
   */
  async renewNotifications(this: GlobalStore): Promise<void> {
    if (hasTimeZoneChanged()) return this.restartForZone();
    await this.readNotificationPermission();
    await this.keepNotifications();
    await this.postponeNudges();
  }

  /** Updates `isNotificationAllow` from the phone's settings. Doesn't ask the user. */
  async readNotificationPermission(this: GlobalStore): Promise<void> {
    const permission = await notifications.permission().catch(() => 'denied');
    this.changeneNotificationSetting(permission === 'granted');
    if (this.canRemind) this.renewSilentHint();
  }

  /** Schedules the notifications of the coming days, and cancels outdated ones. */
  async keepNotifications(this: GlobalStore): Promise<void> {
    await this.notificationsStart;
    await updatePendingNotifications(() => this.notificationPlan());
  }

  /** Returns which notifications should be pending; null to leave the scheduled ones as they are. */
  notificationPlan(this: GlobalStore): NotificationPlan | null {
    // If a record is damaged, keep the scheduled notifications until the next refresh fetches it again.
    if (this.user_id !== '' && neededRecords.some((key) => journal.get(key) === undefined)) return null;
    const now = new Date();
    const wanted = (places: number) => this.wantedNotifications(now, places);
    return { now, wanted, notificationFor: this.notificationOfOpen };
  }

  /**
   * Returns the notification for the open reminders among these, or undefined if all are answered or skipped.
   */
  notificationOfOpen(this: GlobalStore, reminders: DayReminder[], time: number) {
    const open = this.openReminders(reminders).filter((reminder) => !this.isSkipped(reminder));
    return open.length > 0 ? this.reminderNotification(open, time) : undefined;
  }

  /** Returns the notification about these reminders, for this time in milliseconds since the epoch. */
  reminderNotification(this: GlobalStore, reminders: readonly DayReminder[], time: number) {
    return reminderNotification(reminders, time, this.notificationWords);
  }

  /** The settings that change the texts of a reminder's notification. */
  get notificationWords(): NotificationWords {
    const store = this as unknown as GlobalStore;
    const { isGenericNotification: isGeneric, user_id: userId, otherDosesOf } = store;
    const personOfPlan = createPersonLookup(store.responseArray.others_plans);
    return { isGeneric, userId, otherDosesOf, personOfPlan };
  }

  /** Returns the announced reminders as they are now: answered or not, and without deleted ones. */
  existingReminders(this: GlobalStore, announced: readonly DayReminder[]): DayReminder[] {
    const { reminderBook } = this;
    return refreshReminders(announced, (day) => findRingingReminders(day, reminderBook));
  }

  /**
   * Returns the announced reminders as they are now, without deleted and answered ones. Skipped ones are
   * included.
   */
  openReminders(this: GlobalStore, announced: readonly DayReminder[]): DayReminder[] {
    return this.existingReminders(announced).filter(isOpen);
  }

  /**
   * Announces reminders again after `delay` milliseconds, and stops their current notifications and
   * repeats. Resolves with the id of the new notification.
   */
  async snoozeReminders(
    this: GlobalStore,
    reminders: readonly DayReminder[],
    delay: number,
  ): Promise<string> {
    const isPersistent = this.isPersistNotification && !reminders.some(ringsAlone);
    const id = await this.announceAgain(reminders, delay, isPersistent);
    await this.stopRinging(reminders);
    await this.removeShownRings(reminders).catch(reportError);
    return id;
  }

  /**
   * Removes the notifications that the phone still shows about these reminders: earlier rings and, on Android, the
   * one whose button was pressed. The new notification may have its id, so it can't be cancelled.
   */
  async removeShownRings(this: GlobalStore, reminders: readonly DayReminder[]): Promise<void> {
    const keys = reminders.map(reminderKey);
    const isAboutThese = ({ data }: ShownNotification) => {
      const open = this.openReminders(readNotifiedReminders(data));
      return open.length > 0 && open.every((reminder) => keys.includes(reminderKey(reminder)));
    };
    const shown = await notifications.shown();
    await notifications.removeShown(shown.filter(isAboutThese).map(({ id }) => id));
  }

  /**
   * Announces reminders again after `delay` milliseconds, without stopping their repeats. If `isPersistent` is
   * true, the next `keepNotifications` adds new repeats.
   */
  async announceAgain(
    this: GlobalStore,
    reminders: readonly DayReminder[],
    delay: number,
    isPersistent = false,
  ): Promise<string> {
    const at = Date.now() + delay;
    const id = snoozeId(reminders.map(reminderKey), isPersistent);
    await notify({ ...this.reminderNotification(reminders, at), id, at });
    return id;
  }

  /**
   * Handles "Snooze" on a notification: its open reminders come again in five minutes. Resolves with them.
   */
  async snoozeNotifHandler(this: GlobalStore, notification: ShownNotification): Promise<DayReminder[]> {
    const open = this.openReminders(readNotifiedReminders(notification.data));
    const id = open.length > 0 && (await this.snoozeReminders(open, 5 * minute));
    if (id !== notification.id) await this.clearNotifications(notification);
    return open;
  }

  /**
   * Logs the reminders of a notification whose "Mark as taken" was pressed, and removes the notification.
   * Resolves with the logged ones, and with those that are still open (`left`): they need a value or a screen,
   * `needsOwnTick` excludes them, or they couldn't be logged.
   */
  async markAllAsTaken(this: GlobalStore, notification: ShownNotification) {
    const announced = readNotifiedReminders(notification.data);
    const open = this.openReminders(announced);
    // If the notification announced a single reminder, the user means that one, even if `needsOwnTick`
    // excludes it.
    const marked =
      announced.length === 1 ? open.filter(canMarkAsTaken) : findBatchReminders(open, this.needsOwnTick);
    // The reminder of a whole plan is answered by its items, which are in the list, too.
    const left = open.filter(
      (reminder) => !marked.includes(reminder) && !isWholePlan(reminder) && !this.isSkipped(reminder),
    );
    const taken: DayReminder[] = [];
    // Log all of them at once, without waiting in between: the user may have marked two rings of these reminders.
    const logging = sortWholePlansLast(marked).map((reminder) =>
      takeFromNotification(reminder).then(
        () => taken.push(reminder),
        () => left.push(reminder),
      ),
    );
    await Promise.all(logging);
    await notifications.cancel([notification.id]);
    return { taken, left };
  }

  /**
   * Handles a press on a notification or on one of its actions. Resolves with the screen to open. Also works
   * in the background: reminders that need a screen are announced again. If the user sees the app, calls
   * `tell` with what an action has done.
   */
  async answerPress(
    this: GlobalStore,
    press: NotificationPress,
    tell?: (text: string) => void,
  ): Promise<NotificationTarget | null> {
    await this.notificationsStart;
    const { notification } = press;
    const action = actionNames[press.action] ?? actionNames[notification.data.actionIdentifier];
    if (!action) return this.openNotification(notification);
    // The notification may be weeks old: load the older logs, too, to know what was taken since.
    await journal.load();
    // The app may have been in the background since yesterday.
    this.turnToToday();
    const isAppSeen = actionsOpenApp || appState.current() === 'foreground';
    if (action === 'snooze') {
      const snoozed = await this.snoozeNotifHandler(notification);
      const name = joinWithCommas(snoozed.map(reminderName));
      if (isAppSeen && name) tell?.(fill(translations.snoozed, { name }));
      await this.keepNotifications();
      return null;
    }
    const { taken, left } = await this.markAllAsTaken(notification);
    if (isAppSeen && taken.length > 0) {
      const [{ stack_id, stack_name }] = taken;
      const text = taken.length === 1 ? takenNowText(taken[0]) : loggedText(taken.length);
      // Two children may take the same medication, and the wrong one's notification is quickly pressed.
      const isForOther = stack_name && !this.isOwnPlan(stack_id);
      tell?.(isForOther ? titleAndText(planName({ name: stack_name }), text) : text);
    }
    await this.keepNotifications();
    if (left.length === 0) return null;
    if (isAppSeen) {
      const data = { ...notification.data, data: JSON.stringify(left) };
      return this.openNotification({ ...notification, data });
    }
    // Announce each reminder that a tap can answer in a notification of its own: in a shared one, it would be
    // left out again.
    const marks = left.filter(canMarkAsTaken);
    const pages = left.filter((reminder) => !canMarkAsTaken(reminder));
    for (const again of [pages, ...marks.map((reminder) => [reminder])])
      if (again.length > 0) await this.announceAgain(again, announceAgainDelay);
    return null;
  }

  /**
   * Handles a tap on a notification, not on one of its actions. Logs nothing: resolves with the screen to
   * open.
   */
  async openNotification(
    this: GlobalStore,
    notification: ShownNotification,
  ): Promise<NotificationTarget | null> {
    const data = this.withOpenReminders(notification.data);
    // Only a notification of reminders replaces the list that the user may still be answering.
    if (data.type === 'schedule') {
      const { data: all = '' } = notification.data;
      this.notifItemUpdate({ ...notification, data: { ...notification.data, data: all } });
    }
    if (['schedule', 'refill', 'correlation'].includes(data.type)) {
      await notifications.cancel([notification.id]).catch(reportError);
    }
    if (data.type === 'nudge') this.trackOpenedNudge(data);
    return findNotificationTarget(data, {
      defaultPlanId: this.user_default_plan,
      caregivers: this.caregivers.length,
      chartDays: this.chart_duration,
      today: this.today,
    });
  }

  /**
   * Returns the notification's data without answered reminders. If it had a pill and a mood, only the mood
   * may be left. If all were deleted, the data stays as it is.
   */
  withOpenReminders(this: GlobalStore, data: Record<string, string>): Record<string, string> {
    if (data.type !== 'schedule') return data;
    const standing = this.existingReminders(readNotifiedReminders(data));
    return standing.length > 0 ? { ...data, data: JSON.stringify(standing.filter(isOpen)) } : data;
  }

  /** Cancels a notification and its later repeats, and updates `count`. */
  async clearNotifications(this: GlobalStore, { id }: Pick<ShownNotification, 'id'>): Promise<void> {
    await notifications.cancel(withRepeatIds(id));
    await this.getScheduledLocalNotifications();
  }

  /**
   * Returns all pending notifications, and updates `count`, which only counts those of reminders. The
   * callback's entries also have their id in `userInfo`, as on iOS.
   */
  async getScheduledLocalNotifications(
    this: GlobalStore,
    callback?: (pending: (ScheduledNotification & { userInfo: { id: string } })[]) => void,
  ): Promise<ScheduledNotification[]> {
    const pending = await notifications.pending();
    runInAction(() => (this.count = pending.filter(isScheduledReminder).length));
    callback?.(pending.map((notification) => ({ ...notification, userInfo: { id: notification.id } })));
    return pending;
  }

  /** Sets the notification sound by its title, here and in the user's settings. */
  setTone(this: GlobalStore, title: string): Promise<void> {
    this.tone = soundOfTone(title);
    return this.updateEnableModule('notif_tone', title);
  }

  /** Sets the notification sound to the one in the user's settings. */
  loadTone(this: GlobalStore) {
    this.tone = soundOfTone(this.notif_tone);
  }

  /** Registers the buttons of notifications. */
  async setNotificationCategories(): Promise<void> {
    const snooze = { id: 'snooze', title: translations.Snooze, opensApp: actionsOpenApp };
    await notifications.setCategory('userAction', [
      { id: 'mark-taken', title: translations.Mark_as_Taken, opensApp: actionsOpenApp },
      snooze,
    ]);
    await notifications.setCategory('valueAction', [snooze]);
    await notifications.setCategory('record', [{ id: 'open', title: translations.open, opensApp: true }]);
  }
}

import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayOf, dayText, parseTime, timeText, weekdayOf, weekOf } from '@/domain/basics/dates';
import { isWrittenByUser } from '@/domain/insights/countedDays';
import type { RemindersPayload } from '@/domain/records/records';
import { collectReminders, onlyHealthRecords } from '@/domain/reminders/collectReminders';
import {
  refreshReminders,
  withoutTimesAddedLate,
  wasAddedLate,
  reminderKey,
} from '@/domain/reminders/reminderState';
import { calendarMarks, daySections } from '@/domain/reminders/daySections';
import { findPastEntries } from '@/domain/logs/loggedLists';
import { planNotifications, type PlannedNotification } from '@/domain/reminders/notifications';
import { isDose } from '@/domain/reminders/doseAnswers';
import { plannedOn } from '@/domain/reminders/dueOn';
import { occurrencesOn, findRingingReminders } from '@/domain/reminders/occurrences';
import { wasJustGivenInOtherPlan, findOtherDoses, type OtherDoses } from '@/domain/reminders/otherDoses';
import {
  maxDaysAwayOfRareDose,
  createTakenIndex,
  type ReminderBook,
  type TakenIndex,
} from '@/domain/reminders/takenIndex';
import type { CalendarMark, DayReminder, DaySection } from '@/domain/records/dayReminders';
import { widgetRecords } from '@/domain/reminders/widgetRecords';
import { findRemindersShowingPlan } from '@/domain/today/dayList';
import { deviceInfo } from '@/platform/deviceInfo';
import { notifications } from '@/platform/notifications';
import { watch } from '@/platform/watch';
import { widgets } from '@/platform/widgets';
import { AnalyticsService, measured, reportError, startTrace } from '@/services/analytics';
import { CacheManager } from '@/services/CacheManager';
import { journal } from '@/services/data';
import { logBook } from '@/services/logBook';
import { maxReminderNotifications } from '@/services/reminders/updatePendingNotifications';
import type { GlobalStore } from './GlobalStore';
import { itemLogs } from './logsOf';
import { observeLogs } from './records';
import { storeChoice } from './stored';

type Row = Record<string, any>;

/** A pressed notification. Its `data.data` has the announced reminders as JSON. */
interface PressedNotification {
  data: { data: string | unknown[]; [field: string]: unknown };
  [field: string]: unknown;
}

const scheduleLists = ['tracker_frequency', 'tracker_plan_frequency', 'weekly_plan_time'];

/**
 * Counts the reminder times of all days: a pill at 8:00 AM and 8:00 PM counts twice. A reminder of a whole
 * plan counts as one.
 */
function countReminders(payload: Partial<RemindersPayload>): number {
  const { plan_reminders = [], supp_reminders = [], stack_reminders = [] } = payload;
  /** Returns the number of reminder times of an item. */
  const times = (row: Row) => scheduleLists.reduce((sum, list) => sum + (row[list]?.length ?? 0), 0);
  return [...plan_reminders, ...supp_reminders].reduce(
    (sum, row) => sum + times(row),
    stack_reminders.length,
  );
}

const noReminders: RemindersPayload = { plan_reminders: [], stack_reminders: [], supp_reminders: [] };

const firstMoment = (day: string): Date => parseTime(`${day} 00:00:00`);
const lastMoment = (day: string): Date => parseTime(`${day} 23:59:59`);

/**
 * The reminders of the selected day, its week and the next days. All of them are computed from the reminder
 * records, the logs and the date.
 */
export class Reminders {
  /** All active reminders, including those of symptoms, measurements and appointments. */
  responseArray: RemindersPayload = noReminders;
  /** The cached reminders as the service sent them. */
  remindersData: RemindersPayload | never[] = [];
  /** The number of reminder times on all days. */
  remindersCount = 0;
  totalSymptoms = 0;
  /** The `LogBook.version` that the screens show. */
  logsVersion = 0;
  /** "YYYY-MM-DD" */
  today = dayText();
  calendarDate = new Date();
  notifItem: PressedNotification = { data: { data: [] } };
  /** Skipped and snoozed reminders, which no longer ring at their original time. */
  leftOut: readonly (DayReminder & { isSkipped?: true })[] = [];
  filtersRemindersArray: string[] = [];
  sectionListIndexScroll: Row | number | null = null;
  refreshReminders = false;
  /** The number of scheduled reminder notifications. */
  count = 0;
  /** The pending reload, and the reminders that its last caller passed. */
  reload: Promise<void> | null = null;
  reloadFrom: RemindersPayload | null = null;

  get taken(): TakenIndex {
    observeLogs();
    return createTakenIndex((day) => logBook.entriesOn(day), this.today);
  }

  get reminderBook(): ReminderBook {
    return { reminders: this.responseArray, taken: this.taken };
  }

  /** The reminders of the selected day. */
  get REMINDERS(): DayReminder[] {
    return withoutTimesAddedLate(occurrencesOn(dayText(this.calendarDate), this.reminderBook));
  }

  get totalReminders(): number {
    return this.REMINDERS.length;
  }

  /** The reminders of the selected day in the sections of the Today tab. */
  get finalTwoDimentionalArray(): DaySection[] {
    return daySections(this.REMINDERS);
  }

  get weekStartDate(): Date {
    return firstMoment(weekOf(dayText(this.calendarDate))[0]);
  }

  get weekEndDate(): Date {
    return lastMoment(weekOf(dayText(this.calendarDate))[6]);
  }

  /** 0 for Sunday. */
  get selectedDayOfWeek(): number {
    return weekdayOf(dayText(this.calendarDate));
  }

  /** Today, tomorrow and the day after. */
  get fullWeekData(): DaySection[][] {
    return [0, 1, 2].map((count) =>
      daySections(occurrencesOn(addDays(this.today, count), this.reminderBook)),
    );
  }

  /** Marks the days of the shown week on which all reminders were answered. */
  get markedDates(): CalendarMark[] {
    const { reminderBook } = this;
    const week = weekOf(dayText(this.calendarDate));
    return measured('load_marked_dates', () =>
      calendarMarks(week, (day) => withoutTimesAddedLate(occurrencesOn(day, reminderBook))),
    );
  }

  get hasLoggedToday(): boolean {
    observeLogs();
    return logBook.entriesOn(this.today).some(isWrittenByUser);
  }

  get isResponceHasData(): boolean {
    const { plan_reminders, stack_reminders, supp_reminders } = this.responseArray;
    return [plan_reminders, stack_reminders, supp_reminders].some((list) => list.length > 0);
  }

  /**
   * Recomputes the reminders from the cached records, or from those that are passed. Fetches nothing. Calls
   * in the same turn share one reload, which uses the last caller's reminders.
   */
  reloadReminders(this: GlobalStore, reminders?: RemindersPayload | null): Promise<void> {
    this.reloadFrom = reminders ?? null;
    this.reload ??= Promise.resolve().then(() => this.recomputeReminders());
    return this.reload;
  }

  /**
   * Recomputes the reminders at once. Call `reloadReminders` instead, which does this once for several
   * calls.
   */
  recomputeReminders(this: GlobalStore) {
    const trace = startTrace('notification_schedule');
    const cached = this.reloadFrom ?? journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT);
    this.reload = null;
    this.reloadFrom = null;
    this.turnToToday();
    try {
      this.responseArray = measured('get_notification_data', () => collectReminders(cached, journal));
      this.calculateTotalSymptoms();
    } catch (error) {
      reportError(error);
    }
    trace.stop();
    void this.calculateTodaysTotalReminders();
  }

  /** If a new day has begun since `today` was set, updates it, and selects the new day on Today. */
  turnToToday() {
    const today = dayText();
    if (today === this.today) return;
    this.today = today;
    this.changeWeekDates(new Date(), true);
  }

  /** Selects the day that Today shows. */
  selectDate(date: Date) {
    this.calendarDate = date;
  }

  /**
   * Shows the week of a date, and selects the same weekday as before. If `isBackToToday` is true,
   * ignores the date and selects today. Passes the selected day to `onDate`.
   */
  changeWeekDates(date: Date, isBackToToday: boolean, onDate?: ((date: Date) => void) | null) {
    const week = weekOf(dayText(isBackToToday ? new Date() : date));
    const [, clock] = timeText(this.calendarDate).split(' ');
    const sameWeekday = week.find((day) => weekdayOf(day) === this.selectedDayOfWeek);
    this.calendarDate = isBackToToday ? new Date() : parseTime(`${sameWeekday} ${clock}`);
    onDate?.(this.calendarDate);
  }

  /**
   * Stops the notifications of skipped (`isSkipped`) or snoozed reminders, including the repeats of
   * "Repeat until I answer". Forgets them after a day, but those of doses that aren't daily later, as
   * these can be caught up for longer.
   */
  stopRinging(reminders: readonly DayReminder[], isSkipped = false): Promise<void> {
    const [yesterday, longAgo] = [1, maxDaysAwayOfRareDose].map((days) => addDays(dayText(), -days));
    const added = isSkipped
      ? reminders.map((reminder) => ({ ...reminder, isSkipped: true as const }))
      : reminders;
    const oldestKeptDay = (reminder: DayReminder) =>
      isDose(reminder) && !reminder.isDaily ? longAgo : yesterday;
    this.leftOut = [...this.leftOut, ...added].filter(
      (reminder) => dayOf(reminder.time) >= oldestKeptDay(reminder),
    );
    return storeChoice('leftOut', this.leftOut);
  }

  /** Undoes `stopRinging`. */
  ringAgain(this: GlobalStore, reminders: readonly DayReminder[]): Promise<void> {
    const keys = reminders.map(reminderKey);
    this.leftOut = this.leftOut.filter(
      (reminder) =>
        !this.existingReminders([reminder]).some((standing) => keys.includes(reminderKey(standing))),
    );
    return storeChoice('leftOut', this.leftOut);
  }

  /** The keys of the skipped reminders, with their current ids. */
  get skipped(): ReadonlySet<string> {
    const skipped = this.leftOut.filter(({ isSkipped }) => isSkipped);
    return new Set(refreshReminders(skipped, (day) => plannedOn(day, this.responseArray)).map(reminderKey));
  }

  /** True if the user has skipped the reminder. The next dose then isn't taken for it. */
  isSkipped(reminder: DayReminder): boolean {
    return this.skipped.has(reminderKey(reminder));
  }

  /**
   * Returns other doses of the reminder's medication that the user should know of: logged ones, and
   * those in an unsaved check-in. Undefined if there are none.
   */
  otherDosesOf(this: GlobalStore, reminder: DayReminder): OtherDoses | undefined {
    return findOtherDoses(reminder, this.reminderBook, timeText(), this.unsavedDoses);
  }

  /**
   * True if "Mark all as taken" must leave out the reminder: it was added after its time, it was skipped, or
   * the same medication was just taken in another plan.
   */
  needsOwnTick(this: GlobalStore, reminder: DayReminder): boolean {
    if (wasAddedLate(reminder) || this.isSkipped(reminder)) return true;
    if (!isDose(reminder)) return false;
    const { besides = [], unsaved = [] } = this.otherDosesOf(reminder) ?? {};
    return wasJustGivenInOtherPlan([...besides, ...unsaved], reminder, timeText());
  }

  /**
   * Returns the next reminder notifications that should be pending, at most `places` of them. Schedules
   * nothing. Leaves out skipped and snoozed reminders. Counts from `now` and not from `today`, which may be
   * days old while the app is in the background.
   */
  wantedNotifications(
    this: GlobalStore,
    now: Date = new Date(),
    places: number = maxReminderNotifications,
  ): PlannedNotification[] {
    const { responseArray, taken } = this;
    const records = onlyHealthRecords(responseArray);
    const leftOut = new Set(this.existingReminders(this.leftOut).map(reminderKey));
    /**
     * Returns the reminders that should ring on a day, without skipped and snoozed ones. `onlyRecords` leaves
     * out all but those of health records, such as appointments.
     */
    const sectionsOn = (day: string, onlyRecords: boolean) => {
      const ringing = findRingingReminders(day, { reminders: onlyRecords ? records : responseArray, taken });
      return daySections(ringing.filter((reminder) => !leftOut.has(reminderKey(reminder))));
    };
    return planNotifications(sectionsOn, now, places, {
      isAllowed: this.canRemind,
      isPersistent: this.isPersistNotification,
      ...this.notificationWords,
    });
  }

  /**
   * Updates the widgets, the watch and the app's badge with today's open reminders. Does nothing on
   * other systems than iOS.
   */
  async calculateTodaysTotalReminders(this: GlobalStore): Promise<void> {
    if (deviceInfo.platform !== 'ios') return;
    // Let the screen render the new log first.
    await new Promise((resolve) => setTimeout(resolve));
    // The watch may have woken the app after a night.
    this.turnToToday();
    const [sections] = this.fullWeekData;
    const today = sections.flatMap(({ data }) => data);
    const { open, ...records } = widgetRecords(sections, {
      now: new Date(),
      isDark: Boolean(this.isDark),
      isPrivate: Boolean(this.isGenericNotification),
      inPlans: findRemindersShowingPlan(today, this.responseArray),
      pastOf: (kind, name, planId) => findPastEntries(itemLogs(planId), kind, name),
    });
    const writes = Object.entries(records).map(([key, record]) => widgets.write(key, record));
    const shown = Promise.all(writes).then(() => widgets.refresh());
    await Promise.allSettled([notifications.setBadge(open), shown, watch.send(records.watchkey)]);
  }

  /** Counts the user's symptoms, without archived ones. */
  calculateTotalSymptoms(this: GlobalStore) {
    const symptoms = CacheManager.getFromCache(apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT);
    this.totalSymptoms = symptoms.filter((symptom) => Number(symptom.archive ?? 0) !== 1).length;
  }

  /**
   * Takes over the reminders as the service sent them, and counts their times. What the screens show is
   * updated by `reloadReminders`.
   */
  updateRemindersData(reminders: RemindersPayload | never[]) {
    this.remindersData = reminders;
    const isThere = !Array.isArray(reminders);
    this.remindersCount = isThere ? countReminders(reminders) : 0;
    // A sign-out empties the list, but not the user's reminders.
    if (isThere) AnalyticsService.setUserProperties('user_trem', this.remindersCount);
  }

  setRefreshReminders(isDue: boolean) {
    this.refreshReminders = isDue;
  }

  setSectionListIndexScroll(section: Row | number | null) {
    this.sectionListIndexScroll = section;
  }

  /** Sets the pressed notification, whose reminders the user answers in the app. */
  notifItemUpdate(notification: PressedNotification) {
    this.notifItem = notification;
  }

  /** Removes the reminder at this index from the pressed notification, as it is answered. */
  notifItemSplicer(position: number) {
    const { data } = this.notifItem.data;
    const reminders: unknown[] = typeof data === 'string' ? JSON.parse(data) : data;
    const left = JSON.stringify(reminders.filter((_, index) => index !== position));
    this.notifItem = { ...this.notifItem, data: { ...this.notifItem.data, data: left } };
  }
}

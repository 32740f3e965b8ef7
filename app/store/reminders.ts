import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayOf, dayText, timeOf, timeText, weekdayOf, weekOf } from '@/domain/basics/dates';
import { isWritten } from '@/domain/insights/countedDays';
import type { RemindersPayload } from '@/domain/records/records';
import { collectReminders, onlyHealthRecords } from '@/domain/reminders/collectReminders';
import {
  refreshReminders,
  withoutPassedTimes,
  wasAddedLate,
  reminderKey,
} from '@/domain/reminders/reminderState';
import { calendarMarks, daySections } from '@/domain/reminders/daySections';
import { findPastEntries } from '@/domain/logs/loggedLists';
import { planNotifications, type PlannedNotification } from '@/domain/reminders/notifications';
import { isDose } from '@/domain/reminders/doseAnswers';
import { plannedOn } from '@/domain/reminders/dueOn';
import { occurrencesOn, findRingingReminders } from '@/domain/reminders/occurrences';
import { isJustGiven, findOtherDoses, type OtherDoses } from '@/domain/reminders/otherDoses';
import {
  maxDaysAwayOfRareDose,
  takenIndex,
  type ReminderBook,
  type TakenIndex,
} from '@/domain/reminders/takenIndex';
import type { CalendarMark, DayReminder, DaySection } from '@/domain/records/dayReminders';
import { widgetRecords } from '@/domain/reminders/widgetRecords';
import { showingPlan } from '@/domain/today/dayList';
import { deviceInfo } from '@/platform/deviceInfo';
import { notifications } from '@/platform/notifications';
import type { ShownNotification } from '@/platform/notifications.types';
import { watch } from '@/platform/watch';
import { widgets } from '@/platform/widgets';
import { reportError, startTrace } from '@/services/analytics';
import { CacheManager } from '@/services/CacheManager';
import { journal } from '@/services/data';
import { logBook } from '@/services/logBook';
import { mostRings } from '@/services/reminders/keepNotifications';
import type { GlobalStore } from './GlobalStore';
import { itemLogs } from './logsOf';
import { followLogs } from './records';
import { writeStored } from './stored';

type Row = Record<string, any>;

/** A notification that was pressed; its `data` carries the reminders it announced, as JSON text. */
interface PressedNotification {
  data: { data: string | unknown[]; [field: string]: unknown };
  [field: string]: unknown;
}

const scheduleLists = ['tracker_frequency', 'tracker_plan_frequency', 'weekly_plan_time'];

/** The reminder times of all rows; a reminder of a whole plan has one. */
function countReminders(payload: Partial<RemindersPayload>): number {
  const { plan_reminders = [], supp_reminders = [], stack_reminders = [] } = payload;
  const times = (row: Row) => scheduleLists.reduce((sum, list) => sum + (row[list]?.length ?? 0), 0);
  return [...plan_reminders, ...supp_reminders].reduce(
    (sum, row) => sum + times(row),
    stack_reminders.length,
  );
}

const noReminders: RemindersPayload = { plan_reminders: [], stack_reminders: [], supp_reminders: [] };

const firstMoment = (day: string): Date => timeOf(`${day} 00:00:00`);
const lastMoment = (day: string): Date => timeOf(`${day} 23:59:59`);

/**
 * The person's reminders: what is due on the selected day, in its week and in the next days. All of it is computed
 * from the reminders, the logs and the date, so nothing can be out of date.
 */
export class Reminders {
  /** All reminders that hold, those of symptoms, measurements and appointments among them. */
  responseArray: RemindersPayload = noReminders;
  /** The cached reminders as they came. */
  remindersData: RemindersPayload | never[] = [];
  /** Reminder times of all the person's reminders, whatever their day. */
  remindersCount = 0;
  totalSymptoms = 0;
  /** The state of the logs that is shown. */
  logsVersion = 0;
  /** "YYYY-MM-DD" */
  today = dayText();
  calendarDate = new Date();
  notifItem: PressedNotification = { data: { data: [] } };
  /** The same notification as it was when it was pressed. */
  announced: ShownNotification | null = null;
  /** What was skipped or put off: it rings no more at its own time. */
  leftOut: readonly (DayReminder & { isSkipped?: true })[] = [];
  filtersRemindersArray: string[] = [];
  sectionListIndexScroll: Row | number | null = null;
  refreshReminders = false;
  /** Scheduled reminder notifications. */
  count = 0;
  /** The reload that this turn asked for, and the reminders that its last caller has. */
  reload: Promise<void> | null = null;
  reloadFrom: RemindersPayload | null = null;

  get taken(): TakenIndex {
    followLogs();
    return takenIndex((day) => logBook.entriesOn(day), this.today);
  }

  get reminderBook(): ReminderBook {
    return { reminders: this.responseArray, taken: this.taken };
  }

  /** What the selected day lists. */
  get REMINDERS(): DayReminder[] {
    return withoutPassedTimes(occurrencesOn(dayText(this.calendarDate), this.reminderBook));
  }

  get totalReminders(): number {
    return this.REMINDERS.length;
  }

  /** The selected day as the Today tab lists it. */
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

  /** The days of the shown week on which everything was taken. */
  get markedDates(): CalendarMark[] {
    const { reminderBook } = this;
    return calendarMarks(weekOf(dayText(this.calendarDate)), (day) =>
      withoutPassedTimes(occurrencesOn(day, reminderBook)),
    );
  }

  get hasLoggedToday(): boolean {
    followLogs();
    return logBook.entriesOn(this.today).some(isWritten);
  }

  get isResponceHasData(): boolean {
    const { plan_reminders, stack_reminders, supp_reminders } = this.responseArray;
    return [plan_reminders, stack_reminders, supp_reminders].some((list) => list.length > 0);
  }

  /** Calls of one turn become one reload; the reminders of the last caller hold, else the cached ones. */
  reloadReminders(this: GlobalStore, reminders?: RemindersPayload | null): Promise<void> {
    this.reloadFrom = reminders ?? null;
    this.reload ??= Promise.resolve().then(() => this.takeReminders());
    return this.reload;
  }

  takeReminders(this: GlobalStore) {
    const trace = startTrace('notification_schedule');
    const cached = this.reloadFrom ?? journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT);
    this.reload = null;
    this.reloadFrom = null;
    this.turnToToday();
    try {
      this.responseArray = collectReminders(cached, journal);
      this.calculateTotalSymptoms();
    } catch (error) {
      reportError(error);
    }
    trace.stop();
    void this.calculateTodaysTotalReminders();
  }

  /** A new day has begun: whoever comes back wants to see it. */
  turnToToday() {
    const today = dayText();
    if (today === this.today) return;
    this.today = today;
    this.changeWeekDates(new Date(), true);
  }

  /** Shows a day. */
  selectDate(date: Date) {
    this.calendarDate = date;
  }

  /** Shows the week of the date, and in it today or the weekday that was selected before. */
  changeWeekDates(date: Date, isBackToToday: boolean, onDate?: ((date: Date) => void) | null) {
    const week = weekOf(dayText(isBackToToday ? new Date() : date));
    const [, clock] = timeText(this.calendarDate).split(' ');
    const sameWeekday = week.find((day) => weekdayOf(day) === this.selectedDayOfWeek);
    this.calendarDate = isBackToToday ? new Date() : timeOf(`${sameWeekday} ${clock}`);
    onDate?.(this.calendarDate);
  }

  /** Skipped, or put off: "Repeat until I answer" has its answer. What doesn't come daily could be caught up for longer. */
  leaveOutOfRings(reminders: readonly DayReminder[], isSkipped = false): Promise<void> {
    const [yesterday, longAgo] = [1, maxDaysAwayOfRareDose].map((days) => addDays(dayText(), -days));
    const added = isSkipped ? reminders.map((one) => ({ ...one, isSkipped: true as const })) : reminders;
    const firstDay = (one: DayReminder) => (isDose(one) && !one.isDaily ? longAgo : yesterday);
    this.leftOut = [...this.leftOut, ...added].filter((one) => dayOf(one.time) >= firstDay(one));
    return writeStored('leftOut', this.leftOut);
  }

  /** It was skipped by mistake: it rings as before. */
  ringAgain(this: GlobalStore, reminders: readonly DayReminder[]): Promise<void> {
    const keys = reminders.map(reminderKey);
    this.leftOut = this.leftOut.filter(
      (one) => !this.standingReminders([one]).some((standing) => keys.includes(reminderKey(standing))),
    );
    return writeStored('leftOut', this.leftOut);
  }

  /** The keys of what was skipped: the service may have numbered it since. */
  get skipped(): ReadonlySet<string> {
    const skipped = this.leftOut.filter(({ isSkipped }) => isSkipped);
    return new Set(refreshReminders(skipped, (day) => plannedOn(day, this.responseArray)).map(reminderKey));
  }

  /** What was skipped isn't caught up: the next dose is for another time. */
  isSkipped(reminder: DayReminder): boolean {
    return this.skipped.has(reminderKey(reminder));
  }

  /** What else was taken of a reminder's medication, or stands in a check-in that the person has left without saving it. */
  otherDosesOf(this: GlobalStore, reminder: DayReminder): OtherDoses | undefined {
    return findOtherDoses(reminder, this.reminderBook, timeText(), this.unsavedDoses);
  }

  /**
   * Whether a mark for several leaves it for a touch of its own: it was added after its hour, skipped, or another plan has just had it.
   */
  isForItself(this: GlobalStore, reminder: DayReminder): boolean {
    if (wasAddedLate(reminder) || this.isSkipped(reminder)) return true;
    if (!isDose(reminder)) return false;
    const { besides = [], unsaved = [] } = this.otherDosesOf(reminder) ?? {};
    return isJustGiven([...besides, ...unsaved], reminder, timeText());
  }

  /**
   * The reminder notifications that should be waiting now, as many as there are places. Their days are counted from
   * `now`: the app may have been put aside days ago.
   */
  wantedNotifications(
    this: GlobalStore,
    now: Date = new Date(),
    places: number = mostRings,
  ): PlannedNotification[] {
    const { responseArray, taken } = this;
    const records = onlyHealthRecords(responseArray);
    const leftOut = new Set(this.standingReminders(this.leftOut).map(reminderKey));
    const sectionsOn = (day: string, onlyRecords: boolean) => {
      const ringing = findRingingReminders(day, { reminders: onlyRecords ? records : responseArray, taken });
      return daySections(ringing.filter((one) => !leftOut.has(reminderKey(one))));
    };
    return planNotifications(sectionsOn, now, places, {
      isAllowed: this.canRemind,
      isPersistent: this.isPersistNotification,
      ...this.notificationWords,
    });
  }

  /** Tells the home screen's widgets, the watch and the app's badge what is open today. */
  async calculateTodaysTotalReminders(this: GlobalStore): Promise<void> {
    if (deviceInfo.platform !== 'ios') return;
    // The log that led here is shown first.
    await new Promise((resolve) => setTimeout(resolve));
    const [sections] = this.fullWeekData;
    const today = sections.flatMap(({ data }) => data);
    const { open, ...records } = widgetRecords(sections, {
      now: new Date(),
      isDark: Boolean(this.isDark),
      inPlans: showingPlan(today, this.responseArray),
      pastOf: (kind, name, planId) => findPastEntries(itemLogs(planId), kind, name),
    });
    const writes = Object.entries(records).map(([key, record]) => widgets.write(key, record));
    const shown = Promise.all(writes).then(() => widgets.refresh());
    await Promise.allSettled([notifications.setBadge(open), shown, watch.send(records.watchkey)]);
  }

  calculateTotalSymptoms(this: GlobalStore) {
    const symptoms = CacheManager.getFromCache(apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT);
    this.totalSymptoms = symptoms.filter((symptom) => Number(symptom.archive ?? 0) !== 1).length;
  }

  updateRemindersData(reminders: RemindersPayload | never[]) {
    this.remindersData = reminders;
    this.remindersCount = countReminders(Array.isArray(reminders) ? {} : reminders);
  }

  setRefreshReminders(isDue: boolean) {
    this.refreshReminders = isDue;
  }

  setSectionListIndexScroll(section: Row | number | null) {
    this.sectionListIndexScroll = section;
  }

  notifItemUpdate(notification: PressedNotification) {
    this.notifItem = notification;
  }

  /** Takes a reminder that was dealt with out of the pressed notification. */
  notifItemSplicer(position: number) {
    const { data } = this.notifItem.data;
    const reminders: unknown[] = typeof data === 'string' ? JSON.parse(data) : data;
    const left = JSON.stringify(reminders.filter((_, index) => index !== position));
    this.notifItem = { ...this.notifItem, data: { ...this.notifItem.data, data: left } };
  }
}

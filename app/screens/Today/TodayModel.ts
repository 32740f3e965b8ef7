import { computedStruct, makeAutoObservable, observable, reaction } from 'mobx';
import { withNotificationPermission } from '@/components/schedule/NotificationsOffHint';
import { storeOrRestore } from '@/components/sheets/storeOrRestore';
import { hideToast, showToast } from '@/components/sheets/Toast';
import { apiEndpoints } from '@/config/apiEndpoints';
import { isInRange } from '@/domain/basics/dateRange';
import { addDays, dayOf, dayText, parseTime, timeText, weekOf } from '@/domain/basics/dates';
import { canLogInBatch, kindOfReminder } from '@/domain/reminders/answerKinds';
import { reminderKey, showsProgress, withoutTimesAddedLate } from '@/domain/reminders/reminderState';
import { daySections, itemTypesOf } from '@/domain/reminders/daySections';
import { findBatchReminders } from '@/domain/reminders/findBatchReminders';
import { findDoubleCatchUps, findMissedDoses, type MissedDose } from '@/domain/reminders/missedDoses';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { maxDaysAway } from '@/domain/reminders/takenIndex';
import { isWholePlan, findPlanParts } from '@/domain/reminders/wholePlans';
import { doneText, loggedText, reminderName } from '@/domain/reminders/reminderTexts';
import type { LogRef } from '@/domain/changes/logChanges';
import type { DayReminder, DaySection, PlanOccurrence } from '@/domain/records/dayReminders';
import { filterByType, progressOf, findRemindersShowingPlan } from '@/domain/today/dayList';
import {
  getAnsweredValue,
  hasSeparateEntry,
  findEntryToOpen,
  findUnsavedEntryToOpen,
} from '@/domain/today/loggedValue';
import { planName } from '@/domain/plans/planList';
import { findRefillItems } from '@/domain/plans/refills';
import { refillText } from '@/domain/planItems/itemFacts';
import { canSnooze, findPreviousOpenDose, isTooEarly, snoozeDelay } from '@/domain/today/timing';
import { getAnswerMethod } from '@/domain/today/getAnswerMethod';
import { trackerOfItemType } from '@/domain/catalogues/trackers';
import { capitalize, createDateFormatter, shortDateText, weekdayOf } from '@/i18n/dates';
import { joinWithCommas } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { dueTimeText } from '@/i18n/relativeTimes';
import { appHooks } from '@/services/data';
import { logBook } from '@/services/logBook';
import { takeReminder, untakeReminder } from '@/services/quickLog';
import GlobalStore from '@/store/GlobalStore';
import { LogDays } from '@/store/LogDays';
import { openLog, openStep } from '@/store/openLog';
import { openTracker } from '@/store/openTracker';
import { ownRecords } from '@/store/ReportScope';
import { observeLogs, record, records } from '@/store/records';
import { unitsOf } from '@/store/units';
import { EarlyTickPrompt } from './EarlyTickPrompt';
import { findOtherPlanValue, ValueEntry } from './ValueEntry';
import type { AvailableScreens } from './AvailableScreens';
import { findRecordPage } from '@/domain/waysIn/recordRoute';

/** A second press of the same circle within this time is ignored. */
const doublePressMs = 500;
const clockIntervalMs = 30_000;
/** After a longer sleep of the phone, Today shows the current day again. */
const returnToTodayAfterMs = 3_600_000;
const frameMs = 16;
/** From this long before a dose on, a tick is meant for it, and not for an earlier hour. */
const almostDueMs = 3_600_000;

const shortDay = createDateFormatter({ weekday: 'short', day: 'numeric', month: 'short' });

type LogOptions = Parameters<typeof takeReminder>[2];

/** The view model of the Today tab: the selected day, its reminders, and the actions on them. */
export class TodayModel {
  now = new Date();
  /** When the user has last opened Today or returned to it. */
  openedAt = this.now;
  /** Ticks without a log entry: optimistic ones, and those of whole plans that have no other reminders at their time. */
  readonly localTicks = observable.map<string, true>();
  readonly valueEntry = new ValueEntry(
    (reminder, value, now) => void this.tickReminder(reminder, value, { now }),
  );
  readonly earlyTick = new EarlyTickPrompt((reminder, isLate) => void this.answerReminder(reminder, isLate));
  reminderToSnooze: DayReminder | null = null;
  isCalendarOpen = false;
  /** The log entries of the selected week, for the dots in its `WeekStrip`. */
  readonly weekLogs = new LogDays(ownRecords, () => {
    const week = weekOf(this.selectedDay);
    return { from: week[0], to: addDays(week[6], 1) };
  });
  /** The log entries around the dose that seems to be missed: it may have been taken up to `maxDaysAway` days early. */
  private readonly missedDoseLogs = new LogDays(ownRecords, () => {
    const { today, unloggedDose } = this;
    return { from: unloggedDose ? addDays(dayOf(unloggedDose.dose.time), -maxDaysAway) : today, to: today };
  });
  private lastPress = { key: '', at: 0 };
  /** The reminder that was ticked last, and those that this has logged: several for a whole plan. */
  private lastTick = { key: '', logged: [] as readonly string[] };

  constructor(
    private readonly screens: AvailableScreens,
    private readonly onAnswered: (reminder: DayReminder) => void,
  ) {
    makeAutoObservable<
      this,
      'screens' | 'onAnswered' | 'missedDoseLogs' | 'lastPress' | 'lastTick' | 'refillTexts'
    >(
      this,
      {
        screens: false,
        onAnswered: false,
        weekLogs: false,
        missedDoseLogs: false,
        lastPress: false,
        lastTick: false,
        reminderTypes: computedStruct,
        keysShowingPlan: computedStruct,
        refillTexts: computedStruct,
      },
      { autoBind: true, deep: false },
    );
  }

  /** Keeps the clock and the log entries up to date. Returns the function that stops it. */
  startUpdates(): () => void {
    this.reloadIfNewDay();
    const timer = setInterval(() => this.updateClock(false), clockIntervalMs);
    const cleanups = [
      reaction(
        () => GlobalStore.appState,
        (state) => state === 'foreground' && this.updateClock(),
      ),
      this.weekLogs.follow(() => this.isPast),
      this.missedDoseLogs.follow(() => this.unloggedDose !== undefined),
    ];
    return () => {
      clearInterval(timer);
      cleanups.forEach((stop) => stop());
    };
  }

  /**
   * Updates `now`, and the reminders after midnight. If the last update was over an hour ago, selects
   * today: the next tick is meant for it. `isOpening` is false while the user stays on Today.
   */
  updateClock(isOpening = true) {
    const before = this.now;
    this.now = new Date();
    if (isOpening) this.openedAt = this.now;
    this.reloadIfNewDay();
    this.valueEntry.closeIfStale();
    if (this.now.getTime() - before.getTime() > returnToTodayAfterMs && !this.isToday) this.goToToday();
  }

  /** Reloads the reminders after midnight, as the app may have been open since yesterday. */
  private reloadIfNewDay() {
    if (dayText(this.now) !== GlobalStore.today) void GlobalStore.reloadReminders();
  }

  /** The store's date, not `now`: the selected day changes with the store's at midnight. */
  private get today(): string {
    return GlobalStore.today;
  }

  get selectedDay(): string {
    return dayText(GlobalStore.calendarDate);
  }

  get isToday(): boolean {
    return this.selectedDay === this.today;
  }

  get isPast(): boolean {
    return this.selectedDay < this.today;
  }

  private get isFuture(): boolean {
    return this.selectedDay > this.today;
  }

  /** "Today", "Yesterday", "Tomorrow" or the weekday. */
  get title(): string {
    return this.relativeDayName ?? capitalize(weekdayOf(this.selectedDay));
  }

  /** "Today", "Yesterday" or "Tomorrow"; undefined for other days. */
  private get relativeDayName(): string | undefined {
    const { today } = this;
    if (this.isToday) return translations.today;
    if (this.selectedDay === addDays(today, -1)) return translations.today_yesterday;
    return this.selectedDay === addDays(today, 1) ? translations.tomorrow : undefined;
  }

  /**
   * The reminders that are due on the selected day; none until its log entries are loaded. Leaves out
   * those that need a screen which the app doesn't have.
   */
  get reminders(): DayReminder[] {
    const { REMINDERS } = GlobalStore;
    // Without the day's log entries, all its reminders would look unanswered.
    if (!this.hasLogs) return [];
    const almostDue = timeText(new Date(this.now.getTime() + almostDueMs));
    return withoutTimesAddedLate(REMINDERS, almostDue).filter(
      (reminder) => this.screens.isSupported(reminder) || this.isDone(reminder),
    );
  }

  /** "Fri, May 22 · 3 of 7 done"; without the weekday when that is the title. */
  get subtitle(): string {
    const date = this.relativeDayName
      ? capitalize(shortDay(this.selectedDay))
      : shortDateText(this.selectedDay);
    return showsProgress(this.reminders)
      ? `${date} · ${fill(translations.today_progress, progressOf(this.reminders))}`
      : date;
  }

  /** The types of the day's reminders: item type numbers as strings. */
  get reminderTypes(): string[] {
    return itemTypesOf(this.reminders);
  }

  /**
   * The types that the list is filtered by. Ignores types that the selected day doesn't have: `KindFilter` has no chip
   * to switch these off.
   */
  get selectedTypes(): string[] {
    return GlobalStore.filtersRemindersArray.filter((type) => this.reminderTypes.includes(type));
  }

  /** The day's reminders by time, without those that the filter hides. */
  get sections(): DaySection[] {
    return daySections(filterByType(this.reminders, this.selectedTypes));
  }

  /**
   * The keys of the reminders whose rows name their plan: it is for another person, or another plan has the
   * same reminder.
   */
  get keysShowingPlan(): ReadonlySet<string> {
    return findRemindersShowingPlan(this.reminders, GlobalStore.responseArray);
  }

  /** Returns the name of the reminder's plan if its row shows it; otherwise an empty text. */
  private getShownPlanName(reminder: DayReminder): string {
    return this.keysShowingPlan.has(reminderKey(reminder)) ? planName({ name: reminder.stack_name }) : '';
  }

  /**
   * A dose of an earlier day that can still be taken and has no log entry on this phone. Only while
   * today is selected, and only for medications that aren't taken daily.
   */
  private get unloggedDose(): MissedDose | undefined {
    if (!this.isToday) return undefined;
    const isSkipped = (reminder: DayReminder) => GlobalStore.isSkipped(reminder);
    return findMissedDoses(timeText(this.now), GlobalStore.reminderBook, isSkipped)[0];
  }

  /**
   * The dose for `MissedDoseHint`: one that was missed, once all log entries that may answer it are loaded; otherwise one
   * that two people have caught up on.
   */
  get missedDose(): MissedDose | undefined {
    const { unloggedDose, isToday } = this;
    if (unloggedDose && !this.missedDoseLogs.incompleteRange) return unloggedDose;
    if (!isToday) return undefined;
    const takenTwice = findDoubleCatchUps(timeText(this.now), GlobalStore.reminderBook);
    return takenTwice.find(({ dose }) => !GlobalStore.isSkipped(dose));
  }

  /**
   * The logged value of an answered reminder, or the amount that was taken of a medication. Undefined
   * for open reminders and whole plans.
   */
  getLoggedValue(reminder: DayReminder): string | undefined {
    const isAnswered = reminder.reminder_type !== 'stack_reminder' && reminder.last_taken;
    return isAnswered ? getAnsweredValue(logBook, reminder, unitsOf()) : undefined;
  }

  /**
   * "Last time: 71.5 kg, 4:34 PM (Heart)": the day's value from another plan of the same person, so that
   * the user doesn't have to measure twice. Undefined if the reminder is answered or of a future day.
   */
  getOtherPlanValue(reminder: DayReminder): string | undefined {
    const needsValue = reminder.reminder_type === 'plan_reminder' && !this.isDone(reminder) && !this.isFuture;
    return needsValue ? findOtherPlanValue(reminder)?.words : undefined;
  }

  /** "3 left", by medication id, for medications that need a refill. */
  private get refillTexts(): ReadonlyMap<string, string> {
    return new Map(findRefillItems(records).map((item) => [String(item.id), refillText(item)!]));
  }

  /** "3 left". Not shown on past days: the stock is that of today. */
  getRefillText(reminder: DayReminder): string | undefined {
    const hasStock = reminder.reminder_type === 'supp_reminder' && !this.isPast;
    return hasStock ? this.refillTexts.get(String(reminder.id)) : undefined;
  }

  /** True if the phone has the selected day's log entries. */
  get hasLogs(): boolean {
    observeLogs();
    const { missing } = this.weekLogs;
    return (
      logBook.hasLoaded(this.selectedDay) && !(this.isPast && missing && isInRange(this.selectedDay, missing))
    );
  }

  /** True while the day's log entries are being loaded, or while the phone is online and has no reminders yet. */
  get isLoading(): boolean {
    const hasReminders = record(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT) !== undefined;
    const isLoadingLogs = !this.hasLogs && this.weekLogs.isLoading;
    return isLoadingLogs || (GlobalStore.isConnected && !hasReminders);
  }

  setCalendarOpen(isOpen: boolean) {
    hideToast();
    this.isCalendarOpen = isOpen;
  }

  selectDay(day: string) {
    this.isCalendarOpen = false;
    GlobalStore.changeWeekDates(parseTime(day), false);
    GlobalStore.selectDate(parseTime(`${day} 12:00:00`));
  }

  goToToday() {
    this.isCalendarOpen = false;
    GlobalStore.changeWeekDates(new Date(), true);
  }

  /** Adds a type to the filter, or removes it. An empty type clears the filter. */
  toggleTypeFilter(type: string) {
    const selected = this.selectedTypes;
    const next = selected.includes(type)
      ? selected.filter((chosenType) => chosenType !== type)
      : [...selected, type];
    // The chip "All" has an empty type.
    GlobalStore.filtersRemindersArray = type === '' ? [] : next;
  }

  /** True if the reminder is answered, or was just ticked and its log entry is still being written. */
  isDone(reminder: DayReminder): boolean {
    return Boolean(reminder.last_taken) || this.localTicks.has(reminderKey(reminder));
  }

  /**
   * True if the reminder has a circle to press. Health records and cycle reminders have none. On future
   * days, up to a week ahead, only those that `canLogInBatch` allows have one, such as doses and
   * activities: nobody knows today how strong tomorrow's headache will be.
   */
  canAnswer(reminder: DayReminder): boolean {
    if (this.isDone(reminder)) return true;
    if (!this.isFuture) return getAnswerMethod(reminder) !== undefined;
    return this.selectedDay <= addDays(this.today, maxDaysAway) && canLogInBatch(reminder);
  }

  /**
   * True if the row has a button to snooze: if the user has opened Today within a few minutes of the reminder's time, and
   * never for medications. The button moves the rows below it, so it doesn't appear or disappear by itself.
   */
  canSnooze(reminder: DayReminder): boolean {
    return (
      reminder.reminder_type !== 'supp_reminder' &&
      !this.isDone(reminder) &&
      canSnooze(reminder, this.openedAt)
    );
  }

  /**
   * Ticks the reminder, asks for its value or opens its screen. Asks first if it is too early, or if the
   * reminder is done and would be unticked.
   */
  async handleCirclePress(reminder: DayReminder): Promise<void> {
    const key = reminderKey(reminder);
    const at = Date.now();
    if (this.lastPress.key === key && at - this.lastPress.at < doublePressMs) return;
    this.lastPress = { key, at };
    hideToast();
    if (this.isDone(reminder)) return this.confirmUntick(reminder);
    const now = new Date();
    if (!isTooEarly(reminder, now)) return this.answerReminder(reminder);
    const { reminderBook } = GlobalStore;
    const remindersOn = (day: string) => occurrencesOn(day, reminderBook);
    this.earlyTick.open(
      reminder,
      findPreviousOpenDose(reminder, remindersOn, now),
      this.getShownPlanName(reminder),
    );
  }

  /**
   * Opens the reminder's unsaved entry in the check-in, if it has one: a new entry would log it twice. Returns whether it
   * did.
   */
  private openUnsavedEntry(reminder: DayReminder): boolean {
    if (reminder.reminder_type !== 'plan_reminder') return false;
    const { checkIn, responseArray } = GlobalStore;
    const entryIndex = findUnsavedEntryToOpen(checkIn.state, reminder, responseArray);
    if (entryIndex < 0) return false;
    // Continue a check-in of an earlier day for that day, without asking: the user pressed a row of that day.
    if (checkIn.checkDay()) checkIn.confirmDay();
    openStep(this.screens.navigation, trackerOfItemType(reminder.type)!.kind, entryIndex);
    return true;
  }

  /**
   * Answers the reminder without asking whether it is too early: ticks it, asks for its value or opens
   * its screen. `isLate`: a dose of an earlier day is taken only now.
   */
  private async answerReminder(reminder: DayReminder, isLate = false): Promise<void> {
    if (this.openUnsavedEntry(reminder)) return;
    const method = getAnswerMethod(reminder);
    if (method === 'value') this.valueEntry.open(reminder as PlanOccurrence, this.getShownPlanName(reminder));
    else if (method === 'screen') this.openReminder(reminder as PlanOccurrence, false);
    else await this.tickReminder(reminder, undefined, { isLate });
  }

  /** Logs the reminder as done, with its value if it has one. A toast offers to undo it. */
  async tickReminder(reminder: DayReminder, value?: unknown, options: LogOptions = {}): Promise<void> {
    const newlyTicked = this.findLoggedReminders(reminder).filter((logged) => !this.isDone(logged));
    const newLogs = await this.writeLog(reminder, value, options);
    if (!newLogs) return;
    if (newlyTicked.length > 0)
      this.lastTick = { key: reminderKey(reminder), logged: newlyTicked.map(reminderKey) };
    this.onAnswered(reminder);
    const action = newlyTicked.length > 0 ? this.createUndoAction(newlyTicked, newLogs) : undefined;
    showToast(doneText(reminder), { action });
  }

  /**
   * Returns the reminders that are logged for this one: the parts of a whole plan, or the reminder
   * itself.
   */
  private findLoggedReminders(reminder: DayReminder): DayReminder[] {
    return reminder.reminder_type === 'stack_reminder'
      ? findPlanParts(reminder, GlobalStore.REMINDERS)
      : [reminder];
  }

  /**
   * Returns the section's open reminders that only need a tick. Leaves out whole plans, which are done
   * with their parts.
   */
  private findOpenReminders({ data }: DaySection): DayReminder[] {
    return data.filter(
      (reminder) => !this.isDone(reminder) && canLogInBatch(reminder) && !isWholePlan(reminder),
    );
  }

  /**
   * Returns the reminders that "Mark all" ticks. There are none before the section's time. A single
   * reminder doesn't need "Mark all", as it has its circle.
   */
  findBatch(section: DaySection): DayReminder[] {
    if (parseTime(section.title) > this.now) return [];
    const batch = findBatchReminders(this.findOpenReminders(section), GlobalStore.needsOwnTick);
    return batch.length > 1 ? batch : [];
  }

  /** Logs the reminders of a section that "Mark all" ticks. `title` is the section's time. */
  async tickAll(title: string): Promise<void> {
    // Read the section again: a second press must not log the same doses twice.
    const section = this.sections.find((currentSection) => currentSection.title === title);
    const reminders = section ? this.findBatch(section) : [];
    if (!section || reminders.length === 0) return;
    const stillOpen = this.findOpenReminders(section).filter(
      (reminder) => !reminders.includes(reminder) && !GlobalStore.isSkipped(reminder),
    );
    hideToast();
    const newLogs = await Promise.all(reminders.map((reminder) => this.writeLog(reminder)));
    if (newLogs.includes(undefined)) return;
    this.onAnswered(reminders[reminders.length - 1]);
    showToast(loggedText(reminders.length, stillOpen), {
      action: this.createUndoAction(
        reminders,
        newLogs.flatMap((logs) => logs ?? []),
      ),
    });
  }

  /** Ticks the reminder at once and then logs it. Returns the new logs, or unticks it if logging fails. */
  private async writeLog(
    reminder: DayReminder,
    value?: unknown,
    options: LogOptions = {},
  ): Promise<LogRef[] | undefined> {
    const key = reminderKey(reminder);
    this.localTicks.set(key, true);
    // Let the tick paint first: on a slow phone, logging blocks for longer than a frame.
    await new Promise((resolve) => setTimeout(resolve, frameMs));
    enableFactorTracker(reminder);
    const logged = takeReminder(reminder, value, options);
    if (this.findLoggedReminders(reminder).length > 0) this.localTicks.delete(key);
    try {
      return await logged;
    } catch {
      this.localTicks.delete(key);
      showToast(translations.problem_checkin, { kind: 'error' });
      return undefined;
    }
  }

  /** Returns the toast's button, which unticks the reminders. It deletes only entries in `newLogs`. */
  private createUndoAction(reminders: readonly DayReminder[], newLogs: readonly LogRef[]) {
    const undo = () => reminders.forEach((reminder) => void this.untick(reminder, newLogs));
    return { text: translations.today_undo, onPress: undo };
  }

  /** Asks whether to untick the reminder, and does so. */
  private async confirmUntick(reminder: DayReminder): Promise<void> {
    // Unticking deletes the entry. Ask differently if it holds more than the tick: a value, or a walk from the watch.
    const hasOwnEntry = reminder.reminder_type === 'plan_reminder' && hasSeparateEntry(logBook, reminder);
    const losesData = hasOwnEntry || getAnswerMethod(reminder) !== 'tick';
    const nameAndValue = [reminderName(reminder), this.getLoggedValue(reminder)].filter(Boolean).join(' ');
    const { last_taken: time } = reminder;
    // The time tells which of several doses is unticked. The parts of a whole plan may have several times.
    const name =
      time && reminder.reminder_type !== 'stack_reminder'
        ? joinWithCommas([nameAndValue, this.getShownPlanName(reminder), dueTimeText(parseTime(time))])
        : nameAndValue;
    const isConfirmed = losesData
      ? await appHooks.ask(fill(translations.deletemsg, { name }), {
          yes: translations.delete,
          isDanger: true,
        })
      : await appHooks.ask(fill(translations.uncheck_message, { name }), { yes: translations.uncheck });
    if (isConfirmed)
      await Promise.all(this.findRemindersToUntick(reminder).map((ticked) => this.untick(ticked)));
  }

  /**
   * Returns the reminders to untick together with this one. A whole plan that was ticked by mistake leaves
   * those alone that had been answered before.
   */
  private findRemindersToUntick(reminder: DayReminder): DayReminder[] {
    const reminders = this.findLoggedReminders(reminder);
    const { key, logged } = this.lastTick;
    return key === reminderKey(reminder)
      ? reminders.filter((ticked) => logged.includes(reminderKey(ticked)))
      : reminders;
  }

  /** Deletes the reminder's log entries; with `onlyLogs`, only these, and no dose that somebody else has logged. */
  private async untick(reminder: DayReminder, onlyLogs?: readonly LogRef[]): Promise<void> {
    this.lastPress.key = '';
    await storeOrRestore(untakeReminder(reminder, onlyLogs));
  }

  /**
   * Opens the tracker's screen, or the appointment's page. An answered reminder opens its entry to edit
   * it. `pending` only becomes a parameter of the route, which no screen reads.
   */
  openReminder(reminder: PlanOccurrence, pending: boolean) {
    const { navigation } = this.screens;
    // "Undo" in the toast would delete the entry that is being edited.
    hideToast();
    const page = findRecordPage(reminder);
    if (page) return void navigation.navigate(page.name, page.params);
    const { stack_id, reminder_id, reminder_id_index, time } = reminder;
    const { kind } = trackerOfItemType(reminder.type)!;
    // Edit the existing entry, for example to add a distance: a new one would count the activity twice.
    const existing = findEntryToOpen(logBook, reminder);
    if (existing && openLog(navigation, 'Reminders', existing.logId, kind, existing.place)) return;
    if (this.openUnsavedEntry(reminder)) return;
    const symptomId = reminder.users_med_symptoms_id ?? undefined;
    // A symptom's second entry of the day says how strong it is now. The reminder keeps its first answer.
    const isSymptomUpdate = symptomId !== undefined && this.isDone(reminder);
    openTracker(navigation, kind, {
      planId: stack_id,
      itemId: symptomId,
      // An entry made from a future day's page is for now, and doesn't answer that day's reminder.
      time: this.isFuture ? undefined : time,
      reminder: this.isFuture || isSymptomUpdate ? undefined : { reminder_id, reminder_id_index },
      pending,
    });
  }

  setReminderToSnooze(reminder: DayReminder | null) {
    hideToast();
    this.reminderToSnooze = reminder;
  }

  /** Lets the reminder ring again that many minutes after its time, or from now if these have passed. */
  async snooze(minutes: number): Promise<void> {
    const reminder = this.reminderToSnooze;
    this.reminderToSnooze = null;
    if (!reminder) return;
    await withNotificationPermission(async () => {
      await GlobalStore.snoozeReminders([reminder], snoozeDelay(reminder, minutes, new Date()));
      showToast(fill(translations.snoozed, { name: reminderName(reminder) }));
    });
  }
}

/** Switches factors on when one is logged: otherwise the user wouldn't see the new entry. */
function enableFactorTracker(reminder: DayReminder): void {
  const isFactor = reminder.reminder_type === 'plan_reminder' && kindOfReminder(reminder) === 'factor';
  if (isFactor && !GlobalStore.showFactor) void GlobalStore.updateEnableModule('factor', true);
}

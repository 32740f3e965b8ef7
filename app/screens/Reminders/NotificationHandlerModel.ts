import { makeAutoObservable } from 'mobx';
import { hasScreen } from '@/components/pages/hasScreen';
import type { Navigation } from '@/components/pages/navigation';
import { withNotificationPermission } from '@/components/schedule/NotificationsOffHint';
import { showToast } from '@/components/sheets/Toast';
import { dayOf, dayText, parseTime } from '@/domain/basics/dates';
import { canLogInBatch } from '@/domain/reminders/answerKinds';
import { readNotifiedReminders, isOpen, reminderKey } from '@/domain/reminders/reminderState';
import { valueKindOf, parseEnteredValue, type EnteredValue } from '@/domain/reminders/enteredValue';
import { findBatchReminders } from '@/domain/reminders/findBatchReminders';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { isWholePlan, findPlanParts, sortWholePlansLast } from '@/domain/reminders/wholePlans';
import { doneText, loggedText, reminderName } from '@/domain/reminders/reminderTexts';
import { isDose } from '@/domain/reminders/doseAnswers';
import { takenNowText } from '@/domain/reminders/takenTexts';
import type { DayReminder, MedicationOccurrence, PlanOccurrence } from '@/domain/records/dayReminders';
import { findRemindersShowingPlan } from '@/domain/today/dayList';
import { getAnswerMethod } from '@/domain/today/getAnswerMethod';
import { findRecordPage } from '@/domain/waysIn/recordRoute';
import { trackerOfItemType } from '@/domain/catalogues/trackers';
import { titleAndText } from '@/i18n/punctuation';
import translations, { fill, type TextKey } from '@/i18n/translations';
import { dueTimeText } from '@/i18n/relativeTimes';
import { reportError } from '@/services/analytics';
import { takeFromNotification } from '@/services/quickLog';
import GlobalStore from '@/store/GlobalStore';
import { openTracker } from '@/store/openTracker';

const isSymptom = (reminder: DayReminder): boolean =>
  reminder.reminder_type === 'plan_reminder' && reminder.isSymptom;

/** True if ticking the reminder opens a screen: that of a health record, or of a tracker. */
export const opensScreen = (reminder: DayReminder): reminder is PlanOccurrence =>
  (getAnswerMethod(reminder) ?? 'screen') === 'screen';

/** How long a ticked row stays visible, in milliseconds. */
const tickDuration = 450;

/**
 * Shows a toast. For a reminder of another day than today, it begins with the reminder's time:
 * "Yesterday, 7:30 AM: Ramipril logged."
 */
function showReminderToast(text: string, { time }: DayReminder) {
  const due = parseTime(time);
  showToast(dayOf(time) === dayText() ? text : titleAndText(dueTimeText(due), text));
}

const fillName = (text: string, reminder: DayReminder) => fill(text, { name: reminderName(reminder) });

/**
 * The reminders of a pressed notification. Each is removed once the user has ticked, skipped or snoozed
 * it.
 */
export class AnnouncedReminders {
  enteredValues: Record<string, EnteredValue> = {};
  /** The error message beside a row's value, by the reminder's key. */
  problems: Record<string, TextKey> = {};
  /** The symptom for which the user has entered nothing: the app asks whether they really didn't feel it. */
  unfeltSymptom: DayReminder | null = null;
  reminderToSnooze: DayReminder | null = null;
  isMenuOpen = false;
  /** The keys of ticked reminders whose rows are about to disappear. */
  leavingKeys: ReadonlySet<string> = new Set();

  constructor(private readonly navigation: Pick<Navigation, 'navigate' | 'goBack'>) {
    makeAutoObservable<this, 'navigation'>(this, { navigation: false }, { autoBind: true, deep: false });
  }

  /** The notification's reminders in their current state, without deleted ones. */
  private get announced(): DayReminder[] {
    return GlobalStore.existingReminders(readNotifiedReminders(GlobalStore.notifItem.data));
  }

  /**
   * The doses that were already taken elsewhere, such as on another phone. Those that are taken on this
   * page are removed instead.
   */
  get takenDoses(): MedicationOccurrence[] {
    return this.announced.filter(isDose).filter((dose) => !isOpen(dose) && !this.isLeaving(dose));
  }

  /**
   * The keys of reminders whose rows show their plan's name, as on Today: another plan may have the same
   * medication a quarter of an hour later.
   */
  get keysShowingPlan(): ReadonlySet<string> {
    const { reminderBook } = GlobalStore;
    const days = [...new Set(this.announced.map(({ time }) => dayOf(time)))];
    const due = days.flatMap((day) => occurrencesOn(day, reminderBook));
    return findRemindersShowingPlan(due, reminderBook.reminders);
  }

  /** The reminders that are still open. If one is answered elsewhere, it disappears by itself. */
  get rows(): DayReminder[] {
    return this.announced.filter(
      (reminder) => (isOpen(reminder) || this.isLeaving(reminder)) && this.canOpenScreenOf(reminder),
    );
  }

  /** False if the reminder needs a screen that the app doesn't have. */
  private canOpenScreenOf(reminder: DayReminder): boolean {
    const tracker = opensScreen(reminder) && trackerOfItemType(reminder.type);
    return !tracker || hasScreen(tracker.route);
  }

  isLeaving(reminder: DayReminder): boolean {
    return this.leavingKeys.has(reminderKey(reminder));
  }

  /** The index of the next reminder time in today's list; -1 if nothing more is due today. */
  get nextTimeIndex(): number {
    return GlobalStore.fullWeekData[0].findIndex(({ title }) => parseTime(title) > new Date());
  }

  /** Keeps what the user has typed for the reminder until it is logged. */
  setValue(reminder: DayReminder, entered: EnteredValue) {
    const key = reminderKey(reminder);
    this.enteredValues = { ...this.enteredValues, [key]: { ...this.enteredValues[key], ...entered } };
    this.setProblem(reminder, undefined);
  }

  /** Shows an error beside the reminder's value; undefined removes it. */
  setProblem(reminder: DayReminder, problem: TextKey | undefined) {
    const { [reminderKey(reminder)]: _, ...others } = this.problems;
    this.problems = problem ? { ...others, [reminderKey(reminder)]: problem } : others;
  }

  /**
   * Logs the reminder with its entered value, or opens its screen. Shows an error if a value is missing.
   * For a symptom, asks instead whether it wasn't felt.
   */
  async take(reminder: DayReminder): Promise<void> {
    if (opensScreen(reminder)) return this.openScreen(reminder);
    const entered = this.enteredValues[reminderKey(reminder)] ?? {};
    if (isSymptom(reminder) && !Number(entered.value)) return this.setUnfeltSymptom(reminder);
    const parsed = parseEnteredValue(valueKindOf(reminder), entered);
    if ('problem' in parsed) return this.setProblem(reminder, parsed.problem);
    await this.logAndDismiss(reminder, parsed.value);
  }

  /** Opens the page of a health record, or the screen of a tracker. */
  private openScreen(reminder: PlanOccurrence) {
    const page = findRecordPage(reminder);
    if (page) return void this.navigation.navigate(page.name, page.params);
    const { type, stack_id: planId, reminder_id, reminder_id_index, time } = reminder;
    const reminderInfo = { reminder_id, reminder_id_index, time };
    openTracker(this.navigation, trackerOfItemType(type)!.kind, {
      planId,
      reminder: reminderInfo,
      pending: true,
    });
  }

  setUnfeltSymptom(reminder: DayReminder | null) {
    this.unfeltSymptom = reminder;
  }

  /** Logs the symptom with 0, as not felt. */
  async saveUnfelt(reminder: DayReminder): Promise<void> {
    this.unfeltSymptom = null;
    await this.logAndDismiss(reminder, 0);
  }

  /**
   * The rows that "Mark all" logs: those that can be logged together, and those whose value is entered
   * in the row. An only row is always logged, unless it needs its own screen.
   */
  private get rowsToTake(): DayReminder[] {
    const { rows } = this;
    const batch = findBatchReminders(rows, GlobalStore.needsOwnTick);
    const isForMarkAll = (reminder: DayReminder) =>
      rows.length === 1 || valueKindOf(reminder) || batch.includes(reminder);
    return sortWholePlansLast(rows.filter((reminder) => !opensScreen(reminder) && isForMarkAll(reminder)));
  }

  get canTakeAll(): boolean {
    return this.rowsToTake.length > 0;
  }

  /** Logs all reminders that "Mark all" is for. If a value is missing, its row asks for it instead. */
  async takeAll(): Promise<void> {
    this.isMenuOpen = false;
    const rows = this.rows.filter((reminder) => !this.isLeaving(reminder));
    if (rows.length === 0) return;
    const taken = await this.logRows(this.rowsToTake.filter((row) => rows.includes(row)));
    // One measurement may have answered another plan's reminder, too.
    const openRows = this.rows.filter((row) => !this.isLeaving(row));
    if (openRows.length === 0) {
      showReminderToast(loggedText(rows.length), rows[0]);
      this.navigation.goBack();
    }
    // Names the reminders that "Mark all" has left out. A row without its value says so itself.
    const notTaken = openRows.filter((row) => canLogInBatch(row) && !isWholePlan(row));
    if (taken.length > 0 && openRows.length > 0)
      showReminderToast(loggedText(taken.length, notTaken), rows[0]);
    await this.dismissAfterTick(taken);
  }

  /** Logs these rows with their entered values, and returns those that were logged. The others show their error. */
  private async logRows(rows: DayReminder[]): Promise<DayReminder[]> {
    const taken: DayReminder[] = [];
    for (const reminder of rows) {
      const parsed = parseEnteredValue(
        valueKindOf(reminder),
        this.enteredValues[reminderKey(reminder)] ?? {},
      );
      if ('problem' in parsed) this.setProblem(reminder, parsed.problem);
      else if (await this.log(reminder, parsed.value)) taken.push(reminder);
    }
    return taken;
  }

  /** The rows with an entered value that isn't logged yet. */
  private get unsavedRows(): DayReminder[] {
    const hasValue = (reminder: DayReminder) =>
      Object.values(this.enteredValues[reminderKey(reminder)] ?? {}).some(Boolean);
    return this.rows.filter((reminder) => hasValue(reminder) && !this.isLeaving(reminder));
  }

  get canSave(): boolean {
    return this.unsavedRows.length > 0;
  }

  /** Logs the entered values. Returns false if the user has to correct one, or if logging fails. */
  async save(): Promise<boolean> {
    void this.dismissAfterTick(await this.logRows(this.unsavedRows));
    return !this.canSave;
  }

  /** Logs the reminder, shows a toast, and removes the row. If logging fails, the row stays. */
  private async logAndDismiss(reminder: DayReminder, value: unknown): Promise<void> {
    if (!(await this.log(reminder, value))) return;
    if (isDose(reminder)) showToast(takenNowText(reminder));
    else showReminderToast(doneText(reminder), reminder);
    await this.dismissAfterTick([reminder]);
  }

  /** Logs the reminder. Its tick fills at once, and empties again if logging fails. */
  private async log(reminder: DayReminder, value: unknown): Promise<boolean> {
    // A second tap must not log a second dose.
    if (this.isLeaving(reminder)) return false;
    this.setLeaving([reminder], true);
    try {
      await takeFromNotification(reminder, value);
      return true;
    } catch {
      this.setLeaving([reminder], false);
      showToast(translations.problem_checkin, { kind: 'error' });
      return false;
    }
  }

  /**
   * Removes the rows of logged reminders, after their ticks were visible for a moment. Doesn't close the
   * page. Call this only after their logs are stored.
   */
  private async dismissAfterTick(taken: DayReminder[]): Promise<void> {
    await new Promise((resolve) => setTimeout(resolve, tickDuration));
    taken.forEach((reminder) => this.dismiss(reminder));
    this.setLeaving(taken, false);
  }

  /** Fills the ticks of these rows, which then slide away; false restores the rows. */
  private setLeaving(reminders: DayReminder[], isLeaving: boolean) {
    const keys = reminders.map(reminderKey);
    const others = [...this.leavingKeys].filter((key) => !keys.includes(key));
    this.leavingKeys = new Set(isLeaving ? [...others, ...keys] : others);
  }

  /** Removes a reminder from the notification. Finds it by its key, as its position may have changed. */
  private dismiss(reminder: DayReminder) {
    const isSameReminder = (other: DayReminder) => reminderKey(other) === reminderKey(reminder);
    const index = readNotifiedReminders(GlobalStore.notifItem.data).findIndex((notified) =>
      GlobalStore.existingReminders([notified]).some(isSameReminder),
    );
    if (index >= 0) GlobalStore.notifItemSplicer(index);
  }

  /**
   * Removes the reminder from the notification, and stops further ones. Does the same with the reminder
   * of its whole plan: ticking that would log this one, too.
   */
  private silenceAndDismiss(reminder: DayReminder, isSkipped = false) {
    const wholePlans = this.rows.filter(
      (wholePlan) => isWholePlan(wholePlan) && findPlanParts(wholePlan, [reminder]).length > 0,
    );
    void GlobalStore.stopRinging([reminder, ...wholePlans], isSkipped).catch(reportError);
    [reminder, ...wholePlans].forEach((silenced) => this.dismiss(silenced));
  }

  /** Skips the reminder: it doesn't ring again, and nothing is logged. */
  skip(reminder: DayReminder) {
    this.silenceAndDismiss(reminder, true);
    showReminderToast(fillName(translations.skipped, reminder), reminder);
    this.closeIfEmpty();
  }

  setReminderToSnooze(reminder: DayReminder | null) {
    this.reminderToSnooze = reminder;
  }

  /** Lets the reminder that the user has chosen ring again after that time, and removes its row. */
  async snooze(delayMs: number): Promise<void> {
    const reminder = this.reminderToSnooze;
    this.reminderToSnooze = null;
    if (!reminder) return;
    await withNotificationPermission(async () => {
      await GlobalStore.snoozeReminders([reminder], delayMs);
      this.silenceAndDismiss(reminder);
      showReminderToast(fillName(translations.snoozed, reminder), reminder);
      this.closeIfEmpty();
    });
  }

  /** Snoozes all open reminders for ten minutes, and closes the page. */
  async snoozeAll(): Promise<void> {
    this.isMenuOpen = false;
    await withNotificationPermission(async () => {
      await GlobalStore.snoozeReminders(this.rows, 10 * 60_000);
      this.dismissAllAndClose();
    });
  }

  /** Skips all open reminders: they don't ring again, and nothing is logged. Closes the page. */
  skipAll() {
    this.isMenuOpen = false;
    void GlobalStore.stopRinging(this.rows, true).catch(reportError);
    this.dismissAllAndClose();
  }

  private dismissAllAndClose() {
    this.rows.forEach((reminder) => this.dismiss(reminder));
    this.navigation.goBack();
  }

  setMenuOpen(isOpen: boolean) {
    this.isMenuOpen = isOpen;
  }

  /** Closes the page if no open reminder is left. */
  closeIfEmpty() {
    if (this.rows.every((reminder) => this.isLeaving(reminder))) this.navigation.goBack();
  }

  /**
   * Opens today's next reminders. Opens the check-in if nothing more is due today, or if nothing was due
   * yet.
   */
  openNext() {
    if (this.nextTimeIndex > 0) GlobalStore.setSectionListIndexScroll(this.nextTimeIndex);
    this.navigation.navigate(this.nextTimeIndex > 0 ? 'Reminders' : 'Check-In');
  }
}

import { makeAutoObservable } from 'mobx';
import { hasScreen } from '@/components/pages/hasScreen';
import type { Navigation } from '@/components/pages/navigation';
import { withNotificationPermission } from '@/components/schedule/NotificationsOffHint';
import { showToast } from '@/components/sheets/Toast';
import { dayOf, dayText, parseTime, timeText } from '@/domain/basics/dates';
import { canLogInBatch, needsOwnScreen } from '@/domain/reminders/answerKinds';
import { readNotifiedReminders, isOpen, reminderKey } from '@/domain/reminders/reminderState';
import { valueKindOf, parseEnteredValue, type EnteredValue } from '@/domain/reminders/enteredValue';
import { findBatchReminders } from '@/domain/reminders/findBatchReminders';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { isWholePlan, findPlanParts, sortWholePlansLast } from '@/domain/reminders/wholePlans';
import { doneText, loggedText, reminderName } from '@/domain/reminders/reminderTexts';
import { isDose } from '@/domain/reminders/doseAnswers';
import { takenAtText } from '@/domain/reminders/takenTexts';
import {
  isCycle,
  recordKindOf,
  type DayReminder,
  type MedicationOccurrence,
  type PlanOccurrence,
} from '@/domain/records/dayReminders';
import { findRemindersShowingPlan } from '@/domain/today/dayList';
import { findRecordPage } from '@/domain/waysIn/recordRoute';
import { trackerOfItemType } from '@/domain/catalogues/trackers';
import { uncapitalize } from '@/i18n/dates';
import { titleAndText } from '@/i18n/punctuation';
import translations, { fill, type TextKey } from '@/i18n/translations';
import { dueTimeText } from '@/i18n/relativeTimes';
import { reportError } from '@/services/analytics';
import { takeFromNotification } from '@/services/quickLog';
import GlobalStore from '@/store/GlobalStore';
import { openTracker } from '@/store/openTracker';

const isSymptom = (reminder: DayReminder): boolean =>
  reminder.reminder_type === 'plan_reminder' && reminder.isSymptom;

/** The tick of these opens a screen: a health record's, or that of a tracker. */
export const opensScreen = (reminder: DayReminder): reminder is PlanOccurrence =>
  recordKindOf(reminder) !== undefined || needsOwnScreen(reminder) || isCycle(reminder);

/** How long a row stays with its tick, in milliseconds. */
const tickTime = 450;

/** Of another day than today, it begins with that: "Yesterday, 7:30 AM: Ramipril logged." */
function say(text: string, { time }: DayReminder) {
  const due = parseTime(time);
  showToast(dayOf(time) === dayText() ? text : titleAndText(dueTimeText(due), text));
}

/** "Ramipril: taken at 7:55 AM (for Tue)": last evening's dose is taken only now. */
function sayTaken(reminder: MedicationOccurrence) {
  const { words } = takenAtText([{ time: timeText(), amount: '', due: reminder.time }]);
  showToast(titleAndText(reminderName(reminder), uncapitalize(words)));
}

const nameIn = (text: string, reminder: DayReminder) => fill(text, { name: reminderName(reminder) });

/** The reminders that a notification announced, until each one is dealt with. */
export class AnnouncedReminders {
  entered: Record<string, EnteredValue> = {};
  /** What stands beside a row's value. */
  problems: Record<string, TextKey> = {};
  /** The symptom that is asked about: was it really not felt? */
  unfelt: DayReminder | null = null;
  snoozing: DayReminder | null = null;
  isMenuOpen = false;
  /** Rows that show their tick before they are gone. */
  leaving: ReadonlySet<string> = new Set();

  constructor(private readonly navigation: Pick<Navigation, 'navigate' | 'goBack'>) {
    makeAutoObservable<this, 'navigation'>(this, { navigation: false }, { autoBind: true, deep: false });
  }

  private get standing(): DayReminder[] {
    return GlobalStore.standingReminders(readNotifiedReminders(GlobalStore.notifItem.data));
  }

  /** The doses that were taken meanwhile. What is taken here leaves the notification. */
  get given(): MedicationOccurrence[] {
    return this.standing.filter(isDose).filter((one) => !isOpen(one) && !this.isLeaving(one));
  }

  /** Those that say their plan, as on Today: another plan's of that name may come a quarter of an hour later. */
  get inPlans(): ReadonlySet<string> {
    const { reminderBook } = GlobalStore;
    const days = [...new Set(this.standing.map(({ time }) => dayOf(time)))];
    const due = days.flatMap((day) => occurrencesOn(day, reminderBook));
    return findRemindersShowingPlan(due, reminderBook.reminders);
  }

  /** Those that are still open. Answered anywhere, a reminder leaves by itself. */
  get rows(): DayReminder[] {
    return this.standing.filter(
      (reminder) => (isOpen(reminder) || this.isLeaving(reminder)) && this.hasScreenOf(reminder),
    );
  }

  /** Nobody is asked for what they can't enter yet. */
  private hasScreenOf(reminder: DayReminder): boolean {
    const tracker = opensScreen(reminder) && trackerOfItemType(reminder.type);
    return !tracker || hasScreen(tracker.route);
  }

  isLeaving(reminder: DayReminder): boolean {
    return this.leaving.has(reminderKey(reminder));
  }

  /** The place of today's next time among the day's times; -1 when nothing more comes today. */
  get nextTime(): number {
    return GlobalStore.fullWeekData[0].findIndex(({ title }) => parseTime(title) > new Date());
  }

  enter(reminder: DayReminder, entered: EnteredValue) {
    const key = reminderKey(reminder);
    this.entered = { ...this.entered, [key]: { ...this.entered[key], ...entered } };
    this.setProblem(reminder, undefined);
  }

  setProblem(reminder: DayReminder, problem: TextKey | undefined) {
    const { [reminderKey(reminder)]: _, ...others } = this.problems;
    this.problems = problem ? { ...others, [reminderKey(reminder)]: problem } : others;
  }

  async take(reminder: DayReminder): Promise<void> {
    if (opensScreen(reminder)) return this.open(reminder);
    const entered = this.entered[reminderKey(reminder)] ?? {};
    if (isSymptom(reminder) && !Number(entered.value)) return this.askAboutUnfelt(reminder);
    const reading = parseEnteredValue(valueKindOf(reminder), entered);
    if ('problem' in reading) return this.setProblem(reminder, reading.problem);
    await this.finish(reminder, reading.value);
  }

  private open(reminder: PlanOccurrence) {
    const page = findRecordPage(reminder);
    if (page) return void this.navigation.navigate(page.name, page.params);
    const { type, stack_id: planId, reminder_id, reminder_id_index, time } = reminder;
    const row = { reminder_id, reminder_id_index, time };
    openTracker(this.navigation, trackerOfItemType(type)!.kind, { planId, reminder: row, pending: true });
  }

  askAboutUnfelt(reminder: DayReminder | null) {
    this.unfelt = reminder;
  }

  async saveUnfelt(reminder: DayReminder): Promise<void> {
    this.unfelt = null;
    await this.finish(reminder, 0);
  }

  /** Those that a mark for all is about, or that ask for a value beside them. Whoever marks the only row means that. */
  private get markedRows(): DayReminder[] {
    const { rows } = this;
    const together = findBatchReminders(rows, GlobalStore.isForItself);
    const isMeant = (one: DayReminder) => rows.length === 1 || valueKindOf(one) || together.includes(one);
    return sortWholePlansLast(rows.filter((one) => !opensScreen(one) && isMeant(one)));
  }

  get canTakeAll(): boolean {
    return this.markedRows.length > 0;
  }

  /** Takes all that need nothing more. A value that is missing is asked for in its place. */
  async takeAll(): Promise<void> {
    this.isMenuOpen = false;
    const taken: DayReminder[] = [];
    const rows = this.rows.filter((one) => !this.isLeaving(one));
    if (rows.length === 0) return;
    for (const reminder of this.markedRows.filter((one) => rows.includes(one))) {
      const reading = parseEnteredValue(valueKindOf(reminder), this.entered[reminderKey(reminder)] ?? {});
      if ('problem' in reading) this.setProblem(reminder, reading.problem);
      else if (await this.log(reminder, reading.value)) taken.push(reminder);
    }
    // One measurement may have answered another plan's reminder, too.
    const left = this.rows.filter((one) => !this.isLeaving(one));
    if (left.length === 0) {
      say(loggedText(rows.length), rows[0]);
      this.navigation.goBack();
    }
    // The next mark is one for these.
    const forThemselves = left.filter((one) => canLogInBatch(one) && !isWholePlan(one));
    if (taken.length > 0 && forThemselves.length > 0) say(loggedText(taken.length, forThemselves), rows[0]);
    await this.letGo(taken);
  }

  private async finish(reminder: DayReminder, value: unknown): Promise<void> {
    if (!(await this.log(reminder, value))) return;
    if (isDose(reminder) && dayOf(reminder.time) !== dayText()) sayTaken(reminder);
    else say(doneText(reminder), reminder);
    await this.letGo([reminder]);
  }

  /** The tick fills at the touch; where nothing could be logged it goes again. */
  private async log(reminder: DayReminder, value: unknown): Promise<boolean> {
    // A second touch must not log a second dose.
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

  /** Rows leave after their logs are stored, never before. */
  private async letGo(taken: DayReminder[]): Promise<void> {
    await new Promise((resolve) => setTimeout(resolve, tickTime));
    taken.forEach((reminder) => this.dismiss(reminder));
    this.setLeaving(taken, false);
  }

  private setLeaving(reminders: DayReminder[], isLeaving: boolean) {
    const keys = reminders.map(reminderKey);
    const others = [...this.leaving].filter((key) => !keys.includes(key));
    this.leaving = new Set(isLeaving ? [...others, ...keys] : others);
  }

  /** Takes a reminder out of the notification, whatever its place and its number are by now. */
  private dismiss(reminder: DayReminder) {
    const isIt = (other: DayReminder) => reminderKey(other) === reminderKey(reminder);
    const place = readNotifiedReminders(GlobalStore.notifItem.data).findIndex((one) =>
      GlobalStore.standingReminders([one]).some(isIt),
    );
    if (place >= 0) GlobalStore.notifItemSplicer(place);
  }

  /** Without one of its parts, a whole plan is no longer to be marked: that part would be logged, too. */
  private leaveOut(reminder: DayReminder, isSkipped = false) {
    const wholes = this.rows.filter((one) => isWholePlan(one) && findPlanParts(one, [reminder]).length > 0);
    void GlobalStore.leaveOutOfRings([reminder, ...wholes], isSkipped).catch(reportError);
    [reminder, ...wholes].forEach((one) => this.dismiss(one));
  }

  skip(reminder: DayReminder) {
    this.leaveOut(reminder, true);
    say(nameIn(translations.skipped, reminder), reminder);
    this.leaveWhenEmpty();
  }

  askForSnooze(reminder: DayReminder | null) {
    this.snoozing = reminder;
  }

  async snooze(delay: number): Promise<void> {
    const reminder = this.snoozing;
    this.snoozing = null;
    if (!reminder) return;
    await withNotificationPermission(async () => {
      await GlobalStore.snoozeReminders([reminder], delay);
      this.leaveOut(reminder);
      say(nameIn(translations.snoozed, reminder), reminder);
      this.leaveWhenEmpty();
    });
  }

  async snoozeAll(): Promise<void> {
    this.isMenuOpen = false;
    await withNotificationPermission(async () => {
      await GlobalStore.snoozeReminders(this.rows, 10 * 60_000);
      this.dismissAll();
    });
  }

  skipAll() {
    this.isMenuOpen = false;
    void GlobalStore.leaveOutOfRings(this.rows, true).catch(reportError);
    this.dismissAll();
  }

  private dismissAll() {
    this.rows.forEach((reminder) => this.dismiss(reminder));
    this.navigation.goBack();
  }

  setMenuOpen(isOpen: boolean) {
    this.isMenuOpen = isOpen;
  }

  private leaveWhenEmpty() {
    if (this.rows.every((one) => this.isLeaving(one))) this.navigation.goBack();
  }

  /** After the last one: on to the day's next reminders or, when none come, to the check-in. */
  goOn() {
    if (this.nextTime > 0) GlobalStore.setSectionListIndexScroll(this.nextTime);
    this.navigation.navigate(this.nextTime > 0 ? 'Reminders' : 'Check-In');
  }
}

import { makeAutoObservable } from 'mobx';
import { showToast } from '@/components/sheets/Toast';
import { dayOf, dayText, isInNight, parseTime, timeText } from '@/domain/basics/dates';
import type { DayReminder } from '@/domain/records/dayReminders';
import { isDose } from '@/domain/reminders/doseAnswers';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { reminderName } from '@/domain/reminders/reminderTexts';
import { isWholePlan, findPlanParts } from '@/domain/reminders/wholePlans';
import { getEarlyQuestion, nameAndTime } from '@/domain/today/timing';
import { clockText } from '@/i18n/clock';
import { shortDateText } from '@/i18n/dates';
import { dayAndTimeText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';

/**
 * Asks what the user means if they tick a reminder hours before its time: this dose, early, or the previous one, which is
 * still open. A dose can also be skipped here.
 */
export class EarlyTickPrompt {
  /** Kept after closing, as is `previousDose`: the sheet still shows their names while it slides out. */
  reminder: DayReminder | null = null;
  /** The medication's dose before `reminder`, if it is still open. */
  previousDose: DayReminder | undefined = undefined;
  /** Empty unless the reminder's row names its plan. */
  private planName = '';
  text = '';
  isOpen = false;

  constructor(private readonly onLog: (reminder: DayReminder, isLate?: boolean) => void) {
    makeAutoObservable<this, 'onLog'>(this, { onLog: false }, { autoBind: true, deep: false });
  }

  /** Opens the question. `planName` is empty unless the reminder's row names its plan. */
  open(reminder: DayReminder, previousDose?: DayReminder, planName = '') {
    this.reminder = reminder;
    this.planName = planName;
    this.previousDose = previousDose;
    this.text = getEarlyQuestion(reminder, GlobalStore.reminderBook);
    this.isOpen = true;
  }

  /** True if "Skip" is offered. Users who want to skip tonight's dose tick it early to find that button. */
  get canSkip(): boolean {
    const { reminder } = this;
    return reminder !== null && isDose(reminder) && !GlobalStore.isSkipped(reminder);
  }

  /** Skips the dose: it doesn't ring, and nothing is logged. A toast offers to undo it. */
  skipDose() {
    const { reminder } = this;
    if (!reminder) return;
    const due = occurrencesOn(dayOf(reminder.time), GlobalStore.reminderBook);
    // Skip the reminder of the whole plan, too: ticking it would log this dose.
    const wholePlans = due.filter(
      (other) => isWholePlan(other) && findPlanParts(other, [reminder]).length > 0,
    );
    const skipped = [reminder, ...wholePlans];
    void GlobalStore.stopRinging(skipped, true).catch(reportError);
    const undo = () => void GlobalStore.ringAgain(skipped).catch(reportError);
    showToast(fill(translations.skipped, { name: reminderName(reminder) }), {
      action: { text: translations.today_undo, onPress: undo },
    });
  }

  close() {
    this.isOpen = false;
  }

  /** "Apixaban, 20:00", or "Amoxicillin, 20:00 · Mia" if the row names the plan. */
  get title(): string {
    return this.reminder ? [nameAndTime(this.reminder), this.planName].filter(Boolean).join(' · ') : '';
  }

  /** "Log the earlier dose: 24 Dec, 20:00" */
  get previousDoseLabel(): string {
    if (!this.previousDose) return '';
    const { time } = this.previousDose;
    const day = dayOf(time) !== dayText() && shortDateText(time);
    return fill(translations.log_dose_before, { time: dayAndTimeText(day, clockText(parseTime(time))) });
  }

  /** Goes on with the early tick: logs the reminder, or asks for its value first. */
  logReminder() {
    if (this.reminder) this.onLog(this.reminder);
  }

  /**
   * Logs the previous dose as taken now. After 6 AM, a dose of yesterday is logged as taken on time
   * instead: the user has probably forgotten to tick it.
   */
  logPreviousDose() {
    if (this.previousDose) this.onLog(this.previousDose, isInNight(timeText()));
  }
}

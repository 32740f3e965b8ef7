import { makeAutoObservable } from 'mobx';
import { showToast } from '@/components/sheets/Toast';
import { dayOf, dayText, isInNight, timeOf, timeText } from '@/domain/basics/dates';
import type { DayReminder } from '@/domain/records/dayReminders';
import { isDose } from '@/domain/reminders/doseAnswers';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { reminderName } from '@/domain/reminders/reminderTexts';
import { isWholePlan, findPlanParts } from '@/domain/reminders/wholePlans';
import { earlyText, nameAndTime } from '@/domain/today/timing';
import { clockText } from '@/i18n/clock';
import { shortDateText } from '@/i18n/dates';
import { dayAndTime } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';

/** Somebody touched a reminder long before its time: until they say what they mean. */
export class EarlyTouch {
  /** Both stay while the question goes down, so that its words don't vanish before it. */
  reminder: DayReminder | null = null;
  /** The dose before it, which may be meant. */
  before: DayReminder | undefined = undefined;
  /** The plan that its row names. */
  private plan = '';
  text = '';
  isOpen = false;

  constructor(private readonly onAnswer: (reminder: DayReminder, isLate?: boolean) => void) {
    makeAutoObservable<this, 'onAnswer'>(this, { onAnswer: false }, { autoBind: true, deep: false });
  }

  ask(reminder: DayReminder, before?: DayReminder, plan = '') {
    this.reminder = reminder;
    this.plan = plan;
    this.before = before;
    this.text = earlyText(reminder, GlobalStore.reminderBook);
    this.isOpen = true;
  }

  /** "Skip tonight", says the clinic at noon, and who looks for that touches tonight's dose. */
  get canSkip(): boolean {
    const { reminder } = this;
    return reminder !== null && isDose(reminder) && !GlobalStore.isSkipped(reminder);
  }

  skip() {
    const { reminder } = this;
    if (!reminder) return;
    const due = occurrencesOn(dayOf(reminder.time), GlobalStore.reminderBook);
    // Without one of its parts, a whole plan is no longer to be marked.
    const wholes = due.filter((one) => isWholePlan(one) && findPlanParts(one, [reminder]).length > 0);
    const skipped = [reminder, ...wholes];
    void GlobalStore.leaveOutOfRings(skipped, true).catch(reportError);
    const undo = () => void GlobalStore.ringAgain(skipped).catch(reportError);
    showToast(fill(translations.skipped, { name: reminderName(reminder) }), {
      action: { text: translations.today_undo, onPress: undo },
    });
  }

  close() {
    this.isOpen = false;
  }

  /** Which one it is: "Apixaban, 20:00", "Amoxicillin, 20:00 · Mia" */
  get name(): string {
    return this.reminder ? [nameAndTime(this.reminder), this.plan].filter(Boolean).join(' · ') : '';
  }

  /** "Log the earlier dose: 24 Dec, 20:00" */
  get nameOfBefore(): string {
    if (!this.before) return '';
    const { time } = this.before;
    const day = dayOf(time) !== dayText() && shortDateText(time);
    return fill(translations.log_dose_before, { time: dayAndTime(day, clockText(timeOf(time))) });
  }

  answer() {
    if (this.reminder) this.onAnswer(this.reminder);
  }

  /** Who is still up takes last evening's only now. Later in the day, it was forgotten to be ticked. */
  answerBefore() {
    if (this.before) this.onAnswer(this.before, isInNight(timeText()));
  }
}

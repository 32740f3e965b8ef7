import { dayIn, dayOf, dayText, timeText } from '@/domain/basics/dates';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { findTimesAround } from '@/domain/reminders/doseTimes';
import { clockText } from '@/i18n/clock';
import { joinSentences, titleAndText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { showToast } from '../sheets/Toast';

/**
 * Shows "Today is its last day. Next dose: 8:00 PM" when today has become a medication's last day, and a dose
 * is still to come. Users whose doctor has just stopped it don't expect that dose: "No dose" cancels it, and
 * "Undo" then restores the medication as it was before it ended.
 */
export function showLastDoseToast(before: ItemRow, after: ItemRow): void {
  const today = dayText();
  if (dayIn(after.end_date) !== today || dayIn(before.end_date) === today) return;
  const next = findTimesAround(after.id, today, GlobalStore.reminderBook).find(
    ({ isOpen, time }) => isOpen && dayOf(time) === today && time > timeText(),
  );
  if (!next) return;
  const { id, end_date = null, tracker_frequency } = before;
  const undo = () => planItems.edit('medication', { id, end_date, tracker_frequency });
  const cancelDoses = async () => {
    await planItems.end(id!);
    showToast(translations.medication_ended_now, {
      action: { text: translations.today_undo, onPress: () => void undo() },
    });
  };
  const nextDose = titleAndText(translations.immunity_next_dose, clockText(next.time.slice(11)));
  showToast(joinSentences(translations.medication_ended, nextDose), {
    kind: 'info',
    isWaiting: true,
    action: { text: translations.dose_none, onPress: () => void cancelDoses() },
  });
}

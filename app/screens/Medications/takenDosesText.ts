import { alsoTakenAtText, takenAtText, type TakenAmount } from '@/domain/reminders/takenTexts';
import { capitalize, uncapitalize } from '@/i18n/dates';

/** "Taken at 8:00 AM · 400 mg", or "Taken at 8:00 AM (2 units), 12:30 PM (5 units)" if the amounts differ. */
export function takenDosesText(doses: readonly TakenAmount[], day: string): string {
  const { words, amount } = takenAtText(doses, day);
  return [words, amount].filter(Boolean).join(' · ');
}

/**
 * The text of an unticked row with recent doses. Begins with the amount that a tick would log, if it differs from the taken
 * ones or if only other plans have logged doses: "4 ml · also taken at 8:03 AM (5 ml, Mia)".
 */
export function nextAndTakenDosesText(amount: string, doses: readonly TakenAmount[], day: string): string {
  const own = doses.filter(({ plan }) => !plan);
  const showsTakenOnly = amount === '' || own.every((dose) => dose.amount === amount);
  if (own.length > 0 && showsTakenOnly) return takenDosesText(doses, day);
  return capitalize([amount, uncapitalize(alsoTakenAtText(doses, day))].filter(Boolean).join(' · '));
}

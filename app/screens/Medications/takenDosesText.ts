import { alsoTakenAtText, takenAtText, type TakenAmount } from '@/domain/reminders/takenTexts';
import { capitalize, uncapitalize } from '@/i18n/dates';

/**
 * "Taken at 8:00 AM · 400 mg", or "Taken at 8:00 AM (2 units), 12:30 PM (5 units)" for several doses.
 * Doses of other days than `shownOn` have their day.
 */
function takenDosesText(doses: readonly TakenAmount[], shownOn: string): string {
  const { words, amount } = takenAtText(doses, shownOn);
  return [words, amount].filter(Boolean).join(' · ');
}

/**
 * The text of an unticked row with recent doses. Begins with the amount that a tick would log, if it differs from the taken
 * ones or if only other plans have logged doses: "4 ml · also taken at 8:03 AM (5 ml, Mia)".
 */
export function nextAndTakenDosesText(
  nextAmount: string,
  doses: readonly TakenAmount[],
  shownOn: string,
): string {
  const ofThisPlan = doses.filter(({ plan }) => !plan);
  const showsTakenOnly = nextAmount === '' || ofThisPlan.every((dose) => dose.amount === nextAmount);
  if (ofThisPlan.length > 0 && showsTakenOnly) return takenDosesText(doses, shownOn);
  return capitalize([nextAmount, uncapitalize(alsoTakenAtText(doses, shownOn))].filter(Boolean).join(' · '));
}

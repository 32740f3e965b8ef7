import { showToast } from '@/components/sheets/Toast';
import { dayOf } from '@/domain/basics/dates';
import { parseAmount, takenAmount } from '@/domain/basics/doses';
import type { CheckInDose } from '@/domain/checkIn/assignDoses';
import { amountTakenAtText } from '@/domain/reminders/takenTexts';

/**
 * Shows "250 mg taken at 12:36 PM" if the ticked dose had another amount before. The button "500 mg" calls
 * `restore`. Shows nothing if the dose had no amount before, or another unit, as "1 pill" that became 5 mg.
 */
export function showChangedAmountToast(before: CheckInDose, now: CheckInDose, restore: () => void): void {
  const [amountBefore, amount] = [before, now].map(({ dose }) => parseAmount(dose));
  if (!amountBefore || !amount || amountBefore === amount || before.unit !== now.unit) return;
  const time = String(now.date_time);
  showToast(amountTakenAtText([{ time, amount: takenAmount(now) }], dayOf(time)), {
    kind: 'info',
    isWaiting: true,
    action: { text: takenAmount(before), onPress: restore },
  });
}

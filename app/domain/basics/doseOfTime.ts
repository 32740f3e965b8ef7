// How much is taken at a reminder time: either the medication's dose, or an amount of its own, in the unit
// that the user entered. Amounts are never converted.
//
//             stored        taken      once the dose is 20 mg   `dose_q`, as a number of doses
//   the dose  10 mg
//   08:00     no `amount`   10 mg      20 mg                    1
//   14:00     5 mg          5 mg       5 mg                     0.5, then 0.25
//   20:00     1 tablet      1 tablet   1 tablet                 1: a tablet can't be compared with 10 mg
import { parseAmount, doseOf, dosesIn, doseUnit, doseUnitCode, roundFloat, isPiece } from './doses';
import type { DosedTime, DosedItem, DoseSize } from './doses';

/**
 * Returns how much is taken at a reminder time. Without an amount, multiplies the dose by `dose_q`:
 * ready-made plans have only that.
 */
export function doseOfTime({ amount, amount_unit, dose_q }: DosedTime, item: DosedItem): DoseSize {
  const [itemDose, ownAmount] = [doseOf(item), roundFloat(parseAmount(amount))];
  if (ownAmount > 0) return { dose: ownAmount, unit: doseUnit(amount_unit) ?? itemDose.unit };
  return { dose: roundFloat(itemDose.dose * (parseAmount(dose_q) || 1)), unit: itemDose.unit };
}

/**
 * Returns how many doses an amount takes from the stock. Two tablets are two doses, even if a dose is 40 mg.
 * An amount in another unit counts as one dose.
 */
export const dosesTaken = (amount: DoseSize, item: DosedItem): number =>
  dosesIn(amount, doseOf(item)) ?? (isPiece(amount.unit) ? amount.dose : 1);

/**
 * Stores an amount in the reminder times for which `hasAmount` is true, and removes it from the others, which
 * follow the item's dose. Updates `dose_q` in all.
 */
function mapAmounts<Item extends DosedItem>(
  item: Item,
  hasAmount: (timeDose: DoseSize, itemDose: DoseSize) => boolean,
): Item {
  const itemDose = doseOf(item);
  const updateAmount = <Time extends DosedTime>(time: Time): Time => {
    const timeDose = doseOfTime(time, item);
    const amount = hasAmount(timeDose, itemDose) ? timeDose.dose : undefined;
    // Without a dose, the unit is only a guess, so it isn't stored.
    const hasUnit = time.amount_unit || parseAmount(item.dose_q1) > 0;
    const amount_unit = amount && hasUnit ? doseUnitCode(timeDose.unit) : undefined;
    return { ...time, amount, amount_unit, dose_q: roundFloat(dosesIn(timeDose, itemDose) ?? 1) };
  };
  return item.tracker_frequency
    ? { ...item, tracker_frequency: item.tracker_frequency.map(updateAmount) }
    : item;
}

/** Stores an amount in every reminder time, so that a new dose of the medication doesn't change them. */
export const withAmounts = <Item extends DosedItem>(item: Item): Item => mapAmounts(item, () => true);

/**
 * Removes the amounts that equal the dose, before the item is stored or sent. These reminder times then
 * follow the dose, even if another phone changes it.
 */
export const withoutUsualAmounts = <Item extends DosedItem>(item: Item): Item =>
  mapAmounts(
    item,
    (timeDose, itemDose) => timeDose.dose !== itemDose.dose || timeDose.unit !== itemDose.unit,
  );

// How much a dose of a check-in is: as the person says, as plus and minus count it, and as the medication's page says by now.
import {
  doseAmount,
  doseOf,
  dosesIn,
  doseSign,
  exact,
  isPiece,
  lacksDose,
  lacksUnit,
  type DoseSize,
} from '../basics/doses';
import type { ItemRow } from '../planItems/itemForms';
import { doseMeantFor } from '../reminders/doseTimes';
import type { CheckIn } from './checkIn';
import { answering, doseInUnit, itemOfDose, timesFor, type CheckInDose, type KnownDoses } from './doseFor';
import { isFromNowOn } from './newDose';

/** What somebody types for a dose. */
interface Typed {
  amount: number;
  /** Said with it, as in "Last time 15 mg". */
  unit?: string;
  /** It is the medication's only one here, and in a saved log the only one of all. */
  isOnly: boolean;
}

/** The dose in whose place a typed amount may be from now on. */
function replacedBy(
  { opened }: CheckIn,
  dose: CheckInDose,
  item: ItemRow,
  { amount, isOnly }: Typed,
): DoseSize | undefined {
  if (!isOnly) return undefined;
  if (opened) return dose;
  return lacksDose(item) || lacksUnit(item, amount) ? doseOf(item) : undefined;
}

/** Whether so much needs its unit first: nobody has said that here, nor on the medication's page. */
const asksForUnit = ({ hasUnit, unit }: CheckInDose, item: ItemRow | undefined, amount: number): boolean =>
  !hasUnit && item !== undefined && unit === doseOf(item).unit && lacksUnit(item, amount);

/** What a dose says once somebody has typed how much it was; 0 for an amount that nobody knows. Without a unit, it waits for that. */
export function typedDose(
  checkIn: CheckIn,
  dose: CheckInDose,
  item: ItemRow | undefined,
  typed: Typed,
): Partial<CheckInDose> {
  const { amount, unit } = typed;
  const before = item && replacedBy(checkIn, dose, item, typed);
  const inPlaceOf = dose.inPlaceOf ?? (before && doseSign(before));
  // What the row says beside it stays, also when the medication gets its times before this is saved.
  const offered = item && inPlaceOf && { inPlaceOf, isFromNowOn: isFromNowOn(dose, item) };
  if (unit) return { ...doseInUnit(amount, unit), ...offered };
  if (asksForUnit(dose, item, amount)) return { dose: 0, size: 0, typed: amount, ...offered };
  return { dose: amount, size: amount, typed: undefined, ...offered };
}

/** How much one of them is that plus and minus count: as was typed, else one dose. What is no whole number of those is one itself. */
export function sizeOf(entry: CheckInDose, item: ItemRow | undefined): number {
  const dose = doseAmount(entry.dose);
  const usual = item && doseOf(item);
  const isCounted = usual?.unit === entry.unit && Number.isInteger(exact(dose / usual.dose));
  return entry.size || (isCounted ? usual.dose : dose);
}

/** One more is for what is still open, with as much as that asks for; else it is an extra one, of the size that was typed. */
export function repeatedDose(checkIn: CheckIn, entry: CheckInDose, known: KnownDoses): CheckInDose {
  const { size, inPlaceOf, isFromNowOn: _, typed, ...copy } = entry;
  const item = itemOfDose(entry, checkIn.planId, known);
  const time = String(entry.date_time);
  const next = item && doseMeantFor(time, timesFor(checkIn, item.id, time, known));
  const dose = answering(checkIn, copy, next, known);
  return size && !next ? { ...dose, dose: size, unit: entry.unit, size } : dose;
}

/**
 * A ticked dose when its medication has another one by now, `former` before. While nobody has said how much it was, it is as much as is
 * asked for by now. One usual dose follows, two tablets get their strength, and any other amount stays.
 */
export function followingDose(
  checkIn: CheckIn,
  entry: CheckInDose,
  { item, former }: { item: ItemRow; former: DoseSize },
  known: KnownDoses,
): CheckInDose {
  const now = doseOf(item);
  // What it is of was said there.
  if (entry.typed && !lacksUnit(item, entry.typed)) return { ...entry, ...doseInUnit(entry.typed, now.unit) };
  if (entry.size === undefined && item.tracker_frequency?.length) {
    const times = timesFor(checkIn, item.id, String(entry.date_time), known, entry);
    const due = times.find(({ isNamed }) => isNamed);
    return answering(checkIn, entry, due, known);
  }
  const doses = exact(doseAmount(entry.dose) / former.dose);
  const isStrength = isPiece(former.unit) && dosesIn(now, former) === undefined;
  if (entry.unit !== former.unit || !(doses === 1 || isStrength)) return entry;
  return { ...entry, dose: exact(doses * now.dose), unit: now.unit, size: entry.size && now.dose };
}

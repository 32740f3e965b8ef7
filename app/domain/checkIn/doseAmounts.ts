// How much a dose of a check-in is: as the person says, as plus and minus count it, and as the medication's page says by now.
import {
  doseAmount,
  dosesIn,
  doseSign,
  exact,
  isCountedOut,
  isInUnits,
  isPiece,
  lacksDose,
  type DoseSize,
} from '../basics/doses';
import { holdsFor, lacksUnit } from '../basics/whichUnit';
import { hasTimes } from '../planItems/itemFacts';
import type { ItemRow } from '../planItems/itemForms';
import { currentDoseOf } from '../planItems/ownAmounts';
import { findTimeOfDose } from '../reminders/doseTimes';
import type { CheckIn } from './checkIn';
import { answering, doseInUnit, itemOfDose, timesFor, type CheckInDose, type KnownDoses } from './doseFor';
import { isFromNowOn, saidSize } from './newDose';

/** What somebody types for a dose. */
interface Typed {
  amount: number;
  /** Said with it, as in "Last time 15 mg". */
  unit?: string;
  /** It is the medication's only one here, and in a saved log the only one of all. */
  isOnly: boolean;
}

/**
 * In whose place a typed amount may be from now on, and whether it is: by itself, of what has just joined the plan or never had a dose,
 * while nobody has said when that is taken. What the row says beside it stays, also when the medication gets its times before this is
 * saved.
 */
function offeredFor(
  { opened }: CheckIn,
  dose: CheckInDose,
  item: ItemRow,
  isOnly: boolean,
): Partial<CheckInDose> {
  const before = isOnly ? doseSign(opened ? dose : currentDoseOf(item)) : undefined;
  const inPlaceOf = dose.inPlaceOf ?? before;
  if (!inPlaceOf) return {};
  // The plan has got another dose since, as on the medication's page: what is typed now may be in place of that one.
  if (!opened && before && inPlaceOf !== before) return { inPlaceOf: before, isFromNowOn: false };
  const isNew = opened !== null || dose.inPlaceOf !== undefined || lacksDose(item);
  return { inPlaceOf, isFromNowOn: isNew ? isFromNowOn(dose, item) : (dose.isFromNowOn ?? false) };
}

/**
 * Whether so much needs its unit first: nobody has said that here, nor on the medication's page. An entry may be in another unit than
 * that page by now: six tablets, of what is asked for in milligrams since.
 */
function asksForUnit({ hasUnit, unit }: CheckInDose, item: ItemRow | undefined, amount: number): boolean {
  if (!item || !(amount > 0)) return false;
  return hasUnit || unit !== currentDoseOf(item).unit ? !holdsFor(unit, amount) : lacksUnit(item, amount);
}

/** What a dose says once somebody has typed how much it was; 0 for an amount that nobody knows. Without a unit, it waits for that. */
export function typedDose(
  checkIn: CheckIn,
  dose: CheckInDose,
  item: ItemRow | undefined,
  { amount, unit, isOnly }: Typed,
): Partial<CheckInDose> {
  const offered = item && offeredFor(checkIn, dose, item, isOnly);
  if (unit) return { ...doseInUnit(amount, unit), ...offered };
  if (asksForUnit(dose, item, amount)) return { dose: 0, size: 0, typed: amount, ...offered };
  return { dose: amount, size: amount, typed: undefined, ...offered };
}

/** How much one of them is that plus and minus count: as was typed, else one dose. What is no whole number of those is one itself. */
export function sizeOf(entry: CheckInDose, item: ItemRow | undefined): number {
  const dose = doseAmount(entry.dose);
  const usual = item && currentDoseOf(item);
  const isCounted = usual?.unit === entry.unit && Number.isInteger(exact(dose / usual.dose));
  return entry.size || (isCounted ? usual.dose : dose);
}

/** The same once plus or minus has counted: of what is counted one by one, only somebody who types says it. */
export const sizeCounted = (entry: CheckInDose, item: ItemRow | undefined): number =>
  isCountedOut({ dose: doseAmount(entry.dose), unit: entry.unit }) ? (entry.size ?? 0) : sizeOf(entry, item);

/**
 * One more is for what is still open, with as much as that asks for; else it is an extra one, of the size that was typed. How much
 * insulin that is, nobody knows until it is typed: what was typed for breakfast is no dose for lunch.
 */
export function repeatedDose(checkIn: CheckIn, entry: CheckInDose, known: KnownDoses): CheckInDose {
  const { size: _, joined, inPlaceOf, isFromNowOn, typed, ...copy } = entry;
  const size = saidSize(entry);
  const item = itemOfDose(entry, checkIn.planId, known);
  const time = String(entry.date_time);
  const next = item && findTimeOfDose(time, timesFor(checkIn, item.id, time, known));
  const dose = answering(checkIn, copy, next, known);
  if (next) return dose;
  const isInsulin = isInUnits({ dose: doseAmount(entry.dose), unit: entry.unit });
  if (size && !(isInsulin && item && hasTimes(item))) return { ...dose, dose: size, unit: entry.unit, size };
  return isInsulin ? { ...dose, dose: 0 } : dose;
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
  const now = currentDoseOf(item);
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

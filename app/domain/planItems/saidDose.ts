// What somebody says of a medication on its page goes by how it was then: a time is so many doses, and so is what is left in the box.
import translations, { fill } from '@/i18n/translations';
import {
  amountText,
  doseAmount,
  doseOf,
  doseSign,
  doseUnit,
  exact,
  isPiece,
  lacksUnit,
  mayBeCount,
  shownAmount,
  type Dosed,
} from '../basics/doses';
import { isSame } from '../basics/same';
import type { ReminderScheduleRow } from '../records/records';
import type { ItemRow } from './forms/types';
import { amountsAsked, amountsToCome } from './itemState';
import type { TypedTime } from './ownAmounts';

export interface SaidDose {
  /**
   * The item as it was when the changed times were chosen: they go by its dose, and by its first and last day. While it has none, as it
   * was when its dose was said in tablets or other pieces.
   */
  timesOf?: ItemRow;
  /** The times that the page showed then. */
  seenTimes?: readonly ReminderScheduleRow[];
  /** The item as it was when somebody said what is left in the box: they count it in its doses. */
  countedOf?: ItemRow;
  /** How much its reminders asked for before somebody changed its dose here. */
  askedBefore?: string;
  /** Its dose as it stood here when its unit was last known. */
  known?: Dosed;
  /** The unit of its dose was chosen before the number. */
  isUnitFirst?: boolean;
  /** "15 mg": how much is taken each time, where that was asked. */
  meant?: string;
}

/** Its dose or unit was typed. Chosen before the number, a unit is that of one. */
export function withDoseSaid(
  said: SaidDose,
  fields: ItemRow,
  { typed, timed }: { typed: ItemRow; timed?: ItemRow },
): SaidDose {
  if (!('dose_q1' in fields || 'dose_u1' in fields)) return said;
  const known = { dose_q1: typed.dose_q1 || 1, ...fields };
  const isUnitFirst = !('dose_q1' in fields) && !doseAmount(typed.dose_q1);
  const isInPieces = isPiece(doseUnit(fields.dose_u1) ?? '') && !typed.tracker_frequency?.length;
  const askedBefore = timed && amountsAsked(timed);
  return {
    ...said,
    ...('dose_u1' in fields && { known, isUnitFirst }),
    ...(isInPieces && { timesOf: { ...typed, ...fields } }),
    ...(askedBefore && { askedBefore }),
  };
}

/** Its times were said, maybe with an amount that was typed for one of them. */
export function withTimesSaid(said: SaidDose, before: ItemRow, now: ItemRow, typed?: TypedTime): SaidDose {
  const isOther = !isSame(doseOf(now), doseOf(before));
  const isTold = typed && (isOther || said.askedBefore !== undefined);
  return {
    ...said,
    meant: undefined,
    ...(isTold && { askedBefore: amountsAsked(before) }),
    ...((isOther || typed?.unit) && { known: now, isUnitFirst: false }),
  };
}

/** Somebody has answered how much of it is taken each time: that stands in the field from now on. */
export const withMeantSaid = (said: SaidDose, meant: ItemRow): SaidDose => ({
  ...said,
  known: meant,
  meant: doseSign(doseOf(meant)),
});

/** Whether somebody has said which unit the dose in the field has. `before` is the item by whose dose its times go. */
export function hasUnit(
  { known, isUnitFirst }: SaidDose,
  before: ItemRow | undefined,
  typed: ItemRow,
): boolean {
  const amount = doseAmount(typed.dose_q1);
  const isCounted = isPiece(doseUnit(typed.dose_u1) ?? '');
  if (isUnitFirst && (!isCounted || mayBeCount(amount))) return true;
  const last = known ?? before;
  return doseAmount(last?.dose_q1) > 0 && !lacksUnit(last!, amount, true);
}

const oneDose = (item: ItemRow): string => {
  const { dose, unit } = doseOf(item);
  return amountText(dose, unit, item.dose_form);
};

/** Whether as much is taken each time as was typed. */
export const isAsTyped = (item: ItemRow, typed: ItemRow): boolean =>
  (amountsAsked(item) || oneDose(item)) === oneDose(typed);

/** How much is taken each time; nothing where that differs. */
function eachTime(item: ItemRow): number | undefined {
  const [amount = doseOf(item).dose, ...others] = amountsToCome(item);
  return others.length > 0 ? undefined : amount;
}

/** What may be taken each time, and how the list says it. */
export interface MeantDose {
  dose: number;
  text: string;
}

/**
 * What can be meant by a weight that was typed over several tablets, or a part of one: so much each time, or in each tablet. The smaller
 * one stands first. `before` is the item by whose dose its times go. Nothing where the weight can only mean one thing.
 */
export function meantDoses(before: ItemRow | undefined, item: ItemRow, typed: ItemRow): readonly MeantDose[] {
  const { dose, unit } = doseOf(typed);
  const each = eachTime(item);
  const isOverPieces = before && isPiece(doseOf(before).unit) && !isPiece(unit);
  if (!isOverPieces || !doseAmount(typed.dose_q1) || !each || each === dose) return [];
  const strength = amountText(dose, unit, item.dose_form);
  const ofTablets = `${amountText(each, unit, item.dose_form)} (${shownAmount(each / dose)} × ${strength})`;
  return [
    { dose, text: strength },
    { dose: each, text: ofTablets },
  ].sort((one, other) => one.dose - other.dose);
}

/** For how many times the box lasts; nothing where as much isn't taken each time, or nobody has counted it. */
function timesLeft(item: ItemRow | undefined): number | undefined {
  const each = item && eachTime(item);
  return each && doseAmount(item.total_doses)
    ? (doseAmount(item.total_doses) * doseOf(item).dose) / each
    : undefined;
}

/**
 * The item once somebody has answered that: as much is taken each time as stands in the field. The box lasts for as many times as when
 * it was `counted`.
 */
export function withMeant(
  { meant }: SaidDose,
  item: ItemRow,
  typed: ItemRow,
  counted: ItemRow | undefined,
): ItemRow {
  const each = eachTime(item);
  const size = doseOf(typed);
  if (!each || meant !== doseSign(size)) return item;
  const { dose } = doseOf(item);
  const left = timesLeft(counted);
  return {
    ...item,
    dose_q1: exact((dose * size.dose) / each),
    ...(left && { total_doses: exact((left * each) / dose) }),
  };
}

/** What is said of a dose that was changed: how much its reminders will ask for. */
export function doseNote({ askedBefore }: SaidDose, item: ItemRow): string {
  const doses = amountsAsked(item);
  if (askedBefore === undefined || doses === '') return '';
  return fill(translations[doses === askedBefore ? 'dose_reminders_keep' : 'dose_reminders_ask'], { doses });
}

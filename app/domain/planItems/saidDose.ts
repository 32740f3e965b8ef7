// What somebody says of a medication on its page goes by how it was then: a time is so many doses, and so is what is left in the box.
import translations, { fill } from '@/i18n/translations';
import { amountText, doseAmount, doseOf, doseUnit, isPiece, lacksUnit, type Dosed } from '../basics/doses';
import { isSame } from '../basics/same';
import type { ReminderScheduleRow } from '../records/records';
import type { ItemRow } from './forms/types';
import { amountsAsked } from './itemState';
import type { TypedTime } from './ownAmounts';

export interface SaidDose {
  /** The item as it was when the changed times were chosen: they go by its dose, and by its first and last day. */
  timesOf?: ItemRow;
  /** The times that the page showed then. */
  seenTimes?: readonly ReminderScheduleRow[];
  /** The item as it was when somebody said what is left in the box: they count it in its doses. */
  countedOf?: ItemRow;
  /** How much its reminders asked for before somebody changed its dose here. */
  askedBefore?: string;
  /** Its dose when it was last known here in what that is counted, and whether the person has said that. */
  known?: Dosed;
}

/** Its dose or unit was typed. Chosen before the number, a unit is that of one. */
export function withDoseSaid(
  said: SaidDose,
  fields: ItemRow,
  { typed, timed }: { typed: ItemRow; timed?: ItemRow },
): SaidDose {
  if (!('dose_q1' in fields || 'dose_u1' in fields)) return said;
  const known = { dose_q1: typed.dose_q1 || 1, ...fields, said: doseUnit(fields.dose_u1) };
  return {
    ...said,
    ...('dose_u1' in fields && { known }),
    ...(timed && { askedBefore: amountsAsked(timed) }),
  };
}

/** Its times were said, maybe with an amount that was typed for one of them. */
export function withTimesSaid(said: SaidDose, before: ItemRow, now: ItemRow, typed?: TypedTime): SaidDose {
  const isOther = !isSame(doseOf(now), doseOf(before));
  const isTold = typed && (isOther || said.askedBefore !== undefined);
  const { unit = said.known?.said } = typed ?? {};
  // Whoever has said that two tablets are taken may still type their strength as the dose.
  const known = { ...now, said: typed?.unit && isPiece(typed.unit) ? undefined : unit };
  return {
    ...said,
    ...(isTold && { askedBefore: amountsAsked(before) }),
    ...((isOther || typed?.unit) && { known }),
  };
}

/** Whether somebody has said in what the dose is counted that stands in the field. */
export const hasUnit = (known: Dosed, typed: ItemRow): boolean =>
  doseAmount(known.dose_q1) > 0 && !lacksUnit(known, doseAmount(typed.dose_q1), true);

const oneDose = (item: ItemRow): string => {
  const { dose, unit } = doseOf(item);
  return amountText(dose, unit, item.dose_form);
};

/** Whether as much is taken each time as was typed. */
export const isAsTyped = (item: ItemRow, typed: ItemRow): boolean =>
  (amountsAsked(item) || oneDose(item)) === oneDose(typed);

/** What is said of a dose that was changed: how much its reminders will ask for, or what one dose is by now. */
export function doseNote({ askedBefore }: SaidDose, item: ItemRow, typed: ItemRow): string {
  if (askedBefore === undefined) return '';
  const doses = amountsAsked(item);
  if (doses === '') return isAsTyped(item, typed) ? '' : fill(translations.dose_is, { dose: oneDose(item) });
  return fill(translations[doses === askedBefore ? 'dose_reminders_keep' : 'dose_reminders_ask'], { doses });
}

import translations from '@/i18n/translations';
import type { CatalogueMedication } from '../records/catalogueRecords';
import { doseUnit, doseUnitCode, isMeasured, parseDose, unitOfForm, type ParsedDose } from '../basics/doses';
import { containsText } from '../basics/search';
import type { PlanMedication } from '../records/records';
import { colors, getColorIndex } from '../basics/sharedConstants';
import { findTypedDose } from './findStrength';
import { findUnit } from './doseWords';
import { readAmounts, type TypedAmount } from './readAmounts';

/**
 * Returns what is planned without a known dose: 0, which means one pill. Its unit is only the likeliest one of an
 * amount that is typed later. It is never IU, as 0 IU mean one unit of insulin.
 */
const createUnknownDose = (usual?: ParsedDose): ParsedDose => ({
  amount: 0,
  unit: usual && doseUnit(usual.unit) !== 'IU' ? usual.unit : doseUnitCode('mg')!,
});

/** Returns the dose that the catalogue has for a medication. It says in which unit users mean a typed number. */
export const usualDoseIn = ({ dose_q1, pill_dose }: CatalogueMedication): ParsedDose | undefined =>
  parseDose(dose_q1) ?? parseDose(pill_dose);

const liquidUnits = ['ml', 'drop(s)', 'tsp', 'tbsp'];

/**
 * The forms that a name may contain: injection, syrup, drops, inhaler, spray, patch and cream. "Cough syrup" is a
 * syrup although no catalogue has it.
 */
const namedForms = [3, 4, 7, 8, 11, 15, 16] as const;

const syrup = 4;

/**
 * True for the concentration of a syrup, such as 400 mg/5 ml. Pens and vials have 40 mg/0.4 ml and 2.5 mg/3 ml: their
 * doses may be in milligrams.
 */
const isSyrupConcentration = ({ per = '' }: TypedAmount): boolean =>
  per.startsWith('5') && findUnit(per.slice(1)) === 'ml';

/**
 * Returns the number of the medication's form, by its row or its name. 0 if it is unknown, so that no dose is
 * called a capsule.
 */
const findForm = ({ name, dose_form }: CatalogueMedication): number =>
  Number(dose_form) ||
  (namedForms.find((form) => containsText(name, translations[`pill_form_${form}`])) ??
    (readAmounts(name).some(isSyrupConcentration) ? syrup : 0));

/**
 * Creates the fields of a plan's medication from a row of the catalogue, or from a typed name. Takes counts from
 * the catalogue, such as "1 inhalation", but no strength: the user's tablets may have another one. If the user has
 * typed a number whose unit is unclear, `dose_u1` is missing, and the medication's page asks for it.
 */
export function createPlanMedication(row: CatalogueMedication): Partial<PlanMedication> {
  const { id, kind, dose_color, pill_color } = row;
  const name = row.name.trim();
  const usual = usualDoseIn(row);
  const names = `${name} ${row.tradenames ?? ''}`;
  const typed = findTypedDose(row.typedText, { names, usual, tablet: usual });
  const isCounted = usual && !isMeasured(doseUnit(usual.unit)!);
  const { amount, unit } = typed ?? (isCounted ? usual : createUnknownDose(usual));
  const color = colors[getColorIndex(dose_color, pill_color ?? '')];
  const form = findForm(row);
  // The catalogue has capsules, but the user has typed "7 ml".
  const isOtherForm = typed && liquidUnits.includes(doseUnit(unit)!) && unitOfForm(form) === 'pill(s)';
  return {
    ...(kind === 'drug' ? { med_id: id, med_name: name, ele_name: null } : { ele_name: name }),
    // The id of a typed name belongs to the search field: another substance may have it.
    ...(kind === 'supplement' && { el_id: id }),
    // "1 injection" is no amount.
    dose_q1: doseUnit(unit) === 'injection' && amount === 1 ? 0 : amount,
    ...(unit && { dose_u1: unit }),
    dose_form: isOtherForm ? 0 : form,
    dose_color: color.colorcode,
  };
}

import { amountText, unitText, type DosedItem } from '@/domain/basics/doses';
import { rankUnits } from '@/domain/basics/guessUnit';
import translations from '@/i18n/translations';
import { findUsualDose } from '@/store/catalogues';
import { DropdownPicker } from '../sheets/DropdownPicker';

interface UnitPickerProps {
  /** The stored name of the medication. */
  medication: string;
  /** The displayed name, if the page has several medications. */
  name?: string;
  /** The amount of the dose. */
  amount: number;
  unit: string;
  /** The medication as it was stored in the plan. */
  before?: DosedItem;
  /** The code of the dose form. */
  form?: number | string | null;
  /**
   * An amount was entered without a unit, and the amount alone doesn't tell it: 12.5 may be milligrams, but
   * hardly tablets.
   */
  isMissing: boolean;
  onChange: (unit: string) => void;
}

/** Lets the user choose the unit of a dose. */
export function UnitPicker(props: UnitPickerProps) {
  const { medication, name, amount, unit, before, form, isMissing, onChange } = props;
  const units = rankUnits(amount, form, unit, before, findUsualDose(medication));
  return (
    <DropdownPicker
      label={translations.dose_unit}
      subject={name}
      data={units.map((name) => unitText(name, 2, form))}
      // The list covers the amount field, so each unit is shown with the amount.
      listTexts={amount > 0 ? units.map((name) => amountText(amount, name, form)) : undefined}
      value={Math.max(0, units.indexOf(unit))}
      missing={isMissing ? translations.dose_which_unit : undefined}
      onValueChange={(place) => onChange(units[place])}
    />
  );
}

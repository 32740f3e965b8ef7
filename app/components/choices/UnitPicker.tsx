import { amountText, unitText, type Dosed } from '@/domain/basics/doses';
import { unitsFor } from '@/domain/basics/whichUnit';
import translations from '@/i18n/translations';
import { catalogueUnit } from '@/store/catalogues';
import { DropdownPicker } from '../sheets/DropdownPicker';

interface UnitPickerProps {
  /** The medication, as records call it. */
  medication: string;
  /** Its name, where several are on the page. */
  name?: string;
  /** How much it is that has this unit. */
  amount: number;
  unit: string;
  /** The medication as its plan has had it. */
  before?: Dosed;
  /** The dose form's code. */
  form?: number | string | null;
  /** An amount was typed, and nobody has said of what: 12.5 may be milligrams, and are hardly tablets. */
  isMissing: boolean;
  onChange: (unit: string) => void;
}

/** What a dose is counted or measured in. */
export function UnitPicker(props: UnitPickerProps) {
  const { medication, name, amount, unit, before, form, isMissing, onChange } = props;
  const units = unitsFor(amount, form, [unit, catalogueUnit(medication)], before);
  return (
    <DropdownPicker
      label={translations.dose_unit}
      subject={name}
      data={units.map((name) => unitText(name, 2, form))}
      // The list covers the number.
      listTexts={amount > 0 ? units.map((name) => amountText(amount, name, form)) : undefined}
      value={Math.max(0, units.indexOf(unit))}
      missing={isMissing ? translations.dose_which_unit : undefined}
      onValueChange={(place) => onChange(units[place])}
    />
  );
}

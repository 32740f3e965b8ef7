import { DropdownPicker } from '@/components/sheets/DropdownPicker';
import { doseUnitNames, unitText } from '@/domain/basics/doses';
import translations from '@/i18n/translations';

interface UnitPickerProps {
  unit: string;
  /** The dose form's code. */
  form?: number | string | null;
  /** An amount was typed, and nobody has said of what: 12.5 may be milligrams, and are hardly tablets. */
  isMissing: boolean;
  onChange: (unit: string) => void;
}

/** What a dose is counted or measured in. */
export const UnitPicker = ({ unit, form, isMissing, onChange }: UnitPickerProps) => (
  <DropdownPicker
    label={translations.dose_unit}
    data={doseUnitNames.map((name) => unitText(name, 2, form))}
    value={Math.max(0, doseUnitNames.indexOf(unit))}
    missing={isMissing ? translations.dose_which_unit : undefined}
    onValueChange={(place) => onChange(doseUnitNames[place])}
  />
);

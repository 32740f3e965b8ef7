/*
 * Shows a drink's calories in a number field limited to 0 through 3000 kcal, where a value that
 * doesn't parse to more than 0 appears as an empty field.
 */
import { NumberField } from '@/components/fields/NumberField';
import { parseAmount, plainAmount } from '@/domain/basics/doses';
import translations from '@/i18n/translations';
import { displayUnit } from '@/i18n/units';

interface CaloriesFieldProps {
  value: string | number | null | undefined;
  onChange: (value: string) => void;
}

/** The field for the calories of the whole drink. */
export const CaloriesField = ({ value, onChange }: CaloriesFieldProps) => (
  <NumberField
    label={translations.calories}
    unit={displayUnit('kcal')}
    value={parseAmount(value) > 0 ? plainAmount(value) : ''}
    onChange={onChange}
    limits={[0, 3000]}
  />
);

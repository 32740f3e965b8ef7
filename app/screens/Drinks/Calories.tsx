/*
 * Renders a calorie field in kcal with limits of 0 and 3000, which passes its changes straight to
 * the caller and stays empty for a missing or zero value.
 */
import { NumberField } from '@/components/fields/NumberField';
import { parseAmount, plainAmount } from '@/domain/basics/doses';
import translations from '@/i18n/translations';
import { displayUnit } from '@/i18n/units';

interface CaloriesProps {
  value: string | number | null | undefined;
  onChange: (value: string) => void;
}

/** What a drink as a whole holds. */
export const Calories = ({ value, onChange }: CaloriesProps) => (
  <NumberField
    label={translations.calories}
    unit={displayUnit('kcal')}
    value={parseAmount(value) > 0 ? plainAmount(value) : ''}
    onChange={onChange}
    limits={[0, 3000]}
  />
);

import { NumberField } from '@/components/fields/NumberField';
import { doseAmount, doseText } from '@/domain/basics/doses';
import translations from '@/i18n/translations';
import { ownUnit } from '@/i18n/units';

interface CaloriesProps {
  value: string | number | null | undefined;
  onChange: (value: string) => void;
}

/** What a drink as a whole holds. */
export const Calories = ({ value, onChange }: CaloriesProps) => (
  <NumberField
    label={translations.calories}
    unit={ownUnit('kcal')}
    value={doseAmount(value) > 0 ? doseText(value) : ''}
    onChange={onChange}
    limits={[0, 3000]}
  />
);

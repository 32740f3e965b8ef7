import { NumberField } from '@/components/fields/NumberField';
import { doseAmount, doseText } from '@/domain/basics/doses';
import translations from '@/i18n/translations';

interface CaloriesProps {
  value: string | number | null | undefined;
  onChange: (value: string) => void;
}

/** What a drink as a whole holds. */
export const Calories = ({ value, onChange }: CaloriesProps) => (
  <NumberField
    label={translations.calories}
    unit={translations.kcal}
    value={doseAmount(value) > 0 ? doseText(value) : ''}
    onChange={onChange}
    limits={[0, 3000]}
  />
);

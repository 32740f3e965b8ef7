import { View } from 'react-native';
import { NumberField } from '@/components/fields/NumberField';
import { useIsNarrow } from '@/components/look/Flanked';
import { themedStyles } from '@/components/look/theme';
import { parseAmount, plainAmount } from '@/domain/basics/doses';
import { unitText } from '@/domain/catalogues/measurementValues';
import type { NutrientField } from '@/domain/logKinds/nutrition';
import translations from '@/i18n/translations';

/** What every food says, and in what it is counted. */
export const foodValues = [
  ['calories', 'calories', 'kcal'],
  ['protein', 'protein', 'g'],
  ['fat', 'fat', 'g'],
  ['carbohydrate', 'carbohydrate', 'g'],
  ['fiber', 'fiber', 'g'],
] as const;

/** A third of 100 has more digits than anybody wants to read. */
const shown = (value: unknown): string => {
  const amount = parseAmount(value as string);
  return amount > 0 ? plainAmount(Math.round(amount * 100) / 100) : '';
};

interface FoodValuesProps {
  /** Of one serving. */
  values: Partial<Record<NutrientField, unknown>>;
  onChange: (values: Partial<Record<NutrientField, string>>) => void;
  /** Shows one of them alone. */
  only?: NutrientField;
}

/** What one serving of a food holds. */
export function FoodValues({ values, onChange, only }: FoodValuesProps) {
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  return (
    <View style={styles.fields}>
      {foodValues
        .filter(([field]) => !only || field === only)
        .map(([field, title, unit]) => (
          <View key={field} style={field === 'calories' || isNarrow ? styles.whole : styles.half}>
            <NumberField
              label={field === 'calories' ? translations.calories_serving : translations[title]}
              unit={unitText(unit)}
              value={shown(values[field])}
              onChange={(value) => onChange({ [field]: value || '0' })}
              limits={[0, Infinity]}
            />
          </View>
        ))}
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  fields: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.s, rowGap: space.s },
  whole: { width: '100%' },
  half: { flexBasis: '45%', flexGrow: 1 },
}));

import { View } from 'react-native';
import { NumberField } from '@/components/fields/NumberField';
import { useIsNarrow } from '@/components/look/Flanked';
import { themedStyles } from '@/components/look/theme';
import { parseAmount, plainAmount } from '@/domain/basics/doses';
import { unitText } from '@/domain/catalogues/measurementValues';
import type { NutrientField } from '@/domain/logKinds/nutrition';
import translations from '@/i18n/translations';

/** The fields that every food has: field, text key of the name, unit. */
export const mainNutrients = [
  ['calories', 'calories', 'kcal'],
  ['protein', 'protein', 'g'],
  ['fat', 'fat', 'g'],
  ['carbohydrate', 'carbohydrate', 'g'],
  ['fiber', 'fiber', 'g'],
] as const;

/** Rounds to two decimals. */
const formatValue = (value: unknown): string => {
  const amount = parseAmount(value as string);
  return amount > 0 ? plainAmount(Math.round(amount * 100) / 100) : '';
};

interface FoodValuesProps {
  /** The values of one serving. */
  values: Partial<Record<NutrientField, unknown>>;
  onChange: (values: Partial<Record<NutrientField, string>>) => void;
  /** The only field to show. If missing, all are shown. */
  only?: NutrientField;
}

/** The fields for the calories and macronutrients of one serving. */
export function FoodValueFields({ values, onChange, only }: FoodValuesProps) {
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  return (
    <View style={styles.fields}>
      {mainNutrients
        .filter(([field]) => !only || field === only)
        .map(([field, title, unit]) => (
          <View key={field} style={field === 'calories' || isNarrow ? styles.whole : styles.half}>
            <NumberField
              label={field === 'calories' ? translations.calories_serving : translations[title]}
              unit={unitText(unit)}
              value={formatValue(values[field])}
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

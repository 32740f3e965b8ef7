import { View } from 'react-native';
import { Card } from '@/components/look/Card';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import type { NutritionInfo } from '@/domain/records/records';
import { energyText } from '@/domain/logKinds/summaries';
import { macroCalories } from '@/domain/catalogues/macros';
import { appendPercent } from '@/i18n/numbers';
import translations, { fill } from '@/i18n/translations';

/**
 * Shows how the calories of foods that are being added to a plan split between carbohydrates, fat and
 * protein.
 */
export function MacroSplit({ foods }: { foods: readonly (Partial<NutritionInfo> | null | undefined)[] }) {
  const styles = useStyles();
  const { calories, shares } = macroCalories(
    foods.map((food) => ({ carbohydrate: food?.carb, fat: food?.fat, protein: food?.protein })),
  );
  if (shares.length === 0) return null;
  return (
    <Card padded>
      <AppText type="row">{fill(translations.calories_of_macros, { value: energyText(calories) })}</AppText>
      <View style={styles.bar}>
        {shares.map(({ macro, color, share }) => (
          <View key={macro} style={{ flex: share, backgroundColor: color }} />
        ))}
      </View>
      <View style={styles.words}>
        {shares.map(({ macro, color, share }) => (
          <View key={macro} style={styles.word}>
            <View style={[styles.dot, { backgroundColor: color }]} />
            <AppText type="note">{`${translations[macro]} ${appendPercent(Math.trunc(share * 100))}`}</AppText>
          </View>
        ))}
      </View>
    </Card>
  );
}

const useStyles = themedStyles(({ space }) => ({
  bar: {
    flexDirection: 'row',
    height: 8,
    borderRadius: 4,
    overflow: 'hidden',
    gap: 2,
    marginVertical: space.s,
  },
  words: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.l, rowGap: space.xs },
  word: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  dot: { width: 8, height: 8, borderRadius: 4 },
}));

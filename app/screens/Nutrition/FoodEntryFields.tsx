import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/components/pages/navigation';
import { TextButton } from '@/components/buttons/Button';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import { ChipRow } from '@/components/buttons/Chip';
import { LastValueChip } from '@/components/buttons/LastValueChip';
import { PlusMinus } from '@/components/buttons/PlusMinus';
import { NumberField } from '@/components/fields/NumberField';
import { themedStyles } from '@/components/look/theme';
import { itemTitle } from '@/domain/catalogues/displayName';
import { parseAmount, plainAmount, shownAmount } from '@/domain/basics/doses';
import { energyText } from '@/domain/logKinds/summaries';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import { nutrientsPerServing, servingsOf } from '@/domain/logKinds/nutrition';
import type { MicronutrientMap } from '@/domain/catalogues/nutrients';
import type { NumberLimits } from '@/i18n/numbers';
import { plural } from '@/i18n/plural';
import translations from '@/i18n/translations';
import { FoodValueFields } from './FoodValueFields';
import { mealOptions } from './meals';
import { editNutrients } from './nutrientsPage';
import type { NutritionStep } from './NutritionStep';

/** Refuses grams that are typed as servings. */
const servingLimits: NumberLimits = [0, 50];

/** "2 × 150 kcal", "2 servings" */
export function formatAmountEaten(food: LoggedRow): string {
  const calories = parseAmount(nutrientsPerServing(food as never).calories);
  const servings = parseAmount(food.quantity);
  if (calories === 0) return servings > 0 ? plural('serving_count', servings) : '';
  const energy = energyText(calories);
  return servings === 0 || servings === 1 ? energy : `${shownAmount(servings)} × ${energy}`;
}

interface FoodEntryProps {
  step: NutritionStep;
  line: ItemLine;
}

/** The fields of a ticked food: its meal, servings and nutrients. */
export const FoodEntryFields = observer(function FoodEntryFields({ step, line }: FoodEntryProps) {
  const styles = useStyles();
  const navigation = useNavigation<Navigation>();
  const entry = step.entries[line.place];
  const [showsAll, setShowsAll] = useState(false);
  const name = itemTitle('nutrition', line.name);
  const lastEntry = step.checkIn.isEdit ? undefined : step.findLastLogged(line);
  const differsFromLast =
    lastEntry !== undefined && formatAmountEaten(lastEntry) !== formatAmountEaten(entry);
  const openNutrients = () =>
    editNutrients(navigation, {
      name,
      nutrients: entry.micros as MicronutrientMap,
      onSave: (micros, totals) => {
        step.change(line.place, { micros });
        step.setValues(line, totals);
      },
    });
  return (
    <View style={styles.whole}>
      <ChipRow
        wrap
        tracker="nutrition"
        label={`${translations.meal}: ${name}`}
        options={mealOptions()}
        value={Number(entry.weight)}
        onPress={(weight) => step.setMeal(line, weight)}
      />
      <PlusMinus
        minusLabel={translations.serving_less}
        plusLabel={translations.serving_more}
        onMove={(direction) => step.addServings(line, direction)}
      >
        <View style={styles.field}>
          <NumberField
            hidesLabel
            label={`${translations.servings}: ${name}`}
            placeholder="1"
            unit={plural('serving_unit', servingsOf(entry))}
            value={parseAmount(entry.quantity) > 0 ? plainAmount(entry.quantity) : ''}
            onChange={(count) => step.setServings(line, count)}
            limits={servingLimits}
          />
        </View>
      </PlusMinus>
      <FoodValueFields
        values={nutrientsPerServing(entry)}
        onChange={(values) => step.setValues(line, values)}
        only={showsAll ? undefined : 'calories'}
      />
      <View style={styles.chips}>
        {differsFromLast && (
          <LastValueChip value={formatAmountEaten(lastEntry)} onPress={() => step.copyLastEntry(line)} />
        )}
        {showsAll ? (
          <TextButton text={translations.nutrients_more} onPress={openNutrients} />
        ) : (
          <TextButton text={translations.food_more_values} onPress={() => setShowsAll(true)} />
        )}
      </View>
    </View>
  );
});

const useStyles = themedStyles(({ space }) => ({
  whole: { gap: space.s },
  field: { flex: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s },
}));

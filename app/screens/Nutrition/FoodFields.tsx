import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { View } from 'react-native';
import type { Navigation } from '@/components/pages/navigation';
import { ChipRow } from '@/components/buttons/Chip';
import type { ItemDraft } from '@/components/planItem/ItemDraft';
import { EmojiRow, ItemFields } from '@/components/planItem/ItemFields';
import { UsualTimeRow } from '@/components/planItem/UsualTimeRow';
import { Row } from '@/components/lists/Row';
import { themedStyles } from '@/components/look/theme';
import { itemTitle } from '@/domain/catalogues/displayName';
import { parseAmount } from '@/domain/basics/doses';
import type { NutritionInfo } from '@/domain/records/records';
import type { NutrientField } from '@/domain/logKinds/nutrition';
import { plural } from '@/i18n/plural';
import translations from '@/i18n/translations';
import { FoodPictureRow } from './FoodPictureRow';
import { FoodValueFields } from './FoodValueFields';
import { mealOptions } from './meals';
import { editNutrients } from './nutrientsPage';

interface DraftProps {
  draft: ItemDraft;
}

const nutritionInfoOf = ({ item }: ItemDraft): Partial<NutritionInfo> => item.nutri_info || {};
const changeNutritionInfo = (draft: ItemDraft, changes: Partial<NutritionInfo>) =>
  draft.change({ nutri_info: { ...nutritionInfoOf(draft), ...changes } });

/** Items in plans call the carbohydrates `carb`. */
function changeNutrients(
  draft: ItemDraft,
  { carbohydrate, ...others }: Partial<Record<NutrientField, string>>,
) {
  const values = { ...others, ...(carbohydrate !== undefined && { carb: carbohydrate }) };
  changeNutritionInfo(
    draft,
    Object.fromEntries(Object.entries(values).map(([field, value]) => [field, parseAmount(value)])),
  );
}

/** The fields of a food in a plan. */
export const FoodFields = observer(({ draft }: DraftProps) => (
  <ItemFields
    draft={draft}
    countedAs="nutrition"
    picture={
      <>
        <EmojiRow draft={draft} />
        <FoodPictureRow draft={draft} />
      </>
    }
  >
    <MealField draft={draft} />
    <ValueFields draft={draft} />
    <NutrientsRow draft={draft} />
    <UsualTimeRow draft={draft} />
  </ItemFields>
));

const MealField = observer(({ draft }: DraftProps) => {
  const styles = useStyles();
  return (
    <View style={styles.part}>
      <ChipRow
        wrap
        tracker="nutrition"
        label={translations.meal}
        options={mealOptions()}
        value={Number(nutritionInfoOf(draft).weight) || null}
        onPress={(weight) => changeNutritionInfo(draft, { weight })}
      />
    </View>
  );
});

const ValueFields = observer(({ draft }: DraftProps) => {
  const styles = useStyles();
  const { calories, protein, fat, carb: carbohydrate, fiber } = nutritionInfoOf(draft);
  return (
    <View style={styles.part}>
      <FoodValueFields
        values={{ calories, protein, fat, carbohydrate, fiber }}
        onChange={(values) => changeNutrients(draft, values)}
      />
    </View>
  );
});

const NutrientsRow = observer(({ draft }: DraftProps) => {
  const navigation = useNavigation<Navigation>();
  const { micros } = nutritionInfoOf(draft);
  const count = Object.keys(micros || {}).length;
  const open = () =>
    editNutrients(navigation, {
      name: itemTitle('nutrition', draft.name),
      nutrients: micros as never,
      onSave: (map, values) => {
        changeNutritionInfo(draft, { micros: map });
        changeNutrients(draft, values);
      },
    });
  return (
    <Row
      icon="pulse"
      name={translations.nutrients_more}
      state={count > 0 ? plural('nutrient_count', count) : translations.nutrients_none}
      onPress={open}
    />
  );
});

const useStyles = themedStyles(({ space }) => ({
  part: { paddingHorizontal: space.l, paddingBottom: space.m },
}));

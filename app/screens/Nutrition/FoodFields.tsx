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
import { FoodValues } from './FoodValues';
import { mealOptions } from './meals';
import { editNutrients } from './nutrientsPage';

interface PartProps {
  draft: ItemDraft;
}

const infoOf = ({ item }: ItemDraft): Partial<NutritionInfo> => item.nutri_info || {};
const setInfo = (draft: ItemDraft, changes: Partial<NutritionInfo>) =>
  draft.change({ nutri_info: { ...infoOf(draft), ...changes } });

/** Plans call one of the values by a shorter name. */
function setValues(draft: ItemDraft, { carbohydrate, ...others }: Partial<Record<NutrientField, string>>) {
  const values = { ...others, ...(carbohydrate !== undefined && { carb: carbohydrate }) };
  setInfo(
    draft,
    Object.fromEntries(Object.entries(values).map(([field, value]) => [field, parseAmount(value)])),
  );
}

/** All that can be said of a food. */
export const FoodFields = observer(({ draft }: PartProps) => (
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
    <Meal draft={draft} />
    <Values draft={draft} />
    <Nutrients draft={draft} />
    <UsualTimeRow draft={draft} />
  </ItemFields>
));

const Meal = observer(({ draft }: PartProps) => {
  const styles = useStyles();
  return (
    <View style={styles.part}>
      <ChipRow
        wrap
        tracker="nutrition"
        label={translations.meal}
        options={mealOptions()}
        value={Number(infoOf(draft).weight) || null}
        onPress={(weight) => setInfo(draft, { weight })}
      />
    </View>
  );
});

const Values = observer(({ draft }: PartProps) => {
  const styles = useStyles();
  const { calories, protein, fat, carb: carbohydrate, fiber } = infoOf(draft);
  return (
    <View style={styles.part}>
      <FoodValues
        values={{ calories, protein, fat, carbohydrate, fiber }}
        onChange={(values) => setValues(draft, values)}
      />
    </View>
  );
});

const Nutrients = observer(({ draft }: PartProps) => {
  const navigation = useNavigation<Navigation>();
  const { micros } = infoOf(draft);
  const count = Object.keys(micros || {}).length;
  const open = () =>
    editNutrients(navigation, {
      name: itemTitle('nutrition', draft.name),
      nutrients: micros as never,
      onSave: (map, values) => {
        setInfo(draft, { micros: map });
        setValues(draft, values);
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

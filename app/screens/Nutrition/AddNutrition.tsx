import { observer } from 'mobx-react';
import { useState } from 'react';
import { ItemDraft } from '@/components/planItem/ItemDraft';
import type { ScreenProps } from '@/components/pages/navigation';
import { ItemEditor } from '@/components/planItem/ItemEditor';
import type { ItemNames } from '@/components/planItem/NameField';
import { NewItems } from '@/components/planItem/NewItems';
import { NewItemsEditor } from '@/components/planItem/NewItemsEditor';
import type { ItemParams } from '@/domain/catalogues/route';
import { timeText } from '@/domain/basics/dates';
import { nutrition } from '@/domain/logKinds/nutrition';
import { nutrientText } from '@/domain/logKinds/summaries';
import { createFoodItem, type Food } from '@/domain/logs/foods';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import type { NutritionLogItem } from '@/domain/records/records';
import { sameName } from '@/domain/basics/same';
import translations from '@/i18n/translations';
import { foodCatalogue, searchFoods } from './catalogue';
import { FoodFields } from './FoodFields';
import { FoodNameScan } from './FoodNameScan';
import { FoodNameButton, FoodNameSheet } from './FoodNameSheet';
import { MacroSplit } from './MacroSplit';
import { amountEaten } from './Meal';

interface FoodProps {
  params: ItemParams;
}

/** Foods of a plan: several new ones at once, or a known one to change. */
const AddNutrition = ({ route: { params } }: ScreenProps<'AddNutrition'>) =>
  params.tracker_id === undefined ? <NewFoods params={params} /> : <KnownFood params={params} />;
export default AddNutrition;

const names = (): ItemNames => ({
  catalogue: foodCatalogue(),
  source: 'Nutrition',
  placeholder: translations.nutritionsearchplaceholder,
  search: searchFoods,
  getFields: (chosen) => createFoodItem(chosen as Food, timeText(new Date())),
});

const NewFoods = observer(({ params }: FoodProps) => {
  const [items] = useState(() => new NewItems('nutrition', params));
  const [scan] = useState(() => new FoodNameScan({ name: 'AddNutrition', params }));
  const take = (name: string) => {
    const known = foodCatalogue().find((food) => sameName(food.name, name));
    items.chooseName(createFoodItem(known ?? { id: 0, name }, timeText(new Date())));
  };
  return (
    <>
      <NewItemsEditor
        items={items}
        title={translations.addnutrition}
        names={{ ...names(), control: <FoodNameButton scan={scan} /> }}
        belowName={<MacroSplit foods={items.drafts.map(({ item }) => item.nutri_info)} />}
      >
        {(draft) => <FoodFields draft={draft} />}
      </NewItemsEditor>
      <FoodNameSheet scan={scan} onTake={take} />
    </>
  );
});

const sayLast = (food: LoggedRow) => ({
  text: amountEaten(food) || translations.food_eaten,
  more: nutrientText(nutrition.numbers!(food as NutritionLogItem)) || undefined,
});

const KnownFood = observer(({ params }: FoodProps) => {
  const [draft] = useState(() => new ItemDraft('nutrition', params));
  const { nutrition_added: added, food_saved: saved, nutrition_deleted: deleted } = translations;
  return (
    <ItemEditor
      draft={draft}
      title={translations.editnutrition}
      names={names()}
      shareSource="add_nutrition"
      texts={{ added, saved, deleted }}
      formatLastEntry={sayLast}
      fromTracker={params.fromTracker}
    >
      <FoodFields draft={draft} />
    </ItemEditor>
  );
});

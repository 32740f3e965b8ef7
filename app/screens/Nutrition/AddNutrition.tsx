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
import { createFoodItem, withTypedPortion, type Food } from '@/domain/logs/foods';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import type { NutritionLogItem } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { findFoodNamed, foodCatalogue, searchFoods } from './foodCatalogue';
import { FoodFields } from './FoodFields';
import { FoodNameScan } from './FoodNameScan';
import { FoodNameButton, FoodNameSheet } from './FoodNameSheet';
import { MacroSplit } from './MacroSplit';
import { formatAmountEaten } from './FoodEntryFields';

interface EditorProps {
  params: ItemParams;
}

/** The screen that adds several foods to a plan, or edits one. */
const AddNutrition = ({ route: { params } }: ScreenProps<'AddNutrition'>) =>
  params.tracker_id === undefined ? <NewFoodsPage params={params} /> : <EditFoodPage params={params} />;
export default AddNutrition;

const createNameOptions = (): ItemNames => ({
  catalogue: foodCatalogue(),
  source: 'Nutrition',
  placeholder: translations.nutritionsearchplaceholder,
  search: searchFoods,
  getFields: (chosen) => createFoodItem(withTypedPortion(chosen as Food), timeText(new Date())),
});

const NewFoodsPage = observer(({ params }: EditorProps) => {
  const [items] = useState(() => new NewItems('nutrition', params));
  const [scan] = useState(() => new FoodNameScan({ name: 'AddNutrition', params }));
  const addFoodNamed = (name: string) => {
    items.chooseName(createFoodItem(findFoodNamed(name) ?? { id: 0, name }, timeText(new Date())));
  };
  return (
    <>
      <NewItemsEditor
        items={items}
        title={translations.addnutrition}
        names={{ ...createNameOptions(), control: <FoodNameButton scan={scan} /> }}
        belowName={<MacroSplit foods={items.drafts.map(({ item }) => item.nutri_info)} />}
      >
        {(draft) => <FoodFields draft={draft} />}
      </NewItemsEditor>
      <FoodNameSheet scan={scan} onChoose={addFoodNamed} />
    </>
  );
});

const formatLastEntry = (food: LoggedRow) => ({
  text: formatAmountEaten(food) || translations.food_eaten,
  more: nutrientText(nutrition.numbers!(food as NutritionLogItem)) || undefined,
});

const EditFoodPage = observer(({ params }: EditorProps) => {
  const [draft] = useState(() => new ItemDraft('nutrition', params));
  const { nutrition_added: added, food_saved: saved, nutrition_deleted: deleted } = translations;
  return (
    <ItemEditor
      draft={draft}
      title={translations.editnutrition}
      names={createNameOptions()}
      shareSource="add_nutrition"
      texts={{ added, saved, deleted }}
      formatLastEntry={formatLastEntry}
      fromTracker={params.fromTracker}
    >
      <FoodFields draft={draft} />
    </ItemEditor>
  );
});

import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useState } from 'react';
import { Button, IconButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { EmptyState } from '@/components/lists/EmptyState';
import { Hint } from '@/components/lists/Hint';
import { MistakesContext } from '@/components/fields/mistakes';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { UnsavedChanges } from '@/components/sheets/UnsavedChanges';
import { withoutFoodValues } from '@/domain/logs/foodLabel';
import { amountText } from '@/domain/basics/doses';
import { plural } from '@/i18n/plural';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { mainNutrients } from './FoodValueFields';
import { LabelScan } from './LabelScan';
import { LabelSheet } from './LabelSheet';
import { NutrientForm, type NutrientsPageParams } from './NutrientForm';
import { NutrientList } from './NutrientList';
import { nutrientsPageParams } from './nutrientsPage';

/** The page with a food's vitamins, minerals and other nutrients. */
const MicroNutrients = () => {
  const [params] = useState(nutrientsPageParams);
  const navigation = useNavigation();
  if (params) return params.onSave ? <EditPage params={params} /> : <ReadOnlyPage params={params} />;
  return (
    <Screen back title={translations.nutrition_summary}>
      <EmptyState
        emoji="🥗"
        title={translations.nutrients_of_food}
        btnText={translations.back}
        btnPress={() => navigation.goBack()}
      />
    </Screen>
  );
};
export default MicroNutrients;

/** Shows the nutrients of a logged food, or of all foods of a day. */
function ReadOnlyPage({ params }: { params: NutrientsPageParams }) {
  const [form] = useState(
    () =>
      new NutrientForm({ ...params, nutrients: withoutFoodValues(params.nutrients || {}, params.values) }),
  );
  const knownValues = mainNutrients.filter(([field]) => params.values?.[field]);
  return (
    <Screen back title={translations.nutrition_summary} subtitle={params.name}>
      {knownValues.length > 0 && (
        <Card>
          {knownValues.map(([field, title, unit]) => (
            <Row key={field} name={translations[title]} value={amountText(params.values![field]!, unit)} />
          ))}
        </Card>
      )}
      {Object.keys(form.nutrientMap).length > 0 && <NutrientList isReadOnly form={form} />}
    </Screen>
  );
}

const EditPage = observer(({ params }: { params: NutrientsPageParams }) => {
  const navigation = useNavigation();
  const [form] = useState(() => new NutrientForm(params));
  const [scan] = useState(() => new LabelScan());
  const save = async () => {
    if (await form.save()) navigation.goBack();
  };
  return (
    <Screen
      back
      title={translations.nutrition_summary}
      subtitle={`${params.name} · ${plural('serving_count', 1)}`}
      actions={
        <>
          <IconButton icon="camera" label={translations.scan_nutrition_photo} onPress={scan.start} />
          <IconButton icon="plus" label={translations.nutrient_add} onPress={form.addCustom} />
        </>
      }
      action={<Button text={translations.save} disabled={!form.canSave} onPress={save} />}
    >
      {GlobalStore.lbl_nutrients_summary && (
        <Hint
          text={translations.nutrients_hint}
          onClose={() => void GlobalStore.updateEnableModule('lbl_nutrients_summary', false)}
        />
      )}
      <MistakesContext value={form.mistakes}>
        <NutrientList form={form} />
      </MistakesContext>
      <LabelSheet scan={scan} onAdd={form.addFromLabel} />
      <UnsavedChanges of={form} />
    </Screen>
  );
});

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
import { foodValues } from './FoodValues';
import { LabelScan } from './LabelScan';
import { LabelSheet } from './LabelSheet';
import { NutrientForm, type NutrientsOf } from './NutrientForm';
import { NutrientList } from './NutrientList';
import { openedNutrients } from './nutrientsPage';

/** The vitamins, minerals and other nutrients of a food: typed, or read from its label. */
const MicroNutrients = () => {
  const [of] = useState(openedNutrients);
  const navigation = useNavigation();
  if (of) return of.onSave ? <Page of={of} /> : <Eaten of={of} />;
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

/** What a food held that was logged, or all foods of a day. */
function Eaten({ of }: { of: NutrientsOf }) {
  const [form] = useState(
    () => new NutrientForm({ ...of, nutrients: withoutFoodValues(of.nutrients || {}, of.values) }),
  );
  const known = foodValues.filter(([field]) => of.values?.[field]);
  return (
    <Screen back title={translations.nutrition_summary} subtitle={of.name}>
      {known.length > 0 && (
        <Card>
          {known.map(([field, title, unit]) => (
            <Row key={field} name={translations[title]} value={amountText(of.values![field]!, unit)} />
          ))}
        </Card>
      )}
      {Object.keys(form.map).length > 0 && <NutrientList isReadOnly form={form} />}
    </Screen>
  );
}

const Page = observer(({ of }: { of: NutrientsOf }) => {
  const navigation = useNavigation();
  const [form] = useState(() => new NutrientForm(of));
  const [scan] = useState(() => new LabelScan());
  const save = async () => {
    if (await form.save()) navigation.goBack();
  };
  return (
    <Screen
      back
      title={translations.nutrition_summary}
      subtitle={`${of.name} · ${plural('serving_count', 1)}`}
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
      <LabelSheet scan={scan} onTake={form.takeLabel} />
      <UnsavedChanges of={form} />
    </Screen>
  );
});

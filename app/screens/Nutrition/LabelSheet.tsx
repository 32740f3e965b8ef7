import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { themedStyles } from '@/components/look/theme';
import { amountText } from '@/domain/basics/doses';
import type { ScannedNutrient } from '@/domain/logs/foodLabel';
import { nutrientName } from '@/i18n/lists/nutrients';
import translations from '@/i18n/translations';
import type { LabelScan } from './LabelScan';
import { PhotoSheet } from '@/components/pictures/PhotoSheet';

interface LabelSheetProps {
  scan: LabelScan;
  onAdd: (nutrients: ScannedNutrient[]) => void;
}

/** Lists the nutrients that were read from a label. The user selects those to add. */
export const LabelSheet = observer(({ scan, onAdd }: LabelSheetProps) => {
  const { chosenInOrder } = scan;
  const addNutrients = () => {
    scan.close();
    onAdd(chosenInOrder);
  };
  return (
    <PhotoSheet
      scan={scan}
      title={translations.scan_nutrition_photo}
      foundTitle={translations.review_nutrients}
      foundText={translations.review_nutrients_text}
      discardQuestion={translations.alert_scan_nutrition}
      action={
        <Button
          text={translations.add_nutrients}
          disabled={chosenInOrder.length === 0}
          onPress={addNutrients}
        />
      }
    >
      {() => <NutrientRows scan={scan} />}
    </PhotoSheet>
  );
});

const NutrientRows = observer(({ scan }: { scan: LabelScan }) => {
  const styles = useStyles();
  const all = scan.found ?? [];
  const newNutrients = all.filter(({ isNew }) => isNew);
  const renderRows = (nutrients: readonly ScannedNutrient[]) =>
    nutrients.map((nutrient) => <NutrientRow key={nutrient.key} scan={scan} nutrient={nutrient} />);
  return (
    <>
      {renderRows(all.filter(({ isNew }) => !isNew))}
      {newNutrients.length > 0 && (
        <View style={styles.section}>
          <Section title={translations.new_custom_nutrients} />
        </View>
      )}
      {renderRows(newNutrients)}
    </>
  );
});

interface NutrientRowProps {
  scan: LabelScan;
  nutrient: ScannedNutrient;
}

const NutrientRow = observer(({ scan, nutrient }: NutrientRowProps) => {
  const { label, quantity, unit, total } = nutrient;
  return (
    <Row
      name={total ? translations[total] : nutrientName(label)}
      state={amountText(quantity, unit)}
      mark={scan.chosen.includes(nutrient)}
      markColor="accent"
      onPress={() => scan.toggle(nutrient)}
    />
  );
});

const useStyles = themedStyles(({ space }) => ({
  section: { paddingHorizontal: space.l, paddingTop: space.l },
}));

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
  onTake: (nutrients: ScannedNutrient[]) => void;
}

/** What a nutrition label says, to be checked before it is taken over. */
export const LabelSheet = observer(({ scan, onTake }: LabelSheetProps) => {
  const { chosenInOrder } = scan;
  const take = () => {
    scan.close();
    onTake(chosenInOrder);
  };
  return (
    <PhotoSheet
      scan={scan}
      title={translations.scan_nutrition_photo}
      foundTitle={translations.review_nutrients}
      foundText={translations.review_nutrients_text}
      discardQuestion={translations.alert_scan_nutrition}
      action={
        <Button text={translations.add_nutrients} disabled={chosenInOrder.length === 0} onPress={take} />
      }
    >
      {() => <Nutrients scan={scan} />}
    </PhotoSheet>
  );
});

const Nutrients = observer(({ scan }: { scan: LabelScan }) => {
  const styles = useStyles();
  const all = scan.found ?? [];
  const fresh = all.filter(({ isNew }) => isNew);
  const rows = (nutrients: readonly ScannedNutrient[]) =>
    nutrients.map((one) => <Read key={one.key} scan={scan} nutrient={one} />);
  return (
    <>
      {rows(all.filter(({ isNew }) => !isNew))}
      {fresh.length > 0 && (
        <View style={styles.section}>
          <Section title={translations.new_custom_nutrients} />
        </View>
      )}
      {rows(fresh)}
    </>
  );
});

interface ReadProps {
  scan: LabelScan;
  nutrient: ScannedNutrient;
}

const Read = observer(({ scan, nutrient }: ReadProps) => {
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

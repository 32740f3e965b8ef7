import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/Button';
import { EmptyState } from '@/components/EmptyState';
import { Question } from '@/components/Question';
import { Row } from '@/components/Row';
import { Section } from '@/components/Section';
import { Sheet } from '@/components/Sheet';
import { SkeletonRows } from '@/components/Skeleton';
import { AppText } from '@/components/texts';
import { themedStyles } from '@/components/theme';
import { shownAmount } from '@/domain/doses';
import type { ScannedNutrient } from '@/domain/foodLabel';
import translations, { type TextKey } from '@/i18n/translations';
import { openAppSettings } from '@/platform/openAddress';
import type { LabelScan } from './LabelScan';

interface LabelSheetProps {
  scan: LabelScan;
  onTake: (nutrients: ScannedNutrient[]) => void;
}

/** Takes a photo of a nutrition label, and has the person check what was read. */
export const LabelSheet = observer(({ scan, onTake }: LabelSheetProps) => {
  const [asks, setAsks] = useState(false);
  const { isOpen, isReading, problem, nutrients, taken } = scan;
  const isFound = nutrients !== null && !isReading && !problem;
  const take = () => {
    scan.close();
    onTake(taken);
  };
  return (
    <Sheet
      visible={isOpen}
      onClose={() => (isFound && taken.length > 0 ? setAsks(true) : scan.close())}
      title={titleOf(scan)}
      text={isFound ? translations.review_nutrients_text : undefined}
      flush
      action={
        isFound && <Button text={translations.add_nutrients} disabled={taken.length === 0} onPress={take} />
      }
    >
      <Content scan={scan} />
      <Question
        visible={asks}
        title={translations.alert_scan_nutrition}
        no={translations.cancel}
        yes={translations.back}
        onYes={scan.close}
        onClose={() => setAsks(false)}
      />
    </Sheet>
  );
});

function titleOf({ isReading, problem, nutrients }: LabelScan): string | undefined {
  if (isReading) return translations.scan_reading;
  if (problem) return undefined;
  return nutrients ? translations.review_nutrients : translations.scan_nutrition_photo;
}

const Content = observer(({ scan }: { scan: LabelScan }) => {
  const styles = useStyles();
  const { isReading, problem, nutrients } = scan;
  if (isReading) {
    return (
      <View style={styles.coming}>
        <SkeletonRows count={4} />
      </View>
    );
  }
  if (problem) return <WayOn scan={scan} />;
  if (!nutrients) {
    return (
      <>
        <Row name={translations.take_photo} icon="camera" onPress={() => void scan.pick('camera')} />
        <Row name={translations.choose_photo} icon="image" onPress={() => void scan.pick('library')} />
      </>
    );
  }
  const fresh = nutrients.filter(({ isNew }) => isNew);
  return (
    <>
      {nutrients
        .filter(({ isNew }) => !isNew)
        .map((one) => (
          <Read key={one.key} scan={scan} nutrient={one} />
        ))}
      {fresh.length > 0 && (
        <View style={styles.section}>
          <Section title={translations.new_custom_nutrients} />
        </View>
      )}
      {fresh.map((one) => (
        <Read key={one.key} scan={scan} nutrient={one} />
      ))}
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
      name={total ? translations[total as TextKey] : label}
      state={`${shownAmount(quantity)} ${unit}`}
      mark={scan.chosen.includes(nutrient)}
      markColor="accent"
      onPress={() => scan.toggle(nutrient)}
    />
  );
});

const WayOn = observer(({ scan }: { scan: LabelScan }) => {
  const { title, text, isForbidden, isFinal } = scan.problem!;
  const again = { btnText: translations.retry, btnPress: scan.start };
  const settings = { btnText: translations.enable, btnPress: openAppSettings };
  return (
    <>
      <EmptyState
        icon="camera"
        title={title}
        subTitle={text}
        {...(isForbidden ? settings : isFinal ? {} : again)}
      />
      {isFinal && (
        <AppText type="note" style={{ textAlign: 'center' }}>
          {translations.nutrients_by_hand}
        </AppText>
      )}
    </>
  );
});

const useStyles = themedStyles(({ space }) => ({
  coming: { paddingHorizontal: space.l, paddingBottom: space.l },
  section: { paddingHorizontal: space.l, paddingTop: space.l },
}));

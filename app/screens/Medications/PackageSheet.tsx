import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { Button, IconButton } from '@/components/Button';
import { EmptyState } from '@/components/EmptyState';
import { MedicationPicture } from '@/components/MedicationPicture';
import { Question } from '@/components/Question';
import { Row } from '@/components/Row';
import { Sheet } from '@/components/Sheet';
import { SkeletonRows } from '@/components/Skeleton';
import { AppText } from '@/components/texts';
import { themedStyles } from '@/components/theme';
import { Tile } from '@/components/Tile';
import { alreadyInPlan } from '@/components/planItem/ItemDraft';
import { displayName } from '@/domain/displayName';
import { amountText, oneDose, doseUnit } from '@/domain/doses';
import { medicationFrom, type CatalogueMedication } from '@/domain/medicationFrom';
import translations from '@/i18n/translations';
import { openAppSettings } from '@/platform/openAddress';
import { canDetectText } from '@/services/textDetection';
import type { PackageScan } from './PackageScan';

/** In the field for names: a photo says them too. */
export const PackageButton = ({ scan }: { scan: PackageScan }) =>
  canDetectText() && (
    <IconButton icon="camera" on="bare" label={translations.scan_medication_photo} onPress={scan.start} />
  );

interface PackageSheetProps {
  scan: PackageScan;
  /** Those that are there already can't be taken. */
  has?: (name: string) => boolean;
  onTake: (rows: CatalogueMedication[]) => void;
}

/** What a photo of a package names, to be chosen from, or why it names nothing and how to go on. */
export const PackageSheet = observer(({ scan, has, onTake }: PackageSheetProps) => {
  const styles = useStyles();
  const [asks, setAsks] = useState(false);
  const { isOpen, isReading, problem, chosen, taken } = scan;
  const isFound = !isReading && !problem;
  const take = () => {
    scan.close();
    if (taken.length > 0) onTake(taken);
  };
  return (
    <Sheet
      visible={isOpen}
      onClose={() => (chosen.length > 0 && isFound ? setAsks(true) : scan.close())}
      title={titleOf(scan)}
      flush
      action={isFound && <Button text={translations.Add_all} onPress={take} />}
    >
      {isFound && (
        <AppText type="body" style={styles.words}>
          {translations.select_medication_1}
        </AppText>
      )}
      {isReading && (
        <View style={styles.coming}>
          <SkeletonRows count={2} />
        </View>
      )}
      {problem && <WayOn scan={scan} />}
      {isFound &&
        scan.rows.map((row) => <Offered key={row.name} scan={scan} row={row} isThere={has?.(row.name)} />)}
      <Question
        visible={asks}
        title={translations.alert_scan_medication}
        no={translations.cancel}
        yes={translations.back}
        onYes={scan.close}
        onClose={() => setAsks(false)}
      />
    </Sheet>
  );
});

function titleOf({ isReading, problem }: PackageScan): string | undefined {
  if (isReading) return translations.scan_reading;
  return problem ? undefined : translations.Select_medications;
}

const WayOn = observer(({ scan }: { scan: PackageScan }) => {
  const { title, text, isForbidden } = scan.problem!;
  return (
    <EmptyState
      icon="camera"
      title={title}
      subTitle={text}
      btnText={isForbidden ? translations.enable : translations.retry}
      btnPress={isForbidden ? openAppSettings : scan.start}
    />
  );
});

interface OfferedProps {
  scan: PackageScan;
  row: CatalogueMedication;
  isThere?: boolean;
}

const Offered = observer(({ scan, row, isThere }: OfferedProps) => {
  const { dose_q1, dose_u1, dose_form, dose_color } = medicationFrom(row);
  const { dose, unit } = oneDose(dose_q1, doseUnit(dose_u1));
  return (
    <Row
      tile={
        <Tile tracker="adherence">
          <MedicationPicture form={dose_form} color={dose_color} />
        </Tile>
      }
      name={displayName(row.name)}
      state={isThere ? alreadyInPlan(row.name) : amountText(dose, unit)}
      mark={isThere || scan.chosen.includes(row)}
      markColor={isThere ? undefined : 'accent'}
      disabled={isThere}
      onPress={() => scan.toggle(row)}
    />
  );
});

const useStyles = themedStyles(({ space }) => ({
  words: { paddingHorizontal: space.l, paddingBottom: space.m, textAlign: 'center' },
  coming: { paddingHorizontal: space.l },
}));

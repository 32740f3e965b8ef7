import { observer } from 'mobx-react';
import { Button, IconButton } from '@/components/buttons/Button';
import { MedicationPicture } from '@/components/pictures/MedicationPicture';
import { PhotoSheet } from '@/components/pictures/PhotoSheet';
import { Row } from '@/components/lists/Row';
import { Tile } from '@/components/look/Tile';
import { alreadyInPlanText } from '@/components/planItem/ItemDraft';
import { displayName } from '@/domain/catalogues/displayName';
import { amountText, doseOf } from '@/domain/basics/doses';
import type { CatalogueMedication } from '@/domain/records/catalogueRecords';
import { createPlanMedication } from '@/domain/catalogues/createPlanMedication';
import translations from '@/i18n/translations';
import { canDetectText } from '@/services/textDetection';
import type { PackageScan } from './PackageScan';

/** The camera button in the field for names. It finds medications on a photo of their package. */
export const ScanPackageButton = ({ scan }: { scan: PackageScan }) =>
  canDetectText() && (
    <IconButton icon="camera" on="bare" label={translations.scan_medication_photo} onPress={scan.start} />
  );

interface FoundMedicationsProps {
  scan: PackageScan;
  /** True if the plan already has the medication. It can't be selected then. */
  isPlanned?: (name: string) => boolean;
  onChoose: (rows: CatalogueMedication[]) => void;
}

/** Lists the medications that were found on the photo, or tells why none were found. */
export const FoundMedicationsSheet = observer(({ scan, isPlanned, onChoose }: FoundMedicationsProps) => {
  const { chosenInOrder } = scan;
  const addChosenMedications = () => {
    scan.close();
    if (chosenInOrder.length > 0) onChoose(chosenInOrder);
  };
  return (
    <PhotoSheet
      scan={scan}
      foundTitle={translations.Select_medications}
      foundText={translations.select_medication_1}
      discardQuestion={translations.alert_scan_medication}
      action={<Button text={translations.Add_all} onPress={addChosenMedications} />}
    >
      {() =>
        (scan.found ?? []).map((row) => (
          <FoundMedicationRow key={row.name} scan={scan} row={row} isPlanned={isPlanned?.(row.name)} />
        ))
      }
    </PhotoSheet>
  );
});

interface FoundMedicationRowProps {
  scan: PackageScan;
  row: CatalogueMedication;
  isPlanned?: boolean;
}

const FoundMedicationRow = observer(({ scan, row, isPlanned }: FoundMedicationRowProps) => {
  const item = createPlanMedication(row);
  const { dose_form, dose_color } = item;
  const { dose, unit } = doseOf(item);
  return (
    <Row
      tile={
        <Tile tracker="adherence">
          <MedicationPicture form={dose_form} color={dose_color} />
        </Tile>
      }
      name={displayName(row.name)}
      state={isPlanned ? alreadyInPlanText('medication', row.name) : amountText(dose, unit, dose_form)}
      mark={isPlanned || scan.chosen.includes(row)}
      markColor={isPlanned ? undefined : 'accent'}
      disabled={isPlanned}
      onPress={() => scan.toggle(row)}
    />
  );
});

/*
 * Offers a camera button that starts a package scan, and the sheet where its finds are ticked and
 * handed on. Both work on the PackageScan that the caller passes in: the button starts it, a tap
 * on a row toggles that row in it, and the sheet's button closes it and gives the chosen rows to
 * onTake. The sheet and its rows are observers, so they redraw when the scan's state changes.
 */
import { observer } from 'mobx-react';
import { Button, IconButton } from '@/components/buttons/Button';
import { MedicationPicture } from '@/components/pictures/MedicationPicture';
import { PhotoSheet } from '@/components/pictures/PhotoSheet';
import { Row } from '@/components/lists/Row';
import { Tile } from '@/components/look/Tile';
import { alreadyInPlan } from '@/components/planItem/ItemDraft';
import { displayName } from '@/domain/catalogues/displayName';
import { amountText, doseOf } from '@/domain/basics/doses';
import type { CatalogueMedication } from '@/domain/records/catalogueRecords';
import { medicationFrom } from '@/domain/catalogues/medicationFrom';
import translations from '@/i18n/translations';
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
  const { chosenInOrder } = scan;
  // The choice is read from the scan during the render, before close() runs. With nothing chosen
  // the sheet just closes, so onTake never gets an empty list.
  const take = () => {
    scan.close();
    if (chosenInOrder.length > 0) onTake(chosenInOrder);
  };
  return (
    <PhotoSheet
      scan={scan}
      foundTitle={translations.Select_medications}
      foundText={translations.select_medication_1}
      discardQuestion={translations.alert_scan_medication}
      action={<Button text={translations.Add_all} onPress={take} />}
    >
      {() =>
        (scan.found ?? []).map((row) => (
          <Offered key={row.name} scan={scan} row={row} isThere={has?.(row.name)} />
        ))
      }
    </PhotoSheet>
  );
});

interface OfferedProps {
  scan: PackageScan;
  row: CatalogueMedication;
  /**
   * Undefined if the sheet was given no has, and then the row can be chosen.
   */
  isThere?: boolean;
}

/**
 * A medication that is there already stays in the list, but marked and disabled, with its state in
 * place of the dose. Its mark comes from isThere and not from scan.chosen, so it isn't among the
 * rows to take.
 */
const Offered = observer(({ scan, row, isThere }: OfferedProps) => {
  const item = medicationFrom(row);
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
      state={isThere ? alreadyInPlan('medication', row.name) : amountText(dose, unit, dose_form)}
      mark={isThere || scan.chosen.includes(row)}
      markColor={isThere ? undefined : 'accent'}
      disabled={isThere}
      onPress={() => scan.toggle(row)}
    />
  );
});

import { MedicationPicture } from '@/components/pictures/MedicationPicture';
import { Row } from '@/components/lists/Row';
import { Tile } from '@/components/look/Tile';
import { displayName } from '@/domain/catalogues/displayName';
import { findMatchingOtherName } from '@/domain/catalogues/typeahead';
import type { LibraryRow } from '@/domain/records/catalogueRecords';
import translations, { fill } from '@/i18n/translations';

interface MedicationRowProps {
  row: LibraryRow;
  /** The search text. If it matches another name of the medication, the row shows that name. */
  searchText?: string;
  control?: React.ReactNode;
  onPress: () => void;
}

/** A medication in a list of the library. The user's note replaces its description. */
export const MedicationRow = ({ row, searchText = '', control, onPress }: MedicationRowProps) => {
  const { name, kind, notes, desc, dose_form, dose_color, pill_color } = row;
  const kindText = kind === 'supplement' ? translations.library_supplement : translations.library_drug;
  const about = [kindText, desc || findMatchingOtherName(row, searchText)].filter(Boolean).join(' · ');
  return (
    <Row
      tile={
        <Tile tracker="adherence">
          <MedicationPicture form={dose_form} color={dose_color} colorName={pill_color} />
        </Tile>
      }
      name={displayName(name)}
      state={notes ? fill(translations.bookmark_notes, { notes }) : about}
      control={control}
      onPress={onPress}
    />
  );
};

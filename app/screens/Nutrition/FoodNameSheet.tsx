import { observer } from 'mobx-react';
import { IconButton } from '@/components/buttons/Button';
import { Row } from '@/components/lists/Row';
import translations from '@/i18n/translations';
import { canDetectText } from '@/services/textDetection';
import type { FoodNameScan } from './FoodNameScan';
import { PhotoSheet } from '@/components/pictures/PhotoSheet';

/** The button in the name field that takes a photo of the food's package. */
export const FoodNameButton = ({ scan }: { scan: FoodNameScan }) =>
  canDetectText() && (
    <IconButton icon="camera" on="bare" label={translations.food_photo} onPress={scan.start} />
  );

interface FoodNameSheetProps {
  scan: FoodNameScan;
  onChoose: (name: string) => void;
}

/** Lists the words on a photo. The user selects the food's name. */
export const FoodNameSheet = observer(({ scan, onChoose }: FoodNameSheetProps) => (
  <PhotoSheet
    scan={scan}
    title={translations.food_photo}
    foundTitle={translations.food_photo_name}
    foundText={translations.food_photo_found}
  >
    {() =>
      (scan.found ?? []).map((name) => (
        <Row
          key={name}
          name={name}
          onPress={() => {
            scan.close();
            onChoose(name);
          }}
        />
      ))
    }
  </PhotoSheet>
));

import { observer } from 'mobx-react';
import { IconButton } from '@/components/buttons/Button';
import { Row } from '@/components/lists/Row';
import translations from '@/i18n/translations';
import { canDetectText } from '@/services/textDetection';
import type { FoodNameScan } from './FoodNameScan';
import { PhotoSheet } from '@/components/pictures/PhotoSheet';

/** In the field for names: a photo says them too. */
export const FoodNameButton = ({ scan }: { scan: FoodNameScan }) =>
  canDetectText() && (
    <IconButton icon="camera" on="bare" label={translations.food_photo} onPress={scan.start} />
  );

interface FoodNameSheetProps {
  scan: FoodNameScan;
  onTake: (name: string) => void;
}

/** The words on a photo, one of which is the food's name. */
export const FoodNameSheet = observer(({ scan, onTake }: FoodNameSheetProps) => (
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
            onTake(name);
          }}
        />
      ))
    }
  </PhotoSheet>
));

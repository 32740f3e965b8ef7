import type { TrackerColor } from '@/config/palette';
import { emoji } from '@/domain/basics/emoji';
import type { TypeaheadItem } from '@/domain/catalogues/typeahead';
import { FoodPicture } from '../pictures/FoodPicture';
import type { IconName } from '../look/Icon';
import { MedicationPicture } from '../pictures/MedicationPicture';
import { Tile } from '../look/Tile';

/** Pictures for items without one of their own. */
const defaultPictures: Record<string, { tracker?: TrackerColor; emoji?: string; icon?: IconName }> = {
  Activity: { tracker: 'activity', emoji: '🏃' },
  Fluid: { tracker: 'fluids', emoji: '💧' },
  Therapy: { tracker: 'therapy', emoji: '🧘' },
  Measurement: { tracker: 'measurement', emoji: '🩺' },
  Symptoms: { tracker: 'symptoms', emoji: '😖' },
  condition: { emoji: '🩺' },
  Chronic: { icon: 'pulse' },
  city: { icon: 'place' },
  Vaccine: { tracker: 'immunizations', emoji: '💉' },
  Report: { tracker: 'labs', emoji: '🧪' },
  Help: { icon: 'help' },
};

/** The picture at the start of a row in a `Typeahead`. */
export function TypeaheadPicture({ item, source = '' }: { item: TypeaheadItem; source?: string }) {
  const ownEmoji = emoji(item.icon_unicode);
  if (source === 'Nutrition' && ownEmoji) return <Tile tracker="nutrition" emoji={ownEmoji} size={36} />;
  if (source === 'Nutrition') return <FoodPicture picture={item.nutrition_pic} size={36} />;
  if (source === 'Supplement') {
    return (
      <Tile tracker="adherence" size={36}>
        <MedicationPicture
          form={item.dose_form}
          color={item.dose_color}
          colorName={item.pill_color}
          size={24}
        />
      </Tile>
    );
  }
  const picture = defaultPictures[source];
  if (!ownEmoji && !picture) return null;
  return <Tile size={36} {...picture} emoji={ownEmoji || picture?.emoji} />;
}

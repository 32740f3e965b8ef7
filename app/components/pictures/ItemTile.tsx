import { emoji } from '@/domain/basics/emoji';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { mealEmoji } from '@/domain/logKinds/nutrition';
import { trackerOfKind, type TrackerKind } from '@/domain/catalogues/trackers';
import { FoodPicture } from './FoodPicture';
import { medicationPicture } from './MedicationPicture';
import { Tile } from '../look/Tile';

type Look = Pick<ItemRow, 'dose_form' | 'dose_color' | 'icon_name' | 'icon_unicode' | 'nutri_info'> & {
  /** The meal, as logs store it. Plans store it in `nutri_info`. */
  weight?: unknown;
};

/** The picture of a plan item. Falls back to its meal or its kind. */
export function ItemTile({ kind, item }: { kind: TrackerKind; item: Look }) {
  const { icon, color } = trackerOfKind(kind);
  if (kind === 'medication')
    return <Tile tracker={color}>{medicationPicture(item.dose_form, item.dose_color)}</Tile>;
  if (kind === 'nutrition' && item.icon_name && !item.icon_unicode)
    return <FoodPicture picture={item.icon_name} />;
  const defaultEmoji = (kind === 'nutrition' && mealEmoji(item.nutri_info?.weight ?? item.weight)) || icon;
  return <Tile tracker={color} emoji={emoji(item.icon_unicode) || defaultEmoji} />;
}

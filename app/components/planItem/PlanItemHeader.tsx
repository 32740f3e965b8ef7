/*
 * Draws the row for an item with its name, picture and optional buttons, and keeps no state. The
 * caller decides which buttons appear by passing their handlers. The display name is worked out
 * once and also goes into the button labels, so that a screen reader says which item a button
 * concerns.
 */
import { View } from 'react-native';
import type { TrackerColor } from '@/config/palette';
import { displayName } from '@/domain/catalogues/displayName';
import translations, { fill } from '@/i18n/translations';
import { IconButton } from '../buttons/Button';
import { FoodPicture } from '../pictures/FoodPicture';
import { Row } from '../lists/Row';

interface PlanItemHeaderProps {
  plan_name: string;
  /** A food's picture. */
  url?: string | null;
  emoji?: string;
  tracker?: TrackerColor;
  /** Opens the exercises that belong to the item. */
  onDumbell?: () => void;
  onDeletePlan?: () => void;
}

/** The header of an item that is being added to a plan. */
export function PlanItemHeader(props: PlanItemHeaderProps) {
  const { plan_name, url, emoji, tracker, onDumbell, onDeletePlan } = props;
  const name = displayName(plan_name);
  const buttons = (
    <View style={{ flexDirection: 'row' }}>
      {onDumbell && (
        <IconButton
          on="bare"
          icon="dumbbell"
          label={fill(translations.exercise_library_named, { name })}
          onPress={onDumbell}
        />
      )}
      {onDeletePlan && (
        <IconButton
          on="bare"
          icon="trash"
          color="label"
          label={fill(translations.delete_named, { name })}
          onPress={onDeletePlan}
        />
      )}
    </View>
  );
  // The handlers are checked because `buttons` is an element and thus truthy even with nothing
  // inside. A null or empty `url` leaves the tile out.
  return (
    <Row
      name={name}
      emoji={emoji}
      tracker={tracker}
      tile={url ? <FoodPicture picture={url} /> : undefined}
      control={onDumbell || onDeletePlan ? buttons : undefined}
    />
  );
}

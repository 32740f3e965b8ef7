import { View } from 'react-native';
import type { TrackerColor } from '@/config/palette';
import { displayName } from '@/domain/displayName';
import { severityTone } from '@/domain/severity';
import translations, { fill } from '@/i18n/translations';
import { Badge } from './Badge';
import { IconButton } from './Button';
import { FoodPicture } from './FoodPicture';
import { MarkCircle } from './MarkCircle';
import { Row } from './Row';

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

/** The head of an item that is being added to a care plan. */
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

interface TrackerItemHeaderProps {
  item: { name?: string | null; type_name?: string | null };
  emoji?: string;
  /** A food's picture, used without an emoji. */
  url?: string | null;
  tracker?: TrackerColor;
  /** How things stand, in words, while there is no value: "Felt". */
  title?: string;
  /** What was logged. For a symptom its severity, 0 to 10. */
  value?: number | string | null;
  /** Ticked: it was logged. */
  isToogleActive: boolean;
  onToggle: () => void;
  /** A symptom can also be marked as not felt. */
  isSymptom?: boolean;
  isX?: boolean;
  onX?: () => void;
  /** Opened by its owner, who changes that in `onHeader`. */
  show?: boolean;
  onHeader?: () => void;
  /** With it a pencil leads to the item's own page. */
  onPress?: () => void;
}

/** The head of an item in a step of the check-in. */
export function TrackerItemHeader(props: TrackerItemHeaderProps) {
  const { item, emoji, url, tracker, value, isToogleActive, isSymptom, isX = false, show } = props;
  const name = displayName(item.name || item.type_name) || translations.no_name;
  const hasValue = value !== undefined && value !== null && value !== '' && value !== 0;
  const state = !hasValue && show && (isToogleActive || isX) ? props.title : undefined;
  const controls = (
    <View style={{ flexDirection: 'row', alignItems: 'center' }}>
      {hasValue && isSymptom && <Badge tone={severityTone(Number(value))}>{value}</Badge>}
      {props.onPress && (
        <IconButton
          on="bare"
          icon="edit"
          label={fill(translations.edit_named, { name })}
          onPress={props.onPress}
        />
      )}
      {isSymptom && !isToogleActive && (
        <MarkCircle
          icon="close"
          color="accent"
          on={isX}
          label={fill(translations.mark_none_felt, { name })}
          onPress={props.onX}
        />
      )}
      {!(isSymptom && isX) && (
        <MarkCircle
          on={isToogleActive}
          label={fill(translations.mark_tracked, { name })}
          onPress={props.onToggle}
        />
      )}
    </View>
  );
  return (
    <Row
      name={name}
      state={state}
      emoji={emoji}
      tracker={tracker}
      tile={!emoji && url ? <FoodPicture picture={url} /> : undefined}
      value={hasValue && !isSymptom ? String(value) : undefined}
      onPress={props.onHeader}
      control={controls}
    />
  );
}

import { View } from 'react-native';
import { Card } from '@/components/look/Card';
import { Row } from '@/components/lists/Row';
import { useTheme } from '@/components/look/theme';

/** Long enough to see one's answer marked, and to change it, in milliseconds. */
export const beforeGoingOn = 500;

interface Choice<Key> {
  key: Key;
  name: string;
  state?: string;
  emoji: string;
}

interface ChoiceCardsProps<Key> {
  /** What is asked, for a screen reader. */
  label: string;
  choices: readonly Choice<Key>[];
  chosen: Key | null;
  onChoose: (key: Key) => void;
}

/** One answer of a few, each on a card of its own. */
export function ChoiceCards<Key extends string | number>(props: ChoiceCardsProps<Key>) {
  const { label, choices, chosen, onChoose } = props;
  const { space } = useTheme();
  return (
    <View role="radiogroup" aria-label={label} style={{ gap: space.cards }}>
      {choices.map(({ key, ...row }) => (
        <Card key={key} chosen={key === chosen}>
          <Row {...row} choice={key === chosen} onPress={() => onChoose(key)} />
        </Card>
      ))}
    </View>
  );
}

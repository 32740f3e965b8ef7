import { View } from 'react-native';
import { Card } from '@/components/look/Card';
import { Row } from '@/components/lists/Row';
import { useTheme } from '@/components/look/theme';

/** The delay after a choice, in milliseconds. The user sees it marked, and can change it. */
export const goOnDelayMs = 500;

interface Choice<Key> {
  key: Key;
  name: string;
  state?: string;
  emoji: string;
}

interface ChoiceCardsProps<Key> {
  /** The question, for screen readers. */
  label: string;
  choices: readonly Choice<Key>[];
  chosen: Key | null;
  onChoose: (key: Key) => void;
}

/** Radio buttons, each on its own card. */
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

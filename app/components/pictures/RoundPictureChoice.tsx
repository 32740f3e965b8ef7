/*
 * Shows the options as a radio group and marks the one whose key equals `chosen`. It keeps no
 * state: a press only reports the key, and the mark moves when the caller passes a new `chosen`.
 */
import { View } from 'react-native';
import { Press } from '../buttons/Press';
import { themedStyles } from '../look/theme';

interface RoundPictureChoiceProps<Key> {
  /** The label of the group for screen readers. */
  label: string;
  options: readonly { key: Key; label: string; picture: React.ReactNode }[];
  chosen: Key | null;
  onChoose: (key: Key) => void;
}

/** Round pictures of people to choose from, four per row. */
export function RoundPictureChoice<Key extends string | number>(props: RoundPictureChoiceProps<Key>) {
  const { label, options, chosen, onChoose } = props;
  const styles = useStyles();
  return (
    <View role="radiogroup" aria-label={label} style={styles.pictures}>
      {options.map((option) => {
        // Compared as text, so the number 3 matches the key '3'. `onChoose` still gets the key in
        // its own type.
        const isChosen = String(option.key) === String(chosen);
        return (
          <View key={option.key} style={styles.place}>
            <Press
              role="radio"
              aria-label={option.label}
              aria-checked={isChosen}
              onPress={() => onChoose(option.key)}
              style={[styles.picture, isChosen && styles.chosen]}
            >
              {option.picture}
            </Press>
          </View>
        );
      })}
    </View>
  );
}

/**
 * The transparent border reserves its 2 units, so choosing a picture moves nothing. Radius 31 is
 * 26 + 3 + 2: a circle around a picture 52 wide.
 */
const useStyles = themedStyles(({ colors, space }) => ({
  pictures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: space.s,
    paddingHorizontal: space.m,
    paddingBottom: space.m,
  },
  place: { width: '25%', alignItems: 'center' },
  picture: { padding: 3, borderWidth: 2, borderColor: 'transparent', borderRadius: 31 },
  chosen: { borderColor: colors.accent },
}));

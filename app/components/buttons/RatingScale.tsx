import { View } from 'react-native';
import { haptics } from '@/platform/haptics';
import { minWidthForWeekdays, useIsNarrow } from '../look/Flanked';
import { AppText } from '../look/texts';
import { themedStyles, type AnyColor } from '../look/theme';
import { LessMore } from './LessMore';
import { Press } from './Press';
import { ScaleSlider, stepped, usualRange, type Range } from './ScaleSlider';

/** What an answer on a scale means: one touch on it gives that answer. */
export interface ScaleWord {
  text: string;
  value: number;
}

interface RatingScaleProps {
  /** Null while nobody has answered, which is not 0. */
  value: number | null;
  onChange: (value: number) => void;
  label: string;
  /** What the two buttons do: "A little better". */
  less: string;
  more: string;
  /** They stand below the scale, from its one end to the other. */
  words?: readonly ScaleWord[];
  range?: Range;
  step?: number;
  color?: AnyColor;
}

/** A scale to slide on, with a button at each end for who wants to be exact, or has an unsteady hand. */
export function RatingScale(props: RatingScaleProps) {
  const { value, onChange, less, more, words, range = usualRange, step = 1 } = props;
  const move = (by: 1 | -1) => {
    const next = stepped(value, by, range, step);
    if (next !== value) onChange(next);
  };
  return (
    <View>
      <LessMore
        less={less}
        more={more}
        isLeast={value === range[0]}
        isMost={value === range[1]}
        onMove={move}
      >
        <ScaleSlider {...props} />
      </LessMore>
      {words && <Words words={words} highest={range[1]} onChange={onChange} />}
    </View>
  );
}

interface WordsProps extends Pick<RatingScaleProps, 'onChange'> {
  words: readonly ScaleWord[];
  highest: number;
}

function Words({ words, highest, onChange }: WordsProps) {
  const styles = useStyles();
  // "Unerträglich" takes more than its third of a small phone's scale.
  const isNarrow = useIsNarrow(minWidthForWeekdays);
  return (
    <View style={[styles.words, isNarrow ? styles.wrapped : styles.between]}>
      {words.map(({ text, value }, place) => (
        <Press
          key={value}
          aria-label={`${text}, ${value}/${highest}`}
          style={[styles.word, place > 0 && (place < words.length - 1 ? styles.middle : styles.last)]}
          onPress={() => {
            haptics.tap();
            onChange(value);
          }}
        >
          <AppText type="note">{text}</AppText>
        </Press>
      ))}
    </View>
  );
}

const useStyles = themedStyles(({ size, space }) => ({
  // They may be hit in the gap below, too.
  words: { flexDirection: 'row', gap: space.xs, marginBottom: -space.s },
  word: { flexGrow: 1, flexShrink: 1, minWidth: size.touch, minHeight: size.touch },
  middle: { alignItems: 'center' },
  last: { alignItems: 'flex-end' },
  wrapped: { flexWrap: 'wrap' },
  // Below the slider, which stands between two buttons.
  between: { paddingHorizontal: 52 },
}));

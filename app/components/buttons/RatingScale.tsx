import { use } from 'react';
import { Platform, View } from 'react-native';
import { numberText } from '@/i18n/numbers';
import { announce } from '@/platform/announce';
import { haptics } from '@/platform/haptics';
import { OnUserInput } from '../look/OnUserInput';
import { minWidthForWeekdays, useIsNarrow } from '../look/Flanked';
import { AppText } from '../look/texts';
import { themedStyles, type AnyColor } from '../look/theme';
import { PlusMinus } from './PlusMinus';
import { Press } from './Press';
import { ScaleSlider, nextStep, defaultRange, type Range } from './ScaleSlider';

/** A label below the scale. Tapping it selects its value. */
export interface ScaleWord {
  text: string;
  value: number;
}

interface RatingScaleProps {
  /** Null means that the user hasn't rated yet. 0 is a rating. */
  value: number | null;
  onChange: (value: number) => void;
  label: string;
  /** The labels of the buttons for screen readers, such as "A little better". */
  lessLabel: string;
  moreLabel: string;
  /** Labels below the scale, from its lowest to its highest value. */
  words?: readonly ScaleWord[];
  range?: Range;
  step?: number;
  color?: AnyColor;
}

/** A slider with plus and minus buttons at its ends. */
export function RatingScale(props: RatingScaleProps) {
  const { value, lessLabel, moreLabel, words, range = defaultRange, step = 1 } = props;
  const reportInput = use(OnUserInput);
  const onChange = (next: number) => {
    reportInput('choice');
    props.onChange(next);
  };
  /** Sets the value that a button stands for. Phones don't read the number beside the scale when it changes. */
  const choose = (next: number) => {
    onChange(next);
    if (Platform.OS !== 'web') announce(numberText(String(next)));
  };
  const move = (by: 1 | -1) => {
    const next = nextStep(value, by, range, step);
    if (next !== value) choose(next);
  };
  return (
    <View>
      <PlusMinus
        minusLabel={lessLabel}
        plusLabel={moreLabel}
        isAtMin={value === range[0]}
        isAtMax={value === range[1]}
        onMove={move}
      >
        <ScaleSlider {...props} onChange={onChange} />
      </PlusMinus>
      {words && <ScaleLabels words={words} highest={range[1]} onChange={choose} />}
    </View>
  );
}

interface ScaleLabelsProps extends Pick<RatingScaleProps, 'onChange'> {
  words: readonly ScaleWord[];
  highest: number;
}

function ScaleLabels({ words, highest, onChange }: ScaleLabelsProps) {
  const styles = useStyles();
  // On small phones, a long word such as "Unerträglich" doesn't fit a third of the scale.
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
  // The touch targets extend into the gap below.
  words: { flexDirection: 'row', gap: space.xs, marginBottom: -space.s },
  word: { flexGrow: 1, flexShrink: 1, minWidth: size.touch, minHeight: size.touch },
  middle: { alignItems: 'center' },
  last: { alignItems: 'flex-end' },
  wrapped: { flexWrap: 'wrap' },
  // Aligned with the slider, which stands between two buttons.
  between: { paddingHorizontal: 52 },
}));

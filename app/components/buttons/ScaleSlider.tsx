import Slider from '@react-native-community/slider';
import { Platform, View } from 'react-native';
import { numberText } from '@/i18n/numbers';
import translations from '@/i18n/translations';
import { adjustableProps } from '../look/adjustableProps';
import { keepsColorsInHighContrast, useTheme, type AnyColor } from '../look/theme';

interface ScaleSliderProps {
  /** Null means that the user hasn't rated yet. 0 is a rating. */
  value: number | null;
  onChange: (value: number) => void;
  label: string;
  /** The lowest and the highest value. Defaults to 0 to 10. */
  range?: Range;
  step?: number;
  color?: AnyColor;
  /** Returns the value as screen readers should read it, if the number alone says too little. */
  textOf?: (value: number) => string;
}

export type Range = readonly [lowest: number, highest: number];
export const defaultRange: Range = [0, 10];

/**
 * Returns the next value in a direction, rounded to the scale's steps and within its range. Null counts
 * as the lowest value.
 */
export function nextStep(value: number | null, by: 1 | -1, [lowest, highest]: Range, step: number): number {
  const next = Math.round(((value ?? lowest) + by * step - lowest) / step) * step + lowest;
  return Number(Math.min(highest, Math.max(lowest, next)).toFixed(4));
}

/**
 * Returns the props that let browsers move the slider with the arrow keys and read its value aloud. The
 * slider package doesn't support either.
 */
function browserProps(props: ScaleSliderProps): object {
  const { label, value, onChange, range = defaultRange, step = 1, textOf } = props;
  const directions: Record<string, 1 | -1> = { ArrowLeft: -1, ArrowDown: -1, ArrowRight: 1, ArrowUp: 1 };
  return {
    tabIndex: 0,
    'aria-label': label,
    'aria-valuenow': value ?? range[0],
    'aria-valuetext': value === null ? translations.not_rated : textOf?.(value),
    'aria-valuemin': range[0],
    'aria-valuemax': range[1],
    onKeyDown(event: KeyboardEvent) {
      const direction = directions[event.key];
      if (!direction) return;
      event.preventDefault();
      onChange(nextStep(value, direction, range, step));
    },
  };
}

/** A slider to rate something, such as a pain level. */
export function ScaleSlider(props: ScaleSliderProps) {
  const { label, value, onChange, range = defaultRange, step = 1, textOf = formatNumber } = props;
  if (Platform.OS === 'web') return <Track {...props} spoken={browserProps(props)} />;
  // On phones, the native slider has no label and reads its value as a percentage. The view around it
  // replaces both.
  const spoken = adjustableProps({
    label,
    text: value === null ? translations.not_rated : textOf(value),
    step: (by) => onChange(nextStep(value, by, range, step)),
  });
  return (
    <View {...spoken} style={{ flex: 1 }}>
      <Track {...props} spoken={{ importantForAccessibility: 'no' }} />
    </View>
  );
}

const formatNumber = (value: number) => numberText(String(value));

/** In browsers, the thumb is hollow until the user has rated. */
const ring = { borderWidth: 2 } as const;

function Track({ spoken, ...props }: ScaleSliderProps & { spoken: object }) {
  const { value, onChange, range = defaultRange, step = 1, color = 'accent' } = props;
  const theme = useTheme();
  const change = (next: number) => {
    const rounded = Number((Math.round(next / step) * step).toFixed(4));
    if (rounded !== value) onChange(rounded);
  };
  return (
    <Slider
      {...spoken}
      // A tap on the lowest value doesn't change the slider, but may be the user's rating.
      {...((Platform.OS === 'web' || value === null) && { onSlidingComplete: change })}
      {...(value === null && { thumbStyle: { ...ring, borderColor: theme.colors.placeholder } })}
      style={[keepsColorsInHighContrast, { flex: 1, height: theme.size.touch }]}
      minimumValue={range[0]}
      maximumValue={range[1]}
      step={step}
      value={value ?? range[0]}
      onValueChange={change}
      minimumTrackTintColor={theme.color(color)}
      maximumTrackTintColor={theme.colors.line}
      thumbTintColor={theme.color(value !== null ? color : Platform.OS === 'web' ? 'card' : 'placeholder')}
    />
  );
}

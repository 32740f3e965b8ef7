import Slider from '@react-native-community/slider';
import { Platform, View } from 'react-native';
import { numberText } from '@/i18n/numbers';
import translations from '@/i18n/translations';
import { adjustableProps } from '../look/adjustableProps';
import { keepsColorsInHighContrast, useTheme, type AnyColor } from '../look/theme';

interface ScaleSliderProps {
  /** Null while nobody has answered, which is not 0. */
  value: number | null;
  onChange: (value: number) => void;
  label: string;
  /** The lowest and the highest answer; from 0 to 10 without it. */
  range?: Range;
  step?: number;
  color?: AnyColor;
  /** For a screen reader, where the number alone says little. */
  textOf?: (value: number) => string;
}

export type Range = readonly [lowest: number, highest: number];
export const usualRange: Range = [0, 10];

/** The next answer in a direction, on the scale's own steps. */
export function stepped(value: number | null, by: 1 | -1, [lowest, highest]: Range, step: number): number {
  const next = Math.round(((value ?? lowest) + by * step - lowest) / step) * step + lowest;
  return Number(Math.min(highest, Math.max(lowest, next)).toFixed(4));
}

/** In a browser, the slider neither answers to the arrow keys nor tells where it stands. */
function keyboard(props: ScaleSliderProps): object {
  const { label, value, onChange, range = usualRange, step = 1, textOf } = props;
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
      onChange(stepped(value, direction, range, step));
    },
  };
}

/** How strong, how good: a place on a scale. */
export function ScaleSlider(props: ScaleSliderProps) {
  const { label, value, onChange, range = usualRange, step = 1, textOf = spokenNumber } = props;
  if (Platform.OS === 'web') return <Track {...props} spoken={keyboard(props)} />;
  // The phones' own sliders keep their names to themselves, and tell percentages.
  const spoken = adjustableProps({
    label,
    text: value === null ? translations.not_rated : textOf(value),
    step: (by) => onChange(stepped(value, by, range, step)),
  });
  return (
    <View {...spoken} style={{ flex: 1 }}>
      <Track {...props} spoken={{ importantForAccessibility: 'no' }} />
    </View>
  );
}

const spokenNumber = (value: number) => numberText(String(value));

/** Until somebody has answered, a browser's knob is hollow. */
const ring = { borderWidth: 2 } as const;

function Track({ spoken, ...props }: ScaleSliderProps & { spoken: object }) {
  const { value, onChange, range = usualRange, step = 1, color = 'accent' } = props;
  const theme = useTheme();
  const change = (next: number) => {
    const rounded = Number((Math.round(next / step) * step).toFixed(4));
    if (rounded !== value) onChange(rounded);
  };
  return (
    <Slider
      {...spoken}
      // A touch at the lowest place changes nothing, and may be the answer.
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

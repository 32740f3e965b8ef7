/*
 * Wraps the slider so that it reports whole numbers from 0 to 10 and, in a browser, obeys the
 * arrow keys. The value belongs to the owner: dragging and keys both only call `onChange`, and the
 * thumb follows what comes back as `value`.
 */
import Slider from '@react-native-community/slider';
import { Platform } from 'react-native';
import { useTheme, type AnyColor } from './theme';

interface ScaleSliderProps {
  /** A whole number from 0 to 10. */
  value: number;
  onChange: (value: number) => void;
  label: string;
  color?: AnyColor;
}

const most = 10;

/** In a browser, the slider neither answers to the arrow keys nor tells where it stands. */
function keyboard(value: number, onChange: (value: number) => void): object {
  // On phones the spread adds nothing to the slider.
  if (Platform.OS !== 'web') return {};
  const steps: Record<string, number> = { ArrowLeft: -1, ArrowDown: -1, ArrowRight: 1, ArrowUp: 1 };
  return {
    tabIndex: 0,
    'aria-valuenow': value,
    'aria-valuemin': 0,
    'aria-valuemax': most,
    onKeyDown(event: KeyboardEvent) {
      const step = steps[event.key];
      // Other keys, such as Tab, keep their usual effect.
      if (!step) return;
      event.preventDefault();
      // Stays within the ends: at 10, ArrowRight gives 11, which is cut back to 10.
      onChange(Math.min(most, Math.max(0, value + step)));
    },
  };
}

/** How strong, how good: from 0 to 10. */
export function ScaleSlider({ value, onChange, label, color = 'accent' }: ScaleSliderProps) {
  const theme = useTheme();
  const change = (next: number) => {
    // Reports a drag only when the rounded number is new: at 7, a 7.2 is passed over.
    if (Math.round(next) !== value) onChange(Math.round(next));
  };
  return (
    <Slider
      aria-label={label}
      {...keyboard(value, onChange)}
      style={{ flex: 1, height: theme.size.touch }}
      minimumValue={0}
      maximumValue={most}
      step={1}
      value={value}
      onValueChange={change}
      minimumTrackTintColor={theme.color(color)}
      maximumTrackTintColor={theme.colors.line}
      thumbTintColor={theme.color(color)}
    />
  );
}

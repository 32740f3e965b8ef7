import { IconButton } from './Button';
import { Flanked } from './Flanked';
import { ScaleSlider, stepped, usualRange, type Range } from './ScaleSlider';
import { useTheme, type AnyColor } from './theme';

interface RatingScaleProps {
  /** Null while nobody has answered, which is not 0. */
  value: number | null;
  onChange: (value: number) => void;
  label: string;
  /** What the two buttons do: "A little better". */
  less: string;
  more: string;
  range?: Range;
  step?: number;
  color?: AnyColor;
}

/** A scale to slide on, with a button at each end for who wants to be exact, or has an unsteady hand. */
export function RatingScale(props: RatingScaleProps) {
  const { value, onChange, less, more, range = usualRange, step = 1 } = props;
  const { space } = useTheme();
  const move = (by: 1 | -1) => () => {
    const next = stepped(value, by, range, step);
    if (next !== value) onChange(next);
  };
  return (
    <Flanked
      gap={space.s}
      left={<IconButton on="tint" icon="minus" label={less} onPress={move(-1)} />}
      right={<IconButton on="tint" icon="plus" label={more} onPress={move(1)} />}
    >
      <ScaleSlider {...props} />
    </Flanked>
  );
}

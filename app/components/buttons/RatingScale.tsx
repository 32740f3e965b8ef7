import { LessMore } from './LessMore';
import { ScaleSlider, stepped, usualRange, type Range } from './ScaleSlider';
import type { AnyColor } from '../look/theme';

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
  const move = (by: 1 | -1) => {
    const next = stepped(value, by, range, step);
    if (next !== value) onChange(next);
  };
  return (
    <LessMore less={less} more={more} onMove={move}>
      <ScaleSlider {...props} />
    </LessMore>
  );
}

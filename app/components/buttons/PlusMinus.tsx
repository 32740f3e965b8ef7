import { IconButton } from './Button';
import { Flanked } from '../look/Flanked';
import { useTheme } from '../look/theme';

interface PlusMinusProps {
  /** The labels of the buttons for screen readers. */
  minusLabel: string;
  plusLabel: string;
  /** Disables the minus button. */
  isAtMin?: boolean;
  /** Disables the plus button. */
  isAtMax?: boolean;
  onMove: (by: 1 | -1) => void;
  children: React.ReactNode;
}

/** Plus and minus buttons around an amount or slider, for exact values and unsteady hands. */
export function PlusMinus({ minusLabel, plusLabel, isAtMin, isAtMax, onMove, children }: PlusMinusProps) {
  const { space } = useTheme();
  return (
    <Flanked
      gap={space.s}
      left={
        <IconButton on="tint" icon="minus" label={minusLabel} disabled={isAtMin} onPress={() => onMove(-1)} />
      }
      right={
        <IconButton on="tint" icon="plus" label={plusLabel} disabled={isAtMax} onPress={() => onMove(1)} />
      }
    >
      {children}
    </Flanked>
  );
}

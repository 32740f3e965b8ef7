import { IconButton } from './Button';
import { Flanked } from '../look/Flanked';
import { useTheme } from '../look/theme';

interface LessMoreProps {
  /** What the two buttons do, for a screen reader. */
  less: string;
  more: string;
  /** There is nothing to take away. */
  isLeast?: boolean;
  /** It can't be more. */
  isMost?: boolean;
  onMove: (by: 1 | -1) => void;
  children: React.ReactNode;
}

/** An amount between a minus and a plus, for who wants to be exact, or has an unsteady hand. */
export function LessMore({ less, more, isLeast, isMost, onMove, children }: LessMoreProps) {
  const { space } = useTheme();
  return (
    <Flanked
      gap={space.s}
      left={<IconButton on="tint" icon="minus" label={less} disabled={isLeast} onPress={() => onMove(-1)} />}
      right={<IconButton on="tint" icon="plus" label={more} disabled={isMost} onPress={() => onMove(1)} />}
    >
      {children}
    </Flanked>
  );
}

import { IconButton } from './Button';
import { Flanked } from '../look/Flanked';
import { useAnnounceChanges } from '../look/useAnnounceChanges';

interface EarlierLaterProps {
  /** What the two arrows do, for a screen reader. */
  earlier: string;
  later: string;
  /** The time between them. A screen reader hears where they have led. */
  shown: string;
  hasEarlier?: boolean;
  hasLater?: boolean;
  onMove: (by: 1 | -1) => void;
  children: React.ReactNode;
}

/** A day, a month or any other time between the ways to the one before and the one after. */
export function EarlierLater(props: EarlierLaterProps) {
  const { earlier, later, shown, hasEarlier = true, hasLater = true, onMove, children } = props;
  useAnnounceChanges(shown);
  return (
    <Flanked
      left={
        <IconButton on="bare" icon="back" label={earlier} disabled={!hasEarlier} onPress={() => onMove(-1)} />
      }
      right={
        <IconButton on="bare" icon="next" label={later} disabled={!hasLater} onPress={() => onMove(1)} />
      }
    >
      {children}
    </Flanked>
  );
}

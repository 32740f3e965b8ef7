import { IconButton } from './Button';
import { Flanked } from '../look/Flanked';
import { useAnnounceChanges } from '../look/useAnnounceChanges';

interface PreviousNextProps {
  /** The labels of the arrows for screen readers. */
  previousLabel: string;
  nextLabel: string;
  /** The period between the arrows. Screen readers announce it when it changes. */
  period: string;
  hasPrevious?: boolean;
  hasNext?: boolean;
  onMove: (by: 1 | -1) => void;
  children: React.ReactNode;
}

/** Arrows to the previous and next day, month or other period. */
export function PreviousNext(props: PreviousNextProps) {
  const { previousLabel, nextLabel, period, hasPrevious = true, hasNext = true, onMove, children } = props;
  useAnnounceChanges(period);
  return (
    <Flanked
      left={
        <IconButton
          on="bare"
          icon="back"
          label={previousLabel}
          disabled={!hasPrevious}
          onPress={() => onMove(-1)}
        />
      }
      right={
        <IconButton on="bare" icon="next" label={nextLabel} disabled={!hasNext} onPress={() => onMove(1)} />
      }
    >
      {children}
    </Flanked>
  );
}

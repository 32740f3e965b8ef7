/*
 * Wraps the shared frame for one step: it starts the health reading when the step appears and
 * ticks an item that was chosen in the exercise library. The catalogue source follows from the
 * step's own kind.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { ItemsFrame } from '@/components/checkIn/ItemsFrame';
import type { ActivityParams } from '@/domain/catalogues/route';
import { moves, type MoveKind } from './kinds';
import type { MoveStep } from './MoveStep';

type Frame<Kind extends MoveKind> = React.ComponentProps<typeof ItemsFrame<Kind>>;

/** The step of activities, and that of therapies. */
export function MoveFrame<Kind extends MoveKind>({
  step,
  ...frame
}: Omit<Frame<Kind>, 'source' | 'step'> & { step: MoveStep<Kind> }) {
  // `void` hides the promise, as React would take a returned value for a cleanup function.
  useEffect(() => void step.health.read(), [step]);
  useChosen(step);
  return <ItemsFrame {...frame} step={step} source={moves[step.step.kind as MoveKind].source} />;
}

/** Who comes back from the exercise library finds ticked what they chose there. */
function useChosen(step: MoveStep<any>) {
  const navigation = useNavigation<{ setParams(changes: ActivityParams): void }>();
  const { params } = useRoute() as { params?: ActivityParams };
  const id = params?.chosen_id;
  useEffect(() => {
    if (id === undefined) return;
    step.chooseItem(id);
    // Cleared so that choosing the same exercise again counts as a change. The effect then runs
    // once more and stops at the check above.
    navigation.setParams({ chosen_id: undefined });
  }, [step, navigation, id]);
}

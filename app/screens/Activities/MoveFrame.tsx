import { useEffect } from 'react';
import { ItemsFrame } from '@/components/checkIn/ItemsFrame';
import { moves, type MoveKind } from './kinds';
import type { MoveStep } from './MoveStep';

type Frame<Kind extends MoveKind> = React.ComponentProps<typeof ItemsFrame<Kind>>;

/** The step of activities, and that of therapies. */
export function MoveFrame<Kind extends MoveKind>({
  step,
  ...frame
}: Omit<Frame<Kind>, 'source' | 'screens' | 'step'> & { step: MoveStep<Kind> }) {
  useEffect(() => void step.health.read(), [step]);
  const { source, editor } = moves[step.step.kind as MoveKind];
  return <ItemsFrame {...frame} step={step} source={source} screens={{ add: editor, edit: editor }} />;
}

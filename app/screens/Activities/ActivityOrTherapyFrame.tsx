import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { ItemsFrame } from '@/components/checkIn/ItemsFrame';
import type { ActivityParams } from '@/domain/catalogues/route';
import { catalogues, type ActivityOrTherapy } from './activityOrTherapy';
import type { ActivityOrTherapyStep } from './ActivityOrTherapyStep';

type FrameProps<Kind extends ActivityOrTherapy> = React.ComponentProps<typeof ItemsFrame<Kind>>;

/** The content of the check-in screens of activities and therapies. Starts the import of health data. */
export function ActivityOrTherapyFrame<Kind extends ActivityOrTherapy>({
  step,
  ...frame
}: Omit<FrameProps<Kind>, 'source' | 'step'> & { step: ActivityOrTherapyStep<Kind> }) {
  useEffect(() => void step.healthImport.importToday(), [step]);
  useChosenExercise(step);
  return (
    <ItemsFrame {...frame} step={step} source={catalogues[step.step.kind as ActivityOrTherapy].source} />
  );
}

/** Ticks the exercise that the user has chosen in the exercise library. */
function useChosenExercise(step: ActivityOrTherapyStep<any>) {
  const navigation = useNavigation<{ setParams(changes: ActivityParams): void }>();
  const { params } = useRoute() as { params?: ActivityParams };
  const id = params?.chosen_id;
  useEffect(() => {
    if (id === undefined) return;
    step.tickItem(id);
    navigation.setParams({ chosen_id: undefined });
  }, [step, navigation, id]);
}

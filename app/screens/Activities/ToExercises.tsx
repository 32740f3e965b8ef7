import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '@/components/pages/navigation';
import { IconButton } from '@/components/buttons/Button';
import { hasScreen } from '@/components/pages/hasScreen';
import type { LibraryOpener } from '@/domain/catalogues/route';
import type { Id } from '@/domain/records/records';
import translations from '@/i18n/translations';

const library = 'ExerciseLibrary';

/** To the exercise library: what is chosen there joins the plan, and then leads back to `opener`. */
export function ToExercises({ planId, opener }: { planId?: Id } & Pick<LibraryOpener, 'opener'>) {
  const navigation = useNavigation<Navigation>();
  if (!hasScreen(library)) return null;
  const open = () => navigation.navigate(library, { plan_id: planId, opener });
  return <IconButton on="bare" icon="dumbbell" label={translations.exerciselibrary} onPress={open} />;
}

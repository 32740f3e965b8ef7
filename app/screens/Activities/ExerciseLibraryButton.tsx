import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '@/components/pages/navigation';
import { IconButton } from '@/components/buttons/Button';
import { hasScreen } from '@/components/pages/hasScreen';
import type { LibraryOpener } from '@/domain/catalogues/route';
import type { Id } from '@/domain/records/records';
import translations from '@/i18n/translations';

const libraryScreen = 'ExerciseLibrary';

/**
 * Opens the exercise library. An exercise that is chosen there is added to the plan, and `opener` is
 * shown again.
 */
export function ExerciseLibraryButton({ planId, opener }: { planId?: Id } & Pick<LibraryOpener, 'opener'>) {
  const navigation = useNavigation<Navigation>();
  if (!hasScreen(libraryScreen)) return null;
  const open = () => navigation.navigate(libraryScreen, { plan_id: planId, opener });
  return <IconButton on="bare" icon="dumbbell" label={translations.exerciselibrary} onPress={open} />;
}

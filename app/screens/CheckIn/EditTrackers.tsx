/*
 * Renders a note and a button that opens the tracker settings, or nothing if the app doesn't have
 * that screen.
 */
import { View } from 'react-native';
import { TextButton } from '@/components/buttons/Button';
import { hasScreen } from '@/components/pages/hasScreen';
import type { Navigation } from '@/components/pages/navigation';
import { AppText } from '@/components/look/texts';
import translations from '@/i18n/translations';

const trackerSettings = 'AdvanceModule';

interface EditTrackersProps {
  navigation: Pick<Navigation, 'navigate'>;
}

/** The link to the settings where trackers are switched on and sorted. */
export function EditTrackers({ navigation }: EditTrackersProps) {
  // The check and the button use the same constant, so the button is shown only for a screen that
  // `hasScreen` has confirmed.
  if (!hasScreen(trackerSettings)) return null;
  return (
    <View style={{ alignItems: 'center' }}>
      <AppText type="note" style={{ textAlign: 'center' }}>
        {translations.journal_txt}
      </AppText>
      <TextButton text={translations.edit_tracker} onPress={() => navigation.navigate(trackerSettings)} />
    </View>
  );
}

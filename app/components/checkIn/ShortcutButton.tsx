import { observer } from 'mobx-react';
import { Button, IconButton } from '../buttons/Button';
import { View } from 'react-native';
import type { ShortcutScreen } from '@/domain/catalogues/voiceShortcuts';
import translations from '@/i18n/translations';
import { voiceShortcuts } from '@/platform/voiceShortcuts';
import GlobalStore from '@/store/GlobalStore';

/** Offers a Siri shortcut for this screen, until the user adds or dismisses it. */
export const ShortcutButton = observer(function ShortcutButton({ screen }: { screen: ShortcutScreen }) {
  const shortcut = GlobalStore.finalSiriShortcutdata;
  if (!shortcut || !GlobalStore.isShortcutOffered(screen)) return null;
  // Opens Siri's dialog for the shortcut. Once it is added, the button disappears.
  const addShortcut = async () => {
    const answer = await voiceShortcuts.present({ ...shortcut });
    if (answer === 'added' || answer === 'updated') GlobalStore.changeSiriButtonStatus(screen, false);
  };
  const dismiss = () => GlobalStore.isSiriButtonKeepShowingFunction(screen, false);
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center' }}>
      <Button
        kind="quiet"
        icon="mic"
        text={translations.add_voice_shortcut}
        onPress={addShortcut}
        style={{ flex: 1 }}
      />
      <IconButton icon="close" on="bare" color="label" label={translations.close} onPress={dismiss} />
    </View>
  );
});

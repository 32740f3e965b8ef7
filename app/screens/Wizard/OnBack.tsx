import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { BackHandler, Platform } from 'react-native';
import { browserBack } from '@/platform/browserBack';

/**
 * Takes the way back, a phone's and a browser's, while its page is the one in sight. Without `onBack` it leads nowhere:
 * what lies behind is done.
 */
export function OnBack({ onBack }: { onBack?: () => void }) {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    if (Platform.OS === 'web') return browserBack.handle(() => onBack?.());
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      onBack?.();
      return true;
    });
    return () => subscription.remove();
  }, [isFocused, onBack]);
  return null;
}

import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { BackHandler, Platform } from 'react-native';
import { browserBack } from '@/platform/browserBack';

/**
 * Handles the back button of the phone and the browser while its screen is focused. Without `onBack`,
 * the button does nothing, so that users can't return to a finished step.
 */
export function BackHandling({ onBack }: { onBack?: () => void }) {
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

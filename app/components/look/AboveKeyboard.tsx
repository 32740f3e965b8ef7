import { useEffect, useState } from 'react';
import { Keyboard, KeyboardAvoidingView, Platform, type ViewProps } from 'react-native';

const isAndroid = Platform.OS === 'android';

/**
 * Ends where the keyboard begins. An Android names a place for it also when it has gone, short of the phone's lower edge:
 * what stands here would stay above that.
 */
export function AboveKeyboard(props: ViewProps) {
  const [isUp, setUp] = useState(!isAndroid || Keyboard.isVisible());
  useEffect(() => {
    if (!isAndroid) return;
    const shown = Keyboard.addListener('keyboardDidShow', () => setUp(true));
    const gone = Keyboard.addListener('keyboardDidHide', () => setUp(false));
    return () => {
      shown.remove();
      gone.remove();
    };
  }, []);
  return <KeyboardAvoidingView behavior="padding" enabled={Platform.OS !== 'web' && isUp} {...props} />;
}

import { useEffect, useState } from 'react';
import { Keyboard, KeyboardAvoidingView, Platform, View, type ViewProps } from 'react-native';

interface AboveKeyboardProps extends ViewProps {
  /** Bottom inset that the content already keeps free. The keyboard may cover it. */
  free: number;
}

/** Keeps its content above the phone's keyboard. */
export function AboveKeyboard(props: AboveKeyboardProps) {
  if (Platform.OS === 'android') return <AboveAndroidKeyboard {...props} />;
  const { free, ...rest } = props;
  return (
    <KeyboardAvoidingView
      behavior="padding"
      enabled={Platform.OS === 'ios'}
      keyboardVerticalOffset={-free}
      {...rest}
    />
  );
}

const keyboardEdge = (): number => Keyboard.metrics()?.screenY ?? Infinity;

/**
 * Replaces KeyboardAvoidingView on Android, which keeps its padding after the keyboard has closed and ignores
 * a keyboard that was open before the page.
 */
function AboveAndroidKeyboard({ free, style, ...rest }: AboveKeyboardProps) {
  const [keyboard, setKeyboard] = useState(keyboardEdge);
  const [lowerEdge, setLowerEdge] = useState(0);
  useEffect(() => {
    const update = () => setKeyboard(keyboardEdge());
    const shown = Keyboard.addListener('keyboardDidShow', update);
    const gone = Keyboard.addListener('keyboardDidHide', update);
    return () => {
      shown.remove();
      gone.remove();
    };
  }, []);
  return (
    <View
      {...rest}
      onLayout={({ nativeEvent: { layout } }) => setLowerEdge(layout.y + layout.height)}
      style={[style, { paddingBottom: Math.max(0, lowerEdge - free - keyboard) }]}
    />
  );
}

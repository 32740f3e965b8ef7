import { useEffect, useState } from 'react';
import { Keyboard, KeyboardAvoidingView, Platform, View, type ViewProps } from 'react-native';

interface AboveKeyboardProps extends ViewProps {
  /** What is inside leaves so much free for the phone's lower edge: that much may go below the keyboard. */
  free: number;
}

/** Ends where a phone's keyboard begins. */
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
 * React Native's own view keeps room for an Android's keyboard when that has gone, and knows nothing of one that was up
 * before the page was.
 */
function AboveAndroidKeyboard({ free, style, ...rest }: AboveKeyboardProps) {
  const [keyboard, setKeyboard] = useState(keyboardEdge);
  const [lowerEdge, setLowerEdge] = useState(0);
  useEffect(() => {
    const follow = () => setKeyboard(keyboardEdge());
    const shown = Keyboard.addListener('keyboardDidShow', follow);
    const gone = Keyboard.addListener('keyboardDidHide', follow);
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

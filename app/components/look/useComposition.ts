import { useEffect, useRef, useState } from 'react';
import { Platform, type TextInput, type TextInputProps } from 'react-native';
import { composition } from '@/platform/composition';

type Key = { nativeEvent: unknown; stopPropagation: () => void };
type OnKey = ((event: Key) => void) | undefined;

/**
 * Holds back text and key events while an input method (Japanese, Chinese) composes a word: search lists
 * would otherwise react to half a word, and Enter would submit instead of choosing characters.
 */
export function useComposition(
  field: React.RefObject<TextInput | null>,
  props: TextInputProps,
): TextInputProps {
  const { onChangeText } = props;
  const [composedText, setComposedText] = useState<string | null>(null);
  const latestOnChangeText = useRef(onChangeText);
  useEffect(() => {
    latestOnChangeText.current = onChangeText;
  }, [onChangeText]);
  useEffect(
    () =>
      composition.watch(field.current, (text) => {
        setComposedText(null);
        latestOnChangeText.current?.(text);
      }),
    [field],
  );
  if (Platform.OS !== 'web') return {};
  const { onKeyPress, onKeyUp } = props as { onKeyPress?: OnKey; onKeyUp?: OnKey };
  const ignoreWhileComposing = (act: OnKey) => (event: Key) => {
    if (composition.isCompositionKey(event.nativeEvent)) event.stopPropagation();
    else act?.(event);
  };
  return {
    ...(composedText !== null && { value: composedText }),
    onChangeText: (text: string) =>
      composition.isComposing(field.current) ? setComposedText(text) : onChangeText?.(text),
    onKeyPress: ignoreWhileComposing(onKeyPress),
    onKeyUp: ignoreWhileComposing(onKeyUp),
  } as object;
}

import { useEffect, useRef, useState } from 'react';
import { Platform, type TextInput, type TextInputProps } from 'react-native';
import { composition } from '@/platform/composition';

type Key = { nativeEvent: unknown; stopPropagation: () => void };
type OnKey = ((event: Key) => void) | undefined;

/** Until a word stands, only its field knows of it: no list follows, and no key does anything else. */
export function useComposition(
  field: React.RefObject<TextInput | null>,
  props: TextInputProps,
): TextInputProps {
  const { onChangeText } = props;
  const [draft, setDraft] = useState<string | null>(null);
  const tell = useRef(onChangeText);
  useEffect(() => {
    tell.current = onChangeText;
  }, [onChangeText]);
  useEffect(
    () =>
      composition.follow(field.current, (text) => {
        setDraft(null);
        tell.current?.(text);
      }),
    [field],
  );
  if (Platform.OS !== 'web') return {};
  const { onKeyPress, onKeyUp } = props as { onKeyPress?: OnKey; onKeyUp?: OnKey };
  const unlessChosen = (act: OnKey) => (event: Key) => {
    if (composition.takesKey(event.nativeEvent)) event.stopPropagation();
    else act?.(event);
  };
  return {
    ...(draft !== null && { value: draft }),
    onChangeText: (text: string) =>
      composition.isOpen(field.current) ? setDraft(text) : onChangeText?.(text),
    onKeyPress: unlessChosen(onKeyPress),
    onKeyUp: unlessChosen(onKeyUp),
  } as object;
}

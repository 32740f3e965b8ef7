import { useLayoutEffect, useRef } from 'react';
import { Platform, type TextInput, type TextInputProps } from 'react-native';

/**
 * Whoever touches a number means to replace it. The field selects it when it is entered; this does so again at the first
 * touch after something was typed. The next touch sets the cursor. What was typed meanwhile, while the phone was busy, is
 * theirs: selected, the first digit of 13.7 would give way to the second.
 */
export function useReplaced(
  field: React.RefObject<TextInput | null>,
  { selectTextOnFocus, value = '', onFocus }: TextInputProps,
): TextInputProps {
  const touched = useRef<string | null>(null);
  const shown = useRef(value);
  useLayoutEffect(() => void (shown.current = value));
  if (!selectTextOnFocus) return {};
  // Browser and phone set their cursor first.
  const select = () =>
    void setTimeout(() => shown.current === value && selectAll(field.current, value.length));
  const touch = () => {
    if (touched.current === value) return;
    touched.current = value;
    select();
  };
  if (Platform.OS !== 'web') return { onPress: touch } as object;
  const enter: TextInputProps['onFocus'] = (event) => {
    onFocus?.(event);
    select();
  };
  // The browser's form of the field would select whatever is there by then.
  return { onClick: touch, onFocus: enter, selectTextOnFocus: false } as object;
}

function selectAll(field: TextInput | null, length: number) {
  if (Platform.OS !== 'web') return field?.setSelection(0, length);
  const input = field as unknown as HTMLInputElement | null;
  // What was selected with the mouse stays.
  if (input && input.selectionStart === input.selectionEnd) input.select();
}

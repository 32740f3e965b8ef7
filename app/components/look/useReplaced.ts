import { useRef } from 'react';
import { Platform, type TextInput, type TextInputProps } from 'react-native';

/**
 * Whoever touches a number means to replace it. The field selects it when it is entered; this does so again at the first
 * touch after something was typed. The next touch sets the cursor.
 */
export function useReplaced(
  field: React.RefObject<TextInput | null>,
  { selectTextOnFocus, value = '' }: TextInputProps,
): TextInputProps {
  const touched = useRef<string | null>(null);
  if (!selectTextOnFocus) return {};
  const touch = () => {
    if (touched.current === value) return;
    touched.current = value;
    // Browser and phone set their cursor first.
    setTimeout(() => selectAll(field.current, value.length));
  };
  return (Platform.OS === 'web' ? { onClick: touch } : { onPress: touch }) as object;
}

function selectAll(field: TextInput | null, length: number) {
  if (Platform.OS !== 'web') return field?.setSelection(0, length);
  const input = field as unknown as HTMLInputElement | null;
  // What was selected with the mouse stays.
  if (input && input.selectionStart === input.selectionEnd) input.select();
}

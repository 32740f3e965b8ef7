import { useLayoutEffect, useRef } from 'react';
import { Platform, type TextInput, type TextInputProps } from 'react-native';

/**
 * Selects the whole number when the user taps its field, so that typing replaces it. Tapping again sets the
 * cursor.
 *
 * The selection comes after a timeout. If the user typed meanwhile, it is skipped: otherwise the "1" of 13.7
 * would be selected and replaced by the "3".
 */
export function useSelectAllOnTap(
  field: React.RefObject<TextInput | null>,
  { selectTextOnFocus, value = '', onFocus }: TextInputProps,
): TextInputProps {
  const selectedValue = useRef<string | null>(null);
  const currentValue = useRef(value);
  useLayoutEffect(() => void (currentValue.current = value));
  if (!selectTextOnFocus) return {};
  // After the timeout, the browser or phone has set its own cursor.
  const select = () =>
    void setTimeout(() => currentValue.current === value && selectAll(field.current, value.length));
  const selectOnFirstTap = () => {
    if (selectedValue.current === value) return;
    selectedValue.current = value;
    select();
  };
  if (Platform.OS !== 'web') return { onPress: selectOnFirstTap } as object;
  const selectOnFocus: TextInputProps['onFocus'] = (event) => {
    onFocus?.(event);
    select();
  };
  // React Native Web's `selectTextOnFocus` selects later, including digits typed since.
  return { onClick: selectOnFirstTap, onFocus: selectOnFocus, selectTextOnFocus: false } as object;
}

function selectAll(field: TextInput | null, length: number) {
  if (Platform.OS !== 'web') return field?.setSelection(0, length);
  const input = field as unknown as HTMLInputElement | null;
  // Keep a selection made with the mouse.
  if (input && input.selectionStart === input.selectionEnd) input.select();
}

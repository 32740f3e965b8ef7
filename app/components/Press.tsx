import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';
import { useTheme } from './theme';

export interface PressProps extends Omit<PressableProps, 'style' | 'children' | 'disabled'> {
  style?: StyleProp<ViewStyle>;
  children?: React.ReactNode;
  disabled?: boolean;
  /** Rows darken their ground under the finger; everything else fades a little. */
  shade?: boolean;
  ref?: React.Ref<View>;
}

/**
 * What every touchable thing is made of: an answer to the finger and the mouse, a ring for the keyboard.
 * Give it a `role` and an `aria-label`.
 */
export function Press({ style, shade, disabled, ...rest }: PressProps) {
  const { colors } = useTheme();
  return (
    <Pressable
      role="button"
      {...rest}
      disabled={disabled}
      aria-disabled={disabled}
      style={(state) => {
        const { pressed, hovered } = state as { pressed: boolean; hovered?: boolean };
        const touched = pressed ? 1 : hovered ? 0.5 : 0;
        return [
          { outlineColor: colors.accent, outlineOffset: shade ? -3 : 2 },
          style,
          !disabled &&
            touched > 0 &&
            (shade ? { backgroundColor: colors.tint } : { opacity: 1 - touched * 0.2 }),
        ];
      }}
    />
  );
}

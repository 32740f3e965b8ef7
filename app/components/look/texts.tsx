import { memo, use, useContext, useEffect, useImperativeHandle, useRef } from 'react';
import { Platform, Text, TextInput, type TextInputProps, type TextProps, type TextStyle } from 'react-native';
import { Entering } from './entering';
import { useIsNarrow } from './Flanked';
import { noRing } from './noRing';
import { WindowRises } from './windowRises';
import { useComposition } from './useComposition';
import { useReplaced } from './useReplaced';
import { useTheme, type AnyColor, type ColorName, type TypeName } from './theme';
import { unbroken } from './unbroken';

const usualColor: Partial<Record<TypeName, ColorName>> = {
  screenTitle: 'strong',
  sheetTitle: 'strong',
  section: 'strong',
  row: 'strong',
  strongText: 'strong',
  figure: 'strong',
  rowDone: 'label',
  note: 'label',
  strongNote: 'label',
  caption: 'label',
  wheel: 'label',
  wheelChosen: 'strong',
};

export interface AppTextProps extends Omit<TextProps, 'allowFontScaling'> {
  /** A type style of the theme: 'screenTitle', 'section', 'row', 'note', 'figure' ... Body text without it. */
  type?: TypeName;
  /** A colour of the theme by name; each type style has its usual one. */
  color?: AnyColor;
}

/** Every text of the app: the app's type and colours, with the caller's style over them. */
export const AppText = memo(function AppText({
  type = 'text',
  color,
  style,
  children,
  ...rest
}: AppTextProps) {
  const theme = useTheme();
  const look: TextStyle = { ...theme.type[type], color: theme.color(color ?? usualColor[type] ?? 'text') };
  return (
    <Text
      android_hyphenationFrequency="normal"
      lineBreakStrategyIOS="hangul-word"
      {...rest}
      allowFontScaling={false}
      style={[look, lineBreaks, style]}
    >
      {unbroken(children)}
    </Text>
  );
});

// Only words that may not fit a line of their own are parted: a browser knows the rules from the page's language. No last
// word stands alone, but in fields: there, lines would jump while somebody writes.
const lineBreaks =
  Platform.OS === 'web'
    ? ({ hyphens: 'auto', hyphenateLimitChars: '14 5 5', textWrapStyle: 'pretty' } as unknown as TextStyle)
    : undefined;

/** A heading; a screen reader can jump to it. */
export function HeaderText({ type = 'section', style, ...rest }: AppTextProps) {
  const isSmaller = useIsNarrow() && type === 'screenTitle';
  return (
    <AppText role="heading" aria-level={2} type={type} {...rest} style={[isSmaller && enlarged, style]} />
  );
}

/** On a page that is enlarged twofold, a long word of a large title would not fit its line. */
const enlarged: TextStyle = { fontSize: 21 };

/** What is read at a glance. On a page that is enlarged twofold, "7h 12min" would not fit its line. */
export function FigureText({ type, ...rest }: AppTextProps) {
  const isNarrow = useIsNarrow();
  return <AppText type={type ?? (isNarrow ? 'sheetTitle' : 'figure')} {...rest} />;
}

export interface AppTextInputProps extends TextInputProps {
  /** Receives the field itself, to focus, blur or clear it. */
  inputRef?: React.Ref<TextInput>;
}

/** The bare text field, for use inside a block of its own. A form takes `Field`. */
export function AppTextInput({ inputRef, autoFocus, style, ...rest }: AppTextInputProps) {
  const { colors, dark, type } = useTheme();
  const field = useRef<TextInput>(null);
  useImperativeHandle(inputRef, () => field.current!, []);
  const mustWait = useContext(WindowRises);
  const hasWaited = useRef(mustWait);
  useEffect(() => {
    if (autoFocus && hasWaited.current && !mustWait) field.current?.focus();
    // Once, when the window is up.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [mustWait]);
  const enter = use(Entering);
  const composed = useComposition(field, rest);
  const replaced = useReplaced(field, rest);
  const { lineHeight: _, ...letters } = type.body; // a line height cuts letters in single-line fields
  return (
    <TextInput
      placeholderTextColor={colors.label}
      selectionColor={colors.accent}
      {...rest}
      onChange={(event) => {
        enter('text');
        rest.onChange?.(event);
      }}
      {...composed}
      {...replaced}
      ref={field}
      autoFocus={autoFocus && !mustWait}
      allowFontScaling={false}
      keyboardAppearance={dark ? 'dark' : 'light'}
      style={[letters, { color: colors.strong }, noRing, endsInDots, style]}
    />
  );
}

/** What is longer than the field doesn't end within a letter. Phones do so by themselves. */
const endsInDots = Platform.OS === 'web' && ({ textOverflow: 'ellipsis' } as TextStyle);

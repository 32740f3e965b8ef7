import { memo, use, useContext, useEffect, useImperativeHandle, useRef } from 'react';
import {
  Platform,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  type TextProps,
  type TextStyle,
} from 'react-native';
import { titleAndText } from '@/i18n/punctuation';
import { announce } from '@/platform/announce';
import { OnUserInput } from './OnUserInput';
import { useIsNarrow } from './Flanked';
import { fieldFontSize } from './fieldFontSize';
import { noFocusRing } from './noFocusRing';
import { IsWindowOpening } from './IsWindowOpening';
import { useComposition } from './useComposition';
import { useSelectAllOnTap } from './useSelectAllOnTap';
import { useTheme, type AnyColor, type ColorName, type TypeName } from './theme';
import { keepNumbersWithUnits } from './keepNumbersWithUnits';
import { separateTexts } from './separateTexts';

const defaultColors: Partial<Record<TypeName, ColorName>> = {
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
  /** A type style of the theme. */
  type?: TypeName;
  /** A colour of the theme. Each type style has its default colour. */
  color?: AnyColor;
}

/** The base of every text in the app. Sets the theme's type style and colour. */
export const AppText = memo(function AppText({
  type = 'text',
  color,
  style,
  children,
  ...rest
}: AppTextProps) {
  const theme = useTheme();
  const themeStyle: TextStyle = {
    ...theme.type[type],
    color: theme.color(color ?? defaultColors[type] ?? 'text'),
  };
  const words = keepNumbersWithUnits(children);
  return (
    <Text
      android_hyphenationFrequency="normal"
      lineBreakStrategyIOS="hangul-word"
      {...rest}
      allowFontScaling={false}
      style={[themeStyle, lineBreaks, style]}
    >
      {Platform.OS === 'web' ? (
        separateTexts(words)
      ) : (
        <>
          {words}
          {rest.role === 'alert' && typeof children === 'string' && <SpokenAlert text={children} />}
        </>
      )}
    </Text>
  );
});

/** Reads a problem aloud when it appears. Browsers do so by themselves. */
function SpokenAlert({ text }: { text: string }) {
  useEffect(() => announce(text), [text]);
  return null;
}

// Browsers hyphenate only words of 14 letters or more. Safari lacks `hyphenateLimitChars`, and would break any
// word: there, seven letters have to stand on each side. `pretty` avoids a last line with a single word. Text
// fields don't get this style: their lines would jump while the user types.
const lineBreaks =
  Platform.OS === 'web'
    ? ({
        hyphens: 'auto',
        hyphenateLimitChars: '14 5 5',
        WebkitHyphenateLimitBefore: '7',
        WebkitHyphenateLimitAfter: '7',
        textWrapStyle: 'pretty',
      } as unknown as TextStyle)
    : undefined;

/** A heading; a screen reader can jump to it. */
export function HeaderText({ type = 'section', style, ...rest }: AppTextProps) {
  const isSmaller = useIsNarrow() && type === 'screenTitle';
  return (
    <AppText role="heading" aria-level={2} type={type} {...rest} style={[isSmaller && smallerTitle, style]} />
  );
}

/** On a page that is enlarged twofold, a long word of a large title would not fit its line. */
const smallerTitle: TextStyle = { fontSize: 21 };

/** A large number or duration. It gets smaller on enlarged pages, where "7h 12min" would need two lines. */
export function FigureText({ type, ...rest }: AppTextProps) {
  const isNarrow = useIsNarrow();
  return <AppText type={type ?? (isNarrow ? 'sheetTitle' : 'figure')} {...rest} />;
}

export interface AppTextInputProps extends TextInputProps {
  inputRef?: React.Ref<TextInput>;
}

/**
 * Returns the hint of a text field. TalkBack reads its text or placeholder in place of its label, so the hint repeats
 * the label. It leaves out a hint that is the same as the label: without a hint of its own, "Weight: " isn't.
 */
function hintWithLabel(props: TextInputProps): string | undefined {
  const { 'aria-label': label, value, placeholder = '', accessibilityHint: hint } = props;
  const shown = value || placeholder;
  if (Platform.OS !== 'android' || !label || !shown || shown === label || props.secureTextEntry) return hint;
  return titleAndText(label, hint ?? '');
}

/** A text input without label or box. Forms use `Field`. */
export function AppTextInput({ inputRef, autoFocus, style, ...rest }: AppTextInputProps) {
  const { colors, dark, type } = useTheme();
  const field = useRef<TextInput>(null);
  useImperativeHandle(inputRef, () => field.current!, []);
  const isWindowOpening = useContext(IsWindowOpening);
  const wasWindowOpening = useRef(isWindowOpening);
  useEffect(() => {
    if (autoFocus && wasWindowOpening.current && !isWindowOpening) field.current?.focus();
    // Only once, when the window has slid in.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isWindowOpening]);
  const reportInput = use(OnUserInput);
  const compositionProps = useComposition(field, rest);
  const selectAllProps = useSelectAllOnTap(field, rest);
  const { lineHeight: _, ...letters } = type.body; // a line height clips letters in single-line fields
  const { fontSize } = StyleSheet.flatten([letters, style]);
  return (
    <TextInput
      placeholderTextColor={colors.label}
      selectionColor={colors.accent}
      {...rest}
      onChange={(event) => {
        reportInput('text');
        rest.onChange?.(event);
      }}
      {...compositionProps}
      {...selectAllProps}
      accessibilityHint={hintWithLabel(rest)}
      ref={field}
      autoFocus={autoFocus && !isWindowOpening}
      allowFontScaling={false}
      keyboardAppearance={dark ? 'dark' : 'light'}
      style={[
        letters,
        { color: colors.strong },
        noFocusRing,
        ellipsis,
        style,
        { fontSize: fieldFontSize(fontSize) },
      ]}
    />
  );
}

/** Browsers would cut long values in the middle of a letter. Phones add the ellipsis themselves. */
const ellipsis = Platform.OS === 'web' && ({ textOverflow: 'ellipsis' } as TextStyle);

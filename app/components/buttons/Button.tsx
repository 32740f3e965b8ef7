import { Children, memo, use, useRef } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useIsNarrow } from '../look/Flanked';
import { Icon, type IconName } from '../look/Icon';
import { OnFormSent } from './OnFormSent';
import { Press } from './Press';
import { ScaleButton } from './ScaleButton';
import { Spinner } from '../look/Spinner';
import { AppText } from '../look/texts';
import { themedStyles, type ColorName } from '../look/theme';
import { useStableCallback } from '../look/useStableCallback';

interface ButtonProps {
  /** The action in the user's words, such as "Add a reminder". */
  text: string;
  /** If it returns a promise, further taps are ignored until the promise settles. */
  onPress: () => unknown;
  /** main: one per screen. quiet: secondary. danger: can't be undone. */
  kind?: 'main' | 'quiet' | 'danger';
  icon?: IconName;
  /** Disables the button and shows a spinner after a second. */
  busy?: boolean;
  disabled?: boolean;
  /** The layout in the parent, such as `{ flex: 1 }` in a `ButtonRow`. */
  style?: StyleProp<ViewStyle>;
  label?: string;
  testID?: string;
}

const textColors: Record<NonNullable<ButtonProps['kind']>, ColorName> = {
  main: 'onAccent',
  quiet: 'link',
  danger: 'danger',
};

/**
 * Ignores calls while the promise of the previous call is pending. Prevents double taps from saving twice.
 */
function useSingleFlight(act: () => unknown): () => void {
  const isRunning = useRef(false);
  return () => {
    if (isRunning.current) return;
    const result = act();
    if (!(result instanceof Promise)) return;
    isRunning.current = true;
    void result.finally(() => (isRunning.current = false));
  };
}

/** The standard button. It fills the width of its parent. */
export function Button({
  text,
  onPress,
  kind = 'main',
  icon,
  busy,
  disabled,
  style,
  label,
  testID,
}: ButtonProps) {
  const styles = useStyles();
  // On enlarged pages, the text needs the icon's room.
  const isNarrow = useIsNarrow();
  const formSent = use(OnFormSent);
  const press = useSingleFlight(() => {
    const result = onPress();
    if (kind === 'main') formSent?.(result);
    return result;
  });
  const color = textColors[kind];
  return (
    <ScaleButton
      outerStyle={[styles.place, style]}
      aria-label={label ?? text}
      aria-busy={busy}
      disabled={disabled || busy}
      onPress={press}
      style={[styles.button, styles[kind], (disabled || busy) && styles.resting]}
      testID={testID}
    >
      {icon && !busy && !isNarrow && <Icon name={icon} size={20} color={color} />}
      <AppText type="button" color={color} numberOfLines={4} style={styles.text}>
        {text}
      </AppText>
      {busy && (
        <View style={styles.spinner}>
          <Spinner color={color} />
        </View>
      )}
    </ScaleButton>
  );
}

interface TextButtonProps {
  text: string;
  onPress: () => void;
  icon?: IconName;
  color?: ColorName;
  disabled?: boolean;
  /** The label for screen readers, if the text is ambiguous: "Add a symptom" for "Add". */
  label?: string;
}

/** A button without a background, such as "Save" in a header. */
export function TextButton({ text, onPress, icon, color = 'link', disabled, label }: TextButtonProps) {
  const styles = useStyles();
  return (
    <Press
      aria-label={label ?? text}
      disabled={disabled}
      onPress={onPress}
      style={[styles.word, disabled && styles.resting]}
    >
      {icon && <Icon name={icon} size={18} color={color} />}
      <AppText type="strongText" color={color} style={styles.letters}>
        {text}
      </AppText>
    </Press>
  );
}

interface IconButtonProps {
  icon: IconName;
  /** The label for screen readers. */
  label: string;
  onPress?: () => void;
  /** The background: 'card' on the page, 'tint' on a card, 'bare' inside a row or field. */
  on?: 'card' | 'tint' | 'bare';
  color?: ColorName;
  /** Fills the icon's area, to show that something is on. */
  filled?: boolean;
  /** Makes the button a toggle. */
  checked?: boolean;
  disabled?: boolean;
  testID?: string;
}

/** A round button with an icon. It looks 40 wide and has a touch target of 44. */
export function IconButton({ onPress, ...look }: IconButtonProps) {
  const press = useStableCallback(onPress);
  return <MemoIconButton {...look} onPress={onPress && press} />;
}

/** Memoized, because headers with such buttons render again with every typed letter. */
const MemoIconButton = memo(function DrawnIconButton({
  icon,
  label,
  onPress,
  on = 'card',
  color = 'link',
  filled,
  checked,
  disabled,
  testID,
}: IconButtonProps) {
  const styles = useStyles();
  const role = checked === undefined ? undefined : { role: 'checkbox' as const, 'aria-checked': checked };
  return (
    <Press
      {...role}
      aria-label={label}
      disabled={disabled}
      onPress={onPress}
      style={styles.target}
      testID={testID}
    >
      <View style={[styles.round, styles[checked ? 'tint' : on], disabled && styles.faint]}>
        <Icon name={icon} size={on === 'bare' ? 20 : 22} color={color} filled={filled} />
      </View>
    </Press>
  );
});

/**
 * Widths for two buttons in a row: the main button takes most of the room, the other one a third or the width
 * of its longest word.
 */
export const mainButtonWidth: ViewStyle = { flex: 1000 };
export const secondaryButtonWidth: ViewStyle = { flexGrow: 1, minWidth: '32%' };

/**
 * Places buttons side by side, or below each other on enlarged pages. Buttons that share the width take
 * `style={{ flex: 1 }}`.
 */
export function ButtonRow({ children }: { children: React.ReactNode }) {
  const styles = useStyles();
  if (!useIsNarrow()) return <View style={styles.side}>{children}</View>;
  const lines = Children.map(children, (button) => button && <View style={styles.side}>{button}</View>);
  return <View style={styles.lines}>{lines}</View>;
}

const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  place: { alignSelf: 'stretch' },
  side: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  lines: { gap: space.s },
  button: {
    // As high as the other buttons in the row, even if these have more lines.
    flexGrow: 1,
    minHeight: size.button,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingHorizontal: space.s - 1,
    paddingVertical: space.s - 1,
    borderRadius: radius.button,
    // In Windows' high-contrast mode, only the border shows that this is a button.
    borderWidth: 1,
    borderColor: 'transparent',
  },
  main: { backgroundColor: colors.accent },
  quiet: { backgroundColor: colors.tint },
  danger: { backgroundColor: colors.dangerTint },
  resting: { opacity: 0.5 },
  text: { flexShrink: 1, textAlign: 'center' },
  spinner: { position: 'absolute', right: space.l },
  word: {
    maxWidth: '100%',
    minWidth: size.touch,
    minHeight: size.touch,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    paddingHorizontal: space.xs,
    // Centres texts of several lines.
    paddingVertical: space.m,
    borderRadius: radius.field,
  },
  // E-mail addresses have to wrap within the word.
  letters: { flexShrink: 1, minWidth: 0, textAlign: 'center' },
  target: {
    width: size.touch,
    height: size.touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
  },
  round: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
  card: { backgroundColor: colors.card, boxShadow: colors.shadow },
  tint: { backgroundColor: colors.tint },
  bare: {},
  faint: { opacity: 0.3 },
}));

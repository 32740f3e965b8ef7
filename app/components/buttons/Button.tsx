import { Children, memo, use, useRef } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useIsNarrow } from '../look/Flanked';
import { Icon, type IconName } from '../look/Icon';
import { FormSent } from './formSent';
import { Press } from './Press';
import { ScaleButton } from './ScaleButton';
import { Spinner } from '../look/Spinner';
import { AppText } from '../look/texts';
import { themedStyles, type ColorName } from '../look/theme';
import { useStableCallback } from '../look/useStableCallback';

interface ButtonProps {
  /** What happens, in the person's words: "Add a reminder". */
  text: string;
  /** Further taps are ignored until the promise that it may give has settled. */
  onPress: () => unknown;
  /** 'main' once a screen; 'quiet' beside it; 'danger' for what cannot be undone. */
  kind?: 'main' | 'quiet' | 'danger';
  icon?: IconName;
  /** Working on it: the button takes no second press, and a spinner comes after a second. */
  busy?: boolean;
  disabled?: boolean;
  /** Its place among others: `{ flex: 1 }` in a `ButtonRow`. */
  style?: StyleProp<ViewStyle>;
  label?: string;
  testID?: string;
}

const textColors: Record<NonNullable<ButtonProps['kind']>, ColorName> = {
  main: 'onAccent',
  quiet: 'link',
  danger: 'danger',
};

/** A nervous finger taps twice: what it began is not to begin again while it is under way. */
function useOnceAtATime(act: () => unknown): () => void {
  const isRunning = useRef(false);
  return () => {
    if (isRunning.current) return;
    const result = act();
    if (!(result instanceof Promise)) return;
    isRunning.current = true;
    void result.finally(() => (isRunning.current = false));
  };
}

/** A button as wide as its place. */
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
  // On an enlarged page, its words need the room.
  const isNarrow = useIsNarrow();
  const formSent = use(FormSent);
  const press = useOnceAtATime(() => {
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
  /** When the word alone doesn't say it: "Add a symptom" for "Add". */
  label?: string;
}

/** A word that answers: "Save" in a header, "Add" beside a section. */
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
  /** What it does: nothing else says it to a screen reader. */
  label: string;
  onPress?: () => void;
  /** 'card' on the ground, 'tint' on a card, 'bare' inside a row or field. */
  on?: 'card' | 'tint' | 'bare';
  color?: ColorName;
  /** The icon's area takes the colour too: what it stands for is on. */
  filled?: boolean;
  /** It stays pressed, or doesn't. */
  checked?: boolean;
  disabled?: boolean;
  testID?: string;
}

/** A round button with an icon: 40 wide to the eye, 44 to the finger. */
export function IconButton({ onPress, ...look }: IconButtonProps) {
  const press = useStableCallback(onPress);
  return <DrawnIconButton {...look} onPress={onPress && press} />;
}

/** Every screen has some at its edges: they aren't drawn again with every letter that is typed between them. */
const DrawnIconButton = memo(function DrawnIconButton({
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

/** Of two in a row, the main one has the most room, and the one before it a third, or what its longest words need. */
export const most: ViewStyle = { flex: 1000 };
export const rest: ViewStyle = { flexGrow: 1, minWidth: '32%' };

/**
 * Buttons side by side; each that should share the width takes `style={{ flex: 1 }}`. Where the page or its letters are
 * enlarged twofold, they stand below each other.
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
    // As high as its neighbour in a row, where that has more lines.
    flexGrow: 1,
    minHeight: size.button,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingHorizontal: space.s - 1,
    paddingVertical: space.s - 1,
    borderRadius: radius.button,
    // Seen where somebody has set colours of their own, which take the ground away.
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
    // As much above and below several lines as one line has.
    paddingVertical: space.m,
    borderRadius: radius.field,
  },
  // An e-mail address is one long word.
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

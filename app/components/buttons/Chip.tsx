import { memo, useEffect, useRef } from 'react';
import { ScrollView, View, type LayoutChangeEvent } from 'react-native';
import { haptics } from '@/platform/haptics';
import { trackerColors, type TrackerColor } from '@/config/palette';
import { prefersReducedMotion } from '../look/motion';
import { Press } from './Press';
import { useIsNarrow } from '../look/Flanked';
import { AppText } from '../look/texts';
import { themedStyles, useTheme } from '../look/theme';
import { useStableCallback } from '../look/useStableCallback';

interface ChipProps {
  label: string;
  /**
   * The label for screen readers, if the visible one is ambiguous. Must begin with the visible label, for
   * voice control.
   */
  name?: string;
  emoji?: string;
  selected?: boolean;
  onPress?: () => void;
  /** Colours the selected chip like its tracker instead of in the accent colour. */
  tracker?: TrackerColor;
  /** 'radio' for one of several, 'checkbox' for any number. */
  role?: 'radio' | 'checkbox' | 'button';
  disabled?: boolean;
}

/** A small rounded button to choose an option. It looks 34 high and has a touch target of 44. */
export function Chip({ onPress, ...look }: ChipProps) {
  const press = useStableCallback(onPress);
  return <MemoChip {...look} onPress={onPress && press} />;
}

/** Memoized: a check-in step has dozens of chips and renders with every letter of a note. */
const MemoChip = memo(function DrawnChip({
  label,
  name = label,
  emoji,
  selected = false,
  onPress,
  tracker,
  role = 'checkbox',
  disabled,
}: ChipProps) {
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  const theme = useTheme();
  const trackerStyle = selected &&
    tracker && { backgroundColor: theme.tint(tracker), borderColor: trackerColors[tracker] };
  const choose = () => {
    haptics.tap();
    onPress?.();
  };
  return (
    <Press
      role={role}
      aria-label={name}
      aria-checked={role === 'button' ? undefined : selected}
      disabled={disabled || !onPress}
      countsAsInput
      onPress={choose}
      style={[styles.target, disabled && styles.disabled]}
    >
      <View style={[styles.chip, isNarrow && styles.tight, selected && styles.selected, trackerStyle]}>
        <AppText
          type={selected ? 'strongNote' : 'note'}
          color={!selected ? 'text' : tracker ? 'strong' : 'onAccent'}
        >
          {emoji ? `${emoji} ${label}` : label}
        </AppText>
      </View>
    </Press>
  );
});

interface ChipRowProps<Key extends string | number> {
  options: readonly { key: Key; label: string; emoji?: string }[];
  /** The key of the chosen option, or a list of keys if several can be chosen. */
  value: Key | null | readonly Key[];
  /** Called with the pressed key. The owner adds or removes it. */
  onPress: (key: Key) => void;
  /** Wraps the chips over several lines, so that all are visible. Otherwise they form one scrolling line. */
  wrap?: boolean;
  tracker?: TrackerColor;
  /** The label of the group for screen readers. */
  label?: string;
  /** The chips are buttons: each runs an action, and none stays chosen. */
  buttons?: boolean;
}

/** How much of the previous chip stays visible, to show that the line scrolls. In points. */
const peek = 64;

/** Scrolls the line to the chosen chip, at first and whenever the choice changes. */
function useChosenInSight<Key>(value: Key | null | readonly Key[]) {
  const line = useRef<ScrollView>(null);
  const lefts = useRef(new Map<unknown, number>());
  const show = (animated: boolean) => {
    const left = lefts.current.get(value);
    if (left !== undefined) line.current?.scrollTo({ x: Math.max(0, left - peek), animated });
  };
  // eslint-disable-next-line react-hooks/exhaustive-deps -- don't scroll back after the user has scrolled
  useEffect(() => show(!prefersReducedMotion()), [value]);
  const place = (key: Key) => (event: LayoutChangeEvent) => {
    lefts.current.set(key, event.nativeEvent.layout.x);
    if (key === value) show(false);
  };
  return { line, place, onContentSizeChange: () => show(false) };
}

/** A row of filters or answers. */
export function ChipRow<Key extends string | number>(props: ChipRowProps<Key>) {
  const { options, value, onPress, wrap, tracker, label, buttons } = props;
  const styles = useStyles();
  const several = Array.isArray(value);
  const { line, place, onContentSizeChange } = useChosenInSight(value);
  const chips = options.map((option) => (
    // If several chips are chosen, don't scroll to any of them.
    <View key={option.key} onLayout={wrap || several ? undefined : place(option.key)} style={styles.place}>
      <Chip
        label={option.label}
        emoji={option.emoji}
        tracker={tracker}
        role={buttons ? 'button' : several ? 'checkbox' : 'radio'}
        selected={several ? value.includes(option.key) : value === option.key}
        onPress={() => onPress(option.key)}
      />
    </View>
  ));
  const role = buttons ? 'group' : several ? 'toolbar' : 'radiogroup';
  const group = { role, 'aria-label': label } as const;
  if (wrap) {
    return (
      <View {...group} style={styles.wrapped}>
        {chips}
      </View>
    );
  }
  return (
    <ScrollView
      ref={line}
      onContentSizeChange={onContentSizeChange}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.line}
      contentContainerStyle={styles.lineContent}
    >
      <View {...group} style={styles.lineGroup}>
        {chips}
      </View>
    </ScrollView>
  );
}

const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  place: { maxWidth: '100%' },
  target: {
    minHeight: size.touch,
    maxWidth: '100%',
    justifyContent: 'center',
    // Keeps the touch targets of two lines apart.
    paddingVertical: (size.touch - size.chip) / 2,
    borderRadius: radius.round,
  },
  chip: {
    minHeight: size.chip,
    justifyContent: 'center',
    paddingHorizontal: space.m + 2,
    paddingVertical: space.xs,
    borderRadius: size.chip / 2,
    borderWidth: 1,
    borderColor: colors.line,
    backgroundColor: colors.card,
  },
  tight: { paddingHorizontal: space.s },
  selected: { backgroundColor: colors.accent, borderColor: colors.accent },
  disabled: { opacity: 0.45 },
  wrapped: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.s },
  // Extends the line to the screen's edges: a cut-off chip shows that there are more. The vertical margin
  // leaves room for the focus ring.
  line: { flexGrow: 0, flexShrink: 0, marginHorizontal: -space.l, marginVertical: -space.xs },
  lineContent: { paddingHorizontal: space.l, paddingVertical: space.xs },
  lineGroup: { flexDirection: 'row', gap: space.s },
}));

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
  /** For a screen reader, when the label says too little by itself. It begins with the label. */
  name?: string;
  emoji?: string;
  selected?: boolean;
  onPress?: () => void;
  /** A chosen chip takes the tint of its tracker in place of the accent. */
  tracker?: TrackerColor;
  /** 'radio' where one of several is chosen, 'checkbox' where each counts alone. */
  role?: 'radio' | 'checkbox' | 'button';
  disabled?: boolean;
}

/** A small round choice. It looks 34 high and answers over 44. */
export function Chip({ onPress, ...look }: ChipProps) {
  const press = useStableCallback(onPress);
  return <DrawnChip {...look} onPress={onPress && press} />;
}

/** Steps have dozens of them: they aren't drawn again with every letter of a note. */
const DrawnChip = memo(function DrawnChip({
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
  const own = selected &&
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
      onPress={choose}
      style={[styles.target, disabled && styles.disabled]}
    >
      <View style={[styles.chip, isNarrow && styles.tight, selected && styles.selected, own]}>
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
  /** The chosen key, or a list of them where several may be chosen. */
  value: Key | null | readonly Key[];
  /** Called with the key that was pressed; the owner adds or removes it. */
  onPress: (key: Key) => void;
  /** Over several lines, for choices that want to be seen at once. Otherwise one line that scrolls to the screen's edge. */
  wrap?: boolean;
  tracker?: TrackerColor;
  /** What is chosen here, for a screen reader. */
  label?: string;
  /** Each does something at once, and none stays chosen. */
  buttons?: boolean;
}

/** What stays in sight before the chosen chip: there is more. */
const peek = 64;

/** A line that shows the chosen chip: at first, and when another is chosen, by a swipe over the list below for instance. */
function useChosenInSight<Key>(value: Key | null | readonly Key[]) {
  const line = useRef<ScrollView>(null);
  const lefts = useRef(new Map<unknown, number>());
  const show = (animated: boolean) => {
    const left = lefts.current.get(value);
    if (left !== undefined) line.current?.scrollTo({ x: Math.max(0, left - peek), animated });
  };
  // eslint-disable-next-line react-hooks/exhaustive-deps -- a line that was moved by hand stays
  useEffect(() => show(!prefersReducedMotion()), [value]);
  const place = (key: Key) => (event: LayoutChangeEvent) => {
    lefts.current.set(key, event.nativeEvent.layout.x);
    if (key === value) show(false);
  };
  return { line, place, onContentSizeChange: () => show(false) };
}

/** Filters above a list, or the answers to a short question. */
export function ChipRow<Key extends string | number>(props: ChipRowProps<Key>) {
  const { options, value, onPress, wrap, tracker, label, buttons } = props;
  const styles = useStyles();
  const several = Array.isArray(value);
  const { line, place, onContentSizeChange } = useChosenInSight(value);
  const chips = options.map((option) => (
    // Of several chosen ones, none is brought into sight.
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
    // One of two lines doesn't touch the next.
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
  // Out to the screen's edges, so that a chip cut in two shows that there is more.
  // Room above and below for the keyboard's ring, which the line would cut off.
  line: { flexGrow: 0, flexShrink: 0, marginHorizontal: -space.l, marginVertical: -space.xs },
  lineContent: { paddingHorizontal: space.l, paddingVertical: space.xs },
  lineGroup: { flexDirection: 'row', gap: space.s },
}));

import { useEffect, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { haptics } from '@/platform/haptics';
import { Badge } from './Badge';
import { glide, useAnimated } from './motion';
import { Press } from './Press';
import { AppText } from './texts';
import { themedStyles } from './theme';

interface TabsProps<Key extends string | number> {
  /** `count` stands behind the name; `news` is a number that waits to be looked at. */
  options: readonly { key: Key; label: string; count?: number; news?: number }[];
  value: Key;
  onChange: (key: Key) => void;
  /** What is chosen here, for a screen reader. */
  label?: string;
}

/** Two to four views of one screen, side by side. For more, or for filters, take a `ChipRow`. */
export function Tabs<Key extends string | number>({ options, value, onChange, label }: TabsProps<Key>) {
  const styles = useStyles();
  const [width, setWidth] = useState(0);
  const place = options.findIndex((option) => option.key === value);
  const share = (width - 2 * inset) / options.length;
  const slide = useSlide(place * share, width > 0);
  return (
    <View
      role="tablist"
      aria-label={label}
      style={styles.track}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
    >
      {width > 0 && place >= 0 && (
        <Animated.View style={[styles.thumb, { width: share, transform: [{ translateX: slide }] }]} />
      )}
      {options.map(({ key, label: text, count, news }) => {
        const chosen = key === value;
        const choose = () => {
          if (chosen) return;
          haptics.tap();
          onChange(key);
        };
        return (
          <Press key={key} role="tab" aria-selected={chosen} onPress={choose} style={styles.tab}>
            <AppText
              type={chosen ? 'strongText' : 'text'}
              color={chosen ? 'strong' : 'label'}
              numberOfLines={2}
              style={styles.word}
            >
              {count === undefined ? text : `${text} (${count})`}
            </AppText>
            {!!news && <Badge tone="danger">{news}</Badge>}
          </Press>
        );
      })}
    </View>
  );
}

/** Glides to its place, but stands there at once when the strip first knows its width. */
function useSlide(to: number, ready: boolean) {
  const slide = useAnimated(to);
  const started = useRef(false);
  useEffect(() => {
    if (!ready) return;
    if (started.current) glide(slide, to).start();
    else slide.setValue(to);
    started.current = true;
  }, [ready, slide, to]);
  return slide;
}

const inset = 4;
const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  track: { flexDirection: 'row', backgroundColor: colors.tint, borderRadius: radius.field, padding: inset },
  thumb: {
    position: 'absolute',
    left: inset,
    top: inset,
    bottom: inset,
    borderRadius: radius.field - 3,
    backgroundColor: colors.card,
    boxShadow: colors.shadow,
  },
  tab: {
    flex: 1,
    // The strip's own edge answers too.
    marginVertical: -inset,
    minHeight: size.touch + inset,
    flexDirection: 'row',
    gap: space.xs,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 2 * inset,
    paddingHorizontal: space.xs,
    borderRadius: radius.field - 3,
  },
  word: { flexShrink: 1, textAlign: 'center' },
}));

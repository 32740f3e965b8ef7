/*
 * Draws grey placeholder rows while content loads. `SkeletonRows` lays out the shapes in a `Card`
 * and wraps them in `Skeleton`, which fades one opacity value for the whole group, so that all
 * shapes pulse in step. The shapes themselves hold no state and no animation.
 */
import { useEffect } from 'react';
import { Animated, View, type DimensionValue } from 'react-native';
import translations from '@/i18n/translations';
import { Card } from './Card';
import { hasNativeDriver, prefersReducedMotion, useAnimated } from './motion';
import { themedStyles } from './theme';

/** A grey placeholder shape for content that is loading. */
export function SkeletonShape(props: { width?: DimensionValue; height?: number; round?: boolean }) {
  const { width = '100%', height = 14, round } = props;
  const styles = useStyles();
  // Without `round`, the radius stops at 12: a height of 44 gives 12, a height of 14 gives 7. With
  // `round`, 44 gives 22, a circle if the width is 44 too.
  return (
    <View
      style={[styles.shape, { width, height, borderRadius: round ? height / 2 : Math.min(height / 2, 12) }]}
    />
  );
}

/** Pulses its placeholder shapes and tells screen readers that the screen is loading. */
export function Skeleton({ children }: { children: React.ReactNode }) {
  const opacity = useAnimated(1);
  useEffect(() => {
    if (prefersReducedMotion()) return;
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 800, useNativeDriver: hasNativeDriver });
    // One cycle takes 1.6 seconds and ends at the opacity of 1 where it began, so the loop
    // restarts without a jump.
    const pulse = Animated.loop(Animated.sequence([fade(0.5), fade(1)]));
    pulse.start();
    // The loop has no end of its own, so it must be stopped on unmount.
    return () => pulse.stop();
  }, [opacity]);
  return (
    <Animated.View role="progressbar" aria-label={translations.loading} aria-busy style={{ opacity }}>
      {children}
    </Animated.View>
  );
}

/**
 * Neighbouring lines differ in length. The index wraps around: the fourth row gets 54% and then
 * 62%.
 */
const widths: DimensionValue[] = ['62%', '48%', '70%', '54%'];

/** A placeholder for a card of rows. */
export function SkeletonRows({ count = 3 }: { count?: number }) {
  const styles = useStyles();
  return (
    <Skeleton>
      <Card>
        {Array.from({ length: count }, (_, index) => (
          <View key={index} style={styles.row}>
            <SkeletonShape width={44} height={44} />
            <View style={styles.words}>
              <SkeletonShape width={widths[index % widths.length]} />
              <SkeletonShape width={widths[(index + 1) % widths.length]} height={10} />
            </View>
          </View>
        ))}
      </Card>
    </Skeleton>
  );
}

const useStyles = themedStyles(({ colors, size, space }) => ({
  shape: { backgroundColor: colors.line },
  row: {
    minHeight: size.row + space.xs,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
  words: { flex: 1, gap: space.s },
}));

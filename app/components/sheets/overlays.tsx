import { useEffect, useRef, useState } from 'react';
import { Animated, Text, View } from 'react-native';
import translations from '@/i18n/translations';
import { FadeInView } from '../look/FadeInView';
import { Icon } from '../look/Icon';
import { TopLayer } from './Layer';
import { animateTo, hasNativeDriver, prefersReducedMotion, useAnimated } from '../look/motion';
import { Spinner } from '../look/Spinner';
import { themedStyles, useTheme } from '../look/theme';

interface SpinnerOverlayProps {
  visible: boolean;
  /** Replaces the spinner, for example by a progress bar. */
  children?: React.ReactNode;
}

/** Blocks all touches during a critical operation. Stays invisible for the first second. */
export function SpinnerOverlay({ visible, children }: SpinnerOverlayProps) {
  const styles = useStyles();
  if (!visible) return null;
  return (
    <TopLayer aria-label={translations.loading}>
      <View style={styles.middle} aria-live="polite">
        {children ? (
          <View style={[styles.fills, styles.backdrop, styles.middle]}>{children}</View>
        ) : (
          <LateSpinner />
        )}
      </View>
    </TopLayer>
  );
}

/** A spinner that only appears after a second. */
function LateSpinner() {
  const styles = useStyles();
  const [late, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), 1000);
    return () => clearTimeout(timer);
  }, []);
  if (!late) return null;
  return (
    <FadeInView style={[styles.fills, styles.backdrop, styles.middle]}>
      <View style={styles.panel}>
        <Spinner size="large" delay={0} />
      </View>
    </FadeInView>
  );
}

interface AnimationModalProps {
  visible: boolean;
  /** Shown in the middle of the animation. Defaults to a check mark. */
  emoji?: string;
  /** Called when the animation has ended. The owner then sets `visible` to false. */
  animationFinish?: () => void;
}

/** A short celebration above the screen. */
export function AnimationModal({ visible, emoji, animationFinish }: AnimationModalProps) {
  const styles = useStyles();
  return (
    <TopLayer visible={visible} animationType="fade" aria-label={translations.done}>
      <View style={[styles.middle, styles.lightBackdrop]}>
        <Burst emoji={emoji} onEnd={animationFinish} />
      </View>
    </TopLayer>
  );
}

/** Shows the animation of `AnimationModal` above a page that stays usable. */
export function PassingBurst({ onEnd }: { onEnd: () => void }) {
  const styles = useStyles();
  return (
    <View aria-hidden pointerEvents="none" style={[styles.fills, styles.middle]}>
      <Burst onEnd={onEnd} />
    </View>
  );
}

/** In milliseconds. Also applies with "reduce motion". */
const burstTime = 1000;

const sparks = Array.from({ length: 12 }, (_, index) => ({
  angle: `${index * 30}deg`,
  color: (['accent', 'done', 'attention'] as const)[index % 3],
  far: index % 2 === 0 ? 1 : 0.78,
}));

/** Animates all sparks as one view: slow phones render Reports at the same time. */
function Burst({ emoji, onEnd }: { emoji?: string; onEnd?: () => void }) {
  const styles = useStyles();
  const { colors } = useTheme();
  const scale = useAnimated(0);
  const spread = useAnimated(0);
  const end = useRef(onEnd);
  useEffect(() => {
    end.current = onEnd;
  }, [onEnd]);
  useEffect(() => {
    const grow = prefersReducedMotion()
      ? animateTo(scale, 1)
      : Animated.spring(scale, { toValue: 1, speed: 14, bounciness: 12, useNativeDriver: hasNativeDriver });
    const motion = Animated.parallel([grow, animateTo(spread, 1, { duration: burstTime })]);
    motion.start();
    const timer = setTimeout(() => end.current?.(), burstTime);
    return () => {
      motion.stop();
      clearTimeout(timer);
    };
  }, [scale, spread]);
  return (
    <View style={styles.burst}>
      {!prefersReducedMotion() && (
        <Animated.View
          style={[
            styles.fills,
            styles.middle,
            {
              opacity: spread.interpolate({ inputRange: [0, 0.6, 1], outputRange: [1, 1, 0] }),
              transform: [{ scale: spread.interpolate({ inputRange: [0, 1], outputRange: [0.35, 1] }) }],
            },
          ]}
        >
          {sparks.map(({ angle, color, far }) => (
            <View
              key={angle}
              style={[
                styles.spark,
                {
                  backgroundColor: colors[color],
                  transform: [{ rotate: angle }, { translateY: -115 * far }],
                },
              ]}
            />
          ))}
        </Animated.View>
      )}
      <Animated.View style={[styles.heart, { transform: [{ scale }] }]}>
        {emoji ? (
          <Text allowFontScaling={false} style={styles.emoji}>
            {emoji}
          </Text>
        ) : (
          <Icon name="check" size={56} weight={2.5} color="white" />
        )}
      </Animated.View>
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, space }) => ({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  fills: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  backdrop: { backgroundColor: colors.backdrop },
  lightBackdrop: { backgroundColor: 'rgba(0, 0, 0, 0.2)' },
  panel: { padding: space.xl, borderRadius: radius.card, backgroundColor: colors.card },
  burst: { width: 240, height: 240, alignItems: 'center', justifyContent: 'center' },
  spark: { position: 'absolute', width: 8, height: 18, borderRadius: 4 },
  heart: {
    width: 104,
    height: 104,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 52,
    backgroundColor: colors.done,
  },
  emoji: { fontSize: 56, lineHeight: 72 },
}));

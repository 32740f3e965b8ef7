import { useEffect, useRef, useState } from 'react';
import { Animated, Text, View } from 'react-native';
import translations from '@/i18n/translations';
import { FadeInView } from '../look/FadeInView';
import { Icon } from '../look/Icon';
import { TopLayer } from './Layer';
import { glide, hasNativeDriver, prefersReducedMotion, useAnimated } from '../look/motion';
import { Spinner } from '../look/Spinner';
import { themedStyles, useTheme } from '../look/theme';

interface SpinnerOverlayProps {
  visible: boolean;
  /** Shown in place of the spinner: what is going on, and how far it is. */
  children?: React.ReactNode;
}

/** Takes every touch while something must not be disturbed. Nothing is seen of it in the first second. */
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
  /** In the middle of the burst; a tick without it. */
  emoji?: string;
  /** The burst has played. The owner sets `visible` to false. */
  animationFinish?: () => void;
}

/** A short celebration over the screen, played once. */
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

/** The same over a page that is in use meanwhile: it takes no touch. */
export function PassingBurst({ onEnd }: { onEnd: () => void }) {
  const styles = useStyles();
  return (
    <View aria-hidden pointerEvents="none" style={[styles.fills, styles.middle]}>
      <Burst onEnd={onEnd} />
    </View>
  );
}

/** In milliseconds. Without motion it stands as long. */
const burstTime = 1000;

const sparks = Array.from({ length: 12 }, (_, index) => ({
  angle: `${index * 30}deg`,
  color: (['accent', 'done', 'attention'] as const)[index % 3],
  far: index % 2 === 0 ? 1 : 0.78,
}));

/** All sparks fly as one: a slow phone has Reports to draw meanwhile. */
function Burst({ emoji, onEnd }: { emoji?: string; onEnd?: () => void }) {
  const styles = useStyles();
  const { colors } = useTheme();
  const grown = useAnimated(0);
  const spread = useAnimated(0);
  const end = useRef(onEnd);
  useEffect(() => {
    end.current = onEnd;
  }, [onEnd]);
  useEffect(() => {
    const grow = prefersReducedMotion()
      ? glide(grown, 1)
      : Animated.spring(grown, { toValue: 1, speed: 14, bounciness: 12, useNativeDriver: hasNativeDriver });
    const motion = Animated.parallel([grow, glide(spread, 1, { duration: burstTime })]);
    motion.start();
    const timer = setTimeout(() => end.current?.(), burstTime);
    return () => {
      motion.stop();
      clearTimeout(timer);
    };
  }, [grown, spread]);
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
      <Animated.View style={[styles.heart, { transform: [{ scale: grown }] }]}>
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

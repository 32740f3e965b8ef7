import { useState } from 'react';
import { Animated, View } from 'react-native';
import { Icon, type IconName } from '../look/Icon';
import { animateTo, useAnimated, useDrag } from '../look/motion';
import { Press } from '../buttons/Press';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';

interface SwipeRowProps {
  /**
   * The action behind the row. It appears on a swipe, and when the keyboard or a screen reader focuses it.
   */
  action: { text: string; icon: IconName; label: string; onPress: () => void };
  children: React.ReactNode;
}

const width = 92;

/**
 * The action is almost transparent while the row is closed, because its colour would show at the rounded
 * corners. Not fully, as screen readers skip invisible elements.
 */
const actionOpacity: Animated.InterpolationConfigType = {
  inputRange: [-4, 0],
  outputRange: [1, 0.02],
  extrapolate: 'clamp',
};

/** A row that reveals an action when it is swiped to the left. */
export function SwipeRow({ action, children }: SwipeRowProps) {
  const styles = useStyles();
  const moved = useAnimated(0);
  const [isOpen, setOpen] = useState(false);
  const slide = (opens: boolean) => {
    setOpen(opens);
    animateTo(moved, opens ? -width : 0).start();
  };
  const start = isOpen ? -width : 0;
  const handlers = useDrag({
    isDrag: ({ dx, dy }) => Math.abs(dx) > 10 && Math.abs(dx) > 2 * Math.abs(dy) && (isOpen || dx < 0),
    onMove: ({ dx }) => moved.setValue(Math.max(-width, Math.min(0, start + dx))),
    onEnd: ({ dx, vx }) => slide(start + dx + vx * 80 < -width / 2),
  });
  const act = () => {
    slide(false);
    action.onPress();
  };
  return (
    <View style={styles.whole}>
      <Animated.View {...handlers} style={[styles.front, { transform: [{ translateX: moved }] }]}>
        {children}
      </Animated.View>
      <Animated.View style={[styles.behind, { opacity: moved.interpolate(actionOpacity) }]}>
        <Press
          aria-label={action.label}
          onPress={act}
          onFocus={() => slide(true)}
          onBlur={() => slide(false)}
          style={styles.action}
        >
          <Icon name={action.icon} size={20} color="white" />
          <AppText type="strongNote" color="white" numberOfLines={1}>
            {action.text}
          </AppText>
        </Press>
      </Animated.View>
    </View>
  );
}

const useStyles = themedStyles(({ colors }) => ({
  whole: { overflow: 'hidden' },
  front: { zIndex: 1, backgroundColor: colors.card },
  behind: { position: 'absolute', top: 0, bottom: 0, right: 0, width },
  action: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    backgroundColor: colors.danger,
  },
}));

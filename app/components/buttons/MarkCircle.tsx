import { useEffect, useRef } from 'react';
import { Animated, View } from 'react-native';
import { Icon, type IconName } from '../look/Icon';
import { animateTo, useAnimated } from '../look/motion';
import { keepsColorsInHighContrast, useTheme, type AnyColor } from '../look/theme';
import { Toggle } from './Toggle';

interface MarkCircleProps {
  on: boolean;
  /**
   * Makes the circle a control of its own. Without it, the circle only displays the state, and the
   * surrounding row handles taps.
   */
  onPress?: (on: boolean) => void;
  /** The label for screen readers, such as "Mesalazine taken". */
  label?: string;
  /** Use 'done' for completed and 'accent' for chosen items. */
  color?: AnyColor;
  /** Defaults to a check mark. */
  icon?: IconName;
  disabled?: boolean;
}

/** The round check mark at the end of a row. It fills when it is marked. */
export function MarkCircle({ on, onPress, label, color = 'done', icon, disabled }: MarkCircleProps) {
  const { size } = useTheme();
  const circle = <Circle on={on} color={color} icon={icon} />;
  if (!onPress) return circle;
  return (
    <Toggle
      role="checkbox"
      on={on}
      onChange={onPress}
      label={label}
      disabled={disabled}
      style={{
        width: size.touch,
        height: size.touch,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: 22,
      }}
    >
      {circle}
    </Toggle>
  );
}

function Circle({ on, color, icon = 'check' }: { on: boolean; color: AnyColor; icon?: IconName }) {
  const theme = useTheme();
  const filled = useAnimated(on ? 1 : 0);
  const shown = useRef(on);
  useEffect(() => {
    // Animate only real changes. Otherwise a list would animate all its circles when it opens.
    if (shown.current === on) return;
    shown.current = on;
    animateTo(filled, on ? 1 : 0).start();
  }, [filled, on]);
  const round = { width: 32, height: 32, borderRadius: 16 };
  return (
    <View
      style={[
        round,
        keepsColorsInHighContrast,
        { borderWidth: 2, borderColor: on ? theme.color(color) : theme.colors.placeholder },
      ]}
    >
      {icon !== 'check' && !on && (
        <View style={[round, { margin: -2, alignItems: 'center', justifyContent: 'center' }]}>
          <Icon name={icon} size={16} weight={2.5} color="placeholder" />
        </View>
      )}
      <Animated.View
        style={[
          round,
          { position: 'absolute', left: -2, top: -2, alignItems: 'center', justifyContent: 'center' },
          { backgroundColor: theme.color(color), opacity: filled, transform: [{ scale: filled }] },
        ]}
      >
        <Icon name={icon} size={18} weight={3} color={theme.dark && color === 'done' ? 'ground' : 'white'} />
      </Animated.View>
    </View>
  );
}

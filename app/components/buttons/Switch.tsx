/*
 * Draws an on/off switch, either as a bare display or as a control. `Track` draws the state from
 * `on` alone; with `onChange`, `Switch` wraps it in `Toggle`, which reports the opposite of `on`.
 * The knob moves only once the caller passes the new `on` back.
 */
import { useEffect } from 'react';
import { Animated, View } from 'react-native';
import { animateTo, useAnimated } from '../look/motion';
import { keepsColorsInHighContrast, useTheme } from '../look/theme';
import { Toggle } from './Toggle';

interface SwitchProps {
  on: boolean;
  /**
   * Makes the switch a control of its own. Without it, the switch only displays the state, and the
   * surrounding row handles taps.
   */
  onChange?: (on: boolean) => void;
  /** The label for screen readers. */
  label?: string;
  disabled?: boolean;
}

/** A switch for settings that apply at once. */
export function Switch({ on, onChange, label, disabled }: SwitchProps) {
  // Stays above the early return, so that the order of hooks is the same with and without
  // `onChange`.
  const { size } = useTheme();
  const track = <Track on={on} />;
  if (!onChange) return track;
  return (
    <Toggle
      role="switch"
      on={on}
      onChange={onChange}
      label={label}
      disabled={disabled}
      style={{ height: size.touch, justifyContent: 'center', borderRadius: 22, opacity: disabled ? 0.4 : 1 }}
    >
      {track}
    </Toggle>
  );
}

function Track({ on }: { on: boolean }) {
  const { colors } = useTheme();
  // From 0 for off to 1 for on; it drives both the knob's shift and the colour's opacity.
  const place = useAnimated(on ? 1 : 0);
  useEffect(() => {
    animateTo(place, on ? 1 : 0, { duration: 150 }).start();
  }, [place, on]);
  // The knob's travel: 50 wide, minus 24 for the knob and 3 of margin on both sides, leaves 20.
  const left = place.interpolate({ inputRange: [0, 1], outputRange: [0, 20] });
  const track = { width: 50, height: 30, borderRadius: 15 };
  return (
    <View style={[track, keepsColorsInHighContrast, { backgroundColor: colors.placeholder }]}>
      <Animated.View
        style={[track, { position: 'absolute', backgroundColor: colors.switchOn, opacity: place }]}
      />
      <Animated.View
        style={{
          width: 24,
          height: 24,
          margin: 3,
          borderRadius: 12,
          backgroundColor: colors.white,
          boxShadow: '0px 1px 3px rgba(12, 19, 38, 0.25)',
          transform: [{ translateX: left }],
        }}
      />
    </View>
  );
}

import { Platform } from 'react-native';

interface Adjustable {
  label: string;
  /** The current value in words. */
  text: string;
  /** Changes the value by one step. */
  step: (by: 1 | -1) => void;
}

/**
 * Returns the accessibility props of a slider-like control: phones' screen readers change its value by swipes
 * and don't read its children.
 */
export const adjustableProps = ({ label, text, step }: Adjustable) =>
  ({
    accessible: true,
    accessibilityRole: 'adjustable',
    accessibilityLabel: label,
    accessibilityValue: { text },
    // VoiceOver changes the value without them, and would offer them under their English names.
    accessibilityActions:
      Platform.OS === 'android' ? [{ name: 'increment' }, { name: 'decrement' }] : undefined,
    onAccessibilityAction: ({ nativeEvent }: { nativeEvent: { actionName: string } }) =>
      step(nativeEvent.actionName === 'increment' ? 1 : -1),
  }) as const;

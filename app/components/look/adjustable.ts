interface Adjustable {
  label: string;
  /** What it stands at, in words. */
  text: string;
  /** One step on or back. */
  step: (by: 1 | -1) => void;
}

/** For a phone's screen reader: one control with a value, which a swipe changes. What is drawn inside is not said. */
export const adjustable = ({ label, text, step }: Adjustable) =>
  ({
    accessible: true,
    accessibilityRole: 'adjustable',
    accessibilityLabel: label,
    accessibilityValue: { text },
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }: { nativeEvent: { actionName: string } }) =>
      step(nativeEvent.actionName === 'increment' ? 1 : -1),
  }) as const;

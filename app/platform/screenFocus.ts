import { AccessibilityInfo, type View } from 'react-native';
import { announce } from './announce';

/** On phones, the system moves the screen reader's focus to new screens. */
export const screenFocus = {
  start: (): void => undefined,
  setVisible: (_frame: unknown, _isShown: boolean): void => undefined,
  keepsFieldFocus: (): boolean => false,
  /** The system doesn't notice that the content of a screen was replaced. */
  focusHeading: (heading: string): void => announce(heading),
  /** Moves the screen reader's focus to a control. iOS can't move it to a text. */
  moveTo: (control: View | null): void => {
    if (control) AccessibilityInfo.sendAccessibilityEvent(control, 'focus');
  },
  makeNextTabStop:
    (_frame: unknown): (() => void) =>
    () =>
      undefined,
  coverPage: (): (() => void) => () => undefined,
};

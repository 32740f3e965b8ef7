import { announce } from './announce';

/** On phones, the system moves the screen reader's focus to new screens. */
export const screenFocus = {
  start: (): void => undefined,
  setVisible: (_frame: unknown, _isShown: boolean): void => undefined,
  keepsFieldFocus: (): boolean => false,
  /** The system doesn't notice that the content of a screen was replaced. */
  focusHeading: (heading: string): void => announce(heading),
  makeNextTabStop:
    (_frame: unknown): (() => void) =>
    () =>
      undefined,
  coverPage: (): (() => void) => () => undefined,
};

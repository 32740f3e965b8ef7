/** On phones, the system moves the screen reader's focus to new screens. */
export const screenFocus = {
  start: (): void => undefined,
  setVisible: (_frame: unknown, _isShown: boolean): void => undefined,
  keepsFieldFocus: (): boolean => false,
  focusHeading: (): void => undefined,
  makeNextTabStop:
    (_frame: unknown): (() => void) =>
    () =>
      undefined,
  coverPage: (): (() => void) => () => undefined,
};

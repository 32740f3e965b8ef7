/** On a phone, the system leads a screen reader from screen to screen by itself. */
export const screenFocus = {
  start: (): void => undefined,
  setShown: (_frame: unknown, _isShown: boolean): void => undefined,
  staysInField: (): boolean => false,
  begin: (): void => undefined,
  comesNext:
    (_aside: unknown): (() => void) =>
    () =>
      undefined,
  coverPage: (): (() => void) => () => undefined,
};

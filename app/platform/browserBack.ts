/** On phones, sheets receive the back button directly. */
export const browserBack = {
  start: (): void => undefined,
  handle:
    (_onBack: () => void): (() => void) =>
    () =>
      undefined,
};

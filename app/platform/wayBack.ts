/** On a phone, whatever lies above a page hears of the way back by itself. */
export const wayBack = {
  start: (): void => undefined,
  take:
    (_onBack: () => void): (() => void) =>
    () =>
      undefined,
};

/** On phones, a tap always goes to the element on which it began. */
export const touchTargets = {
  start: (): void => undefined,
};

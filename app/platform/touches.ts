/** On a phone, a touch is for what it began on by itself. */
export const touches = {
  start: (): void => undefined,
};

/** On a phone the picture of the start covers the screen until the app is drawn. */
export const ground = {
  set: (_color: string): void => undefined,
};

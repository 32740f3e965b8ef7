/** Browsers show the page's background colour until the app is drawn. */
export const splashScreen = {
  keep: (): void => undefined,
  hide: (): void => undefined,
};

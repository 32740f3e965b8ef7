/** A browser shows the page's own ground until the app is drawn. */
export const startPicture = {
  keep: (): void => undefined,
  hide: (): void => undefined,
};

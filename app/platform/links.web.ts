/** In browsers, a link to the app loads the page again. */
export const links = {
  /** Returns the path in the address bar. */
  address: (): string | null => window.location.pathname,
  takeLaunchLink: async (): Promise<string | null> => window.location.href,
  onOpened: (_listener: (link: string) => void) => () => undefined,
};

/** In browsers, a link to the app loads the page again. */
export const links = {
  address: (): string | null => window.location.pathname,
  launchedBy: async (): Promise<string | null> => window.location.href,
  onOpened: (_listener: (link: string) => void) => () => undefined,
};

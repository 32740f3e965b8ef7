/** In a browser a link loads the page anew. */
export const links = {
  address: (): string | null => window.location.pathname,
  launchedBy: async (): Promise<string | null> => window.location.href,
  onOpened: (_listener: (link: string) => void) => () => undefined,
};

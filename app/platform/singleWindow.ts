/** A phone shows the app once. */
export const singleWindow = {
  /** Resolves when this window owns the journal; `onLost` is told when a newer one took it over. */
  own: async (_onLost: () => void): Promise<void> => undefined,
};

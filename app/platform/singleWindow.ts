/** On phones, the app has only one window. */
export const singleWindow = {
  /** Resolves when this window owns the journal. Calls `onLost` when a newer window takes it over. */
  claim: async (_onLost: () => void): Promise<void> => undefined,
};

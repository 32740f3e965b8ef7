/** Phones have the app's files installed. */
export const cacheAppFiles = (_languages: readonly string[]): void => undefined;
/** Phones keep the app's storage until the app is deleted. */
export const persistStorage = (_hasUnsentChanges?: boolean): void => undefined;

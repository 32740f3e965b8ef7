/** Phones have all code from the start. */
export const preloadSharedCode = (): void => undefined;

export const isLazyCodeCached = (): boolean => true;

/** Browsers have no native modules. */
export const nativeModule = (): null => null;

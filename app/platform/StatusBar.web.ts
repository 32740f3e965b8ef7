/** Browsers have no status bar. */
export const StatusBar = () => null;

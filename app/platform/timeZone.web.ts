/** A browser's clock travels along. */
export const hasOldTimeZone = (): boolean => false;

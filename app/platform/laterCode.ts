/** A phone has all of the app's code from the start. */
export const bringSharedCode = (): void => undefined;

export const hasLaterCode = (): boolean => true;

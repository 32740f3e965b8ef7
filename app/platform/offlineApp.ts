/** A phone has the app's files anyway. */
export const keepAppFiles = (): void => undefined;

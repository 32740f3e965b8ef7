/** A phone has the app's files anyway. */
export const keepAppFiles = (_languages: readonly string[]): void => undefined;
/** It clears the app's storage with the app only. */
export const keepStorage = (): void => undefined;

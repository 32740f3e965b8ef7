/** Browsers don't run pages that aren't open. */
export function onWakeUp(_work: () => Promise<void>): void {}

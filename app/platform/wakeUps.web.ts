/** A browser wakes no page that nobody has open. */
export function onWakeUp(_work: () => Promise<void>): void {}

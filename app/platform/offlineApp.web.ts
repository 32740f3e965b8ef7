/** Keeps the app's files in the browser, so that it opens without a connection. Live reload does without. */
export function keepAppFiles(): void {
  if (__DEV__ || !('serviceWorker' in navigator)) return;
  navigator.serviceWorker.register('/offline.js').catch(() => undefined);
}

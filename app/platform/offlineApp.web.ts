/**
 * Installs the service worker, which caches the app's files for offline use. Of the translations, it caches
 * only the given languages. Development builds run without it.
 */
export function cacheAppFiles(languages: readonly string[]): void {
  if (__DEV__ || !('serviceWorker' in navigator)) return;
  startServiceWorker(languages).catch(() => undefined);
}

/** Registers the service worker. If it is running already, only tells it the languages. */
async function startServiceWorker(languages: readonly string[]): Promise<void> {
  const { serviceWorker } = navigator;
  const activeWorker = (await serviceWorker.getRegistration())?.active;
  if (activeWorker) activeWorker.postMessage({ languages });
  else await serviceWorker.register(`/offline.js?languages=${languages.join(',')}`);
}

/**
 * Asks the browser not to delete the app's storage when space runs low. Firefox asks the user, at each start until
 * they allow it: there, this only does something while changes are unsent.
 */
export function persistStorage(hasUnsentChanges = false): void {
  if (hasUnsentChanges || !navigator.userAgent.includes('Firefox'))
    void navigator.storage?.persist?.().catch(() => undefined);
}

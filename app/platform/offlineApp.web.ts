/**
 * Keeps the app's files in the browser, so that it opens without a connection: of the languages only those that are
 * named. Live reload does without.
 */
export function keepAppFiles(languages: readonly string[]): void {
  if (__DEV__ || !('serviceWorker' in navigator)) return;
  keepFiles(languages).catch(() => undefined);
}

async function keepFiles(languages: readonly string[]): Promise<void> {
  const { serviceWorker } = navigator;
  const keeper = (await serviceWorker.getRegistration())?.active;
  if (keeper) keeper.postMessage({ languages });
  else await serviceWorker.register(`/offline.js?languages=${languages.join(',')}`);
}

/** A browser that needs room clears what it likes, unsent entries too, unless it was asked not to. */
export const keepStorage = (): void => void navigator.storage?.persist?.().catch(() => undefined);

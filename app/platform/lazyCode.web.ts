// Sets the bundle loader that is wrapped below. `import 'expo'` does so, too, but adds 7 kB that only phones
// need to the first screen's code.
require('expo/src/Expo.fx');

type Load = (address: string) => Promise<void>;

const loader = globalThis as { __loadBundleAsync?: Load };

/**
 * Loads the bundle that several screens share before the first lazy screen. The build writes its address into
 * the page. Development builds have none.
 */
export function preloadSharedCode(): void {
  const load = loader.__loadBundleAsync;
  const shared = document.querySelector<HTMLMetaElement>('meta[name=shared-code]')?.content;
  if (!load || !shared) return;
  loader.__loadBundleAsync = async (address) => {
    // Load the shared bundle first: a screen that runs without it fails for good, as the loader doesn't run
    // it a second time.
    await load(shared);
    await load(address);
  };
}

/** True if the service worker has cached the lazy bundles, so that loading them needs no connection. */
export const isLazyCodeCached = (): boolean => !!navigator.serviceWorker?.controller;

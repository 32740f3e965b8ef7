// Sets the loader that is told about the shared code below.
import 'expo';

type Load = (address: string) => Promise<void>;

const loader = globalThis as { __loadBundleAsync?: Load };

/**
 * Has the code that several screens share fetched before the first screen that isn't part of the app's first download.
 * The build names it in the page; live reload does without.
 */
export function bringSharedCode(): void {
  const load = loader.__loadBundleAsync;
  const shared = document.querySelector<HTMLMetaElement>('meta[name=shared-code]')?.content;
  if (!load || !shared) return;
  loader.__loadBundleAsync = async (address) => {
    // A screen that came without it could never run, not even when it is fetched again.
    await load(shared);
    await load(address);
  };
}

/** Whether code that isn't part of the first download is kept by the browser: nothing waits for a line then. */
export const hasLaterCode = (): boolean => !!navigator.serviceWorker?.controller;

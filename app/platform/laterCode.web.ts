// Sets the loader that is told about the shared code below.
import 'expo';

type Load = (address: string) => Promise<void>;

const loader = globalThis as { __loadBundleAsync?: Load };

/** The build writes addresses into the page; live reload does without. */
const addressOf = (code: 'shared-code' | 'app-code'): string | undefined =>
  document.querySelector<HTMLMetaElement>(`meta[name=${code}]`)?.content;

/** What this start has asked for so far. */
const asked = new Set<string>();

/** The page has run it already. What could not be fetched is gone from it. */
const isHere = (address: string): boolean => document.querySelector(`script[src="${address}"]`) !== null;

/** Has the code that several screens share fetched before the first screen that isn't part of the app's first download. */
export function bringSharedCode(): void {
  const load = loader.__loadBundleAsync;
  const shared = addressOf('shared-code');
  if (!load || !shared) return;
  const bring = async (address: string) => {
    asked.add(address);
    if (!isHere(address)) await load(address);
  };
  loader.__loadBundleAsync = async (address) => {
    // A screen that came without it could never run, not even when it is fetched again.
    await bring(shared);
    await bring(address);
  };
}

/** Once the first screen stands: what it needed, the page runs ahead at the next start (`scripts/lib/project.mjs`). */
export function keepStartCode(): void {
  try {
    localStorage.setItem('startCode', JSON.stringify({ app: addressOf('app-code'), files: [...asked] }));
  } catch {
    // A browser that keeps nothing fetches it anew.
  }
}

/** Whether code that isn't part of the first download is kept by the browser: nothing waits for a line then. */
export const hasLaterCode = (): boolean => !!navigator.serviceWorker?.controller;

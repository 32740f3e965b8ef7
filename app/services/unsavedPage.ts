import { appState } from '@/platform/appState';
import { deviceInfo } from '@/platform/deviceInfo';
import { storage } from '@/platform/storage';
import { journal } from './data';

interface UnsavedPage {
  route: string;
  /** Includes the unsaved changes. */
  params: object;
}

const storePage = (page: UnsavedPage | null) =>
  void journal.store({ unsavedPage: page && JSON.stringify(page) }).catch(() => undefined);

/**
 * Stores a page with its unsaved changes whenever the user leaves the app, since the phone may then end it.
 * Returns a function that stops this: call it when the changes are saved, or when the page closes.
 */
export function keepWhileAway(findPage: () => UnsavedPage): (isUnsaved: boolean) => void {
  if (deviceInfo.platform === 'web') return () => undefined;
  const stop = appState.watch((stage) => storePage(stage === 'background' ? findPage() : null));
  return (isUnsaved) => {
    stop();
    // Android has closed the app's window, as after a change of the font size. The next one opens the page again.
    if (isUnsaved && appState.isOffScreen()) return;
    storePage(null);
  };
}

let taken: UnsavedPage | null = null;

/** Returns at a start the page that had unsaved changes when the phone ended the app, or null. */
export async function takeUnsavedPage(): Promise<UnsavedPage | null> {
  const page = await storage.get('unsavedPage');
  // An app that was started in the background may be ended again before the user sees the page.
  if (page) appState.whenInForeground(() => storePage(null));
  taken = page && JSON.parse(page);
  return taken;
}

/** Returns the page's parameters with its unsaved changes, if `takeUnsavedPage` has returned this page. */
export const unsavedParamsOf = (route: string): object | undefined =>
  taken?.route === route ? taken.params : undefined;

import { singleWindow } from '@/platform/singleWindow';
import { preloadRows } from '@/platform/storage';
import { deferredRows } from '@/services/journal/rowKeys';
import { onceAsync } from './once';
import { ownership } from './ownership';

/**
 * Makes this browser window the only one that reads and writes the journal. Call it first of all: the browser
 * does it in another process, while the app's code runs.
 */
export const claimJournal = onceAsync(async () => {
  await singleWindow.claim(() => ownership.lose());
  preloadRows(deferredRows());
});

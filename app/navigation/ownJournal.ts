import { singleWindow } from '@/platform/singleWindow';
import { preloadRows } from '@/platform/storage';
import { deferredRows } from '@/services/journal/rowKeys';
import { untilDone } from './once';
import { ownership } from './ownership';

/**
 * Makes this window the one that reads and writes the journal. A browser keeps that in another process: to be called
 * first of all, so that it is on its way while the app's code runs.
 */
export const ownJournal = untilDone(async () => {
  await singleWindow.own(() => ownership.lose());
  preloadRows(deferredRows());
});

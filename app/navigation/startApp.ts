import { above, journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';

let started: Promise<void> | null = null;

/**
 * Wires the floors together and loads the journal. Nothing is read, written, sent or shown before it is done. A
 * start that failed can be tried again.
 */
export function startApp(): Promise<void> {
  started ??= start().catch((error) => {
    started = null;
    throw error;
  });
  return started;
}

async function start(): Promise<void> {
  above.sendProgress = (left, isRunning) => {
    GlobalStore.setAssyncInProgress(isRunning);
    GlobalStore.setSyncCount(left);
    GlobalStore.setSyncProgress(isRunning ? 1 : 0);
  };
  journal.onChange((keys, source) => void GlobalStore.followRecords(keys, source));
  await journal.load();
}

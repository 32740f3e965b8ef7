/**
 * Returns a function that calls `run`, but never twice at a time. Calls during a run share one more run
 * after it, as the current one may have missed their changes.
 */
export function coalesceRuns(run: () => Promise<void>): () => Promise<void> {
  let running: Promise<void> | null = null;
  let isOutdated = false;
  const runUntilCurrent = async () => {
    do {
      isOutdated = false;
      await run();
    } while (isOutdated);
  };
  return () => {
    isOutdated = running !== null;
    running ??= runUntilCurrent().finally(() => (running = null));
    return running;
  };
}

/** Returns a function that runs `work` only on the first call. */
export function once(work: () => void): () => void {
  let isDone = false;
  return () => {
    if (isDone) return;
    isDone = true;
    work();
  };
}

/**
 * Returns a function whose callers all share the result of one run. If the run fails, the next call tries
 * again.
 */
export function onceAsync<Value>(work: () => Promise<Value>): () => Promise<Value> {
  let result: Promise<Value> | null = null;
  return () =>
    (result ??= work().catch((error) => {
      result = null;
      throw error;
    }));
}

/** Work that is done at the first call only. */
export function once(work: () => void): () => void {
  let isDone = false;
  return () => {
    if (isDone) return;
    isDone = true;
    work();
  };
}

/** Work whose callers all share one result. When it fails, the next call tries again. */
export function untilDone<Value>(work: () => Promise<Value>): () => Promise<Value> {
  let result: Promise<Value> | null = null;
  return () =>
    (result ??= work().catch((error) => {
      result = null;
      throw error;
    }));
}

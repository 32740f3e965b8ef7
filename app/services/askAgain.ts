/**
 * One question at a time. Whoever asks while an answer is on its way may know more than that answer: it is asked for once more
 * after it.
 */
export function askAgain(ask: () => Promise<void>): () => Promise<void> {
  let asking: Promise<void> | null = null;
  let isOutdated = false;
  const askUntilNewest = async () => {
    do {
      isOutdated = false;
      await ask();
    } while (isOutdated);
  };
  return () => {
    isOutdated = asking !== null;
    asking ??= askUntilNewest().finally(() => (asking = null));
    return asking;
  };
}

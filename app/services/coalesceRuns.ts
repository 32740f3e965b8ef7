/**
 * Returns a function that calls `run`, but never twice at a time. Calls during a run share one more run
 * after it, as the current one may have missed their changes. That run gets the arguments of the last call,
 * and all calls resolve to its result.
 */
export function coalesceRuns<Args extends unknown[], Result>(
  run: (...args: Args) => Promise<Result>,
): (...args: Args) => Promise<Result> {
  let running: Promise<Result> | null = null;
  let waiting: Args | null = null;
  const runUntilCurrent = async (args: Args): Promise<Result> => {
    try {
      let result = await run(...args);
      while (waiting) {
        const next: Args = waiting;
        waiting = null;
        result = await run(...next);
      }
      return result;
    } finally {
      // Reset it here and not in a later callback: a call in between would never get its run.
      running = null;
      waiting = null;
    }
  };
  return (...args) => {
    if (running) waiting = args;
    return (running ??= runUntilCurrent(args));
  };
}

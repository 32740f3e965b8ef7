interface Engine {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean;
    onUnhandled(id: number, error: unknown): void;
  }): void;
}

/** A fatal error ends the app. It waits for the report so long, in milliseconds. */
const patience = 1_000;

/**
 * Has the errors reported that nobody caught. What the phone does about them it does all the same. `report` resolves
 * when it is out.
 */
export function watchUncaught(report: (error: unknown) => Promise<void>): void {
  const before = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    const isLate = new Promise((resolve) => setTimeout(resolve, patience));
    const goOn = () => before(error, isFatal);
    void Promise.race([report(error), isLate]).then(goOn, goOn);
  });
  // In development React Native tracks rejections itself, to show them.
  if (__DEV__) return;
  const { HermesInternal: engine } = globalThis as { HermesInternal?: Engine };
  engine?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, error) => void report(error),
  });
}

interface Engine {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean;
    onUnhandled(id: number, error: unknown): void;
  }): void;
}

/** How long a fatal error waits for its report before it ends the app, in milliseconds. */
const maxReportTime = 1_000;

/**
 * Reports uncaught errors and unhandled rejections. `report` resolves when the report is sent. The phone's
 * own error handling follows.
 */
export function reportUncaughtErrors(report: (error: unknown) => Promise<void>): void {
  const formerHandler = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    const timeout = new Promise((resolve) => setTimeout(resolve, maxReportTime));
    const callFormerHandler = () => formerHandler(error, isFatal);
    void Promise.race([report(error), timeout]).then(callFormerHandler, callFormerHandler);
  });
  // In development, React Native itself tracks rejections and shows them.
  if (__DEV__) return;
  const { HermesInternal: engine } = globalThis as { HermesInternal?: Engine };
  engine?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, error) => void report(error),
  });
}

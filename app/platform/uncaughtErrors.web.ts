/** Reports uncaught errors and unhandled rejections. The browser also logs them in its console. */
export function reportUncaughtErrors(report: (error: unknown) => Promise<void>): void {
  // Events without an error are notices of the browser, such as "ResizeObserver loop".
  window.addEventListener('error', ({ error }) => void (error && report(error)));
  window.addEventListener('unhandledrejection', ({ reason }) => {
    // Playing a sound was interrupted by another sound: not an error.
    if (reason?.name !== 'AbortError') void report(reason);
  });
}

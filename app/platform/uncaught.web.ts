/** Has the errors reported that nobody caught. The browser shows them in its console all the same. */
export function watchUncaught(report: (error: unknown) => Promise<void>): void {
  // What comes without an error is a notice of the browser's own.
  window.addEventListener('error', ({ error }) => void (error && report(error)));
  window.addEventListener('unhandledrejection', ({ reason }) => {
    // Broken off on purpose: a sound, because another one was chosen.
    if (reason?.name !== 'AbortError') void report(reason);
  });
}

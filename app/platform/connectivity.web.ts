/** Whether the browser is connected to any network. */
export const connectivity = {
  current: async (): Promise<boolean> => navigator.onLine,
  /** Calls the listener with the current state and on each change. Returns a function that unsubscribes. */
  watch(listener: (connected: boolean) => void): () => void {
    const report = () => listener(navigator.onLine);
    window.addEventListener('online', report);
    window.addEventListener('offline', report);
    report();
    return () => {
      window.removeEventListener('online', report);
      window.removeEventListener('offline', report);
    };
  },
};

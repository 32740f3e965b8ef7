/** Whether the browser is connected to any network. */
export const connectivity = {
  current: async (): Promise<boolean> => navigator.onLine,
  watch(listener: (connected: boolean) => void): () => void {
    const tell = () => listener(navigator.onLine);
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    tell();
    return () => {
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
    };
  },
};

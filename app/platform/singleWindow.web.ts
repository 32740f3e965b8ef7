import { giveUpDatabase, openDatabase } from './browserDatabase.web';

const lockName = 'journal';

/** A page of ours, shown inside the app, may link to the app: that opens here, not as another app in the first one. */
function leavesFrame(): boolean {
  const { top, location } = window;
  try {
    if (!top || top === window || top.location.origin !== location.origin) return false;
  } catch {
    return false; // Another site's page.
  }
  top.location.href = location.href;
  return true;
}

/** Two windows with a memory of their own would write over each other: the newest one owns the journal. */
export const singleWindow = {
  own: (onLost: () => void): Promise<void> =>
    new Promise((resolve) => {
      if (leavesFrame()) return;
      const opened = openDatabase();
      // Browsers offer locks to pages with a safe address only.
      if (!navigator.locks) return resolve(opened);
      const untilLost = () => {
        resolve(opened);
        return new Promise<never>(() => undefined);
      };
      navigator.locks.request(lockName, { steal: true }, untilLost).catch(() => {
        giveUpDatabase();
        onLost();
      });
    }),
};

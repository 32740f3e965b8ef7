import { checkClaim, claimDatabase, giveUpDatabase, openDatabase } from './browserDatabase.web';

const lockName = 'journal';
const newestWindow = 'newestWindow';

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

/** Browsers offer locks to pages with a safe address only. Elsewhere the journal itself says whose it is. */
async function ownWithoutLock(onLost: () => void): Promise<void> {
  // Where there is no room for a name, there is none for anything that could be written over.
  await claimDatabase(onLost).catch(() => undefined);
  // The others hear of it, and look.
  window.addEventListener('storage', ({ key }) => key === newestWindow && void checkClaim());
  localStorage.setItem(newestWindow, String(Date.now()));
}

/** Two windows with a memory of their own would write over each other: the newest one owns the journal. */
export const singleWindow = {
  own: (onLost: () => void): Promise<void> =>
    new Promise((resolve) => {
      if (leavesFrame()) return;
      const opened = openDatabase();
      if (!navigator.locks) return resolve(ownWithoutLock(onLost));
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

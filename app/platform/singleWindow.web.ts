import { checkClaim, claimDatabase, giveUpDatabase, openDatabase } from './browserDatabase.web';

const lockName = 'journal';
const newestWindow = 'newestWindow';

/**
 * If a page inside the app has opened the app a second time in its frame, shows that address in the
 * whole window instead. Returns true if so.
 */
function leaveFrame(): boolean {
  const { top, location } = window;
  try {
    if (!top || top === window || top.location.origin !== location.origin) return false;
  } catch {
    return false; // The frame belongs to another site.
  }
  top.location.href = location.href;
  return true;
}

/**
 * Reloads the page if the browser shows it again from memory after the user left it. Safari has released its
 * lock by then, and another window may have changed the journal.
 */
const reloadKeptPage = ({ persisted }: PageTransitionEvent) => {
  if (persisted) window.location.reload();
};

/** Fallback for pages without https, which have no Web Locks API: the database itself records its owner. */
async function ownWithoutLock(onLost: () => void): Promise<void> {
  // If the owner can't be stored for lack of space, no window can overwrite anything either.
  await claimDatabase(onLost).catch(() => undefined);
  // Other windows receive a storage event and check whether they still own the journal.
  window.addEventListener('storage', ({ key }) => key === newestWindow && void checkClaim());
  localStorage.setItem(newestWindow, String(Date.now()));
}

/**
 * Two windows with their own in-memory journal would overwrite each other's changes: only the newest window
 * stays active.
 */
export const singleWindow = {
  claim: (onLost: () => void): Promise<void> =>
    new Promise((resolve) => {
      if (leaveFrame()) return;
      window.addEventListener('pageshow', reloadKeptPage);
      const opened = openDatabase();
      if (!navigator.locks) return resolve(ownWithoutLock(onLost));
      /** Called when this window gets the lock. Keeps it until another window steals it. */
      const holdLock = () => {
        resolve(opened);
        return new Promise<never>(() => undefined);
      };
      navigator.locks.request(lockName, { steal: true }, holdLock).catch(() => {
        giveUpDatabase();
        onLost();
      });
    }),
};

import { giveUpDatabase, openDatabase } from './browserDatabase.web';

const lockName = 'journal';

/** Two windows with a memory of their own would write over each other: the newest one owns the journal. */
export const singleWindow = {
  own: (onLost: () => void): Promise<void> =>
    new Promise((resolve) => {
      openDatabase();
      // Browsers offer locks to pages with a safe address only.
      if (!navigator.locks) return resolve();
      const untilLost = () => {
        resolve();
        return new Promise<never>(() => undefined);
      };
      navigator.locks.request(lockName, { steal: true }, untilLost).catch(() => {
        giveUpDatabase();
        onLost();
      });
    }),
};

/** The object stores of the app's IndexedDB: key-value rows, encrypted secrets with their key, and files. */
const stores = ['rows', 'secrets', 'files'] as const;
export type StoreName = (typeof stores)[number];

let openConnection: Promise<IDBDatabase> | null = null;
let wasOpened = false;
let isGivenUp = false;

/**
 * Called when another window has taken over the journal. From then on, reads and writes in this window never
 * resolve.
 */
export function giveUpDatabase(): void {
  isGivenUp = true;
}

const ownerRow = 'window';
interface Claim {
  name: string;
  onLost(): void;
}
let claim: Claim | null = null;

/**
 * Fallback for browsers without the Web Locks API: stores this window's name in the database. Each later
 * write first checks that the name is still the same.
 */
export async function claimDatabase(onLost: () => void): Promise<void> {
  const name = `${Date.now()} ${Math.random()}`;
  await transact('rows', 'readwrite', (store) => void store.put(name, ownerRow));
  claim = { name, onLost };
}

/** Gives up the database if a newer window has claimed it. */
export async function checkClaim(): Promise<void> {
  if (claim) await transact('rows', 'readwrite', () => undefined);
}

/**
 * Calls `run` if this window still owns the database. Otherwise aborts the transaction and calls `onLost`.
 * Checks this within the transaction, so that no other window can claim the database before the write.
 */
function runIfOwner(transaction: IDBTransaction, { name, onLost }: Claim, run: () => void): void {
  const owner = transaction.objectStore('rows').get(ownerRow);
  owner.onsuccess = () => {
    if (owner.result === name) return run();
    giveUpDatabase();
    transaction.abort();
    onLost();
  };
}

/**
 * Starts the app anew, signed out. Called if the user has cleared the browser's data while the app was open: what
 * they would log from then on could not be sent, and nothing would say whose it is.
 */
function restartEmpty(): void {
  giveUpDatabase();
  window.location.reload();
}

/** Opens the database again. While the browser deletes it, that fails. */
function reopen(): void {
  if (!isGivenUp) connect().catch(() => setTimeout(reopen, 1000));
}

function open(): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open('journal', 2);
    request.onupgradeneeded = ({ oldVersion }) => {
      if (wasOpened && oldVersion === 0) restartEmpty();
      const database = request.result;
      for (const name of stores)
        if (!database.objectStoreNames.contains(name)) database.createObjectStore(name);
    };
    request.onsuccess = () => {
      const database = request.result;
      wasOpened = true;
      // A tab with a newer app version wants to upgrade the database. The next call opens it again.
      database.onversionchange = () => {
        database.close();
        openConnection = null;
      };
      // The browser closed the database, maybe to delete it.
      database.onclose = () => {
        openConnection = null;
        reopen();
      };
      // After `restartEmpty`, the new database stays empty, also if the user was just logging something.
      if (!isGivenUp) resolve(database);
    };
    request.onerror = () => reject(request.error);
  });
}

function connect(): Promise<IDBDatabase> {
  openConnection ??= open().catch((error) => {
    openConnection = null;
    throw error;
  });
  return openConnection;
}

/** Opens the database early. Errors are ignored here: the first transaction reports them. */
export const openDatabase = async (): Promise<void> => void (await connect().catch(() => undefined));

/**
 * Runs one transaction. `work` returns its last request if it reads. Resolves with the result of that request,
 * once all writes are on disk. Never resolves after `giveUpDatabase`.
 */
export async function transact<T>(
  name: StoreName,
  mode: IDBTransactionMode,
  work: (store: IDBObjectStore) => IDBRequest<T> | void,
): Promise<T> {
  if (isGivenUp) return new Promise(() => undefined);
  const connection = await connect();
  return new Promise((resolve, reject) => {
    const transaction = connection.transaction(name, mode, { durability: 'strict' });
    let request: IDBRequest<T> | void;
    const start = () => {
      request = work(transaction.objectStore(name));
      // Safari keeps a left page in memory. A transaction that it hasn't committed yet would block the app's next
      // page forever. Work on "secrets" adds requests later, so it can't be committed here.
      if (name !== 'secrets') transaction.commit();
    };
    if (claim && name === 'rows' && mode === 'readwrite') runIfOwner(transaction, claim, start);
    else start();
    transaction.oncomplete = () => {
      const finish = () => resolve((request ? request.result : undefined) as T);
      // Chrome completes a committed transaction before it delivers values of more than 64 kB.
      if (request?.readyState === 'pending') request.addEventListener('success', finish);
      else finish();
    };
    transaction.onabort = transaction.onerror = ({ target }) => {
      if (!isGivenUp) reject((target as IDBTransaction | IDBRequest).error);
    };
  });
}

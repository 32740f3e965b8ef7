/** The browser's database of the app: texts, the app's files, and keys that never leave it. */
const stores = ['rows', 'secrets', 'files'] as const;
export type StoreName = (typeof stores)[number];

let opened: Promise<IDBDatabase> | null = null;
let isGivenUp = false;

/** The journal belongs to another window now: whatever still runs here reads and writes nothing any more. */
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
 * Writes this window's name into the journal itself, for browsers without locks: from then on each change asks first
 * whether it still stands there.
 */
export async function claimDatabase(onLost: () => void): Promise<void> {
  const name = `${Date.now()} ${Math.random()}`;
  await transact('rows', 'readwrite', (store) => void store.put(name, ownerRow));
  claim = { name, onLost };
}

/** Gives the database up when a newer window has claimed it. */
export async function checkClaim(): Promise<void> {
  if (claim) await transact('rows', 'readwrite', () => undefined);
}

/** Goes on in the same transaction, so that nobody can come in between. */
function ifStillOurs(transaction: IDBTransaction, { name, onLost }: Claim, goOn: () => void): void {
  const owner = transaction.objectStore('rows').get(ownerRow);
  owner.onsuccess = () => {
    if (owner.result === name) return goOn();
    giveUpDatabase();
    transaction.abort();
    onLost();
  };
}

function open(): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open('journal', 2);
    request.onupgradeneeded = () => {
      const database = request.result;
      for (const name of stores)
        if (!database.objectStoreNames.contains(name)) database.createObjectStore(name);
    };
    request.onsuccess = () => {
      const database = request.result;
      // Another tab runs a newer app, or the browser took the database away: the next call opens it anew.
      database.onversionchange = () => {
        database.close();
        opened = null;
      };
      database.onclose = () => (opened = null);
      resolve(database);
    };
    request.onerror = () => reject(request.error);
  });
}

function database(): Promise<IDBDatabase> {
  opened ??= open().catch((error) => {
    opened = null;
    throw error;
  });
  return opened;
}

/** Opens it ahead of the first transaction, which tells if that fails. */
export const openDatabase = async (): Promise<void> => void (await database().catch(() => undefined));

/** Runs one transaction. Resolves with what `work` asked for, once everything it wrote is on disk. */
export async function transact<T>(
  name: StoreName,
  mode: IDBTransactionMode,
  work: (store: IDBObjectStore) => IDBRequest<T> | void,
): Promise<T> {
  if (isGivenUp) return new Promise(() => undefined);
  const present = await database();
  return new Promise((resolve, reject) => {
    const transaction = present.transaction(name, mode, { durability: 'strict' });
    let request: IDBRequest<T> | void;
    const begin = () => (request = work(transaction.objectStore(name)));
    if (claim && name === 'rows' && mode === 'readwrite') ifStillOurs(transaction, claim, begin);
    else begin();
    transaction.oncomplete = () => resolve((request ? request.result : undefined) as T);
    transaction.onabort = transaction.onerror = () => {
      if (!isGivenUp) reject(transaction.error);
    };
  });
}

/*
 * Keeps texts by key in one SQLite table, over a single connection that the first call opens.
 * Database work passes through `enqueue`, which starts a call when the one before it has settled.
 * The other methods build on a few queries: prefixes become key ranges, and removals become
 * changes to null. Reading in the background takes a separate turn for each row, so other calls
 * can slip in between.
 */
import { openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';
import type { KeyRange, KeyValueStorage } from './storage.types';

/**
 * `synchronous = FULL` makes SQLite sync the log at each commit, so that a finished write survives
 * a power failure. Without a rowid, the table itself is ordered by key, which suits the range
 * queries.
 */
async function open(): Promise<SQLiteDatabase> {
  const database = await openDatabaseAsync('journal.db');
  await database.execAsync(
    'PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; PRAGMA busy_timeout = 5000;' +
      'CREATE TABLE IF NOT EXISTS rows (key TEXT PRIMARY KEY NOT NULL, value TEXT NOT NULL) WITHOUT ROWID;',
  );
  return database;
}

let openConnection: Promise<SQLiteDatabase> | null = null;

function connect(): Promise<SQLiteDatabase> {
  // A failed attempt is forgotten, so the next call tries to open the database again instead of
  // receiving the old error.
  openConnection ??= open().catch((error) => {
    openConnection = null;
    throw error;
  });
  return openConnection;
}

let lastTurn: Promise<unknown> = Promise.resolve();

/**
 * Runs one call after the other. They share a connection, so a read during a transaction would see half of
 * its changes.
 */
function enqueue<T>(work: (rows: SQLiteDatabase) => Promise<T>): Promise<T> {
  // `work` must not wait for another call of `storage`: that call would be queued behind it, and
  // neither would ever finish.
  const turn = lastTurn.then(connect).then(work);
  // The queue goes on after a failure, while the caller still gets the error through `turn`.
  lastTurn = turn.catch(() => undefined);
  return turn;
}

/** Returns the range of keys that start with a prefix. No key sorts after the last Unicode character. */
const prefixRange = (prefix: string): KeyRange => [prefix, `${prefix}\u{10ffff}`];

interface Row {
  key: string;
  value: string;
}

const asRecord = (rows: Row[]): Record<string, string> =>
  Object.fromEntries(rows.map(({ key, value }) => [key, value]));

/** Only browsers need this: their database answers slowly. */
export const preloadRows = (_skippedRanges: KeyRange[]): void => undefined;

/** Stores texts by key in an SQLite database. */
export const storage: KeyValueStorage = {
  get: (key) =>
    enqueue(
      async (rows) =>
        (await rows.getFirstAsync<Row>('SELECT value FROM rows WHERE key = ?', key))?.value ?? null,
    ),

  async getMany(keys) {
    if (keys.length === 0) return {};
    // One placeholder per key: three keys give "?,?,?".
    const places = keys.map(() => '?').join();
    return enqueue(async (rows) =>
      asRecord(await rows.getAllAsync<Row>(`SELECT key, value FROM rows WHERE key IN (${places})`, keys)),
    );
  },

  getAll: (prefix) => storage.getBetween(prefixRange(prefix)),

  async readInBackground(prefix, onRow) {
    for (const key of await storage.keys(prefix)) {
      // A row may be removed after the keys were listed. It then reads as null and is skipped;
      // rows added since then aren't reported.
      const text = await storage.get(key);
      if (text !== null) onRow(key, text);
      await new Promise((resolve) => setTimeout(resolve));
    }
  },

  // With the range from "a" to "c", the keys "a" and "b" are returned, but "c" is not.
  getBetween: (keys) =>
    enqueue(async (rows) =>
      asRecord(await rows.getAllAsync<Row>('SELECT key, value FROM rows WHERE key >= ? AND key < ?', keys)),
    ),

  setMany: (changes) =>
    enqueue((rows) =>
      rows.withTransactionAsync(async () => {
        // If one change fails, the transaction rolls back and none of them is kept.
        for (const [key, value] of Object.entries(changes)) {
          if (value === null) await rows.runAsync('DELETE FROM rows WHERE key = ?', key);
          else await rows.runAsync('INSERT OR REPLACE INTO rows (key, value) VALUES (?, ?)', key, value);
        }
      }),
    ),

  // The keys "a" and "b" become `{ a: null, b: null }`, so they disappear together, and a key
  // listed twice counts once.
  remove: (keys) => storage.setMany(Object.fromEntries(keys.map((key) => [key, null]))),

  keys: (prefix = '') =>
    enqueue(async (rows) =>
      (
        await rows.getAllAsync<Row>('SELECT key FROM rows WHERE key >= ? AND key < ?', prefixRange(prefix))
      ).map(({ key }) => key),
    ),
};

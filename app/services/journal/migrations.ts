import type { KeyValueStorage } from '@/platform/storage.types';
import {
  quarantinePrefix,
  attemptedWritesKey,
  journalPrefix,
  lastOnlineDateKey,
  pastMonthPrefix,
  keysWithPrefix,
  writePrefix,
} from './rowKeys';
import type { RowChanges } from './StoredRows';

type Migration<Stored> = (stored: Stored) => Stored;

/**
 * Migrations of stored data, oldest first: the first one turns version 1 into version 2, the second one
 * version 2 into 3. Add one whenever the format of stored data changes. Never remove one: a phone may be
 * updated after years. Data without a version has version 1.
 */
export const migrations = {
  /** All rows of the journal by key, without the unsent writes. */
  journal: [] as Migration<Record<string, string>>[],
  /** One unsent write. */
  write: [] as Migration<any>[],
  /** One value of the secure storage. */
  secret: [] as Migration<string>[],
};
type Kind = keyof typeof migrations;

/** Returns the version that this app stores. */
export const currentVersion = (kind: Kind): number => migrations[kind].length + 1;

/** Migrates data from the version in which it was stored to the current one. */
export function migrate<Stored>(kind: Kind, stored: Stored, version = 1): Stored {
  const missing: Migration<any>[] = migrations[kind].slice(version - 1);
  return missing.reduce((older, step) => step(older), stored);
}

/** Returns the key to which an unreadable row moves. */
export const quarantineKey = (key: string): string => `${quarantinePrefix}${Date.now()}/${key}`;

export const journalVersionKey = `${journalPrefix}form`;
export const journalVersionIn = (rows: Record<string, string>): number =>
  Number(rows[journalVersionKey]) || 1;

/**
 * Migrates the stored journal from `storedVersion` to the current version. If a newer app wrote it, its
 * rows move to quarantine, and the service sends everything again. Unsent writes stay in both cases.
 */
export async function migrateStoredJournal(storage: KeyValueStorage, storedVersion: number): Promise<void> {
  const rows = {
    ...(await storage.getBetween(keysWithPrefix(journalPrefix))),
    ...(await storage.getAll(pastMonthPrefix)),
  };
  for (const key of Object.keys(rows)) if (key === journalVersionKey || isOfQueue(key)) delete rows[key];
  const deletedRows: RowChanges = Object.fromEntries(Object.keys(rows).map((key) => [key, null]));
  const isNewer = storedVersion > currentVersion('journal');
  const next = isNewer
    ? Object.fromEntries(Object.entries(rows).map(([key, text]) => [quarantineKey(key), text]))
    : migrate('journal', rows, storedVersion);
  await storage.setMany({
    ...deletedRows,
    ...next,
    [journalVersionKey]: String(currentVersion('journal')),
    ...(isNewer && { [lastOnlineDateKey]: null }),
  });
}

const isOfQueue = (key: string): boolean => key.startsWith(writePrefix) || key === attemptedWritesKey;

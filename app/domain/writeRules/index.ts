import type { CachedRecords } from '../records/cachedRecords';
import { accountWrites } from './accountWrites';
import { careTeamWrites } from './careTeamWrites';
import { listChangedFields } from '../records/changedFields';
import { itemWrites } from './itemWrites';
import { journalWrites } from './journalWrites';
import { libraryWrites } from './libraryWrites';
import { logWrites } from './logWrites';
import { planWrites } from './planWrites';
import { recordWrites } from './recordWrites';
import type { Write, WriteRule } from '../records/writes';

const plainWrite: WriteRule = {};

/** The rules of all writes that need one, by path. */
const writeRules: Record<string, WriteRule> = {
  ...logWrites,
  ...planWrites,
  ...itemWrites,
  ...accountWrites,
  ...careTeamWrites,
  ...recordWrites,
  ...journalWrites,
  ...libraryWrites,
};

const byAddress = new Map(Object.entries(writeRules).map(([path, rule]) => [addressOf(path), rule]));

/** Normalizes a path: "/api/x/" and "api/x" are the same address. */
export function addressOf(path: string): string {
  return path
    .replace(/\/+/g, '/')
    .replace(/^\/|\/$/g, '')
    .toLowerCase();
}

/** Returns the fields that a save changes in the cached records. Returns undefined if it creates a record. */
export function findChangedFields(records: CachedRecords, { path, data }: Write): string[] | undefined {
  const comparedPairs = writeRule(path).pairWithCached?.(records, data);
  return comparedPairs && listChangedFields(comparedPairs);
}

export const writeRule = (path: string): WriteRule => byAddress.get(addressOf(path)) ?? plainWrite;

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

/**
 * Returns a path in lower case and without slashes at its ends, so that "/api/X/" and "api/x" have the
 * same rule.
 */
export function addressOf(path: string): string {
  return path
    .replace(/\/+/g, '/')
    .replace(/^\/|\/$/g, '')
    .toLowerCase();
}

/**
 * Returns the fields that a save changes in the cached records; an empty list means that nothing
 * changes. Returns undefined if the save creates a record, or if its rule has no `pairWithCached`.
 */
export function findChangedFields(records: CachedRecords, { path, data }: Write): string[] | undefined {
  const comparedPairs = writeRule(path).pairWithCached?.(records, data);
  return comparedPairs && listChangedFields(comparedPairs);
}

/** Returns the rule for a path; an empty one if it has none. */
export const writeRule = (path: string): WriteRule => byAddress.get(addressOf(path)) ?? plainWrite;

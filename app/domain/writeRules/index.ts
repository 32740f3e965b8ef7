import type { CachedRecords } from '../records/cachedRecords';
import { accountWrites } from './accountWrites';
import { careTeamWrites } from './careTeamWrites';
import { changedFields } from '../records/changedFields';
import { itemWrites } from './itemWrites';
import { journalWrites } from './journalWrites';
import { libraryWrites } from './libraryWrites';
import { logWrites } from './logWrites';
import { planWrites } from './planWrites';
import { recordWrites } from './recordWrites';
import type { Write, WriteRule } from '../records/writes';

const plainWrite: WriteRule = {};

/** Every kind of write that is more than a plain one, by its path. */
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

/** The address that a path reaches: "/api/x/" and "api/x" are one. */
export function addressOf(path: string): string {
  return path
    .replace(/\/+/g, '/')
    .replace(/^\/|\/$/g, '')
    .toLowerCase();
}

/** What a save changes in the records as they show now; nothing when it makes one, or says no more than that. */
export function changedIn(records: CachedRecords, { path, data }: Write): string[] | undefined {
  const pairs = writeRule(path).saidBefore?.(records, data);
  return pairs && changedFields(pairs);
}

export const writeRule = (path: string): WriteRule => byAddress.get(addressOf(path)) ?? plainWrite;

import { accountWrites } from './accountWrites';
import { conditionWrites } from './conditionWrites';
import { itemWrites } from './itemWrites';
import { journalWrites } from './journalWrites';
import { logWrites } from './logWrites';
import { planWrites } from './planWrites';
import { recordWrites } from './recordWrites';
import type { WriteRule } from './types';

const plainWrite: WriteRule = {};

/** Every kind of write that is more than a plain one, by its path. */
const writeRules: Record<string, WriteRule> = {
  ...logWrites,
  ...planWrites,
  ...itemWrites,
  ...accountWrites,
  ...recordWrites,
  ...conditionWrites,
  ...journalWrites,
};

const byAddress = new Map(Object.entries(writeRules).map(([path, rule]) => [addressOf(path), rule]));

/** The address that a path reaches: "/api/x/" and "api/x" are one. */
export function addressOf(path: string): string {
  return path
    .replace(/\/+/g, '/')
    .replace(/^\/|\/$/g, '')
    .toLowerCase();
}

export const writeRule = (path: string): WriteRule => byAddress.get(addressOf(path)) ?? plainWrite;

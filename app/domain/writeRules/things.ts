import { localIdsIn } from '../records/localIds';
import { addressOf, writeRule } from './index';
import { thing } from '../records/rows';
import type { Write } from '../records/writes';

/** What a write is about. */
export interface Things {
  /** What it makes, changes or deletes. */
  changes: ReadonlySet<string>;
  /** All that it speaks of, the same things included. */
  names: ReadonlySet<string>;
}

const known = new WeakMap<Write, Things>();

/** Writes are never changed in place, so each is looked at once. */
export function thingsOf(write: Write): Things {
  const before = known.get(write);
  if (before) return before;
  const { touches, needs } = writeRule(write.path);
  // Without a word about it, all writes of one address are about the same thing.
  const changes = touches?.(write.data, write.changed) ?? [addressOf(write.path)];
  const text = JSON.stringify(write.data) ?? '';
  const names = [
    ...changes,
    ...(needs?.(write.data, write.local) ?? []),
    ...localIdsIn(text),
    ...plansIn(text),
  ];
  const things = { changes: new Set(changes), names: new Set(names) };
  known.set(write, things);
  return things;
}

const plansIn = (text: string): string[] =>
  [...text.matchAll(/"(?:\w+_)?stack_id":"?(\d+)/g)].map(([, id]) => thing('plan', id));

/** The number of the only plan that a write speaks of. */
export function onlyPlanOf(write: Write): string | undefined {
  const plans = [...thingsOf(write).names].filter((name) => name.startsWith('plan '));
  return plans.length === 1 ? plans[0].slice('plan '.length) : undefined;
}

export const share = (some: ReadonlySet<string>, others: ReadonlySet<string>): boolean => {
  for (const one of some) if (others.has(one)) return true;
  return false;
};

/** Whether one of the two changes something that the other speaks of: then their order matters. */
export const areTied = (one: Things, other: Things): boolean =>
  share(one.changes, other.names) || share(other.changes, one.names);

/** The things of many writes together. */
export class ThingSet implements Things {
  readonly changes = new Set<string>();
  readonly names = new Set<string>();

  add({ changes, names }: Things): void {
    for (const one of changes) this.changes.add(one);
    for (const one of names) this.names.add(one);
  }
}

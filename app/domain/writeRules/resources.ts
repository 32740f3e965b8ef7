import { findLocalIds } from '../records/localIds';
import { addressOf, writeRule } from './index';
import { resourceKey } from '../records/rows';
import type { Write } from '../records/writes';

/**
 * The keys of the records that a write is about, such as "plan 12". They decide which writes must keep their
 * order.
 */
export interface Resources {
  /** Records that the write creates, changes or deletes. */
  changes: ReadonlySet<string>;
  /** All records that the write refers to, including the changed ones. */
  names: ReadonlySet<string>;
}

const known = new WeakMap<Write, Resources>();

/** Returns the resources of a write. Cached, as writes are never mutated. */
export function findResources(write: Write): Resources {
  const before = known.get(write);
  if (before) return before;
  const { touches, needs } = writeRule(write.path);
  // Without a rule, all writes to one address depend on each other.
  const changes = touches?.(write.data, write.changed) ?? [addressOf(write.path)];
  const text = JSON.stringify(write.data) ?? '';
  const names = [
    ...changes,
    ...(needs?.(write.data, write.local) ?? []),
    ...findLocalIds(text),
    ...findPlansIn(text),
  ];
  const resources = { changes: new Set(changes), names: new Set(names) };
  known.set(write, resources);
  return resources;
}

/** Finds the plans that the JSON text of a request names, as resources. */
const findPlansIn = (text: string): string[] =>
  [...text.matchAll(/"(?:\w+_)?stack_id":"?(\d+)/g)].map(([, id]) => resourceKey('plan', id));

/** Returns the id of the plan that a write refers to; undefined if it refers to none or to several. */
export function findOnlyPlan(write: Write): string | undefined {
  const plans = [...findResources(write).names].filter((name) => name.startsWith('plan '));
  return plans.length === 1 ? plans[0].slice('plan '.length) : undefined;
}

export const haveCommon = (some: ReadonlySet<string>, others: ReadonlySet<string>): boolean => {
  for (const key of some) if (others.has(key)) return true;
  return false;
};

/** True if one of two writes changes something that the other refers to, so that their order matters. */
export const areDependent = (one: Resources, other: Resources): boolean =>
  haveCommon(one.changes, other.names) || haveCommon(other.changes, one.names);

/** The combined resources of several writes. */
export class ResourceSet implements Resources {
  readonly changes = new Set<string>();
  readonly names = new Set<string>();

  add({ changes, names }: Resources): void {
    for (const key of changes) this.changes.add(key);
    for (const key of names) this.names.add(key);
  }
}

import type { Id } from '../records/records';

/** The address of a public plan: it carries the plan's name, for whoever reads it, and ends in its number. */
export function planLink(start: string, { id, name }: { id: Id; name: string }): string {
  const words = encodeURIComponent(name.trim().replace(/\s+/g, '-'));
  return `${start}stack-${words}-${id}?utm_source=app`;
}

/** The number of the plan that the last part of such an address names; nothing for a plan of the store. */
export function linkedPlan(part: unknown): Id | undefined {
  const [, id] = /^stack-(?:.*-)?(\d+)$/.exec(String(part)) ?? [];
  return id === undefined ? undefined : Number(id);
}

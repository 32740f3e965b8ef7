import type { Id } from '../records/records';

/** Returns the web address of a public plan. The name in it is only for people: the id at its end counts. */
export function createPlanLink(start: string, { id, name }: { id: Id; name: string }): string {
  const words = encodeURIComponent(name.trim().replace(/\s+/g, '-'));
  return `${start}stack-${words}-${id}?utm_source=app`;
}

/** Returns the plan's id from the last part of its web address; undefined if it is a plan of the store. */
export function parsePlanLink(part: unknown): Id | undefined {
  const [, id] = /^stack-(?:.*-)?(\d+)$/.exec(String(part)) ?? [];
  return id === undefined ? undefined : Number(id);
}

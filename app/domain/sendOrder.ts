import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId } from './same';
import { writeRule } from './writeRules';
import type { Write } from './writeRules/types';

const first = 0;
const last = 4;
const deletionsFirst = ['api/stacks/delete_plan', 'api/stacks/delete_from_stack'];

/**
 * The order of a send run. Deletions and saves of new items go before the logs that refer to them; without logs
 * only the deletions move. A plan made offline goes first when something names it, and writes about one thing
 * never overtake each other: an item deleted after it was saved must not come back.
 */
export function sendOrder<W extends Write>(writes: readonly W[]): W[] {
  const hasLogs = writes.some((write) => write.path === apiEndpoints.CREATE_LOG_ENDPOINT);
  const usualLevel = (write: W): number => {
    if (hasLogs) return writeRule(write.path).level ?? last;
    return deletionsFirst.includes(write.path) ? first + 1 : last;
  };

  const levels = new Map<W, number>();
  const levelOfThing = new Map<string, number>();
  for (const write of writes) {
    const things = writeRule(write.path).touches?.(write.data) ?? [];
    const earlier = things.map((thing) => levelOfThing.get(thing) ?? first);
    const isNamedPlan =
      write.path === apiEndpoints.CREATE_PLAN_ENDPOINT && isNamed(write.data.randomId, write, writes);
    const level = isNamedPlan ? first : Math.max(usualLevel(write), ...earlier);
    levels.set(write, level);
    for (const thing of things) levelOfThing.set(thing, level);
  }
  return [...writes].sort((a, b) => levels.get(a)! - levels.get(b)!);
}

/** Whether any other waiting write speaks of the plan. */
function isNamed(planId: number, plan: Write, writes: readonly Write[]): boolean {
  return writes.some((write) => write !== plan && namesPlan(write.data, planId));
}

/** Whether the data speaks of the plan, at whatever depth. */
export function namesPlan(value: unknown, planId: number): boolean {
  if (value === null || typeof value !== 'object') return false;
  return Object.entries(value).some(([field, inner]) =>
    /stack_id$|^plan_id$|^user_default_plan$/.test(field) ? sameId(inner, planId) : namesPlan(inner, planId),
  );
}

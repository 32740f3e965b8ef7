// What the service has refused stays on the phone as somebody said it, and is tried again. It gives way to whatever is said of the same
// since, on this phone or on another one: nobody's old dose comes back.
import { apiEndpoints } from '@/config/apiEndpoints';
import { plain } from '@/domain/records/changedFields';
import type { Row } from '@/domain/records/rows';
import { writeRule } from '@/domain/writeRules';
import { findResources } from '@/domain/writeRules/resources';
import type { JournalTap } from './JournalTap';
import type { QueueChanges, WaitingWrite } from './WriteQueue';

/** The change without these fields; nothing of one that has no others. */
function leaveOut(queue: QueueChanges, write: WaitingWrite, fields: readonly string[]): void {
  const changed = write.changed!.filter((field) => !fields.includes(field));
  if (changed.length === write.changed!.length) return;
  queue.changed.set(write.entryId, changed.length > 0 ? { ...write, changed } : null);
}

/** The service has taken a later change of the same thing. */
export function forgetOvertaken(queue: QueueChanges, earlier: WaitingWrite, taken: WaitingWrite): void {
  if (!earlier.changed || !taken.changed || earlier.entryId > taken.entryId) return;
  const [resources, later] = [earlier, taken].map((write) => findResources(write).changes);
  if (earlier.path === taken.path && [...resources].every((resource) => later.has(resource)))
    leaveOut(queue, earlier, taken.changed);
}

/**
 * The records are as the service has just told them: whether somebody else has changed what a refused change is about. What stood there when
 * it was refused comes with the first answer after that. Logs are joined field by field, and nobody's words are lost.
 */
export function giveWay(tap: JournalTap, write: WaitingWrite): void {
  const { path, data, changed, instead } = write;
  if (!write.isRefused || !changed || path === apiEndpoints.CREATE_LOG_ENDPOINT) return;
  const pairs = writeRule(path).saidBefore?.(tap, data) ?? [];
  const valueOf = (side: 0 | 1, field: string) =>
    pairs.map((pair) => plain((pair[side] as Row | undefined)?.[field])).join();
  const there = Object.fromEntries(changed.map((field) => [field, valueOf(1, field)]));
  // The answer didn't speak of it.
  if (changed.every((field) => there[field] === valueOf(0, field))) return;
  if (!instead) return void tap.queue.changed.set(write.entryId, { ...write, instead: there });
  const isOther = (field: string) => (instead[field] ?? there[field]) !== there[field];
  leaveOut(tap.queue, write, changed.filter(isOther));
}

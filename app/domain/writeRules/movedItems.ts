import { trackers } from '../catalogues/trackers';
import { formOf, isPlanItem, kindOfPlanItem, toEntry, toRow } from '../planItems/itemForms';
import { isLocalId } from '../records/localIds';
import { entriesIn, withEntries } from '../records/savePaths';
import type { Write } from '../records/writes';
import { thingsOf } from './things';

/** Whether it brings something into another plan. */
export const isMove = ({ changed }: Write): boolean => Boolean(changed?.includes('stack_id'));

/**
 * A new item was moved to another plan, and what was to make it went with the first one: then the move has to make it. Gives
 * the path and data for that.
 */
export function makingOf(move: Write, forgotten: readonly Write[]): Pick<Write, 'path' | 'data'> | undefined {
  if (!isMove(move)) return undefined;
  for (const { kind } of trackers) {
    const { create, edit, idIn, saysPlan } = formOf(kind);
    if (edit.path !== move.path) continue;
    const [entry, ...others] = entriesIn(edit, move.data);
    if (others.length > 0 || (isPlanItem(kind) && kindOfPlanItem(entry.type) !== kind)) continue;
    const id = idIn(entry);
    const makesIt = (write: Write) => !write.changed && thingsOf(write).changes.has(String(id));
    if (!isLocalId(Number(id)) || !forgotten.some(makesIt)) return undefined;
    const body = saysPlan ? { stack_id: entry.stack_id } : {};
    return {
      path: create.path,
      data: withEntries(create, body, [toEntry(kind, toRow(kind, entry), true)]),
    };
  }
  return undefined;
}

import { apiEndpoints } from '@/config/apiEndpoints';
import { trackers } from '../catalogues/trackers';
import { formOf, isPlanItem, kindOfPlanItem, toEntry, toRow } from '../planItems/itemForms';
import { findItem } from '../planItems/itemViews';
import { findLogOf } from '../logs/logs';
import type { CachedRecords } from '../records/cachedRecords';
import { isLocalId } from '../records/localIds';
import type { PlanOfSomebody } from '../records/records';
import { entriesIn, withEntries } from '../records/savePaths';
import type { Write } from '../records/writes';
import { tellsOfMoved } from './movedLogs';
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

/** Whether it changes only what is there already: that may be in another plan by now. */
export const mayHaveMoved = ({ path, changed }: Write): boolean =>
  path === apiEndpoints.CREATE_LOG_ENDPOINT || (changed !== undefined && savesItems(path));

const savesItems = (path: string): boolean => trackers.some(({ kind }) => formOf(kind).edit.path === path);

/**
 * Whether a write about a plan that was deleted elsewhere is about something that another plan has by now. The service then
 * takes it as it is. `plans` are those that the phone had before.
 */
export function isOfMoved(records: CachedRecords, write: Write, plans: readonly PlanOfSomebody[]): boolean {
  if (!mayHaveMoved(write)) return false;
  if (write.path === apiEndpoints.CREATE_LOG_ENDPOINT)
    return (
      (write.changed && findLogOf(records, write.data) !== undefined) || tellsOfMoved(records, write, plans)
    );
  return trackers.some(({ kind }) => {
    const { edit, idIn } = formOf(kind);
    if (edit.path !== write.path) return false;
    return entriesIn(edit, write.data).some((entry) => findItem(records, kind, idIn(entry)));
  });
}

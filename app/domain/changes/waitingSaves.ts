import { newLocalId } from '../records/localIds';
import type { Id } from '../records/records';
import { changedIn } from '../writeRules';
import type { Write } from '../records/writes';
import { entriesIn, withEntries, type Entry, type SavePath } from '../records/savePaths';
import type { Tap } from './tap';

/** Requests that may hold a save of the same thing, and how it is found among their entries. */
export interface Saves {
  paths: SavePath[];
  isIt(entry: Entry): boolean;
}

function holding(tap: Tap, { paths, isIt }: Saves): { save: SavePath; write: Write; isOpen: boolean }[] {
  return tap.queue.all().flatMap((write: Write) => {
    const save = paths.find(({ path }) => path === write.path);
    return save && entriesIn(save, write.data).some(isIt)
      ? [{ save, write, isOpen: tap.queue.isOpen(write) }]
      : [];
  });
}

/** Whether a field is a part of one that a save changes as a whole: "weekly_time/7/dose_time" of "weekly_time/7". */
const isWithin = (changed: readonly string[], field: string): boolean =>
  changed.some((whole) => field.startsWith(`${whole}/`));

/** Changes the last save of the thing that still can be changed. False when there is none. */
export function changeSave(tap: Tap, saves: Saves, next: (entry: Entry, save: SavePath) => Entry): boolean {
  const last = holding(tap, saves).at(-1);
  if (!last?.isOpen) return false;
  const { save, write } = last;
  const before = entriesIn(save, write.data);
  // What a change of several says that it changes, holds for each of them.
  if (write.changed && before.length > 1) return false;
  const entries = before.map((entry) => (saves.isIt(entry) ? next(entry, save) : entry));
  const data = tap.keepPhotos(withEntries(save, write.data, entries));
  const said = (write.changed && changedIn(tap, { path: write.path, data })) ?? [];
  // What was refused may be refused again: a change goes by itself, unless it is one of something that is missing there.
  if (write.isRefused && write.changed && !said.some((field) => isWithin(write.changed!, field)))
    return false;
  const changed = write.changed && [...new Set([...write.changed, ...said])];
  const changedWrite = { ...write, data, changed };
  // A count of what is in a box must not go before the doses that were taken since.
  if (!tap.queue.isOpen(write, changedWrite)) return false;
  tap.show(
    tap.queue.upsert(
      write.path,
      (other) => other === write.data,
      () => changedWrite,
    ),
  );
  return true;
}

/** Takes back the saves of a thing. True when the service may know one of them. */
export function dropSaves(tap: Tap, saves: Saves): boolean {
  let maybeKnown = false;
  for (const { save, write, isOpen } of holding(tap, saves)) {
    const others = entriesIn(save, write.data).filter((entry) => !saves.isIt(entry));
    const isThis = (data: unknown) => data === write.data;
    if (!isOpen) maybeKnown = true;
    else if (others.length === 0) tap.queue.drop(write.path, isThis);
    else
      tap.queue.upsert(write.path, isThis, () => ({ ...write, data: withEntries(save, write.data, others) }));
  }
  return maybeKnown;
}

/** Numbers for what is made on this phone, that nothing undelivered uses. `keys` are the cached records to mind. */
export function localIdSource(tap: Tap, keys: readonly string[]): () => Id {
  const used = new Set<number>();
  const note = (value: unknown): void => {
    if (value === null || typeof value !== 'object') return;
    for (const [field, inner] of Object.entries(value)) {
      if (typeof inner === 'object') note(inner);
      else if (/id$/.test(field)) used.add(Number(inner));
    }
  };
  let isRead = false;
  return () => {
    if (!isRead) {
      for (const write of tap.queue.all()) note(write.data);
      for (const key of keys) note(tap.get(key));
      isRead = true;
    }
    const id = newLocalId((taken) => used.has(taken) || tap.currentId(taken) !== taken);
    used.add(id);
    return id;
  };
}

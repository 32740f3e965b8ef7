import type { LogEntry } from '../records/records';
import type { Holding, LogKind, ReminderList } from './types';

/** Entries that stand in a list of the log, which kinds may share. */
export function inList<Entry>(
  list: keyof LogEntry,
  isOfKind: (item: Entry) => boolean = () => true,
): Holding<Entry> {
  const itemsOf = (log: LogEntry) => (log[list] ?? []) as Entry[];
  const entriesIn = (log: LogEntry) => itemsOf(log).filter(isOfKind);
  return {
    entriesIn,
    add: (log, entry) => ({ ...log, [list]: [...itemsOf(log), entry] }),
    remove(log, isIt) {
      const gone = new Set(entriesIn(log).filter(isIt));
      return { ...log, [list]: itemsOf(log).filter((item) => !gone.has(item)) };
    },
  };
}

/** Entries that stand in a list, have names and may each answer a reminder. */
export function listed<Entry>(
  row: ReminderList & Record<'reminder' | 'time' | 'name', keyof Entry>,
  isOfKind?: (item: Entry) => boolean,
): Holding<Entry> & Pick<LogKind<Entry>, 'name' | 'time' | 'reminder' | 'listed' | 'isNamed'> {
  const text = (field: keyof Entry) => (entry: Entry) => String(entry[field] ?? '');
  return {
    ...inList<Entry>(row.list, isOfKind),
    name: text(row.name),
    time: text(row.time),
    reminder: row.reminder,
    listed: row,
    isNamed: true,
  };
}

/** A kind of which a log holds one entry. `write` gives the log's fields for it, and those of a log without one. */
export function once<Entry>(
  read: (log: LogEntry) => Entry | 0 | null | undefined | false,
  write: (entry: Entry | undefined, log: LogEntry) => Partial<LogEntry>,
): Holding<Entry> {
  const entriesIn = (log: LogEntry) => {
    const entry = read(log);
    return entry ? [entry] : [];
  };
  return {
    isSingle: true,
    entriesIn,
    add: (log, entry) => ({ ...log, ...write(entry, log) }),
    remove: (log, isIt) => (entriesIn(log).some(isIt) ? { ...log, ...write(undefined, log) } : log),
  };
}

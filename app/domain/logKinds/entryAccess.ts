import type { LogEntry } from '../records/records';
import type { EntryAccess, LogKind, AnswerList } from './types';

/**
 * Creates the access to entries in a list of the log. Kinds that share a list are told apart by `isOfKind`.
 */
export function createListAccess<Entry>(
  list: keyof LogEntry,
  isOfKind: (item: Entry) => boolean = () => true,
): EntryAccess<Entry> {
  const itemsOf = (log: LogEntry) => (log[list] ?? []) as Entry[];
  const entriesIn = (log: LogEntry) => itemsOf(log).filter(isOfKind);
  return {
    entriesIn,
    add: (log, entry) => ({ ...log, [list]: [...itemsOf(log), entry] }),
    remove(log, isMatch) {
      const removed = new Set(entriesIn(log).filter(isMatch));
      return { ...log, [list]: itemsOf(log).filter((item) => !removed.has(item)) };
    },
  };
}

/** Creates the access to a list of named entries that can each answer a reminder. */
export function createAnswerListAccess<Entry>(
  fields: AnswerList & Record<'reminder' | 'time' | 'name', keyof Entry>,
  isOfKind?: (item: Entry) => boolean,
): EntryAccess<Entry> & Pick<LogKind<Entry>, 'name' | 'time' | 'reminder' | 'answerList' | 'isNamed'> {
  const text = (field: keyof Entry) => (entry: Entry) => String(entry[field] ?? '');
  return {
    ...createListAccess<Entry>(fields.list, isOfKind),
    name: text(fields.name),
    time: text(fields.time),
    reminder: fields.reminder,
    answerList: fields,
    isNamed: true,
  };
}

/**
 * Creates the access for a kind of which a log holds at most one entry. `write` returns the log fields with
 * the entry, or without it if it is undefined.
 */
export function createSingleEntryAccess<Entry>(
  read: (log: LogEntry) => Entry | 0 | null | undefined | false,
  write: (entry: Entry | undefined, log: LogEntry) => Partial<LogEntry>,
): EntryAccess<Entry> {
  const entriesIn = (log: LogEntry) => {
    const entry = read(log);
    return entry ? [entry] : [];
  };
  return {
    isSingle: true,
    entriesIn,
    add: (log, entry) => ({ ...log, ...write(entry, log) }),
    remove: (log, isMatch) => (entriesIn(log).some(isMatch) ? { ...log, ...write(undefined, log) } : log),
  };
}

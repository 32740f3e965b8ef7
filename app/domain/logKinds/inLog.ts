import type { TrackerKind } from '../catalogues/trackers';
import { logKindNames, logKindOf } from './index';
import type { InLog } from './types';

/** The kinds that together read all that a log holds, in the order in which entries find their log. */
export const stepKinds = logKindNames.filter((kind): kind is TrackerKind => Boolean(logKindOf(kind).step));

/** How a log holds the entries of a kind, as the check-in shows them. */
export const inLogOf = (kind: TrackerKind): InLog<any> => {
  const { entriesIn, add, remove, step } = logKindOf(kind);
  return (
    step!.inLog ?? {
      read: entriesIn,
      write: (log, entries) =>
        entries.reduce(
          add,
          remove(log, () => true),
        ),
    }
  );
};

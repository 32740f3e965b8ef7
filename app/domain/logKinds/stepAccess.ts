import type { TrackerKind } from '../catalogues/trackers';
import { logKindNames, logKindOf } from './index';
import type { StepAccess } from './types';

/**
 * The kinds with a check-in step. Together, they cover all entries of a log. The order decides which entries
 * are assigned to a log first.
 */
export const stepKinds = logKindNames.filter((kind): kind is TrackerKind => Boolean(logKindOf(kind).step));

/** Returns how the check-in reads and writes the entries of a kind. */
export const stepAccessOf = (kind: TrackerKind): StepAccess<any> => {
  const { entriesIn, add, remove, step } = logKindOf(kind);
  return (
    step!.access ?? {
      read: entriesIn,
      write: (log, entries) =>
        entries.reduce(
          add,
          remove(log, () => true),
        ),
    }
  );
};

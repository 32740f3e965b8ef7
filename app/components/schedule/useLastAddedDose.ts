import { useState } from 'react';
import { isSame } from '@/domain/basics/same';
import type { ItemRow } from '@/domain/planItems/itemForms';
import type { ReminderTime } from '@/domain/records/records';

/** A dose that the user has added, with the schedule as it was before. */
export interface AddedDose {
  /** The dose as the user entered it. */
  requested: ReminderTime;
  medication: ItemRow;
  /** The medication's reminder times before the dose was added. */
  rows: readonly ReminderTime[];
}

interface RememberedDose {
  added: AddedDose;
  /** The `rows` of the editor when the dose was added. They don't contain it yet. */
  rowsWhenAdded: readonly ReminderTime[];
  /** The `rows` that the editor got next. They contain the dose. */
  rowsAfterAdding?: readonly ReminderTime[];
}

/**
 * Remembers the dose that was added last. Returns it, and a function to remember another one or none. The dose is forgotten
 * when `rows` change again, here or by another phone.
 */
export function useLastAddedDose(rows: readonly ReminderTime[]) {
  const [remembered, setRemembered] = useState<RememberedDose>();
  if (remembered && !remembered.rowsAfterAdding && rows !== remembered.rowsWhenAdded)
    setRemembered({ ...remembered, rowsAfterAdding: rows });
  const isUnchangedSince = isSame(rows, remembered?.rowsAfterAdding);
  const remember = (added: AddedDose | undefined) => setRemembered(added && { added, rowsWhenAdded: rows });
  return [isUnchangedSince ? remembered?.added : undefined, remember] as const;
}

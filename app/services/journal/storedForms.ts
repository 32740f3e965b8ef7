import type { KeyValueStorage } from '@/platform/storage.types';
import {
  asideRows,
  attemptedKey,
  journalRows,
  lastOnlineDateKey,
  pastKey,
  withPrefix,
  writeKey,
} from './rowKeys';
import type { RowChanges } from './StoredRows';

type Step<Stored> = (stored: Stored) => Stored;

/**
 * Some phones lie in a drawer for years, and start a newer app with what an older one has stored. Whoever stores
 * something in another way than before adds a step here, which makes the new form of the former one: the first step
 * makes form 2 of form 1, the next one form 3 of that. What names no form has the first.
 */
export const steps = {
  /** All rows of the journal by their keys, without the waiting writes. */
  journal: [] as Step<Record<string, string>>[],
  /** A waiting write. */
  write: [] as Step<any>[],
  /** What is in secure storage, each by itself. */
  secret: [] as Step<string>[],
};
type Kind = keyof typeof steps;

/** The number of the form in which this app stores things. */
export const presentForm = (kind: Kind): number => steps[kind].length + 1;

export function broughtUp<Stored>(kind: Kind, stored: Stored, form = 1): Stored {
  const missing: Step<any>[] = steps[kind].slice(form - 1);
  return missing.reduce((older, step) => step(older), stored);
}

/** Where a stored text goes that this app can't read, so that nothing overwrites it. */
export const asideKey = (key: string): string => `${asideRows}${Date.now()}/${key}`;

/** The number of the journal's form. */
export const formKey = `${journalRows}form`;
export const formIn = (rows: Record<string, string>): number => Number(rows[formKey]) || 1;

/** Brings the whole journal to the present form. A newer one is set aside: all in it but the waiting writes comes again. */
export async function storeInPresentForm(storage: KeyValueStorage, form: number): Promise<void> {
  const rows = {
    ...(await storage.getBetween(withPrefix(journalRows))),
    ...(await storage.getAll(pastKey)),
  };
  for (const key of Object.keys(rows)) if (key === formKey || isOfQueue(key)) delete rows[key];
  const gone: RowChanges = Object.fromEntries(Object.keys(rows).map((key) => [key, null]));
  const isNewer = form > presentForm('journal');
  const next = isNewer
    ? Object.fromEntries(Object.entries(rows).map(([key, text]) => [asideKey(key), text]))
    : broughtUp('journal', rows, form);
  await storage.setMany({
    ...gone,
    ...next,
    [formKey]: String(presentForm('journal')),
    ...(isNewer && { [lastOnlineDateKey]: null }),
  });
}

const isOfQueue = (key: string): boolean => key.startsWith(writeKey) || key === attemptedKey;

import type { Account, Key, Row, Table } from './account';
import { timesOf, type Item, itemKey } from './views';

type Format = (rows: Row[]) => unknown;

const asData: Format = (rows) => ({ data: rows });

/** The table and the answer's format for each kind of save. The keys are stored with the answers. */
const answerForms = {
  plan: ['plans', ([plan]) => ({ id: plan.id, name: plan.name })],
  log: ['logs', (rows) => ({ entry: rows })],
  items: ['items', asData],
  symptoms: ['items', (rows) => rows.map((row) => ({ msg: [row] }))],
  appointments: ['appointments', asData],
  labReports: ['labReports', asData],
  immunizations: ['immunizations', asData],
  conditions: ['conditions', asData],
  prompts: ['prompts', asData],
} satisfies Record<string, [Table, Format]>;

export interface SavedRecord {
  key: Key;
  /** Ids of an item's reminder times and past times, in the order in which the phone sent them. */
  times?: Key[];
  past?: Key[];
}

/**
 * An answer that returns saved records. If the write is repeated, it is built again with the same ids and the
 * records' current state.
 */
export class SavedAnswer {
  constructor(
    readonly form: keyof typeof answerForms,
    readonly records: SavedRecord[],
  ) {}
}

/** A write's answer as it is stored, under the write's idempotency key. */
export type StoredAnswer = { saved: Pick<SavedAnswer, 'form' | 'records'> } | { plain: unknown };

/**
 * Returns what to store of a write's answer. Of saved records, that is only their keys:
 * `createAnswerBody` reads their current state.
 */
export const toStoredAnswer = (answer: unknown): StoredAnswer =>
  answer instanceof SavedAnswer
    ? { saved: { form: answer.form, records: answer.records } }
    : { plain: answer };

/**
 * Returns the body of an answer, with saved records in their current state. Those that were deleted
 * meanwhile are included, too.
 */
export function createAnswerBody(account: Account, answer: StoredAnswer): unknown {
  if ('plain' in answer) return answer.plain;
  const { form, records } = answer.saved;
  const [table, show] = answerForms[form];
  const rows = records.flatMap(({ key, times, past }) => {
    const row = account.findStored(table, key)?.row;
    if (!row) return [];
    return [table === 'items' ? withSentTimes(row as Item, times ?? [], past ?? []) : row];
  });
  return show(rows);
}

/**
 * Returns the item with its reminder times in the order in which the phone sent them, as the phone assigns
 * their ids by position.
 */
function withSentTimes({ kind, ...item }: Item, times: Key[], past: Key[]): Row {
  const known = timesOf({ ...item, kind } as Item);
  return {
    ...item,
    weekly_plan_time: times.map((id) => ({ ...known.find((time) => time.id === id), id, reminder_id: id })),
    past_times: past.map((id) => ({ id })),
  };
}

/**
 * Returns what to store of a saved item. `sentPastCount` is how many past times the phone sent: they are the
 * item's last ones.
 */
export const toSavedRecord = (item: Item, sentPastCount = 0): SavedRecord => ({
  key: itemKey(item),
  times: timesOf(item).map(({ id }) => id),
  past: sentPastCount > 0 ? item.past_times?.slice(-sentPastCount).map(({ id }) => id!) : [],
});

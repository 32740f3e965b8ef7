import type { Account, Key, Row, Table } from './account';
import { timesOf, type Item, itemKey } from './views';

type Show = (rows: Row[]) => unknown;

const data: Show = (rows) => ({ data: rows });

/** How answers carry records, by the kind of save. */
const forms = {
  plan: ['plans', ([plan]) => ({ id: plan.id, name: plan.name })],
  log: ['logs', (rows) => ({ entry: rows })],
  items: ['items', data],
  symptoms: ['items', (rows) => rows.map((row) => ({ msg: [row] }))],
  appointments: ['appointments', data],
  labReports: ['labReports', data],
  immunizations: ['immunizations', data],
  conditions: ['conditions', data],
  prompts: ['prompts', data],
} satisfies Record<string, [Table, Show]>;

export interface SavedRecord {
  key: Key;
  /** The ids of an item's reminder times, in the order in which they were sent; those of its former times, too. */
  times?: Key[];
  past?: Key[];
}

/** An answer with records. It can be given again, with the ids of the first time and the records as they stand by then. */
export class Saved {
  constructor(
    readonly form: keyof typeof forms,
    readonly records: SavedRecord[],
  ) {}
}

/** What is kept of an answer, by the key of its write. */
export type KeptAnswer = { saved: Pick<Saved, 'form' | 'records'> } | { plain: unknown };

export const keptAnswer = (answer: unknown): KeptAnswer =>
  answer instanceof Saved ? { saved: { form: answer.form, records: answer.records } } : { plain: answer };

export function bodyOf(account: Account, answer: KeptAnswer): unknown {
  if ('plain' in answer) return answer.plain;
  const { form, records } = answer.saved;
  const [table, show] = forms[form];
  const rows = records.flatMap(({ key, times, past }) => {
    const row = account.keptAt(table, key)?.row;
    if (!row) return [];
    return [table === 'items' ? itemRow(row as Item, times ?? [], past ?? []) : row];
  });
  return show(rows);
}

/** Phones read the ids of the reminder times in the order in which they sent them. */
function itemRow({ kind, ...item }: Item, times: Key[], past: Key[]): Row {
  const known = timesOf({ ...item, kind } as Item);
  return {
    ...item,
    weekly_plan_time: times.map((id) => ({ ...known.find((time) => time.id === id), id, reminder_id: id })),
    past_times: past.map((id) => ({ id })),
  };
}

/** `sentPast`: how many of its former times were sent. They are the last ones. */
export const savedItem = (item: Item, sentPast = 0): SavedRecord => ({
  key: itemKey(item),
  times: timesOf(item).map(({ id }) => id),
  past: sentPast > 0 ? item.past_times?.slice(-sentPast).map(({ id }) => id!) : [],
});

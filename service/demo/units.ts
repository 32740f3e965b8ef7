import { own } from '@/domain/basics/own';
import type { Account, Row } from '../account';

/** What people measure in where they weigh in pounds: the unit, how much of it makes one of ours, and its decimals. */
const american: Record<string, [unit: string, amount: number, decimals: number]> = {
  ml: ['fl oz', 0.033814, 0],
  kg: ['lbs', 2.2046, 0],
  cm: ['in', 0.3937, 0],
  km: ['mi', 0.6214, 1],
};

/** The fields that hold an amount and its unit: of a planned drink, a goal, what was drunk, and how far somebody went. */
const measured = [
  ['dose_q1', 'dose_u1'],
  ['goal_value', 'unit'],
  ['dose_quant', 'dose_unit'],
  ['quantity', 'distance_unit'],
];

function inPounds(row: Row): Row {
  const next = { ...row };
  for (const [amount, unit] of measured) {
    const found = amount in row && own(american, row[unit]);
    if (!found) continue;
    const told = Number((Number(row[amount]) * found[1]).toFixed(found[2]));
    Object.assign(next, {
      [amount]: typeof row[amount] === 'string' ? String(told) : told,
      [unit]: found[0],
    });
  }
  for (const list of ['fluids_data', 'exercise_data']) if (row[list]) next[list] = row[list].map(inPounds);
  return next;
}

/** Tells an invented journal as somebody keeps it who weighs in pounds. What was measured is read in the unit of its plan. */
export function tellInPounds(account: Account): void {
  const { data } = account;
  const changed = ++data.version;
  for (const table of ['items', 'logs'] as const) {
    data.tables[table] = account.kept(table).map((one) => ({ ...one, row: inPounds(one.row), changed }));
  }
  const weight = account.get('goals', 'weight');
  if (weight) account.put('goals', 'weight', { value: Math.round(weight.value * american.kg[1]) });
}

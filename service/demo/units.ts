import { lookUp } from '@/domain/basics/lookUp';
import type { Account, Row } from '../account';

/** Units for users who weigh in pounds: the unit, the factor, and the number of decimals. */
const imperialUnits: Record<string, [unit: string, amount: number, decimals: number]> = {
  ml: ['fl oz', 0.033814, 0],
  kg: ['lbs', 2.2046, 0],
  cm: ['in', 0.3937, 0],
  km: ['mi', 0.6214, 1],
};

/** Pairs of fields with an amount and its unit: of planned drinks, goals, logged drinks, and distances. */
const amountFields = [
  ['dose_q1', 'dose_u1'],
  ['goal_value', 'unit'],
  ['dose_quant', 'dose_unit'],
  ['quantity', 'distance_unit'],
];

/** Returns the row with its amount in American units, also those of the drinks and activities in a log. */
function convertRowToImperial(row: Row): Row {
  const next = { ...row };
  for (const [amount, unit] of amountFields) {
    const conversion = amount in row && lookUp(imperialUnits, row[unit]);
    if (!conversion) continue;
    const converted = Number((Number(row[amount]) * conversion[1]).toFixed(conversion[2]));
    Object.assign(next, {
      [amount]: typeof row[amount] === 'string' ? String(converted) : converted,
      [unit]: conversion[0],
    });
  }
  for (const list of ['fluids_data', 'exercise_data'])
    if (row[list]) next[list] = row[list].map(convertRowToImperial);
  return next;
}

/**
 * Converts a demo journal to pounds, inches and miles. Measurements keep their values, as they are read in
 * the unit of their plan.
 */
export function convertToImperial(account: Account): void {
  const { data } = account;
  const changed = ++data.version;
  for (const table of ['items', 'logs'] as const) {
    data.tables[table] = account
      .storedRows(table)
      .map((stored) => ({ ...stored, row: convertRowToImperial(stored.row), changed }));
  }
  const weight = account.get('goals', 'weight');
  if (weight) account.put('goals', 'weight', { value: Math.round(weight.value * imperialUnits.kg[1]) });
}

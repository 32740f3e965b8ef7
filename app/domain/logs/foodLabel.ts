import type { FoodValue } from '../logKinds/nutrition';
import { allNutrients, customKey, type MicronutrientMap } from '../catalogues/nutrients';

/** A line of a nutrition label, as the service reads it. */
interface LabelLine {
  /** The nutrient's code. */
  key: string;
  name: string;
  amount?: number | string | null;
  unit?: string | null;
}

export interface LabelAnswer {
  status?: boolean;
  content?: LabelLine[];
  /** Why there is none. */
  message?: string;
}

/** What a label says, in the units in which we count it. */
export interface ScannedNutrient {
  key: string;
  label: string;
  unit: string;
  quantity: number;
  /** It is also, or only, one of the food's own values. */
  total?: FoodValue;
  /** The catalogue lacks it. */
  isNew?: boolean;
}

const totals: Record<string, { total: FoodValue; unit: string }> = {
  ENERC_KCAL: { total: 'calories', unit: 'kcal' },
  PROCNT: { total: 'protein', unit: 'g' },
  CHOCDF: { total: 'carbohydrate', unit: 'g' },
  FIBTG: { total: 'fiber', unit: 'g' },
  FAT: { total: 'fat', unit: 'g' },
};

const grams: Record<string, number> = { g: 1, mg: 1e-3, μg: 1e-6, mcg: 1e-6, ug: 1e-6, kg: 1000 };
const kilocalories: Record<string, number> = { kcal: 1, cal: 1, kj: 1 / 4.184 };
/** Grams of one international unit: it is another amount for each vitamin. */
const gramsOfUnit: Record<string, number> = { VITD: 0.025e-6, VITA_RAE: 0.3e-6, TOCPHA: 0.67e-3 };

/** A unit in the way in which we write it: there are two letters for "micro". */
const plainUnit = (unit: string | null | undefined): string =>
  String(unit ?? '')
    .trim()
    .toLowerCase()
    .replace('µ', 'μ');

/** The amount in the other unit; nothing when there is no way from one to the other. */
function inUnit(amount: number, from: string, to: string, key: string): number | undefined {
  const [written, wanted] = [plainUnit(from), plainUnit(to)];
  if (written === wanted || !written) return amount;
  const scales = [{ ...grams, iu: gramsOfUnit[key] }, kilocalories] as Record<string, number | undefined>[];
  const scale = scales.find((one) => one[written] && one[wanted]);
  return scale && Number(((amount * scale[written]!) / scale[wanted]!).toPrecision(6));
}

/** "12.5 g" and "12,5" are 12.5; nothing for a text that begins with no number. */
function readAmount(amount: LabelLine['amount']): number | undefined {
  const [number] = /^\d+(?:[.,]\d+)?|^[.,]\d+/.exec(String(amount ?? '').trim()) ?? [];
  return number === undefined ? undefined : Number(number.replace(',', '.'));
}

/** Names the nutrient in its own unit, where ours can't take it. */
function asCustom({ name, unit }: LabelLine, quantity: number): ScannedNutrient {
  const key = customKey + name.trim().replaceAll(' ', '_');
  return { key, label: name, unit: unit ?? '', quantity, isNew: true };
}

function readLine(line: LabelLine): ScannedNutrient | undefined {
  const amount = readAmount(line.amount);
  if (amount === undefined) return undefined;
  const known = allNutrients.find(({ key }) => key === line.key);
  const total = totals[line.key];
  const unit = known?.unit ?? total?.unit;
  if (!unit) return asCustom(line, amount);
  const quantity = inUnit(amount, line.unit ?? '', unit, line.key);
  if (quantity === undefined) return asCustom(line, amount);
  if (quantity === 0 && !total) return undefined;
  return { key: line.key, label: known?.label ?? line.name, unit, quantity, total: total?.total };
}

/** The food's own values first, then the nutrients in the order of the catalogue, then those that it lacks. Each once. */
export function readLabelLines(lines: readonly LabelLine[]): ScannedNutrient[] {
  const found = new Map<string, ScannedNutrient>();
  for (const line of lines) {
    const nutrient = readLine(line);
    if (nutrient && !found.has(nutrient.key)) found.set(nutrient.key, nutrient);
  }
  const order = [...Object.keys(totals), ...allNutrients.map(({ key }) => key)];
  const placeOf = ({ key, isNew }: ScannedNutrient) => (isNew ? order.length : order.indexOf(key));
  return [...found.values()].sort((one, other) => placeOf(one) - placeOf(other));
}

/** What the person took of a label: the food's own values, and its nutrients. */
export function takenFrom(nutrients: readonly ScannedNutrient[]) {
  const values: Partial<Record<FoodValue, string>> = {};
  const map: MicronutrientMap = {};
  for (const { key, label, unit, quantity, total, isNew } of nutrients) {
    if (total) values[total] = String(quantity);
    if (isNew || allNutrients.some((known) => known.key === key))
      map[key] = { server_key: key, label, unit, quantity: String(quantity) };
  }
  return { map, values };
}

/** The nutrients without those that stand among the food's own values already. */
export const withoutValues = (
  map: MicronutrientMap,
  values: Partial<Record<FoodValue, number>> = {},
): MicronutrientMap =>
  Object.fromEntries(Object.entries(map).filter(([key]) => !(totals[key] && values[totals[key].total])));

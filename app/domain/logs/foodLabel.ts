import type { NutrientField } from '../logKinds/nutrition';
import { allNutrients, customPrefix, type MicronutrientMap } from '../catalogues/nutrients';

/** A line of a nutrition label as the service has read it. */
interface LabelLine {
  /** The code of the nutrient. */
  key: string;
  name: string;
  amount?: number | string | null;
  unit?: string | null;
}

export interface LabelAnswer {
  status?: boolean;
  content?: LabelLine[];
  /** Why the label couldn't be read. */
  message?: string;
}

/** A nutrient of a label in the app's units. */
export interface ScannedNutrient {
  key: string;
  label: string;
  unit: string;
  quantity: number;
  /** Set if the nutrient is also, or only, one of the food's main values. */
  total?: NutrientField;
  /** True if the catalogue lacks the nutrient. */
  isNew?: boolean;
}

const foodValues: Record<string, { total: NutrientField; unit: string }> = {
  ENERC_KCAL: { total: 'calories', unit: 'kcal' },
  PROCNT: { total: 'protein', unit: 'g' },
  CHOCDF: { total: 'carbohydrate', unit: 'g' },
  FIBTG: { total: 'fiber', unit: 'g' },
  FAT: { total: 'fat', unit: 'g' },
};

const grams: Record<string, number> = { g: 1, mg: 1e-3, μg: 1e-6, mcg: 1e-6, ug: 1e-6, kg: 1000 };
const kilocalories: Record<string, number> = { kcal: 1, cal: 1, kj: 1 / 4.184 };
/** Grams per international unit, which differ by vitamin. */
const gramsOfUnit: Record<string, number> = { VITD: 0.025e-6, VITA_RAE: 0.3e-6, TOCPHA: 0.67e-3 };

/** Normalizes a unit: Unicode has two letters for "micro". */
const normalizeUnit = (unit: string | null | undefined): string =>
  String(unit ?? '')
    .trim()
    .toLowerCase()
    .replace('µ', 'μ');

/**
 * Converts the amount of a nutrient. An amount without a unit stays as it is. Returns undefined if the
 * units can't be converted.
 */
function convertNutrientAmount(
  amount: number,
  fromUnit: string,
  toUnit: string,
  nutrientKey: string,
): number | undefined {
  const [written, wanted] = [normalizeUnit(fromUnit), normalizeUnit(toUnit)];
  if (written === wanted || !written) return amount;
  const scales = [{ ...grams, iu: gramsOfUnit[nutrientKey] }, kilocalories] as Record<
    string,
    number | undefined
  >[];
  const scale = scales.find((unitScale) => unitScale[written] && unitScale[wanted]);
  return scale && Number(((amount * scale[written]!) / scale[wanted]!).toPrecision(6));
}

/** A number with a thousands separator, in any language: "1,000", "1.000", "1 000". */
const thousands = /^([1-9]\d{0,2})[.,'’\s](\d{3})(?!\d)/;

/**
 * Parses the amount of a line: "12.5 g" and "12,5" are 12.5. Returns undefined for texts that don't begin with
 * a number. Only in grams, three digits after the sign are decimals: "1,000 mg" is 1000, "2,500 g" is 2.5.
 */
function readAmount({ amount, unit }: LabelLine): number | undefined {
  if (typeof amount === 'number') return amount;
  const text = String(amount ?? '').trim();
  const joined = normalizeUnit(unit) === 'g' ? text : text.replace(thousands, '$1$2');
  const [number] = /^\d+(?:[.,]\d+)?|^[.,]\d+/.exec(joined) ?? [];
  return number === undefined ? undefined : Number(number.replace(',', '.'));
}

/**
 * Creates a nutrient with the label's own name and unit, if the catalogue lacks it, or if its unit can't
 * be converted.
 */
function createCustomNutrient({ name, unit }: LabelLine, quantity: number): ScannedNutrient {
  const key = customPrefix + name.trim().replaceAll(' ', '_');
  return { key, label: name, unit: unit ?? '', quantity, isNew: true };
}

/**
 * Returns the nutrient of a line. Returns undefined if it has no amount, and for a nutrient of the catalogue
 * whose amount is 0, unless it is a main value.
 */
function readLine(line: LabelLine): ScannedNutrient | undefined {
  const amount = readAmount(line);
  if (amount === undefined) return undefined;
  const known = allNutrients.find(({ key }) => key === line.key);
  const total = foodValues[line.key];
  const unit = known?.unit ?? total?.unit;
  if (!unit) return createCustomNutrient(line, amount);
  const quantity = convertNutrientAmount(amount, line.unit ?? '', unit, line.key);
  if (quantity === undefined) return createCustomNutrient(line, amount);
  if (quantity === 0 && !total) return undefined;
  return { key: line.key, label: known?.label ?? line.name, unit, quantity, total: total?.total };
}

/**
 * Reads the lines of a label, each nutrient once. Main values come first, then the nutrients in the
 * catalogue's order, then unknown ones.
 */
export function readLabelLines(lines: readonly LabelLine[]): ScannedNutrient[] {
  const found = new Map<string, ScannedNutrient>();
  for (const line of lines) {
    const nutrient = readLine(line);
    if (nutrient && !found.has(nutrient.key)) found.set(nutrient.key, nutrient);
  }
  const order = [...Object.keys(foodValues), ...allNutrients.map(({ key }) => key)];
  const placeOf = ({ key, isNew }: ScannedNutrient) => (isNew ? order.length : order.indexOf(key));
  return [...found.values()].sort((a, b) => placeOf(a) - placeOf(b));
}

/**
 * Returns the food's main values (`values`), and the nutrients of the catalogue and unknown ones
 * (`map`). Fat is in both.
 */
export function splitNutrients(nutrients: readonly ScannedNutrient[]) {
  const values: Partial<Record<NutrientField, string>> = {};
  const map: MicronutrientMap = {};
  for (const { key, label, unit, quantity, total, isNew } of nutrients) {
    if (total) values[total] = String(quantity);
    if (isNew || allNutrients.some((known) => known.key === key))
      map[key] = { server_key: key, label, unit, quantity: String(quantity) };
  }
  return { map, values };
}

/** Leaves out nutrients that also have an amount in `values`, the food's main values, such as fat. */
export const withoutFoodValues = (
  map: MicronutrientMap,
  values: Partial<Record<NutrientField, number>> = {},
): MicronutrientMap =>
  Object.fromEntries(
    Object.entries(map).filter(([key]) => !(foodValues[key] && values[foodValues[key].total])),
  );

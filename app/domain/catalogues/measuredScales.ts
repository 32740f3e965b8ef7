import { measuredAs } from '@/i18n/lists/measurements';
import { englishUnit } from '@/i18n/units';
import { own } from '../basics/own';
import { nameKey } from './displayName';

/** A measurement of a plan, or a value of it. */
export interface Measured {
  name: string;
  unit?: string | null;
}

/** How these are written; the others stand as they are. */
const unitTexts: Record<string, string> = {
  scale: '/10',
  mmhg: 'mmHg',
  Celcius: '°C',
  celsius: '°C',
  Fahrenheit: '°F',
  score: '',
  sum: '',
};

/** What people type for a length, in small letters. */
const lengths: Record<string, string> = { inches: 'in', inch: 'in', feet: 'ft' };

/** A unit's sign, the same in every language: "°C" for "Celcius", "kg" for "кг". */
export function unitSign(unit: string | null | undefined): string {
  const english = englishUnit(unit ?? '');
  return own(unitTexts, english) ?? own(lengths, english.toLowerCase()) ?? english;
}

/** A unit as it is looked up and compared. */
export const unitKey = (unit: string | null | undefined): string => unitSign(unit).toLowerCase();

interface Unit {
  /** What 1 and 0 of it are in the first unit of its row. */
  one: number;
  zero?: number;
  /** As finely as people measure. What laboratories measure is told by its size. */
  decimals?: number;
}

type Scale = Readonly<Record<string, Unit>>;

/** Units that measure the same thing, as they are read, in small letters. */
const scales: readonly Scale[] = [
  { kg: { one: 1, decimals: 1 }, lbs: { one: 0.45359237, decimals: 1 } },
  {
    cm: { one: 1, decimals: 1 },
    in: { one: 2.54, decimals: 1 },
    m: { one: 100, decimals: 2 },
    ft: { one: 30.48, decimals: 2 },
  },
  { '°c': { one: 1, decimals: 1 }, '°f': { one: 5 / 9, zero: -160 / 9, decimals: 1 } },
  // HbA1c, and the share of cells in the blood.
  { '%': { one: 1, decimals: 1 }, 'mmol/mol': { one: 0.09148, zero: 2.152, decimals: 0 } },
  { '%': { one: 1, decimals: 1 }, 'l/l': { one: 100, decimals: 2 } },
  {
    'cells/µl': { one: 1 },
    '×10³/µl': { one: 1000 },
    '×10⁴/µl': { one: 10_000 },
    '×10⁹/l': { one: 1000 },
    '×10⁶/µl': { one: 1e6 },
    '×10¹²/l': { one: 1e6 },
  },
  { 'u/l': { one: 1 }, 'µkat/l': { one: 60 } },
  { 'mu/l': { one: 1 }, 'µiu/ml': { one: 1 } },
];

const salt: Scale = { 'mmol/l': { one: 1 }, 'meq/l': { one: 1 } };
/** Of other minerals, a mole is two of them. */
const salts = ['sodium', 'potassium levels', 'chloride'];

/** What a mole weighs, in grams, by English names in small letters. */
const moles: Readonly<Record<string, number>> = {
  bilirubin: 584.66,
  'blood glucose': 180.156,
  calcium: 40.08,
  creatinine: 113.12,
  folate: 441.4,
  'free t3': 650.98,
  'free t4': 776.87,
  'hdl cholesterol': 386.65,
  hemoglobin: 16_114,
  iron: 55.845,
  'ldl cholesterol': 386.65,
  magnesium: 24.305,
  'non-hdl cholesterol': 386.65,
  phosphate: 30.974,
  'total cholesterol': 386.65,
  triglycerides: 885.7,
  urea: 60.06,
  'uric acid': 168.11,
  'vitamin b12': 1355.37,
  'vitamin d': 400.64,
};

const amounts = { g: 1, mg: 1e-3, µg: 1e-6, ug: 1e-6, ng: 1e-9, pg: 1e-12 };
const amountsOfMoles = { mmol: 1e-3, µmol: 1e-6, nmol: 1e-9, pmol: 1e-12 };
const volumes = { l: 1, dl: 0.1, ml: 1e-3 };

/** What 1 "mg/dl" is in grams a litre; nothing for other units, and for moles of who knows what. */
function gramsInLitre(unit: string, mole?: number): number | undefined {
  const [amount, volume = ''] = unit.split('/');
  const grams = own(amounts, amount) ?? (mole && mole * (own(amountsOfMoles, amount) ?? 0));
  const litres = own(volumes, volume);
  return grams && litres && grams / litres;
}

function concentrations(name: string, units: readonly string[]): Scale | undefined {
  const mole = own(moles, name);
  const known = units.flatMap((unit) => {
    const one = gramsInLitre(unit, mole);
    return one ? [[unit, { one }] as const] : [];
  });
  return known.length === units.length ? Object.fromEntries(known) : undefined;
}

/** Where both units of a measurement are told in each other. */
function scaleOf(name: string, units: readonly string[]): Scale | undefined {
  const listed = measuredAs(nameKey(name));
  const all = salts.includes(listed) ? [salt, ...scales] : scales;
  return (
    all.find((scale) => units.every((unit) => Object.hasOwn(scale, unit))) ?? concentrations(listed, units)
  );
}

/** A number of a measurement in another unit; nothing where that one doesn't measure the same thing. */
export function inUnit(number: number, { name, unit }: Measured, to: string): number | undefined {
  const [from, into] = [unit, to].map(unitKey);
  if (from === into) return number;
  const scale = scaleOf(name, [from, into]);
  if (!scale) return undefined;
  const inFirst = number * scale[from].one + (scale[from].zero ?? 0);
  return (inFirst - (scale[into].zero ?? 0)) / scale[into].one;
}

/** 81 µmol/l, 14.2 g/dl, 0.92 mg/dl, 0.014 ng/ml. Sugar is told to a tenth: 22.2 mmol/l. */
function laboratoryDecimals(number: number, unit: string): number {
  const size = Math.abs(number);
  if (size >= (unit === 'mmol/l' ? 100 : 20)) return 0;
  if (size >= 2) return 1;
  return size > 0 && size < 0.1 ? Math.min(10, 1 + Math.ceil(-Math.log10(size))) : 2;
}

/** How finely people measure in a unit. Of those that can't be converted nobody knows. */
export function decimalsOf(number: number, unit: string | null | undefined): number {
  const key = unitKey(unit);
  const known = scales.find((scale) => Object.hasOwn(scale, key))?.[key];
  const isMeasured = known ?? (gramsInLitre(key, 1) || key === 'meq/l');
  return known?.decimals ?? (isMeasured ? laboratoryDecimals(number, key) : 2);
}

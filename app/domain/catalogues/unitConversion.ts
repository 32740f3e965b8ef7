import { nameWithoutUnit } from '@/i18n/lists/measurements';
import { englishUnit } from '@/i18n/units';
import { lookUp } from '../basics/lookUp';
import { nameKey } from './displayName';

/** The English name and the unit of a measurement. */
export interface Measurement {
  name: string;
  unit?: string | null;
}

/** How units are written that differ from their names in records. */
const unitSigns: Record<string, string> = {
  scale: '/10',
  mmhg: 'mmHg',
  Celcius: '°C',
  celsius: '°C',
  Fahrenheit: '°F',
  score: '',
  sum: '',
};

/** The signs for typed names of lengths, in lower case. */
const lengthSigns: Record<string, string> = { inches: 'in', inch: 'in', feet: 'ft' };

/** Returns the English sign of a unit: "°C" for "Celcius", "kg" for "кг". */
export function unitSign(unit: string | null | undefined): string {
  const english = englishUnit(unit ?? '');
  return lookUp(unitSigns, english) ?? lookUp(lengthSigns, english.toLowerCase()) ?? english;
}

/** Returns the key by which units are looked up and compared. */
export const unitKey = (unit: string | null | undefined): string => unitSign(unit).toLowerCase();

interface Unit {
  /** Converts to the first unit of the scale: number × factor + offset. */
  factor: number;
  offset?: number;
  /** The usual number of decimals. If missing, it depends on the size of the value, as in laboratories. */
  decimals?: number;
}

type Scale = Readonly<Record<string, Unit>>;

/** Units that can be converted to each other, by `unitKey`. */
const scales: readonly Scale[] = [
  { kg: { factor: 1, decimals: 1 }, lbs: { factor: 0.45359237, decimals: 1 } },
  {
    cm: { factor: 1, decimals: 1 },
    in: { factor: 2.54, decimals: 1 },
    m: { factor: 100, decimals: 2 },
    ft: { factor: 30.48, decimals: 2 },
  },
  { '°c': { factor: 1, decimals: 1 }, '°f': { factor: 5 / 9, offset: -160 / 9, decimals: 1 } },
  // HbA1c, then the share of cells in the blood.
  { '%': { factor: 1, decimals: 1 }, 'mmol/mol': { factor: 0.09148, offset: 2.152, decimals: 0 } },
  { '%': { factor: 1, decimals: 1 }, 'l/l': { factor: 100, decimals: 2 } },
  {
    'cells/µl': { factor: 1 },
    '×10³/µl': { factor: 1000 },
    '×10⁴/µl': { factor: 10_000 },
    '×10⁹/l': { factor: 1000 },
    '×10⁶/µl': { factor: 1e6 },
    '×10¹²/l': { factor: 1e6 },
  },
  { 'u/l': { factor: 1 }, 'µkat/l': { factor: 60 } },
  { 'mu/l': { factor: 1 }, 'µiu/ml': { factor: 1 } },
];

const saltScale: Scale = { 'mmol/l': { factor: 1 }, 'meq/l': { factor: 1 } };
/** Only for these is 1 mmol equal to 1 mEq: their ions have a single charge. */
const singlyChargedSalts = ['sodium', 'potassium levels', 'chloride'];

/** The molar masses, by English names in lower case. */
const gramsPerMole: Readonly<Record<string, number>> = {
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

const gramsPerUnit = { g: 1, mg: 1e-3, µg: 1e-6, ug: 1e-6, ng: 1e-9, pg: 1e-12 };
const molesPerUnit = { mmol: 1e-3, µmol: 1e-6, nmol: 1e-9, pmol: 1e-12 };
const litresPerUnit = { l: 1, dl: 0.1, ml: 1e-3 };

/**
 * Returns how many grams per litre 1 of the unit is. Returns undefined for units that aren't concentrations,
 * and for moles without a molar mass.
 */
function gramsPerLitre(unit: string, molarMass?: number): number | undefined {
  const [amount, volume = ''] = unit.split('/');
  const grams =
    lookUp(gramsPerUnit, amount) ?? (molarMass && molarMass * (lookUp(molesPerUnit, amount) ?? 0));
  const litres = lookUp(litresPerUnit, volume);
  return grams && litres && grams / litres;
}

/** Creates a scale with these units of concentration. Returns undefined if one of them can't be converted. */
function createConcentrationScale(name: string, units: readonly string[]): Scale | undefined {
  const molarMass = lookUp(gramsPerMole, name);
  const known = units.flatMap((unit) => {
    const factor = gramsPerLitre(unit, molarMass);
    return factor ? [[unit, { factor }] as const] : [];
  });
  return known.length === units.length ? Object.fromEntries(known) : undefined;
}

/** Finds the scale with all these units of a measurement. */
function findScale(name: string, units: readonly string[]): Scale | undefined {
  const englishName = nameWithoutUnit(nameKey(name));
  const candidates = singlyChargedSalts.includes(englishName) ? [saltScale, ...scales] : scales;
  return (
    candidates.find((scale) => units.every((unit) => Object.hasOwn(scale, unit))) ??
    createConcentrationScale(englishName, units)
  );
}

/** Converts a measured number to another unit. Returns undefined if the units can't be converted. */
export function convertUnit(
  number: number,
  { name, unit }: Measurement,
  targetUnit: string,
): number | undefined {
  const [from, to] = [unit, targetUnit].map(unitKey);
  if (from === to) return number;
  const scale = findScale(name, [from, to]);
  if (!scale) return undefined;
  const baseValue = number * scale[from].factor + (scale[from].offset ?? 0);
  return (baseValue - (scale[to].offset ?? 0)) / scale[to].factor;
}

/**
 * Returns the usual decimals of a concentration: 81 µmol/l, 14.2 g/dl, 0.92 mg/dl, 0.014 ng/ml. In mmol/l,
 * values up to 100 have one: 22.2 mmol/l.
 */
function laboratoryDecimals(number: number, unit: string): number {
  const size = Math.abs(number);
  if (size >= (unit === 'mmol/l' ? 100 : 20)) return 0;
  if (size >= 2) return 1;
  return size > 0 && size < 0.1 ? Math.min(10, 1 + Math.ceil(-Math.log10(size))) : 2;
}

/** Returns the usual number of decimals in a unit, and 2 for unknown units. */
export function decimalsOf(number: number, unit: string | null | undefined): number {
  const key = unitKey(unit);
  const unitInfo = scales.find((scale) => Object.hasOwn(scale, key))?.[key];
  const isConvertible = unitInfo ?? (gramsPerLitre(key, 1) || key === 'meq/l');
  return unitInfo?.decimals ?? (isConvertible ? laboratoryDecimals(number, key) : 2);
}

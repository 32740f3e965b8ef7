// Laboratories print the same value in several units. The English list has them in one row, "Hemoglobin | g/dL, g/L GB", and
// people choose from one for each: "Hemoglobin" in the unit that is usual where they live, and "Hemoglobin (g/L)".
import english from '../en/lists/measurements';
import { namePairs, textRows } from './textRows';
import { unitIn, unitNames } from './unitNames';

export interface PrintedUnit {
  unit: string;
  /** Where it is the usual one: "GB", "FR". Elsewhere the first of the row is. */
  places: string;
}

/** "g/dL, g/L GB FR, mmol/L" */
export const printedUnits = (text = ''): PrintedUnit[] =>
  text.split(', ').map((one) => {
    const [, unit, places] = /^(.*?)((?: [A-Z]{2})*)$/.exec(one)!;
    return { unit, places };
  });

/** How a language writes a unit behind a name, where that is no " (g/L)", stands among its units. */
const inBrackets = '(unit)';

/** "Hemoglobin (g/L)"; "ALT (Liver Enzyme, µkat/L)". */
export function nameInUnit(name: string, unit: string, brackets = ` ${inBrackets}`): string {
  const end = brackets.at(-1)!;
  return name.endsWith(end) ? `${name.slice(0, -1)}, ${unit}${end}` : name + brackets.replace('unit', unit);
}

/** A language's measurements, "Hemoglobin = Hämoglobin | Hb", with a row for each unit. */
export function inEachUnit(measurements: string, units: string): string {
  const ownRows = new Map(namePairs(measurements));
  const names = unitNames(units);
  const rows = textRows(english).flatMap((row) => {
    const [named, printed] = row.split(' | ');
    const name = named.slice(named.indexOf(' ') + 1);
    const own = ownRows.get(name)?.split(' | ');
    const all = printedUnits(printed);
    if (!own || all.length < 2) return [];
    return all.map(({ unit }) => {
      const ownName = nameInUnit(own[0], unitIn(names, unit), names.get(inBrackets));
      return `${nameInUnit(name, unit)} = ${[ownName, ...own.slice(1)].join(' | ')}`;
    });
  });
  return [measurements.trim(), ...rows].join('\n');
}

// Laboratories print the same value in several units. The English list has them in one row, "Hemoglobin | g/dL, g/L GB", and
// people choose from one for each: "Hemoglobin" in the unit that is usual where they live, and "Hemoglobin (g/L)".
import english from '../en/lists/measurements';
import { parseNamePairs, splitRows } from './parseRows';
import { translateUnit, parseUnitNames } from './unitNames';

export interface PrintedUnit {
  unit: string;
  /** Where it is the usual one: "GB", "FR". Elsewhere the first of the row is. */
  countries: string;
}

/** "g/dL, g/L GB FR, mmol/L" */
export const parsePrintedUnits = (text = ''): PrintedUnit[] =>
  text.split(', ').map((unitWithCountries) => {
    const [, unit, countries] = /^(.*?)((?: [A-Z]{2})*)$/.exec(unitWithCountries)!;
    return { unit, countries };
  });

/** How a language writes a unit behind a name, where that is no " (g/L)", stands among its units. */
const bracketsKey = '(unit)';

/** "Hemoglobin (g/L)"; "ALT (Liver Enzyme, µkat/L)". */
export function appendUnit(name: string, unit: string, brackets = ` ${bracketsKey}`): string {
  const end = brackets.at(-1)!;
  return name.endsWith(end) ? `${name.slice(0, -1)}, ${unit}${end}` : name + brackets.replace('unit', unit);
}

/** A language's measurements, "Hemoglobin = Hämoglobin | Hb", with a row for each unit. */
export function addRowsPerUnit(measurements: string, units: string): string {
  const translatedRows = new Map(parseNamePairs(measurements));
  const names = parseUnitNames(units);
  const rows = splitRows(english).flatMap((row) => {
    const [nameWithEmoji, unitText] = row.split(' | ');
    const name = nameWithEmoji.slice(nameWithEmoji.indexOf(' ') + 1);
    const translated = translatedRows.get(name)?.split(' | ');
    const units = parsePrintedUnits(unitText);
    if (!translated || units.length < 2) return [];
    return units.map(({ unit }) => {
      const translatedName = appendUnit(translated[0], translateUnit(names, unit), names.get(bracketsKey));
      return `${appendUnit(name, unit)} = ${[translatedName, ...translated.slice(1)].join(' | ')}`;
    });
  });
  return [measurements.trim(), ...rows].join('\n');
}

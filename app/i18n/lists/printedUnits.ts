// Laboratories print the same value in several units. The English list has them in one row: "Hemoglobin |
// g/dL, g/L GB". Users can choose "Hemoglobin", which has the usual unit of their country, or a certain
// unit: "Hemoglobin (g/L)".
import english from '../en/lists/measurements';
import { parseNamePairs, splitRows } from './parseRows';
import { translateUnit, parseUnitNames } from './unitNames';

export interface PrintedUnit {
  unit: string;
  /**
   * The countries in which the unit is the usual one: " GB FR". Elsewhere, that is the first unit of the
   * row.
   */
  countries: string;
}

/** Parses "g/dL, g/L GB FR, mmol/L". */
export const parsePrintedUnits = (text = ''): PrintedUnit[] =>
  text.split(', ').map((unitWithCountries) => {
    const [, unit, countries] = /^(.*?)((?: [A-Z]{2})*)$/.exec(unitWithCountries)!;
    return { unit, countries };
  });

/**
 * Finds a language's own brackets in its list of units: "（unit）". Other languages write " (g/L)" after a
 * name.
 */
const bracketsKey = '(unit)';

/**
 * Appends a unit in brackets: "Hemoglobin (g/L)". Uses brackets that are already there: "ALT (Liver
 * Enzyme, µkat/L)".
 */
export function appendUnit(name: string, unit: string, unitPattern = ` ${bracketsKey}`): string {
  const end = unitPattern.at(-1)!;
  return name.endsWith(end)
    ? `${name.slice(0, -1)}, ${unit}${end}`
    : name + unitPattern.replace('unit', unit);
}

/**
 * Adds rows to a language's list for measurements that have several units in the English list.
 * "Hemoglobin = Hämoglobin | Hb" gets another row for each unit: "Hemoglobin (g/L) = Hämoglobin (g/L) |
 * Hb". `unitNames` is the language's list of units.
 */
export function addRowsPerUnit(measurements: string, unitNames: string): string {
  const translatedRows = new Map(parseNamePairs(measurements));
  const translatedUnits = parseUnitNames(unitNames);
  const rows = splitRows(english).flatMap((row) => {
    const [nameWithEmoji, unitText] = row.split(' | ');
    const name = nameWithEmoji.slice(nameWithEmoji.indexOf(' ') + 1);
    const translated = translatedRows.get(name)?.split(' | ');
    const units = parsePrintedUnits(unitText);
    if (!translated || units.length < 2) return [];
    return units.map(({ unit }) => {
      const translatedName = appendUnit(
        translated[0],
        translateUnit(translatedUnits, unit),
        translatedUnits.get(bracketsKey),
      );
      return `${appendUnit(name, unit)} = ${[translatedName, ...translated.slice(1)].join(' | ')}`;
    });
  });
  return [measurements.trim(), ...rows].join('\n');
}

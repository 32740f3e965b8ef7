import { parseEmojiRows } from './emojiRows';
import english from '../en/lists/measurements';
import translations from '../translations';
import { englishUnit } from '../units';
import { appendUnit, parsePrintedUnits, type PrintedUnit } from './printedUnits';
import { translateRows, createTranslatedList } from './translatedList';
import { englishName } from './translatedNames';

export interface MeasurementListItem {
  name: string;
  /** Missing if the value needs no unit, such as the colour of urine. */
  unit?: string;
  icon_unicode?: string;
  /** Other names by which the search finds the measurement, separated by "_". */
  tradenames?: string;
  /** All units that laboratories print for this measurement, if there are several. */
  units?: readonly PrintedUnit[];
  /** The name without the unit. Only in rows for a certain unit: "Hemoglobin" in "Hemoglobin (g/L)". */
  plainName?: string;
}

/**
 * Parses "name | unit, other unit | other name_another name". The units and other names may be missing.
 * If there are several units, returns a row without a unit in its name, and one for each unit:
 * "Hemoglobin", "Hemoglobin (g/dL)", "Hemoglobin (g/L)".
 */
function parseEnglishRow(row: string): MeasurementListItem[] {
  const [name, unitText, tradenames] = row.split(' | ');
  const units = parsePrintedUnits(unitText);
  const [{ unit }] = units;
  const item = { name, ...(unit && { unit }), ...(tradenames && { tradenames }) };
  if (units.length < 2) return [item];
  const rows = units.map((printedUnit) => ({
    ...item,
    name: appendUnit(name, printedUnit.unit),
    unit: printedUnit.unit,
    plainName: name,
  }));
  return [{ ...item, units }, ...rows];
}

/**
 * Built-in measurements, which only the English list offers. All languages still translate their names,
 * because a plan that was made in English may contain them, and have other names for the search.
 */
const offeredOnlyInEnglish = [
  'Attention',
  'Blood pressure',
  'Calories Burned',
  'Calories Consumed',
  'Energy',
  'Memory',
  'Pain',
  'Weight',
];

const isInAllLanguages = (row: MeasurementListItem): boolean => !offeredOnlyInEnglish.includes(row.name);

export const measurementList = createTranslatedList<MeasurementListItem>('measurements', {
  parseEnglish: () =>
    parseEmojiRows(english).flatMap(({ name, icon_unicode }) =>
      parseEnglishRow(name).map((row) => ({ ...row, icon_unicode })),
    ),
  // The rows keep their English units, which `displayUnit` translates.
  translate: (text, rows) => translateRows(text, rows.filter(isInAllLanguages)),
});

const builtInList = createTranslatedList<MeasurementListItem>('measurements', {
  parseEnglish: () => measurementList('en').filter((row) => !isInAllLanguages(row)),
  translate: translateRows,
});

/**
 * Returns the other names of a built-in measurement in the user's language, separated by "_". Undefined if it
 * has none.
 */
export function otherNamesOfBuiltIn(lowerCaseName: string): string | undefined {
  const place = builtInList('en').findIndex(({ name }) => name.toLowerCase() === lowerCaseName);
  return builtInList(translations.getLanguage())[place]?.tradenames;
}

let measurementsByName: ReadonlyMap<string, MeasurementListItem> | undefined;
/** Finds a measurement in the English list. */
export function findListedMeasurement(lowerCaseName: string): MeasurementListItem | undefined {
  measurementsByName ??= new Map(measurementList('en').map((row) => [row.name.toLowerCase(), row]));
  return measurementsByName.get(lowerCaseName);
}

/** Returns "hemoglobin" for "hemoglobin (g/l)". Returns other names unchanged. */
export const nameWithoutUnit = (lowerCaseName: string): string =>
  findListedMeasurement(lowerCaseName)?.plainName?.toLowerCase() ?? lowerCaseName;

export interface SuggestedMeasurement {
  name: string;
  icon_unicode?: string | null;
  icon_type?: number | null;
}

/**
 * Returns a measurement that the service suggests by its English name, with its name in the given
 * language. Its unit stays English, and is empty if the measurement isn't in the list.
 */
export function loadTranslatedData({ name, icon_unicode, icon_type }: SuggestedMeasurement, code: string) {
  const measurement = measurementList('en').find((row) => row.name === name);
  const { name: translatedName, unit } = (measurement && findTranslation(measurement, code)) ??
    measurement ?? { name };
  return {
    name: translatedName,
    unit: unit ?? '',
    icon_unicode: icon_unicode ?? '',
    icon_type: icon_type ?? 0,
  };
}

/**
 * Finds the measurement's row in a language's list. Returns undefined if the language has no list, or if
 * only English offers the measurement.
 */
function findTranslation(measurement: MeasurementListItem, code: string): MeasurementListItem | undefined {
  const list = measurementList(code);
  if (list === measurementList('en') || !isInAllLanguages(measurement)) return undefined;
  return list[measurementList('en').filter(isInAllLanguages).indexOf(measurement)];
}

/** True if the name is the measurement's English name or its name in the current language. */
export function isNameOfMeasurement(name: string, english: string): boolean {
  const translated = loadTranslatedData({ name: english }, translations.getLanguage()).name;
  return [english, translated].some(
    (measurementName) => measurementName.toLowerCase() === name.trim().toLowerCase(),
  );
}

/** Old records have the German units, and may be read before the German lists are loaded. */
const yesNoUnits = ['Yes/No', 'Ja/Nein'];
const countedUnits = ['Unit(s)', 'Einheit(en)'];

const wordMeasurements = ['urine color', 'urine ketones', 'urine protein'];

/** True for measurements that are answered with yes or no. */
export const isYesNoUnit = (unit: string | null | undefined): boolean =>
  yesNoUnits.includes(englishUnit(unit ?? ''));

/** True if the value counts units, such as those of insulin. */
export const isCountedUnit = (unit: string | null | undefined): boolean =>
  countedUnits.includes(englishUnit(unit ?? ''));

/** True for measurements whose values are words, such as the colour of urine. */
export const isMeasuredInWords = (name: string): boolean =>
  wordMeasurements.includes(englishName(name.trim()).toLowerCase());

export const englishMeasurement = () => measurementList('en');
export const danishMeasurement = () => measurementList('dn');
export const hindieMeasurement = () => measurementList('hn');
export const frenchMeasurement = () => measurementList('fr');
export const french_ca_Measurement = () => measurementList('fr_ca');
export const spanishMeasurement = () => measurementList('sp');
export const portugueseMeasurement = () => measurementList('pr');
export const japaneseMeasurement = () => measurementList('jp');
export const indonessianMeasurement = () => measurementList('ind');
export const germanMeasurement = () => measurementList('gr');
export const koreanMeasurement = () => measurementList('kr');
export const chineseMeasurement = () => measurementList('ch');
export const russianMeasurement = () => measurementList('rs');
export const italianMeasurement = () => measurementList('it');
export const norwegianMeasurement = () => measurementList('no');

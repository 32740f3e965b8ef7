import { recordedNames } from './displayName';

// Medications that are mostly taken once a week. If they are taken daily by mistake, they do harm, and
// methotrexate kills. Parts of names are enough: users type "MTX 10 mg", "Alendronate 70" or what is printed on
// the box.

/** Several tablets of these may be taken at once. */
const methotrexate = ['Methotrexate', 'Methotrexat', 'Metotrexat', 'MTX'];
// prettier-ignore
const singleWeeklyDoses = [
  'Semaglutide', 'Semaglutid', 'Tirzepatid', 'Dulaglutid', 'Alendronic acid', 'Alendron', 'Risedron',
  'Ozempic', 'Wegovy', 'Mounjaro', 'Zepbound', 'Trulicity', 'Fosamax',
];

function containsName(text: string, parts: readonly string[]): boolean {
  const names = recordedNames(text);
  return parts.flatMap(recordedNames).some((part) => names.some((name) => name.includes(part)));
}

/** True for a medication that is mostly taken once a week. */
export const isUsuallyWeekly = (name: string): boolean =>
  containsName(name, [...methotrexate, ...singleWeeklyDoses]);

/** True for a medication of which one tablet a week is taken: "70 mg 4 tablets" is a package for four weeks. */
export const isSingleWeeklyDose = (name: string): boolean => containsName(name, singleWeeklyDoses);

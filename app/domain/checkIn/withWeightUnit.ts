import { isNumberInNewUnit } from '../catalogues/measurementUnits';
import { findVital } from '../catalogues/vitals';
import { entriesOf, withEntries, type CheckIn, type CheckInEntry } from './checkIn';

/**
 * Returns the check-in with the newly chosen unit on its typed weights. The numbers stay: the user typed
 * 70 and meant kilograms, but the field said pounds. Saved weights, those from a health source, and
 * numbers that are only possible in their former unit keep that.
 */
export function withWeightUnit(checkIn: CheckIn, unit: string): CheckIn {
  // Sets the unit of a typed weight. Returns other measurements unchanged.
  const changeUnit = (entry: CheckInEntry<'measurement'>) => {
    const isTyped = findVital(entry.name)?.field === 'weight' && !entry.byItself;
    return isTyped && isNumberInNewUnit(unit, entry, entry.value) ? { ...entry, unit } : entry;
  };
  const { opened, waiting } = checkIn;
  const changed = opened
    ? checkIn
    : withEntries(checkIn, 'measurement', entriesOf(checkIn, 'measurement').map(changeUnit));
  return { ...changed, ...(waiting && { waiting: withWeightUnit(waiting, unit) }) };
}

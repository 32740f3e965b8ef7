import { isMeantIn } from '../catalogues/measuredUnits';
import { vitalNamed } from '../catalogues/vitals';
import { entriesOf, withEntries, type CheckIn, type CheckInEntry } from './checkIn';

/**
 * The check-in with its typed weights in the unit that was chosen since: it was the wrong one that stood beside them. What was
 * saved, or came by itself, has its own.
 */
export function withWeightsIn(checkIn: CheckIn, unit: string): CheckIn {
  const meant = (entry: CheckInEntry<'measurement'>) => {
    const isTyped = vitalNamed(entry.name)?.field === 'weight' && !entry.byItself;
    return isTyped && isMeantIn(unit, entry, entry.value) ? { ...entry, unit } : entry;
  };
  const { opened, waiting } = checkIn;
  const followed = opened
    ? checkIn
    : withEntries(checkIn, 'measurement', entriesOf(checkIn, 'measurement').map(meant));
  return { ...followed, ...(waiting && { waiting: withWeightsIn(waiting, unit) }) };
}

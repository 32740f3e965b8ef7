// An open check-in from before the app's update, when no dose said that somebody had typed how much it was.
import { doseOf, doseSign, type DoseSize } from '../basics/doses';
import { sameName } from '../basics/same';
import { listedItems, recordName } from '../planItems/listedItems';
import type { ReadRecords } from '../records/cachedRecords';
import { entriesOf, withEntries, type CheckIn } from './checkIn';
import type { CheckInDose } from './doseFor';

/** `oneDose` was typed for a medication that had none yet: it was to be its dose from then on. */
type EarlierDose = CheckInDose & { oneDose?: DoseSize };

/** Nobody knows any more which amounts were typed: all of them stay as they are. */
export function withSizes(checkIn: CheckIn, records: ReadRecords): CheckIn {
  const { planId, opened } = checkIn;
  const waiting = checkIn.waiting && withSizes(checkIn.waiting, records);
  if (opened) return { ...checkIn, waiting };
  const doses = entriesOf(checkIn, 'medication').map(({ oneDose, ...dose }: EarlierDose): CheckInDose => {
    const said = { ...dose, size: oneDose?.dose ?? 0 };
    if (!dose.joined && !oneDose) return said;
    // The service may have numbered it since: it is known by its name.
    const item = listedItems(records, 'medication', planId ?? undefined).find((one) =>
      sameName(recordName(one), dose.name),
    );
    return item ? { ...said, item_id: item.id, inPlaceOf: doseSign(doseOf(item)) } : said;
  });
  return withEntries({ ...checkIn, waiting }, 'medication', doses);
}

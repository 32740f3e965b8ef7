import english from '@/i18n/en/texts';
import { listedItems, recordName } from '../planItems/listedItems';
import type { ReadRecords } from '../records/cachedRecords';
import { everyDay } from './firstItems';
import type { Id, UserSymptom } from '../records/records';
import { readsAs } from '../catalogues/displayName';

/** Lessons know the pack by this number, as they do the questionnaires. */
export const packId = 19;

/** As records have them: `displayName` tells them in the person's language. */
export const packNames = Array.from(
  { length: 9 },
  (_, place) => english[`assessment_pack_${place + 1}` as keyof typeof english],
);

const evening = '19:00:00';

/** The symptoms that the plan doesn't have yet, as its items. The first of the pack comes with a reminder a day. */
export function packItems(records: ReadRecords, planId: Id, today: string): Partial<UserSymptom>[] {
  const known = listedItems(records, 'symptom', planId).map(recordName);
  return packNames
    .map((name, place) => ({
      stack_id: planId,
      name,
      cond_id: null,
      tracker_frequency: place === 0 ? [everyDay(evening, today)] : [],
    }))
    .filter(({ name }) => !known.some((other) => readsAs(other, name))) as Partial<UserSymptom>[];
}

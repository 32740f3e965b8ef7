import english from '@/i18n/en/texts';
import { listedItems, recordName } from '../planItems/listedItems';
import type { ReadonlyRecords } from '../records/cachedRecords';
import { createDailyTime } from './firstItems';
import type { Id, UserSymptom } from '../records/records';
import { hasSameMeaning } from '../catalogues/displayName';

/** The id by which lessons link to the symptom pack, as if it were a questionnaire. */
export const symptomPackId = 19;

/** The names under which the pack's symptoms are stored. `displayName` translates them. */
export const packSymptomNames = Array.from(
  { length: 9 },
  (_, place) => english[`assessment_pack_${place + 1}` as keyof typeof english],
);

const evening = '19:00:00';

/**
 * Returns items for the symptoms of the pack that the plan doesn't have yet. The first symptom gets a daily
 * reminder.
 */
export function createPackItems(records: ReadonlyRecords, planId: Id, today: string): Partial<UserSymptom>[] {
  const knownNames = listedItems(records, 'symptom', planId).map(recordName);
  return packSymptomNames
    .map((name, place) => ({
      stack_id: planId,
      name,
      cond_id: null,
      tracker_frequency: place === 0 ? [createDailyTime(evening, today)] : [],
    }))
    .filter(({ name }) => !knownNames.some((other) => hasSameMeaning(other, name))) as Partial<UserSymptom>[];
}

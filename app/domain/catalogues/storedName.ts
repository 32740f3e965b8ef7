import { englishActivity } from '@/i18n/lists/activities';
import { englishMeasurement } from '@/i18n/lists/measurements';
import { sharedDrinks } from '@/i18n/lists/sharedDrinks';
import { englishSymptoms } from '@/i18n/lists/symptoms';
import { englishTherapy } from '@/i18n/lists/therapies';
import { sameName } from '../basics/same';
import { displayName } from './displayName';
import type { TrackerKind } from './trackers';

const namesOf = (rows: readonly { name: string }[]): string[] => rows.map(({ name }) => name);

/** The kinds that are chosen from a list in the person's language. */
const lists: Partial<Record<TrackerKind, () => readonly string[]>> = {
  symptom: () => namesOf(englishSymptoms()),
  measurement: () => namesOf(englishMeasurement()),
  activity: () => namesOf(englishActivity()),
  therapy: () => namesOf(englishTherapy()),
  fluid: sharedDrinks,
};

/** What is listed is stored by its English name, for every language to read. What somebody made up stays as typed. */
export function storedName(kind: TrackerKind, chosen: string): string {
  const name = chosen.trim();
  const english = lists[kind]?.().find((one) => sameName(displayName(one), name));
  return !english || sameName(english, name) ? name : english;
}

import { englishActivity } from '@/i18n/lists/activities';
import { englishMeasurement } from '@/i18n/lists/measurements';
import { translatableDrinks } from '@/i18n/lists/sharedDrinks';
import { englishSymptoms } from '@/i18n/lists/symptoms';
import { englishTherapy } from '@/i18n/lists/therapies';
import { sameName } from '../basics/same';
import { displayName } from './displayName';
import type { TrackerKind } from './trackers';

const namesOf = (rows: readonly { name: string }[]): string[] => rows.map(({ name }) => name);

/** The English names of the items that are chosen from a translated list. */
const englishNames: Partial<Record<TrackerKind, () => readonly string[]>> = {
  symptom: () => namesOf(englishSymptoms()),
  measurement: () => namesOf(englishMeasurement()),
  activity: () => namesOf(englishActivity()),
  therapy: () => namesOf(englishTherapy()),
  fluid: translatableDrinks,
};

/**
 * Returns the English name of a listed item, which every language can translate. Names that the user has made
 * up stay as typed.
 */
export function storedName(kind: TrackerKind, chosen: string): string {
  const name = chosen.trim();
  const english = englishNames[kind]?.().find((listed) => sameName(displayName(listed), name));
  return !english || sameName(english, name) ? name : english;
}

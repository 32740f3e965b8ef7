import { computed } from 'mobx';
import { medicationPurposes } from '@/i18n/lists/medicationKinds';
import { normalizeName } from '../basics/same';
import { displayName } from './displayName';

/** The names of extended-release forms end in these. They have the purposes of the plain medication. */
const releaseForms = ['', ' ER', ' SR', ' XL'];

/** The purposes of medications, by the names that users read, because plans have those. */
const purposesByName = computed(
  () =>
    new Map(
      [...medicationPurposes].flatMap(([name, purposes]) =>
        releaseForms.map((form) => [normalizeName(displayName(name + form)), purposes] as const),
      ),
    ),
  { keepAlive: true },
);

/** Returns what a medication is for, in the words for which users search: "Water pill" for furosemide. */
export const findMedicationPurposes = (name: string): readonly string[] =>
  purposesByName.get().get(normalizeName(displayName(name))) ?? [];

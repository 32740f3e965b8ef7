import { computed } from 'mobx';
import { medicationKinds } from '@/i18n/lists/medicationKinds';
import { plain } from '../basics/same';
import { displayName } from './displayName';

/** What is released slowly is of the same kind as the plain one. */
const forms = ['', ' ER', ' SR', ' XL'];

/** By the names that people read: a plan has its medications by these. */
const kinds = computed(
  () =>
    new Map(
      [...medicationKinds].flatMap(([name, said]) =>
        forms.map((form) => [plain(displayName(name + form)), said] as const),
      ),
    ),
  { keepAlive: true },
);

/** What a medication is for, in words that people look for: "water pill", of furosemide. */
export const kindsOf = (name: string): readonly string[] => kinds.get().get(plain(displayName(name))) ?? [];

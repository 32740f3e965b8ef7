import { displayName } from '@/domain/catalogues/displayName';
import { factorCatalogue, type FactorCategory } from '@/domain/catalogues/factors/catalogue';
import { moodCategoryId } from '@/domain/catalogues/factors/names';
import type { Id } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import type { TextKey } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';

/** All of them, removed ones too: they keep their places. */
export const allCategories = (): FactorCategory[] =>
  factorCatalogue(records, { showMood: Boolean(GlobalStore.showMood) });

/** The moods are not among them while their own step asks for them. */
export const isListed = ({ id, isDeleted }: FactorCategory): boolean =>
  !isDeleted && !(id === moodCategoryId && GlobalStore.showMood);

/** They may come from the address, as texts. */
export const categoryWith = (id: Id | string): FactorCategory | undefined =>
  allCategories().find((category) => !category.isDeleted && sameId(category.id, id));

/** The others that people see by their titles. */
export const otherTitles = (id: Id): string[] =>
  allCategories()
    .filter((category) => category.id !== id && isListed(category))
    .map(({ title }) => displayName(title));

/** The trackers whose steps offer a category together with their entries. */
const trackerOf: Record<Id, TextKey> = {
  4: 'cycle_tracker',
  8: 'cycle_tracker',
  13: 'weather_tracker',
  15: 'cycle_tracker',
  16: 'jsleep',
  24: 'stool_tracker',
  [moodCategoryId]: 'mood_tracker',
  99: 'diaryentry',
  102: 'nutrition_tracker',
  103: 'cycle_tracker',
  104: 'stool_tracker',
};
export const trackerTitleOf = ({ id }: FactorCategory): TextKey | undefined => trackerOf[id];

import { displayName } from '@/domain/catalogues/displayName';
import { factorCatalogue, type FactorCategory } from '@/domain/catalogues/factors/catalogue';
import { moodCategoryId } from '@/domain/catalogues/factors/names';
import type { Id } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import type { TextKey } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';

/** Returns all categories, with the deleted ones, because these keep their positions. */
export const listAllCategories = (): FactorCategory[] =>
  factorCatalogue(records, { showMood: Boolean(GlobalStore.showMood) });

/**
 * True if the list shows the category. The moods are left out if the mood has a check-in step of its
 * own.
 */
export const isListedCategory = ({ id, isDeleted }: FactorCategory): boolean =>
  !isDeleted && !(id === moodCategoryId && GlobalStore.showMood);

/** Finds a category that isn't deleted. Ids from the browser's address are texts. */
export const findCategory = (id: Id | string): FactorCategory | undefined =>
  listAllCategories().find((category) => !category.isDeleted && sameId(category.id, id));

/** Returns the titles of all other categories in the list. */
export const titlesOfOthers = (id: Id): string[] =>
  listAllCategories()
    .filter((category) => category.id !== id && isListedCategory(category))
    .map(({ title }) => displayName(title));

/** The trackers whose check-in steps offer the factors of a category. */
const trackerTitles: Record<Id, TextKey> = {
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
export const trackerTitleOf = ({ id }: FactorCategory): TextKey | undefined => trackerTitles[id];

/*
 * Handles the factors that a log lists in `factorsArray`. The shared list access finds and removes
 * them, while `add` is replaced here to keep ids unique. A logged factor carries its names from
 * the day of logging, so `describe` first swaps in the user's current names and then derives its
 * texts from the result. Answering a reminder without a given value looks the factor up in the
 * catalogue.
 */
import { dayOf } from '../basics/dates';
import { displayName } from '../catalogues/displayName';
import { factorCatalogue, factorEmoji, findFactor } from '../catalogues/factors/catalogue';
import {
  toLoggedFactor,
  factorName,
  nameWithCategory,
  currentEnglishName,
  translateCategoryTitle,
} from '../catalogues/factors/names';
import { countByName } from './summaries';
import type { Factor } from '../records/records';
import { requireItem } from './answerValues';
import { createListAccess } from './entryAccess';
import type { HistoryUnits } from './entryDescription';
import type { LogKind } from './types';
import { firstValidTime, joinFactorNames } from './descriptionParts';

const factorAccess = createListAccess<Factor>('factorsArray');

/**
 * A missing category becomes NaN or 0 in the check below. Neither is in this list, so such a
 * factor is standalone.
 */
const diaryAndMoodCategories = [99, 100, 101];
/** False for factors of a diary page or a mood, which are shown there. */
export const isStandaloneFactor = ({ category_id }: Factor): boolean =>
  !diaryAndMoodCategories.includes(Number(category_id));

/** Replaces the names from the day of logging by the current ones. */
export const withCurrentNames = (
  logged: Factor,
  { factorNames, categoryNames }: Pick<HistoryUnits, 'factorNames' | 'categoryNames'>,
): Factor => ({
  ...logged,
  name: factorNames?.get(Number(logged.id)) ?? logged.name,
  category_title: categoryNames?.get(Number(logged.category_id)) ?? logged.category_title,
});

/**
 * `add` must follow the spread, or the list's own `add` would replace it. Logging a factor again
 * moves it to the end with its new data: ids 5 and 7 plus a new 5 give 7, 5. Factors without an id
 * match nothing, so they can repeat.
 */
export const factor: LogKind<Factor> = {
  ...factorAccess,
  // A log has each factor only once.
  add: (log, added) =>
    factorAccess.add(
      factorAccess.remove(log, ({ id }) => id != null && id === added.id),
      added,
    ),
  name: currentEnglishName,
  currentName: ({ id }, { factorNames }) => factorNames?.get(Number(id)),
  // Falls back to the plain name if there is none with a category.
  displayName: ({ id }, name) => nameWithCategory({ id, name }) ?? factorName({ id, name }),
  value: () => '',
  time: ({ date_time }) => date_time ?? '',
  reminder: 'reminder_id',
  isNamed: true,
  hasItemId: true,

  empty: (time) => ({ name: '', date_time: time, date: dayOf(time) }),
  mapping: {
    empty: () => ({ factorsArray: [] }),
    toLog: ({ factorsArray }) => ({ factorsArray }),
    // A factor without its own time takes the time of the log. Its day, unless already set,
    // follows from whichever time was used.
    toRequest: ({ factorsArray = [], date_time: time }) => ({
      factorsArray: factorsArray.map((item) => ({
        ...item,
        date_time: item.date_time ?? time,
        date: item.date ?? dayOf(item.date_time ?? time),
      })),
    }),
  },
  // Throws if the factor is no longer in the catalogue.
  answer: (reminder, value, { records }) =>
    value ?? {
      ...toLoggedFactor(requireItem(findFactor(factorCatalogue(records, { showMood: false }), reminder))),
      isActive: true,
    },

  step: {
    event: 's_factors',
    trace: 'checkIn_factors_screen',
    shortcut: 'Factors',
    question: 'checkin_ask_factor',
    showsAllFactors: true,
    rowText: (chosen) => joinFactorNames(chosen),
  },
  describe(logged, log, units) {
    const current = withCurrentNames(logged, units);
    const qualifiedName = nameWithCategory(current);
    const category = displayName(
      translateCategoryTitle(Number(current.category_id), current.category_title ?? ''),
    );
    return {
      name: factorName(current),
      ...(qualifiedName && { qualifiedName }),
      ...(factorEmoji(current) && { emoji: factorEmoji(current) }),
      time: firstValidTime(current.date_time, log.date_time),
      details: category ? [{ text: category }] : [],
    };
  },
  history: { title: 'jfactor', summary: countByName },
};

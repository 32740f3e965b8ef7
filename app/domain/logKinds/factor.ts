import { dayOf } from '../basics/dates';
import { displayName } from '../catalogues/displayName';
import { factorCatalogue, factorEmoji, findFactor } from '../catalogues/factors/catalogue';
import { asLogged, factorName, nameInCategory, presentName, titleOf } from '../catalogues/factors/names';
import { byName } from './summaries';
import type { Factor } from '../records/records';
import { found } from './answering';
import { inList } from './holding';
import type { HistoryUnits } from './entryWords';
import type { LogKind } from './types';
import { firstTime, namesOf } from './wording';

const factors = inList<Factor>('factorsArray');

/** Chosen with a diary's page or a mood, and shown there. */
const partsOfOthers = [99, 100, 101];
export const standsAlone = ({ category_id }: Factor): boolean => !partsOfOthers.includes(Number(category_id));

/** Logs have the names of their day. */
export const asCalledNow = (
  logged: Factor,
  { factorNames, categoryNames }: Pick<HistoryUnits, 'factorNames' | 'categoryNames'>,
): Factor => ({
  ...logged,
  name: factorNames?.get(Number(logged.id)) ?? logged.name,
  category_title: categoryNames?.get(Number(logged.category_id)) ?? logged.category_title,
});

export const factor: LogKind<Factor> = {
  ...factors,
  // A log names a factor once.
  add: (log, added) =>
    factors.add(
      factors.remove(log, ({ id }) => id != null && id === added.id),
      added,
    ),
  name: presentName,
  renamed: ({ id }, { factorNames }) => factorNames?.get(Number(id)),
  namesake: ({ id }, name) => nameInCategory({ id, name }) ?? factorName({ id, name }),
  value: () => '',
  time: ({ date_time }) => date_time ?? '',
  reminder: 'reminder_id',
  isNamed: true,
  isNumberedElsewhere: true,

  empty: (time) => ({ name: '', date_time: time, date: dayOf(time) }),
  travels: {
    none: () => ({ factorsArray: [] }),
    kept: ({ factorsArray }) => ({ factorsArray }),
    sent: ({ factorsArray = [], date_time: time }) => ({
      factorsArray: factorsArray.map((one) => ({
        ...one,
        date_time: one.date_time ?? time,
        date: one.date ?? dayOf(one.date_time ?? time),
      })),
    }),
  },
  // One that is no longer in the catalogue is not logged.
  answer: (reminder, value, { records }) =>
    value ?? {
      ...asLogged(found(findFactor(factorCatalogue(records, { showMood: false }), reminder))),
      isActive: true,
    },

  step: {
    event: 's_factors',
    trace: 'checkIn_factors_screen',
    shortcut: 'Factors',
    question: 'checkin_ask_factor',
    showsAllFactors: true,
    line: (chosen) => namesOf(chosen),
  },
  words(logged, log, units) {
    const one = asCalledNow(logged, units);
    const nameAlone = nameInCategory(one);
    const category = displayName(titleOf(Number(one.category_id), one.category_title ?? ''));
    return {
      name: factorName(one),
      ...(nameAlone && { nameAlone }),
      ...(factorEmoji(one) && { emoji: factorEmoji(one) }),
      time: firstTime(one.date_time, log.date_time),
      details: category ? [{ text: category }] : [],
    };
  },
  history: { title: 'jfactor', summary: byName },
};

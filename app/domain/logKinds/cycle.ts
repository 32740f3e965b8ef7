import { plural } from '@/i18n/plural';
import translations from '@/i18n/translations';
import { dayIn, dayOf } from '../basics/dates';
import type { CycleRecord, Factor } from '../records/records';
import { createSingleEntryAccess } from './entryAccess';
import type { LogKind } from './types';
import { joinFactorNames, describeNotes } from './descriptionParts';

/** The stored text of a cycle's first day, in every language. */
export const firstDayOfPeriod = 'First day of period';

const flowFactors = [660, 661, 662];
/** True if the log has light, medium or heavy flow. Spotting doesn't count as a period. */
export const hasFlow = ({ factorsArray }: { factorsArray?: readonly Factor[] | null }): boolean =>
  (factorsArray ?? []).some(({ id }) => flowFactors.includes(Number(id)));

/** Entries about the cycle. Reminders of the cycle only inform, but posting an entry from one answers it. */
export const cycle: LogKind<CycleRecord> = {
  ...createSingleEntryAccess<CycleRecord>(
    (log) => log.cycle_data,
    (record) => ({ cycle_data: record ?? null }),
  ),
  name: () => '',
  value: ({ notes }) => notes ?? '',
  time: ({ start_date }) => (start_date ? `${dayOf(start_date)} 00:00:00` : ''),
  wholeLog: { time: ({ date_time }) => date_time, acceptsFactors: true },
  linkedFields: [['notes', 'start_date', 'is_expected']],

  empty: () => ({ stack_id: 0, cycle: 0, period: 0, track: 0, start_date: null, notes: '' }),
  mapping: {
    empty: () => ({}),
    toLog: ({ cycle_data }) => ({ cycle_data: cycle_data ?? null }),
    toRequest: ({ cycle_data, stack_id }) => ({
      cycle_data: cycle_data ? { ...cycle_data, stack_id } : null,
    }),
  },

  step: {
    question: 'checkin_ask_cycle',
    factorCategories: [4, 8, 15, 103],
    allowsOnlyFactors: true,
    showsTick: true,
    hasContent: ({ notes, factors = [] }) => Boolean(notes) || factors.length > 0,
    // Factors alone don't create a cycle record.
    isLogged: ({ notes, start_date }) => Boolean(notes || start_date),
    hasOneEntry: true,
    // The entry's date is the first day of the cycle.
    followsCheckInDay: 'always',
    rowText: ([record]) => record.notes || joinFactorNames(record.factors),
  },
  describe({ notes, start_date, period, cycle: length, luteal, is_expected: isExpected }, log) {
    if (!notes && !dayIn(start_date) && !period && !length) return undefined;
    const isFirstDay = notes === firstDayOfPeriod;
    // The first day has no time. The cycle's length is known only when the next one begins: until then, the
    // stored length is a prediction.
    const time = isFirstDay ? dayOf(log.date_time) : log.date_time;
    const lengths = {
      cycle_length: isFirstDay ? 0 : length,
      cycle_period_length: period,
      cycle_luteal_length: isFirstDay ? 0 : luteal,
    };
    const details = (Object.keys(lengths) as (keyof typeof lengths)[])
      .filter((title) => Number(lengths[title]) > 0)
      .map((title) => ({ text: translations[title], value: plural('count_days', Number(lengths[title])) }));
    return {
      ...(isFirstDay
        ? {
            name: isExpected ? translations.cycle_first_day_expected : translations.cycle_first_day,
            isFixed: true,
            ...(isExpected && { isExpected: true as const }),
          }
        : { name: '', ...describeNotes(notes) }),
      time,
      details,
    };
  },
  history: { title: 'cycle', label: 'cycle' },
};

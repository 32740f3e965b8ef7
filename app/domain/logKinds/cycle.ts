import { plural } from '@/i18n/plural';
import translations from '@/i18n/translations';
import { dayIn, dayOf } from '../basics/dates';
import type { CycleRecord, Factor } from '../records/records';
import { once } from './holding';
import type { LogKind } from './types';
import { namesOf, notesOf } from './wording';

/** How a cycle's first day is kept, in every language. */
export const firstDayOfPeriod = 'First day of period';

/** Light, medium and heavy flow among the factors: a period is there. Spotting may be none. */
const flows = [660, 661, 662];
export const hasFlow = ({ factorsArray }: { factorsArray?: readonly Factor[] | null }): boolean =>
  (factorsArray ?? []).some(({ id }) => flows.includes(Number(id)));

/** Its reminders only tell something: an entry posted from one answers it, and nobody is asked for any. */
export const cycle: LogKind<CycleRecord> = {
  ...once<CycleRecord>(
    (log) => log.cycle_data,
    (record) => ({ cycle_data: record ?? null }),
  ),
  name: () => '',
  value: ({ notes }) => notes ?? '',
  time: ({ start_date }) => (start_date ? `${dayOf(start_date)} 00:00:00` : ''),
  wholeLog: { time: ({ date_time }) => date_time, takesFactors: true },
  together: [['notes', 'start_date', 'is_expected']],

  empty: () => ({ stack_id: 0, cycle: 0, period: 0, track: 0, start_date: null, notes: '' }),
  travels: {
    none: () => ({}),
    kept: ({ cycle_data }) => ({ cycle_data: cycle_data ?? null }),
    sent: ({ cycle_data, stack_id }) => ({ cycle_data: cycle_data ? { ...cycle_data, stack_id } : null }),
  },

  step: {
    question: 'checkin_ask_cycle',
    factors: [4, 8, 15, 103],
    takesFactorsAlone: true,
    ticks: true,
    hasContent: ({ notes, factors = [] }) => Boolean(notes) || factors.length > 0,
    // Factors alone make no record of a cycle.
    isLogged: ({ notes, start_date }) => Boolean(notes || start_date),
    holdsOne: true,
    // Its date is the first day of the cycle.
    isOfCheckInDay: 'always',
    line: ([record]) => record.notes || namesOf(record.factors),
  },
  words({ notes, start_date, period, cycle: length, luteal, is_expected: isExpected }, log) {
    if (!notes && !dayIn(start_date) && !period && !length) return undefined;
    const isFirstDay = notes === firstDayOfPeriod;
    // A first day is a day. How long its cycle was, only the next one tells: what was expected then is no fact.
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
        : { name: '', ...notesOf(notes) }),
      time,
      details,
    };
  },
  history: { title: 'cycle', label: 'cycle' },
};

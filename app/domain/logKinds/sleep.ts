import { commaText, titled } from '@/i18n/punctuation';
import translations, { type TextKey } from '@/i18n/translations';
import { timeOf } from '../basics/dates';
import { shortDuration } from '../basics/durations';
import { isNap, isShortSleep } from '../basics/nights';
import { nights } from './summaries';
import { nightNumbers } from './nightNumbers';
import type { HistoryUnits, HistoryWords } from './entryWords';
import type { LogEntry, SleepRecord } from '../records/records';
import type { Tone } from '../basics/severity';
import { ownScreen } from './answering';
import { asRead } from './asRead';
import { once } from './holding';
import type { LogKind } from './types';
import { firstTime, namesOf, notesOf, span } from './wording';

/** The category of what went with a night, such as a nightmare. */
export const sleepFactors = 16;

/** “Didn’t sleep” among them. */
const skippedSleep = 161;
/** Whether somebody has said that there was no night. */
export const hasNotSlept = ({ factorsArray }: Pick<LogEntry, 'factorsArray'>): boolean =>
  (factorsArray ?? []).some(({ id }) => Number(id) === skippedSleep);

/** A night of which nothing is known; `stage` is the one that the person usually logs, "in bed" unless they chose. */
export const noSleep = (time: string, stage: number | string = 1): SleepRecord => ({
  value: 0,
  start_time: time,
  end_time: time,
  sleepFactors: [],
  sleep_type: stage,
  feeling: null,
});

const sleepStages = ['asleep_from', 'inbed_from', 'deep_from', 'core_from', 'rem_from'] as const;

/** How long it was, how it felt, or a few words: each is worth keeping. */
const isNight = ({ value, feeling, notes }: SleepRecord): boolean =>
  value > 0 || Boolean(feeling) || Boolean(notes?.trim());

const spanOfNight = ({ start_time, end_time, value: minutes }: SleepRecord) => ({
  start: timeOf(start_time),
  end: timeOf(end_time),
  minutes,
});

/** Nobody sleeps twice at the same time. What says only how it was is of the night that nobody has rated yet. */
function isSameNight(known: SleepRecord, entered: SleepRecord): boolean {
  if (known.value > 0 && entered.value > 0)
    return known.start_time < entered.end_time && entered.start_time < known.end_time;
  const night = known.value > 0 ? known : entered;
  return night.value > 0 && !isNap(spanOfNight(night)) && !(known.feeling && entered.feeling);
}

/** What the person has entered holds. What the app had filled in is known better by the journal. */
function oneNight(known: SleepRecord, entered: SleepRecord): SleepRecord | undefined {
  if (!isSameNight(known, entered)) return undefined;
  const { value, start_time, end_time, sleep_type } = entered;
  const feeling = entered.feeling ?? known.feeling;
  if (known.value === 0) return { ...entered, feeling };
  const isTheirs = value > 0 && entered.logged_as !== asRead(entered);
  return { ...known, ...(isTheirs && { value, start_time, end_time, sleep_type }), feeling };
}

export const sleep: LogKind<SleepRecord> = {
  ...once<SleepRecord>(
    ({ sleep_data: night }) => night && isNight(night) && night,
    (night, log) => ({ sleep_data: night ?? noSleep(log.date_time) }),
  ),
  name: () => '',
  isDaily: true,
  // Who works at night and naps on the break is still asked for the day's sleep.
  answersOnlyNear: ({ value }) => value > 0 && isShortSleep(value),
  together: [['value', 'start_time', 'end_time', 'sleep_type', 'source_total', 'logged_as']],
  value: ({ value }) => shortDuration(value),
  // A night belongs to the day on which it ends.
  time: ({ end_time }) => end_time,
  // Done when the person woke up. The service may note its log as made days later.
  wholeLog: { time: ({ sleep_data }) => sleep_data?.end_time, isOfLogDay: true, takesFactors: true },

  // Asleep, until somebody says otherwise.
  empty: (time) => noSleep(time, 0),
  travels: {
    none: (time) => ({ sleep_data: noSleep(time) }),
    kept: ({ sleep_data }) => ({ sleep_data }),
    sent: ({ sleep_data, date_time }) => ({ sleep_data: sleep_data ?? noSleep(date_time) }),
  },
  ...ownScreen,

  step: {
    event: 's_sleep',
    shortcut: 'Sleep',
    question: 'sleep_duration',
    factors: [sleepFactors],
    takesFactorsAlone: true,
    ticks: true,
    hasContent: (night) => isNight(night) || Boolean(night.factors?.length),
    holdsOne: true,
    asOne: oneNight,
    line: ([{ value, sleep_type, start_time, end_time, feeling, factors, notes }], { clock }) => {
      const stage = translations[sleepStages[Number(sleep_type ?? 0)] ?? 'rem_from'];
      const times = value > 0 && titled(stage, `${clock(start_time)} – ${clock(end_time)}`);
      return commaText([
        times,
        !!feeling && translations[qualityOf(feeling).title],
        namesOf(factors),
        notes?.trim(),
      ]);
    },
  },
  numbers: ({ feeling, ...night }): Record<string, number> => ({
    ...(night.value > 0 && nightNumbers({ feeling, ...night })),
    ...(feeling && { feeling }),
  }),
  history: { title: 'Sleep', label: 'sleep', summary: nights },
};

// ---------------------------------------------------------------- what the history says of it

const stages: readonly TextKey[] = ['sleep_lable_1', 'time_in_bed', 'deep_sleep', 'core_sleep', 'rem_sleep'];
const qualities: readonly { title: TextKey; tone?: Tone }[] = [
  { title: 'sleep_tracker_awful', tone: 'danger' },
  { title: 'sleep_tracker_poor', tone: 'attention' },
  { title: 'sleep_tracker_ok' },
  { title: 'sleep_tracker_good', tone: 'done' },
  { title: 'sleep_tracker_great', tone: 'done' },
];
/** How somebody woke up, from awful to great; a night names them from 1. */
export const sleepQualities = (): string[] => qualities.map(({ title }) => translations[title]);
const qualityOf = (feeling: number) => qualities[feeling - 1] ?? qualities.at(-1)!;

const goalWords = (minutes: number, goal: number): string => {
  if (minutes === goal) return translations.on_target;
  return minutes > goal ? translations.above_target : translations.below_target;
};

/** A night, and after it how it was. */
export function nightWords(
  night: SleepRecord | undefined,
  log: LogEntry,
  { sleepGoal = 0 }: Pick<HistoryUnits, 'sleepGoal'> = {},
): (HistoryWords | undefined)[] {
  const {
    value: minutes = 0,
    feeling,
    notes,
    sleep_type,
    sleepFactors: chosen,
  } = night ?? ({} as Partial<SleepRecord>);
  const times = span(firstTime(night?.start_time, log.date_time), night?.end_time);
  const stage = stages[Number(sleep_type ?? 0)];
  const factors = namesOf(chosen);
  const quality = feeling ? qualityOf(feeling) : undefined;
  const [start, end] = [times.time, times.endTime ?? times.time].map(timeOf);
  const hasGoal = minutes > 0 && sleepGoal > 0 && !isNap({ start, end, minutes });
  const slept = {
    name: stage ? translations[stage] : '',
    ...(minutes > 0 && {
      value: shortDuration(minutes),
      count: minutes,
      numbers: sleep.numbers!({ ...night!, feeling: null }),
    }),
    ...times,
    details: [
      ...(hasGoal ? [{ text: goalWords(minutes, sleepGoal * 60) }] : []),
      ...(factors ? [{ text: titled(translations.jfactor, factors) }] : []),
    ],
    ...notesOf(notes),
  };
  return [
    minutes > 0 || notes ? slept : undefined,
    quality && {
      name: translations.sleep_quality,
      value: translations[quality.title],
      tone: quality.tone,
      ...times,
      ...(minutes > 0 && { isPart: true }),
    },
  ];
}

import { joinWithCommas, titleAndText } from '@/i18n/punctuation';
import translations, { type TextKey } from '@/i18n/translations';
import { parseTime } from '../basics/dates';
import { shortDuration } from '../basics/durations';
import { isNap, isShortSleep } from '../basics/nights';
import { summarizeNights } from './summaries';
import { getNightNumbers } from './nightNumbers';
import type { HistoryUnits, EntryDescription } from './entryDescription';
import type { LogEntry, SleepRecord } from '../records/records';
import type { Tone } from '../basics/severity';
import { answeredOnOwnScreen } from './answerValues';
import { formatReading } from './importedEntries';
import { createSingleEntryAccess } from './entryAccess';
import type { LogKind } from './types';
import { firstValidTime, joinFactorNames, describeNotes, describeSpan } from './descriptionParts';

/** The category of findings about a night, such as a nightmare. */
export const sleepFactorCategory = 16;

/** The factor "Didn't sleep". */
const didNotSleepFactor = 161;
/** True if the user has logged that they didn't sleep. */
export const hasNotSlept = ({ factorsArray }: Pick<LogEntry, 'factorsArray'>): boolean =>
  (factorsArray ?? []).some(({ id }) => Number(id) === didNotSleepFactor);

/** Creates a night without content. `stage` is what the user usually logs: 0 for asleep, 1 for in bed. */
export const createEmptyNight = (time: string, stage: number | string = 1): SleepRecord => ({
  value: 0,
  start_time: time,
  end_time: time,
  sleepFactors: [],
  sleep_type: stage,
  feeling: null,
});

const stageLabels = ['asleep_from', 'inbed_from', 'deep_from', 'core_from', 'rem_from'] as const;

/** True if the night has a duration, a quality or notes. */
const hasNightContent = ({ value, feeling, notes }: SleepRecord): boolean =>
  value > 0 || Boolean(feeling) || Boolean(notes?.trim());

const toNight = ({ start_time, end_time, value: minutes }: SleepRecord) => ({
  start: parseTime(start_time),
  end: parseTime(end_time),
  minutes,
});

/**
 * True if the times overlap. A quality without times belongs to the night that has none yet, but never
 * to a nap.
 */
function isSameNight(known: SleepRecord, entered: SleepRecord): boolean {
  if (known.value > 0 && entered.value > 0)
    return known.start_time < entered.end_time && entered.start_time < known.end_time;
  const night = known.value > 0 ? known : entered;
  return night.value > 0 && !isNap(toNight(night)) && !(known.feeling && entered.feeling);
}

/**
 * Merges an entered night with a logged one. Times that the user has entered win over the logged ones, but
 * times that the check-in had filled in don't.
 */
function mergeNights(known: SleepRecord, entered: SleepRecord): SleepRecord | undefined {
  if (!isSameNight(known, entered)) return undefined;
  const { value, start_time, end_time, sleep_type, source_total, logged_as } = entered;
  const times = { value, start_time, end_time, sleep_type };
  const feeling = entered.feeling ?? known.feeling;
  if (known.value === 0) return { ...known, ...times, source_total, logged_as, feeling };
  const hasEnteredTimes = value > 0 && logged_as !== formatReading(entered);
  return { ...known, ...(hasEnteredTimes && times), feeling };
}

export const sleep: LogKind<SleepRecord> = {
  ...createSingleEntryAccess<SleepRecord>(
    ({ sleep_data: night }) => night && hasNightContent(night) && night,
    (night, log) => ({ sleep_data: night ?? createEmptyNight(log.date_time) }),
  ),
  name: () => '',
  isDaily: true,
  // Someone who works at night and naps on the break is still reminded to log the day's sleep.
  answersOnlyNear: ({ value }) => value > 0 && isShortSleep(value),
  linkedFields: [['value', 'start_time', 'end_time', 'sleep_type', 'source_total', 'logged_as']],
  value: ({ value }) => shortDuration(value),
  // A night belongs to the day on which it ends.
  time: ({ end_time }) => end_time,
  // The reminder is done when the user woke up. The service may date the log days later.
  wholeLog: { time: ({ sleep_data }) => sleep_data?.end_time, usesLogDay: true, acceptsFactors: true },

  // The stage is "asleep" unless the user changes it.
  empty: (time) => createEmptyNight(time, 0),
  mapping: {
    empty: (time) => ({ sleep_data: createEmptyNight(time) }),
    toLog: ({ sleep_data }) => ({ sleep_data }),
    toRequest: ({ sleep_data, date_time }) => ({ sleep_data: sleep_data ?? createEmptyNight(date_time) }),
  },
  ...answeredOnOwnScreen,

  step: {
    event: 's_sleep',
    shortcut: 'Sleep',
    question: 'sleep_duration',
    factorCategories: [sleepFactorCategory],
    allowsOnlyFactors: true,
    showsTick: true,
    hasContent: (night) => hasNightContent(night) || Boolean(night.factors?.length),
    hasOneEntry: true,
    merge: mergeNights,
    rowText: ([{ value, sleep_type, start_time, end_time, feeling, factors, notes }], { clock }) => {
      const stage = translations[stageLabels[Number(sleep_type ?? 0)] ?? 'rem_from'];
      const times = value > 0 && titleAndText(stage, `${clock(start_time)} – ${clock(end_time)}`);
      return joinWithCommas([
        times,
        !!feeling && translations[qualityOf(feeling).title],
        joinFactorNames(factors),
        notes?.trim(),
      ]);
    },
  },
  numbers: ({ feeling, ...night }): Record<string, number> => ({
    ...(night.value > 0 && getNightNumbers({ feeling, ...night })),
    ...(feeling && { feeling }),
  }),
  history: { title: 'Sleep', label: 'sleep', summary: summarizeNights },
};

// ---------------------------------------------------------------- descriptions for the log history

const stageNames: readonly TextKey[] = [
  'sleep_lable_1',
  'time_in_bed',
  'deep_sleep',
  'core_sleep',
  'rem_sleep',
];
const qualities: readonly { title: TextKey; tone?: Tone }[] = [
  { title: 'sleep_tracker_awful', tone: 'danger' },
  { title: 'sleep_tracker_poor', tone: 'attention' },
  { title: 'sleep_tracker_ok' },
  { title: 'sleep_tracker_good', tone: 'done' },
  { title: 'sleep_tracker_great', tone: 'done' },
];
/** The names of the sleep qualities, from awful to great. A night stores them from 1. */
export const sleepQualityNames = (): string[] => qualities.map(({ title }) => translations[title]);
const qualityOf = (feeling: number) => qualities[feeling - 1] ?? qualities.at(-1)!;

const goalText = (minutes: number, goalMinutes: number): string => {
  if (minutes === goalMinutes) return translations.on_target;
  return minutes > goalMinutes ? translations.above_target : translations.below_target;
};

/** Returns a description of the night and one of its quality. Each is undefined if it wasn't logged. */
export function describeNight(
  night: SleepRecord | undefined,
  log: LogEntry,
  { sleepGoal = 0 }: Pick<HistoryUnits, 'sleepGoal'> = {},
): (EntryDescription | undefined)[] {
  const {
    value: minutes = 0,
    feeling,
    notes,
    sleep_type,
    sleepFactors: factors,
  } = night ?? ({} as Partial<SleepRecord>);
  const times = describeSpan(firstValidTime(night?.start_time, log.date_time), night?.end_time);
  const stage = stageNames[Number(sleep_type ?? 0)];
  const factorsText = joinFactorNames(factors);
  const quality = feeling ? qualityOf(feeling) : undefined;
  const [start, end] = [times.time, times.endTime ?? times.time].map(parseTime);
  const hasGoal = minutes > 0 && sleepGoal > 0 && !isNap({ start, end, minutes });
  const description = {
    name: stage ? translations[stage] : '',
    ...(minutes > 0 && {
      value: shortDuration(minutes),
      valueNumber: minutes,
      numbers: sleep.numbers!({ ...night!, feeling: null }),
    }),
    ...times,
    details: [
      ...(hasGoal ? [{ text: goalText(minutes, sleepGoal * 60) }] : []),
      ...(factorsText ? [{ text: titleAndText(translations.jfactor, factorsText) }] : []),
    ],
    ...describeNotes(notes),
  };
  return [
    minutes > 0 || notes ? description : undefined,
    quality && {
      name: translations.sleep_quality,
      value: translations[quality.title],
      tone: quality.tone,
      ...times,
      ...(minutes > 0 && { isPart: true }),
    },
  ];
}

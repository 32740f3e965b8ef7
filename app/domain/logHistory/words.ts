/*
 * Turns the entries of a log into the words and numbers that the history shows: a name, a value or
 * mark, a tone, times, details and notes. `wordsFor` reads the entries of one kind from the log
 * and passes each to the function of that kind in `sayings`, while nights take their own path
 * through `nightWords`. Both keep `undefined` in the list for an entry with nothing to show, so
 * that an index still points to the same place. Small helpers return partial objects that are
 * spread into the result, so a missing value leaves its key out.
 */
import translations, { type TextKey } from '@/i18n/translations';
import { degrees, moodWord, plainText, stoolSize, stoolType } from '../checkIn/steps';
import { dayIn } from '../dates';
import { displayName } from '../displayName';
import { doseAmount, shownAmount } from '../doses';
import { shortDuration } from '../durations';
import { emoji } from '../emoji';
import { factorEmoji } from '../factors/catalogue';
import { logKinds, type LogEntries, type LogKindName } from '../logKinds';
import { shortUnit } from '../logKinds/loggedForms';
import type { LogEntry, MeasurementValue, SleepRecord, StoolItem } from '../records';
import { severityTone, wellnessTone, type Tone } from '../severity';
import { noMovement } from '../sharedConstants';
import { energyText, nutrientText } from './summaries';
import type { HistoryUnits, HistoryWords } from './types';

/** The first of these that names a time. Records say "0000-00-00 00:00:00" where there is none. */
export const firstTime = (...times: unknown[]): string => String(times.find((time) => dayIn(time)) ?? '');

/** From when to when; the end only when it is another minute. */
function span(start: string, end: unknown): Pick<HistoryWords, 'time' | 'endTime'> {
  // The first 16 characters reach to the minute, so seconds don't count: from "2024-05-01
  // 22:10:00" to "2024-05-01 22:10:45" gives no end time.
  const isOther = dayIn(end) && String(end).slice(0, 16) !== start.slice(0, 16);
  return isOther ? { time: start, endTime: String(end) } : { time: start };
}

/**
 * Blank notes give an empty object, so spreading the result adds no `notes` key.
 */
export function notesOf(notes: unknown): Pick<HistoryWords, 'notes'> {
  const text = String(notes ?? '').trim();
  return text ? { notes: text } : {};
}

function emojiOf({ icon_unicode }: { icon_unicode?: string | null }): Pick<HistoryWords, 'emoji'> {
  const picture = emoji(icon_unicode);
  return picture ? { emoji: picture } : {};
}

const tick = { mark: 'tick' } as const;
const cross = { mark: 'cross' } as const;

/**
 * Keys must match the stored unit letter for letter, including "Celcius". An empty sign means that
 * the unit isn't shown, which is why the lookup falls back with `??`: with `||`, "score" would
 * appear after the number.
 */
const unitSigns: Record<string, string> = {
  Fahrenheit: '°F',
  Celcius: '°C',
  'Yes/No': '',
  score: '',
  sum: '',
};

const amountOrWord = (value: unknown): string =>
  Number.isFinite(Number(value)) ? shownAmount(String(value)) : String(value);

// A score of 0 is kept as 0.001, for 0 would pass for none.
const amountOf = ({ value }: MeasurementValue): string =>
  Number(value) === 0.001 ? '0' : amountOrWord(value);

/**
 * Serves questionnaires as well. The name is compared as stored, before `displayName`, and only
 * "Well Being" gets a tone. Trimming removes the space left by an empty unit: a score of 0.001
 * without a unit sign becomes "0".
 */
const measurement = (value: MeasurementValue, log: LogEntry): HistoryWords => ({
  ...emojiOf(value),
  name: displayName(value.name),
  value: `${amountOf(value)} ${unitSigns[value.unit ?? ''] ?? value.unit ?? ''}`.trim(),
  ...(value.name === 'Well Being' && { tone: wellnessTone(doseAmount(value.value)) }),
  time: firstTime(value.start_time, log.date_time),
  ...notesOf(value.notes),
});

/** Activities and therapies: a day and a time of day, twice. */
function beginAndEnd(entry: LogEntries['activity' | 'therapy'], log: LogEntry) {
  const { date, date_end, timefrom, timeto, date_time } = entry;
  // Without a time of day the start stays empty, and `firstTime` moves on to the entry's
  // `date_time`, then to that of the log.
  const start = timefrom && `${date} ${timefrom}`;
  // An end without its own date falls on the start's date: 2024-05-01 from 18:00 to 18:45 ends on
  // 2024-05-01.
  return span(firstTime(start, date_time, log.date_time), timeto && `${date_end || date} ${timeto}`);
}

// Urine is worth an entry of its own: one without a movement.
export const hasUrine = ({ urine_quant }: StoolItem): boolean => doseAmount(urine_quant) > 0;
/**
 * An entry of type `noMovement` counts only if it has no urine. One with urine is left out here,
 * so it isn't also told as a missing movement.
 */
export const hasStool = (entry: StoolItem): boolean =>
  entry.s_type > noMovement || (entry.s_type === noMovement && !hasUrine(entry));

/** The seven forms, from hard to liquid: those in the middle are just right. */
const formTones: Tone[] = ['danger', 'attention', 'done', 'done', 'attention', 'attention', 'danger'];

/**
 * Each row holds the field in the weather entry, the key of its title in `translations`, and the
 * unit to show.
 */
const readings = [
  ['barometric', 'barometric_pressure', 'inHg'],
  ['humidity', 'factor_humidity', '%'],
  ['pollen', 'pollen', 'grains/m3'],
  ['airQuality', 'air_quality', 'AQI/ppm'],
] as const;

/** How a cycle's first day is kept, in every language. */
const firstDayOfPeriod = 'First day of period';

type Say<Kind extends LogKindName> = (
  entry: LogEntries[Kind],
  log: LogEntry,
  units: HistoryUnits,
) => HistoryWords | undefined;

/** What the history says of an entry; nothing of one that says nothing. Built-in measurements have a form of their own. */
const sayings: { [Kind in Exclude<LogKindName, 'vital' | 'sleep'>]: Say<Kind> } = {
  // A dose without a positive amount gets a tick in place of a value.
  medication: ({ name, dose, unit, date_time, notes }, log) => ({
    name: displayName(name),
    ...(doseAmount(dose) > 0 ? { value: `${shownAmount(dose)} ${unit === 'iu' ? 'IU' : unit}` } : tick),
    time: firstTime(date_time, log.date_time),
    ...notesOf(notes),
  }),
  symptom(symptom, log) {
    // The sign decides what is shown: 4 gives the value "4" with its tone, 0 a tick, and a
    // negative number a cross.
    const severity = doseAmount(symptom.scale);
    const rated = { value: String(severity), tone: severityTone(severity) };
    return {
      ...emojiOf(symptom),
      name: displayName(symptom.name),
      ...(severity > 0 ? rated : severity < 0 ? cross : tick),
      ...span(firstTime(symptom.symptom_start, symptom.date_time, log.date_time), symptom.symptom_end),
      ...notesOf(symptom.notes),
    };
  },
  measurement,
  assessment: measurement,
  activity(activity, log) {
    // In the details, sets are numbered from 1, and empty or zero values drop out: 10 and 20 read
    // "10 × 20", while 12 alone reads "12".
    const { exercise, calories, sets, quantity, distance_unit, notes } = activity;
    const distance = `${shownAmount(quantity)} ${distance_unit ?? ''}`.trim();
    return {
      ...emojiOf(activity),
      name: displayName(exercise),
      ...(doseAmount(calories) > 0 && { value: energyText(doseAmount(calories)) }),
      ...beginAndEnd(activity, log),
      details: [
        ...(sets ?? []).map(({ val_1, val_2 }, place) => ({
          text: `${translations.set} ${place + 1}: ${[val_1, val_2].filter(Boolean).map(amountOrWord).join(' × ')}`,
        })),
        ...(doseAmount(quantity) > 0 ? [{ text: translations.distance, value: distance }] : []),
      ],
      ...notesOf(notes),
    };
  },
  therapy: (therapy, log) => ({
    ...emojiOf(therapy),
    name: displayName(therapy.therapy),
    ...beginAndEnd(therapy, log),
    ...notesOf(therapy.notes),
  }),
  nutrition(food, log) {
    const { icon_type, icon_name, quantity } = food;
    const numbers = {
      calories: doseAmount(food.calories),
      protein: doseAmount(food.protein),
      fat: doseAmount(food.fat),
      carbohydrate: doseAmount(food.carbohydrate),
      fiber: doseAmount(food.fiber),
    };
    // A single serving isn't mentioned. `false` is then filtered out of the joined text below.
    const servings = doseAmount(quantity) > 1 && `${shownAmount(quantity)} ×`;
    // The tick further down needs both no calories and no details. Two servings of a food without
    // nutrients show "2 ×" and no tick.
    const details = [servings, nutrientText(numbers)].filter(Boolean).join(' · ');
    return {
      ...(Number(icon_type) === 2 && icon_name ? { picture: icon_name } : emojiOf(food)),
      name: displayName(food.food),
      ...(numbers.calories > 0 ? { value: energyText(numbers.calories) } : !details && tick),
      time: firstTime(food.start_date, food.date_time, log.date_time),
      details: details ? [{ text: details }] : [],
      ...notesOf(food.notes),
      numbers,
    };
  },
  fluid(drink, log) {
    // The amount is also returned under its short unit, such as 250 under "ml", so amounts in
    // different units stay apart. Without a positive amount, both the value and the numbers are
    // left out.
    const amount = doseAmount(drink.dose_quant);
    const unit = shortUnit(drink.dose_unit);
    const calories = doseAmount(drink.calories);
    return {
      ...emojiOf(drink),
      name: displayName(drink.name),
      ...(amount > 0 && { value: `${shownAmount(amount)} ${unit}`, numbers: { [unit]: amount } }),
      time: firstTime(drink.start_time, log.date_time),
      details: calories > 0 ? [{ text: translations.calories, value: energyText(calories) }] : [],
      ...notesOf(drink.notes),
    };
  },
  stool(stool, log) {
    if (!hasStool(stool)) return undefined;
    const type = stoolType(stool.s_type);
    // The type one above `noMovement` takes the first tone, and the one three above takes the
    // third, "done". For `noMovement` itself the index is -1, but this object isn't used then.
    const movement = {
      name: `${stoolSize(stool.quant)} ${translations.stool_movement}`,
      value: type,
      tone: formTones[stool.s_type - noMovement - 1],
    };
    return {
      ...(stool.s_type === noMovement ? { name: type } : movement),
      ...span(firstTime(stool.start_time, log.date_time), stool.end_time),
      ...notesOf(stool.notes),
    };
  },
  weather(weather, log, units) {
    const { temperature, location, start_date, notes } = weather;
    // Readings of zero or less count as not measured, and are missing from both the details and
    // the numbers.
    const known = readings.filter(([field]) => doseAmount(weather[field]) > 0);
    // Zero degrees is a real temperature, so only null, undefined and the empty string count as
    // missing.
    const isMeasured = temperature != null && temperature !== '';
    return {
      name: displayName(location),
      ...(isMeasured && { value: degrees(temperature, units) }),
      time: firstTime(start_date, log.date_time),
      details: known.map(([field, title, unit]) => ({
        text: translations[title],
        value: `${shownAmount(weather[field])} ${unit}`,
      })),
      ...notesOf(notes),
      numbers: {
        ...(isMeasured && { temperature: doseAmount(temperature) }),
        ...Object.fromEntries(known.map(([field]) => [field, doseAmount(weather[field])])),
      },
    };
  },
  factor(factor, log) {
    const category = displayName(factor.category_title as string | undefined);
    return {
      name: displayName(factor.name),
      ...(factorEmoji(factor) && { emoji: factorEmoji(factor) }),
      time: firstTime(factor.date_time, log.date_time),
      details: category ? [{ text: category }] : [],
    };
  },
  // A mood has no name: its number is the value, and its word goes into the details.
  mood: ({ value, moodNotes, moodDate }, log) => ({
    name: '',
    value: String(value),
    tone: wellnessTone(value),
    time: firstTime(moodDate, log.date_time),
    details: [{ text: moodWord(value) }],
    ...notesOf(moodNotes),
    numbers: { value },
  }),
  cycle({ notes, start_date, period, cycle }, log) {
    // The start date, period and cycle only decide whether there is an entry. Its time is that of
    // the log.
    if (!notes && !dayIn(start_date) && !period && !cycle) return undefined;
    const { date_time: time } = log;
    // This must be compared with the stored text, not with a translation; the name shown is then
    // translated.
    if (notes === firstDayOfPeriod) return { name: translations.cycle_first_day, time, isFixed: true };
    return { name: '', time, ...notesOf(notes) };
  },
  diary: ({ diaryTitle, msg, diaryDate, picture_url }, log) => ({
    name: diaryTitle ?? '',
    time: firstTime(diaryDate, log.date_time),
    ...notesOf(plainText(msg)),
    ...(picture_url && { picture: picture_url }),
  }),
};

export type SaidKind = keyof typeof sayings;

/** What a log says of a kind, place by place. */
export const wordsFor = <Kind extends SaidKind>(
  kind: Kind,
  log: LogEntry,
  units: HistoryUnits,
): (HistoryWords | undefined)[] =>
  logKinds[kind].entriesIn(log).map((entry) => (sayings[kind] as Say<Kind>)(entry, log, units));

// ---------------------------------------------------------------- nights

const stages: readonly TextKey[] = ['sleep_lable_1', 'time_in_bed', 'deep_sleep', 'core_sleep', 'rem_sleep'];
/**
 * In the order of `feeling`, which counts from 1: 1 is awful and 5 is great. The middle one has no
 * tone.
 */
const qualities: readonly { title: TextKey; tone?: Tone }[] = [
  { title: 'sleep_tracker_awful', tone: 'danger' },
  { title: 'sleep_tracker_poor', tone: 'attention' },
  { title: 'sleep_tracker_ok' },
  { title: 'sleep_tracker_good', tone: 'done' },
  { title: 'sleep_tracker_great', tone: 'done' },
];

/** A night, and after it how it was. */
export function nightWords(night: SleepRecord | undefined, log: LogEntry): (HistoryWords | undefined)[] {
  // Without a night, the empty object leaves zero minutes and no feeling, so both places come out
  // `undefined`.
  const {
    value: minutes = 0,
    feeling,
    notes,
    sleep_type,
    sleepFactors,
  } = night ?? ({} as Partial<SleepRecord>);
  const times = span(firstTime(night?.start_time, log.date_time), night?.end_time);
  // A missing type counts as 0 and takes the first stage. A number outside the list gives an empty
  // name.
  const stage = stages[Number(sleep_type ?? 0)];
  const factors = (sleepFactors ?? []).map(({ name }) => displayName(name)).join(', ');
  // A feeling of 0 or none gives no quality. One above the range, such as 7, takes the last,
  // great.
  const quality = feeling ? (qualities[feeling - 1] ?? qualities.at(-1)) : undefined;
  const slept = {
    name: stage ? translations[stage] : '',
    ...(minutes > 0 && { value: shortDuration(minutes), numbers: { minutes } }),
    ...times,
    details: factors ? [{ text: `${translations.jfactor}: ${factors}` }] : [],
    ...notesOf(notes),
  };
  // The night is in the first place and its quality in the second, even if one is missing. Factors
  // alone don't make a night: it needs minutes or notes. The quality is marked as a part only
  // beside a night with minutes.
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

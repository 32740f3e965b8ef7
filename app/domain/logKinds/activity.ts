/*
 * Holds the rules by which activities are logged, merged, sent and shown. The mapping turns a
 * SentActivity into a log item and back, while describe and numbers read that item for display and
 * for plain figures. Day totals are told apart from single activities by isDayTotal, on which both
 * answersNothing and describe rely. Distances stay in the unit they were logged in and are
 * converted only when read.
 */
import { joinWithCommas, titleAndText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { dayOf } from '../basics/dates';
import { displayName } from '../catalogues/displayName';
import { amountText, parseAmount } from '../basics/doses';
import { lookUp } from '../basics/lookUp';
import { countByName, energyText } from './summaries';
import type { ActivityLogItem, SentActivity } from '../records/records';
import { reminderIconOf } from './answerValues';
import { formatReading, isWholeDayReading } from './importedEntries';
import { createAnswerListAccess } from './entryAccess';
import { mergeExercises } from './sameExercise';
import {
  answerFieldsOf,
  createListMapping,
  toClockTime,
  sourceFieldsOf,
  toFullTime,
  iconFieldsOf,
  entryIdOf,
  serviceIdOf,
  exerciseTimeFields,
  trimNotes,
} from './requestMapping';
import type { LogKind, ItemEntryRules } from './types';
import { convertDistance, metresPerUnit, type Distance } from './distances';
import {
  amountOrText,
  createExerciseTimes,
  describeEmoji,
  describeNotes,
  describeExerciseSpan,
} from './descriptionParts';

/**
 * Converts distances of 1 km and more from metres, which watches use, to kilometres or miles. Others
 * stay as they are.
 */
export function toShownDistance({ quantity, distance_unit: unit }: Distance, isImperial: boolean) {
  const distance = parseAmount(quantity);
  // The limit is 1 km for miles too. 800 m stays as it is, 1500 m becomes 1.5 km, and a distance
  // already in km is not turned into miles.
  if (unit !== 'm' || distance < metresPerUnit.km) return { distance, unit };
  const shownUnit = isImperial ? 'mi' : 'km';
  return { distance: convertDistance({ quantity, distance_unit: unit }, shownUnit), unit: shownUnit };
}

/** True if the unit is one of length, or missing. Some activities are counted in steps or minutes. */
const isDistance = (unit: string | null | undefined): boolean =>
  !unit || lookUp(metresPerUnit, unit.split(' ')[0]) !== undefined;

const isDayTotal = (activity: ActivityLogItem): boolean =>
  isWholeDayReading(activity, toClockTime(activity.timefrom));

/**
 * Merges an entered activity with one from a watch. Values that the user has entered win. Returns
 * undefined if they are two activities.
 */
function mergeActivities(known: ActivityLogItem, entered: ActivityLogItem): ActivityLogItem | undefined {
  // Quantity and unit are taken over together, since an entered 5 km must not end up as 5 with the
  // watch's metres. An entered value that is empty, null or the number 0, or an empty list of
  // sets, leaves the merged one in place.
  const { quantity, distance_unit, calories, sets } = entered;
  const merged = mergeExercises(known, entered, ({ exercise }) => exercise);
  return (
    merged && {
      ...merged,
      ...(quantity && { quantity, distance_unit }),
      ...(calories && { calories }),
      ...(sets?.length && { sets }),
    }
  );
}

/**
 * Besides day totals, an entry answers no reminder while its logged_as still equals the text that
 * formatReading makes of it now. Once an edit changes that text, or if there is no logged_as, this
 * second test no longer holds it back.
 */
export const activity: LogKind<ActivityLogItem> & ItemEntryRules<ActivityLogItem> = {
  ...createAnswerListAccess({
    list: 'exercise_data',
    name: 'exercise',
    time: 'date_time',
    reminder: 'reminder_id',
  }),
  value: () => '',
  start: ({ start_time }) => start_time,
  isTicked: true,
  // Steps on the way to work don't answer a reminder for a walk.
  answersNothing: (activity) =>
    isDayTotal(activity) ||
    (activity.logged_as !== undefined && activity.logged_as === formatReading(activity)),
  linkedFields: [exerciseTimeFields, ['quantity', 'distance_unit', 'source_total', 'logged_as']],
  // Equal start and end times mean that no duration was given, so the times alone count as a
  // detail only if they differ.
  hasDetails: ({ sets, quantity, calories, start_time, end_time }) =>
    Boolean(sets?.length || quantity || calories) || start_time !== end_time,

  empty: (time) => ({
    exercise: '',
    ...createExerciseTimes(time),
    notes: '',
    calories: '',
    sets: [],
    quantity: null,
    distance_unit: null,
  }),
  mapping: createListMapping<SentActivity, ActivityLogItem>('exercise_data', 'activities', {
    // The end is built from date_end, so an activity from 23:30 to 00:15 ends on the following
    // day. The entry's own id comes after the spread ids and would replace an id among them.
    toLog: (activity, ids, place) => ({
      ...ids,
      ...answerFieldsOf(activity),
      ...iconFieldsOf(activity),
      id: entryIdOf(activity, place),
      exercise: activity.exercise ?? activity.name,
      date: activity.date,
      date_end: activity.date_end,
      timefrom: toClockTime(activity.start_time),
      timeto: toClockTime(activity.end_time),
      start_time: toFullTime(activity.date, activity.start_time),
      end_time: toFullTime(activity.date_end, activity.end_time),
      date_time: toFullTime(activity.date, activity.start_time),
      calories: activity.calories,
      sets: activity.sets,
      quantity: activity.quantity ?? null,
      distance_unit: activity.distance_unit ?? null,
      notes: activity.notes ?? '',
      ...sourceFieldsOf(activity),
    }),
    // Clock times come from timefrom and timeto, and from the full times only if those are null or
    // undefined. Blank calories are sent as null. A set is dropped only if both of its values are
    // empty strings, so one with just repetitions or just a weight is kept.
    toRequest(activity) {
      const id = serviceIdOf(activity);
      return {
        ...answerFieldsOf(activity),
        ...iconFieldsOf(activity),
        id,
        name: activity.exercise,
        // Edits use `exercise` instead of `name`.
        ...(id && { exercise: activity.exercise }),
        date: activity.date,
        date_end: activity.date_end,
        start_time: toClockTime(activity.timefrom ?? activity.start_time),
        end_time: toClockTime(activity.timeto ?? activity.end_time),
        calories: activity.calories || null,
        sets: (activity.sets ?? []).filter(({ val_1, val_2 }) => val_1 !== '' || val_2 !== ''),
        quantity: activity.quantity,
        distance_unit: activity.distance_unit,
        notes: trimNotes(activity.notes),
        ...sourceFieldsOf(activity),
      };
    },
  }),
  startField: 'start_time',
  endField: 'end_time',
  timeFields: createExerciseTimes,
  fromItem: ({ type_name, icon_type, icon_unicode }) => ({ exercise: type_name, icon_type, icon_unicode }),
  // Takes no value from the reminder's answer, so a plain tick is enough to log the activity.
  answer: (reminder) => ({ exercise: reminder.plan_name, ...reminderIconOf(reminder) }),

  step: {
    event: 's_activity',
    shortcut: 'JournalActivity',
    question: 'checkin_ask_activity',
    merge: mergeActivities,
    rowText: (activities) => joinWithCommas(activities.map(({ exercise }) => displayName(exercise))),
  },
  describe(activity, log, { weight }) {
    const { exercise, calories, sets, distance_unit, notes } = activity;
    // The weight unit decides the distance unit as well: whoever uses lbs sees miles.
    const { distance, unit } = toShownDistance(activity, weight === 'lbs');
    const amount = amountText(distance, unit);
    const isTotal = isDayTotal(activity);
    // The user has logged all of the day's steps as exercises.
    if (isTotal && !distance && !notes) return undefined;
    // Calories take the main place if there are any, and the distance only otherwise; it is listed
    // in the details either way. With neither, the row has no value. A day total shows its day
    // instead of a time span. A set of 10 and 20 reads "10 × 20", and one with a single value has
    // no "×".
    return {
      ...describeEmoji(activity),
      name: displayName(exercise),
      ...(parseAmount(calories) > 0
        ? { value: energyText(parseAmount(calories)) }
        : distance > 0 && { valueNumber: distance }),
      ...(isTotal ? { time: dayOf(log.date_time) } : describeExerciseSpan(activity, log)),
      details: [
        ...(sets ?? []).map(({ val_1, val_2 }, place) => ({
          text: titleAndText(
            fill(translations.set, { number: place + 1 }),
            [val_1, val_2].filter(Boolean).map(amountOrText).join(' × '),
          ),
        })),
        ...(distance > 0
          ? [isDistance(distance_unit) ? { text: translations.distance, value: amount } : { text: amount }]
          : []),
      ],
      ...describeNotes(notes),
    };
  },
  /** Returns the distance in metres, or the count of steps or minutes. */
  numbers({ quantity, distance_unit }): Record<string, number> {
    const amount = parseAmount(quantity);
    // Only the first word of the unit counts, and without a unit there is no figure at all.
    const unit = (distance_unit ?? '').split(' ')[0];
    if (amount <= 0 || !unit) return {};
    const length = lookUp(metresPerUnit, unit);
    // 5 km gives { metres: 5000 } and 8000 steps give { steps: 8000 }. The computed key makes even
    // "__proto__" a property of the object's own, which assigning to result[unit] would not.
    return length ? { metres: amount * length } : { [unit]: amount };
  },
  history: { title: 'jactivity', summary: countByName },
};

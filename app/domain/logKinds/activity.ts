import { commaText, titled } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { dayOf } from '../basics/dates';
import { displayName } from '../catalogues/displayName';
import { amountText, doseAmount } from '../basics/doses';
import { own } from '../basics/own';
import { byName, energyText } from './summaries';
import type { ActivityLogItem, SentActivity } from '../records/records';
import { iconsOf } from './answering';
import { asRead, isOfWholeDay } from './asRead';
import { listed } from './holding';
import { doneOnce } from './sameExercise';
import {
  answer,
  asList,
  clock,
  fromSource,
  fullTime,
  icons,
  keptId,
  sentId,
  spanFields,
  trimmed,
} from './travelling';
import type { LogKind, OfItems } from './types';
import { inUnit, metres, type Way } from './ways';
import { amountOrWord, beginAndEnd, emojiOf, notesOf, spanOf } from './wording';

/** Watches count metres: a long way reads in the person's own unit. */
export function shownWay({ quantity, distance_unit: unit }: Way, isImperial: boolean) {
  const way = doseAmount(quantity);
  if (unit !== 'm' || way < metres.km) return { way, unit };
  const own = isImperial ? 'mi' : 'km';
  return { way: inUnit({ quantity, distance_unit: unit }, own), unit: own };
}

/** Some activities are counted in steps or minutes. */
const isDistance = (unit: string | null | undefined): boolean =>
  !unit || own(metres, unit.split(' ')[0]) !== undefined;

const isDayTotal = (activity: ActivityLogItem): boolean => isOfWholeDay(activity, clock(activity.timefrom));

/** Whoever has entered how far it was knows better than their watch. */
function asOne(known: ActivityLogItem, entered: ActivityLogItem): ActivityLogItem | undefined {
  const { quantity, distance_unit, calories, sets } = entered;
  const once = doneOnce(known, entered, ({ exercise }) => exercise);
  return (
    once && {
      ...once,
      ...(quantity && { quantity, distance_unit }),
      ...(calories && { calories }),
      ...(sets?.length && { sets }),
    }
  );
}

export const activity: LogKind<ActivityLogItem> & OfItems<ActivityLogItem> = {
  ...listed({ list: 'exercise_data', name: 'exercise', time: 'date_time', reminder: 'reminder_id' }),
  value: () => '',
  start: ({ start_time }) => start_time,
  isTicked: true,
  // Steps on the way to work must not silence the walk that the doctor has asked for.
  answersNothing: (activity) =>
    isDayTotal(activity) || (activity.logged_as !== undefined && activity.logged_as === asRead(activity)),
  together: [spanFields, ['quantity', 'distance_unit', 'source_total', 'logged_as']],
  saysMore: ({ sets, quantity, calories, start_time, end_time }) =>
    Boolean(sets?.length || quantity || calories) || start_time !== end_time,

  empty: (time) => ({
    exercise: '',
    ...beginAndEnd(time),
    notes: '',
    calories: '',
    sets: [],
    quantity: null,
    distance_unit: null,
  }),
  travels: asList<SentActivity, ActivityLogItem>('exercise_data', 'activities', {
    kept: (activity, holder, place) => ({
      ...holder,
      ...answer(activity),
      ...icons(activity),
      id: keptId(activity, place),
      exercise: activity.exercise ?? activity.name,
      date: activity.date,
      date_end: activity.date_end,
      timefrom: clock(activity.start_time),
      timeto: clock(activity.end_time),
      start_time: fullTime(activity.date, activity.start_time),
      end_time: fullTime(activity.date_end, activity.end_time),
      date_time: fullTime(activity.date, activity.start_time),
      calories: activity.calories,
      sets: activity.sets,
      quantity: activity.quantity ?? null,
      distance_unit: activity.distance_unit ?? null,
      notes: activity.notes ?? '',
      ...fromSource(activity),
    }),
    sent(activity) {
      const id = sentId(activity);
      return {
        ...answer(activity),
        ...icons(activity),
        id,
        name: activity.exercise,
        // What an edit calls it.
        ...(id && { exercise: activity.exercise }),
        date: activity.date,
        date_end: activity.date_end,
        start_time: clock(activity.timefrom ?? activity.start_time),
        end_time: clock(activity.timeto ?? activity.end_time),
        calories: activity.calories || null,
        sets: (activity.sets ?? []).filter(({ val_1, val_2 }) => val_1 !== '' || val_2 !== ''),
        quantity: activity.quantity,
        distance_unit: activity.distance_unit,
        notes: trimmed(activity.notes),
        ...fromSource(activity),
      };
    },
  }),
  startIn: 'start_time',
  endIn: 'end_time',
  lasting: beginAndEnd,
  ofItem: ({ type_name, icon_type, icon_unicode }) => ({ exercise: type_name, icon_type, icon_unicode }),
  answer: (reminder) => ({ exercise: reminder.plan_name, ...iconsOf(reminder) }),

  step: {
    event: 's_activity',
    shortcut: 'JournalActivity',
    question: 'checkin_ask_activity',
    asOne,
    line: (activities) => commaText(activities.map(({ exercise }) => displayName(exercise))),
  },
  words(activity, log, { weight }) {
    const { exercise, calories, sets, distance_unit, notes } = activity;
    const { way, unit } = shownWay(activity, weight === 'lbs');
    const amount = amountText(way, unit);
    const isTotal = isDayTotal(activity);
    // All that the source had counted was logged by hand since.
    if (isTotal && !way && !notes) return undefined;
    return {
      ...emojiOf(activity),
      name: displayName(exercise),
      ...(doseAmount(calories) > 0 ? { value: energyText(doseAmount(calories)) } : way > 0 && { count: way }),
      ...(isTotal ? { time: dayOf(log.date_time) } : spanOf(activity, log)),
      details: [
        ...(sets ?? []).map(({ val_1, val_2 }, place) => ({
          text: titled(
            fill(translations.set, { number: place + 1 }),
            [val_1, val_2].filter(Boolean).map(amountOrWord).join(' × '),
          ),
        })),
        ...(way > 0
          ? [isDistance(distance_unit) ? { text: translations.distance, value: amount } : { text: amount }]
          : []),
      ],
      ...notesOf(notes),
    };
  },
  /** How far: in metres, or whatever else it was counted in. */
  numbers({ quantity, distance_unit }): Record<string, number> {
    const amount = doseAmount(quantity);
    const unit = (distance_unit ?? '').split(' ')[0];
    if (amount <= 0 || !unit) return {};
    const length = own(metres, unit);
    return length ? { metres: amount * length } : { [unit]: amount };
  },
  history: { title: 'jactivity', summary: byName },
};

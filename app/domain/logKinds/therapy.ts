/*
 * Defines how therapies are logged, sent and shown. An entry starts from `empty`, gets its name
 * from a plan item or an answered reminder, and is kept in the log's `therapy_data`. For requests
 * it becomes a plain array in which only the position tells what a value is, so `toRequest` and
 * `toLog` must change together. The name is what ties an entry to its plan item, in merging and in
 * summaries too, as no item id is kept.
 */
import { joinWithCommas } from '@/i18n/punctuation';
import { dayOf } from '../basics/dates';
import { displayName } from '../catalogues/displayName';
import { countByName } from './summaries';
import type { SentTherapy, TherapyLogItem } from '../records/records';
import { createAnswerListAccess } from './entryAccess';
import { mergeExercises } from './sameExercise';
import {
  createListMapping,
  toClockTime,
  toFullTime,
  reminderDayFieldOf,
  exerciseTimeFields,
  trimNotes,
} from './requestMapping';
import type { LogKind, ItemEntryRules } from './types';
import { createExerciseTimes, describeEmoji, describeNotes, describeExerciseSpan } from './descriptionParts';

/**
 * `LogKind` alone leaves the item rules optional. The second type makes `fromItem` and
 * `startField` required.
 */
export const therapy: LogKind<TherapyLogItem> & ItemEntryRules<TherapyLogItem> = {
  ...createAnswerListAccess({
    list: 'therapy_data',
    name: 'therapy',
    time: 'date_time',
    reminder: 'reminder_id',
  }),
  value: () => '',
  // `date_time`, which serves as the entry's time, may not be set until saving, so the start is
  // read from its own field.
  start: ({ start_time }) => start_time,
  isTicked: true,
  hasNoId: true,
  linkedFields: [exerciseTimeFields],
  // Equal times mean that the therapy was only ticked, without a duration. The texts are compared
  // as they are, so both must be in the same format.
  hasDetails: ({ start_time, end_time }) => start_time !== end_time,

  empty: (time) => ({ therapy: '', ...createExerciseTimes(time), notes: '', calories: null }),
  /**
   * Requests contain a therapy as a list of ten values, or of six if it comes from a reminder: these have
   * full times, no icon, and the reminder's index last. An answer to another day's reminder has twelve: the
   * ten, the index and that day.
   */
  mapping: createListMapping<SentTherapy, TherapyLogItem>('therapy_data', 'therapies', {
    toLog(sent, ids, place) {
      // The length is the only sign of which form was sent. Position 5 depends on it: the
      // reminder's index in the short form, the start day in the longer ones.
      const isAnswer = sent.length <= 6;
      const [name, start, end, notes] = sent as [string, string, string, string | null];
      // For a short one like ["Yoga", "2024-05-01 08:30:00", "2024-05-01 09:00:00", "", 7, 0], the
      // days come out of the times. Longer ones have bare clock times, with the days at positions
      // 5 and 6.
      const [date, dateEnd] = isAnswer ? [dayOf(start), dayOf(end)] : [String(sent[5]), String(sent[6])];
      return {
        ...ids,
        id: place + 1,
        therapy: name,
        date,
        date_end: dateEnd,
        timefrom: toClockTime(start),
        timeto: toClockTime(end),
        start_time: toFullTime(date, start),
        end_time: toFullTime(dateEnd, end),
        date_time: toFullTime(date, start),
        calories: null,
        notes: notes ?? '',
        reminder_id: (sent[4] as number | null) ?? null,
        reminder_id_index: ((isAnswer ? sent[5] : sent[10]) as number | null | undefined) ?? null,
        ...reminderDayFieldOf({ reminder_day: sent[11] as string | undefined }),
        icon_type: isAnswer ? null : sent[7],
        icon_name: isAnswer ? null : (sent[8] as string) || null,
        icon_unicode: isAnswer ? null : (sent[9] as string) || null,
      };
    },
    toRequest(therapy) {
      const { date, date_end, reminder_id = null, reminder_id_index = null, reminder_day } = therapy;
      const notes = trimNotes(therapy.notes);
      // `timefrom` and `timeto` win over the full times, so code that moves an entry must update
      // both pairs, or the old time is sent.
      const start = toClockTime(therapy.timefrom ?? therapy.start_time);
      const end = toClockTime(therapy.timeto ?? therapy.end_time);
      // The short form has no room for an icon or a day, so either one forces the long form. An
      // index of 0 is a real index, hence the comparison with null.
      if (reminder_id_index !== null && !therapy.icon_unicode && !reminder_day) {
        return [
          therapy.therapy,
          `${date} ${start}`,
          `${date_end} ${end}`,
          notes,
          reminder_id,
          reminder_id_index,
        ];
      }
      // Always three values, even without an icon, so that what follows stays at positions 10 and
      // 11. `toLog` turns the empty texts back into null.
      const icon = [therapy.icon_type ?? null, therapy.icon_name ?? '', therapy.icon_unicode ?? ''];
      const dayFields = reminder_day ? [reminder_id_index, reminder_day] : [];
      return [therapy.therapy, start, end, notes, reminder_id, date, date_end, ...icon, ...dayFields];
    },
  }),
  startField: 'start_time',
  endField: 'end_time',
  timeFields: createExerciseTimes,
  fromItem: ({ type_name, icon_type, icon_unicode }) => ({ therapy: type_name, icon_type, icon_unicode }),
  // The entered value is ignored, since a therapy is just ticked. The times stay those of the
  // empty entry.
  answer: ({ plan_name }) => ({ therapy: plan_name }),

  step: {
    event: 's_therapy',
    shortcut: 'JournalTherapy',
    question: 'checkin_ask_therapy',
    // The shared merging of exercises can't know where a therapy keeps its name, so it is told
    // here.
    merge: (known, entered) => mergeExercises(known, entered, ({ therapy }) => therapy),
    rowText: (therapies) => joinWithCommas(therapies.map(({ therapy }) => displayName(therapy))),
  },
  describe: (therapy, log) => ({
    ...describeEmoji(therapy),
    name: displayName(therapy.therapy),
    ...describeExerciseSpan(therapy, log),
    ...describeNotes(therapy.notes),
  }),
  history: { title: 'jtherapy', summary: countByName },
};

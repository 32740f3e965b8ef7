import { commaText } from '@/i18n/punctuation';
import { dayOf } from '../basics/dates';
import { displayName } from '../catalogues/displayName';
import { byName } from './summaries';
import type { SentTherapy, TherapyLogItem } from '../records/records';
import { listed } from './holding';
import { doneOnce } from './sameExercise';
import { asList, clock, fullTime, reminderDay, spanFields, trimmed } from './travelling';
import type { LogKind, OfItems } from './types';
import { beginAndEnd, emojiOf, notesOf, spanOf } from './wording';

export const therapy: LogKind<TherapyLogItem> & OfItems<TherapyLogItem> = {
  ...listed({ list: 'therapy_data', name: 'therapy', time: 'date_time', reminder: 'reminder_id' }),
  value: () => '',
  start: ({ start_time }) => start_time,
  isTicked: true,
  isNeverNumbered: true,
  together: [spanFields],
  saysMore: ({ start_time, end_time }) => start_time !== end_time,

  empty: (time) => ({ therapy: '', ...beginAndEnd(time), notes: '', calories: null }),
  /**
   * A therapy travels as a list: ten values, or six from a reminder, with full times, no icon, and the reminder's row
   * last. That of another day's reminder adds this row and that day to the ten.
   */
  travels: asList<SentTherapy, TherapyLogItem>('therapy_data', 'therapies', {
    kept(sent, holder, place) {
      const isAnswer = sent.length <= 6;
      const [name, start, end, notes] = sent as [string, string, string, string | null];
      const [date, dateEnd] = isAnswer ? [dayOf(start), dayOf(end)] : [String(sent[5]), String(sent[6])];
      return {
        ...holder,
        id: place + 1,
        therapy: name,
        date,
        date_end: dateEnd,
        timefrom: clock(start),
        timeto: clock(end),
        start_time: fullTime(date, start),
        end_time: fullTime(dateEnd, end),
        date_time: fullTime(date, start),
        calories: null,
        notes: notes ?? '',
        reminder_id: (sent[4] as number | null) ?? null,
        reminder_id_index: ((isAnswer ? sent[5] : sent[10]) as number | null | undefined) ?? null,
        ...reminderDay({ reminder_day: sent[11] as string | undefined }),
        icon_type: isAnswer ? null : sent[7],
        icon_name: isAnswer ? null : (sent[8] as string) || null,
        icon_unicode: isAnswer ? null : (sent[9] as string) || null,
      };
    },
    sent(therapy) {
      const { date, date_end, reminder_id = null, reminder_id_index = null, reminder_day } = therapy;
      const notes = trimmed(therapy.notes);
      const start = clock(therapy.timefrom ?? therapy.start_time);
      const end = clock(therapy.timeto ?? therapy.end_time);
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
      const icon = [therapy.icon_type ?? null, therapy.icon_name ?? '', therapy.icon_unicode ?? ''];
      const ofDay = reminder_day ? [reminder_id_index, reminder_day] : [];
      return [therapy.therapy, start, end, notes, reminder_id, date, date_end, ...icon, ...ofDay];
    },
  }),
  startIn: 'start_time',
  endIn: 'end_time',
  lasting: beginAndEnd,
  ofItem: ({ type_name, icon_type, icon_unicode }) => ({ therapy: type_name, icon_type, icon_unicode }),
  answer: ({ plan_name }) => ({ therapy: plan_name }),

  step: {
    event: 's_therapy',
    shortcut: 'JournalTherapy',
    question: 'checkin_ask_therapy',
    asOne: (known, entered) => doneOnce(known, entered, ({ therapy }) => therapy),
    line: (therapies) => commaText(therapies.map(({ therapy }) => displayName(therapy))),
  },
  words: (therapy, log) => ({
    ...emojiOf(therapy),
    name: displayName(therapy.therapy),
    ...spanOf(therapy, log),
    ...notesOf(therapy.notes),
  }),
  history: { title: 'jtherapy', summary: byName },
};

import { commaText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { displayName } from '../catalogues/displayName';
import { speaksOfSelfHarm } from '../catalogues/selfHarm';
import { doseAmount } from '../basics/doses';
import { byName } from './summaries';
import { findWhere } from '../planItems/itemViews';
import type { SentSymptom, SymptomItem } from '../records/records';
import { sameId } from '../basics/same';
import { severityTone } from '../basics/severity';
import { found, iconsOf } from './answering';
import { listed } from './holding';
import { answer, asList, icons, sentId, trimmed } from './travelling';
import type { LogKind, OfItems } from './types';
import { cross, emojiOf, firstTime, notesOf, span, tick } from './wording';

/** Kept as its strength when something was not felt. A 0 says that it was, and nobody said how strong. */
export const notFelt = -1;

/** How strong it was, from 0 to 10, as logs keep it. */
export const ratedAs = (strength: number): number => strength || notFelt;

/** Somebody feels like hurting themselves: they read where there is help, and nobody cheers that day. */
export const callsForHelp = ({ name, scale }: Pick<SymptomItem, 'name' | 'scale'>): boolean =>
  !(Number(scale) < 0) && speaksOfSelfHarm(name);

/** "Headache 6". One that was only ticked has no number: a 0 would read as if it had not been felt. */
function inShort({ name, scale }: SymptomItem): string {
  const severity = Number(scale) < 0 ? `(${translations.none_felt})` : Number(scale) > 0 && scale;
  return [displayName(name), severity].filter(Boolean).join(' ');
}

export const symptom: LogKind<SymptomItem> & OfItems<SymptomItem> = {
  ...listed({ list: 'symptoms', name: 'name', time: 'symptom_start', reminder: 'reminder_id' }),
  value: ({ scale }) => String(scale ?? ''),
  showsValue: true,
  together: [
    ['symp_id', 'name'],
    ['symptom_start', 'symptom_end'],
  ],
  // As a number, one that was only ticked would say that there was none.
  valueWords: ({ scale }) =>
    Number(scale) > 0 ? undefined : Number(scale) < 0 ? translations.none_felt : translations.tracking,

  empty: (time) => ({
    symp_id: 0,
    log_id: 0,
    name: '',
    scale: 0,
    symptom_start: time,
    symptom_end: time,
    notes: '',
  }),
  travels: asList<SentSymptom, SymptomItem>('symptoms', 'symptoms', {
    kept: (symptom, holder) => ({
      ...holder,
      ...answer(symptom),
      ...icons(symptom),
      id: symptom.id ?? 0,
      symp_id: symptom.symptom_id,
      log_id: holder.user_entry_id,
      name: symptom.name,
      scale: symptom.symptom_value,
      symptom_start: symptom.symptom_start_date,
      symptom_end: symptom.symptom_end_date,
      date_time: symptom.symptom_start_date,
      notes: symptom.notes ?? '',
    }),
    sent: (symptom) => ({
      ...answer(symptom),
      ...icons(symptom),
      id: sentId(symptom),
      symptom_id: symptom.symp_id,
      symptom_value: symptom.scale,
      name: symptom.name,
      symptom_start_date: symptom.symptom_start,
      symptom_end_date: symptom.symptom_end,
      notes: trimmed(symptom.notes),
    }),
  }),
  itemIds: ['symp_id'],
  startIn: 'symptom_start',
  endIn: 'symptom_end',
  ofItem: ({ symp_id, name, icon_type, icon_unicode }) => ({
    symp_id: symp_id ?? undefined,
    name,
    icon_type,
    icon_unicode,
  }),
  answer(reminder, value, { records }) {
    const { symp_id } = found(
      findWhere(
        records,
        'symptom',
        (one) =>
          sameId(one.users_med_symptoms_id, reminder.users_med_symptoms_id) && !Number(one.archive ?? 0),
      ),
    );
    const scale = value == null ? 0 : ratedAs(doseAmount(value));
    return { symp_id: symp_id ?? undefined, name: reminder.plan_name, scale, ...iconsOf(reminder) };
  },

  step: {
    event: 's_symptoms',
    trace: 'checkIn_symptoms_screen',
    shortcut: 'SymptomMenu',
    question: 'checkin_ask_symptom',
    line: (symptoms) => commaText(symptoms.map(inShort)),
  },
  words(symptom, log) {
    const severity = doseAmount(symptom.scale);
    const wasAbsent = { ...cross, details: [{ text: translations.none_felt }] };
    const rated = { value: String(severity), tone: severityTone(severity) };
    return {
      ...emojiOf(symptom),
      name: displayName(symptom.name),
      ...(severity > 0 ? rated : severity < 0 ? wasAbsent : tick),
      ...span(firstTime(symptom.symptom_start, symptom.date_time, log.date_time), symptom.symptom_end),
      ...notesOf(symptom.notes),
    };
  },
  // One that was noted as absent has a 0, one that was only ticked has no strength.
  numbers({ scale }): Record<string, number> {
    const severity = doseAmount(scale);
    if (severity < 0) return { severity: 0 };
    return severity > 0 ? { felt: 1, severity } : { felt: 1 };
  },
  history: {
    title: 'symptoms',
    summary: byName,
  },
};

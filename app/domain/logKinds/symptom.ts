import { joinWithCommas } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { displayName } from '../catalogues/displayName';
import { isAboutSelfHarm } from '../catalogues/selfHarm';
import { parseAmount } from '../basics/doses';
import { countByName } from './summaries';
import { findItemWhere } from '../planItems/itemViews';
import type { SentSymptom, SymptomItem } from '../records/records';
import { sameId } from '../basics/same';
import { severityTone } from '../basics/severity';
import { requireItem, reminderIconOf } from './answerValues';
import { createAnswerListAccess } from './entryAccess';
import { answerFieldsOf, createListMapping, iconFieldsOf, serviceIdOf, trimNotes } from './requestMapping';
import type { LogKind, ItemEntryRules } from './types';
import {
  crossMark,
  describeEmoji,
  firstValidTime,
  describeNotes,
  describeSpan,
  tickMark,
} from './descriptionParts';

/** The stored strength of a symptom that was absent. 0 means that it was felt, but not rated. */
export const notFelt = -1;

/** Converts a rating from 0 to 10 to the stored strength: 0 becomes `notFelt`. */
export const toStoredStrength = (strength: number): number => strength || notFelt;

/**
 * True if the symptom is about self-harm, and was felt. The user then sees where to find help, and gets no
 * cheerful messages that day.
 */
export const indicatesSelfHarm = ({ name, scale }: Pick<SymptomItem, 'name' | 'scale'>): boolean =>
  !(Number(scale) < 0) && isAboutSelfHarm(name);

/** "Headache 6". Leaves out the strength of symptoms that were only ticked: 0 would read like "not felt". */
function symptomText({ name, scale }: SymptomItem): string {
  const severity = Number(scale) < 0 ? `(${translations.none_felt})` : Number(scale) > 0 && scale;
  return [displayName(name), severity].filter(Boolean).join(' ');
}

export const symptom: LogKind<SymptomItem> & ItemEntryRules<SymptomItem> = {
  ...createAnswerListAccess({
    list: 'symptoms',
    name: 'name',
    time: 'symptom_start',
    reminder: 'reminder_id',
  }),
  value: ({ scale }) => String(scale ?? ''),
  showsValue: true,
  linkedFields: [
    ['symp_id', 'name'],
    ['symptom_start', 'symptom_end'],
  ],
  // Symptoms that were only ticked have strength 0, which would read like "not felt".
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
  mapping: createListMapping<SentSymptom, SymptomItem>('symptoms', 'symptoms', {
    toLog: (symptom, ids) => ({
      ...ids,
      ...answerFieldsOf(symptom),
      ...iconFieldsOf(symptom),
      id: symptom.id ?? 0,
      symp_id: symptom.symptom_id,
      log_id: ids.user_entry_id,
      name: symptom.name,
      scale: symptom.symptom_value,
      symptom_start: symptom.symptom_start_date,
      symptom_end: symptom.symptom_end_date,
      date_time: symptom.symptom_start_date,
      notes: symptom.notes ?? '',
    }),
    toRequest: (symptom) => ({
      ...answerFieldsOf(symptom),
      ...iconFieldsOf(symptom),
      id: serviceIdOf(symptom),
      symptom_id: symptom.symp_id,
      symptom_value: symptom.scale,
      name: symptom.name,
      symptom_start_date: symptom.symptom_start,
      symptom_end_date: symptom.symptom_end,
      notes: trimNotes(symptom.notes),
    }),
  }),
  itemIds: ['symp_id'],
  startField: 'symptom_start',
  endField: 'symptom_end',
  fromItem: ({ symp_id, name, icon_type, icon_unicode }) => ({
    symp_id: symp_id ?? undefined,
    name,
    icon_type,
    icon_unicode,
  }),
  /** Without a value, the symptom was felt, but not rated. Throws if it isn't in the plan any more. */
  answer(reminder, value, { records }) {
    const { symp_id } = requireItem(
      findItemWhere(
        records,
        'symptom',
        (item) =>
          sameId(item.users_med_symptoms_id, reminder.users_med_symptoms_id) && !Number(item.archive ?? 0),
      ),
    );
    const scale = value == null ? 0 : toStoredStrength(parseAmount(value));
    return { symp_id: symp_id ?? undefined, name: reminder.plan_name, scale, ...reminderIconOf(reminder) };
  },

  step: {
    event: 's_symptoms',
    trace: 'checkIn_symptoms_screen',
    shortcut: 'SymptomMenu',
    question: 'checkin_ask_symptom',
    rowText: (symptoms) => joinWithCommas(symptoms.map(symptomText)),
  },
  describe(symptom, log) {
    const severity = parseAmount(symptom.scale);
    const wasAbsent = { ...crossMark, details: [{ text: translations.none_felt }] };
    const rated = { value: String(severity), tone: severityTone(severity) };
    return {
      ...describeEmoji(symptom),
      name: displayName(symptom.name),
      ...(severity > 0 ? rated : severity < 0 ? wasAbsent : tickMark),
      ...describeSpan(
        firstValidTime(symptom.symptom_start, symptom.date_time, log.date_time),
        symptom.symptom_end,
      ),
      ...describeNotes(symptom.notes),
    };
  },
  // An absent symptom has severity 0, one that was only ticked has none.
  numbers({ scale }): Record<string, number> {
    const severity = parseAmount(scale);
    if (severity < 0) return { severity: 0 };
    return severity > 0 ? { felt: 1, severity } : { felt: 1 };
  },
  history: {
    title: 'symptoms',
    summary: countByName,
  },
};

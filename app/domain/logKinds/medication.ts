/*
 * Defines how doses are logged, sent, planned and shown. An entry has one `name` and tells its two
 * sorts of items apart by `med_id` or `element_id`, while requests have a separate name field for
 * each sort. The mapping converts between these forms, and `fromItem` and `answer` fill an entry
 * from the plan or from a reminder.
 */
import { joinWithCommas } from '@/i18n/punctuation';
import { displayName } from '../catalogues/displayName';
import { amountText, parseAmount, formatDose, doseUnit, doseUnitCode } from '../basics/doses';
import { summarizeDoses } from './summaries';
import { currentDoseOf, fieldsForNewDose } from '../planItems/ownAmounts';
import type { AdherenceItem, SentAdherence } from '../records/records';
import type { MedicationOccurrence } from '../records/dayReminders';
import { createAnswerListAccess } from './entryAccess';
import { answerFieldsOf, createListMapping, entryIdOf, serviceIdOf, trimNotes } from './requestMapping';
import type { LogKind, ItemEntryRules } from './types';
import { firstValidTime, describeNotes, tickMark } from './descriptionParts';

export const medication: LogKind<AdherenceItem, MedicationOccurrence> & ItemEntryRules<AdherenceItem> = {
  ...createAnswerListAccess({ list: 'adherence', name: 'name', time: 'date_time', reminder: 'reminder_id' }),
  value: formatDose,
  isTicked: true,
  linkedFields: [
    ['med_id', 'element_id', 'name', 'item_id'],
    ['dose', 'unit', 'dose_from'],
    ['reminder_id', 'reminder_id_index', 'reminder_time'],
  ],

  // Both ids start as null. Until `med_id` is set, `toRequest` sends the name as `ele_name`.
  empty: (time) => ({
    med_id: null,
    element_id: null,
    name: '',
    dose: 1,
    unit: 'mg',
    is_taken: 1,
    dose_from: null,
    notes: null,
    date_time: time,
  }),
  mapping: createListMapping<SentAdherence, AdherenceItem>('adherence', 'adherence', {
    // `??` skips only a null or missing `med_name`, which is what `toRequest` sends for the unused
    // name. An empty string would be kept, and `ele_name` ignored. A unit that `doseUnit` doesn't
    // know becomes "mg".
    toLog: (dose, ids, place) => ({
      ...ids,
      ...answerFieldsOf(dose),
      id: entryIdOf(dose, place),
      ...(dose.item_id && { item_id: dose.item_id }),
      ...(dose.reminder_time && { reminder_time: dose.reminder_time }),
      med_id: dose.med_id,
      element_id: dose.el_id,
      name: dose.med_name ?? dose.ele_name ?? '',
      dose: dose.dose,
      unit: doseUnit(dose.unit) ?? 'mg',
      is_taken: 1,
      dose_from: dose.dose_from,
      notes: dose.notes,
      date_time: dose.doseTakenTime,
    }),
    // Any `med_id` except null or undefined makes the entry a drug, even 0. Exactly one of the two
    // name fields is filled, the other is null. Notes that are empty after trimming are sent as
    // null, and a dose without a reminder gets the `reminder_id` 0.
    toRequest(dose) {
      const isDrug = dose.med_id != null;
      return {
        id: serviceIdOf(dose),
        ...(dose.item_id && { item_id: dose.item_id }),
        med_id: dose.med_id,
        med_name: isDrug ? dose.name : null,
        el_id: dose.element_id,
        ele_name: isDrug ? null : dose.name,
        dose: parseAmount(dose.dose),
        unit: doseUnitCode(dose.unit) ?? 1,
        notes: trimNotes(dose.notes) || null,
        dose_from: dose.dose_from,
        reminder_id: dose.reminder_id ?? 0,
        reminder_id_index: dose.reminder_id_index,
        ...(dose.reminder_time && { reminder_time: dose.reminder_time }),
        doseTakenTime: dose.date_time!,
        isActive: true,
      };
    },
  }),
  itemIds: ['element_id', 'med_id', 'item_id'],
  startField: 'date_time',
  // Sets at most one of the two ids. A plan item with `med_id` 0 and `el_id` 7 gives `med_id` null
  // and `element_id` 7, so that `toRequest` doesn't take it for a drug. `||` also skips empty
  // names. The plan's `dose_form` is called `dose_from` in logs, and is set last so that it wins
  // over a field of that name from `currentDoseOf`.
  fromItem: ({ id: item_id, med_id, el_id, med_name, ele_name, ...plannedDose }) => ({
    item_id,
    med_id: med_id || null,
    element_id: med_id ? null : el_id,
    name: ele_name || med_name || undefined,
    ...currentDoseOf(plannedDose),
    dose_from: plannedDose.dose_form,
  }),
  // The entry's dose may be text, so it is parsed before it is compared with or stored in the
  // plan's item.
  toItem: ({ dose, unit }, item) => fieldsForNewDose(item, { dose: parseAmount(dose), unit }),
  answer: (reminder) => ({
    item_id: reminder.id,
    ...(reminder.isMed ? { med_id: reminder.medicine_id } : { element_id: reminder.medicine_id }),
    name: reminder.name,
    dose: reminder.dose,
    unit: reminder.unit,
    dose_from: reminder.dose_form,
  }),

  step: {
    event: 's_adherence',
    shortcut: 'AdheranceMenu',
    question: 'checkin_ask_medication',
    rowText: (taken) => joinWithCommas(taken.map(({ name }) => displayName(name))),
  },
  // A dose that isn't above 0 shows a tick mark in place of an amount. `medication` keeps the
  // stored name beside the ids, while `name` is the one to display.
  describe: (
    { name, dose, unit, dose_from: form, date_time, reminder_time, notes, item_id, med_id, element_id },
    log,
  ) => ({
    name: displayName(name),
    medication: { item_id, med_id, element_id, name },
    ...(parseAmount(dose) > 0 ? { value: amountText(dose, unit, form) } : tickMark),
    time: firstValidTime(date_time, log.date_time),
    ...(reminder_time && { due: reminder_time }),
    ...describeNotes(notes),
  }),
  history: {
    title: 'medications',
    summary: summarizeDoses,
  },
};

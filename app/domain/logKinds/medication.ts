import { commaText } from '@/i18n/punctuation';
import { displayName } from '../catalogues/displayName';
import { amountText, doseAmount, doseSign, doseUnit, doseUnitCode } from '../basics/doses';
import { doses } from './summaries';
import { currentDoseOf, fieldsOfTakenDose } from '../planItems/ownAmounts';
import type { AdherenceItem, SentAdherence } from '../records/records';
import type { MedicationOccurrence } from '../records/dayReminders';
import { listed } from './holding';
import { answer, asList, keptId, sentId, trimmed } from './travelling';
import type { LogKind, OfItems } from './types';
import { firstTime, notesOf, tick } from './wording';

export const medication: LogKind<AdherenceItem, MedicationOccurrence> & OfItems<AdherenceItem> = {
  ...listed({ list: 'adherence', name: 'name', time: 'date_time', reminder: 'reminder_id' }),
  value: doseSign,
  isTicked: true,
  together: [
    ['med_id', 'element_id', 'name', 'item_id'],
    ['dose', 'unit', 'dose_from'],
    ['reminder_id', 'reminder_id_index', 'reminder_time'],
  ],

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
  travels: asList<SentAdherence, AdherenceItem>('adherence', 'adherence', {
    kept: (dose, holder, place) => ({
      ...holder,
      ...answer(dose),
      id: keptId(dose, place),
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
    sent(dose) {
      const isDrug = dose.med_id != null;
      return {
        id: sentId(dose),
        ...(dose.item_id && { item_id: dose.item_id }),
        med_id: dose.med_id,
        med_name: isDrug ? dose.name : null,
        el_id: dose.element_id,
        ele_name: isDrug ? null : dose.name,
        dose: doseAmount(dose.dose),
        unit: doseUnitCode(dose.unit) ?? 1,
        notes: trimmed(dose.notes) || null,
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
  startIn: 'date_time',
  ofItem: ({ id: item_id, med_id, el_id, med_name, ele_name, ...dosed }) => ({
    item_id,
    med_id: med_id || null,
    element_id: med_id ? null : el_id,
    name: ele_name || med_name || undefined,
    ...currentDoseOf(dosed),
    dose_from: dosed.dose_form,
  }),
  forItem: ({ dose, unit }, item) => fieldsOfTakenDose(item, { dose: doseAmount(dose), unit }),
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
    line: (taken) => commaText(taken.map(({ name }) => displayName(name))),
  },
  words: (
    { name, dose, unit, dose_from: form, date_time, reminder_time, notes, item_id, med_id, element_id },
    log,
  ) => ({
    name: displayName(name),
    dose: { item_id, med_id, element_id, name },
    ...(doseAmount(dose) > 0 ? { value: amountText(dose, unit, form) } : tick),
    time: firstTime(date_time, log.date_time),
    ...(reminder_time && { due: reminder_time }),
    ...notesOf(notes),
  }),
  history: {
    title: 'medications',
    summary: doses,
  },
};

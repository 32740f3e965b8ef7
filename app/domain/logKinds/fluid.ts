import translations from '@/i18n/translations';
import { displayName } from '../displayName';
import { doseAmount, doseText, shownAmount } from '../doses';
import { byName, drinkTotal, energyText } from '../logHistory/summaries';
import type { FluidLogItem, SentFluid } from '../records';
import { iconsOf } from './answering';
import { listed } from './holding';
import { answer, asList, icons, keptId, sentId, trimmed } from './travelling';
import type { LogKind } from './types';
import { emojiOf, firstTime, list, notesOf } from './wording';

const shortUnits: Record<string, string> = {
  '': 'ml',
  'cups (c)': 'c',
  'pint (pt)': 'pt',
  'quart (qt)': 'qt',
  'gallon (gal)': 'gal',
  'pound (lbs)': 'lbs',
};
/** "gal" for "gallon (gal)", which only the pickers write out. */
const shortUnit = (unit: string | null | undefined): string => shortUnits[unit ?? ''] ?? unit;

/** The name under which logs know a drink: reminders show water in the person's language. */
const loggedName = (name: string): string => (name === translations.water ? 'backend_water' : name);

export const fluid: LogKind<FluidLogItem> = {
  ...listed({ list: 'fluids_data', name: 'name', time: 'start_time', reminder: 'reminder_id' }),
  value: ({ dose_quant, dose_unit }) => `${doseText(dose_quant)} ${dose_unit}`,
  isTicked: true,

  empty: (time) => ({
    name: '',
    dose_quant: 0,
    dose_unit: '',
    calories: '',
    notes: '',
    start_time: time,
  }),
  travels: asList<SentFluid, FluidLogItem>('fluids_data', 'fluids', {
    kept: (fluid, holder, place) => ({
      ...holder,
      ...answer(fluid),
      ...icons(fluid),
      id: keptId(fluid, place),
      name: fluid.name,
      dose_quant: fluid.dose_quant,
      dose_unit: fluid.unit,
      start_time: fluid.start_time,
      date_time: null,
      calories: fluid.calories ?? null,
      notes: fluid.notes ?? '',
    }),
    sent: (fluid) => ({
      ...answer(fluid),
      ...icons(fluid),
      id: sentId(fluid),
      name: fluid.name,
      dose_quant: doseAmount(fluid.dose_quant),
      unit: shortUnit(fluid.dose_unit),
      start_time: fluid.start_time,
      calories: fluid.calories || null,
      notes: trimmed(fluid.notes) || null,
    }),
  }),
  ofItem: ({ type_name, dose_q1, dose_u1, icon_type, icon_unicode }) => ({
    name: type_name,
    dose_quant: doseAmount(dose_q1),
    dose_unit: String(dose_u1 || 'ml'),
    icon_type,
    icon_unicode,
  }),
  // As much as was planned; 0 says that nobody knows.
  answer: (reminder) => ({
    name: loggedName(reminder.plan_name),
    dose_quant: doseAmount(reminder.dose_q1),
    dose_unit: String(reminder.dose_u1 || 'ml'),
    ...iconsOf(reminder),
  }),

  step: {
    shortcut: 'JournalFluid',
    question: 'checkin_ask_fluid',
    line: (drinks) => list(drinks.map(({ name }) => displayName(name))),
  },
  words(drink, log) {
    const amount = doseAmount(drink.dose_quant);
    const calories = doseAmount(drink.calories);
    return {
      ...emojiOf(drink),
      name: displayName(drink.name),
      ...(amount > 0 && { value: `${shownAmount(amount)} ${shortUnit(drink.dose_unit)}` }),
      time: firstTime(drink.start_time, log.date_time),
      details: calories > 0 ? [{ text: translations.calories, value: energyText(calories) }] : [],
      ...notesOf(drink.notes),
    };
  },
  // Drinks are counted in the units they were logged in.
  numbers({ dose_quant, dose_unit }): Record<string, number> {
    const amount = doseAmount(dose_quant);
    return amount > 0 ? { [shortUnit(dose_unit)]: amount } : {};
  },
  history: { title: 'jfluid', summary: byName, total: drinkTotal },
};

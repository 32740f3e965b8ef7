import { commaText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { dayOf } from '../basics/dates';
import { shortUnit, waterAsRead } from '../catalogues/drinkUnits';
import type { MeasuredUnits } from '../catalogues/measuredUnits';
import { displayName } from '../catalogues/displayName';
import { doseAmount, doseText } from '../basics/doses';
import { byName, drinkTotal, drunkAmount, energyText } from './summaries';
import type { FluidLogItem, PlanItem, SentFluid } from '../records/records';
import { iconsOf } from './answering';
import { listed } from './holding';
import { answer, asList, fromSource, icons, keptId, sentId, trimmed } from './travelling';
import type { LogKind, OfItems } from './types';
import { isOfWholeDay } from './asRead';
import { emojiOf, firstTime, notesOf } from './wording';

/** Water is logged as a drink among others. */
export const isWater = ({ name }: Pick<FluidLogItem, 'name'>): boolean => name === 'backend_water';

type Amount = Pick<FluidLogItem, 'name' | 'dose_quant' | 'dose_unit'>;

/** What a drink was measured in. Older logs call millilitres of water litres: nobody drinks twenty of those at once. */
export const drinkUnit = (drink: Amount): string =>
  isWater(drink) && drink.dose_unit === 'L' && doseAmount(drink.dose_quant) > 20
    ? 'ml'
    : shortUnit(drink.dose_unit);

/** "250 ml"; nothing when nobody said how much it was. */
export const drinkAmount = (drink: Amount): string =>
  doseAmount(drink.dose_quant) > 0 ? drunkAmount(doseAmount(drink.dose_quant), drinkUnit(drink)) : '';

/** A drink as the person reads it: water, and what came in by itself and is kept in millilitres, whatever they use. */
function asReadBy(drink: FluidLogItem, units?: MeasuredUnits): FluidLogItem {
  const isKept = drink.source_total !== undefined && drink.dose_unit === 'ml';
  if (!units || !(isKept || isWater(drink))) return drink;
  const said = { dose_quant: doseAmount(drink.dose_quant), dose_unit: drinkUnit(drink) };
  return { ...drink, ...waterAsRead(said, units) };
}

/** The name under which records know a drink: people read and type "Water" in their language. */
export const recordedName = (name: string): string =>
  name.trim().toLowerCase() === translations.water.toLowerCase() ? 'backend_water' : name;

/** As much as was planned; 0 says that nobody knows. */
const asPlanned = ({ dose_q1, dose_u1, calories }: Pick<PlanItem, 'dose_q1' | 'dose_u1' | 'calories'>) => ({
  dose_quant: doseAmount(dose_q1),
  dose_unit: String(dose_u1 || 'ml'),
  calories: calories || '',
});

const isOfDay = (drink: FluidLogItem): boolean => isOfWholeDay(drink, drink.start_time);

export const fluid: LogKind<FluidLogItem> & OfItems<FluidLogItem> = {
  ...listed({ list: 'fluids_data', name: 'name', time: 'start_time', reminder: 'reminder_id' }),
  value: ({ dose_quant, dose_unit }) => `${doseText(dose_quant)} ${dose_unit}`,
  isTicked: true,
  together: [['dose_quant', 'dose_unit', 'source_total', 'logged_as']],
  answersNothing: (drink) => isOfDay(drink),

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
      ...fromSource(fluid),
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
      ...fromSource(fluid),
    }),
  }),
  startIn: 'start_time',
  ofItem: ({ type_name, icon_type, icon_unicode, ...planned }) => ({
    name: type_name,
    ...asPlanned(planned),
    icon_type,
    icon_unicode,
  }),
  forItem: ({ dose_quant, dose_unit, calories }) => ({
    ...(dose_quant > 0 && { dose_q1: doseText(dose_quant), dose_u1: dose_unit }),
    calories: calories || '',
  }),
  answer: (reminder) => ({
    name: recordedName(reminder.plan_name),
    ...asPlanned(reminder),
    ...iconsOf(reminder),
  }),

  step: {
    event: 's_fluid',
    shortcut: 'JournalFluid',
    question: 'checkin_ask_fluid',
    line: (drinks) =>
      commaText(
        [...drinks]
          .sort((one, other) => Number(isWater(other)) - Number(isWater(one)))
          .map(({ name }) => displayName(name)),
      ),
  },
  words(drink, log, units) {
    const value = drinkAmount(asReadBy(drink, units));
    const calories = doseAmount(drink.calories);
    // All that the source had counted was logged by hand since.
    if (isOfDay(drink) && !value && !drink.notes) return undefined;
    return {
      ...emojiOf(drink),
      name: displayName(drink.name),
      ...(value && { value }),
      time: isOfDay(drink) ? dayOf(log.date_time) : firstTime(drink.start_time, log.date_time),
      details: calories > 0 ? [{ text: translations.calories, value: energyText(calories) }] : [],
      ...notesOf(drink.notes),
    };
  },
  // Drinks are counted in the units they were logged in.
  numbers(drink, units): Record<string, number> {
    const read = asReadBy(drink, units);
    const amount = doseAmount(read.dose_quant);
    return amount > 0 ? { [drinkUnit(read)]: amount } : {};
  },
  history: { title: 'jfluid', summary: byName, total: drinkTotal },
};

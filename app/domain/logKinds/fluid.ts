/*
 * Handles the drinks in the `fluids_data` list of a log, from an empty entry, a plan item or a
 * reminder to the request and the text in the history. Drinks are stored in the unit in which they
 * were logged; `toUserUnits` converts them only for the description and the numbers. An amount of
 * 0 stands for unknown: it gives no badge and no number, and isn't copied to a plan item. Water is
 * recognised by one stored name, whatever the language.
 */
import { joinWithCommas } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { dayOf } from '../basics/dates';
import { shortUnit, convertWater } from '../catalogues/drinkUnits';
import type { PreferredUnits } from '../catalogues/measurementUnits';
import { displayName } from '../catalogues/displayName';
import { parseAmount, plainAmount } from '../basics/doses';
import { countByName, getDrinkTotal, drinkVolumeText, energyText } from './summaries';
import type { FluidLogItem, PlanItem, SentFluid } from '../records/records';
import { reminderIconOf } from './answerValues';
import { createAnswerListAccess } from './entryAccess';
import {
  answerFieldsOf,
  createListMapping,
  sourceFieldsOf,
  iconFieldsOf,
  entryIdOf,
  serviceIdOf,
  trimNotes,
} from './requestMapping';
import type { LogKind, ItemEntryRules } from './types';
import { isWholeDayReading } from './importedEntries';
import { describeEmoji, firstValidTime, describeNotes } from './descriptionParts';

export const isWater = ({ name }: Pick<FluidLogItem, 'name'>): boolean => name === 'backend_water';

type DrinkAmount = Pick<FluidLogItem, 'name' | 'dose_quant' | 'dose_unit'>;

/**
 * Returns the drink's unit. Old logs have millilitres of water labelled as litres, so more than 20 litres are
 * millilitres.
 */
export const drinkUnit = (drink: DrinkAmount): string =>
  isWater(drink) && drink.dose_unit === 'L' && parseAmount(drink.dose_quant) > 20
    ? 'ml'
    : shortUnit(drink.dose_unit);

/** "250 ml", or '' if the amount is unknown. */
export const drinkAmountText = (drink: DrinkAmount): string =>
  parseAmount(drink.dose_quant) > 0 ? drinkVolumeText(parseAmount(drink.dose_quant), drinkUnit(drink)) : '';

/**
 * Converts water and imported drinks to the user's unit. Other drinks keep the unit in which they were
 * logged.
 */
function toUserUnits(drink: FluidLogItem, units?: PreferredUnits): FluidLogItem {
  // An imported drink counts as such only while its unit is millilitres. With another unit it
  // stays as logged, unless it is water.
  const isImported = drink.source_total !== undefined && drink.dose_unit === 'ml';
  if (!units || !(isImported || isWater(drink))) return drink;
  // `drinkUnit` corrects the label before the conversion: water stored as 250 L goes in as 250 ml.
  // With the raw unit, it would be converted as 250 litres.
  const amount = { dose_quant: parseAmount(drink.dose_quant), dose_unit: drinkUnit(drink) };
  return { ...drink, ...convertWater(amount, units) };
}

/** Returns the name to store. "Water" is stored under one name for all languages. */
export const storedDrinkName = (name: string): string =>
  name.trim().toLowerCase() === translations.water.toLowerCase() ? 'backend_water' : name;

/** Returns the planned amount and calories. An amount of 0 is unknown. */
const plannedAmountOf = ({
  dose_q1,
  dose_u1,
  calories,
}: Pick<PlanItem, 'dose_q1' | 'dose_u1' | 'calories'>) => ({
  dose_quant: parseAmount(dose_q1),
  dose_unit: String(dose_u1 || 'ml'),
  calories: calories || '',
});

/**
 * Has three effects below: the drink answers no reminder, shows the day without a clock time, and
 * is hidden if it has neither an amount nor notes.
 */
const isWholeDayValue = (drink: FluidLogItem): boolean => isWholeDayReading(drink, drink.start_time);

export const fluid: LogKind<FluidLogItem> & ItemEntryRules<FluidLogItem> = {
  ...createAnswerListAccess({
    list: 'fluids_data',
    name: 'name',
    time: 'start_time',
    reminder: 'reminder_id',
  }),
  value: ({ dose_quant, dose_unit }) => `${plainAmount(dose_quant)} ${dose_unit}`,
  isTicked: true,
  linkedFields: [['dose_quant', 'dose_unit', 'source_total', 'logged_as']],
  answersNothing: (drink) => isWholeDayValue(drink),

  empty: (time) => ({
    name: '',
    dose_quant: 0,
    dose_unit: '',
    calories: '',
    notes: '',
    start_time: time,
  }),
  mapping: createListMapping<SentFluid, FluidLogItem>('fluids_data', 'fluids', {
    // The request's `unit` becomes `dose_unit`, and missing notes become ''. `toRequest` reverses
    // both, so a field added on one side needs its counterpart on the other.
    toLog: (fluid, ids, place) => ({
      ...ids,
      ...answerFieldsOf(fluid),
      ...iconFieldsOf(fluid),
      id: entryIdOf(fluid, place),
      name: fluid.name,
      dose_quant: fluid.dose_quant,
      dose_unit: fluid.unit,
      start_time: fluid.start_time,
      date_time: null,
      calories: fluid.calories ?? null,
      notes: fluid.notes ?? '',
      ...sourceFieldsOf(fluid),
    }),
    // The amount goes out as a number with the short unit. Calories of '' or 0 and empty notes are
    // sent as null.
    toRequest: (fluid) => ({
      ...answerFieldsOf(fluid),
      ...iconFieldsOf(fluid),
      id: serviceIdOf(fluid),
      name: fluid.name,
      dose_quant: parseAmount(fluid.dose_quant),
      unit: shortUnit(fluid.dose_unit),
      start_time: fluid.start_time,
      calories: fluid.calories || null,
      notes: trimNotes(fluid.notes) || null,
      ...sourceFieldsOf(fluid),
    }),
  }),
  startField: 'start_time',
  fromItem: ({ type_name, icon_type, icon_unicode, ...planned }) => ({
    name: type_name,
    ...plannedAmountOf(planned),
    icon_type,
    icon_unicode,
  }),
  // Amount and unit go together: without an amount above 0, both are left out.
  toItem: ({ dose_quant, dose_unit, calories }) => ({
    ...(dose_quant > 0 && { dose_q1: plainAmount(dose_quant), dose_u1: dose_unit }),
    calories: calories || '',
  }),
  // A plan named with the translated word for water, in upper or lower case, yields
  // 'backend_water', which `isWater` needs.
  answer: (reminder) => ({
    name: storedDrinkName(reminder.plan_name),
    ...plannedAmountOf(reminder),
    ...reminderIconOf(reminder),
  }),

  step: {
    event: 's_fluid',
    shortcut: 'JournalFluid',
    question: 'checkin_ask_fluid',
    // Sorts a copy, since `sort` would reorder the caller's list. Water comes first: if a is juice
    // and b is water, the result is 1 - 0 = 1, which puts b in front. The other drinks keep their
    // order.
    rowText: (drinks) =>
      joinWithCommas(
        [...drinks]
          .sort((a, b) => Number(isWater(b)) - Number(isWater(a)))
          .map(({ name }) => displayName(name)),
      ),
  },
  describe(drink, log, units) {
    const value = drinkAmountText(toUserUnits(drink, units));
    const calories = parseAmount(drink.calories);
    // The user has logged all of the imported amount as drinks.
    if (isWholeDayValue(drink) && !value && !drink.notes) return undefined;
    return {
      ...describeEmoji(drink),
      name: displayName(drink.name),
      ...(value && { value }),
      time: isWholeDayValue(drink) ? dayOf(log.date_time) : firstValidTime(drink.start_time, log.date_time),
      details: calories > 0 ? [{ text: translations.calories, value: energyText(calories) }] : [],
      ...describeNotes(drink.notes),
    };
  },
  /** Returns the amount by its unit: { ml: 250 }. */
  numbers(drink, units): Record<string, number> {
    const converted = toUserUnits(drink, units);
    const amount = parseAmount(converted.dose_quant);
    // The unit is read from the converted drink, because the key must fit the converted amount.
    return amount > 0 ? { [drinkUnit(converted)]: amount } : {};
  },
  history: { title: 'jfluid', summary: countByName, total: getDrinkTotal },
};

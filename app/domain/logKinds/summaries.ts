import { inPercent } from '@/i18n/numbers';
import { plural } from '@/i18n/plural';
import { commaText } from '@/i18n/punctuation';
import translations, { fill, type TextKey } from '@/i18n/translations';
import { ownUnit } from '@/i18n/units';
import { dayOf } from '../basics/dates';
import { amountText, shownAmount } from '../basics/doses';
import { shortDuration } from '../basics/durations';
import { average as averageOf } from '../basics/statistics';
import { nameKey } from '../catalogues/displayName';
import { presentWeight, weightUnit } from '../catalogues/measuredUnits';
import { addedUp } from '../catalogues/nutrients';
import { degrees } from '../catalogues/weatherReadings';
import type { SectionTotal, HistorySummaryRow, HistoryUnits, HistoryWords } from './entryWords';
import { minutesLogged, type NumberedNight } from './nightNumbers';

type Items = readonly Pick<HistoryWords, 'name' | 'nameAlone' | 'value' | 'numbers'>[];
type Summary = (items: Items, units: HistoryUnits) => HistorySummaryRow[];

/** What was worked out, as a third of something, may have digits without end. */
const short = (amount: number): string => shownAmount(Math.round(amount * 100) / 100);
export const energyText = (kcal: number): string => amountText(Math.round(kcal * 100) / 100, 'kcal');

/** "266 ml", "1.5 L": a quarter of a glass is no matter of hundredths. */
export const drunkAmount = (amount: number, unit: string): string =>
  amountText(unit === 'ml' && amount > 10 ? Math.round(amount) : amount, unit);

/** The numbers of all items, added up by their names. */
function sums(items: Items): Record<string, number> {
  const total: Record<string, number> = {};
  for (const { numbers = {} } of items)
    for (const [name, number] of Object.entries(numbers)) total[name] = (total[name] ?? 0) + number;
  return total;
}

/** The average over the items that have such a number; nothing when none has. */
function mean(items: Items, name: string): number | undefined {
  const count = items.filter(({ numbers }) => numbers?.[name] !== undefined).length;
  return count > 0 ? sums(items)[name] / count : undefined;
}

/** 71.9 is worth telling from 71. */
const shownMean = (mean: number): string => shownAmount(mean.toFixed(1));
const meanText = (mean: number, unit: string): string => amountText(mean.toFixed(1), unit);
const whole = (number: number | undefined): string => String(Math.round(number ?? 0));

/** How often each was logged, the most frequent first. */
function counted(names: readonly string[]): HistorySummaryRow[] {
  const counts = new Map<string, { name: string; count: number }>();
  for (const name of names) {
    const counted = counts.get(nameKey(name)) ?? { name, count: 0 };
    if (name) counts.set(nameKey(name), { ...counted, count: counted.count + 1 });
  }
  return [...counts.values()]
    .sort((a, b) => b.count - a.count)
    .map(({ name, count }) => ({ name, value: String(count) }));
}

export const byName: Summary = (items) => counted(items.map(({ name, nameAlone }) => nameAlone ?? name));
/** "Type 4" tells more than the size; without a movement there is only the name. */
export const byType: Summary = (items) => counted(items.map(({ name, value }) => value ?? name));

export const foods: Summary = (items, units) => {
  const { calories = 0 } = sums(items);
  const total = { name: translations.total_calories, value: energyText(calories) };
  return [...byName(items, units), ...(calories > 0 ? [total] : [])];
};

/** One line for each number that the items have, with its average. */
const averagesOf =
  (
    rows: readonly [name: string, title: TextKey, say: (mean: number, units: HistoryUnits) => string][],
  ): Summary =>
  (items, units) =>
    rows.flatMap(([name, title, say]) => {
      const average = mean(items, name);
      return average === undefined ? [] : [{ name: translations[title], value: say(average, units) }];
    });

export const average = averagesOf([['value', 'average', shownMean]]);
const averageWeight = averagesOf([['value', 'average', (mean, units) => meanText(mean, weightUnit(units))]]);
export const weights: Summary = (items, units) => {
  const present = items.map(({ numbers = {} }) => presentWeight(numbers, units)!);
  return averageWeight(
    present.map((value) => ({ name: '', numbers: { value } })),
    units,
  );
};

/** How long the person slept on a day, on average over the days with a night. */
export function nights(items: readonly HistoryWords[]): HistorySummaryRow[] {
  const days = new Map<string, NumberedNight[]>();
  for (const { time, endTime: end = time, numbers = {} } of items)
    if (numbers.minutes) days.set(dayOf(end), [...(days.get(dayOf(end)) ?? []), { end, numbers }]);
  const minutes = averageOf([...days.values()].map(minutesLogged));
  return minutes === undefined
    ? []
    : [{ name: translations.average, value: shortDuration(Math.round(minutes)) }];
}
export const urineAmounts = averagesOf([['ml', 'average', (ml) => meanText(ml, 'ml')]]);
export const energies = averagesOf([
  ['consumed', 'consumed', (kcal) => meanText(kcal, 'kcal')],
  ['burned', 'burned', (kcal) => meanText(kcal, 'kcal')],
]);
export const weathers = averagesOf([
  ['temperature', 'average_temperature', (celsius, units) => degrees(celsius.toFixed(1), units)],
  ['barometric', 'average_pressure', (pressure) => meanText(pressure, 'inHg')],
  ['humidity', 'average_humidity', (humidity) => inPercent(shownMean(humidity))],
]);
export const pressures: Summary = (items) => [
  {
    name: translations.average,
    value: `${whole(mean(items, 'top'))}/${whole(mean(items, 'bottom'))} ${ownUnit('mmHg')}`,
  },
];

// ---------------------------------------------------------------- a day's total

const nutrients = ['protein', 'fat', 'carbohydrate', 'fiber'] as const;
const nutrientTitles = { protein: 'protein', fat: 'fat', carbohydrate: 'carbs', fiber: 'fiber' } as const;

/** "Protein 12 g, Fat 4.5 g", without those that are 0. No line ends between a number and its unit. */
export const nutrientText = (amounts: Readonly<Record<string, number>>): string =>
  commaText(
    nutrients
      .filter((name) => amounts[name] > 0)
      .map((name) => `${translations[nutrientTitles[name]]} ${short(amounts[name])}\u00a0${ownUnit('g')}`),
  );

const totalOf = (amount: string): string => fill(translations.total_amount, { amount });

/** What several foods come to. */
export function foodTotal(
  items: readonly Pick<HistoryWords, 'name' | 'numbers' | 'nutrients'>[],
): SectionTotal | undefined {
  const total = sums(items);
  const micros = addedUp(items.map(({ nutrients }) => nutrients?.micros ?? {}));
  const count = Object.keys(micros).length;
  // Of some foods only their vitamins are known.
  const text = nutrientText(total) || (!total.calories && count > 0 ? plural('nutrient_count', count) : '');
  if (items.length < 2 || (!text && !total.calories)) return undefined;
  const nutrients = { values: total, micros };
  if (!text) return { text: totalOf(energyText(total.calories)), nutrients };
  return { text: totalOf(text), ...(total.calories > 0 && { value: energyText(total.calories) }), nutrients };
}

/** "Total: 1.5 L, 250 ml": drinks are counted in the units they were logged in. */
export function drinkTotal(items: Items): SectionTotal | undefined {
  const amounts = Object.entries(sums(items)).map(([unit, amount]) => drunkAmount(amount, unit));
  return items.length > 1 && amounts.length > 0 ? { text: totalOf(commaText(amounts)) } : undefined;
}

import translations, { fill } from '@/i18n/translations';
import type { ChartKind, Aggregation } from '../charts/chartKinds';
import { trackerOfKind, type TrackerKind } from '../catalogues/trackers';
import { percentText } from '../charts/units';
import { isMissingZero, type DailyValues } from './dailyValues';
import type { Correlation } from './correlations';

interface CorrelatedSide {
  name: string;
  chart: Pick<ChartKind, 'aggregation' | 'tracker'>;
}

/**
 * Returns the name of one side of a correlation. For sleep, adds that it is the night before the day, so that
 * nobody takes it for the night after.
 */
export const labelSide = ({ name, chart }: CorrelatedSide): string =>
  chart.tracker === 'sleep' ? fill(translations.together_night_before, { name }) : name;

/**
 * The words for a higher value, by how the chart combines its values. Others, such as drinks or steps, are
 * "more".
 */
const comparisonWords: Partial<Record<Aggregation, 'higher' | 'later' | 'often'>> = {
  count: 'often',
  logs: 'often',
  average: 'higher',
  each: 'higher',
  hour: 'later',
};
const oppositeWords = {
  higher: 'lower',
  stronger: 'milder',
  later: 'earlier',
  often: 'seldom',
  more: 'less',
} as const;

/** Returns the word for a higher value of this side. */
const findRise = ({ chart: { aggregation, tracker } }: CorrelatedSide) => {
  const word = comparisonWords[aggregation] ?? 'more';
  return tracker === 'symptom' && word === 'higher' ? 'stronger' : word;
};

/**
 * The place of a side in the sentence. Medications and therapies come first: "Migraine: stronger on days with
 * more “Sumatriptan”" would blame the pill for the pain that it is taken for. Factors and weather come last:
 * they describe a day, and rarely follow from the other side.
 */
const places: Partial<Record<TrackerKind, number>> = { medication: -1, therapy: -1, factor: 1, weather: 1 };
const placeOf = ({ chart }: CorrelatedSide): number => places[chart.tracker] ?? 0;

/**
 * Describes a correlation: "Headache: stronger on days with more “Coffee”." Doesn't say that one causes the
 * other.
 */
export function describeCorrelation(first: CorrelatedSide, second: CorrelatedSide, strength: number): string {
  const [about, other] = placeOf(second) < placeOf(first) ? [second, first] : [first, second];
  const rise = findRise(about);
  const change = strength > 0 ? rise : oppositeWords[rise];
  const daysKey = `together_days_${other.chart.tracker === 'factor' ? 'with' : findRise(other)}` as const;
  const days = fill(translations[daysKey], { name: labelSide(other) });
  return fill(translations[`together_${change}`], { name: labelSide(about), days });
}

/**
 * Adds to the text that days without a symptom have to be logged, too, if one of the charts shows symptoms.
 * Otherwise, the user waits for months until there are enough days.
 */
export const addSymptomHint = (text: string, charts: readonly Pick<ChartKind, 'tracker'>[]): string =>
  charts.some(({ tracker }) => tracker === 'symptom')
    ? `${text}\n${translations.together_days_without}`
    : text;

/**
 * Adds to the text that days without any factor should be logged as quiet ones, if one of the charts shows
 * factors. Otherwise, nothing is known of them.
 */
export const addFactorHint = (text: string, charts: readonly Pick<ChartKind, 'tracker'>[]): string =>
  charts.some(({ tracker }) => tracker === 'factor')
    ? `${text}\n${fill(translations.together_days_calm, { quiet: translations.factor_quiet })}`
    : text;

/**
 * Adds to the text for which day a night counts, if one of the charts shows sleep: the evening's coffee and
 * the following night are on different days.
 */
export const addNightHint = (text: string, charts: readonly Pick<ChartKind, 'tracker'>[]): string =>
  charts.some(({ tracker }) => tracker === 'sleep') ? `${text}\n${translations.together_night}` : text;

/**
 * Returns why no correlation can be found: the values hardly change. In the user's own journal (`isOwn`),
 * adds what they can do about it.
 */
export function unchangedText(
  { chart, daily }: { chart: ChartKind; daily: DailyValues },
  isOwn: boolean,
): string {
  const text = fill(translations.together_unchanged, { name: daily.name });
  if (!isOwn || !isMissingZero(chart)) return text;
  if (chart.tracker === 'symptom' || chart.tracker === 'factor')
    return addFactorHint(addSymptomHint(text, [chart]), [chart]);
  const about = translations[trackerOfKind(chart.tracker).title];
  return `${text}\n${fill(translations.together_days_others, { about })}`;
}

/** Returns the strength without its direction: "64%". */
export const strengthText = (strength: number): string => percentText(Math.abs(strength) * 100);

/** Returns whether both rise together, or one rises as the other falls. */
export const directionText = (strength: number): string =>
  strength > 0 ? translations.together_in_step : translations.together_opposite;

/** Returns the direction and the number of days out of `total`: "in step, data for 58 of 60 days". */
export const directionOnDaysText = (
  { strength, days }: Partial<Correlation> & Pick<Correlation, 'strength'>,
  total: number,
): string =>
  days === undefined
    ? directionText(strength)
    : fill(translations.together_on_days, { step: directionText(strength), count: days, total });

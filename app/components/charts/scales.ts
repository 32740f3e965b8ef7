import { scaleLinear } from 'd3-scale';
import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartGoal, ChartWord, Series } from '@/domain/charts/types';
import { unitOf } from '@/domain/charts/units';
import { clockText } from '@/i18n/clock';
import { briefestWeekdayText, shortDateText, shortWeekdayText } from '@/i18n/dates';

export interface ValueScale {
  /** How far from the top a value stands. */
  y: (value: number) => number;
  /** The values that have a line. */
  lines: readonly number[];
}

const linesWanted = 3;

/** What is smaller than this part of a value may not fill the chart: a sip of water is no change of weight. */
const leastSpan = 0.01;

/** Bars stand on each other: what counts is how high they get together. */
const highest = (series: readonly Series[], days: number): number[] =>
  Array.from({ length: days }, (_, day) => series.reduce((total, one) => total + (one.days[day][0] ?? 0), 0));

const hoursApart = [1, 2, 3, 4, 6, 12];

/** The hours of a night, from the top down. */
function nightScale(hours: readonly number[], height: number): ValueScale {
  const [low, high] = hours.length > 0 ? [Math.min(...hours), Math.max(...hours)] : [-1, 7];
  const [first, last] = [low - 0.5, high + 0.5];
  const step = hoursApart.find((apart) => (last - first) / apart <= linesWanted) ?? 12;
  const lines = Array.from({ length: linesWanted + 1 }, (_, line) => (Math.ceil(first / step) + line) * step);
  return { y: scaleLinear([first, last], [0, height]), lines: lines.filter((line) => line <= last) };
}

/** From the lowest to the highest score that there is; nothing where a value isn't on that scale. */
function wholeScale(series: readonly Series[], values: readonly number[]): readonly number[] | undefined {
  const ends = series.flatMap(({ range = [NaN, NaN] }) => range);
  const [low, high] = [Math.min(...ends), Math.max(...ends)];
  if (ends.length === 0 || !values.every((value) => value >= low && value <= high)) return undefined;
  const parts = [3, 2, 4].find((count) => (high - low) % count === 0) ?? 1;
  return Array.from({ length: parts + 1 }, (_, line) => low + (line * (high - low)) / parts);
}

/** From where to where a chart goes, so that its values fill it and its lines have round numbers. */
export function valueScale(
  { draw, join, unit }: Pick<ChartKind, 'draw' | 'join' | 'unit'>,
  series: readonly Series[],
  goals: readonly ChartGoal[],
  height: number,
): ValueScale {
  const { lines: ofUnit, isWhole, isNight } = unitOf(unit);
  const scale = scaleLinear().range([height, 0]);
  const shown =
    draw === 'bars'
      ? highest(series, series[0]?.days.length ?? 0)
      : series.flatMap(({ days }) => days.flat());
  const values = [...shown, ...goals.flatMap(({ value, over }) => (over ? [] : [value]))];
  const lines = ofUnit ?? (unit === 'own' ? wholeScale(series, values) : undefined);
  if (lines) return { y: scale.domain([lines[0], lines.at(-1)!]), lines };
  if (isNight) return nightScale(values, height);
  // What is counted or added up begins with nothing.
  if (draw === 'bars' || ['count', 'logs', 'sum'].includes(join)) values.push(0);
  if (values.length === 0) values.push(0);
  const [low, high] = [Math.min(...values), Math.max(...values)];
  // A value that stands alone is in the middle, also a small one: nobody has less than nothing.
  const around = Math.min(1, Math.abs(high) / 2) || 1;
  const room = low === high ? around : Math.max(0, Math.abs(high) * leastSpan - (high - low)) / 2;
  scale.domain([low === 0 ? 0 : low - room, high + room]).nice(linesWanted);
  return { y: scale, lines: scale.ticks(linesWanted).filter((line) => !isWhole || Number.isInteger(line)) };
}

export interface DayLabel {
  place: number;
  text: string;
}

/** The least that a date beside others needs. */
const dateWidth = 56;

/** What stands below the days: their hours, their weekdays, or as many dates as there is room for. */
export function dayLabels(days: readonly string[], width: number): DayLabel[] {
  const isByHour = days[0].includes(' ');
  if (isByHour)
    return [0, 6, 12, 18].map((place) => ({ place, text: clockText(`${days[place].slice(11)}:00:00`) }));
  if (days.length <= 8)
    return labelsWithRoom(days.map(shortWeekdayText), width, days.map(briefestWeekdayText));
  const datesWith = (room: number): DayLabel[] => {
    const between = Math.ceil((days.length * room) / width);
    return days.flatMap((day, place) => (place % between === 0 ? [{ place, text: shortDateText(day) }] : []));
  };
  const widest = Math.max(...datesWith(dateWidth).map(({ text }) => labelWidth(text)));
  const dates = datesWith(Math.max(dateWidth, widest + letterWidth));
  return isLastTouching(dates, widest, width / days.length, width) ? dates.slice(0, -1) : dates;
}

/** The last date moves to stay inside the chart: it may touch the one before it then. */
function isLastTouching(
  dates: readonly DayLabel[],
  widest: number,
  dayWidth: number,
  width: number,
): boolean {
  if (dates.length < 2) return false;
  const [before, last] = dates.slice(-2).map(({ place }) => (place + 0.5) * dayWidth);
  return Math.min(last, width - widest / 2) - before < widest + letterWidth / 2;
}

const letterWidth = 7;
/** What some letters need more, or less. */
const otherWidths: [letters: RegExp, more: number][] = [
  // Chinese, Japanese and Korean signs are as wide as high.
  [/[\u3000-\u9fff\uac00-\ud7af\uff00-\uff60]/g, 5],
  // Russian ones.
  [/[\u0400-\u04ff]/g, 1.5],
  // Hindi marks above and below another letter.
  [/[\u0900-\u0902\u093c\u0941-\u0948\u094d]/g, -letterWidth],
];

/** How much room a label of a chart needs. Nothing can be measured before it is drawn. */
export const labelWidth = (text: string): number =>
  otherWidths.reduce(
    (width, [letters, more]) => width + (text.match(letters)?.length ?? 0) * more,
    text.length * letterWidth,
  );

/** Of how many labels there is room for one. */
const placesFor = (texts: readonly string[], width: number): number =>
  Math.ceil((texts.length * (Math.max(...texts.map(labelWidth)) + letterWidth)) / width);

/** All of them, in briefer words if need be, or every second, third … where they would touch all the same. */
function labelsWithRoom(texts: readonly string[], width: number, briefer = texts): DayLabel[] {
  const between = placesFor(texts, width);
  if (between > 1 && placesFor(briefer, width) === 1) return briefer.map((text, place) => ({ place, text }));
  return texts.flatMap((text, place) => (place % between === 0 ? [{ place, text }] : []));
}

/** Words below their bars. */
export function wordLabels(words: readonly ChartWord[], width: number): DayLabel[] {
  return labelsWithRoom(
    words.map(({ short }) => short),
    width,
    words.map(({ short, briefest = short }) => briefest),
  );
}

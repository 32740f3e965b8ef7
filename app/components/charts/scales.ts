import { scaleLinear } from 'd3-scale';
import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartGoal, Period, Series } from '@/domain/charts/types';
import { unitFormatOf } from '@/domain/charts/units';
import { clockText } from '@/i18n/clock';
import { narrowWeekdayOf, shortDateText, shortWeekdayOf } from '@/i18n/dates';

export interface ValueScale {
  /** Returns the distance of a value from the top. */
  y: (value: number) => number;
  /** The values of the grid lines. */
  lines: readonly number[];
}

const maxLines = 3;

/**
 * The minimum range of the scale, relative to the values. Otherwise tiny changes would fill the chart, such
 * as a sip of water in a weight.
 */
const minRelativeRange = 0.01;

/** Returns the total height of the stacked bars for each day. */
const stackedHeights = (series: readonly Series[], days: number): number[] =>
  Array.from({ length: days }, (_, day) =>
    series.reduce((total, item) => total + (item.valuesByDay[day][0] ?? 0), 0),
  );

const hoursApart = [1, 2, 3, 4, 6, 12];

/** Returns the scale of a chart of nights, with the evening at the top. */
function nightScale(hours: readonly number[], height: number): ValueScale {
  const [low, high] = hours.length > 0 ? [Math.min(...hours), Math.max(...hours)] : [-1, 7];
  const [first, last] = [low - 0.5, high + 0.5];
  const step = hoursApart.find((apart) => (last - first) / apart <= maxLines) ?? 12;
  const lines = Array.from({ length: maxLines + 1 }, (_, line) => (Math.ceil(first / step) + line) * step);
  return { y: scaleLinear([first, last], [0, height]), lines: lines.filter((line) => line <= last) };
}

/** Returns grid lines for the whole range of possible scores. Undefined if a value lies outside the range. */
function fullRangeLines(series: readonly Series[], values: readonly number[]): readonly number[] | undefined {
  const ends = series.flatMap(({ range = [NaN, NaN] }) => range);
  const [low, high] = [Math.min(...ends), Math.max(...ends)];
  if (ends.length === 0 || !values.every((value) => value >= low && value <= high)) return undefined;
  const parts = [3, 2, 4].find((count) => (high - low) % count === 0) ?? 1;
  return Array.from({ length: parts + 1 }, (_, line) => low + (line * (high - low)) / parts);
}

/** Returns a scale that fits the values and has round grid lines. */
export function valueScale(
  { draw, aggregation, unit }: Pick<ChartKind, 'draw' | 'aggregation' | 'unit'>,
  series: readonly Series[],
  goals: readonly ChartGoal[],
  height: number,
): ValueScale {
  const { scaleLines: ofUnit, isWhole, isNight } = unitFormatOf(unit);
  const scale = scaleLinear().range([height, 0]);
  const shown =
    draw === 'bars'
      ? stackedHeights(series, series[0]?.valuesByDay.length ?? 0)
      : // Of averages, the scale has room for the entered values, so that no high is hidden.
        series.flatMap(({ valuesByDay, entered = valuesByDay }) => entered.flat());
  const values = [...shown, ...goals.flatMap(({ value, slope }) => (slope ? [] : [value]))];
  const lines = ofUnit ?? (unit === 'perItem' ? fullRangeLines(series, values) : undefined);
  if (lines) return { y: scale.domain([lines[0], lines.at(-1)!]), lines };
  if (isNight) return nightScale(values, height);
  // Counts and totals start at 0.
  if (draw === 'bars' || ['count', 'logs', 'sum'].includes(aggregation)) values.push(0);
  if (values.length === 0) values.push(0);
  const [low, high] = [Math.min(...values), Math.max(...values)];
  // Centres a single value. Small ones use half their size as margin, because the scale must not go below 0.
  const size = Math.abs(high);
  const margin = Math.min(Math.max(1, size / 50), size / 2) || 1;
  const room = low === high ? margin : Math.max(0, Math.abs(high) * minRelativeRange - (high - low)) / 2;
  scale.domain([low === 0 ? 0 : low - room, high + room]).nice(maxLines);
  return { y: scale, lines: scale.ticks(maxLines).filter((line) => !isWhole || Number.isInteger(line)) };
}

export interface DayLabel {
  place: number;
  text: string;
}

/** The minimum width of a date label. */
const dateWidth = 56;

/** Returns the labels of the x axis: hours, weekdays, or as many dates as fit. */
export function dayLabels(days: readonly string[], width: number): DayLabel[] {
  const isByHour = days[0].includes(' ');
  if (isByHour)
    return [0, 6, 12, 18].map((place) => ({ place, text: clockText(`${days[place].slice(11)}:00:00`) }));
  if (days.length <= 8) return fitLabels(days.map(shortWeekdayOf), width, days.map(narrowWeekdayOf));
  const datesWith = (room: number): DayLabel[] => {
    const between = Math.ceil((days.length * room) / width);
    return days.flatMap((day, place) => (place % between === 0 ? [{ place, text: shortDateText(day) }] : []));
  };
  const widest = Math.max(...datesWith(dateWidth).map(({ text }) => labelWidth(text)));
  const dates = datesWith(Math.max(dateWidth, widest + letterWidth));
  return isLastTouching(dates, widest, width / days.length, width) ? dates.slice(0, -1) : dates;
}

/** True if the last date touches the previous one: it is shifted to the left to stay inside the chart. */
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
/** The additional width of some scripts, compared to Latin letters. */
const scriptWidths: [letters: RegExp, more: number][] = [
  // Chinese, Japanese and Korean characters are as wide as high.
  [/[\u3000-\u9fff\uac00-\ud7af\uff00-\uff60]/g, 5],
  // Cyrillic letters.
  [/[\u0400-\u04ff]/g, 1.5],
  // Hindi marks above and below other letters take no width.
  [/[\u0900-\u0902\u093c\u0941-\u0948\u094d]/g, -letterWidth],
];

/** Estimates the width of a label. SVG text can't be measured before it is drawn. */
export const labelWidth = (text: string): number =>
  scriptWidths.reduce(
    (width, [letters, more]) => width + (text.match(letters)?.length ?? 0) * more,
    text.length * letterWidth,
  );

/** Returns how many labels share the room of one: 1 if all of them fit. */
const labelInterval = (texts: readonly string[], width: number): number =>
  Math.ceil((texts.length * (Math.max(...texts.map(labelWidth)) + letterWidth)) / width);

/** Returns all labels, if necessary in their shorter form, or every second or third one. */
function fitLabels(texts: readonly string[], width: number, briefer = texts): DayLabel[] {
  const between = labelInterval(texts, width);
  if (between > 1 && labelInterval(briefer, width) === 1)
    return briefer.map((text, place) => ({ place, text }));
  return texts.flatMap((text, place) => (place % between === 0 ? [{ place, text }] : []));
}

/** Returns the labels of categories. */
export function periodLabels(periods: readonly Period[], width: number): DayLabel[] {
  return fitLabels(
    periods.map(({ short }) => short),
    width,
    periods.map(({ short, shortest = short }) => shortest),
  );
}

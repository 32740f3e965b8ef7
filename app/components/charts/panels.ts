import { sum } from '@/domain/basics/statistics';
import { weightedAverage } from '@/domain/charts/adherence';
import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartGoal, Series } from '@/domain/charts/types';
import { valueScale, type ValueScale } from './scales';

/** A part of a chart with its own scale: the whole plot, or the row of one series. */
export interface Panel extends ValueScale {
  series: readonly Series[];
  goals: readonly ChartGoal[];
  draw: ChartKind['draw'];
  /** Drawn on top of another panel, with its scale on the right. */
  isOverlay?: boolean;
  /** The distance from the top of the chart. */
  top: number;
  height: number;
}

/** The maximum number of series that can be told apart in one plot. */
export const maxSeriesPerPlot = 5;
/** The same for lines of averages, which cover each other: energy and attention are often equal. */
const maxLinesPerPlot = 3;

/**
 * True if each series needs its own row: if there are too many, if they would all lie at 100 %, or if their
 * values have no common scale, such as kilometres and steps, or waist and height.
 */
export function needsRows(
  { parts, valueNames, aggregation, draw, unit }: ChartKind,
  series: readonly Series[],
): boolean {
  if (valueNames || aggregation === 'phases') return false;
  if (aggregation === 'average' && draw === 'lines' && series.length > maxLinesPerPlot) return true;
  if (parts) return false;
  const most = aggregation === 'taken' || unit === 'perItem' ? 1 : maxSeriesPerPlot;
  return series.length > most || new Set(series.map(({ unit }) => unit)).size > 1;
}

/** Sorts the rows: the most frequent series first, and for doses the one that was missed most often. */
export function sortRows({ aggregation }: ChartKind, series: readonly Series[]): Series[] {
  const getSortValue = (item: Series): number => {
    const values = item.valuesByDay.flat();
    if (aggregation === 'taken') return -weightedAverage([item]);
    return aggregation === 'count' || aggregation === 'logs' ? sum(values) : values.length;
  };
  const order = new Map(series.map((item) => [item, getSortValue(item)]));
  return [...series].sort((a, b) => order.get(b)! - order.get(a)!);
}

/** The height of the name above a row. The margin below a row leaves room for half a dot. */
export const rowHeaderHeight = 26;
const rowMargin = 14;
const minRowHeight = 32;
/** With lines for noon and midnight, so that an hour can be read. */
const minHeightForHours = 64;

/** Returns how a series is drawn in its row. Counts and totals are bars. */
const rowStyle = ({ draw, aggregation }: ChartKind): ChartKind['draw'] =>
  draw === 'dots' || aggregation === 'average' ? draw : 'bars';

/** Returns one panel for all series, and a second one for the series drawn on top with their own scale. */
export function createPanels(
  kind: ChartKind,
  shown: readonly Series[],
  goals: readonly ChartGoal[],
  height: number,
): Panel[] {
  const baseSeries = shown.filter(({ overlayStyle }) => !overlayStyle);
  const overlays = shown.filter(({ overlayStyle }) => overlayStyle);
  const whole = { top: 0, height };
  const panel = {
    ...valueScale(kind, baseSeries, goals, height),
    ...whole,
    series: baseSeries,
    goals,
    draw: kind.draw,
  };
  if (overlays.length === 0) return [panel];
  const { overlayStyle } = overlays[0];
  const scale = valueScale(overlayStyle!, overlays, [], height);
  return [
    panel,
    { ...scale, ...whole, series: overlays, goals: [], draw: overlayStyle!.draw, isOverlay: true },
  ];
}

/**
 * Returns a panel for each series. Many rows make the chart higher. Counts and totals share a scale, so that
 * they can be compared. Measurements have their own, so that changes are visible.
 */
export function createRows(kind: ChartKind, shown: readonly Series[], chartHeight: number): Panel[] {
  const minHeight = kind.unit === 'clock' ? minHeightForHours : minRowHeight;
  const height = Math.max(minHeight, chartHeight / shown.length - rowHeaderHeight - rowMargin);
  return shown.map((item, place) => {
    const sameScale =
      kind.aggregation === 'average' ? [item] : shown.filter(({ unit }) => unit === item.unit);
    const { y, lines } = valueScale({ ...kind, draw: 'lines' }, sameScale, [], height);
    return {
      y,
      // Low rows have room for the lowest and highest line.
      lines: height < 2 * minRowHeight ? [lines[0], lines.at(-1)!] : lines,
      series: [item],
      goals: [],
      draw: rowStyle(kind),
      top: rowHeaderHeight + place * (rowHeaderHeight + height + rowMargin),
      height,
    };
  });
}

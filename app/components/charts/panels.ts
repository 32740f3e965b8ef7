import { sum } from '@/domain/basics/statistics';
import { averageOfAll } from '@/domain/charts/adherence';
import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartGoal, Series } from '@/domain/charts/types';
import { valueScale, type ValueScale } from './scales';

/** A part of a chart with a scale of its own: all of it, or a row for one name. */
export interface Panel extends ValueScale {
  series: readonly Series[];
  goals: readonly ChartGoal[];
  draw: ChartKind['draw'];
  /** Its values stand at the right, in its colour: at the left are those of what it is drawn over. */
  isOver?: boolean;
  /** From the top of the chart. */
  top: number;
  height: number;
}

/** As many names as can be told from each other in one drawing. */
export const fewNames = 5;

/**
 * More names would hide each other, and so do those that all lie on 100 %. Kilometres and steps have no scale in common, nor
 * have waist and height, though both are in centimetres. Each of them gets a row.
 */
export function haveRows({ parts, words, join, unit }: ChartKind, series: readonly Series[]): boolean {
  if (parts || words || join === 'phases') return false;
  const most = join === 'taken' || unit === 'own' ? 1 : fewNames;
  return series.length > most || new Set(series.map(({ unit }) => unit)).size > 1;
}

/** The rows with most to say at the top: what was logged most often, and of doses what was taken least. */
export function inRowOrder({ join }: ChartKind, series: readonly Series[]): Series[] {
  const toSay = (one: Series): number => {
    const values = one.days.flat();
    if (join === 'taken') return -averageOfAll([one]);
    return join === 'count' || join === 'logs' ? sum(values) : values.length;
  };
  const order = new Map(series.map((one) => [one, toSay(one)]));
  return [...series].sort((a, b) => order.get(b)! - order.get(a)!);
}

/** For the name above its row, and below it half a point of the highest value. */
export const rowHead = 26;
const rowFoot = 14;
const leastRow = 32;

/** Whatever is counted or added up stands on the ground. */
const drawnInRow = ({ draw, join }: ChartKind): ChartKind['draw'] =>
  draw === 'dots' || join === 'average' ? draw : 'bars';

/** Few lines: from where to where, and of a day its morning and evening. */
const ends = (lines: readonly number[], { unit }: ChartKind): number[] =>
  unit === 'clock' ? [lines[1], lines[3]] : [lines[0], lines.at(-1)!];

/** All in one, and what is drawn over it on a scale of its own. */
export function panelsOf(
  kind: ChartKind,
  shown: readonly Series[],
  goals: readonly ChartGoal[],
  height: number,
): Panel[] {
  const own = shown.filter(({ as }) => !as);
  const over = shown.filter(({ as }) => as);
  const whole = { top: 0, height };
  const panel = { ...valueScale(kind, own, goals, height), ...whole, series: own, goals, draw: kind.draw };
  if (over.length === 0) return [panel];
  const { as } = over[0];
  const scale = valueScale(as!, over, [], height);
  return [panel, { ...scale, ...whole, series: over, goals: [], draw: as!.draw, isOver: true }];
}

/**
 * Rows fill the chart's height, and reach below it when there are many. What is counted or added up can be compared by its
 * height; what is measured has a scale of its own, on which it can be seen to change.
 */
export function rowsOf(kind: ChartKind, shown: readonly Series[], chartHeight: number): Panel[] {
  const height = Math.max(leastRow, chartHeight / shown.length - rowHead - rowFoot);
  return shown.map((one, place) => {
    const alike = kind.join === 'average' ? [one] : shown.filter(({ unit }) => unit === one.unit);
    const { y, lines } = valueScale({ ...kind, draw: 'lines' }, alike, [], height);
    return {
      y,
      lines: height < 2 * leastRow ? ends(lines, kind) : lines,
      series: [one],
      goals: [],
      draw: drawnInRow(kind),
      top: rowHead + place * (rowHead + height + rowFoot),
      height,
    };
  });
}

import { makeAutoObservable } from 'mobx';
import type { StoredSeriesChoices, SeriesChoices } from '@/components/charts/useShownSeries';
import type { SharedDay } from '@/components/charts/useSelectedDay';
import type { DateRange } from '@/domain/basics/dateRange';
import { getChartKind, type ChartKind } from '@/domain/charts/chartKinds';
import { createChartData } from '@/domain/charts/createChartData';
import type { ChartData } from '@/domain/charts/types';
import type { ChartParams } from '@/domain/catalogues/route';
import {
  compareCharts,
  fitLineOver,
  type ChartComparison,
  type ComparedPair,
} from '@/domain/insights/compareCharts';
import translations from '@/i18n/translations';
import { chartLogs, chartScope } from '@/store/chartScope';
import type { ReportScope } from '@/store/ReportScope';
import { scopeFor } from '@/store/scopeFor';

/** Returns the route params that show this chart, or these two, with the same range and plan. */
export const chartParams = (report: ReportScope, chart: number, second?: number): ChartParams => ({
  ...report.params,
  chart,
  second,
});

const noChoices: SeriesChoices = {};

/** Reads the ids of the charts. In a link's address, they are texts. */
const parseChartIds = ({ chart, second }: ChartParams): number[] =>
  [chart, second].flatMap((id) => (id == null ? [] : Number(id)));

/**
 * Reads the hidden and shown series of each chart. Returns an empty list for malformed text, which a
 * link may have.
 */
function parseSeriesChoices(text = '[]'): readonly SeriesChoices[] {
  try {
    const choices: unknown = JSON.parse(text);
    return Array.isArray(choices) ? choices : [];
  } catch {
    return [];
  }
}

/** The state of the full screen chart and of a comparison: one chart, or two over the same days. */
export class ComparedCharts {
  readonly report: ReportScope;
  private ids: readonly number[];
  private selectedDay: string | null = null;

  /** The names of the selected pair, one in each chart. Only these are drawn. */
  private selectedNames: readonly (string | undefined)[];
  /** The series that the user has hidden or shown, for each chart. */
  private choices: readonly SeriesChoices[];

  constructor(params: ChartParams) {
    const { first_name, second_name } = params;
    this.report = scopeFor(params);
    this.ids = parseChartIds(params);
    this.selectedNames = [first_name, second_name];
    this.choices = parseSeriesChoices(params.names);
    makeAutoObservable(this, { report: false, seriesChoicesAt: false }, { deep: false, autoBind: true });
  }

  /** Follows changes of the logs. Returns a function that stops this. */
  follow(): () => void {
    this.report.setShown(true);
    return this.report.follow();
  }

  get kinds(): ChartKind[] {
    return this.ids.map(getChartKind);
  }

  /** The days of the charts. Two charts begin with the first entry, as their usual range is long. */
  get range(): DateRange {
    return this.ids.length > 1 ? this.report.rangeWithLogs : this.report.range;
  }

  get scope() {
    return { ...chartScope(this.report), ...this.range };
  }

  private get logs() {
    return chartLogs(this.report);
  }

  /** The correlations between the two charts. */
  get comparison(): ChartComparison | undefined {
    return compareCharts(this.logs, this.kinds, this.scope);
  }

  /** The selected pair, or undefined if the range has no entries of it. */
  get selectedPair(): ComparedPair | undefined {
    const [firstName, secondName] = this.selectedNames;
    return this.comparison?.pairs.find(
      ({ first, second }) => first.name === firstName && second.name === secondName,
    );
  }

  selectPair(pair: ComparedPair | null) {
    this.selectedNames = [pair?.first.name, pair?.second.name];
  }

  /**
   * The data of each chart. With a selected pair, only that pair. Cached, as each day that the user touches draws
   * the charts again.
   */
  get data(): ChartData[] {
    const { selectedPair } = this;
    const data = this.kinds.map((kind) => createChartData(this.logs, kind, this.scope));
    if (!selectedPair) return data;
    const { first, second } = selectedPair;
    const line = fitLineOver(second);
    const name = translations.together_over_time;
    const goals = line ? [{ name, color: second.series[0].color, ...line }] : [];
    return [
      { ...data[0], series: first.series },
      { ...data[1], series: second.series, goals },
    ];
  }

  /** Returns the hidden and shown series of a chart, with a function to change them. */
  seriesChoicesAt(index: number): StoredSeriesChoices {
    return {
      choices: this.choices[index] ?? noChoices,
      choose: (choices) => this.setSeriesChoices(index, choices),
    };
  }

  private setSeriesChoices(index: number, choices: SeriesChoices) {
    this.choices = this.ids.map((_, i) => (i === index ? choices : (this.choices[i] ?? noChoices)));
  }

  get sharedDay(): SharedDay {
    return { selected: this.selectedDay, select: this.selectDay };
  }

  private selectDay(day: string | null) {
    this.selectedDay = day;
  }

  /** Applies changed route params, after charts were replaced on the full screen. */
  applyParams(params: ChartParams) {
    this.ids = parseChartIds(params);
    this.selectedNames = [params.first_name, params.second_name];
    this.choices = parseSeriesChoices(params.names);
  }

  replaceChart(index: number, { id }: ChartKind) {
    this.ids = this.ids.map((other, i) => (i === index ? id : other));
    this.setSeriesChoices(index, noChoices);
    this.selectPair(null);
  }

  get routeParams(): ChartParams {
    const [first_name, second_name] = this.selectedNames;
    const names = JSON.stringify(this.choices);
    return { ...chartParams(this.report, this.ids[0], this.ids[1]), first_name, second_name, names };
  }
}

import { makeAutoObservable } from 'mobx';
import type { StoredSeriesChoices, SeriesChoices } from '@/components/charts/useShownSeries';
import type { SharedDay } from '@/components/charts/useSelectedDay';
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

/** What another screen needs to show the same. */
export const chartParams = (report: ReportScope, chart: number, second?: number): ChartParams => ({
  ...report.params,
  chart,
  second,
});

const nothingChosen: SeriesChoices = {};

/** A link holds them as text. */
const idsIn = ({ chart, second }: ChartParams): number[] =>
  [chart, second].flatMap((id) => (id == null ? [] : Number(id)));

/** A link may hold anything. */
function choicesIn(text = '[]'): readonly SeriesChoices[] {
  try {
    const choices: unknown = JSON.parse(text);
    return Array.isArray(choices) ? choices : [];
  } catch {
    return [];
  }
}

/** One chart, or two over the same days. */
export class ComparedCharts {
  readonly report: ReportScope;
  private ids: readonly number[];
  private touched: string | null = null;

  /** One name of each chart, which stand alone. */
  private names: readonly (string | undefined)[];
  /** What was hidden or shown by hand in each of them. */
  private choices: readonly SeriesChoices[];

  constructor(params: ChartParams) {
    const { first_name, second_name } = params;
    this.report = scopeFor(params);
    this.ids = idsIn(params);
    this.names = [first_name, second_name];
    this.choices = choicesIn(params.names);
    makeAutoObservable(
      this,
      { report: false, dataAt: false, namesAt: false },
      { deep: false, autoBind: true },
    );
  }

  /** Keeps up with the logs; returns how to stop. */
  follow(): () => void {
    this.report.setShown(true);
    return this.report.follow();
  }

  get kinds(): ChartKind[] {
    return this.ids.map(getChartKind);
  }

  get scope() {
    return chartScope(this.report);
  }

  private get logs() {
    return chartLogs(this.report);
  }

  /** What goes together in two charts. */
  get compared(): ChartComparison | undefined {
    return compareCharts(this.logs, this.kinds, this.scope);
  }

  /** The pair that stands alone. On other days there may be none of it. */
  get alone(): ComparedPair | undefined {
    const [one, other] = this.names;
    return this.compared?.pairs.find(({ first, second }) => first.name === one && second.name === other);
  }

  showAlone(pair: ComparedPair | null) {
    this.names = [pair?.first.name, pair?.second.name];
  }

  dataAt(place: number): ChartData {
    const { alone } = this;
    const data = createChartData(this.logs, this.kinds[place], this.scope);
    if (!alone) return data;
    if (place === 0) return { ...data, series: alone.first.series };
    const { series } = alone.second;
    const line = fitLineOver(alone.second);
    const goals = line ? [{ name: translations.together_over_time, color: series[0].color, ...line }] : [];
    return { ...data, series, goals };
  }

  namesAt(place: number): StoredSeriesChoices {
    return {
      choices: this.choices[place] ?? nothingChosen,
      choose: (choices) => this.chooseNames(place, choices),
    };
  }

  private chooseNames(place: number, choices: SeriesChoices) {
    this.choices = this.ids.map((_, at) => (at === place ? choices : (this.choices[at] ?? nothingChosen)));
  }

  get sharedDay(): SharedDay {
    return { touched: this.touched, touch: this.touch };
  }

  private touch(day: string | null) {
    this.touched = day;
  }

  /** Others were chosen on the full screen. */
  take(params: ChartParams) {
    this.ids = idsIn(params);
    this.names = [params.first_name, params.second_name];
    this.choices = choicesIn(params.names);
  }

  choose(place: number, { id }: ChartKind) {
    this.ids = this.ids.map((other, at) => (at === place ? id : other));
    this.chooseNames(place, nothingChosen);
    this.showAlone(null);
  }

  get params(): ChartParams {
    const [first_name, second_name] = this.names;
    const names = JSON.stringify(this.choices);
    return { ...chartParams(this.report, this.ids[0], this.ids[1]), first_name, second_name, names };
  }
}

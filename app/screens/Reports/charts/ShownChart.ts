import { makeAutoObservable } from 'mobx';
import { getChartKind, viewsOf, type ChartKind } from '@/domain/charts/chartKinds';
import { findChartsOfTrackers, findChartsWithData, hasChartData } from '@/domain/charts/findCharts';
import { createChartData } from '@/domain/charts/createChartData';
import { trackerOfKind, type TrackerKind } from '@/domain/catalogues/trackers';
import type { ChartData, ChartLogs, ChartScope } from '@/domain/charts/types';
import { chartLogs, chartScope } from '@/store/chartScope';
import GlobalStore from '@/store/GlobalStore';
import type { ReportScope } from '@/store/ReportScope';
import type { ReportView } from '../ReportView';

/** A chart with entries on fewer days shows no trend. */
const minDaysForTrend = 3;

/** The chart on the screen with its data. Only this chart is computed. */
export class ShownChart {
  constructor(
    private readonly report: ReportScope,
    private readonly view: ReportView,
  ) {
    makeAutoObservable<this, 'report' | 'view'>(
      this,
      { report: false, view: false },
      { deep: false, autoBind: true },
    );
  }

  /** The charts with entries in the range. Cached until the range or its logs change. */
  get chartsWithData(): number[] {
    return findChartsWithData(this.logs, this.scope, this.report.trackerOrder).map(({ id }) => id);
  }

  /**
   * The charts without entries in the range, for trackers that are on. None if the user hides empty
   * charts.
   */
  private get emptyCharts(): number[] {
    if (GlobalStore.isHiddenCharts || !this.report.isOwn) return [];
    const isTrackerOn = (kind: TrackerKind) => Boolean(GlobalStore[trackerOfKind(kind).moduleSwitch]);
    return findChartsOfTrackers(isTrackerOn, this.report.trackerOrder)
      .map(({ id }) => id)
      .filter((id) => !this.chartsWithData.includes(id));
  }

  /**
   * The charts to choose from: an empty one that another screen has opened, those with entries, and
   * empty ones.
   */
  get chartChoices(): number[] {
    const { chartsWithData, emptyCharts } = this;
    const { chart, isRequested } = this.view;
    const shouldAddRequested =
      isRequested && chart !== null && ![...chartsWithData, ...emptyCharts].includes(chart);
    return [...(shouldAddRequested ? [chart] : []), ...chartsWithData, ...emptyCharts];
  }

  /** The chosen chart, or the first one if the chosen chart isn't offered for this range. */
  get chart(): number | undefined {
    const { chartChoices } = this;
    return chartChoices.find((chart) => chart === this.view.chart) ?? chartChoices[0];
  }

  get hasChart(): boolean {
    return this.chart !== undefined;
  }

  /** True if the chart has no entries in the range. */
  get isEmpty(): boolean {
    return this.chart !== undefined && this.emptyCharts.includes(this.chart);
  }

  get views(): ChartKind[] {
    return this.chart === undefined ? [] : viewsOf(getChartKind(this.chart));
  }

  get kind(): ChartKind | undefined {
    const { views, logs, scope } = this;
    const chosen = views.find(({ id }) => id === this.view.viewOf(this.chart!));
    return chosen ?? views.find((view) => hasChartData(logs, scope, view)) ?? views[0];
  }

  private get logs(): ChartLogs {
    return chartLogs(this.report);
  }

  get scope(): ChartScope {
    return chartScope(this.report);
  }

  /** True if a new user has too few days with entries to show a trend. */
  get hasTooFewDays(): boolean {
    const { series = [], days = [] } = this.data ?? {};
    const daysWithData = days.filter((_, day) => series.some((line) => line.valuesByDay[day].length > 0));
    return daysWithData.length > 0 && daysWithData.length < minDaysForTrend && !this.report.hasOlder;
  }

  /**
   * True if the chosen view has no data, but another view of the chart may: calories can be logged
   * without fat.
   */
  get isViewEmpty(): boolean {
    const { series = [] } = this.data ?? {};
    return (
      this.views.length > 1 && !series.some(({ valuesByDay }) => valuesByDay.some(({ length }) => length > 0))
    );
  }

  get data(): ChartData | undefined {
    return this.kind && createChartData(this.logs, this.kind, this.scope);
  }
}

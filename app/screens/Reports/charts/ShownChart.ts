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

/** From so many on, a chart shows how something moves. */
const fewestDays = 3;

/** The chart in sight: only this one is worked out. */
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

  /** Looked for when the days or their logs change, and not with every touch. */
  get found(): number[] {
    return findChartsWithData(this.logs, this.scope, this.report.trackerOrder).map(({ id }) => id);
  }

  /** Those that the person could fill, unless they want to see no empty ones. */
  private get waiting(): number[] {
    if (GlobalStore.isHiddenCharts || !this.report.isOwn) return [];
    const isUsed = (kind: TrackerKind) => Boolean(GlobalStore[trackerOfKind(kind).moduleSwitch]);
    return findChartsOfTrackers(isUsed, this.report.trackerOrder)
      .map(({ id }) => id)
      .filter((id) => !this.found.includes(id));
  }

  /** The charts to choose from: those that have entries on these days, the one that was asked for, and empty ones. */
  get offered(): number[] {
    const { found, waiting } = this;
    const { chart, isAsked } = this.view;
    const isMissing = isAsked && chart !== null && ![...found, ...waiting].includes(chart);
    return [...(isMissing ? [chart] : []), ...found, ...waiting];
  }

  /** Days without entries of what was chosen show another chart. */
  get chart(): number | undefined {
    const { offered } = this;
    return offered.find((chart) => chart === this.view.chart) ?? offered[0];
  }

  get hasAny(): boolean {
    return this.chart !== undefined;
  }

  /** Offered to be filled: nothing was logged of it on these days. */
  get isWaiting(): boolean {
    return this.chart !== undefined && this.waiting.includes(this.chart);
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

  /** Somebody has just begun: as few days as these show nothing that moves. */
  get isBeginning(): boolean {
    const { series = [], days = [] } = this.data ?? {};
    const told = days.filter((_, day) => series.some((one) => one.days[day].length > 0));
    return told.length > 0 && told.length < fewestDays && !this.report.hasOlder;
  }

  /** The chart has something to show of these days, but not in this view: whoever counts calories may know of no fat. */
  get isViewEmpty(): boolean {
    const { series = [] } = this.data ?? {};
    return this.views.length > 1 && !series.some(({ days }) => days.some(({ length }) => length > 0));
  }

  get data(): ChartData | undefined {
    return this.kind && createChartData(this.logs, this.kind, this.scope);
  }
}
